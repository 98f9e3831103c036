import { Ease, KitTween, type UiComponent, UiList, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { CellNode, LoopItemBase, type LoopList, UIMgr } from "../../ui";
import { GetItemData, GetItemDatas } from "../goods/awards";
import { ChestOpening } from "./ChestOpening";
import { GetItemIconUrl } from "./itemImages";

/** What opens at so many points. Rising from chest to chest. */
export interface PointGift {
  need: number;
  awards: readonly AwardRecord[];
  state: AwardState;
  /** The first award is worth showing in place of a chest. */
  isShown?: boolean;
  /** May come twice: a chest can be tapped open again before the server has answered. */
  claim(): void;
}

class ChestItem extends LoopItemBase<PointGift> {
  private readonly opening = new ChestOpening();
  private gift!: PointGift;
  private open!: UiObject;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.open = com.child("Opened", UiObject);
    com.onClick(this, this.Tap);
  }

  override RefreshDataInfo(index: number, gift: PointGift): void {
    super.RefreshDataInfo(index, gift);
    this.opening.End();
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
    this.open.visible = !isShown && isClaimed;
    show("Award", isShown);
    show("Tick", isShown && isClaimed);
    if (isShown) this.com.child("Award", UiLoader).url = GetItemIconUrl(GetItemData(awards[0])) ?? "";
    this.com.child("NeedTxt", UiObject).text = `${gift.need}`;
  }

  /** A chest that cannot be claimed tells in a bubble what it holds. */
  private Tap(): void {
    const { gift } = this;
    if (this.opening.isOn) return;
    if (gift.state !== AwardState.Claimable) {
      const place = this.com.localToGlobal(46, 0);
      UIMgr.Instance.OpenWin("AwardsTipsViewMin", [GetItemDatas(gift.awards), place]);
    } else if (gift.isShown) {
      gift.claim();
    } else {
      this.com.child("Closed", UiObject).visible = false;
      this.opening.Play(this.com.child("EffectNode", UiObject), () => {
        this.open.visible = true;
        gift.claim();
      });
    }
  }

  override OnReleaseUI(): void {
    this.opening.End();
  }
}

/** Seconds in which won points fly to the bar, and in which it then grows. */
const [flyTime, growTime] = [0.35, 0.25];
const flyingSize = 70;

/** Points and their chests, over a `PointBar` of the layout. */
export class PointBar extends CellNode {
  private chests!: LoopList<PointGift>;
  private points = 0;

  override OnInitUI(): void {
    this.chests = this.MakeList(this._cellRoot.child("ChestList", UiList), ChestItem);
  }

  /** With `isWon` the bar grows when the points have flown there. */
  Show(points: number, gifts: readonly PointGift[], isWon = false): void {
    const { list } = this.chests;
    const chest = list.getFromPool()!;
    // The last one stands at the end of the bar, whatever their number.
    list.columnGap = (list.width - gifts.length * chest.width) / Math.max(1, gifts.length - 1);
    const step = chest.width + list.columnGap;
    const first = list.x + chest.width / 2;
    list.returnToPool(chest);
    this.chests.SetData(gifts);
    this.chests.RefreshVirtualList();
    const text = this._cellRoot.child("PointTxt", UiObject);
    const bar = this._cellRoot.child("Bar", UiProgressBar);
    const share = Math.min(1, wayOf(points, gifts, first - bar.x, step) / bar.width);
    const show = (value: number, count: number) => {
      bar.value = value;
      text.text = `${Math.round(count)}`;
    };
    KitTween.kill(bar);
    if (isWon && points > this.points) {
      KitTween.to2(bar.value, this.points, share, points, growTime)
        .setDelay(flyTime)
        .setTarget(bar)
        .onUpdate(null, ({ x, y }) => show(x, y));
    } else show(share, points);
    this.points = points;
  }

  /** Points fly here from the icon that promised them. */
  Collect(icon: UiObject, award: AwardRecord): void {
    const layer = this._cellRoot.parent!;
    const middle = (object: UiObject, width = object.width) => {
      const { x, y } = object.localToGlobal(width / 2, object.height / 2);
      return layer.globalToLocal(x, y);
    };
    const from = middle(icon, icon.height);
    const to = middle(this._cellRoot.child("PointTxt", UiObject));
    const piece = layer.addChild(new UiLoader());
    piece.setPivot(0.5, 0.5, true);
    piece.setSize(flyingSize, flyingSize);
    piece.touchable = false;
    piece.url = GetItemIconUrl(GetItemData(award)) ?? "";
    KitTween.to2(from.x, from.y, to.x, to.y, flyTime)
      .setEase(Ease.quadIn)
      .setTarget(piece, ["x", "y"])
      .onComplete(null, () => piece.dispose());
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
