import { CFG } from "../../base";
import { TabGroup } from "../../shared/tables/widgets";
import { Reddot_Commander } from "../commander/Reddot_Commander";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";

/** The badge of the toys, with one for each tab of their window. */
export class Reddot_Toy extends RedDotHand {
  override redDotName = "Reddot_Toy";

  /** The badge of a tab, from 0. */
  static GetChildRedName(tab: number): string {
    return `ToyRed${tab}`;
  }

  static GetTab(tab: number): redDotNode | undefined {
    return RedDotMgr.Ins.GetNode(Reddot_Toy.GetChildRedName(tab));
  }

  override Init(): void {
    const toys = new redDotNode(
      this.redDotName,
      RedDotMgr.Ins.GetNode(Reddot_Commander.GetChildRedName("Commander")),
    );
    for (const key of Object.keys(CFG.uiTabConfig[TabGroup.Toys] ?? {}))
      new redDotNode(Reddot_Toy.GetChildRedName(Number(key) - 1), toys, () => 0);
  }
}
