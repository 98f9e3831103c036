/*
 * Lets the player put heroes into the relic's line-up and take them out again. Taps in either list
 * become one ReqFight call on the fighting model, and the view itself changes nothing. The model's
 * formation event then comes back and redraws both lists.
 */
import { GameEvent } from "../../base";
import { UiList, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { type LoopList, TcBaseView } from "../../ui";
import { HeroHallGirdItem } from "../heroHall/HeroHallGirdItem";
import type { HeroHallGridData } from "../heroHall/HeroHallGridData";
import { FallenRelicFightingModel } from "./FallenRelicFightingModel";

/** The four who fight in the lost relic, and below them who else could. */
export class FallenRelicFightView extends TcBaseView {
  private team!: LoopList<HeroHallGridData>;
  private heroes!: LoopList<HeroHallGridData>;

  private get model(): FallenRelicFightingModel {
    return FallenRelicFightingModel.Ins;
  }

  override InitCell(): void {
    const frame = this._animNode!;
    this.CreateSp(effectNumbers.relicTeamAbove, frame.child("effObjShang", UiObject).node);
    this.CreateSp(effectNumbers.relicTeamBelow, frame.child("effObjXia", UiObject).node);
    this.team = this.MakeList(frame.child("HeroFightingList", UiList), HeroHallGirdItem);
    this.team.SetItemClick((place) => this.Leave(place));
    this.team.SetData(this.model.GetFightingList());
    this.team.StartCreate(false);
    this.heroes = this.MakeList(frame.child("HeroList", UiList), HeroHallGirdItem);
    this.heroes.SetItemClick((index) => this.Choose(index));
    this.heroes.SetData(this.model.InitHeroList());
    this.heroes.StartCreate();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_FallenRelic_HeroFormation, this, () => {
      // The hero list gets new marks but no new data: InitHeroList would sort again, and heroes
      // would jump away under the player's finger.
      this.team.SetData(this.model.GetFightingList());
      this.team.RefreshVirtualList();
      this.model.UpdataHeroList();
      this.heroes.RefreshVirtualList();
    });
    this.Follow(GameEvent.Event_Player_Init, () => {
      // Here the model has built new place records, so both lists must be handed their data
      // afresh.
      this.team.SetData(this.model.GetFightingList());
      this.team.RefreshVirtualList();
      this.heroes.SetData(this.model.InitHeroList());
      this.heroes.RefreshVirtualList();
    });
  }

  private Leave(place: number): void {
    // Hero 0 means "empty this place". On a place that is empty already, ReqFight sends nothing.
    this.model.ReqFight(0, place);
  }

  private Choose(index: number): void {
    // The index fits because UpdataHeroList returns the very array the list shows, in the same
    // order.
    const { battleHero } = this.model.UpdataHeroList()[index];
    const place = this.model.GetFightingList().findIndex((one) => one.battleHero === battleHero);
    if (place >= 0) this.Leave(place);
    else this.model.ReqFight(battleHero, 0);
  }
}
