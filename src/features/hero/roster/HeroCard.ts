import { CLanguage, EventSystem, GameEvent, Language } from "../../../base";
import {
  Ease,
  KitTween,
  type PointerEvent2D,
  UiComponent,
  UiGroup,
  UiList,
  UiLoader,
  UiObject,
  UiProgressBar,
  UiText,
} from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { IconName } from "../../../shared/icons";
import type { HeroRow, HeroStarRow } from "../../../shared/tables/heroes";
import { format } from "../../../shared/text";
import { AddNotify_C, GetImageUrl, GetJobImage, LoopItemBase, SpineAnimMgr, UIMgr } from "../../../ui";
import { GetHeroHeadImage } from "../../common/itemImages";
import { NumTOKMA } from "../../common/MoneyHelp";
import { type HeroData, HeroState } from "../HeroData";
import { HeroModel } from "../HeroModel";
import { showStars } from "../stars";

declare module "../../../ui/windows" {
  interface WindowArgs {
    /** 0 the hero itself, 1 its next star. */
    MainHeroTabView: readonly [hero: HeroData, tab: number];
  }
}

const riseEffect = effectNumbers.heroCanRise;
const joinEffect = effectNumbers.heroCanJoin;

/** How far the card grows when it opens: room for one button, or for two. */
const oneButton = 28;
const twoButtons = 82;

const greyAlpha = 0.7;
const lent = "#45EB25";
const own = "#FFFFFF";
const pulse = { to: 0.9, seconds: 0.3, times: 999_999_999 };

/** In place of the index of the opened card: all are closed. */
const none = -1;

const findParts = (com: UiComponent) => {
  const body = com.child("AnimNode", UiComponent);
  const sub = body.child("SubLayer", UiComponent);
  const upper = body.child("UpperLayer", UiComponent);
  const text = (name: string) => upper.child(name, UiText);
  const button = (name: string) => upper.child(name, UiComponent);
  return {
    body,
    sub,
    Bg: sub.child("Bg", UiLoader),
    IconImg: sub.child("IconImg", UiLoader),
    JobImg: sub.child("JobImg", UiLoader),
    NoLockNode: sub.child("NoLockNode", UiComponent),
    ExpNode: sub.child("ExpNode", UiComponent),
    CardLevelImg: upper.child("CardLevelImg", UiLoader),
    ExpTypeImg: upper.child("ExpTypeImg", UiObject),
    LevelTxt: text("LevelTxt"),
    SumTxt: text("SumTxt"),
    BarTex: text("BarTex"),
    HeroCount: text("HeroCount"),
    SummonBtn: button("SummonBtn"),
    RemoveBtn: button("RemoveBtn"),
    UpLevelBtn: button("UpLevelBtn"),
    UseBtn: button("UseBtn"),
    InfoBtn: button("InfoBtn"),
    BtnS: upper.child("BtnS", UiGroup),
    RedNode: upper.child("RedNode", UiObject),
    StarList: upper.child("StarList", UiList),
    Better: upper.child("Better", UiObject),
    UpLevelAnimParent: body.child("UpLevelAnimParent", UiObject),
    PrgAnimParent: body.child("PrgAnimParent", UiObject),
  };
};

/** The card of a hero. A tap opens it and shows what can be done with the hero. */
export class HeroCard extends LoopItemBase<HeroData | null> {
  /** Who was shown last. */
  protected hero!: HeroData;
  private isEmpty = true;
  protected parts!: ReturnType<typeof findParts>;
  /** The index at which the card is open. */
  private openIndex = none;
  /** A tap sends the waiting hero to this card's place. */
  private replaces = false;
  /** In select mode most cards are away. */
  private isShown = true;
  /** The light around a hero who can rise. */
  protected canShowRise = true;
  private tween: KitTween | null = null;
  private riseId: number | undefined;
  private joinId: number | undefined;
  private closedHeight = 0;

  protected get row(): HeroRow {
    return this.hero.heroCon;
  }

  get isOpen(): boolean {
    return this.openIndex !== none && this.openIndex === this.index;
  }

  /** How far the card reaches down from its top, with the buttons of an open one. */
  get reach(): number {
    return this.parts.Bg.height;
  }

  private get isOwned(): boolean {
    return this.hero.state === HeroState.Lock_4;
  }

  override Init(com: UiComponent): void {
    super.Init(com);
    this.parts = findParts(com);
    this.closedHeight = this.parts.Bg.height;
    this.parts.StarList.bounce = false;
    this.InitOnClick();
  }

  protected InitOnClick(): void {
    const { sub, SummonBtn, RemoveBtn, UseBtn, UpLevelBtn, InfoBtn } = this.parts;
    sub.onClick(this, this.BgClickBtnOnClick);
    const bind = (button: UiObject, act: () => void) =>
      button.onClick(this, (pointer: PointerEvent2D) => {
        pointer.stopPropagation();
        act();
        this.CloseLoop();
      });
    bind(SummonBtn, () => HeroModel.Ins.CSummon(this.row.id));
    bind(RemoveBtn, () => HeroModel.Ins.CBattle(0, undefined, this.index));
    bind(UseBtn, () => HeroModel.Ins.CBattle(this.row.id));
    bind(UpLevelBtn, () => this.OpenInfo());
    bind(InfoBtn, () => this.OpenInfo());
  }

  override RefreshDataInfo(index: number, hero: HeroData | null): void {
    super.RefreshDataInfo(index, hero);
    this.isEmpty = hero === null;
    if (!hero) {
      this.show(false);
      return;
    }
    this.hero = hero;
    this.replaces = hero.isBattle && HeroModel.Ins.selectState;
    this.tween?.kill(true);
    this.tween = null;
    if (HeroModel.Ins.selectState && !this.CanUpdate()) return;
    this.show(true);
    this.SetIconImg();
    this.SetBg();
    this.SetJob();
    this.SetCardLevel();
    this.SetExpBar();
    this.SetLevel(hero.level);
    this.SetExpTypeImg();
    this.SetNoLockNode();
    this.SetButtons();
    this.SetHandBook();
    this.SetStarList(hero.star);
    this.SetSumTxt();
    this.SetAnime();
  }

  /** While a hero waits for a place in the line-up, only that hero's own card is drawn anew. */
  protected CanUpdate(): boolean {
    const isSelected = this.row.id === HeroModel.Ins.selectHero;
    if (!this.hero.isBattle) this.show(isSelected);
    else this.Pulse();
    return isSelected;
  }

  private Pulse(): void {
    const { body } = this.parts;
    const { to, seconds, times } = pulse;
    this.tween = KitTween.to(body.scaleX, to, seconds)
      .setEase(Ease.circOut)
      .setRepeat(times, true)
      .setTarget(body)
      .onUpdate(null, ({ x }) => body.setScale(x, x))
      .onComplete(null, () => body.setScale(1, 1));
  }

  private show(shown: boolean): void {
    this.isShown = shown;
    this.SetActive(shown);
  }

  /** A list around the card's own hides what has been scrolled away. */
  override SetActive(show: boolean): void {
    super.SetActive(show && this.isShown);
  }

  // Steps of a refresh

  SetIconImg(star: HeroStarRow | undefined = this.hero.GetCurStarConfig()): void {
    if (!star) return;
    const { id, defaultImg } = this.row;
    this.parts.IconImg.url = this.isOwned
      ? GetHeroHeadImage(id, star.heroImg)
      : format(IconName.HeroHead, id, defaultImg);
    this.SetIconGrayed(!this.isOwned);
  }

  protected SetIconGrayed(grey: boolean): void {
    this.parts.IconImg.greyed = grey;
    this.parts.IconImg.alpha = grey ? greyAlpha : 1;
  }

  protected SetBg(): void {
    const isLocked = this.hero.state === HeroState.Lock_1;
    this.SelectHand(isLocked ? "hero_img_unclock" : `hero_img_Quality_${this.row.quality}`);
  }

  /** The ground, which is higher while the card is open. The card then lies over those below. */
  private SelectHand(image: string): void {
    const { Bg } = this.parts;
    const growth = this.hero.state === HeroState.Lock_3 ? oneButton : twoButtons;
    Bg.url = GetImageUrl(image) ?? "";
    Bg.height = this.closedHeight + (this.isOpen ? growth : 0);
    this.com.node.zOrder = this.isOpen ? 2 : 0;
  }

  protected SetJob(): void {
    this.parts.JobImg.url = GetJobImage(this.row.job, !this.isOwned) ?? "";
  }

  protected SetCardLevel(): void {
    const { CardLevelImg } = this.parts;
    const { cardLevel } = this.row;
    CardLevelImg.visible = cardLevel > 0;
    if (cardLevel > 0) CardLevelImg.url = GetImageUrl(format(IconName.hero_icon_slevel, cardLevel)) ?? "";
    CardLevelImg.greyed = this.hero.state === HeroState.Lock_1;
  }

  /** The fragments that a hero still needs. */
  protected SetExpBar(): void {
    const { state } = this.hero;
    const isCollecting = state === HeroState.Lock_2 || state === HeroState.Lock_3;
    this.parts.ExpNode.visible = isCollecting && !this.isOpen;
    this.parts.BarTex.visible = this.parts.ExpNode.visible;
    if (this.hero.IsMax()) {
      this.SetExpBarValue(1);
      this.SetExpTextValue("Max");
      return;
    }
    const held = this.hero.GetCurFragCout();
    const needed = this.isOwned ? this.hero.GetUpLevelConsume()[1]?.count : this.row.actConsume?.count;
    this.SetExpBarValue(needed ? held / needed : 0);
    this.SetExpTextValue(`${held}/${needed ?? 0}`);
  }

  protected SetExpBarValue(share: number): void {
    this.parts.ExpNode.child("bar", UiProgressBar).value = Math.min(share, 1);
  }

  protected SetExpTextValue(text: string): void {
    this.parts.BarTex.text = text;
  }

  protected SetLevel(level: number): void {
    const { LevelTxt } = this.parts;
    LevelTxt.visible = this.isOwned;
    LevelTxt.text = format(Language.GetStr("l1"), level);
    LevelTxt.color = this.hero.CheckHasHall ? lent : own;
  }

  /** The lights around a card that asks for the player. */
  private SetExpTypeImg(): void {
    const { hero } = this;
    const canJoin = hero.state === HeroState.Lock_3;
    const canRise = this.isOwned && ((hero.CheckBattCanUpLevel() && !hero.IsMax()) || hero.CanUpStar());
    if (canJoin) this.CreatePrgEff();
    if (canJoin || canRise) this.CreateUpLevelEff();
    this.parts.UpLevelAnimParent.visible = (canJoin || canRise) && !this.isOpen && hero.showUpLvEff;
    this.parts.PrgAnimParent.visible = canJoin && !this.isOpen;
    this.parts.ExpTypeImg.visible = hero.state === HeroState.Lock_2 && !this.isOpen;
  }

  protected CreateUpLevelEff(): void {
    if (!this.canShowRise) return;
    this.riseId ??= SpineAnimMgr.PlaySpAnim(riseEffect, this.parts.UpLevelAnimParent.node);
  }

  private CreatePrgEff(): void {
    this.joinId ??= SpineAnimMgr.PlaySpAnim(joinEffect, this.parts.PrgAnimParent.node);
  }

  protected SetNoLockNode(): void {
    const { NoLockNode } = this.parts;
    NoLockNode.visible = this.hero.state === HeroState.Lock_1;
    NoLockNode.child("UnLockTips", UiText).text = this.hero.GetOpenSystemStr();
  }

  private SetButtons(): void {
    const { SummonBtn, RemoveBtn, UseBtn, UpLevelBtn, InfoBtn } = this.parts;
    const isReady = this.isOpen && this.isOwned;
    const canRise = isReady && this.hero.CanUpLevel();
    SummonBtn.visible = this.isOpen && this.hero.state === HeroState.Lock_3;
    RemoveBtn.visible = isReady && this.hero.isBattle;
    UseBtn.visible = isReady && !this.hero.isBattle;
    UpLevelBtn.visible = canRise;
    InfoBtn.visible = isReady && !canRise;
  }

  /** For the cards of the handbook. */
  protected SetHandBook(): void {}

  protected SetStarList(star: number): void {
    showStars(this.parts.StarList, this.isOwned ? star : 0);
  }

  private SetSumTxt(): void {
    const { SumTxt } = this.parts;
    const { state } = this.hero;
    const canJoin = state === HeroState.Lock_3;
    SumTxt.visible = canJoin || state === HeroState.Lock_2;
    if (SumTxt.visible) SumTxt.text = CLanguage.GetText(canJoin ? "c37" : "c34");
  }

  private SetAnime(): void {
    const idle = this.parts.sub.getTransitionAt(0);
    if (!this.isOwned) idle?.stop();
    else if (!idle?.playing) idle?.play(null, -1);
  }

  // For the screens

  /** Closes the card; the next refresh shows it. */
  HaideLoopBg(): void {
    this.openIndex = none;
  }

  CloseLoop(): void {
    this.HaideLoopBg();
    if (!this.isEmpty) this.RefreshDataInfo(this.index, this.hero);
  }

  /** Seen by nobody: by it the guide's hand finds who should come, and who makes room. */
  MarkBetter(team: readonly HeroData[]): void {
    this.parts.Better.visible = !this.isEmpty && team.includes(this.hero);
  }

  SetRed(show: boolean): void {
    this.parts.RedNode.visible = show;
  }

  SetHeroCount(count: number): void {
    this.parts.HeroCount.visible = count > 0;
    this.parts.HeroCount.text = `X${NumTOKMA(count)}`;
  }

  SetStarVisible(show: boolean): void {
    this.parts.StarList.visible = show;
  }

  /** For the cards that play something. */
  SetPlayComplete(_callback: () => void): void {}

  // Taps

  private BgClickBtnOnClick(): void {
    if (this.replaces) {
      this.HaideLoopBg();
      if (this.hero.isBattle) HeroModel.Ins.CBattle(this.row.id, undefined, this.index);
      this.CloseLoop();
      return;
    }
    const opened = this.isOpen ? none : this.index;
    EventSystem.DispatchEvent(GameEvent.Event_Hero_SelectLoopBg);
    const isCollected = this.hero.state === HeroState.Lock_3 || this.isOwned;
    this.openIndex = isCollected ? opened : none;
    if (!isCollected) this.OpenInfo();
    this.RefreshDataInfo(this.index, this.hero);
  }

  protected OpenInfo(): void {
    if (this.row.isOpen) UIMgr.Instance.OpenWin("MainHeroTabView", [this.hero, 0]);
    else AddNotify_C(Language.GetStr("l5"));
  }

  // Life

  /** What moves rests while nobody sees it. */
  override OnEnable(): void {
    SpineAnimMgr.Replay(this.riseId);
    SpineAnimMgr.Replay(this.joinId);
    if (this.hero) this.SetAnime();
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.riseId);
    SpineAnimMgr.StopAnim(this.joinId);
    this.parts.sub.getTransitionAt(0)?.stop();
  }

  override OnReleaseUI(): void {
    this.tween?.kill();
    this.tween = null;
    SpineAnimMgr.RemoveSp(this.riseId);
    SpineAnimMgr.RemoveSp(this.joinId);
    this.riseId = undefined;
    this.joinId = undefined;
  }
}
