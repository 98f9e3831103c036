import type { Tables } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";

/** Skeletons are drawn about the middle of what shows them. */
const effect = (file: string): EffectRow => ({
  route: `resources/animation/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    /** Where the player taps. */
    31: effect("tap/tap"),
    /** Behind the login window, and behind the loading window. */
    82: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    83: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    /** While the game is busy: one of three heroes, by skin. */
    117: effect("wait/wait"),
    /** A light that passes over a large button. */
    203: effect("button/shine"),
  },
} satisfies Partial<Tables>;
