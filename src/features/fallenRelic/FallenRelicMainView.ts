/*
 * Runs the relic's main page: boss, chest strip, team, results and the way into a fight. InitCell
 * builds the lists, draws everything once from FallenRelicModel and asks for the rank. After that,
 * events redraw the parts they concern, while a timer keeps the countdown going. Buttons open
 * other windows or send a request through the model, and the page waits for the answer's event
 * instead of changing its numbers itself.
 */
import {
  CFG,
  CheckBoxData,
  CheckBoxType,
  CLanguage,
  GameEvent,
  Language,
  RedDotEvent,
  TimeMgr,
} from "../../base";
import { Ease, Events, KitTween, UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import { ShopType } from "../../shared/shop";
import { RelicAd } from "../../shared/tables/fallenRelic";
import { RankCommType } from "../../shared/tables/rankComm";
import { ModePass } from "../../shared/tables/towerPass";
import { format } from "../../shared/text";
import {
  AddNotify_C,
  BaseView,
  BottomNode,
  CommonBtn,
  CommonBtnBg,
  type LoopList,
  SpineAnimMgr,
  UIMgr,
} from "../../ui";
import { ModeWays, OpenAside } from "../common/ModeWays";
import { NumTOKMA } from "../common/MoneyHelp";
import { type PropertyData2, PropertyItem } from "../common/PropertyItem";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { HeroHallGirdItem } from "../heroHall/HeroHallGirdItem";
import type { HeroHallGridData } from "../heroHall/HeroHallGridData";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { FallenRelicDamageRewardItem } from "./FallenRelicDamageRewardItem";
import { type FallenRelicDamageRewardData, FallenRelicModel } from "./FallenRelicModel";
import { Reddot_FallenRelic, RelicRedType } from "./Reddot_FallenRelic";

const shop = { shopType: ShopType.FallenRelicShop, moneyTyp: MoneyType.AWARD_RelicCoin };

/** Entries in the playlist of the door's effect, by the node that shows them. */
const lights = { EffectNode: 0, DoorEffectNode: 2, ProtoEffectNode: 4 };
const shrinkTime = 0.5;
/** How faint the count of tries is once none is left. */
const usedUp = 0.55;

const count = (type: RelicRedType) => RedDotMgr.Ins.GetRedDotNum(Reddot_FallenRelic.GetName(type));
/**
 * Either switch is enough. It takes away the blessing button, and the battle button as well once
 * the free tries are used.
 */
const hasNoAds = () => IsShieldAdAndRecharge(1) || IsShieldAd();

/** The lost relic: the boss of the week, what all blows have opened, and the four who strike next. */
export class FallenRelicMainView extends BaseView {
  private scene!: UiComponent;
  private lower!: UiComponent;
  private chests!: LoopList<FallenRelicDamageRewardData>;
  private team!: LoopList<HeroHallGridData>;
  private resistances!: LoopList<PropertyData2>;
  /** The boss as he is shown: his effect, and the number under which it plays. */
  private boss: { effect: number; id: number | undefined } | null = null;

  private get model(): FallenRelicModel {
    return FallenRelicModel.Ins;
  }

  override OnInitData(): void {
    // With no boss on record, ShowBoss plays the effect even if the round is the same as last
    // time.
    this.boss = null;
  }

  override InitCell(): void {
    const node = this._node!;
    this.scene = node.child("Scene", UiComponent);
    this.lower = node.child("Lower", UiComponent);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("Bottom", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    bottom.SetListVisible(false);
    this.chests = this.MakeList(this.lower.child("ProgressList", UiList), FallenRelicDamageRewardItem);
    this.chests.SetData(this.model.GetRewardsDatas());
    this.chests.StartCreate();
    this.team = this.MakeList(this.lower.child("HeroList", UiList), HeroHallGirdItem);
    // Whichever place is tapped, the line-up window opens; changes are made there.
    this.team.SetItemClick(() => UIMgr.Instance.OpenWin("FallenRelicFightView"));
    this.team.SetData(this.model.GetInFormationHeros());
    this.team.StartCreate(false);
    this.resistances = this.MakeList(node.child("PropertyList", UiList), PropertyItem);
    this.resistances.SetData(this.model.GetResistants());
    this.resistances.StartCreate(false);
    this.ShowLights();
    this.ShowWays();
    // Must come after the three lists are made, because it hands data to all of them.
    this.RefreshAll();
    // Brings the last opened chest into view: boxId 3 gives index 2, the third chest. With none
    // opened, -1 is raised to 0.
    this.chests.MoveToIndex(Math.max(0, this.model.boxId - 1), false, true);
    // Written once here, so that the text doesn't wait for the loop's first tick.
    this.ShowCountDown();
    TimeMgr.loop(500, this, this.ShowCountDown);
    // The bubble is open at first and shrinks after this time, unless a tap on the boss cancels
    // that.
    TimeMgr.onceSec(CFG.lostRelicGlobalConfig.continueTime, this, this.ShrinkBubble);
    node.child("AssistBlessBtn", UiObject).visible = !hasNoAds();
    // The answer raises Event_FallenRelic_MyRank, which writes the results again.
    this.model.C_SLostRelicRank();
  }

  private ShowLights(): void {
    for (const [name, entry] of Object.entries(lights)) {
      // The same effect runs in three nodes, each with its own playlist entry. The callback reads
      // `id`, so it may run only after CreateSp has returned.
      const id = this.CreateSp(effectNumbers.relic, this.scene.child(name, UiObject).node, () =>
        SpineAnimMgr.playAnimIndex(id, entry),
      );
    }
  }

  private ShowWays(): void {
    const dot = (type: RelicRedType) => Reddot_FallenRelic.GetName(type);
    this.MakeCell(ModeWays, this._viewIns.child("BottomBtnList", UiComponent), this._viewIns).Show(
      this.winName,
      {
        first: { open: () => OpenAside(this.winName, "RankCommView", RankCommType.FallenRelic) },
        pass: [ModePass.Relic, dot(RelicRedType.Pass)],
        shop: [shop, dot(RelicRedType.Shop)],
      },
    );
  }

  override OnBtnClick(): void {
    const node = this._node!;
    const opens = (button: UiObject, open: () => void) => button.onClick(this, open);
    opens(node.child("RankRewardBtn", UiObject), () => UIMgr.Instance.OpenWin("FallenRelicRankAwardView"));
    opens(node.child("AssistBlessBtn", UiObject), () => UIMgr.Instance.OpenWin("FallenRelicAidBlessView"));
    opens(node.child("HelpBtn", UiObject), () =>
      UIMgr.Instance.OpenWin("HelpTipView", this.model.GetHelpId()),
    );
    opens(this.lower.child("FormationBtn", UiObject), () => UIMgr.Instance.OpenWin("FallenRelicFightView"));
    opens(this.battleBtn, () => this.Battle());
    opens(this.scene.child("BossClick", UiObject), () => this.ShowBubble());
    // The awards bubble was placed at a fixed spot on the screen and wouldn't move along with its
    // chest.
    this.chests.list.on(Events.Scroll, this, () => UIMgr.Instance.CloseWin("AwardsTipsViewMin"));
  }

  /**
   * The full answer redraws everything, as the round itself may have changed; the narrower events
   * redraw just their own part.
   */
  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_FallenRelic_AllInfo, this, this.RefreshAll);
    this.AddEvent(GameEvent.Event_FallenRelic_HeroFormation, this, this.ShowTeam);
    this.AddEvent(GameEvent.Event_FallenRelic_MyRank, this, this.ShowResults);
    this.AddEvent(GameEvent.Event_FallenRelic_BoxAward, this, this.ShowChests);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowRed);
    this.AddEvent("GetFallenRelicDamageReward", this, () => this.SetChestsTouchable(false));
    this.AddEvent("GotFallenRelicDamageReward", this, () => this.SetChestsTouchable(true));
  }

  private get battleBtn(): UiButton {
    return this.lower.child("BattleBtn", UiButton);
  }

  /**
   * Locks the whole list, so while one chest opens, its neighbours can't be tapped either.
   */
  private SetChestsTouchable(isFree: boolean): void {
    this.chests.list.touchable = isFree;
  }

  // What it shows

  private RefreshAll(): void {
    this.DressButtons();
    this.ShowChests();
    this.ShowTeam();
    this.ShowResistances();
    this._node!.child("TitleTxt", UiObject).text = this.model.GetTitle();
    // A round without a monster row leaves the bubble empty.
    this.bubble.child("BubbleTxt", UiObject).text = this.model.GetCurMonsterConfig()?.desc ?? "";
    this.ShowResults();
    this.ShowRed();
    // Cheap to call again: the boss is left alone while his effect stays the same.
    this.ShowBoss();
  }

  private DressButtons(): void {
    // With 5 tries a day of which 2 are free, after 2 fights 3 are left but none is free: the
    // button stays lit and carries the ad icon. After 5 it turns grey and the icon goes.
    const left = this.model.GetTimesLeft();
    const isFree = this.isFree;
    const button = this.battleBtn;
    CommonBtn.SetBtn(button, CommonBtnBg.shopB, CLanguage.GetText("c227"), IconName.BigAdIcon);
    CommonBtn.HideBtnIcon(button, isFree || left <= 0);
    // Grey, it still tells why.
    CommonBtn.SetBtnState(button, left > 0, true);
    CommonBtn.SetBtn(
      this.lower.child("FormationBtn", UiButton),
      CommonBtnBg.shopY,
      CLanguage.GetText("c336"),
    );
    // Where no ads can be watched, nothing more can be done once the free tries are used, so the
    // button and the count both go.
    const canFight = isFree || !hasNoAds();
    button.visible = canFight;
    const times = this.lower.child("TimeTxt", UiObject);
    times.visible = canFight;
    times.alpha = left > 0 ? 1 : usedUp;
  }

  /**
   * With 2 free fights, dailyTimes 0 and 1 are free, and 2 no longer is.
   */
  private get isFree(): boolean {
    return this.model.dailyTimes < this.model.freeFightCount;
  }

  private ShowChests(): void {
    // A new round gives the model a new array, so refreshing the cells alone would keep showing
    // the old chests.
    this.chests.SetData(this.model.GetRewardsDatas());
    this.chests.RefreshVirtualList();
  }

  private ShowTeam(): void {
    this.team.SetData(this.model.GetInFormationHeros());
    this.team.RefreshVirtualList();
  }

  private ShowResistances(): void {
    // Without any resistance the strip behind the list is hidden too, or an empty bar would
    // remain.
    const resistances = this.model.GetResistants();
    this.resistances.SetData(resistances);
    this.resistances.RefreshVirtualList();
    for (const part of ["PropertyList", "TopSubBg"])
      this._node!.child(part, UiObject).visible = resistances.length > 0;
  }

  private ShowResults(): void {
    // Takes a path, as the total sits one level deeper, inside "Total". A name that isn't in the
    // layout throws here.
    const write = (name: string, text: string) => {
      this.lower.getChildByPath(name)!.text = text;
    };
    write("Total.TotalDamageTxt", this.model.GetTotalDamageTxt());
    write("RankTxt", this.model.GetRankTxt());
    write("DailyDamageTxt", this.model.GetDailyDamageTxt());
    write("TimeTxt", this.model.GetDailyTimesTxt());
  }

  private ShowCountDown(): void {
    this._node!.child("CountDownTimerTxt", UiObject).text = this.model.GetCountDownTimerTxt();
  }

  private ShowRed(): void {
    const show = (button: UiButton, type: RelicRedType) => CommonBtn.SetBtnRedNode(button, count(type) > 0);
    show(this.battleBtn, RelicRedType.Battle);
    show(this.lower.child("FormationBtn", UiButton), RelicRedType.Formation);
    show(this._node!.child("AssistBlessBtn", UiButton), RelicRedType.Bless);
  }

  private ShowBoss(): void {
    const round = this.model.GetRoundConfig();
    // Compares effects, not rounds: two rounds with the same effect keep the running one. Without
    // a round, the old boss stays.
    if (!round || this.boss?.effect === round.effectId) return;
    SpineAnimMgr.RemoveSp(this.boss?.id);
    const holder = this.scene.child("Boss", UiComponent).child("BossEffectNode", UiObject);
    // The layout's "Boss" node around it is already scaled by 0.62, and the two multiply: 1.5 here
    // is shown as 0.93.
    holder.setScale(round.animationScale.x, round.animationScale.y);
    // The id is kept because the effect can be removed only by it, on a change of boss or on
    // release.
    this.boss = { effect: round.effectId, id: SpineAnimMgr.PlaySpAnim(round.effectId, holder.node) };
  }

  // The boss has something to say

  private get bubble(): UiComponent {
    return this.scene.child("DesBubble", UiComponent);
  }

  private ShrinkBubble(): void {
    KitTween.to2(1, 1, 0, 0, shrinkTime).setEase(Ease.backIn).setTarget(this.bubble, ["scaleX", "scaleY"]);
  }

  private ShowBubble(): void {
    // Both steps are needed: the first drops a shrinking still to come, the second stops one under
    // way, which would overwrite the scale set below. No new one is planned, so the bubble then
    // stays.
    TimeMgr.clear(this, this.ShrinkBubble);
    KitTween.kill(this.bubble);
    this.bubble.setScale(1, 1);
  }

  // Fights

  private Battle(): void {
    const { model } = this;
    // The order decides which message is seen. A gap in the line-up stops even a free fight; then
    // free tries go first, and an ad is offered only while paid ones are left.
    if (!model.CheckAllIsFighting()) AddNotify_C(CLanguage.GetText("c147"));
    else if (this.isFree) model.C_CLostRelicInit(model.roundId);
    else if (model.GetTimesLeft() <= 0) AddNotify_C(CLanguage.GetText("c148"));
    else this.AskForAd();
  }

  private AskForAd(): void {
    const { model } = this;
    const left = format(CLanguage.GetText("c124"), model.GetTimesLeft(), CFG.lostRelicGlobalConfig.playCount);
    const question = {
      desc: format(Language.GetStr("l252"), NumTOKMA(model.dailyDamage), left),
      checkBoxType: CheckBoxType.ADType,
      isMaskCanTouch: true,
      // Both answers lead to an ad. The flag goes out with the request and comes back in the
      // message after the ad, where Fight starts a battle and any other value a sweep.
      okFun: () => model.C_LostRelicAd(RelicAd.Sweep),
      cancelFun: () => model.C_LostRelicAd(RelicAd.Fight),
    };
    UIMgr.Instance.OpenWin("CheckBoxView", new CheckBoxData(question));
  }

  override OnReleaseUI(): void {
    // Covers a page closed before any boss was shown; the id is then undefined.
    SpineAnimMgr.RemoveSp(this.boss?.id);
    this.boss = null;
  }
}
