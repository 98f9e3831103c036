import { CFG, GameEvent, GameModelBase, glog, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import type { PlayType } from "../../shared/battle";
import type { AwardRecord } from "../../shared/tables";
import type { DungeonRow, TempleFloorRow, TempleStageRow } from "../../shared/tables/challenge";

/** A floor of the temple, as the player stands to it. */
export enum FloorState {
  Locked = 0,
  /** To be fought for now. */
  Next = 1,
  Passed = 2,
}

/** A challenge mode on its hub. */
export interface ChallengeMode extends DungeonRow {
  playType: PlayType;
}

const none = -1;

/** The golden temple: one boss a floor. It also knows which challenge modes there are. */
export class ChallengeModel extends GameModelBase {
  private info: fuben.SSkytowerInfo = { times: 0, passId: 0, awards: [], sweepTimes: 0 };
  /** The highest floor that was won; -1 before the server has told it. */
  curFloor = none;
  private mainEntries: ChallengeMode[] = [];
  private floors: TempleFloorRow[] = [];
  private stages: TempleStageRow[] = [];

  static get Ins(): ChallengeModel {
    return Singleton(ChallengeModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.skytowerInfo, this.SChallengeInfo, this);
    MainSocket.Ins.listen(MsgId.skytowerAward, this.SChallengeCommAward, this);
  }

  override OnInitCache(): void {
    this.mainEntries = Object.entries(CFG.dungeonConfig ?? {}).map(([playType, row]) => ({
      ...row,
      playType: Number(playType),
    }));
    this.floors = Object.values(CFG.skyTowerconfig ?? {}).reverse();
    this.stages = Object.values(CFG.skyTowerStageConfig ?? {});
  }

  // Answers

  SChallengeInfo(info: fuben.SSkytowerInfo): void {
    this.info = info;
    this.curFloor = info.passId;
    this.DispatchEvent(GameEvent.Event_ChallengeDetail_RefreshList);
    this.DispatchEvent(GameEvent.Event_UpdateBossFightGatePass);
  }

  SChallengeCommAward({ index }: fuben.SkytowerAward): void {
    const awards = [...this.info.awards];
    while (awards.length < index) awards.push(0);
    if (index > 0) awards[index - 1] = 1;
    this.info.awards = awards;
    this.DispatchEvent(GameEvent.Event_ChallengeCommAward_RefreshList);
  }

  // Questions

  /** The challenge modes in the order of the hub. */
  GetChallengeMainEntries(): ChallengeMode[] {
    return this.mainEntries.sort((a, b) => a.index - b.index);
  }

  /** The highest floor first. */
  GetChallengeDetailEntries(): readonly TempleFloorRow[] {
    return this.floors;
  }

  GetChallengeDetailEntryState(id: number): FloorState {
    const { passId } = this.info;
    return id <= passId ? FloorState.Passed : id === passId + 1 ? FloorState.Next : FloorState.Locked;
  }

  /** The window keeps those that were taken at the end. */
  GetChallengeCommAwardList(): TempleStageRow[] {
    return this.stages;
  }

  /** By stage: 1 once its awards were taken. */
  GetCommAwardCurState(): readonly number[] {
    return this.info.awards;
  }

  GetCurPassedFloor(): number {
    return this.info.passId;
  }

  get dailySweepingTimes(): number {
    return this.info.sweepTimes;
  }

  /** Free challenges that are left; below 0 for those that were paid today. */
  GetCurTime(): number {
    return CFG.skyTowerGlobalConfig.dailyChallengeCount - this.info.times;
  }

  /** Of the next challenge; nothing while it is free. */
  GetPrice(): AwardRecord | undefined {
    const left = this.GetCurTime();
    const prices = CFG.skyTowerGlobalConfig.exCountConsume;
    return left > 0 ? undefined : prices[Math.min(-left, prices.length - 1)];
  }

  GetSweepable(): boolean {
    return this.curFloor > 0 && this.dailySweepingTimes < CFG.skyTowerGlobalConfig.dailyPastCount;
  }

  GetCurPassedAwards(): readonly AwardRecord[] {
    return CFG.skyTowerconfig[this.curFloor]?.reward ?? [];
  }

  GetMainRedNums(): number {
    if (this.curFloor === none) return 0;
    return Number(this.GetCurTime() > 0) + Number(this.GetSweepable());
  }

  /** Stages whose awards wait. */
  GetCommAwardRedNums(): number {
    const { passId, awards } = this.info;
    return this.stages.filter(({ id, count }) => passId >= count && !awards[id - 1]).length;
  }

  // Requests

  GetCommAward(index: number): void {
    MainSocket.Ins.sendOnce(MsgId.skytowerAward, { index }, (reply) => this.SChallengeCommAward(reply));
  }

  /** The battle comes by itself. */
  ChallengeEnter(id: number): void {
    const state = this.GetChallengeDetailEntryState(id);
    if (state === FloorState.Next) MainSocket.Ins.sendOnce(MsgId.skytowerBattleInit, { id });
    else if (state === FloorState.Passed) glog.Log("黄金殿已通关", id);
  }

  Sweep(): void {
    MainSocket.Ins.sendOnce(MsgId.skytowerSwap, {});
  }
}
