import { CLanguage, GameEvent } from "../../../base";
import { UiComponent, UiList } from "../../../engine";
import { TabGroup } from "../../../shared/tables/widgets";
import { AddNotify_C, GetTabList, UITabCustom, type UITabCustomData } from "../../../ui";
import { PagedView } from "../../../ui/view/PagedView";
import { type HeroData, HeroState } from "../HeroData";
import { HeroModel } from "../HeroModel";

const pages = ["HeroInfoView", "HeroUpStarView"] as const;
const starTab = 1;

/** The window around the pages of one hero. */
export class MainHeroTabView extends PagedView {
  private hero!: HeroData;
  private tab = 0;
  private tabs: UITabCustomData[] = [];
  private bar!: UITabCustom;

  private get list(): UiList {
    return this._viewIns.child("AnimNode1", UiComponent).child("TabList", UiList);
  }

  override OnInitData(): void {
    this.TakeArg(this.GetViewData<readonly [HeroData, number]>()!);
  }

  private TakeArg([hero, tab]: readonly [HeroData, number]): void {
    this.hero = hero;
    this.tab = tab;
  }

  override InitCell(): void {
    this.tabs = GetTabList(TabGroup.Hero);
    if (this.tabs[starTab]) this.tabs[starTab].CanClick = this.hero.state === HeroState.Lock_4;
    this.AddPages(pages);
    this.bar = this.MakeCell(UITabCustom, this.list, this._viewIns, this.tabs);
    this.bar.SetItemClickFun((index) => this.Select(index));
    // A page from the cache stands at once.
    this.AddEvent(GameEvent.Event_Hero_PopAnimPlayOver, this, this.ShowTabs);
    if (!this.Active) this.pages?.ClossAll();
    this.bar.ItemSelect(0);
    this.SetTabRed();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Hero_Date, this, this.SetTabRed);
    // What a step costs may come, or go, after the hero's own news.
    this.AddEvent(GameEvent.Event_Update_Money, this, this.SetTabRed);
    this.AddEvent(GameEvent.Event_Hero_Money, this, this.SetTabRed);
    this.AddEvent(GameEvent.Event_Player_Init, this, this.SetTabRed);
  }

  private ShowTabs(): void {
    this.list.visible = true;
  }

  Select(index: number): void {
    if (index === starTab && this.hero.state !== HeroState.Lock_4) {
      AddNotify_C(CLanguage.GetText("c42"));
      return;
    }
    this.tab = index;
    this.pages?.ShowChildIndex(index, this.hero);
  }

  private SetTabRed(): void {
    // A new connection makes all heroes anew.
    this.hero = HeroModel.Ins.GetHeroData(this.hero.heroCon.id) ?? this.hero;
    this.bar.SetTableRed(0, this.hero.CanUpLevel());
    this.bar.SetTableRed(starTab, this.hero.CanUpStar());
  }

  /** Opened again while it is open: somebody sends the player to a tab, or to another hero. */
  override OnEnable(arg?: unknown): void {
    if (arg) this.TakeArg(arg as readonly [HeroData, number]);
    this.bar.ItemSelect(this.tab);
  }
}
