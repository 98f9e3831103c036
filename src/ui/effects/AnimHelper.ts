import {
  Ease,
  type EaseFn,
  KitTween,
  type Node2D,
  type Point,
  type UiObject,
  type UiText,
} from "../../engine";

type Callback = (() => void) | null;

/** How a motion goes from its start to its end. */
type Course = [delay?: number, duration?: number, ease?: EaseFn, complete?: Callback];

/**
 * The motions that widgets and windows share, in seconds. Those that give nothing, and fades, belong to their object
 * and stop with its other tweens; the others are stopped by the tween that they give.
 */
export class AnimHelper {
  /** A press: the object shrinks and comes back. */
  static PlayAnim(node: UiObject): void {
    this.PlayItemAnim(node, 1);
  }

  /** A press of an object that is shown at another scale than 1. */
  static PlayItemAnim(node: UiObject, size: number, factor = 0.8): void {
    press(node, size, size * factor)
      .setEase(Ease.circOut)
      .setRepeat(1, true);
  }

  static BtnAnim(node: UiObject, start: number, end: number): void {
    press(node, start, end);
  }

  /** Counts in whole numbers. A count that still runs stops where it is. */
  static PlayNum(field: UiText, start: number, end: number, time: number, complete: Callback = null): void {
    KitTween.kill(field);
    tween(start, end, 0, time, Ease.linear, complete)
      .setTarget(field)
      .onUpdate(null, ({ x }) => {
        field.text = `${Math.floor(x)}`;
      });
  }

  static PlayAlphaAnim(
    node: UiObject,
    start: number,
    end: number,
    delay: number,
    duration: number,
  ): KitTween {
    return tween(start, end, delay, duration).setTarget(node, "alpha");
  }

  static readonly PlayScaleAnime = motion((node: UiObject, size) => node.setScale(size, size));

  static readonly PlayScaleXAnime = motion((node: Node2D, size) => {
    node.scaleX = size;
  });

  /** The object's height. */
  static readonly PlayVectorAnime = motion((node: UiObject, height) => {
    node.height = height;
  });

  /** A number that `step` reads from the tween. */
  static PlayVector1Anime(
    _node: UiObject,
    start: number,
    end: number,
    ...[delay, duration, ease, complete, step]: [...Course, step?: ((tween: KitTween) => void) | null]
  ): KitTween {
    return tween(start, end, delay, duration, ease, complete).onUpdate(null, (running) => step?.(running));
  }

  static PlayPos2Anime(
    node: UiObject,
    start: Point,
    end: Point,
    ...[delay = 0, duration = 1, ease = Ease.linear, complete]: Course
  ): KitTween {
    return KitTween.to2(start.x, start.y, end.x, end.y, duration)
      .setDelay(delay)
      .setEase(ease)
      .onUpdate(null, ({ x, y }) => node.setXY(x, y))
      .onComplete(null, () => complete?.());
  }
}

/** The motion that writes one number of an object. */
function motion<Node>(write: (node: Node, value: number) => void) {
  return (node: Node, start: number, end: number, ...course: Course): KitTween =>
    tween(start, end, ...course).onUpdate(null, ({ x }) => write(node, x));
}

function tween(
  start: number,
  end: number,
  ...[delay = 0, duration = 1, ease = Ease.linear, complete]: Course
): KitTween {
  return KitTween.to(start, end, duration)
    .setDelay(delay)
    .setEase(ease)
    .onComplete(null, () => complete?.());
}

const press = (node: UiObject, start: number, end: number): KitTween =>
  KitTween.to2(start, start, end, end, 0.1).setEase(Ease.linear).setTarget(node, ["scaleX", "scaleY"]);
