import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { InitialTopupModel } from "./InitialTopupModel";
import { NewTopupModel } from "./NewTopupModel";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";

/** The badge of a menu with a first recharge behind it. */
const badge = (menu: string, event: keyof typeof RedDotEvent, count: () => number) =>
  class extends RedDotHand {
    override redDotName = menu;

    override Init(): void {
      new redDotNode(menu, RedDotMgr.Ins.root, count);
      this.checkOn([RedDotEvent[event]]);
    }
  };

export const Reddot_NewTopup = badge("NewTopupView", "Reddot_NewTopup", () => NewTopupModel.Ins.GetRedNums());
export const Reddot_NewTopupOperativeView = badge("NewTopupOperativeView", "Reddot_NewTopup", () =>
  NewTopupOperativeModel.Ins.GetRedNums(),
);
export const RedDot_InitialTopupView = badge("InitialTopupView", "Reddot_InitialTopup_Event", () =>
  InitialTopupModel.Ins.GetRedNum(),
);
