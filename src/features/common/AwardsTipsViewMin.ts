import { GameEvent } from "../../base";
import { Events, type Point, stage, UiList, UiLoader } from "../../engine";
import { Adaptive, BaseView, GetImageUrl } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { ItemIconLoop } from "./ItemIconLoop";

export enum BubbleStyle {
  bright = 0,
  dark = 1,
}

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The point on the stage that the bubble points at. */
    AwardsTipsViewMin: [awards: readonly ItemIconData[], point: Point, style?: BubbleStyle];
  }
}

/** Images of the bubble and its beak. */
const BubbleImageName: Record<BubbleStyle, readonly [bg: string, angle: string]> = {
  [BubbleStyle.bright]: ["common_img_homeTips", "common_img_homeTips02"],
  [BubbleStyle.dark]: ["bossgc_img_tips_01", "bossgc_img_tips_02"],
};

/** Around the icons in the bubble, and between the bubble and the edge of the screen. */
const margin = 10;
/** A button is a little smaller while it is pressed, and points elsewhere. */
const sameButton = 30;

/** Shows in a bubble what a chest or a goal would give. Any tap closes it; one on another chest shows that one. */
export class AwardsTipsViewMin extends BaseView {
  private point!: Point;
  /** The tap that has brought it to another chest has yet to reach the stage. */
  private isMoved = false;
  private iconScale = 0;

  override InitCell(): void {
    this.iconScale = this._animNode!.child("AwardsList", UiList).scaleX;
    this.Show();
  }

  override OnEnable(): void {
    const { x, y } = this.point;
    this.Show();
    this.isMoved = Math.hypot(this.point.x - x, this.point.y - y) > sameButton;
  }

  private Show(): void {
    const [awards, point, style = BubbleStyle.bright] =
      this.GetViewData<[ItemIconData[], Point, BubbleStyle?]>()!;
    this.point = point;
    const bubble = this._animNode!;
    const bg = bubble.child("Bg", UiLoader);
    const loop = this.MakeList(bubble.child("AwardsList", UiList), ItemIconLoop);
    loop.SetData(awards);
    loop.StartCreate(false);
    const width = this.FitWidth(loop.list, awards.length);
    bg.width = width;

    // The beak stays at the point, whatever the bubble needs to stay on the screen.
    const x = point.x + Adaptive.GetLowRatioOff();
    this._viewIns.setXY(x, point.y);
    const left = x - width / 2;
    const right = x + width / 2 - stage.designWidth;
    bg.x = left < 0 ? margin - left : right > 0 ? -margin - right : 0;
    loop.list.x = bg.x;

    const [bgImage, angleImage] = BubbleImageName[style];
    bg.url = GetImageUrl(bgImage) ?? "";
    bubble.child("Angle", UiLoader).url = GetImageUrl(angleImage) ?? "";
  }

  /** All icons stand in one row, smaller where they are many. Gives the width of the bubble around them. */
  private FitWidth(list: UiList, count: number): number {
    const item = list.getFromPool()!;
    list.viewWidth = Math.max(1, count) * (item.width + list.columnGap) - list.columnGap;
    list.returnToPool(item);
    const scale = Math.min(this.iconScale, (stage.designWidth - 3 * margin) / list.viewWidth);
    list.setScale(scale, scale);
    return list.viewWidth * scale + margin;
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_AwardsTips_Close, this, this.CloseWin);
    stage.on(Events.Click, this, this.Tapped);
  }

  private Tapped(): void {
    if (!this.isMoved) this.CloseWin();
    this.isMoved = false;
  }

  override OnReleaseUI(): void {
    stage.off(Events.Click, this, this.Tapped);
  }
}
