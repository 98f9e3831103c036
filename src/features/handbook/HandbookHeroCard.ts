/*
 * Draws one hero's card in the handbook list and lets the player register his stars for points. A
 * refresh stores the hero and his page, then redraws picture, stars, button and lights from them.
 * A tap on the point button asks the model for the point: at once for a later star, but for the
 * first star only after a light has played, during which the card takes no taps. Light ids and the
 * pending request live in the card, and its release settles both.
 */
import { Language, TimeMgr } from "../../base";
import { Ease, KitTween, type PointerEvent2D, UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { AddNotify_C, GetImageUrl, GetJobImage, SoundMgr, SpineAnimMgr, UIMgr } from "../../ui";
import { GetHeroHeadImage } from "../common/itemImages";
import { HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HeroCard } from "../hero/roster/HeroCard";
import type { HandbookHeroData } from "./HandbookHeroData";
import { HandbookModel } from "./HandbookModel";

const greyAlpha = 0.7;
/**
 * Half a second a pass and nearly a million passes: about 500,000 seconds, so in practice the
 * blinking has no end.
 */
const blink = { seconds: 0.5, times: 999_999 };
const height = 275;
/**
 * Child names count from 1, the arrays built from them from 0: `Star3` is at index 2.
 */
const stars = [1, 2, 3, 4, 5];
/** Milliseconds in which the lock of a hero's first star breaks. */
const firstStep = 1200;

const findParts = (upper: UiComponent) => {
  const node = upper.child("HandBookNode", UiComponent);
  const button = node.child("pointBtn", UiComponent);
  return {
    button,
    Txt: button.child("Txt", UiObject),
    Bg: button.child("Bg", UiLoader),
    maxTxt: button.child("maxTxt", UiObject),
    commNode: button.child("commNode", UiObject),
    Icon: button.child("Icon", UiLoader),
    effBtn: button.child("effBtn", UiObject),
    effBtnOnce: button.child("effBtnOnce", UiObject),
    maskNode: node.child("maskNode", UiObject),
    maskLock: node.child("maskLock", UiObject),
    effLock: node.child("effLock", UiObject),
    stars: stars.map((number) => node.child(`Star${number}`, UiLoader)),
    greyStars: stars.map((number) => node.child(`StarGray${number}`, UiLoader)),
  };
};

/** A hero as he is at his best, in the handbook, with the points that his stars give. */
export class HandbookHeroCard extends HeroCard {
  /**
   * Set together with `hero` in RefreshDataInfo. When a refresh finds no page, the card is hidden
   * and both keep their former values.
   */
  private page!: HandbookHeroData;
  private book!: ReturnType<typeof findParts>;
  /** The star that waits to be registered; it blinks. */
  private waiting: UiObject | null = null;
  private blinking: KitTween | null = null;
  /** The hero whose first star is on its way. */
  private registering = 0;
  private loopId: number | undefined;
  private onceId: number | undefined;
  private lockId: number | undefined;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.HideOther();
    // One tween serves all the stars: it fades whichever one `waiting` holds, so SetStars only has
    // to swap the star and pause or resume.
    this.blinking = KitTween.to(0, 1, blink.seconds)
      .setEase(Ease.linear)
      .setRepeat(blink.times, true)
      .onUpdate(null, ({ x }) => {
        if (this.waiting) this.waiting.alpha = x;
      })
      .setPaused(true);
  }

  protected override InitOnClick(): void {
    const upper = this.parts.body.child("UpperLayer", UiComponent);
    this.book = findParts(upper);
    this.parts.sub.onClick(this, this.OpenInfoView);
    this.book.button.onClick(this, (pointer: PointerEvent2D) => {
      // Keeps the tap from bubbling up to enclosing parts, which could otherwise answer it as
      // well.
      pointer.stopPropagation();
      this.ReqGetPoint();
    });
  }

  /** Hides what only cards elsewhere show. */
  private HideOther(): void {
    const { parts } = this;
    const { BtnS, ExpNode, BarTex, LevelTxt, UpLevelAnimParent, ExpTypeImg, NoLockNode, SumTxt, StarList } =
      parts;
    for (const part of [
      BtnS,
      ExpNode,
      BarTex,
      LevelTxt,
      UpLevelAnimParent,
      ExpTypeImg,
      NoLockNode,
      SumTxt,
      StarList,
    ])
      part.visible = false;
  }

  override RefreshDataInfo(index: number, hero: HeroData | null): void {
    this.index = index;
    const page = hero && HandbookModel.Ins.GetHeroMapData(hero.heroCon.id);
    this.com.visible = Boolean(page);
    if (!hero || !page) return;
    this.hero = hero;
    this.page = page;
    this.StopOnceAni();
    this.SetIconImg();
    this.SetBg();
    this.SetJob();
    this.SetCardLevel();
    this.SetHandBook();
  }

  override SetIconImg(): void {
    const star = this.hero.GetCurMaxStarConfig();
    if (!star) return;
    this.parts.IconImg.url = GetHeroHeadImage(this.row.id, star.heroImg);
    this.SetIconGrayed(this.page.CheckHeroLock());
  }

  protected override SetBg(): void {
    this.parts.Bg.url = GetImageUrl(`hero_img_Quality_${this.row.quality}`) ?? "";
    this.parts.Bg.height = height;
  }

  protected override SetJob(): void {
    this.parts.JobImg.url = GetJobImage(this.row.job) ?? "";
  }

  protected override SetHandBook(): void {
    const { book, page } = this;
    const isLocked = page.CheckHeroLock();
    const isMax = page.CheckMaxProgress();
    const wasAtTop = this.hero.IsHitoryMaxStar();
    this.SetStars(isLocked, isMax);
    // Grey means that nothing can be registered now but more stars can be reached. An unlocked
    // hero with 3 stars reached and 3 registered is grey; with 2 registered, or at his top, he
    // keeps his colour. For a locked hero the button is hidden anyway.
    const isClosed = (isLocked || isMax) && !wasAtTop;
    book.Txt.text = `+${page.GetPoint()}`;
    book.Bg.greyed = isClosed;
    book.Bg.alpha = isClosed ? greyAlpha : 1;
    book.maxTxt.text = wasAtTop ? Language.GetStr("l178") : "";
    book.maxTxt.visible = isLocked || isMax;
    book.commNode.visible = !isLocked && !(wasAtTop && page.IsComplete());
    book.maskNode.visible = isLocked;
    book.button.visible = !isLocked;
    book.Icon.url = GetImageUrl(isClosed ? "tujian_img_jifeng02" : "tujian_img_jifeng") ?? "";
    this.SetEff();
  }

  /**
   * GetStarNum gives a place in the row, counted from 0. With 7 of 9 reached stars registered it
   * is 7 % 5 = 2: places 0 to 2 show and place 2 blinks. With 7 of 7 it is 1: two stars show and
   * none blinks. With 5 of 5 and more to reach it is -1, so only the grey stars remain.
   */
  private SetStars(isLocked: boolean, isMax: boolean): void {
    const { book, page } = this;
    const url = page.GetStarUrl();
    const last = page.GetStarNum();
    this.waiting = null;
    for (const [index, star] of book.stars.entries()) {
      star.url = url;
      book.greyStars[index].url = url;
      star.visible = !isLocked && page.progress > 0 && index <= last;
      // The tween may have left this star half faded; one that no longer waits must be fully
      // visible again.
      star.alpha = 1;
      if (index === last && !isMax) this.waiting = star;
    }
    this.blinking?.setPaused(!this.waiting);
  }

  // Lights

  private SetEff(): void {
    this.book.maskLock.visible = !this.page.CheckHeroLock() && this.page.progress === 0;
    if (this.page.CanRegister()) this.SetLoopEff();
    else this.StopLoopEff();
  }

  private SetLoopEff(): void {
    const { effBtn } = this.book;
    effBtn.visible = true;
    // The animation is created at the first need and then replayed by its id, so refreshes do not
    // pile up copies on the button.
    if (this.loopId === undefined)
      this.loopId = SpineAnimMgr.PlaySpAnim(effectNumbers.starReady, effBtn.node);
    else SpineAnimMgr.Replay(this.loopId);
  }

  private StopLoopEff(): void {
    this.book.effBtn.visible = false;
    SpineAnimMgr.StopAnim(this.loopId);
  }

  /** News of the hero's own first star leave its lights alone; another hero has none. */
  private StopOnceAni(): void {
    // HandbookMainView.SelTab sets this flag before it refills the list: false when the player
    // picks a tab, true for news.
    if (HandbookModel.Ins.isServerRef) return;
    this.book.effBtnOnce.visible = false;
    this.book.effLock.visible = false;
  }

  private ReplayOnceAni(): void {
    const { effBtnOnce, effLock } = this.book;
    effBtnOnce.visible = true;
    effLock.visible = true;
    const breakLock = () => this.SetSecondAni();
    if (this.onceId === undefined)
      this.onceId = SpineAnimMgr.PlaySpAnim(effectNumbers.firstStar, effBtnOnce.node, null, breakLock);
    else SpineAnimMgr.Replay(this.onceId, 0, breakLock);
  }

  private SetSecondAni(): void {
    if (this.lockId === undefined)
      this.lockId = SpineAnimMgr.PlaySpAnim(effectNumbers.firstLock, this.book.effLock.node);
    else SpineAnimMgr.Replay(this.lockId);
  }

  // Taps

  /** Shows the hero as he will be once he has grown up. */
  private OpenInfoView(): void {
    const { row } = this;
    if (!row.isOpen) AddNotify_C(Language.GetStr("l5"));
    else if (this.page.CheckHeroLock()) AddNotify_C(Language.GetStr("l217"));
    else {
      // The top values go into a new HeroData, which leaves the player's own hero as he is.
      const shown = Object.assign(new HeroData(row), {
        state: HeroState.Lock_4,
        star: HeroModel.Ins.GetHeroMaxStar(row.id),
        level: HeroModel.Ins.GetHeroMaxLevel(row.id),
      });
      UIMgr.Instance.OpenWin("HandbookInfoView", shown);
    }
  }

  private ReqGetPoint(): void {
    const { page, book } = this;
    // This holds both for a hero with more stars to reach and for one at his top; only the former
    // gets a message.
    if (page.CheckMaxProgress()) {
      if (!this.hero.IsHitoryMaxStar()) AddNotify_C(Language.GetStr("l179"));
      return;
    }
    const { heroId } = page;
    SoundMgr.PlaySound(soundNumbers.cardFlies);
    if (page.progress > 0) {
      HandbookModel.Ins.C_heroBookPoint(heroId);
      HandbookModel.Ins.SetAniFunc(book.button, false);
      return;
    }
    // `registering` marks the wait, so that OnReleaseUI can still send the request if the card
    // goes first.
    this.com.touchable = false;
    this.registering = heroId;
    this.ReplayOnceAni();
    this.StopLoopEff();
    // The list may scroll meanwhile: the card then shows somebody else.
    TimeMgr.once(firstStep, this, () => {
      this.com.touchable = true;
      this.registering = 0;
      HandbookModel.Ins.C_heroBookPoint(heroId);
      HandbookModel.Ins.SetAniFunc(book.button, true);
      this.SetLoopEff();
    });
  }

  // Life

  override OnEnable(): void {
    // OnHide stops the loop but leaves `effBtn` visible, and that visibility tells here whether
    // there is a loop to resume.
    if (this.book.effBtn.visible) SpineAnimMgr.Replay(this.loopId);
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.loopId);
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    // Clearing the timers below drops the waiting callback, so its request goes out here. The
    // callback sets `registering` back to 0, so a request already sent is not repeated.
    if (this.registering) HandbookModel.Ins.C_heroBookPoint(this.registering);
    this.registering = 0;
    TimeMgr.clearAll(this);
    this.blinking?.kill();
    this.blinking = null;
    for (const id of [this.loopId, this.onceId, this.lockId]) SpineAnimMgr.RemoveSp(id);
    this.loopId = undefined;
    this.onceId = undefined;
    this.lockId = undefined;
  }
}
