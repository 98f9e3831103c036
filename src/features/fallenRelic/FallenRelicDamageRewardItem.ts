/*
 * Draws one chest of the relic's damage strip and lets the player open it. RefreshDataInfo fills
 * the cell from its row and from the model's totalDamage and boxId. A tap then shows the awards in
 * a bubble or, if the chest is reached and unclaimed, plays the opening effect. The reward is
 * requested when that effect ends, and two events around it let the main view lock and free the
 * strip.
 */
import { EventSystem } from "../../base";
import { UiButton, type UiComponent, UiObject, UiProgressBar } from "../../engine";
import { LoopItemBase, UIMgr } from "../../ui";
import { BubbleStyle } from "../common/AwardsTipsViewMin";
import { ChestOpening } from "../common/ChestOpening";
import { NumTOKMA } from "../common/MoneyHelp";
import { GetItemDatas } from "../goods/awards";
import { type FallenRelicDamageRewardData, FallenRelicModel } from "./FallenRelicModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A chest begins to open: nobody may scroll it away. */
    GetFallenRelicDamageReward: [];
    GotFallenRelicDamageReward: [];
  }
}

/** The bubble's beak ends a little above the chest. */
const above = 20;

/** A chest that the damage of a round opens, and the way to it. */
export class FallenRelicDamageRewardItem extends LoopItemBase<FallenRelicDamageRewardData> {
  private readonly opening = new ChestOpening();
  private chest!: FallenRelicDamageRewardData;
  private box!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.box = com.child("BoxBtn", UiButton);
    this.box.onClick(this, this.Tap);
  }

  private get isReached(): boolean {
    return FallenRelicModel.Ins.totalDamage >= this.chest.damage;
  }

  private get isClaimed(): boolean {
    // One number covers the whole strip: with boxId 3, chests 1 to 3 count as claimed.
    return FallenRelicModel.Ins.boxId >= this.chest.id;
  }

  override RefreshDataInfo(index: number, chest: FallenRelicDamageRewardData): void {
    super.RefreshDataInfo(index, chest);
    this.opening.End();
    this.chest = chest;
    this.box.child("Closed", UiObject).visible = !this.isClaimed;
    this.box.child("Opened", UiObject).visible = this.isClaimed;
    this.com.child("Damage", UiObject).text = NumTOKMA(chest.damage);
    this.com.child("RedNode", UiObject).visible = this.isReached && !this.isClaimed;
    const bar = this.com.child("ProgressBar", UiProgressBar);
    // The bar covers just the piece since the previous chest; the first one starts from 0. With
    // chests at 100 and 300 and a total of 150, the second shows (150 - 100) / (300 - 100) = 0.25.
    // Totals outside the piece are clamped to 0 or 1.
    const before = FallenRelicModel.Ins.GetRewardsDatas()[index - 1]?.damage ?? 0;
    bar.value = Math.max(
      0,
      Math.min(1, (FallenRelicModel.Ins.totalDamage - before) / (chest.damage - before)),
    );
  }

  /** Opens the chest; one that cannot be opened tells what it holds. */
  private Tap(): void {
    if (this.opening.isOn) return;
    if (!this.isReached || this.isClaimed) {
      const { x, y } = this.box.localToGlobal(this.box.width / 2, 0);
      const awards = GetItemDatas(this.chest.config.awards);
      UIMgr.Instance.OpenWin("AwardsTipsViewMin", [awards, { x, y: y - above }, BubbleStyle.dark]);
      return;
    }
    this.box.visible = false;
    EventSystem.DispatchEvent("GetFallenRelicDamageReward");
    this.opening.Play(this.com.child("EffectNode", UiObject), () => this.Opened());
  }

  private Opened(): void {
    this.box.visible = true;
    // Asked again because server messages may have changed the model while the effect played. The
    // event below goes out either way, or the strip would stay locked.
    if (this.isReached && !this.isClaimed) FallenRelicModel.Ins.GetDamageReward();
    EventSystem.DispatchEvent("GotFallenRelicDamageReward");
  }

  override OnReleaseUI(): void {
    this.opening.End();
  }
}
