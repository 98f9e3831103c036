import { EventSystem } from "../../base";
import { UiButton, type UiComponent, UiObject, UiProgressBar } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { LoopItemBase, SoundMgr, SpineAnimMgr, UIMgr } from "../../ui";
import { BubbleStyle } from "../common/AwardsTipsViewMin";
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
  private chest!: FallenRelicDamageRewardData;
  private box!: UiButton;
  private opening: number | undefined;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.box = com.child("BoxBtn", UiButton);
    this.box.onClick(this, this.Tap);
  }

  private get isReached(): boolean {
    return FallenRelicModel.Ins.totalDamage >= this.chest.damage;
  }

  private get isClaimed(): boolean {
    return FallenRelicModel.Ins.boxId >= this.chest.id;
  }

  override RefreshDataInfo(index: number, chest: FallenRelicDamageRewardData): void {
    super.RefreshDataInfo(index, chest);
    if (this.opening !== undefined) this.Opened();
    this.chest = chest;
    this.box.child("Closed", UiObject).visible = !this.isClaimed;
    this.box.child("Opened", UiObject).visible = this.isClaimed;
    this.com.child("Damage", UiObject).text = NumTOKMA(chest.damage);
    this.com.child("RedNode", UiObject).visible = this.isReached && !this.isClaimed;
    const bar = this.com.child("ProgressBar", UiProgressBar);
    const before = FallenRelicModel.Ins.GetRewardsDatas()[index - 1]?.damage ?? 0;
    bar.value = Math.max(
      0,
      Math.min(1, (FallenRelicModel.Ins.totalDamage - before) / (chest.damage - before)),
    );
  }

  /** Opens the chest; one that cannot be opened tells what it holds. */
  private Tap(): void {
    if (!this.isReached || this.isClaimed) {
      const { x, y } = this.box.localToGlobal(this.box.width / 2, 0);
      const awards = GetItemDatas(this.chest.config.awards);
      UIMgr.Instance.OpenWin("AwardsTipsViewMin", [awards, { x, y: y - above }, BubbleStyle.dark]);
      return;
    }
    this.box.visible = false;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    EventSystem.DispatchEvent("GetFallenRelicDamageReward");
    this.opening = SpineAnimMgr.PlaySpAnim(
      effectNumbers.chestOpens,
      this.com.child("EffectNode", UiObject).node,
      null,
      () => this.Opened(),
    );
  }

  private Opened(): void {
    this.Claim();
    this.box.visible = true;
    EventSystem.DispatchEvent("GotFallenRelicDamageReward");
  }

  /** Also when something cuts the opening short: the player has asked for what is in the chest. */
  private Claim(): void {
    if (this.opening === undefined) return;
    SpineAnimMgr.RemoveSp(this.opening);
    this.opening = undefined;
    if (this.isReached && !this.isClaimed) FallenRelicModel.Ins.GetDamageReward();
  }

  override OnReleaseUI(): void {
    this.Claim();
  }
}
