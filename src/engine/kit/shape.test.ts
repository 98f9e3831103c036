/*
 * Checks by coverage what `pictureShape` builds: `measure` reduces a shape to its rounded area and
 * the box round its vertices, so those expectations do not depend on how the triangles are split.
 * Nine-slicing, tiling and mirroring also look into the raw arrays, where the cuts and image
 * shares show. The cases spread one shared picture and override what they need.
 */
import { describe, expect, it } from "vitest";
import type { FillMethod } from "../../shared/layout/format";
import { type Picture, pictureShape, type Shape } from "./shape";

/**
 * Neither side is a multiple of 40, so tiling has to cut on both axes: columns of 40, 40 and 20,
 * rows of 40 and 10.
 */
const image: Picture = { width: 100, height: 50, sourceWidth: 40, sourceHeight: 40 };

/** Area of all triangles, and the corners of the box that they span. */
function measure({ vertices, indices }: Shape) {
  const at = (i: number) => [vertices[indices[i] * 2], vertices[indices[i] * 2 + 1]];
  let area = 0;
  for (let i = 0; i < indices.length; i += 3) {
    const [[ax, ay], [bx, by], [cx, cy]] = [at(i), at(i + 1), at(i + 2)];
    // Half the cross product of two edges; without `abs`, triangles of opposite winding would
    // cancel out.
    area += Math.abs((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)) / 2;
  }
  const xs = vertices.filter((_, i) => i % 2 === 0);
  const ys = vertices.filter((_, i) => i % 2 === 1);
  // Rounding hides Float32 and sine errors. Adding 0 turns -0 into 0, which `toEqual` tells apart.
  return {
    area: Math.round(area),
    box: [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)].map((at) => Math.round(at) + 0),
  };
}

describe("pictureShape", () => {
  it("keeps the borders of a nine-slice picture and shrinks them where they do not fit", () => {
    const borders = [10, 10, 10, 10] as const;
    const columns = ({ vertices }: Shape) => [...new Set(vertices.filter((_, i) => i % 2 === 0))];
    expect(columns(pictureShape({ ...image, borders }))).toEqual([0, 10, 90, 100]);
    // Borders of 10 + 10 in a width of 10 shrink by 0.5, so both end at 5 and the empty middle
    // column is skipped.
    expect(columns(pictureShape({ ...image, borders, width: 10 }))).toEqual([0, 5, 10]);
  });

  it("repeats a tile at its own size and cuts the last one", () => {
    const shape = pictureShape({ ...image, tile: true });
    expect(shape.indices.length / 6).toBe(6);
    expect(measure(shape).area).toBe(5000);
    expect(Math.max(...shape.uvs)).toBe(1);
  });

  it("mirrors the picture, not the filled part", () => {
    const fill = { method: "horizontal" } as const;
    const shape = pictureShape({ ...image, flipX: true, fill, amount: 0.25 });
    expect(measure(shape).box).toEqual([0, 0, 25, 50]);
    // The flipped span runs from 1 to 0 over 100; its first 25 end at 0.75.
    expect([...shape.uvs].filter((_, i) => i % 2 === 0)).toEqual([1, 0.75, 0.75, 1]);
  });

  it.each<[FillMethod, number, boolean, number, number[]]>([
    ["horizontal", 0, true, 0.5, [0, 0, 50, 50]],
    ["horizontal", 1, true, 0.5, [50, 0, 100, 50]],
    ["vertical", 1, true, 0.5, [0, 25, 100, 50]],
    ["radial180", 0, true, 0.5, [50, 0, 100, 50]],
    ["radial180", 0, false, 0.5, [0, 0, 50, 50]],
    ["radial180", 2, true, 0.5, [0, 0, 100, 25]],
    ["radial360", 0, true, 0.5, [50, 0, 100, 50]],
    ["radial360", 0, false, 0.5, [0, 0, 50, 50]],
    ["radial360", 3, true, 0.5, [0, 25, 100, 50]],
    ["radial360", 1, true, 0.25, [0, 25, 50, 50]],
  ])("fills %s from %i, clockwise %s, by %f", (method, origin, clockwise, amount, box) => {
    const shape = measure(pictureShape({ ...image, fill: { method, origin, clockwise }, amount }));
    expect(shape.box).toEqual(box);
    // Holds for sectors only at such symmetric shares: they grow by angle, not by area.
    expect(shape.area).toBe(5000 * amount);
  });

  it("fills a quarter from each corner up to the whole box", () => {
    for (let origin = 0; origin < 4; origin++) {
      const fill = { method: "radial90", origin } as const;
      const areas = [0, 0.3, 0.999, 1].map(
        (amount) => measure(pictureShape({ ...image, fill, amount })).area,
      );
      expect(areas[0]).toBe(0);
      expect(areas[1]).toBeGreaterThan(500);
      // The range is wide because the box is not square: 0.3 covers about 637 from the top right
      // but 2547 from the top left.
      expect(areas[1]).toBeLessThan(4500);
      expect(areas[2]).toBeGreaterThan(4980);
      expect(areas[3]).toBe(5000);
    }
  });
});
