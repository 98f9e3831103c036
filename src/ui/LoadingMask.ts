import { glog, LoadType, ResMgr } from "../base";
import { Events, engineTimer, guard, Node2D, SkeletonNode, stage } from "../engine";

type Callback = (() => void) | null;

/** The curtain's animations, in their order. */
type Step = "cover" | "hold" | "reveal";

const file = "resources/prefab/ui/LoadingMask.skel";
const never = Number.POSITIVE_INFINITY;

/** The curtain behind which scenes change: it closes over the screen, holds while something loads, and opens again. */
export class LoadingMask {
  private static curtain: SkeletonNode | null = null;
  /** What plays; nothing while it is away. */
  private static step: Step | null = null;
  /** When the curtain may open, in milliseconds of the engine's clock. */
  private static closeTime = never;
  /** Before that it stays closed, whoever would open it. */
  private static keptUntil = 0;
  private static covered: Callback = null;
  private static closed: Callback = null;

  static get isUp(): boolean {
    return this.step !== null;
  }

  /** `covered` runs once the screen is covered; a negative delay leaves the curtain closed until `Close`. */
  static Start(
    urls: readonly string[] | null,
    loaded: ((success: boolean) => void) | null,
    covered: Callback,
    closed: Callback,
    delay = 0,
  ): void {
    this.curtain ??= this.make();
    stage.addChild(this.curtain.parent!);
    this.fit();
    this.closeTime = never;
    this.keptUntil = 0;
    this.covered = covered;
    this.closed = null;
    if (this.step === "hold") covered?.();
    else if (this.step !== "cover") this.play("cover");

    if (!urls) {
      if (loaded) glog.Error("加载回调无法执行");
      this.Close(delay, closed);
      return;
    }
    // Who gives no handler closes the curtain later.
    const finish = (success: boolean) => {
      if (!loaded) return;
      guard(null, loaded, [success]);
      this.Close(delay, closed);
    };
    ResMgr.LoadAsset(urls, LoadType.EngineLoad, finish, null, true, () => finish(false));
  }

  /** Nothing happens while it is away. Several may find that it can open: whoever waits for it is told. */
  static Close(delay = 0, closed: Callback = null): void {
    if (delay < 0 || !this.step) return;
    this.closed = closed ?? this.closed;
    this.closeTime = Math.max(this.keptUntil, engineTimer.currTimer + delay);
    if (this.step === "hold") this.next();
  }

  /** The curtain waits for one window, whatever else is ready: until `Release`, or for so many milliseconds. */
  static Keep(latest: number): void {
    this.keptUntil = engineTimer.currTimer + latest;
  }

  static Release(): void {
    this.keptUntil = 0;
  }

  /** Puts the curtain behind this layer of windows. */
  static GoBehind(layer: Node2D): void {
    const curtain = this.curtain?.parent;
    const layers = layer.parent!;
    if (this.isUp && curtain!.parent !== layers) layers.addChildAt(curtain!, layers.getChildIndex(layer));
  }

  private static make(): SkeletonNode {
    const curtain = new SkeletonNode();
    curtain.source = file;
    curtain.on(Events.Stopped, this, this.next);
    curtain.on(Events.Complete, this, this.next);
    stage.on(Events.Resize, this, this.fit);
    // As large as the screen, to keep taps from what is behind.
    return new Node2D().addChild(curtain);
  }

  private static fit(): void {
    const { width, height, designWidth, designHeight } = stage;
    const scale = Math.max(width / designWidth, height / designHeight);
    this.curtain!.parent!.size(width, height);
    this.curtain!.pos(width / 2, height / 2).scale(scale, scale);
  }

  private static play(step: Step): void {
    this.step = step;
    this.curtain!.play(step, step === "hold");
  }

  /** An animation has ended, or a pass of it. */
  private static next(): void {
    if (this.step === "reveal") {
      this.leave();
      return;
    }
    if (this.step === "cover") {
      this.play("hold");
      if (this.covered) guard(null, this.covered);
    }
    if (this.step === "hold" && engineTimer.currTimer >= this.closeTime) this.play("reveal");
  }

  private static leave(): void {
    const { closed } = this;
    this.step = null;
    this.closed = null;
    this.curtain!.parent!.removeSelf();
    closed?.();
  }
}
