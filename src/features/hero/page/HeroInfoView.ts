import { CFG, CLanguage, GameEvent, Language } from "../../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { format } from "../../../shared/text";
import {
  AddNotify_C,
  AnimHelper,
  CommonBtn,
  CommonBtnBg,
  GetJobImage,
  type LoopList,
  SpineAnimMgr,
  TcBaseView,
  UIMgr,
} from "../../../ui";
import { NextStep } from "../../../ui/NextStep";
import { ItemNumItem } from "../../common/ItemNumItem";
import { Remake } from "../growth/ReMakeView";
import { type HeroData, HeroState } from "../HeroData";
import { HeroInfoModel, type HeroPropertyItemData } from "../HeroInfoModel";
import { HeroModel } from "../HeroModel";
import { SkillKind } from "../skills/HeroSkillInfoView";
import { HeroSkillItem } from "../skills/HeroSkillItem";
import type { HeroSkillItemData } from "../skills/HeroSkillItemData";
import { SkillBattleItem } from "../skills/SkillBattleItem";
import { CostRow } from "./CostRow";
import { HeroPropertyItem } from "./HeroPropertyItem";
import { InfoViewHeroCard } from "./InfoViewHeroCard";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroInfoView: HeroData;
  }
}

/** How much higher the way to a star or to fragments stands when there are no costs above it. */
const costsHeight = 90;
/** The window whose page this is. */
const host = "MainHeroTabView";
const starTab = 1;
const riseEffect = effectNumbers.heroRises;

enum Rise {
  One = 0,
  All = 1,
}

/** One hero: what it can do, and the next step with its price. */
export class HeroInfoView extends TcBaseView {
  private hero!: HeroData;
  private readonly properties: HeroPropertyItemData[] = [];
  private readonly skills: HeroSkillItemData[] = [];
  private body!: UiComponent;
  private propertyLoop!: LoopList<HeroPropertyItemData>;
  private skillLoop!: LoopList<HeroSkillItemData>;
  /** Made once: the window comes back from the cache with its parts. */
  private card: InfoViewHeroCard | null = null;
  private slots: SkillBattleItem[] = [];
  private effect: number | undefined;
  private step = new NextStep();
  private costs: CostRow | null = null;
  /** Where the layout has put the way. */
  private wayY: number | null = null;

  override OnInitData(): void {
    this.hero = this.GetViewData<HeroData>()!;
    this.effect = undefined;
    this.step = new NextStep();
  }

  override InitCell(): void {
    const body = this._animNode!.child("BatchingAnim", UiComponent);
    this.body = body;
    this.propertyLoop = this.MakeList(body.child("PropertyList", UiList), HeroPropertyItem);
    this.skillLoop = this.MakeList(body.child("BuffList", UiList), HeroSkillItem);
    this.skillLoop.SetItemClick((index) => this.ShowSkill(this.skills[index]));
    const costLoop = this.MakeList(body.child("consumeList", UiList), ItemNumItem);
    this.costs ??= new CostRow(costLoop, body.child("ComsumeTips", UiObject));
    if (!this.card) {
      this.card = new InfoViewHeroCard();
      this.card.Init(this._animNode!.child("HeroCardNode", UiComponent));
      this.slots = [0, 1].map((slot) => {
        const item = new SkillBattleItem();
        item.Init(body.child(`SkillItem${slot}`, UiComponent));
        return item;
      });
    }
    this.SetBaseInfo();
    this.Refresh();
    body.child("BottomNode", UiObject).visible = !this.hero.CheckHasHall;
    body.child("SpringTips", UiObject).visible = this.hero.CheckHasHall;
    this.DispatchEvent(GameEvent.Event_Hero_PopAnimPlayOver);
  }

  override OnBtnClick(): void {
    const click = (button: string, act: () => void, holder = this.body) =>
      holder.child(button, UiObject).onClick(this, act);
    click("UpLevelBtn", () => this.Rise(Rise.One));
    click("BreakBtn", () => this.Rise(Rise.One));
    click("EasyUpLevelBtn", () => this.Rise(Rise.All));
    click("reMakeBtnLv", () => this.Remake(), this._animNode!);
    click("reMakeBtnLvMid", () => this.Remake());
    this.body
      .child("WayNode", UiComponent)
      .child("WayBtn", UiObject)
      .onClick(this, () => this.GoOn());
    this._animNode!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("HelpTipView", CFG.heroGlobalConfig.ruleTextId),
    );
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Hero_Date, this, this.HeroUpLevel);
    this.AddEvent(GameEvent.Event_Update_Money, this, this.HeroUpLevel);
    // After a lost connection the heroes come before their fragments and bonuses.
    this.AddEvent(GameEvent.Event_Player_Init, this, this.HeroUpLevel);
    this.AddEvent(GameEvent.Event_TodayBless, this, this.HeroUpLevel);
    this.AddEvent(GameEvent.Event_Hero_PlayEff, this, this.PlayEff);
    this.AddEvent(GameEvent.Event_ViewClose, this, (name) => {
      if (name === "HeroSummonView") this.step.begin();
    });
  }

  override CloseWin(): void {
    UIMgr.Instance.CloseWin(host);
  }

  // What it shows

  private SetBaseInfo(): void {
    const { name, job, heroDec } = this.hero.heroCon;
    this.SetTitleTxt(name);
    this.body.child("SkillDes", UiText).text = heroDec;
    const isOwned = this.hero.state === HeroState.Lock_4;
    const sign = this._animNode!.child("JobNode", UiComponent);
    sign.child("JobName", UiText).text = CFG.heroQualityConfig[job]?.name ?? "";
    sign.child("JobImg", UiLoader).url = GetJobImage(job, !isOwned) ?? "";
    const lock = this.body.child("UnLockNode", UiComponent);
    lock.visible = this.hero.state === HeroState.Lock_1;
    lock.child("UnLockTxt", UiText).text = this.hero.GetOpenSystemStr();
  }

  private HeroUpLevel(): void {
    const hero = HeroModel.Ins.GetHeroData(this.hero.heroCon.id);
    if (!hero) return;
    this.hero = hero;
    this.Refresh();
  }

  private Refresh(): void {
    const { hero } = this;
    const { id } = hero.heroCon;
    this.propertyLoop.SetData(HeroInfoModel.Ins.GetPropertyData(id, this.properties));
    this.propertyLoop.StartCreate(false);
    HeroInfoModel.Ins.GetShowBuffList(id, this.skills);
    this.skillLoop.SetData(this.skills);
    this.skillLoop.StartCreate(false);
    this.skillLoop.SetBouncebackEffect(false);
    this.card!.RefreshDataInfo(0, hero);
    for (const [slot, item] of this.slots.entries()) item.RefreshDataInfo(slot, hero);
    this.SetUpLockNode();
  }

  /** What the hero needs to rise, or what has to come first. */
  private SetUpLockNode(): void {
    const { hero, body } = this;
    const isCollecting = hero.state === HeroState.Lock_2;
    const isMax = hero.IsMax();
    const needsStar = hero.IsLevelLimit();
    const way = body.child("WayNode", UiComponent);
    way.visible = (isCollecting || needsStar) && !isMax;
    if (isCollecting) way.child("WayText", UiText).text = hero.heroCon.access;
    else if (needsStar) way.child("WayText", UiText).text = format(CLanguage.GetText("c102"), hero.star + 1);
    const isOwned = hero.state === HeroState.Lock_4;
    const hasCosts = isOwned && !isMax;
    this.wayY ??= way.y;
    way.y = this.wayY - (hasCosts ? 0 : costsHeight);
    body.child("consumeList", UiObject).visible = hasCosts;
    body.child("ComsumeTips", UiObject).visible = hasCosts;
    body.child("MaxTips", UiObject).visible = isMax;
    if (isOwned) this.costs!.Show(isMax ? [] : hero.GetUpLevelConsume());
    this.SetUpLevelBtn(isOwned && !isMax && !needsStar);
    const isAtEnd = isMax && !hero.CheckHasHall;
    this._animNode!.child("reMakeBtnLv", UiObject).visible = isOwned && !isAtEnd;
    body.child("reMakeBtnLvMid", UiObject).visible = isOwned && isAtEnd;
  }

  /** A breakthrough stands alone; a hero in the spring rises with the spring. */
  private SetUpLevelBtn(canRise: boolean): void {
    const { hero } = this;
    const isLent = hero.CheckHasHall;
    const isBreak = hero.GetCanBreak() === 1;
    this.step.Show(isBreak ? "breakthrough" : "level");
    const red = !isLent && hero.CheckRed() > 0;
    const set = (name: string, shown: boolean, ground: string, text: "c40" | "c330" | "c133" | "c251") => {
      const button = this.body.child(name, UiComponent);
      button.visible = shown;
      CommonBtn.SetBtn(button, ground, CLanguage.GetText(text), "", red);
    };
    set("UpLevelBtn", canRise && !isLent && !isBreak, CommonBtnBg.shopY, "c40");
    set("EasyUpLevelBtn", canRise && !isLent && !isBreak, CommonBtnBg.shopB, "c330");
    set("BreakBtn", isLent || (canRise && isBreak), CommonBtnBg.midG, isLent ? "c251" : "c133");
  }

  // What it does

  private Rise(flag: Rise): void {
    if (!this.step.Accepts()) return;
    if (this.hero.CheckHasHall) {
      UIMgr.Instance.OpenWin("HeroHallView");
      this.CloseWin();
    } else if (this.hero.CheckUpLvConsume()) {
      HeroModel.Ins.CLevelUp(this.hero.heroCon.id, flag);
    } else {
      AddNotify_C(CLanguage.GetText("c100"));
    }
  }

  private GoOn(): void {
    if (this.hero.IsLevelLimit()) {
      UIMgr.Instance.OpenWin(host, [this.hero, starTab]);
      return;
    }
    const { accessJump } = this.hero.heroCon;
    if (accessJump) UIMgr.Instance.JumpView(accessJump);
    this.CloseWin();
  }

  private Remake(): void {
    if (this.hero.CheckHasHall) AddNotify_C(CLanguage.GetText("c252"));
    else if (this.hero.level <= 1) AddNotify_C(Language.GetStr("l212"));
    else UIMgr.Instance.OpenWin("ReMakeView", [this.hero, Remake.resetLv]);
  }

  private ShowSkill(skill: HeroSkillItemData): void {
    UIMgr.Instance.OpenWin("HeroSkillInfoView", [this.hero, skill, SkillKind.LevelSkill]);
  }

  private PlayEff(): void {
    const holder = this._animNode!.child("UpLevelEff", UiObject);
    holder.visible = true;
    if (this.effect === undefined) this.effect = this.CreateSp(riseEffect, holder.node);
    else SpineAnimMgr.Replay(this.effect);
    AnimHelper.PlayAnim(this._animNode!.child("HeroCardNode", UiComponent).child("AnimNode", UiObject));
  }

  override OnEnable(): void {
    this.card?.Enable();
  }

  override OnHide(): void {
    this.card?.Hide();
    SpineAnimMgr.StopAnim(this.effect);
    this._animNode!.child("UpLevelEff", UiObject).visible = false;
  }

  override OnReleaseUI(): void {
    this.card?.dispose();
    this.card = null;
    this.costs = null;
    this.wayY = null;
    for (const slot of this.slots) slot.Dispose();
    this.slots = [];
  }
}
