import { TimeUtil } from "../../base";
import { type UiComponent, UiLoader, UiText } from "../../engine";
import type { mail } from "../../net/schema/schema.js";
import { GetImageUrl, LoopItemBase, UIMgr } from "../../ui";
import { MailModel } from "./MailModel";

/** Days and hours, as `FormatTime` writes them. */
const DaysAndHours = 4;

/** A letter in the list. */
export class MailItem extends LoopItemBase<mail.Mail> {
  private letter!: mail.Mail;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Open);
  }

  override RefreshDataInfo(index: number, letter: mail.Mail): void {
    super.RefreshDataInfo(index, letter);
    this.letter = letter;
    const left = Math.max(0, letter.expiredTime - TimeUtil.GetServerTime());
    this.com.child("MailName", UiText).text = letter.title;
    this.com.child("TimeText", UiText).text = TimeUtil.FormatTime(left, DaysAndHours);
    this.com.child("NewImg", UiLoader).visible = letter.status === 0;
    const picture = letter.mailType === 0 ? "shezhi_img_libao" : "shezhi_img_libao_2";
    this.com.child("Reward", UiLoader).url = GetImageUrl(picture) ?? "";
  }

  private Open(): void {
    const { letter } = this;
    MailModel.Ins.CurOpenMail = letter;
    UIMgr.Instance.OpenWin("MailDetailView", letter, () => {
      // Another one was tapped while the window loaded.
      const { CurOpenMail } = MailModel.Ins;
      if (CurOpenMail && CurOpenMail !== letter) UIMgr.Instance.OpenWin("MailDetailView", CurOpenMail);
    });
    if (letter.status === 0) MailModel.Ins.ReadMails([letter.mailId]);
  }
}
