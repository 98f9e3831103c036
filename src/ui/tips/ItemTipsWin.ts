import { type Point, UiComponent, UiImage, UiLoader, UiText } from "../../engine";
import { GetInRange } from "../../shared/numbers";
import { GetImageUrl } from "../images";
import { BaseView } from "../view/BaseView";
import type { WindowArgs } from "../windows";

declare module "../windows" {
  interface WindowArgs {
    /** The point on the stage that it tells of; the title may have a colour of its own. */
    ItemTipsWin: [point: Point, content: string, title: string, titleColor?: string];
  }
}

/** Where the bubble's beak is, as a share of its width and height. */
const beak = { left: 0.3, middle: 0.5, right: 0.7, bottom: 0.9 };
/** Nearer to an edge of the screen than these, the bubble leans away from it. */
const edges = { left: 150, right: 550 };
/** Below the text, with the beak. */
const foot = 54;
/** Between the bubble and the edge of the screen. */
const margin = 10;

/** A bubble that tells in a few words what the player has tapped. */
export class ItemTipsWin extends BaseView {
  override OnInitUI(): void {
    super.OnInitUI();
    const [point, content, title, titleColor] = this.GetViewData<WindowArgs["ItemTipsWin"]>()!;
    const node = this._viewIns.child("MoveNode", UiComponent);
    const titleTxt = node.child("Title", UiText);
    titleTxt.text = title;
    if (titleColor) titleTxt.color = titleColor;
    const contentTxt = node.child("Content", UiText);
    contentTxt.text = content;
    node.height = contentTxt.y + contentTxt.height + foot;

    const { x, y } = this._viewIns.globalToLocal(point.x, point.y);
    const isLeft = x < edges.left;
    const isRight = x > edges.right;
    node.setPivot(isLeft ? beak.left : isRight ? beak.right : beak.middle, beak.bottom, true);
    const left = margin + node.width * node.pivotX;
    const right = this._viewIns.width - margin - node.width * (1 - node.pivotX);
    node.setXY(GetInRange(x, left, right), Math.max(y, margin + node.height * beak.bottom));
    if (!isLeft && !isRight) return;
    // This picture has its beak in itself.
    node.child("Beak", UiImage).visible = false;
    const bg = node.child("Bg", UiLoader);
    bg.url = GetImageUrl("common_img_tips01") ?? "";
    bg.height = node.height;
    bg.skewY = isRight ? 180 : 0;
  }
}
