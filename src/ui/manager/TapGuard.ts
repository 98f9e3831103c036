import { Events, engineTimer, Node2D, type PointerEvent2D, stage, type UiComponent } from "../../engine";

/** Milliseconds from a tap on, in which a second one is taken for a part of it. */
const quick = 300;
/** How far from the first a second one may land. */
const reach = 60;

/**
 * A finger that taps twice on what closes a window would press what lay below. So for a moment a pad lies there in the
 * window's stead. Windows that open meanwhile stand before it. One that goes because the player taps elsewhere leaves
 * none.
 */
export class TapGuard {
  private readonly pad = new Node2D().size(2 * reach, 2 * reach);
  private last: PointerEvent2D | null = null;
  private time = 0;

  constructor() {
    this.pad.name = "TapGuard";
  }

  OnInit(): void {
    stage.on(Events.Up, this, this.Released);
  }

  private Released(pointer: PointerEvent2D): void {
    this.last = pointer;
    this.time = engineTimer.currTimer;
  }

  /** To be told of each window that closes, before it does. */
  Closes(window: UiComponent | null): void {
    const rest = this.time + quick - engineTimer.currTimer;
    const layer = window?.node.parent;
    if (!layer || !this.last || rest <= 0) return;
    const { target, stageX, stageY } = this.last;
    let node: Node2D | null = target;
    while (node && node !== window.node) node = node.parent;
    if (!node) return;
    const { x, y } = layer.globalToLocal({ x: stageX, y: stageY });
    this.pad.removeSelf();
    layer.addChildAt(this.pad.pos(x - reach, y - reach), layer.getChildIndex(window.node));
    engineTimer.once(rest, this, this.Open);
  }

  private Open(): void {
    this.pad.removeSelf();
  }
}
