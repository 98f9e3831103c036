import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";
import { landOf } from "./battle/lands";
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
    [effectNumbers.finger]: effect("guide/finger"),
    [effectNumbers.login]: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    [effectNumbers.loading]: effect("123-ui-meixuan2-dabao/123-ui-meixuan2_Load"),
    [effectNumbers.wait]: effect("wait/wait"),
    [effectNumbers.buttonShine]: effect("button/shine"),

    [effectNumbers.chestReady]: effect("home/chest"),
    [effectNumbers.chestOpens]: effect("home/open"),
    [effectNumbers.newLevel]: effect("award/burst"),
    [effectNumbers.newSystem]: effect("award/burst"),
    [effectNumbers.questDone]: effect("home/quest"),
    [effectNumbers.chapterIntro]: effect("item/loop"),
    [effectNumbers.chapterGlory]: effect("home/glory"),
    [effectNumbers.chapterLands]: effect("home/landing"),
    [effectNumbers.powerRises]: effect("home/power"),
    [effectNumbers.day]: effect("home/day"),
    [effectNumbers.night]: effect("home/night"),
    /** The air over each chapter's island. */
    ...Object.fromEntries(
      Object.keys(chapters.mainlineconfig).map((id) => [
        effectNumbers.chapterAir + Number(id),
        effect(`home/air${landOf(Number(id))}`),
      ]),
    ),

    [effectNumbers.heroCanRise]: effect("hero/can_rise"),
    [effectNumbers.heroCanJoin]: effect("hero/can_join"),
    [effectNumbers.heroRises]: effect("hero/rises"),
    [effectNumbers.heroStarWon]: effect("hero/star_won"),
  },
} satisfies TablePart;
