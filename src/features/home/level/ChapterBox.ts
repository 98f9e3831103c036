/*
 * Draws one chest above the chapter's progress bar and handles its taps. A waiting chest plays its
 * opening and is then claimed through the model; any other shows what it holds. The plain picture
 * stands in until the glow or the opening effect has arrived. Refresh and release both finish a
 * running opening first, so its claim is not lost.
 */
import { type UiButton, UiComponent, UiLoader, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { soundNumbers } from "../../../shared/soundNumbers";
import { GetImageUrl, SoundMgr, SpineAnimMgr, UIMgr } from "../../../ui";
import { GetItemDatas } from "../../goods/awards";
import { type ChapBoxData, ChapterModel } from "../ChapterModel";

const glowEffect = effectNumbers.chestReady;
const openEffect = effectNumbers.chestOpens;

/** One of the chapter's chests. It springs open at a tap; its goods come when the server has granted them. */
export class ChapterBox {
  /**
   * Set by RefreshDataInfo, which must come before the first tap; ChapterNode hides the boxes for
   * which it has no chest.
   */
  private data!: ChapBoxData;
  private level = 0;
  /**
   * True from the tap until Opened; it blocks further taps and lets one opening claim no more than
   * once.
   */
  private isOpening = false;
  private readonly image: UiLoader;
  private readonly glow: UiComponent;
  private readonly opening: UiComponent;
  private readonly glowId: number | undefined;
  private openId: number | undefined;

  constructor(
    private readonly component: UiButton,
    private readonly index: number,
  ) {
    this.image = component.child("BoxImg", UiLoader);
    this.glow = component.child("EffectParent", UiComponent);
    this.opening = component.child("EffectParentOpen", UiComponent);
    component.onClick(this, this.ItemOnClick);
    this.glowId = SpineAnimMgr.PlaySpAnim(glowEffect, this.glow.node, () => this.ShowChest());
  }

  SetActive(show: boolean): void {
    this.component.visible = show;
  }

  SetPosX(x: number): void {
    this.component.x = x;
  }

  RefreshDataInfo(data: ChapBoxData): void {
    // Before data and level change: an opening cut short must still claim the old chest, not the
    // new one.
    this.Opened();
    this.data = data;
    this.level = data.config.chaptChestAward[this.index][0];
    const isClaimed = ChapterModel.Ins.IsGetLevelAward(data.chapterId, this.level);
    const isWaiting = this.isClaimable;
    this.component.child("LevelTxt", UiText).text = `${this.level}`;
    this.component.child("RedNode", UiObject).visible = isWaiting;
    this.image.url = GetImageUrl(isClaimed ? "home_img_bx_lan2" : "home_img_bx_lan") ?? "";
    this.glow.visible = isWaiting;
    this.opening.visible = false;
    this.ShowChest();
    SpineAnimMgr.StopAnim(this.openId);
  }

  /** While it waits and while it opens an effect draws it, once that has arrived. */
  private ShowChest(): void {
    // The opening goes before the glow, as both can be visible at once. Without a skeleton for the
    // chosen effect the picture stays.
    const effect = this.opening.visible ? this.openId : this.glow.visible ? this.glowId : undefined;
    this.image.visible = !SpineAnimMgr.GetSkeletonNode(effect);
  }

  OnReleaseUI(): void {
    this.Opened();
    SpineAnimMgr.RemoveSp(this.glowId);
    SpineAnimMgr.RemoveSp(this.openId);
  }

  private get isClaimable(): boolean {
    return ChapterModel.Ins.IsLevelAwardWaiting(this.data.chapterId, this.level);
  }

  private ItemOnClick(): void {
    if (this.isOpening) return;
    if (this.isClaimable) this.Open();
    else this.ShowAwards();
  }

  private ShowAwards(): void {
    const { x, y } = this.component.localToGlobal();
    // The middle of the chest's upper edge, in global coordinates, as the point for the tips.
    const middle = { x: x + this.component.width / 2, y };
    const [, awards] = this.data.config.chaptChestAward[this.index];
    UIMgr.Instance.OpenWin("AwardsTipsViewMin", [GetItemDatas(awards), middle]);
  }

  private Open(): void {
    this.isOpening = true;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    this.component.downEffect = 0;
    this.opening.visible = true;
    // The glow keeps drawing the chest until the opening effect can take over; hiding it earlier
    // would leave a gap.
    const hideGlow = () => {
      this.glow.visible = false;
      this.ShowChest();
    };
    // A second opening reuses the effect that the first one made.
    if (this.openId) {
      SpineAnimMgr.Replay(this.openId);
      hideGlow();
    } else {
      this.openId = SpineAnimMgr.PlaySpAnim(openEffect, this.opening.node, hideGlow, () => this.Opened());
    }
    // Without the effect there is nothing to wait for.
    if (!this.openId) this.Opened();
  }

  /** Also when something cuts the opening short: the player has asked for what is in the chest. */
  private Opened(): void {
    if (!this.isOpening) return;
    // Cleared before the claim, so that a refresh set off by it finds nothing left to finish.
    this.isOpening = false;
    this.component.downEffect = 2;
    // Asked again, since the chest may have been claimed between tap and end.
    if (this.isClaimable) ChapterModel.Ins.LevelAward(this.data.chapterId, this.level);
  }
}
