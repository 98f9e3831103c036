import { CFG, CLanguage, GameEvent, LoadType, RedDotEvent, ResMgr, type WindowName } from "../../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiPackage, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { IconName } from "../../../shared/icons";
import { packageAddress } from "../../../shared/packages";
import { format } from "../../../shared/text";
import { AddNotify_C, BaseView, CommonBtn, CommonBtnBg, type LoopList, UIMgr, WinConfig } from "../../../ui";
import { CommModel } from "../../common/CommModel";
import { GetMainMenuIsOpen, GetSystemConStr, GetTabTipStr } from "../../common/unlocks";
import { backdrops, hourNow } from "../../home/homeAssets";
import { RedDotMgr } from "../../reddot/RedDotMgr";
import { type HeroData, HeroState } from "../HeroData";
import { HeroModel } from "../HeroModel";
import { BlessNode } from "../page/BlessNode";
import { HeroCard } from "./HeroCard";

const slots = [0, 1, 2, 3];
const perLine = 4;
/** Below the last line: room for an opened card, and for the title. */
const spare = 250;
/** Between an open card and the dock. */
const dockGap = 36;

/** Features that are reached from here: button, caption, badge. Those without a window are not offered. */
const entries = [
  { button: "HandbookBtn", window: "HandbookMainView", caption: "c265", badge: "HandbookMainView" },
  { button: "HeroHallBtn", window: "HeroHallView", caption: "c253", badge: "Reddot_HeroHall" },
] as const;

/** Who is still on the way. */
const way = format(IconName.BigTexture, "hero_way");

/** The heroes: above the four who fight, below all others. */
export class MainHeroView extends BaseView {
  private battleCards: HeroCard[] = [];
  private readonly owned: HeroData[] = [];
  private loop!: LoopList<HeroData | null>;
  private page!: UiList;
  private section!: UiComponent;
  private bless!: BlessNode;
  private lineHeight = 0;

  private get model(): HeroModel {
    return HeroModel.Ins;
  }

  override InitCell(): void {
    const node = this._node!;
    this._viewIns.child("Bg", UiLoader).url = backdrops[hourNow()];
    this.page = node.child("BottomList", UiList);
    this.page.scrollItemToViewOnClick = false;
    const [blessing, section, locked] = ["JobNode", "UnLockNode", "NoUnLockNode"].map((name) =>
      this.AddSection(name),
    ) as [UiComponent, UiComponent, UiComponent];
    locked.visible = false;
    this.section = section;
    this.battleCards = slots.map((slot) => {
      const card = new HeroCard();
      card.Init(node.child(`battle${slot}`, UiComponent));
      return card;
    });
    this.MakeOwnedList();
    this.bless = this.MakeCell(BlessNode, blessing, node);
    this.ShowSelect(false);
    this.RefBattleCard();
    LoadAhead();
  }

  private AddSection(name: string): UiComponent {
    const section = this.page.addChild(UiPackage.create("MainHero", name) as UiComponent);
    section.name = name;
    return section;
  }

  private MakeOwnedList(): void {
    this.model.UnlockHeroSort();
    const list = this.section.child("unLockList", UiList);
    const card = list.getFromPool()!;
    this.lineHeight = card.height + list.lineGap;
    list.returnToPool(card);
    list.scrollItemToViewOnClick = false;
    this.section.child("TitleNode", UiComponent).child("Title", UiText).text = CLanguage.GetText("c23");
    this.loop = this.MakeList<HeroData | null>(list, HeroCard);
    this.loop.SetItemClick((index) => this.Uncover(this.loop.GetItemList()[index] as HeroCard));
    this.loop.SetOptParentList(this.page);
    this.loop.SetData(this.owned);
    this.loop.StartCreate(false);
    this.RefUnLockList();
  }

  /** The buttons of an open card may lie below the page's edge. */
  private Uncover(card: HeroCard): void {
    if (!card.isOpen) return;
    const { x, y } = card.com.localToGlobal(0, card.reach + dockGap);
    const hidden = this.page.globalToLocal(x, y).y - this.page.height;
    if (hidden > 0) this.page.scrollAlong(this.page.scrollY + hidden, true);
  }

  override OnBtnClick(): void {
    const node = this._node!;
    node.child("BattleCloseBtn", UiObject).onClick(this, this.CloseSelectState);
    node
      .child("JumpNode", UiComponent)
      .child("JumpText", UiObject)
      .onClick(this, () => UIMgr.Instance.JumpView(CFG.heroGlobalConfig.jump));
    for (const { button, window, caption } of entries) {
      const entry = node.child(button, UiComponent);
      entry.visible = window in WinConfig;
      CommonBtn.SetBtn(entry, CommonBtnBg.hero_btn_make, CLanguage.GetText(caption));
      entry.onClick(this, () => this.Enter(window));
      // Before the cards of the line-up but for one that is open.
      node.child(`${button}Lock`, UiComponent).node.zOrder = 1;
    }
    this.RefHandbook();
  }

  private Enter(window: WindowName): void {
    const menu = CommModel.Ins.GetMenuCon(window);
    if (GetMainMenuIsOpen(window)) UIMgr.Instance.OpenWin(window);
    else AddNotify_C(GetTabTipStr(menu?.unlockCond, menu?.name ?? ""));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Hero_AllHeroRef, this, this.RefAllHero);
    this.AddEvent(GameEvent.Event_Hero_SelectHero, this, this.SelectHero);
    this.AddEvent(GameEvent.Event_Hero_UnLockHero, this, this.RefUnLockList);
    this.AddEvent(GameEvent.Event_Hero_battleHero, this, this.RefBattleCard);
    this.AddEvent(GameEvent.Event_Hero_SelectLoopBg, this, this.SelectLoopBg);
    this.AddEvent(GameEvent.Event_Hero_SelectFinsh, this, this.CloseSelectState);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefHandbook);
    this.AddEvent(GameEvent.Event_Player_Init, this, this.BattleReset);
  }

  /** Shown again: in order, and without anybody who waits for a place. */
  override OnEnable(): void {
    this.model.UnlockHeroSort();
    this.ShowSelect(false);
    this.RefAllHero();
    this.bless.ShowWhenOpen();
    for (const card of this.battleCards) card.Enable();
  }

  override OnHide(): void {
    for (const card of this.battleCards) card.Hide();
  }

  /** While nobody sees them they wait for `OnEnable`. */
  RefAllHero(): void {
    if (!this.Active) return;
    this.RefUnLockList();
    this.RefBattleCard();
  }

  RefUnLockList(): void {
    this.model.SetShowViewHeroDatas(this.owned);
    const count = this.owned.length;
    this.loop.RefreshVirtualList();
    this.section.viewHeight = count > 0 ? this.lineHeight * Math.ceil(count / perLine) + spare : 0;
    this.section.child("TitleNode", UiObject).visible = count > 0;
    this.section.child("GreyTxt", UiObject).visible =
      !this.model.selectState && this.owned.some(({ state }) => state !== HeroState.Lock_4);
    const hint = this._node!.child("JumpNode", UiComponent);
    hint.visible = count === 0;
    if (count === 0) hint.child("Way", UiLoader).url = way;
    const target = CFG.winJumpConfig?.[CFG.heroGlobalConfig.jump]?.winName;
    hint.child("JumpText", UiObject).visible = GetMainMenuIsOpen(target);
    this.page.bounce = count > 0;
  }

  RefBattleCard(): void {
    for (const [slot, card] of this.battleCards.entries()) {
      card.RefreshDataInfo(slot, this.model.GetHeroData(this.model.heroBattles[slot] ?? 0) ?? null);
    }
    this.MarkBetter();
  }

  private MarkBetter(): void {
    const team = this.model.GetBetterTeam();
    for (const card of this.cards) card.MarkBetter(team);
  }

  private get cards(): HeroCard[] {
    return [...(this.loop.GetItemList() as HeroCard[]), ...this.battleCards];
  }

  /** The line-up is full: who makes room? */
  SelectHero(): void {
    this.ShowSelect(true);
    this.RefAllHero();
  }

  private ShowSelect(on: boolean): void {
    this._node!.child("BattleCloseBtn", UiObject).visible = on;
    this.model.SetSelectState(on);
  }

  CloseSelectState(): void {
    this.ShowSelect(false);
    this.SelectLoopBg();
  }

  /** Closes all cards. */
  SelectLoopBg(): void {
    for (const card of this.cards) card.HaideLoopBg();
    this.RefAllHero();
  }

  /** The player's data are new: nobody waits for a place any more. */
  BattleReset(): void {
    this.ShowSelect(false);
    for (const card of this.battleCards) card.CloseLoop();
  }

  RefHandbook(): void {
    for (const { button, window, badge } of entries) {
      const entry = this._node!.child(button, UiComponent);
      CommonBtn.SetBtnRedNode(entry, RedDotMgr.Ins.GetRedDotNum(badge) > 0);
      const lock = this._node!.child(`${button}Lock`, UiComponent);
      lock.visible = entry.visible && !GetMainMenuIsOpen(window);
      lock.child("LockTxt", UiText).text =
        GetSystemConStr(CommModel.Ins.GetMenuCon(window)?.unlockCond) || "";
    }
  }

  override OnReleaseUI(): void {
    for (const card of this.battleCards) card.dispose();
    this.battleCards = [];
  }
}

/** What the next taps ask for comes while the player looks at the cards. */
function LoadAhead(): void {
  const lights = [
    CFG.rtConfig[1]?.url,
    CFG.rtConfig[2]?.url,
    CFG.effectConfig[effectNumbers.heroRises]?.route,
    CFG.effectConfig[effectNumbers.heroStarWon]?.route,
  ];
  const load = (files: string[], type: LoadType) => ResMgr.LoadAsset(files, type, null, null, false);
  load(["Property", "HeroUpStar"].map(packageAddress), LoadType.PackageLoad);
  load(
    lights.filter((file) => file !== undefined),
    LoadType.EngineLoad,
  );
}
