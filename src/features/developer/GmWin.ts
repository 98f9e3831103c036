import { AppInfo, CFG, GameEvent } from "../../base";
import { UiComponent, UiInput, UiList, UiObject } from "../../engine";
import { CommonBtn, type LoopList, TcBaseView } from "../../ui";
import { CommModel } from "../common/CommModel";
import { GMCodeMgr, type GmCodeItem } from "./GMCodeMgr";
import { GmItem } from "./GmItem";

/** A button over everything, and behind it the developers' commands to the server. It stays for the whole run. */
export class GmWin extends TcBaseView {
  private panel!: UiComponent;
  private codes!: LoopList<GmCodeItem>;

  override OnInitData(): void {
    const codes = GMCodeMgr.Ins;
    codes.Clear();
    for (const { instructFormat, instruct } of Object.values(CFG.gmGonfig))
      codes.AddCode(instructFormat, instruct);
  }

  override OnInitUI(): void {
    this.panel = this._viewIns.child("GM_Main", UiComponent);
    super.OnInitUI(this.panel);
    this.panel.visible = false;
    this._viewIns.child("OpenGmBtn", UiObject).alpha = AppInfo.GetGmBtnAlpha() ?? 1;
  }

  override InitCell(): void {
    CommonBtn.SetBtn(this.panel.child("SendCodeBtn", UiComponent), "", "Send");
    this.codes = this.MakeList(this.panel.child("List", UiList), GmItem);
    this.codes.SetItemClick((index) => {
      this.input.text = GMCodeMgr.Ins.GetCodes()[index].code;
    });
    this.codes.SetData(GMCodeMgr.Ins.GetCodes());
    this.codes.StartCreate();
  }

  override OnBtnClick(): void {
    this._viewIns.child("OpenGmBtn", UiObject).onClick(this, () => this.SetGM_MainVisiblity(true));
    this.panel.child("SendCodeBtn", UiObject).onClick(this, this.Send);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HideGm, this, this.SetGM_MainVisiblity);
  }

  /** The close button leaves the way back in. */
  override CloseWin(): void {
    this.SetGM_MainVisiblity(false);
  }

  SetGM_MainVisiblity(isShown: boolean): void {
    if (this.panel.visible === isShown) return;
    this.panel.visible = isShown;
    if (!isShown) return;
    this.input.text = "";
    this.codes.RefreshVirtualList();
  }

  private get input(): UiInput {
    return this.panel.child("CodeSending", UiInput);
  }

  private Send(): void {
    const { text } = this.input;
    if (text.startsWith("@")) CommModel.Ins.SendGM(text);
  }
}
