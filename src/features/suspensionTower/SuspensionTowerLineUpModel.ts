import { CFG, CLanguage, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import { HomeTab } from "../../shared/tables/menus";
import { AddNotify_C } from "../../ui";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { type HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { GridData } from "./GridData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_SuspensionTower_ScoreChange: [score: number, before: number];
  }
}

/** The twelve who fight in the floating tower, and where they stand. */
export class SuspensionTowerLineUpModel extends GameModelBase {
  /** In the order of their numbers, which begin at 1. */
  readonly grids: GridData[] = [];
  /** The heroes in their cells, as the server has told. */
  private told: readonly number[] = [];
  /** Number of the last request for a line-up: an earlier answer is no news any more. */
  private asked = 0;
  /** Those who may still be placed; made anew by each question. */
  private readonly waiting: HeroData[] = [];
  private score = 0;

  static get Ins(): SuspensionTowerLineUpModel {
    return Singleton(SuspensionTowerLineUpModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.floatTowerFighterFv, this.SFightValue, this);
  }

  override OnPlayerInit(): void {
    this.CrateGrid();
    this.CBatllInfo();
  }

  override Clear(): void {
    super.Clear();
    this.grids.length = 0;
    this.waiting.length = 0;
    this.told = [];
    this.score = 0;
  }

  private CrateGrid(): void {
    const cells = CFG.impendingTowerLineupconfig.map((row) => new GridData(row));
    this.grids.splice(0, this.grids.length, ...cells);
  }

  // Questions

  GetGridData(id: number): GridData | undefined {
    return this.grids[id - 1];
  }

  GetFightingNum(): number {
    return this.grids.filter((cell) => cell.IsBattleHero()).length;
  }

  /** How many more may come. */
  GetLessNum(): number {
    return CFG.impendingTowerGlobalConfig.limitHeroCount - this.GetFightingNum();
  }

  /** The first free cell; -1: there is none, or no more heroes may come. */
  GetCanBattleGridId(): number {
    if (this.GetLessNum() <= 0) return -1;
    return this.grids.find((cell) => !cell.IsBattleHero() && cell.IsUnlock())?.con.id ?? -1;
  }

  HaveEmptyGrid(): boolean {
    return this.GetCanBattleGridId() !== -1;
  }

  /** Who may still be placed, the strongest first. The list stays the model's own. */
  GetBattleHeroListSort(): HeroData[] {
    const heroes = HeroModel.Ins;
    const summoned = heroes.unLockHero.filter(({ state }) => state === HeroState.Lock_4);
    const fighting = heroes.heroBattles.flatMap((id) => heroes.GetHeroData(id) ?? []);
    const placed = new Set(this.heroIds);
    const free = [...summoned, ...fighting].filter(({ heroCon }) => !placed.has(heroCon.id));
    free.sort((a, b) => b.heroCon.quality - a.heroCon.quality || b.star - a.star || b.level - a.level);
    this.waiting.splice(0, this.waiting.length, ...free);
    return this.waiting;
  }

  GetScore(): number {
    return this.score;
  }

  /** 1 while somebody could be placed. */
  GetRedNums(): number {
    const hub = CFG.bottomTabConfig[HomeTab.Challenge]?.unlockCond;
    if (!GetMainMenuIsOpen(hub) || !GetMainMenuIsOpen("SuspensionTowerView")) return 0;
    return this.HaveEmptyGrid() && this.GetBattleHeroListSort().length > 0 ? 1 : 0;
  }

  // Requests

  private get heroIds(): number[] {
    return this.grids.map(({ heroId }) => heroId);
  }

  CBatllInfo(): void {
    MainSocket.Ins.sendMsg(MsgId.floatTowerGetFighter, {}, this.SBatllInfo, this, ++this.asked);
  }

  /** The heroes change at once, so that the next quick tap goes on from there. The server may take it back. */
  private send(fighters: number[]): void {
    MainSocket.Ins.sendMsg(MsgId.floatTowerSetFighter, { fighters }, this.SBatllInfo, this, ++this.asked);
    this.show(fighters);
  }

  private show(fighters: readonly number[]): void {
    for (const [index, cell] of this.grids.entries()) cell.SetHeroId(fighters[index] ?? 0);
    this.DispatchEvent(GameEvent.Event_SuspensionTower_UpdateAllGrid);
  }

  /** 0 empties the cell. */
  CSetBattleInfo(gridId: number, heroId: number): void {
    this.send(this.heroIds.with(gridId - 1, heroId));
  }

  /** The strongest take the free cells. */
  CSetOneKeyBattleInfo(): void {
    const free = this.GetBattleHeroListSort();
    const coming = free.slice(0, Math.max(0, this.GetLessNum())).values();
    let placed = 0;
    const fighters = this.grids.map((cell) => {
      if (cell.IsBattleHero() || !cell.IsUnlock()) return cell.heroId;
      const next = coming.next();
      if (next.done) return 0;
      placed++;
      return next.value.heroCon.id;
    });
    if (placed > 0) this.send(fighters);
    else AddNotify_C(CLanguage.GetText(free.length === 0 ? "c236" : "c223"));
  }

  CSetOneKeyStepDownInfo(): void {
    if (this.GetFightingNum() === 0) AddNotify_C(CLanguage.GetText("c224"));
    else this.send(this.grids.map(() => 0));
  }

  /** By places from 0. */
  ExchangeGridHero(startIndex: number, endIndex: number): void {
    const { heroIds } = this;
    const [start, end] = [heroIds[startIndex], heroIds[endIndex]];
    if (start === undefined || end === undefined) return;
    this.send(heroIds.with(startIndex, end).with(endIndex, start));
  }

  CReqFightValue(): void {
    MainSocket.Ins.sendMsg(MsgId.floatTowerFighterFv, { fighters: this.heroIds });
  }

  // Answers

  SBatllInfo({ fighters, flag, $arg = this.asked }: fuben.FloatTowerFighter & { $arg?: unknown }): void {
    const isRefused = flag === 0;
    if (isRefused) AddNotify_C(CLanguage.GetText("c225"));
    else this.told = fighters;
    if ($arg !== this.asked) return;
    this.show(this.told);
    if (!isRefused) this.CReqFightValue();
  }

  SFightValue({ fv }: fuben.SFloatTowerFv): void {
    this.DispatchEvent(GameEvent.Event_SuspensionTower_ScoreChange, [fv, this.score]);
    this.score = fv;
  }
}
