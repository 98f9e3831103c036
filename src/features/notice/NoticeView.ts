import { UiList, UiText } from "../../engine";
import { fitPage, TcBaseView } from "../../ui";
import type { Notice } from "./NoticeModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    NoticeView: Notice;
  }
}

/** One announcement. */
export class NoticeView extends TcBaseView {
  override InitCell(): void {
    const { title, content } = this.GetViewData<Notice>()!;
    const page = this._animNode!.child("NoticeContent", UiList);
    const text = page.child("Content", UiText);
    this.SetTitleTxt(title);
    text.text = content;
    fitPage(this._animNode!, page, text, 200, 820);
  }
}
