import { CFG } from "../../base";
import { AwardState } from "../../shared/awardState";
import { PassColumn } from "../../shared/tables/gatePass";
import type { TowerPassRow } from "../../shared/tables/towerPass";
import { IsShield } from "../common/unlocks";

const columns = [PassColumn.Free, PassColumn.Pass];

/** How the server tells of a pass. */
interface PassInfo {
  /** All experience, or the level itself: the tables say which. */
  level: number;
  buy: number;
  award: readonly number[];
  gear: number;
  resetTime: number;
}

/** The pass of a challenge mode. One gear of it runs at a time; awards of the others are out of reach. */
export class CommGatePassTypeData {
  /** Of the present gear; none before the server has told of one. */
  rows: readonly TowerPassRow[] = [];
  curGearIndex: number | undefined;
  passLevel = 0;
  exp = 0;
  /** Server time; 0: it stays. */
  resetTime = 0;
  private readonly boughtGears = new Set<number>();
  /** By award: a bit for each claimed column. */
  private readonly award: number[] = [];

  constructor(readonly commGatePassType: number) {}

  /** What a message leaves out stays as it was. */
  Update({ level, buy, award, gear, resetTime }: PassInfo): void {
    this.curGearIndex = gear || 1;
    this.resetTime = resetTime;
    const all = Object.values(CFG.skyTowerActConfig[this.commGatePassType]);
    this.rows = all.filter((row) => row.gear === this.curGearIndex);
    if (this.rows.length === 0) return;
    if (buy > 0) this.boughtGears.add(this.curGearIndex);
    for (const [index, state] of award.entries()) this.award[index] = state;
    const isExp = CFG.skyTowerActGlobalConfig.type[this.commGatePassType - 1] === 1;
    this.exp = isExp ? level : 0;
    this.passLevel = isExp ? this.rows.filter((row) => row.exp <= level).length : level;
  }

  SetClaimed(id: number, state: number): void {
    if (CFG.skyTowerActConfig[this.commGatePassType][id]) this.award[id - 1] = state;
  }

  /** Total experience of the next level; 0 after the last. */
  get neededExp(): number {
    return this.rows.find(({ exp }) => exp > this.exp)?.exp ?? 0;
  }

  GetGearsCharge(column: PassColumn): boolean {
    return column === PassColumn.Free || this.boughtGears.has(this.curGearIndex ?? 0);
  }

  GetAwardUnlock({ level }: TowerPassRow): boolean {
    return this.passLevel >= level;
  }

  GetAwardState(row: TowerPassRow, column: PassColumn): AwardState {
    if (!this.GetAwardUnlock(row)) return AwardState.Open;
    if (!this.GetGearsCharge(column)) return AwardState.Locked;
    return ((this.award[row.id1 - 1] ?? 0) >> column) & 1 ? AwardState.Claimed : AwardState.Claimable;
  }

  /** The last row that is reached, from 1; -1 before the first. */
  GetScrollIndex(): number {
    return this.rows.findLastIndex((row) => this.GetAwardUnlock(row)) + 1 || -1;
  }

  private has(row: TowerPassRow, state: AwardState): boolean {
    return columns.some((column) => this.GetAwardState(row, column) === state);
  }

  /** 1 while something can be claimed. Where nothing is sold there are no passes. */
  CheckGetAward(): number {
    return Number(!IsShield(1) && this.rows.some((row) => this.has(row, AwardState.Claimable)));
  }

  /** Nothing is left, free or paid: the modes hide their button. */
  get isGetCurGreaAllAward(): boolean {
    const isDone = (row: TowerPassRow) =>
      columns.every((column) => this.GetAwardState(row, column) === AwardState.Claimed);
    return this.rows.length > 0 && (IsShield(1) || this.rows.every(isDone));
  }

  /** The row to look at: the first that waits, else the last that is reached. */
  get moveIndex(): number {
    const waiting = this.rows.findIndex((row) => this.has(row, AwardState.Claimable));
    if (waiting >= 0) return waiting;
    return Math.max(0, this.GetScrollIndex() - 1);
  }
}
