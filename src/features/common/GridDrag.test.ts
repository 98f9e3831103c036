import { afterEach, beforeEach, expect, it } from "vitest";
import { stage, touch, UiComponent, UiObject } from "../../engine";
import { frames } from "../../ui/fixture";
import { GridDrag, GridDragKind } from "./GridDrag";

const pitch = 200;
const columns = 3;
let drags: Icon[] = [];
let told: unknown[][] = [];
const listeners = stage.listenerCount;

/** The cell in the lower right corner takes nobody. */
class Icon extends GridDrag {
  CanExChange(column: number, row: number): boolean {
    return column < 2 || row < 1;
  }
  GetGridGrid(column: number, row: number): GridDrag {
    return drags[row * columns + column];
  }
}

beforeEach(() => {
  told = [];
  const grid = new UiComponent();
  stage.addChild(grid.node);
  drags = Array.from({ length: 6 }, (_, index) => {
    const [col, row] = [index % columns, Math.floor(index / columns)];
    const holder = grid.addChild(new UiComponent());
    holder.setXY(col * pitch, row * pitch);
    const icon = holder.addChild(new UiObject());
    icon.setSize(100, 100);
    const drag = new Icon();
    Object.assign(drag, {
      index,
      col,
      row,
      maxColumn: columns,
      maxRow: 2,
      gridSizeX: pitch,
      gridSizeY: pitch,
    });
    drag.SetDragDelegate((...what) => told.push(what));
    drag.Init(icon);
    return drag;
  });
});
afterEach(() => {
  for (const drag of drags) drag.Clear();
  expect(stage.listenerCount).toBe(listeners);
});

/** From the middle of a cell's icon. */
function drag(index: number, x: number, y: number): void {
  const start = { x: (index % columns) * pitch + 50, y: Math.floor(index / columns) * pitch + 50 };
  touch("down", start);
  touch("move", { x: start.x + x, y: start.y + y });
}
const drop = () => touch("up", { x: stage.mouseX, y: stage.mouseY });

const { START, CLICK, EXCHANGE, END, INVALID } = GridDragKind;

it.each<[string, number, number, number, unknown[][]]>([
  ["a tap", 1, 1, 0, [[CLICK, 1]]],
  ["less than half a cell", 0, 40, 0, [[START], [INVALID]]],
  ["half a cell to the right", 0, 100, 0, [[START], [EXCHANGE, [0, 1]], [END]]],
  ["half a cell to the left", 1, -100, 0, [[START], [INVALID]]],
  ["two rows and columns away", 0, 190, 210, [[START], [EXCHANGE, [0, 4]], [END]]],
  ["a cell that takes nobody", 4, 200, 0, [[START], [INVALID]]],
  ["out of the grid", 2, 200, 0, [[START], [INVALID]]],
])("understands %s", async (_name, index, x, y, kinds) => {
  drag(index, x, y);
  drop();
  await frames(20);
  expect(told).toEqual(kinds);
  expect(drags.every(({ com }) => com.x === 0 && com.y === 0)).toBe(true);
});

it("follows the finger at once, along the edge where the grid ends", () => {
  drag(2, 60, 30);
  expect([drags[2].com.x, drags[2].com.y]).toEqual([60, 30]);
  touch("move", { x: 2 * pitch + 50 + 130, y: 50 + 70 });
  expect([drags[2].com.x, drags[2].com.y]).toEqual([60, 70]);
  touch("move", { x: 2 * pitch + 50 + 130, y: 50 - 130 });
  expect([drags[2].com.x, drags[2].com.y]).toEqual([60, 70]);
  drop();
});

it("takes no tap from an icon that is caught on its way home", async () => {
  drag(0, 90, 0);
  drop();
  await frames(3);
  touch("down", { x: 50 + drags[0].com.x, y: 50 });
  drop();
  expect(told.filter(([kind]) => kind === CLICK)).toEqual([]);
});
