import { ColorFilter, Node2D, Sprite } from "../../src/engine";

const size = 100;

function square(colour: string, side = size, at = 0): Sprite {
  const sprite = new Sprite();
  sprite.size(side, side).pos(at, at);
  sprite.graphics.drawRect(0, 0, side, side, colour);
  return sprite;
}

/** Cut to a smaller square in its middle, or at another place. */
function masked(colour: string, side = 60, at = 20): Sprite {
  const sprite = square(colour);
  sprite.mask = sprite.addChild(square("#ffffff", side, at));
  return sprite;
}

function tinted(colour: string, ...children: Node2D[]): Node2D {
  const node = new Node2D();
  const filter = new ColorFilter();
  filter.tint = colour;
  node.filters = [filter];
  for (const child of children) node.addChild(child);
  return node;
}

function within(outer: Node2D, inner: Node2D): Node2D {
  outer.addChild(inner);
  return outer;
}

function faded(node: Node2D): Node2D {
  node.alpha = 0.5;
  return node;
}

/** What has gone wrong unseen before: each case, and the colour that its middle must have on black. */
const cases: Record<string, { colour: string; make: () => Node2D }> = {
  maskPlain: { colour: "#ff0000", make: () => masked("#ff0000") },
  maskFaded: { colour: "#800000", make: () => faded(masked("#ff0000")) },
  maskInFaded: { colour: "#800000", make: () => within(faded(new Node2D()), masked("#ff0000")) },
  maskInMask: { colour: "#00ff00", make: () => within(masked("#ff0000"), masked("#00ff00", 60, 40)) },
  maskInFilter: { colour: "#ffff00", make: () => tinted("#ffff00", masked("#ffffff")) },
  filterInMask: {
    colour: "#00ffff",
    make: () => within(masked("#ff0000"), tinted("#00ffff", square("#ffffff"))),
  },
  filterInFilter: { colour: "#00ff00", make: () => tinted("#ffff00", tinted("#00ffff", square("#ffffff"))) },
  maskDeep: {
    colour: "#0000ff",
    make: () => within(masked("#ff0000"), within(masked("#00ff00", 70, 10), masked("#0000ff", 30, 35))),
  },
};

/** All cases on black, each in a square that tells the colour. */
export function showMasks(holder: Node2D): void {
  for (const [index, [name, { colour, make }]] of Object.entries(cases).entries()) {
    const ground = holder.addChild(square("#000000", 140));
    ground.name = name;
    ground.uiObject = { text: colour };
    ground.pos((index % 4) * 170 + 40, Math.floor(index / 4) * 170 + 40);
    ground.addChild(make()).pos(20, 20);
  }
}
