import { CFG, GameEvent, Language } from "../../base";
import { Events, UiComponent, UiInput, UiObject, UiText } from "../../engine";
import { NameWidth, nameWidth } from "../../shared/playerName";
import { AddNotify_C, CommonBtn, TcBaseView } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import { PlayerModel } from "./PlayerModel";

const colors = { fits: "#86586a", fails: "#f92c49" };

/** Another name: the first time for nothing, then for diamonds. */
export class PlayerInformationChangeView extends TcBaseView {
  private readonly _consume = CFG.nameGlobalConfig.changeConsume;
  private input!: UiInput;

  override InitCell(): void {
    const panel = this._animNode!;
    this.input = panel.child("InputField", UiInput);
    this.input.prompt = Language.GetStr("l199");
    this.SetTitleTxt(Language.GetStr("l199"));
    panel.child("Tips", UiText).text = Language.GetStr("l200");
    panel.child("Tips3", UiObject).visible = false;
    const icon = GetItemIconUrl(GetItemData(this._consume), true) ?? "";
    CommonBtn.SetBtn(panel.child("ConfirmBtn", UiComponent), "", Language.GetStr("l189"));
    CommonBtn.SetBtn(panel.child("ConfirmBtnP", UiComponent), "", `X${this._consume.count}`, icon);
    this.UpdateView();
  }

  override OnBtnClick(): void {
    for (const name of ["ConfirmBtn", "ConfirmBtnP"])
      this._animNode!.child(name, UiObject).onClick(this, this.OnConfirmClick);
    this.input.on(Events.Changed, this, this.ShowFit);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_RenameInfo, this, this.UpdateView);
  }

  private UpdateView(): void {
    const { firstTimeRename, curTimeRename, name } = PlayerModel.Ins.playerData;
    const panel = this._animNode!;
    const isOpen = curTimeRename === 0;
    panel.child("ConfirmBtn", UiObject).visible = isOpen && firstTimeRename === 0;
    panel.child("ConfirmBtnP", UiObject).visible = isOpen && firstTimeRename === 1;
    panel.child("Tips2", UiText).text = Language.GetStr(curTimeRename === 1 ? "l205" : "l202");
    this.input.touchable = isOpen;
    this.input.text = name;
    this.ShowFit();
  }

  /** The rule turns red while the name breaks it. The server has the last word. */
  private ShowFit(): void {
    const fits = this.CheckName(this.input.text) === 1;
    this._animNode!.child("Tips", UiText).color = fits ? colors.fits : colors.fails;
  }

  /** -1: no name, 0: too short or too long, 1: fits. */
  CheckName(name: string): -1 | 0 | 1 {
    if (!name) return -1;
    const width = nameWidth(name);
    return width >= NameWidth.min && width <= NameWidth.max ? 1 : 0;
  }

  OnConfirmClick(): void {
    if ((PlayerModel.Ins.playerData.curTimeRename ?? 0) > 0) AddNotify_C(`${Language.GetStr("l205")}!`);
    else PlayerModel.Ins.CPlayerReName(this.input.text);
  }
}
