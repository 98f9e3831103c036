import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";
import chapters from "./chapters";

/** Skeletons are drawn about the middle of what shows them. */
export const effect = (file: string): EffectRow => ({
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

    [effectNumbers.chestReady]: effect("home/chest"),
    [effectNumbers.chestOpens]: effect("home/open"),
    [effectNumbers.newLevel]: effect("award/burst"),
    [effectNumbers.newSystem]: effect("award/burst"),
    [effectNumbers.questDone]: effect("item/loop"),
    [effectNumbers.chapterIntro]: effect("item/loop"),
    [effectNumbers.powerRises]: effect("home/power"),
    [effectNumbers.day]: effect("home/day"),
    [effectNumbers.night]: effect("home/night"),
    /** The air over each chapter's island. */
    ...Object.fromEntries(
      Object.entries(chapters.mainlineconfig).map(([id, { chaptImg }]) => [
        effectNumbers.chapterAir + Number(id),
        effect(`home/air${chaptImg}`),
      ]),
    ),

    [effectNumbers.heroCanRise]: effect("hero/can_rise"),
    [effectNumbers.heroCanJoin]: effect("hero/can_join"),
    [effectNumbers.heroRises]: effect("hero/rises"),
  },
} satisfies TablePart;
