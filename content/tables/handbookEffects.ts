import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

/** Lights that skills and talents have too, in the colour of the place. */
const growth = (name: string, skinIndex: string) => ({ ...effect(`growth/${name}`), skinIndex });

export default {
  effectConfig: {
    [effectNumbers.spring]: effect("spring/water"),
    [effectNumbers.handbookIdle]: effect("growth/glints"),
    [effectNumbers.milestoneReady]: effect("home/chest"),
    [effectNumbers.milestoneOpens]: effect("home/open"),
    [effectNumbers.starReady]: effect("growth/glints"),
    [effectNumbers.firstStar]: growth("burst", "cheng"),
    [effectNumbers.firstLock]: growth("burst", "lan"),
    [effectNumbers.pointLeaps]: effect("tap/tap"),
    [effectNumbers.pointLands]: effect("tap/tap"),
    [effectNumbers.stageReady]: growth("halo", "cheng"),
    [effectNumbers.stageBursts]: growth("burst", "cheng"),
    [effectNumbers.stageGlows]: effect("tap/tap"),
  },
} satisfies TablePart;
