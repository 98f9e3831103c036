import { CFG } from "../../base";
import { UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { soundNumbers } from "../../shared/soundNumbers";
import { format } from "../../shared/text";
import { BaseView, GetImageUrl, SoundMgr } from "../../ui";
import { SystemOpenModel } from "./SystemOpenModel";

const burst = effectNumbers.newSystem;

/** Presents what has just opened to the player, one after the other. */
export class SystemOpenView extends BaseView {
  override OnBtnClick(): void {
    const node = this._animNode!;
    node.child("NextBtn", UiObject).onClick(this, this.Next);
    this._Mask?.onClick(this, this.Next);
    this.CreateSp(burst, node.child("AnimationNode", UiComponent).node);
    this.Next();
  }

  private Next(): void {
    const system = SystemOpenModel.Ins.GetWaitOpenSystId();
    const row = system === undefined ? undefined : CFG.sysUnlockConfig[system];
    if (!row) {
      this.CloseWin();
      return;
    }
    SoundMgr.PlaySound(soundNumbers.award);
    this._animNode!.child("ContentTxt", UiText).text = row.sysDesc;
    this._animNode!.child("SystemIcon", UiLoader).url =
      GetImageUrl(format(IconName.home_icon, row.icon)) ?? "";
  }
}
