import { AppInfo, CfgHelp, CLanguage } from "../../base";
import { UiInput, UiObject, UiText } from "../../engine";
import { TcBaseView, UIMgr } from "../../ui";
import { GiftExchangeModel } from "./GiftExchangeModel";

/** A field for a gift code. */
export class GiftExchangeView extends TcBaseView {
  private InputText!: UiInput;

  override OnInitUI(): void {
    super.OnInitUI();
    const panel = this._animNode!;
    this.SetTitleTxt(CLanguage.GetText("c25"));
    this.InputText = panel.child("InputText", UiInput);
    panel.child("ErrorTxt", UiText).visible = false;
    panel.child("OkBtn", UiObject).onClick(this, this.ReqExchange);
  }

  ReqExchange(): void {
    const { text } = this.InputText;
    if (!text) return;
    if (text === AppInfo.GetGmCode()) UIMgr.Instance.OpenWin("GmWin");
    else GiftExchangeModel.Ins.CCdkey(text, CfgHelp.GetAppConfig()?.pf);
  }
}
