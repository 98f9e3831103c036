import { Ease, KitTween, type UiComponent, type UiLoader, type UiObject } from "../../../engine";

/** How far the island rises and sinks, and the seconds that it takes. */
const float = { way: 8, time: 3 };
/** The old island slides out on one side, the new one in from the other. */
const slide = { way: 640, time: 0.35 };
/** From above the screen; then it gives way for a moment, and stands. */
const drop = { way: 760, time: 0.32, squash: [1.14, 0.8], settles: 0.42 } as const;

/** Moves the parts from where they stand: their own places are the layout's, and may change meanwhile. */
function carry(tween: KitTween, axis: "x" | "y", parts: readonly UiObject[]): KitTween {
  let before = 0;
  return tween.onUpdate(null, ({ x }) => {
    for (const part of parts) part[axis] += x - before;
    before = x;
  });
}

/** The picture of a chapter with the air over it. */
export class Island {
  private readonly floating: KitTween;
  private moving: KitTween[] = [];

  constructor(
    private readonly picture: UiLoader,
    private readonly air: UiComponent,
    /** Shows the last island on its way out. */
    private readonly last: UiLoader,
  ) {
    this.floating = carry(
      KitTween.to(0, float.way, float.time).setEase(Ease.quadInOut).setRepeat(-1, true),
      "y",
      [picture, air],
    );
  }

  Show(url: string): void {
    this.Settle();
    this.picture.url = url;
  }

  /** To the chapter before (-1) or after (1). */
  Slide(url: string, side: number): void {
    this.leave(-side);
    this.picture.url = url;
    const coming = KitTween.to(side * slide.way, 0, slide.time).setEase(Ease.quadOut);
    this.moving.push(carry(coming, "x", [this.picture, this.air]));
  }

  /** Out of the sky, in the place of the last one. */
  Drop(url: string, landed: () => void): void {
    this.leave(-1);
    this.picture.url = url;
    const { way, time, squash, settles } = drop;
    const falling = KitTween.to(-way, 0, time).setEase(Ease.quadIn);
    const [wide, flat] = squash;
    const standing = KitTween.to2(wide, flat, 1, 1, settles)
      .setDelay(time)
      .setEase(Ease.backOut)
      .setTarget(this.picture, ["scaleX", "scaleY"]);
    this.moving.push(carry(falling, "y", [this.picture, this.air]).onComplete(null, landed), standing);
  }

  /** Whatever moves is where it was going. */
  Settle(): void {
    for (const tween of this.moving.splice(0)) tween.kill(true);
  }

  SetPaused(paused: boolean): void {
    this.floating.setPaused(paused);
  }

  Dispose(): void {
    for (const tween of [this.floating, ...this.moving.splice(0)]) tween.kill();
  }

  private leave(side: number): void {
    this.Settle();
    const { last, picture } = this;
    last.url = picture.url;
    last.color = picture.color;
    last.setXY(picture.x, picture.y);
    last.visible = true;
    const leaving = KitTween.to(0, side * slide.way, slide.time).setEase(Ease.quadIn);
    this.moving.push(
      carry(leaving, "x", [last]).onComplete(null, () => {
        last.visible = false;
      }),
    );
  }
}
