import { expect, test, vi } from "vitest";
import { CloneGraphics, DrawList } from "./drawlist";
import { DrawView } from "./drawview";
import { Texture } from "./texture";

const picture = Texture.blank(40, 20, { borders: [5, 10, 5, 10] });

/** Left, top, right and bottom edge of every call. */
function edges(list: DrawList): number[][] {
  return list.calls.slice(0, list.callCount).map(({ vertexStart, vertexCount }) => {
    const points = list.vertices.subarray(vertexStart * 2, (vertexStart + vertexCount) * 2);
    const xs = points.filter((_, i) => i % 2 === 0);
    const ys = points.filter((_, i) => i % 2 === 1);
    return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  });
}

test.each<[string, (list: DrawList) => void, number[][]]>([
  ["an image at its own size", (list) => list.drawImage(picture, 3, 4), [[3, 4, 43, 24]]],
  [
    "an image repeated, the last one cut",
    (list) => list.fillImage(picture, 0, 0, 50, 20),
    [
      [0, 0, 40, 20],
      [40, 0, 50, 20],
    ],
  ],
  [
    "nine slices, of which the middle ones are gone when the borders fill the width",
    (list) => list.drawNineSlice(picture, 10, 30),
    [
      [0, 0, 5, 5],
      [5, 0, 10, 5],
      [0, 5, 5, 25],
      [5, 5, 10, 25],
      [0, 25, 5, 30],
      [5, 25, 10, 30],
    ],
  ],
])("draws %s", (_name, draw, expected) => {
  const list = new DrawList();
  draw(list);
  expect(edges(list)).toEqual(expected);
});

const triangle = [
  new Float32Array([0, 0, 10, 0, 0, 10]),
  new Float32Array(6),
  new Uint16Array([0, 1, 2]),
] as const;

test("triangles follow their matrix, moved by x and y, and the list's next call does not touch them", () => {
  const list = new DrawList();
  list.drawTriangles(picture, 1, 2, ...triangle, { a: 2, b: 0, c: 0, d: -1, tx: 100, ty: 50 });
  list.drawTriangles(picture, 0, 0, ...triangle, null, 0.5, "add", 0x80ffffff);
  list.drawTriangles(null, 0, 0, ...triangle);
  expect(edges(list)).toEqual([
    [101, 42, 121, 52],
    [0, 0, 10, 10],
  ]);
  expect(list.calls[1]).toMatchObject({ blend: "add", colour: 0x40ffffff });
  expect(new DrawView(list).containsPoint({ x: 9, y: 9 })).toBe(false);
  expect(new DrawView(list).containsPoint({ x: 3, y: 3 })).toBe(true);
});

test("redrawing the same shapes at other places keeps the structure; another count or blend does not", () => {
  const list = new DrawList();
  const redraw = (x: number, blend: string | null = null) => {
    list.clear();
    list.drawTriangles(picture, x, 0, ...triangle, null, 1, blend);
    return list.structure;
  };
  const first = redraw(0);
  expect(redraw(5)).toBe(first);
  expect(redraw(5, "add")).toBeGreaterThan(first);
});

test("a copying list hands triangles on after its own and clears before its own", () => {
  const list = new CloneGraphics();
  const seen: [string, number][] = [];
  list.drawTrianglesHandler = () => seen.push(["triangles", list.callCount]);
  list.clearHandler = () => seen.push(["clear", list.callCount]);
  list.drawTriangles(picture, 0, 0, ...triangle);
  list.clear();
  expect(seen).toEqual([
    ["triangles", 1],
    ["clear", 1],
  ]);
});

test("everybody who shows a list hears of a change, once until they have drawn it", () => {
  const list = new DrawList();
  const viewers = [{ listChanged: vi.fn() }, { listChanged: vi.fn() }];
  for (const viewer of viewers) list.addViewer(viewer);
  list.drawImage(picture);
  list.drawImage(picture);
  list.seen();
  list.clear();
  for (const { listChanged } of viewers) expect(listChanged).toHaveBeenCalledTimes(2);
});
