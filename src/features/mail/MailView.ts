import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList } from "../../engine";
import type { mail } from "../../net/schema/schema.js";
import { type LoopList, TcBaseView } from "../../ui";
import { MailItem } from "./MailItem";
import { MailModel } from "./MailModel";

/** All letters. */
export class MailView extends TcBaseView {
  private loop!: LoopList<mail.Mail>;

  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c26"));
    this.loop = this.MakeList(this._animNode!.child("MailList", UiList), MailItem);
    this.loop.StartCreate();
    this.RefreshList();
    this.loop.PlayIn();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_MailReceive, this, this.RefreshList);
  }

  private RefreshList(): void {
    const { mails } = MailModel.Ins;
    this._animNode!.child("Empty", UiComponent).visible = mails.length === 0;
    this.loop.SetData(mails);
    this.loop.RefreshVirtualList();
  }
}
