/*
 * Flies one point's picture from a card to a target. SetData places the picture and its light,
 * StartSpawnAnime plays the leap, and the end of that effect starts the flight. On arrival the
 * item hides its picture, plays the landing effect and may go back into the pool it was given.
 * SetData has to come first, as StartSpawnAnime does nothing without the nodes it makes.
 */
import { TimeMgr } from "../../base";
import { Ease, KitTween, type Point, type UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { Adaptive, GetImageUrl, SpineAnimMgr } from "../../ui";

/** So many wait for the next flight. */
const mostWaiting = 16;
/** Milliseconds until the point shows, and the seconds of its way. */
const shows = 200;
const [pause, flight] = [0.05, 0.2];

/** A point that leaps out of a card and flies to the others. */
export class HbPointAniItem {
  isFinish = true;
  private icon: UiLoader | null = null;
  private light: UiObject | null = null;
  private target: Point = { x: 0, y: 0 };
  /**
   * The numbers of both effects are kept so that later flights replay them instead of making new
   * ones, until OnDispose removes them.
   */
  private leaps: number | undefined;
  private lands: number | undefined;

  constructor(private readonly pool: HbPointAniItem[]) {}

  /** Places on the stage. */
  SetData(root: UiComponent, target: Point, start: Point): void {
    this.icon ??= new UiLoader();
    this.light ??= new UiObject();
    for (const node of [this.icon, this.light]) {
      node.touchable = false;
      root.addChild(node);
    }
    const side = Adaptive.GetLowRatioOff();
    this.isFinish = false;
    this.target = { x: target.x + side, y: target.y };
    this.icon.autoSize = true;
    this.icon.url = GetImageUrl("tujian_img_jifeng") ?? "";
    this.icon.setXY(start.x + side - 5, start.y - 9);
    this.light.setXY(start.x + side + 34, start.y + 55);
  }

  StartSpawnAnime(): void {
    if (!this.icon || !this.light) return;
    this.icon.visible = false;
    TimeMgr.once(shows, this, () => {
      if (this.icon) this.icon.visible = true;
    });
    const go = () => this.StartCollectingAnime();
    if (this.leaps === undefined)
      this.leaps = SpineAnimMgr.PlaySpAnim(effectNumbers.pointLeaps, this.light.node, null, go);
    else SpineAnimMgr.Replay(this.leaps, 0, go);
  }

  private StartCollectingAnime(): void {
    const { icon, light, target } = this;
    // When the leap ends the nodes may be gone through OnDispose, or the flight may be over; then
    // no tween is started.
    if (!icon || !light || this.isFinish) return;
    light.setXY(target.x + 30, target.y + 49);
    KitTween.to2(icon.x, icon.y, target.x, target.y, flight)
      .setDelay(pause)
      .setEase(Ease.linear)
      .setTarget(icon, ["x", "y"])
      .onComplete(null, () => this.Arrive(icon, light));
  }

  private Arrive(icon: UiLoader, light: UiObject): void {
    icon.visible = false;
    this.isFinish = true;
    // With 16 already waiting, this item is not kept for another flight.
    if (this.pool.length < mostWaiting) this.pool.push(this);
    if (this.lands === undefined) this.lands = SpineAnimMgr.PlaySpAnim(effectNumbers.pointLands, light.node);
    else SpineAnimMgr.Replay(this.lands);
  }

  /** Its window goes. It makes its parts anew when it flies again. */
  OnDispose(): void {
    // Timer and tween are stopped before the fields are emptied, since killing the tween needs the
    // icon.
    TimeMgr.clearAll(this);
    if (this.icon) KitTween.kill(this.icon);
    SpineAnimMgr.RemoveSp(this.leaps);
    SpineAnimMgr.RemoveSp(this.lands);
    this.leaps = undefined;
    this.lands = undefined;
    this.icon = null;
    this.light = null;
  }
}
