import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

export default {
  effectConfig: {
    [effectNumbers.quickGain]: effect("growth/glints"),
    [effectNumbers.signInTitle]: effect("button/shine"),
    [effectNumbers.signInChestOpens]: effect("home/open"),
    [effectNumbers.digsFaster]: effect("home/faster"),
    [effectNumbers.carnival]: effect("home/carnival"),
    [effectNumbers.harvestCarnival]: effect("home/harvest"),
  },
} satisfies TablePart;
