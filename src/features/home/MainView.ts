import { GameEvent, LoadType, RedDotEvent, ResMgr, TimeMgr } from "../../base";
import { UiButton } from "../../engine";
import { MoneyType } from "../../shared/money";
import { HomeTab } from "../../shared/tables/menus";
import { picturesOf, UIMgr, WinConfig } from "../../ui";
import { LoadingMask } from "../../ui/LoadingMask";
import { PagedView } from "../../ui/view/PagedView";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { MainBtn } from "./MainBtn";
import type { Reddot_MainRoot } from "./Reddot_MainRoot";
import { barOrder, leftOf, pages } from "./tabs";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The tab, what its page is opened with, and in the tenth place whether a tap on the present tab shows. */
    MainView: readonly unknown[] | undefined;
  }
}

/** Seconds after which the home screen has nothing to load for itself any more. */
const restTime = 2;
/** They stay for the whole run. */
const loadedAhead = new Set<string>();
/** What the currency bar shows. */
const balances = [MoneyType.AWARD_ENERGY, MoneyType.AWARD_GOLD, MoneyType.AWARD_DIAMOND];

function LoadAhead(files: readonly string[], type: LoadType): void {
  const fresh = files.filter((file) => !loadedAhead.has(file));
  for (const file of fresh) loadedAhead.add(file);
  if (fresh.length > 0) ResMgr.LoadAsset(fresh, type, null, null, false);
}

/** The home screen: a bar of five tabs, and above it the page of the chosen one, which is a window of its own. */
export class MainView extends PagedView {
  /** The tab whose page is shown. */
  showIndex = HomeTab.Fight;
  readonly views = pages;
  private buttons: MainBtn[] = [];
  /** For the page that opens next. */
  private childIndex: unknown;
  /** The tab whose button is the wide one; none before the first choice. */
  private wide: number | null = null;

  override InitCell(): void {
    this.buttons = pages.map(
      (_, index) => new MainBtn(index, this._viewIns.child(`MainBtn${index}`, UiButton), this.Choose),
    );
    this.AddPages(pages);
    UIMgr.Instance.OpenWin("MoneyView", balances);
    this.UpdateMainBtn();
    this.Open(this.GetViewData<readonly unknown[]>());
    this.UpdateRedNum();
  }

  /** What the other tabs show comes while the home screen rests. */
  private LoadPages(): void {
    const open = this.buttons.filter(({ isUnlock }) => isUnlock).map(({ index }) => WinConfig[pages[index]]!);
    const packages = open.flatMap(({ Url, DependAsset }) => [Url, ...DependAsset]);
    LoadAhead(packages, LoadType.PackageLoad);
    LoadAhead(open.flatMap(picturesOf), LoadType.EngineLoad);
  }

  override OnEvent(): void {
    for (const event of [
      GameEvent.Event_PlayerUpLevel,
      GameEvent.Event_System_NewOpen,
      GameEvent.Event_Fuben_Pass,
      GameEvent.Event_Fuben_AllInfo,
    ] as const) {
      this.AddEvent(event, this, this.UpdateMainBtn);
    }
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.UpdateRedNum);
    this.AddEvent(GameEvent.Event_MoveMoneyItems, this, this.PageShown);
  }

  /** After a battle the curtain waits for the first page. */
  private PageShown(winName: string): void {
    if (winName === this.views[this.showIndex]) LoadingMask.Close();
  }

  /** Opened again while it is open: somebody sends the player to a tab. */
  override OnEnable(arg?: unknown): void {
    this.Open((arg as readonly unknown[] | null) ?? null);
  }

  /** A tab that is still locked tells so, and the player stays where they are. */
  private Open(arg: readonly unknown[] | null): void {
    const tab = Number(arg?.[0] ?? HomeTab.Fight);
    const isOpen = this.buttons[tab]?.isUnlock === true;
    if (!isOpen) this.buttons[tab]?.TellLock();
    this.childIndex = arg?.[1];
    this.Select(isOpen ? tab : this.showIndex, true, arg === null || Boolean(arg[9]));
  }

  private readonly Choose = (index: number) => this.Select(index);

  /** `ref` opens the page again though it is shown; `btnAnime` lets the button of the present tab answer. */
  Select(index: number, ref = false, btnAnime = true): void {
    if (!this.buttons[index]?.isUnlock) return;
    for (const button of this.buttons) button.SetSelect(button.index === index);
    if (ref || index !== this.showIndex) {
      this.showIndex = index;
      this.pages?.ShowChildIndex(index, this.childIndex);
      this.childIndex = 0;
    }
    if (index !== this.wide) this.Widen(index);
    else if (btnAnime) this.buttons[index].Play("AnimClick");
  }

  /** The chosen button grows, the last one shrinks, and those between them make room. */
  private Widen(index: number): void {
    for (const button of this.buttons) button.Settle();
    this.buttons[index].Play("AnimBig");
    if (this.wide !== null) this.buttons[this.wide].Play("AnimMin");
    this.wide = index;
    const chosen = this.GetRealIndex(index);
    for (const button of this.buttons) button.SlideTo(leftOf(this.GetRealIndex(button.index), chosen));
  }

  /** The tab's place in the bar, from the left. */
  GetRealIndex(index: number): number {
    return barOrder.indexOf(index);
  }

  UpdateMainBtn(): void {
    for (const button of this.buttons) button.RefreshDataInfo();
    TimeMgr.onceSec(restTime, this, this.LoadPages);
  }

  UpdateRedNum(): void {
    const root = RedDotMgr.Ins.GetReddotClassIns<Reddot_MainRoot>("Reddot_MainRoot");
    for (const button of this.buttons) {
      const count = RedDotMgr.Ins.GetRedDotNum(root?.GetBottomRedName(button.index) ?? "");
      button.SetRed(button.isUnlock && count > 0);
    }
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    for (const button of this.buttons) button.Settle();
    this.buttons = [];
    this.showIndex = HomeTab.Fight;
    this.childIndex = undefined;
    this.wide = null;
  }
}
