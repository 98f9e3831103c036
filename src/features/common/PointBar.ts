import { type UiComponent, UiList, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { soundNumbers } from "../../shared/soundNumbers";
import type { AwardRecord } from "../../shared/tables";
import { CellNode, LoopItemBase, type LoopList, SoundMgr, UIMgr } from "../../ui";
import { GetItemData, GetItemDatas } from "../goods/awards";
import { GetItemIconUrl } from "./itemImages";

/** What opens at so many points. Rising from chest to chest. */
export interface PointGift {
  need: number;
  awards: readonly AwardRecord[];
  state: AwardState;
  /** The first award is worth showing in place of a chest. */
  isShown?: boolean;
  claim(): void;
}

class ChestItem extends LoopItemBase<PointGift> {
  private gift!: PointGift;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Tap);
  }

  override RefreshDataInfo(index: number, gift: PointGift): void {
    super.RefreshDataInfo(index, gift);
    this.gift = gift;
    const isClaimable = gift.state === AwardState.Claimable;
    const isClaimed = gift.state === AwardState.Claimed;
    const show = (name: string, visible: boolean) => {
      this.com.child(name, UiObject).visible = visible;
    };
    show("Glory", isClaimable);
    show("RedNode", isClaimable);
    const { isShown = false, awards } = gift;
    show("Closed", !isShown && !isClaimed);
    show("Opened", !isShown && isClaimed);
    show("Award", isShown);
    show("Tick", isShown && isClaimed);
    if (isShown) this.com.child("Award", UiLoader).url = GetItemIconUrl(GetItemData(awards[0])) ?? "";
    this.com.child("NeedTxt", UiObject).text = `${gift.need}`;
  }

  /** A chest that cannot be claimed tells in a bubble what it holds. */
  private Tap(): void {
    const { awards, state, claim } = this.gift;
    if (state === AwardState.Claimable) {
      SoundMgr.PlaySound(soundNumbers.chestOpens);
      claim();
    } else UIMgr.Instance.OpenWin("AwardsTipsViewMin", [GetItemDatas(awards), this.com.localToGlobal(46, 0)]);
  }
}

/** Points and their chests, over a `PointBar` of the layout. */
export class PointBar extends CellNode {
  private chests!: LoopList<PointGift>;

  override OnInitUI(): void {
    this.chests = this.MakeList(this._cellRoot.child("ChestList", UiList), ChestItem);
  }

  Show(points: number, gifts: readonly PointGift[]): void {
    const { list } = this.chests;
    const chest = list.getFromPool()!;
    // The last one stands at the end of the bar, whatever their number.
    list.columnGap = (list.width - gifts.length * chest.width) / Math.max(1, gifts.length - 1);
    const step = chest.width + list.columnGap;
    const first = list.x + chest.width / 2;
    list.returnToPool(chest);
    this.chests.SetData(gifts);
    this.chests.RefreshVirtualList();
    this._cellRoot.child("PointTxt", UiObject).text = `${points}`;
    const bar = this._cellRoot.child("Bar", UiProgressBar);
    bar.value = Math.min(1, wayOf(points, gifts, first - bar.x, step) / bar.width);
  }
}

/** How far the bar has to be filled: evenly from chest to chest. */
function wayOf(points: number, gifts: readonly PointGift[], first: number, step: number): number {
  const passed = gifts.filter(({ need }) => need <= points).length;
  const from = gifts[passed - 1]?.need ?? 0;
  const to = gifts[passed]?.need ?? from;
  const share = to > from ? (points - from) / (to - from) : 0;
  return passed === 0 ? first * share : first + step * (passed - 1 + share);
}
