/*
 * Draws the two passes on sale and three numbered icons for what a pass contains.
 */
import type { ArtFile } from "#layout";
import { numbered, thing } from "./draw/pen";
import { beanMark, gem, gift, ticket, token } from "./draw/things";
import { type Color, glow } from "./palette";

const size = 170;

/** A pass, as large as the card that sells it. */
const pass = (color: Color) => thing(ticket(color, beanMark(glow, 0.9)), size);

/**
 * The numbers start at 1, so the gift is 1, the gem 2 and the token 3. The arrow passes on the
 * content alone, as a second argument to thing would set its size.
 */
export default [
  { package: "GatePassBuy", images: { pass_ordinary: pass("sky"), pass_gold: pass("honey") } },
  {
    package: "GatePassDes",
    images: numbered(
      "passDetailIcon_icon_",
      [gift("tomato", "honey"), gem("sky"), token("tomato", beanMark(glow, 0.92))],
      (content) => thing(content),
      1,
    ),
  },
] satisfies ArtFile;
