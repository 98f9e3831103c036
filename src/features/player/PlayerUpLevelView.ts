import { GameEvent } from "../../base";
import { UiComponent, UiList, UiObject, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { CelebrationView, type LoopList } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { type LevelAward, PlayerModel } from "./PlayerModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    PlayerUpLevelView: LevelAward;
  }
}

const burst = effectNumbers.newLevel;

/** Celebrates a new player level with what came with it. */
export class PlayerUpLevelView extends CelebrationView {
  private loop!: LoopList<ItemIconData>;

  override InitCell(): void {
    const node = this._animNode!;
    this.CreateSp(burst, node.child("AnimationNode", UiComponent).node);
    node.child("GetAwardBtn", UiObject).onClick(this, this.Tap);
    this.loop = this.MakeList(node.child("AwardsList", UiList), ItemIconLoop);
    this.UpdateView(...this.GetViewData<LevelAward>()!);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_UpLevelUpdate, this, this.UpdateView);
  }

  /** The next level may come while the last one is still on the screen. */
  UpdateView(_oldLevel: number, level: number, awards: ItemIconData[]): void {
    this._animNode!.child("LevelTxt", UiText).text = `${level}`;
    this.loop.SetData(awards);
    this.loop.StartCreate(false);
    this.loop.list.touchable = false;
  }

  override CloseWin(): void {
    PlayerModel.Ins.NewLevelSeen();
    super.CloseWin();
  }
}
