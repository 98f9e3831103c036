import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

/** Lights of things that grow. Some have a skin for each quality: this one until code chooses another. */
const growth = (name: string, skinIndex = "default") => ({ ...effect(`growth/${name}`), skinIndex });

export default {
  effectConfig: {
    [effectNumbers.talentLit]: growth("burst", "lv"),
    [effectNumbers.extraTalentLit]: growth("burst", "cheng"),
    [effectNumbers.commanderGlory]: growth("glory"),
    [effectNumbers.skillShines]: growth("glints"),
    [effectNumbers.skillPlaced]: growth("burst", "cheng"),
    [effectNumbers.skillGlints]: growth("glints"),
    [effectNumbers.skillHalo]: growth("halo", "cheng"),
    [effectNumbers.skillPanel]: growth("panel", "cheng"),
    [effectNumbers.toyRises]: growth("card", "cheng"),
    [effectNumbers.toySkillStar]: growth("star", "cheng"),
    [effectNumbers.slotOffered]: growth("offer"),
  },
} satisfies TablePart;
