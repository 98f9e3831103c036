import { Language, LoadType } from "../../base";
import { UiComponent, UiList, UiText } from "../../engine";
import { CommonBtn, CommonBtnBg, fitPage, TcBaseView } from "../../ui";

const notice = "resources/GameConfig/AntiAddiction.txt";

/** When minors may play, and what they may pay. */
export class AntiAddictionView extends TcBaseView {
  override InitCell(): void {
    const panel = this._animNode!;
    const button = panel.child("OkBtn", UiComponent);
    CommonBtn.SetBtn(button, CommonBtnBg.maxY, Language.GetStr("l189"));
    button.onClick(this, this.CloseWin);
    this.LoadAsset<string>(notice, LoadType.EngineLoad, (content) => {
      const page = panel.child("Content", UiList);
      const text = page.child("Content", UiText);
      text.text = content;
      fitPage(panel, page, text, 200, 780);
    });
  }
}
