/*
 * Asks for confirmation before a hero is taken out, showing the same hero twice: with the level it
 * has now and with its own. InitCell builds both cells and the buttons; agreeing sends hero 0 for
 * the place and closes the window without waiting for an answer.
 */
import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { TcBaseView } from "../../ui";
import { HeroHallGirdItem } from "./HeroHallGirdItem";
import { HallState, HeroHallGridData } from "./HeroHallGridData";
import { HeroHallModel } from "./HeroHallModel";

type Arg = readonly [hero: number, place: number];

declare module "../../ui/windows" {
  interface WindowArgs {
    HallHeroUnloadView: Arg;
  }
}

/** Asks before a hero leaves the spring: now, and then. */
export class HallHeroUnloadView extends TcBaseView {
  private items: HeroHallGirdItem[] = [];

  override InitCell(): void {
    const [hero, place] = this.GetViewData<Arg>()!;
    const frame = this._animNode!;
    this.SetTitleTxt(CLanguage.GetText("c257"));
    const data = new HeroHallGridData();
    data.SetBattleHero(hero);
    data.SetState(0, HallState.State_Yes);
    // Both cells share one data object. It works because RefreshDataInfo writes the level at once,
    // so isRealLevel can change between the two fills.
    this.items = ["HeroItem1", "HeroItem2"].map((name, index) => {
      const item = new HeroHallGirdItem();
      item.Init(frame.child(name, UiComponent));
      data.isRealLevel = index === 1;
      item.RefreshDataInfo(index, data);
      return item;
    });
    frame.child("CancelBtn", UiObject).onClick(this, this.CloseWin);
    frame.child("OkBtn", UiObject).onClick(this, () => {
      HeroHallModel.Ins.CHallHero(place, 0);
      this.CloseWin();
    });
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => {
      // The old cells are disposed of before InitCell replaces the array that holds them.
      this.OnReleaseUI();
      this.InitCell();
    });
  }

  override OnReleaseUI(): void {
    for (const item of this.items) item.dispose();
    this.items = [];
  }
}
