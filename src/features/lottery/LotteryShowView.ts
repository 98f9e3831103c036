import { GameEvent, TimeMgr } from "../../base";
import {
  Callback,
  Ease,
  type EaseFn,
  Events,
  KitTween,
  stage,
  Timer,
  type UiComponent,
  UiObject,
} from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { HeroQuality } from "../../shared/tables/heroes";
import { CelebrationView, SoundMgr, SpineAnimMgr } from "../../ui";
import { SetSToCItemData } from "../goods/awards";
import { cardPlaces, cardScale, drawStage } from "./cardPlaces";
import { DrawChest } from "./DrawChest";
import { SetDrawBtn } from "./drawButton";
import { LotteryBtn, type LotteryData } from "./LotteryData";
import { LotteryModel } from "./LotteryModel";
import { type LotteryShowData, PlainAward } from "./LotteryShowData";
import { LotteryShowItem } from "./LotteryShowItem";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** At least one result; while the window is open it takes those of the next draw too. */
    LotteryShowView: LotteryShowData[];
  }
}

const slotCount = 10;

/** Milliseconds. */
const times = {
  /** Ten: until the first card, and between the cards. */
  first: 200,
  next: 100,
  /** A rare hero: his bean has dropped, is about to burst, bursts. */
  dropped: 330,
  swells: 960,
  burst: 1600,
  /** Then he is seen alone, as long as his light lasts; also without it. */
  stays: 1300,
  /** Back among the others, he rests before the next card comes. */
  rest: 500,
  /** After the last card, when a rare hero was on it. */
  last: 3500,
  /** One: from the bean to the card; and the longest wait for a bean that does not load. */
  one: 650,
  patience: 3000,
};
/** Seconds in which a card lands, and in which one flies out of a chest. */
const landing = 0.1;
const flight = 0.35;
/** So many times faster come the cards for who taps. */
const hurry = 6;

const { Epic, Legend } = HeroQuality;

/** Entries of the effects of a quality. */
const OnceUp = 0;
const OnceDown = 1;
/** The burst in the playlist of a rare hero's bean, and the light that stays behind a single one. */
const burstEntry = 1;
const stayEntry = 1;

/** Lets those arrive whom the player has drawn, and what came out of a chest. */
export class LotteryShowView extends CelebrationView {
  private list: LotteryShowData[] = [];
  /** Nothing for chests. */
  private pool: LotteryData | undefined;
  /** All have arrived: the player may go, or draw again. */
  private isOver = false;
  private readonly cards: LotteryShowItem[] = [];
  private readonly oneCard = new LotteryShowItem(true);
  private readonly bigCard = new LotteryShowItem(true);
  /** Of the ten; it stands still while a rare hero arrives. */
  private clock: Timer | null = null;
  /** Card of the rare hero who has the stage, and his effect. */
  private starring = -1;
  private starEffect: number | undefined;
  private oneEffects: (number | undefined)[] = [];
  private readonly chest = new DrawChest();

  // Parts

  private part(path: string): UiComponent {
    return this._animNode!.getChildByPath(path) as UiComponent;
  }

  private get common(): UiComponent {
    return this.part("tenLotteryNode.tenComm");
  }

  private get big(): UiComponent {
    return this.part("tenLotteryNode.tenBigShowItem");
  }

  private slot(index: number): UiComponent {
    return this.common.getChild(`n${index + 1}`) as UiComponent;
  }

  // Opening

  override OnInitData(): void {
    this.clock = new Timer();
  }

  override InitCell(): void {
    this.oneCard.InitItem(this.part("oneLotteryNode.oneLotteryItem"));
    this.bigCard.InitItem(this.big);
    this._viewIns.getTransition("TipAni")?.play();
    this.ShowLottery();
  }

  override OnBtnClick(): void {
    this.common.child("tenBtn1", UiObject).onClick(this, this.ReqLotteryLeft);
    this.common.child("tenBtn2", UiObject).onClick(this, this.ReqLotteryRight);
    this.part("oneLotteryNode.oneBtn").onClick(this, this.ReqOne);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Lottery, this, () => {
      if (this.list[0]?.lotteryType === slotCount) this.SetTenBtn();
    });
    // The window itself takes no taps before all have arrived.
    stage.on(Events.Click, this, this.Hurry);
  }

  /** The next draw has come. */
  override OnEnable(): void {
    this.ShowLottery();
  }

  private ShowLottery(): void {
    this.list = this.GetViewData<LotteryShowData[]>()!;
    this.pool = LotteryModel.Ins.GetLotteryData(this.list[0].id);
    this.isOver = false;
    this._viewIns.touchable = false;
    this._viewIns.child("Tips", UiObject).visible = false;
    this.RemoveOneEffects();
    this.chest.Remove();
    for (const name of ["tenLotteryNode", "oneLotteryNode"]) this.part(name).visible = false;
    const [{ chest }] = this.list;
    if (chest) this.chest.Bring(chest, this.part("chest").node, () => this.ShowCards());
    else this.ShowCards();
  }

  private get isFromChest(): boolean {
    return this.list[0].chest !== undefined;
  }

  private ShowCards(): void {
    const isTen = this.list.length > 1;
    this.part("tenLotteryNode").visible = isTen;
    this.part("oneLotteryNode").visible = !isTen;
    if (isTen) {
      this.SetTenList();
      this.SetTenBtn();
    } else this.SetOneItem();
  }

  private Finish(): void {
    this.isOver = true;
    LotteryModel.Ins.next.begin();
    this._viewIns.touchable = true;
    this._viewIns.child("Tips", UiObject).visible = true;
  }

  /** Closes only to a finger that has rested: who hurries from card to card has yet to see what came. */
  protected override Tap(): void {
    if (LotteryModel.Ins.next.Accepts()) super.Tap();
  }

  // Ten

  private get lastIndex(): number {
    return Math.min(this.list.length, slotCount) - 1;
  }

  private SetTenList(): void {
    const count = this.lastIndex + 1;
    const places = cardPlaces(count);
    this.big.visible = false;
    this.common.visible = true;
    this.common.setScale(cardScale(count), cardScale(count));
    this.clock!.resume();
    for (let index = 0; index < slotCount; index++) {
      this.slot(index).setScale(0, 0);
      if (index >= count) continue;
      this.slot(index).setXY(places[index].x, places[index].y);
      this.cards[index] ??= new LotteryShowItem();
      this.cards[index].InitItem(this.slot(index));
      this.cards[index].SetData(SetSToCItemData(this.list[index].lotteryAwardList.award));
      this.clock!.once(times.first + times.next * index, this, this.MoveFunc, [index], false);
    }
  }

  private MoveFunc(index: number): void {
    // With long frames several cards are due at once: those behind a rare hero wait for him all the same.
    if (this.starring >= 0) {
      this.clock!.once(times.next * (index - this.starring), this, this.MoveFunc, [index], false);
      return;
    }
    const isHighlight = this.list[index].lotteryAwardList.awardType !== PlainAward;
    SoundMgr.PlaySound(soundNumbers.drawnCard + index);
    if (this.cards[index].quality >= Epic) SoundMgr.PlaySound(soundNumbers.rarePrize);
    if (isHighlight) this.StartHighlight(index);
    if (this.isFromChest) this.FlyOut(index);
    this.Land(index, 1.8, Ease.quadOut, () => {
      if (index !== this.lastIndex) return;
      if (!isHighlight) this.Finish();
      // Whoever taps fast has sent him back already.
      else if (this.starring === index) TimeMgr.once(times.last, this, this.Finish);
    });
  }

  private Land(index: number, from: number, ease: EaseFn, landed: () => void): void {
    KitTween.to2(from, from, 1, 1, landing)
      .setEase(ease)
      .setTarget(this.slot(index), ["scaleX", "scaleY"])
      .onComplete(null, landed);
  }

  /** From the middle, where the chest has sprung open, to its place. */
  private FlyOut(index: number): void {
    const slot = this.slot(index);
    KitTween.to2(drawStage.x, drawStage.y, slot.x, slot.y, flight)
      .setEase(Ease.backOut)
      .setTarget(slot, ["x", "y"]);
  }

  // A rare hero has the stage for himself

  /** His bean drops in and swells; the others wait. */
  private StartHighlight(index: number): void {
    this.SetTenItem(index);
    this.starring = index;
    this.common.visible = false;
    this.clock!.pause();
    SoundMgr.PlaySound(soundNumbers.cardFlies);
    TimeMgr.once(times.dropped, this, () => SoundMgr.PlaySound(soundNumbers.drawRattles));
    TimeMgr.once(times.swells, this, () => SoundMgr.PlaySound(soundNumbers.drawSqueezes));
    TimeMgr.once(times.burst, this, this.ShowHighlight);
    const skin = this.bigCard.quality >= Legend ? "legend" : "epic";
    this.starEffect = SpineAnimMgr.PlaySpAnim(effectNumbers.drawHighlight, this.part("eff3").node, () =>
      SpineAnimMgr.SetSkin(this.starEffect, skin),
    );
  }

  private SetTenItem(index: number): void {
    this.bigCard.SetData(SetSToCItemData(this.list[index].lotteryAwardList.award));
    this.bigCard.StopSpine();
  }

  private ShowHighlight(): void {
    TimeMgr.once(times.stays, this, this.EndHighlight);
    this.big.visible = true;
    this._animNode!.getTransition("BigAni")!.play();
    SoundMgr.PlaySound(soundNumbers.bestPrize);
  }

  /** He joins the others. */
  private EndHighlight(): void {
    const index = this.starring;
    this.starring = -1;
    SpineAnimMgr.RemoveSp(this.starEffect);
    this.starEffect = undefined;
    this.cards[index].StopSpine();
    this.big.visible = false;
    this.common.visible = true;
    this.slot(index).setScale(1.15, 1.15);
    TimeMgr.once(times.rest, this, () =>
      this.Land(index, 1.15, Ease.quadIn, () => {
        this.clock?.resume();
        this.cards[index]?.SetEff();
      }),
    );
  }

  /** A tap brings the next cards at once, but a rare hero is never missed: the first bursts his bean, the next goes on. */
  private Hurry(): void {
    if (this.chest.isShut) {
      this.chest.Open();
      return;
    }
    if (this.isOver || this.list.length === 1) return;
    if (this.starring < 0) {
      if (this.clock!.scale > 0) this.clock!.scale = hurry;
      return;
    }
    const isLast = this.starring === this.lastIndex;
    const isShown = this.big.visible;
    // What was to come of the suspense, and the end that waits for it.
    TimeMgr.clearAll(this);
    if (isShown) this.EndHighlight();
    else {
      SpineAnimMgr.Replay(this.starEffect, burstEntry);
      this.ShowHighlight();
    }
    if (isLast) TimeMgr.once(isShown ? times.rest * 1.5 : times.last - times.burst, this, this.Finish);
  }

  private SetTenBtn(): void {
    const { pool } = this;
    const buttons = ["tenBtn1", "tenBtn2"].map((name) => this.common.getChild(name) as UiComponent);
    for (const button of buttons) button.visible = pool !== undefined;
    if (!pool) return;
    SetDrawBtn(buttons[0], pool, LotteryBtn.left, "common_btn_lan_plus");
    SetDrawBtn(buttons[1], pool, LotteryBtn.right, "common_btn_tc_lv");
  }

  // One

  private SetOneItem(): void {
    const { award, awardType } = this.list[0].lotteryAwardList;
    const isHighlight = awardType !== PlainAward;
    this.part("oneLotteryNode.oneLotteryItem").visible = false;
    this.part("oneLotteryNode.oneBtn").visible = false;
    this.oneCard.SetData(SetSToCItemData(award));
    this.oneCard.SetHide(!isHighlight);
    if (this.isFromChest) {
      this.SetOneFromChest();
      return;
    }
    SoundMgr.PlaySound(isHighlight ? soundNumbers.rarePrize : soundNumbers.prize);
    // The card has waited long enough when its light comes late: it turns once.
    const begun = () => {
      if (!this.part("oneLotteryNode.oneLotteryItem").visible) TimeMgr.once(times.one, this, this.ShowOne);
    };
    TimeMgr.once(times.patience, this, this.ShowOne);
    if (!isHighlight) {
      this.PlayOne(effectNumbers.draw, "eff", begun);
      return;
    }
    this.oneCard.StopSpine();
    const { quality } = this.oneCard;
    const lights = LotteryModel.Ins.GetEffData(Math.min(Legend, Math.max(Epic, quality)));
    if (!lights) return;
    this.PlayOne(lights[OnceUp], "eff", begun);
    if (quality >= Epic) this.PlayOne(lights[OnceDown], "eff2");
  }

  /** The chest has been suspense enough; the light of a better one stays behind the card. */
  private SetOneFromChest(): void {
    const { quality } = this.oneCard;
    const lights = quality >= Epic ? LotteryModel.Ins.GetEffData(Math.min(Legend, quality)) : undefined;
    if (lights) {
      this.PlayOne(lights[OnceDown], "eff2", () => SpineAnimMgr.Replay(this.oneEffects[0], stayEntry));
      SoundMgr.PlaySound(soundNumbers.rarePrize);
    }
    this.ShowOne();
  }

  private PlayOne(effect: number, holder: string, loaded: (() => void) | null = null): void {
    this.oneEffects.push(SpineAnimMgr.PlaySpAnim(effect, this.part(holder).node, loaded));
  }

  private RemoveOneEffects(): void {
    for (const id of this.oneEffects.splice(0)) SpineAnimMgr.RemoveSp(id);
  }

  private ShowOne(): void {
    this.part("oneLotteryNode.oneLotteryItem").visible = true;
    const isPlain = this.list[0].lotteryAwardList.awardType === PlainAward;
    const over = new Callback(this, this.FinishOne);
    if (this.isFromChest) this._animNode!.getTransition("OutAni")!.play(isPlain ? over : null);
    if (!isPlain) this._animNode!.getTransition("RotaAni")!.play(over);
    else if (!this.isFromChest) this.FinishOne();
  }

  private FinishOne(): void {
    this.oneCard.SetHide(true);
    this.Finish();
    this.SetOneBtn();
  }

  private SetOneBtn(): void {
    const button = this.part("oneLotteryNode.oneBtn");
    button.visible = this.pool !== undefined && this.list[0].ad === 1;
    if (this.pool) SetDrawBtn(button, this.pool, LotteryBtn.one);
  }

  // Once more

  private ReqLotteryLeft(): void {
    this.DrawAgain(LotteryBtn.left);
  }

  private ReqLotteryRight(): void {
    this.DrawAgain(LotteryBtn.right);
  }

  private ReqOne(): void {
    this.DrawAgain(LotteryBtn.one);
  }

  /** Once asked for, the next draw comes by itself: further taps would be one too many. */
  private DrawAgain(button: LotteryBtn): void {
    if (this.isOver && LotteryModel.Ins.next.Accepts() && this.pool?.Draw(button)) this.isOver = false;
  }

  override OnReleaseUI(): void {
    stage.off(Events.Click, this, this.Hurry);
    this.clock?.destroy();
    this.clock = null;
    SpineAnimMgr.RemoveSp(this.starEffect);
    this.RemoveOneEffects();
    this.chest.Remove();
    for (const card of [...this.cards.splice(0), this.oneCard, this.bigCard]) card.Dispose();
    this.list = [];
    this.pool = undefined;
    LotteryModel.Ins.next.begin();
  }
}
