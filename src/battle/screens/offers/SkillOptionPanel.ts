import { CFG, EventSystem, GameEvent, Language } from "../../../base";
import {
  Events,
  engineTimer,
  registerScript,
  UiComponent,
  UiList,
  UiObject,
  UiProgressBar,
  UiText,
} from "../../../engine";
import { IsShieldAd, IsShieldAdAndRecharge } from "../../../features/common/unlocks";
import { ID, OfferKind } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { format } from "../../../shared/text";
import { LoopList, SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import { pick } from "../../rules/progress/Awards";
import { watchAd } from "../adWait";
import { SkillUsingIcon } from "../pause/SkillUsingIcon";
import { popIn } from "../popIn";
import { ChoiceView } from "./ChoiceView";
import { SkillOptionItem } from "./SkillOptionItem";
import { Tap } from "./Tap";

/** Milliseconds after which an offer can be changed for another one. */
const btnRefreshDelay = 1000;
/** Fewer refreshes than this are told. */
const btnRefreshShowRemain = 10;

/** By the occasion; all others are boxes. */
const titles: Record<number, string | undefined> = {
  [OfferKind.Level]: "升级啦，选一个",
  [OfferKind.DayEnd]: "守住啦，选一个",
  [OfferKind.Start]: "出发前，选一个",
};

const cardsFly = soundNumbers.cardFlies;
const cardPicked = soundNumbers.prize;

/** The choice between skills that the server offers. */
export class SkillOptionPanel extends ChoiceView {
  private readonly cards = new LoopList<number>();
  private readonly using = new LoopList<number>();
  private readonly tap = new Tap();
  private btnRefresh!: UiObject;
  private txtRefresh!: UiText;
  /** The platform has closed adverts. */
  private isRefreshOff = false;
  private refreshes = 0;
  private skills: number[] = [];
  private stopAd: (() => void) | null = null;

  override onAwake(): void {
    super.onAwake();
    this.cards.SetList(this.part("optionArea", UiList));
    this.cards.SetClass(SkillOptionItem);
    this.cards.SetItemClick((index) => this.choose(this.skills[index]));
    this.using.SetList(this.part("usingList", UiList));
    this.using.SetClass(SkillUsingIcon);
    this.using.SetItemClick((index) => (this.using.GetItemList()[index] as SkillUsingIcon).showText());
    this.btnRefresh = this.part("btnRefresh", UiObject);
    this.btnRefresh.onClick(this, this.refresh);
    this.txtRefresh = this.part("txtRefresh", UiText);
    const btnHide = this.part("btnHide", UiObject);
    btnHide.on(Events.Down, this, this.reveal, [0]);
    for (const event of [Events.Up, Events.RollOut]) btnHide.on(event, this, this.reveal, [1]);
  }

  override onEnable(): void {
    super.onEnable();
    this.tap.open();
    const { days, offers, experience, data, actions } = GameCtrl.battle;
    this.isRefreshOff = IsShieldAdAndRecharge(1) || IsShieldAd();
    const expBar = this.part("expBar", UiObject);
    expBar.visible = days.Fighting;
    this.part("txtLv", UiText).text = `Lv.${offers.Level}`;
    this.part("expProgress", UiProgressBar).value = experience.need ? data.exp / experience.need : 0;
    this.using.SetData([...actions.GetUsingList()]);
    this.using.RefreshVirtualList();
    this.hideCards();
    this.txtRefresh.text = "";
    this.refreshes = 0;
    // Until it is known what the choice is for.
    this.part("head", UiObject).visible = false;
    this.receive();
    this.updateAttr(ID.HP);
    EventSystem.AddEvent(GameEvent.SkillOption, this, this.receive);
    EventSystem.AddEvent(GameEvent.GlobalAttr, this, this.updateAttr);
  }

  override onDisable(): void {
    super.onDisable();
    this.tap.close();
    EventSystem.RemoveCallerEvent(this);
    engineTimer.clearAll(this);
    this.stopAd?.();
    this.stopAd = null;
  }

  override onDestroy(): void {
    this.cards.Dispose();
    this.using.Dispose();
  }

  /** While the button is held the board can be seen. */
  private reveal(alpha: number): void {
    this.owner.alpha = alpha;
  }

  /** With the wall at 0 the offer of a revive is in front. */
  private updateAttr(id: ID): void {
    if (id === ID.HP) this.owner.visible = GameCtrl.battle.attr.HP > 0;
  }

  // Offers

  private receive(): void {
    const { offers, data } = GameCtrl.battle;
    const offer = offers.ProtoDataS;
    if (!offer || offer.pos === OfferKind.Roulette) return;
    this.stopAd?.();
    if (offer.skill.length === 0) {
      engineTimer.callLater(this, this.close);
      return;
    }
    this.refreshes = offer.curTimes;
    this.call(titles[offer.pos] ?? "宝箱开了，选一个");
    this.txtRefresh.text = this.isRefreshOff ? "" : refreshText(offer.allTimes);
    // The first battle's cards stand where its guide points.
    this.skills = data.newPlay < 0 ? shuffled(offer.skill) : [...offer.skill];
    this.cards.SetData(this.skills);
    this.showCards(btnRefreshDelay);
  }

  /** Another offer in its place has the same heading. */
  private call(title: string): void {
    this.part("txtTitle", UiText).text = title;
    const head = this.part("head", UiObject);
    if (head.visible) return;
    head.visible = true;
    this.part("page", UiComponent).getTransition("deal")?.play();
  }

  private hideCards(): void {
    this.cards.list.visible = false;
    this.btnRefresh.visible = false;
    engineTimer.clear(this, this.showRefresh);
  }

  private showCards(refreshDelay: number): void {
    this.tap.begin();
    this.btnRefresh.visible = false;
    this.cards.list.visible = true;
    this.cards.RefreshVirtualList();
    popIn(this.cards.list.children);
    SoundMgr.PlaySound(cardsFly);
    if (refreshDelay > 0) engineTimer.once(refreshDelay, this, this.showRefresh);
    else this.showRefresh();
  }

  private showRefresh(): void {
    this.btnRefresh.visible = this.refreshes > 0 && !this.isRefreshOff;
  }

  /** After a break the server is asked for the offer again. */
  private refresh(): void {
    this.hideCards();
    GameCtrl.battle.offers.ProtoDataS = null;
    this.stopAd = watchAd(CFG.mainlineGlobalConfig.ad.id, () => this.showCards(0));
  }

  private choose(skill: number): void {
    if (!this.cards.list.visible || !this.tap.isMeant) return;
    this.hideCards();
    SoundMgr.PlaySound(cardPicked);
    this.take(() => pick(GameCtrl.battle, skill));
  }
}

const refreshText = (left: number): string => {
  if (left <= 0) return Language.GetStr("l250");
  return left < btnRefreshShowRemain ? format(Language.GetStr("l248"), left) : "";
};

function shuffled<T>(items: readonly T[]): T[] {
  const list = [...items];
  for (let n = list.length; n > 1; n--) {
    const other = Math.floor(Math.random() * n);
    [list[n - 1], list[other]] = [list[other], list[n - 1]];
  }
  return list;
}

registerScript("SkillOptionPanel", SkillOptionPanel);
