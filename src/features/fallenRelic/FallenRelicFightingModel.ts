/*
 * Keeps the list of heroes the player may choose from and turns a choice into a new line-up. The
 * line-up itself belongs to FallenRelicModel; this model reads it, marks the chosen heroes and
 * hands back a changed copy to be sent. InitHeroList has to run before UpdataHeroList has anything
 * to mark.
 */
import { CFG, CLanguage, GameModelBase, Singleton } from "../../base";
import { type RankAwardRow, RankCommType } from "../../shared/tables/rankComm";
import { AddNotify_C } from "../../ui";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HallState, HeroHallGridData } from "../heroHall/HeroHallGridData";
import { FallenRelicModel } from "./FallenRelicModel";

/** Who fights in the lost relic, and what its places bring. */
export class FallenRelicFightingModel extends GameModelBase {
  private readonly heroes: HeroHallGridData[] = [];
  private rankRows: readonly RankAwardRow[] = [];

  static get Ins(): FallenRelicFightingModel {
    return Singleton(FallenRelicFightingModel);
  }

  override OnPlayerInit(): void {
    // A ranking without rows in the table gives an empty list.
    this.rankRows = Object.values(CFG.commonRankingShowConfig[RankCommType.FallenRelic] ?? {});
  }

  override Clear(): void {
    super.Clear();
    this.heroes.length = 0;
    this.rankRows = [];
  }

  GetRankData(): readonly RankAwardRow[] {
    return this.rankRows;
  }

  GetFightingList(): readonly HeroHallGridData[] {
    return FallenRelicModel.Ins.GetInFormationHeros();
  }

  /** Everybody who may fight: those of the line-up first, then the strongest. */
  InitHeroList(): readonly HeroHallGridData[] {
    const { unLockHero, heroBattles } = HeroModel.Ins;
    const summoned = unLockHero.filter(({ state }) => state === HeroState.Lock_4);
    // Zeros among heroBattles are empty places and are dropped.
    const ids = [...summoned.map(({ heroCon }) => heroCon.id), ...heroBattles.filter(Boolean)];
    const records = ids.map((id, index) => {
      const record = new HeroHallGridData();
      record.index = index + 1;
      record.SetBattleHero(id);
      record.SetState(0, HallState.State_Yes);
      return record;
    });
    // Refilled in place, so a list that holds this array sees the new records too.
    this.heroes.splice(0, this.heroes.length, ...records);
    // The marks must be set before the sort, since isSel is its first key.
    this.UpdataHeroList();
    return this.heroes.sort(HeroSelComp);
  }

  /** They keep their order while the window is open. */
  UpdataHeroList(): readonly HeroHallGridData[] {
    for (const hero of this.heroes) hero.isSel = this.IsHeroFighting(hero.battleHero);
    return this.heroes;
  }

  /** With 0: whether a place is empty. */
  IsHeroFighting(heroId: number): boolean {
    return this.GetFightingList().some(({ battleHero }) => battleHero === heroId);
  }

  /** Sends a hero to the first free place, or with 0 empties the one at `index`. */
  ReqFight(heroId: number, index: number): void {
    const heroes = this.GetFightingList().map(({ battleHero }) => battleHero);
    // With places [5, 0, 7, 0], hero 9 goes to index 1, and `index` is ignored. A full line-up
    // gives -1, which ends in a notice. A place that already holds the wanted value sends nothing.
    const place = heroId === 0 ? index : heroes.indexOf(0);
    if (place < 0) AddNotify_C(CLanguage.GetText("c146"));
    else if (heroes[place] !== heroId) FallenRelicModel.Ins.C_CLostRelicFighter(heroes.with(place, heroId));
  }
}

/**
 * A negative result puts `a` first; a tie passes on to the next key. If just `a` is chosen, 0 - 1
 * = -1 and it leads. Then higher quality, level and stars win, and the lower id settles what is
 * left.
 */
function HeroSelComp(a: HeroHallGridData, b: HeroHallGridData): number {
  const [one, other] = [a.GetHeroData(), b.GetHeroData()];
  return (
    Number(b.isSel) - Number(a.isSel) ||
    (other?.heroCon.quality ?? 0) - (one?.heroCon.quality ?? 0) ||
    b.GetLevel() - a.GetLevel() ||
    (other?.star ?? 0) - (one?.star ?? 0) ||
    a.battleHero - b.battleHero
  );
}
