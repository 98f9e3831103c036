/*
 * Fills in what TopupView leaves open for the lasting first recharge: which gear comes first, what
 * it advertises and which effect plays behind it. Effects are created when first needed, then kept
 * and shown or hidden as the gear changes.
 */
import { UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { MoneyType } from "../../shared/money";
import { TabGroup } from "../../shared/tables/widgets";
import { SpineAnimMgr } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import { NewTopupModel } from "./NewTopupModel";
import { type Subject, TopupView } from "./TopupView";

/** Step of the gears' effect that plays behind a hero. */
const behindHero = 2;
const lastGear = 3;

/** The first recharge: each gear brings a hero at once. */
export class NewTopupView extends TopupView {
  protected readonly model = NewTopupModel.Ins;
  protected readonly tabGroup = TabGroup.FirstRecharge;
  protected readonly ground = "shouchong_banner_";
  private light: number | undefined;
  /**
   * Kept apart from light, because the last gear's effect has its own holder and needs no skin.
   */
  private lastLight: number | undefined;

  override InitCell(): void {
    super.InitCell();
    this._animNode!.child("WarningTxt", UiObject).text = "单买一档之后，就不能再一起买了";
  }

  /** The largest. */
  protected FirstOf(waiting: readonly number[]): number | undefined {
    // Relies on ascending order; an empty list gives undefined.
    return waiting.at(-1);
  }

  protected SubjectOf(gear: number): Subject {
    const [{ awards }] = this.model.GetGearData(gear);
    // A first day without a hero is advertised by its first award.
    const hero = GetItemData(awards.find(({ type }) => type === MoneyType.AWARD_HERO) ?? awards[0]);
    return { name: hero.GetName() ?? "", about: "碎片一次给齐，马上入队", picture: GetItemIconUrl(hero) };
  }

  /** The last gear has an effect of its own, the others share one. */
  protected ShowEffect(gear: number): void {
    const isLast = gear === lastGear;
    this.show("EffectNode", !isLast);
    this.show("EffectNode2", isLast);
    if (isLast) this.lastLight ??= this.CreateSp(effectNumbers.topupShow, this.holder("EffectNode2"));
    else if (this.light) this.DressLight();
    else
      this.light = this.CreateSp(effectNumbers.topupGear, this.holder("EffectNode"), () => {
        // Reads this.light, so it must run after CreateSp has returned and the field is set.
        SpineAnimMgr.playAnimIndex(this.light, behindHero);
        this.DressLight();
      });
  }

  private DressLight(): void {
    // Takes gearIndex at the time of the call, so a gear chosen while the effect was loading still
    // gets the right skin. The index counts from 0, unlike gear numbers.
    SpineAnimMgr.SetSkin(this.light, this.gearIndex === 0 ? "B" : "A");
  }
}
