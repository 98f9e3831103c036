import { Events, engineTimer, hitNode, Node2D, type PointerEvent2D, stage } from "../../engine";

/** Milliseconds from a tap on, in which a second one is taken for a part of it. */
const quick = 450;
/** How far from the first a second one may land. */
const reach = 60;

/**
 * The second tap of a quick pair would press what the first has brought there: a window that has opened, or what lay
 * below one that has closed. So for a moment a pad lies over it. Each finger has its own.
 */
export function guardTaps(layers: Node2D): void {
  stage.on(Events.Up, layers, ({ target, stageX, stageY }: PointerEvent2D) => {
    const tapped = windowOf(target, layers);
    if (tapped) lay(new Pad(layers, tapped, stageX, stageY));
  });
}

/** For what came by itself: a finger that is on its way meant what lay there before. */
export function holdTaps(): void {
  lay(new Node2D().size(stage.width, stage.height));
}

function lay(pad: Node2D): void {
  pad.name = "TapGuard";
  stage.addChild(pad);
  engineTimer.once(quick, pad, () => pad.destroy());
}

/** Takes taps as soon as another window lies there: a press may come before the next frame. */
class Pad extends Node2D {
  private isNeeded = false;

  constructor(
    private readonly layers: Node2D,
    private readonly tapped: Node2D,
    private readonly tapX: number,
    private readonly tapY: number,
  ) {
    super();
    this.size(2 * reach, 2 * reach).pos(tapX - reach, tapY - reach);
  }

  override showsAt(): boolean {
    const { layers, tapped, tapX, tapY } = this;
    this.isNeeded ||= windowOf(hitNode(layers, tapX, tapY), layers) !== tapped;
    return this.isNeeded;
  }
}

/** Null for what stands in no layer of the windows, as all of a battle. */
function windowOf(target: Node2D | null, layers: Node2D): Node2D | null {
  let node = target;
  while (node && node.parent?.parent !== layers) node = node.parent;
  return node;
}
