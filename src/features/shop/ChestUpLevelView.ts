import { GameEvent, TimeMgr } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { CelebrationView, SoundMgr } from "../../ui";
import { IsHomeClear } from "../home/atHome";
import { ChestLevels } from "./ChestLevels";
import { ShopModel } from "./ShopModel";

/** Milliseconds from one look to the next. The chest that has brought the level is about to open over it. */
const patience = 300;

/** The chests have risen a level: what they hold from now on. It begins once nothing lies over it. */
export class ChestUpLevelView extends CelebrationView {
  private isSeen = false;

  override InitCell(): void {
    this.Show(false);
    TimeMgr.loop(patience, this, this.Look);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Box_UpEffectEvent, this, this.Look);
  }

  private Look(): void {
    const isClear = IsHomeClear();
    if (isClear === this.isSeen) return;
    this.Show(isClear);
    if (isClear) this.ShowViewInfo();
  }

  private Show(isSeen: boolean): void {
    this.isSeen = isSeen;
    this._viewIns.alpha = Number(isSeen);
    this._viewIns.touchable = isSeen;
  }

  private ShowViewInfo(): void {
    this.Calm();
    const node = this._animNode!;
    const level = ShopModel.Ins.boxLevel ?? 1;
    node.child("LevelTxt", UiObject).text = `Lv.${level}`;
    this.MakeCell(ChestLevels, node.child("Levels", UiComponent), this._viewIns).Show(level);
    this.CreateSp(effectNumbers.newSystem, node.child("AnimationNode", UiComponent).node);
    SoundMgr.PlaySound(soundNumbers.award);
  }
}
