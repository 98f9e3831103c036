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
  stage.on(Events.Up, layers, ({ target, stageX: x, stageY: y }: PointerEvent2D) => {
    const tapped = windowOf(target, layers);
    if (!tapped) return;
    const pad = new Node2D().size(2 * reach, 2 * reach).pos(x - reach, y - reach);
    pad.name = "TapGuard";
    const look = () => {
      if (!pad.parent && windowOf(hitNode(stage, x, y), layers) !== tapped) stage.addChild(pad);
    };
    stage.on(Events.Click, pad, look);
    engineTimer.frameLoop(1, pad, look);
    engineTimer.once(quick, pad, () => {
      stage.off(Events.Click, pad);
      engineTimer.clearAll(pad);
      pad.destroy();
    });
  });
}

/** For what came by itself: a finger that is on its way meant what lay there before. */
export function holdTaps(): void {
  const pad = new Node2D().size(stage.width, stage.height);
  pad.name = "TapGuard";
  stage.addChild(pad);
  engineTimer.once(quick, pad, () => pad.destroy());
}

/** Null for what stands in no layer of the windows, as all of a battle. */
function windowOf(target: Node2D | null, layers: Node2D): Node2D | null {
  let node = target;
  while (node && node.parent?.parent !== layers) node = node.parent;
  return node;
}
