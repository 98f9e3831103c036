import type { ArtFile } from "#layout";
import { at, thing } from "./draw/pen";
import { crown, ticket } from "./draw/things";
import type { Color } from "./palette";

/** A privilege card. */
const card = (color: Color) => thing(ticket(color, at(-22, -22, crown(), 0.44)), 170);

export default [
  { package: "HeroUpCard", images: { card_weekly: card("sky"), card_monthly: card("honey") } },
] satisfies ArtFile;
