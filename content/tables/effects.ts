import { effectNumbers } from "../../src/shared/effectNumbers";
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
    [effectNumbers.tap]: effect("tap/tap"),
    [effectNumbers.login]: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    [effectNumbers.loading]: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    [effectNumbers.wait]: effect("wait/wait"),
    [effectNumbers.buttonShine]: effect("button/shine"),
  },
} satisfies Partial<Tables>;
