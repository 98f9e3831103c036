import { RedDotEvent } from "../../base";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { MailModel } from "./MailModel";

/** Letters that wait to be read; the bag hangs its own badges beside them. */
export class Reddot_MailAndSelView extends RedDotHand {
  override redDotName = "MailAndSelView";

  static GetMailRedName(): string {
    return "mailRedName";
  }

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    new redDotNode(Reddot_MailAndSelView.GetMailRedName(), main, () =>
      GetMainMenuIsOpen(this.redDotName) ? MailModel.Ins.GetReddotNum() : 0,
    );
    this.checkOn([RedDotEvent.Reddot_MailAndSel_Event]);
  }
}
