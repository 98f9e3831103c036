import { Ease, type EaseFn, KitTween, type UiObject } from "../../engine";

type Callback = (() => void) | null;

/** The motions that widgets and windows share. Times are in seconds. */
export class AnimHelper {
  /** A press: the object shrinks and comes back to `size`. */
  static PlayItemAnim(node: UiObject, size: number, factor = 0.8): void {
    KitTween.to(size, size * factor, 0.1)
      .setEase(Ease.circOut)
      .setRepeat(1, true)
      .setTarget(node)
      .onUpdate(null, ({ x }) => node.setScale(x, x));
  }

  /** Ends by itself, or by the tween that it gives. */
  static PlayScaleAnime(
    node: UiObject,
    start: number,
    end: number,
    delay = 0,
    duration = 1,
    ease: EaseFn = Ease.linear,
    complete: Callback = null,
  ): KitTween {
    return KitTween.to(start, end, duration)
      .setDelay(delay)
      .setEase(ease)
      .onUpdate(null, ({ x }) => !node.disposed && node.setScale(x, x))
      .onComplete(null, () => complete?.());
  }
}
