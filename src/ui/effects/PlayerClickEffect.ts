import { CFG, LoadType, ResMgr, Singleton } from "../../base";
import { Events, type Node2D, type Point, stage, UiComponent } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { ViewCell } from "../manager/layers";
import { UIMgr } from "../manager/UIMgr";
import { Adaptive } from "./Adaptive";
import { SpineAnimMgr } from "./SpineAnimMgr";

const tapEffect = effectNumbers.tap;

/** A finger that comes up further away has not tapped. */
const farthest = 24;

/** A short effect wherever the player taps, over everything. A few instances of it take turns. */
export class PlayerClickEffect {
  private readonly _maxNums = 5;
  private readonly _animeInsIds: number[] = [];
  /** Effects that play, the one that started first in front. Loading ones don't count. */
  private readonly _workingInsIds: number[] = [];
  private press: Point = { x: 0, y: 0 };

  static get Ins(): PlayerClickEffect {
    return Singleton(PlayerClickEffect);
  }

  SpawnEffect(): void {
    const row = CFG.effectConfig[tapEffect];
    if (!row) return;
    // Loaded now, so that the first tap has its effect at once.
    ResMgr.LoadAsset(row.route, LoadType.EngineLoad, null, null, false);
    stage.on(Events.Down, this, this.onDown);
    stage.on(Events.Click, this, this.OnPlayerClick);
  }

  private onDown(): void {
    this.press = { x: stage.mouseX, y: stage.mouseY };
  }

  OnPlayerClick(): void {
    if (Math.hypot(stage.mouseX - this.press.x, stage.mouseY - this.press.y) > farthest) return;
    const point = { x: stage.mouseX + Adaptive.GetLowRatioOff(), y: stage.mouseY };
    const idle = this._animeInsIds.find((id) => !this._workingInsIds.includes(id));
    const next = idle ?? (this._animeInsIds.length < this._maxNums ? undefined : this._workingInsIds[0]);
    if (next === undefined) this.CreateSpineObj(point);
    else if (this.ReplayClick(next, point)) this.OnAnimeLoaded(next);
  }

  /** Nothing happens to one that is still loading. */
  ReplayClick(id: number, { x, y }: Point): Node2D | undefined {
    const holder = SpineAnimMgr.GetInsObj(id);
    holder?.pos(x, y);
    SpineAnimMgr.Replay(id);
    return holder;
  }

  CreateSpineObj({ x, y }: Point = { x: 0, y: 0 }): UiComponent {
    const holder = new UiComponent();
    holder.setXY(x, y);
    const id = SpineAnimMgr.PlaySpAnim(
      tapEffect,
      holder.node,
      () => this.OnAnimeLoaded(id!),
      () => this.OnAnimeOver(id!),
    );
    this._animeInsIds.push(id!);
    return UIMgr.Instance.GetViewGroup(ViewCell.UIPlayerClick).parentNode.addChild(holder);
  }

  /** The effect plays now, as the last one that started. */
  OnAnimeLoaded(id: number): void {
    this.OnAnimeOver(id);
    this._workingInsIds.push(id);
  }

  OnAnimeOver(id: number): void {
    const index = this._workingInsIds.indexOf(id);
    if (index >= 0) this._workingInsIds.splice(index, 1);
  }
}
