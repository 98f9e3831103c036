import { CFG, GameEvent } from "../../base";
import { UiList, UiObject } from "../../engine";
import type { fuben } from "../../net/schema/schema.js";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type LoopList, TcBaseView, UITabCustom } from "../../ui";
import { ChapterModel } from "../home/ChapterModel";
import { ChapterIntroItem } from "./ChapterIntroItem";
import { type ChapterIntroItemData, ChapterIntroModel } from "./ChapterIntroModel";
import { ChapterPlayerListItem } from "./ChapterPlayerListItem";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** Chapter; without one the present. */
    ChapterIntroView: number | undefined;
  }
}

enum Tab {
  None = -1,
  Intro = 0,
  Players = 1,
}

/** What waits in a chapter, and who has come through it. */
export class ChapterIntroView extends TcBaseView {
  private _chapterId = -1;
  private _tabIndex = Tab.None;
  /** None before the server has answered. */
  private _response: fuben.SMainLineRecent | null = null;
  private intro!: LoopList<ChapterIntroItemData>;
  private players!: LoopList<fuben.RecentInfo>;

  override OnInitData(): void {
    // The menu of the home screen names none: it means the one that waits.
    this._chapterId = this.GetViewData<number>() ?? ChapterModel.Ins.curChapterNum;
    ChapterIntroModel.Ins.CheckRecent(this._chapterId);
  }

  override InitCell(): void {
    const panel = this._animNode!;
    this.SetTitleTxt("章节介绍");
    this.intro = this.MakeList(panel.child("IntroList", UiList), ChapterIntroItem);
    this.intro.SetData([]);
    this.intro.StartCreate(false);
    this.players = this.MakeList(panel.child("PlayerList", UiList), ChapterPlayerListItem);
    this.players.SetData([]);
    this.players.StartCreate();
    const tabs = this.MakeCell(
      UITabCustom,
      panel.child("TabList", UiList),
      this._viewIns,
      GetTabList(TabGroup.ChapterIntro),
    );
    tabs.SetItemClickFun((tab) => this.SelectTab(tab));
    tabs.ItemSelect(Tab.Intro);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ChapterIntro_Info, this, this.TakeRecent);
  }

  private TakeRecent(recent: fuben.SMainLineRecent): void {
    this._response = recent;
    this.ShowPlayers();
  }

  private SelectTab(tab: Tab): void {
    if (tab === this._tabIndex) return;
    this._tabIndex = tab;
    this.ShowIntro();
    this.ShowPlayers();
  }

  private ShowIntro(): void {
    const isShown = this._tabIndex === Tab.Intro;
    this.intro.list.visible = isShown;
    if (!isShown) return;
    this.intro.SetData(ChapterIntroModel.Ins.chapterIntroDataDic.get(this._chapterId) ?? []);
    this.intro.RefreshVirtualList();
  }

  private ShowPlayers(): void {
    const isShown = this._tabIndex === Tab.Players;
    const { list = [] } = this._response ?? {};
    this.players.list.visible = isShown;
    this._animNode!.child("NonePlayerGroup", UiObject).visible =
      isShown && this._response !== null && list.length === 0;
    if (!isShown) return;
    this.players.SetData(list.slice(0, CFG.mainlineGlobalConfig.playerCount));
    this.players.RefreshVirtualList();
  }
}
