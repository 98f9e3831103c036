import { EventSystem, GameEvent, TimeMgr } from "../../../base";
import { UiComponent } from "../../../engine";
import { CellNode } from "../../../ui";
import { HeroModel } from "../../hero/HeroModel";
import { StandingHero } from "./StandingHero";

const slots = [0, 1, 2, 3];
/** After which a hero may look different, or be able to rise. */
const changes = [
  GameEvent.Event_Hero_SelectFinsh,
  GameEvent.Event_Update_Money,
  GameEvent.Event_Hero_Money,
  GameEvent.Event_Hero_Date,
  GameEvent.Event_HeroHall_UpdateView,
  GameEvent.Event_Bag_Update,
  // A new connection makes all heroes anew.
  GameEvent.Event_Player_Init,
] as const;
/** After the opening film they come one by one, from the last to the first; in seconds. */
const firstComes = 1.5;
const nextComes = 0.1;

/** The four heroes who go into the next battle. */
export class BattleNode extends CellNode {
  private heroes: StandingHero[] = [];

  override OnInitUI(): void {
    this.heroes = slots.map((slot) => new StandingHero(this._cellRoot.child(`battle${slot}`, UiComponent)));
    this.wake();
    this.RefBattleCard();
  }

  override OnEnable(): void {
    this.wake();
    this.RefBattleCard();
  }

  override OnHide(): void {
    for (const hero of this.heroes) hero.SetIdle(false);
    EventSystem.RemoveCallerEvent(this);
  }

  private wake(): void {
    for (const hero of this.heroes) hero.SetIdle(true);
    for (const event of changes) this.AddEvent(event, this, this.RefBattleCard);
    this.AddEvent(GameEvent.Event_MainLevelViewHeroShow, this, this.ShowBattleHero);
  }

  RefBattleCard(): void {
    for (const slot of slots) {
      const id = HeroModel.Ins.heroBattles[slot] ?? 0;
      this.heroes[slot].RefreshDataInfo(HeroModel.Ins.GetHeroData(id));
    }
  }

  ShowBattleHero(): void {
    for (const hero of this.heroes) hero.SetHeroIconShow(false);
    for (const [turn, hero] of this.heroes.toReversed().entries()) {
      TimeMgr.onceSec(firstComes + nextComes * turn, hero, hero.SetHeroIconShow, [true]);
    }
  }

  override OnReleaseUI(): void {
    for (const hero of this.heroes) TimeMgr.clearAll(hero);
    this.heroes = [];
  }
}
