import { CFG, glog } from "../../base";
import { UiList, UiText } from "../../engine";
import { TcBaseView } from "../view/TcBaseView";
import { fitPage } from "./fitPage";

declare module "../windows" {
  interface WindowArgs {
    /** Id of the help text. */
    HelpTipView: number;
  }
}

const leading = 10;

/** Explains a screen. */
export class HelpTipView extends TcBaseView {
  override OnInitUI(): void {
    super.OnInitUI();
    this.SetCloseBtnVisible(false);
    const page = this._animNode!.child("Page", UiList);
    const content = page.child("content", UiText);
    const id = this.GetViewData<number>()!;
    const rule = CFG.ruleTextConfig[id];
    if (rule) {
      this.SetTitleTxt(rule.title);
      content.leading = leading;
      content.text = rule.content;
    } else {
      glog.Warn(`缺少说明文本配置id=${id}`);
    }
    fitPage(this._animNode!, page, content, 160, 800);
  }
}
