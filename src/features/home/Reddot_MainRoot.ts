import { CFG } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";

/** The badges of the five tabs, by tab. */
const BottomRedName = [
  "BottomRedNameFight",
  "BottomRedEquip",
  "BottomRedNameHero",
  "BottomRedChallenge",
  "BottomRedNameShop",
] as const;

/** Under them hang the badges of all that a tab shows. */
export class Reddot_MainRoot extends RedDotHand {
  override Init(): void {
    for (const { id } of CFG.bottomTabConfig) new redDotNode(BottomRedName[id], RedDotMgr.Ins.root);
  }

  GetBottomRedName(id: number): string {
    return BottomRedName[id] ?? "";
  }

  static GetButtomRedNode(id: number): redDotNode | undefined {
    return RedDotMgr.Ins.GetNode(BottomRedName[id] ?? "");
  }
}
