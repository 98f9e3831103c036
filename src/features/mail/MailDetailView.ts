import { UiButton, UiComponent, UiList, UiText } from "../../engine";
import type { mail } from "../../net/schema/schema.js";
import { CommonBtn, CommonBtnBg, LoopItemBase, TcBaseView } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { IsFinished, MailBox, MailModel } from "./MailModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    MailDetailView: mail.Mail;
  }
}

/** A letter that holds nothing has so much more room for its text. */
const MoreText = 250;

/** An open letter. It goes when it is closed and nothing is left in it. */
export class MailDetailView extends TcBaseView {
  private letter!: mail.Mail;
  /** The text has the room of what is not there. */
  private isRoomy = false;

  override OnInitData(): void {
    this.letter = this.GetViewData<mail.Mail>()!;
  }

  override OnInitUI(): void {
    super.OnInitUI(this._viewIns.child("AnimNode", UiComponent).child("ManualNode", UiComponent));
  }

  override InitCell(): void {
    this.ShowLetter();
  }

  /** Another letter, while it is open. */
  override OnEnable(): void {
    this.OnInitData();
    this.ShowLetter();
  }

  private ShowLetter(): void {
    const { title, content, attachmentList, attStatus } = this.letter;
    const child = this._TcTitleNode.parent as UiComponent;
    this.SetTitleTxt(title);
    const textList = child.child("ContentList", UiList);
    const button = child.child("GetBtn", UiButton);
    const list = child.child("RewardList", UiList);
    button.visible = list.visible = attachmentList.length > 0;
    const isRoomy = attachmentList.length === 0;
    if (isRoomy !== this.isRoomy)
      for (const part of [textList, child.child("Paper", UiComponent)])
        part.height += isRoomy ? MoreText : -MoreText;
    this.isRoomy = isRoomy;
    const text = this.MakeList(textList, MailContentItem);
    text.SetData([content]);
    text.StartCreate(false);

    CommonBtn.SetBtn(button, CommonBtnBg.midG, "领取");
    button.greyed = attStatus !== 0;
    button.onClick(this, this.GetAwards);
    const awards = this.MakeList(list, ItemIconLoop);
    awards.StartCreate();
    ShowAwards(awards, attachmentList);
  }

  /** The server takes the letter away once it has handed over what lay in it, and that closes the window. */
  private GetAwards(): void {
    if (!IsFinished(this.letter)) MailModel.Ins.GetMailAwards(MailBox, [this.letter.mailId]);
  }

  override CloseWin(): void {
    MailModel.Ins.DeleteMails(MailBox, [this.letter.mailId]);
    super.CloseWin();
  }

  override OnReleaseUI(): void {
    MailModel.Ins.CurOpenMail = null;
    this.isRoomy = false;
  }
}

/** The text of a letter: as high as it is long. */
class MailContentItem extends LoopItemBase<string> {
  override RefreshDataInfo(index: number, content: string): void {
    super.RefreshDataInfo(index, content);
    const text = this.com.child("ContentText", UiText);
    text.text = content;
    this.com.height = text.y + text.height;
  }
}
