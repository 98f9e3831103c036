import { TimeMgr } from "../../base";
import { UiButton, type UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import type { TempleFloorRow } from "../../shared/tables/challenge";
import { LoopItemBase, SpineAnimMgr } from "../../ui";
import { ChallengeModel, FloorState } from "./ChallengeModel";
import { ShowStart } from "./startButton";

/** What a boss walks in a frame. */
const pace = 2;
/** Between the middle of a boss and the button that challenges him. */
const girth = 80;

/** A floor of the temple. Its boss walks up and down until he is beaten. */
export class ChallengeDetailItem extends LoopItemBase<TempleFloorRow> {
  private boss: { effect: number; id: number | undefined } | null = null;
  private holder!: UiObject;
  /** Scale of bosses here. */
  private size = 1;
  /** The way of the boss, from its middle. */
  private middle = 0;
  private reach = 0;
  /** Its right end. */
  private turn = 0;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.holder = com.child("BossEffectNode", UiObject);
    this.size = this.holder.scaleX;
    const title = com.child("TitleTxt", UiObject);
    this.middle = title.x;
    this.reach = title.width / 2;
    for (const fire of ["FireNode1", "FireNode2"])
      this.CreateSp(com.insId, effectNumbers.torch, com.child(fire, UiObject).node);
  }

  override RefreshDataInfo(index: number, floor: TempleFloorRow): void {
    super.RefreshDataInfo(index, floor);
    const { selfId, name, animationScale } = floor;
    const state = ChallengeModel.Ins.GetChallengeDetailEntryState(selfId);
    const part = (child: string) => this.com.child(child, UiObject);
    part("TitleTxt").text = name;
    part("PassedGroup").visible = state === FloorState.Passed;
    part("BgDis").visible = state === FloorState.Locked;
    part("StartBtn").visible = state === FloorState.Next;
    for (const fire of ["FireNode1", "FireNode2"]) part(fire).visible = state !== FloorState.Locked;
    // He does not hide behind the button.
    const end = this.middle + this.reach;
    this.turn = state === FloorState.Next ? Math.min(end, part("StartBtn").x - girth) : end;
    if (state === FloorState.Next) ShowStart(this.com.child("StartBtn", UiButton));
    this.ShowBoss(effectNumbers.templeBoss + selfId, state !== FloorState.Passed);
    const { x = 1, y = 1 } = animationScale ?? {};
    this.holder.setScale((selfId % 2 ? x : -x) * this.size, y * this.size);
  }

  private ShowBoss(effect: number, isThere: boolean): void {
    this.holder.visible = isThere;
    TimeMgr.clearAll(this);
    if (this.boss?.effect !== effect) {
      SpineAnimMgr.RemoveSp(this.boss?.id);
      this.boss = { effect, id: SpineAnimMgr.PlaySpAnim(effect, this.holder.node) };
    }
    if (isThere) TimeMgr.frameLoop(1, this, this.Walk);
  }

  /** To the left while the picture is not mirrored. At the end he turns round. */
  private Walk(): void {
    const { holder, middle, reach, turn } = this;
    const x = holder.x - pace * Math.sign(holder.scaleX);
    holder.x = Math.max(middle - reach, Math.min(turn, x));
    if (holder.x !== x) holder.scaleX = -holder.scaleX;
  }

  override OnEnable(): void {
    if (!this.holder.visible) return;
    SpineAnimMgr.Replay(this.boss?.id);
    TimeMgr.frameLoop(1, this, this.Walk);
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.boss?.id);
    TimeMgr.clearAll(this);
  }

  override OnReleaseUI(): void {
    TimeMgr.clearAll(this);
    SpineAnimMgr.RemoveSp(this.boss?.id);
    this.boss = null;
    this.RemoveComSp(this.com.insId);
  }
}
