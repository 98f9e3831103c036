import { Ease, KitTween, type UiObject } from "../../engine";

/** Things spring up one after the other, each from its middle. */
export function popIn(things: readonly UiObject[]): void {
  for (const [index, thing] of things.entries()) {
    thing.setPivot(0.5, 0.5);
    thing.setScale(0, 0);
    KitTween.kill(thing);
    KitTween.to(0, 1, 0.3)
      .setDelay(0.08 * index)
      .setEase(Ease.backOut)
      .setTarget(thing)
      .onUpdate(null, ({ x }) => thing.setScale(x, x));
  }
}
