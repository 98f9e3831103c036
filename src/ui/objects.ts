import { Ease, KitTween, type Point, UiComponent, type UiObject } from "../engine";

/** Where an object stands on the stage. */
export const F2W = (object: UiObject): Point =>
  object.parent?.localToGlobal(object.x, object.y) ?? { x: object.x, y: object.y };

/** Darkens an object with all that it holds, or lights it again. */
export function SetDimming(node: UiObject, dim: boolean): void {
  node.color = dim ? "#9A9A9A" : "#FFFFFF";
  if (node instanceof UiComponent) for (const child of node.children) SetDimming(child, dim);
}

/** As good as for ever. */
const endless = 999_999_999;

/** Lets an object pulse. Without a scale to begin with it starts from the present one. */
export function PlayLoopAnim(
  node: UiObject,
  animEnd: (() => void) | null = null,
  beginScale = 0,
  endScale = 0,
): KitTween {
  const end = endScale || 0.9;
  return KitTween.to2(beginScale || node.scaleX, beginScale || node.scaleY, end, end, 0.3)
    .setEase(Ease.circOut)
    .setRepeat(endless, true)
    .setTarget(node, ["scaleX", "scaleY"])
    .onComplete(null, () => animEnd?.());
}
