import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList } from "../../engine";
import { AddNotify_C, CommonBtn, CommonBtnBg, type LoopList, TcBaseView } from "../../ui";
import { HeroHallGirdItem } from "./HeroHallGirdItem";
import type { HeroHallGridData } from "./HeroHallGridData";
import { HeroHallModel } from "./HeroHallModel";

type Arg = readonly [heroes: HeroHallGridData[], place: number];

declare module "../../ui/windows" {
  interface WindowArgs {
    HeroSelView: Arg;
  }
}

/** Who steps into a place of the spring? */
export class HeroSelView extends TcBaseView {
  private heroes: HeroHallGridData[] = [];
  private place = 0;
  /** 0: nobody yet. */
  private chosen = 0;
  private loop!: LoopList<HeroHallGridData>;

  override OnInitData(): void {
    [this.heroes, this.place] = this.GetViewData<Arg>()!;
    this.chosen = 0;
    for (const entry of this.heroes) entry.isSel = false;
  }

  override InitCell(): void {
    const frame = this._animNode!;
    this.SetTitleTxt(CLanguage.GetText("c258"));
    this.loop = this.MakeList(frame.child("HeroList", UiList), HeroHallGirdItem);
    this.loop.SetItemClick((index) => this.Select(index));
    this.loop.SetData(this.heroes);
    this.loop.StartCreate();
    const button = frame.child("StartBtn", UiComponent);
    CommonBtn.SetBtn(button, CommonBtnBg.midG, CLanguage.GetText("c242"));
    button.onClick(this, this.OnStartBtnClick);
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => this.loop.RefreshVirtualList());
  }

  /** A second tap takes the choice back. */
  private Select(index: number): void {
    for (const [at, entry] of this.heroes.entries()) entry.isSel = at === index && !entry.isSel;
    const entry = this.heroes[index];
    this.chosen = entry.isSel ? entry.battleHero : 0;
    this.loop.RefreshVirtualList();
  }

  private OnStartBtnClick(): void {
    const { minLevel } = HeroHallModel.Ins;
    if (minLevel <= 1 || this.chosen === 0) {
      AddNotify_C(CLanguage.GetText(minLevel <= 1 ? "c255" : "c244"));
      return;
    }
    HeroHallModel.Ins.CHallHero(this.place, this.chosen);
    this.CloseWin();
  }

  override OnReleaseUI(): void {
    this.heroes = [];
  }
}
