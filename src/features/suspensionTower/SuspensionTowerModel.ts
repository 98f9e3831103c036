import { CFG, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import type { AwardRecord } from "../../shared/tables";
import { CommModel } from "../common/CommModel";
import { NewSkyTowerFloorData } from "./NewSkyTowerFloorData";

/** The tower that the player is on, kept with the server: the way to the next one is the player's own step. */
const towerSetting = "TowerId";
const none = -1;

/** The floating tower: one battle a floor, a chest on top, and behind it the next tower. */
export class SuspensionTowerModel extends GameModelBase {
  /** By tower, the lowest floor first. */
  private readonly _towerFloorDic = new Map<number, NewSkyTowerFloorData[]>();
  /** The tower of each floor; the ground belongs to the first. */
  private readonly _floorIdDic = new Map<number, number>();
  private _curTowerId = none;
  private _curFloor = 1;
  private _awardStates: readonly number[] | undefined;
  private _dailySweepingTimes = 0;
  private _freeTimes = 0;
  /** The chest's awards are shown in a bubble, which goes when the list is scrolled. */
  awardsTip = false;
  /** The floor that was passed when the last battle began: the window climbs from there. */
  lastFloor = none;
  /** The player wants to fight on as soon as he has climbed. */
  nextFloor = false;

  static get Ins(): SuspensionTowerModel {
    return Singleton(SuspensionTowerModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.floatTowerInfo, this.SSkyTowerInfo, this);
    socket.listen(MsgId.floatTowerSweep, this.SSkyTowerSweep, this);
    this.AddEvent(GameEvent.Reddot_Comm_Setting, this, this.SkyTowerIdCache);
  }

  override OnInitCache(): void {
    this._towerFloorDic.clear();
    this._floorIdDic.clear();
    for (const row of Object.values(CFG.impendingTowerconfig ?? {})) {
      const floors = this._towerFloorDic.get(row.towerId) ?? [];
      floors.push(new NewSkyTowerFloorData(floors.length + 1, row));
      this._towerFloorDic.set(row.towerId, floors);
      this._floorIdDic.set(row.selfId, row.towerId);
    }
    this._floorIdDic.set(0, 1);
  }

  /** The listener of the settings stays for the whole run; all else comes anew with the next player. */
  override Clear(): void {}

  // Questions

  get curTowerId(): number {
    return this._curTowerId;
  }

  /** The highest floor that was won. */
  get curFloor(): number {
    return this._curFloor;
  }

  /** By tower: 1 once its chest was opened. */
  get awardState(): readonly number[] | undefined {
    return this._awardStates;
  }

  get dailySweepingTimes(): number {
    return this._dailySweepingTimes;
  }

  get freeTimes(): number {
    return this._freeTimes;
  }

  GetTowerId(floorId: number): number | undefined {
    return this._floorIdDic.get(floorId);
  }

  GetDatasOfTowerId(towerId: number): readonly NewSkyTowerFloorData[] | undefined {
    return this._towerFloorDic.get(towerId);
  }

  /** What the window lists, from the top: the chest, the floors, the ground. */
  GetViewTowerDatasSort(): NewSkyTowerFloorData[] {
    const floors = this.GetDatasOfTowerId(this._curTowerId) ?? [];
    const chest = new NewSkyTowerFloorData(floors.length + 1, undefined, true);
    return [chest, ...floors.toReversed(), new NewSkyTowerFloorData(0)];
  }

  /** The number that a floor has within the present tower; 0 when it lies in another one. */
  GetViewFloor(floorId = none): number {
    const id = floorId === none ? this._curFloor : floorId;
    const floors = this.GetDatasOfTowerId(this._curTowerId) ?? [];
    return floors.find(({ config }) => config?.selfId === id)?.GetFloor() ?? 0;
  }

  /** Whether the same tower has a floor above. */
  CanGetNextFloor(floorId: number, _day?: number): boolean {
    const tower = this.GetTowerId(floorId + 1);
    return tower !== undefined && tower === this.GetTowerId(floorId);
  }

  GetCurTowerAwardSatae(): number | undefined {
    return this._awardStates?.[this._curTowerId - 1];
  }

  /** The player stands on top of the present tower. */
  get isOnTop(): boolean {
    return this.GetDatasOfTowerId(this._curTowerId)?.at(-1)?.config?.selfId === this._curFloor;
  }

  /** Its chest waits. */
  get canOpenChest(): boolean {
    return this.isOnTop && !this.GetCurTowerAwardSatae();
  }

  /** Its chest is open, and there is another tower. */
  get canMoveOn(): boolean {
    return (
      this.isOnTop && this.GetCurTowerAwardSatae() === 1 && this._towerFloorDic.has(this._curTowerId + 1)
    );
  }

  get canSweep(): boolean {
    return this._curFloor > 0 && this._dailySweepingTimes < CFG.impendingTowerGlobalConfig.dailyPastCount;
  }

  GetCurPassedAwards(): readonly AwardRecord[] {
    return CFG.impendingTowerconfig[this._curFloor]?.reward ?? [];
  }

  GetRedNums(): number {
    if (this._curTowerId === none) return 0;
    const isChestReady = this.isOnTop && this.GetCurTowerAwardSatae() === 0;
    return Number(isChestReady) + Number(this.canSweep) + this._freeTimes;
  }

  // Requests

  StartBattle(floorId: number): void {
    this.lastFloor = floorId - 1;
    this.CSkyTowerBattleInit(floorId);
  }

  /** The battle comes by itself. */
  CSkyTowerBattleInit(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.floatTowerBattleInit, { id });
  }

  GetCurTowerAward(): void {
    this.CSkyTowerAward(this._curTowerId);
  }

  CSkyTowerAward(index: number): void {
    MainSocket.Ins.sendOnce(MsgId.floatTowerAward, { index }, (reply) => this.SSkyTowerAward(reply));
  }

  Sweep(): void {
    this.CSkyTowerSweep();
  }

  CSkyTowerSweep(): void {
    MainSocket.Ins.sendOnce(MsgId.floatTowerSweep, {});
  }

  GetToNextTower(): void {
    if (!this.canMoveOn) return;
    this._curTowerId += 1;
    this.CSkyTowerIdCache();
  }

  CSkyTowerIdCache(): void {
    CommModel.Ins.CSetting(towerSetting, `${this._curTowerId}`);
  }

  // Answers

  SkyTowerIdCache(key: string): void {
    if (key === towerSetting) this._curTowerId = Number(CommModel.Ins.GetSetting(towerSetting));
  }

  SSkyTowerInfo({ id, awards, sweepTimes, freeTimes }: fuben.SFloatTowerInfo): void {
    this._curFloor = id;
    this._awardStates = [...awards];
    const kept = id === 0 ? undefined : CommModel.Ins.GetSetting(towerSetting);
    const reached = this.GetTowerId(id) ?? 1;
    // The step to the next tower may have been lost with the line, and a floor won there.
    this._curTowerId = Math.max(reached, Number(kept) || 0);
    if (!kept) this.CSkyTowerIdCache();
    this._dailySweepingTimes = sweepTimes;
    this._freeTimes = freeTimes;
    this.DispatchEvent(GameEvent.Event_SuspensionTower_Info);
  }

  SSkyTowerAward({ index }: fuben.FloatTowerAward): void {
    if (index > 0) {
      const states = [...(this._awardStates ?? [])];
      while (states.length < index) states.push(0);
      this._awardStates = states.with(index - 1, 1);
    }
    this.DispatchEvent(GameEvent.Event_SuspensionTower_Info);
  }

  SSkyTowerSweep({ sweepTimes }: fuben.SFloatTowerSweep): void {
    this._dailySweepingTimes = sweepTimes;
    this.DispatchEvent(GameEvent.Event_SuspensionTower_Sweep);
  }
}
