import { CFG } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { soundNumbers } from "../../shared/soundNumbers";
import { format } from "../../shared/text";
import { CelebrationView, GetImageUrl, SoundMgr } from "../../ui";
import { SystemOpenModel } from "./SystemOpenModel";

const burst = effectNumbers.newSystem;

/** Presents what has just opened to the player, one after the other. */
export class SystemOpenView extends CelebrationView {
  override OnBtnClick(): void {
    const node = this._animNode!;
    node.child("NextBtn", UiObject).onClick(this, this.Tap);
    this.CreateSp(burst, node.child("AnimationNode", UiComponent).node);
    if (!this.ShowEnd()) this.CloseWin();
  }

  /** Shows the next system that has opened: each is news of its own. */
  protected override ShowEnd(): boolean {
    const system = SystemOpenModel.Ins.GetWaitOpenSystId();
    const row = system === undefined ? undefined : CFG.sysUnlockConfig[system];
    if (!row) return false;
    this.unread.begin();
    SoundMgr.PlaySound(soundNumbers.award);
    const node = this._animNode!;
    node.child("NameTxt", UiObject).text = row.name;
    node.child("ContentTxt", UiObject).text = row.sysDesc;
    node.child("SystemIcon", UiLoader).url = GetImageUrl(format(IconName.home_icon, row.icon)) ?? "";
    return true;
  }
}
