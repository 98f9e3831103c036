import { GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { CelebrationView, SoundMgr } from "../../ui";
import { ChestLevels } from "./ChestLevels";
import { ShopModel } from "./ShopModel";

/** The chests have risen a level: what they hold from now on. */
export class ChestUpLevelView extends CelebrationView {
  override InitCell(): void {
    this.ShowViewInfo();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Box_UpEffectEvent, this, this.ShowViewInfo);
  }

  private ShowViewInfo(): void {
    const node = this._animNode!;
    const level = ShopModel.Ins.boxLevel ?? 1;
    node.child("LevelTxt", UiObject).text = `Lv.${level}`;
    this.MakeCell(ChestLevels, node.child("Levels", UiComponent), this._viewIns).Show(level);
    this.CreateSp(effectNumbers.newSystem, node.child("AnimationNode", UiComponent).node);
    SoundMgr.PlaySound(soundNumbers.award);
  }
}
