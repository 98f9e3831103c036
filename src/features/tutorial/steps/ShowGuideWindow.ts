import { EventSystem, GameEvent } from "../../../base";
import { GameCtrl } from "../../../battle/GameCtrl";
import { GameUI } from "../../../battle/screens/hud/GameUI";
import { DragHero } from "../../../battle/view/board/DragHero";
import type { Point } from "../../../engine";
import { UIMgr } from "../../../ui";
import { PlayerModel } from "../../player/PlayerModel";
import { GuideDirection, GuideOptType, GuideUIType, type GuideWindowData } from "../GuideData";
import { GuideViewLogic } from "../GuideViewLogic";
import { GuideStep } from "./GuideStep";

/** Shows the overlay until the player has tapped its target, or made its swap on the board. */
export class ShowGuideWindow extends GuideStep<GuideWindowData> {
  static override readonly key = "guideWinDataKey";
  /** Middle of the hole on the board: a swap begins on the far side of it. */
  static DragCenter: Point | null = null;
  private isOver = false;

  protected override asks(): string | undefined {
    return this.param!.guideCondition;
  }

  protected override start(): void {
    this.isOver = false;
    this.show(this.param!);
  }

  protected show(step: GuideWindowData): void {
    if (step.OptType === GuideOptType.FightDrag) this.guardBoard(step);
    GuideViewLogic.Show({ ...step, opFun: this.OpOver });
  }

  /** Only the swap that is shown can be made, and ends the step. */
  private guardBoard({
    OptValue,
    HollowOutOffPos,
    HollowOutWidth,
    HollowOutHight,
    arrowDirection,
  }: GuideWindowData): void {
    const { x, y } = HollowOutOffPos ?? { x: 0, y: 0 };
    ShowGuideWindow.DragCenter = { x: x + (HollowOutWidth >> 1), y: y + (HollowOutHight >> 1) };
    GuideViewLogic.HeroDragDirection = OptValue === 0 ? GuideDirection.NoOpt : (arrowDirection ?? null);
    DragHero.CheckGuide = ShowGuideWindow.CheckOperation;
    this.listen(GameEvent.GuideClear, () => this.clear());
    this.listen(GameEvent.DragHero, (code) => {
      if (!OptValue || code === OptValue) this.OpOver();
    });
  }

  /** Without a line nothing counts: the server would not hear that the guide is over. */
  private readonly OpOver = (): boolean => {
    if (!PlayerModel.Ins.playerIsInit) return false;
    this.isOver = true;
    UIMgr.Instance.ClearGuide();
    return true;
  };

  /** true refuses the swap. The press counts from the board's middle. */
  static CheckOperation(diffX: number, diffY: number, startX: number, startY: number): boolean {
    if (!PlayerModel.Ins.playerIsInit) return true;
    const { x, y } = ShowGuideWindow.DragCenter!;
    switch (GuideViewLogic.HeroDragDirection) {
      case GuideDirection.Up:
        return diffX !== 0 || diffY > 0 || startY < y;
      case GuideDirection.Down:
        return diffX !== 0 || diffY < 0 || startY > y;
      case GuideDirection.Left:
        return diffY !== 0 || diffX > 0 || startX < x;
      case GuideDirection.Right:
        return diffY !== 0 || diffX < 0 || startX > x;
      case GuideDirection.NoOpt:
        return true;
      default:
        return false;
    }
  }

  protected override isDone(): boolean {
    return this.isOver || this.isLate;
  }

  /** Words over a fight that ask for nothing: they go with it, and when the player has something to choose. */
  private get isLate(): boolean {
    const { guideType, guidePos } = this.param!;
    if (guideType & GuideUIType.Arrow || !guidePos.path.startsWith("Game.")) return false;
    return GameCtrl.Node === null || !GameCtrl.Fighting || GameUI.isCovered;
  }

  protected override end(): void {
    EventSystem.DispatchEvent(GameEvent.Event_Guide_RestoreNodePos);
    UIMgr.Instance.CloseWin("GuideView");
    this.clear();
  }

  private clear(): void {
    UIMgr.Instance.ClearGuide();
    DragHero.CheckGuide = null;
    ShowGuideWindow.DragCenter = null;
    GuideViewLogic.HeroDragDirection = null;
  }
}
