import type { Motion, Part, Rig } from "../../../tools/skeleton";
import * as garden from "../draw/garden";
import * as props from "./props";

/** A stage is drawn 1100 wide and 1900 high about its middle, which fills every screen. */
export const width = 1100;

/** An even ground, stretched from one height to another. */
export function stretch(rig: Rig, name: string, art: typeof props.day, top: number, bottom: number): Part {
  const scaleY = (bottom - top) / art.height;
  return rig.part(name, rig.root, art, {
    y: (top + bottom) / 2,
    scaleX: width / art.width,
    scaleY,
  });
}

/** Sky and hills of the morning; the horizon lies at `y`. Stages slide by in one row, so their skies are alike. */
export function outside(rig: Rig, y: number): void {
  stretch(rig, "day", props.day, -960, 40);
  rig.part("far hills", rig.root, garden.farHills, { y: y - 60, scaleX: 1.06, density: 0.5 });
  rig.part("near hill", rig.root, garden.nearHill, { y: y + 80, scaleX: 1.06, density: 0.5 });
}

export const lawn = (rig: Rig, y: number): Part =>
  rig.part("lawn", rig.root, props.lawn, {
    y: y + 500,
    scaleX: 1.06,
    scaleY: 1.25,
    density: 0.5,
  });

/** Between the player and the stage: bushes in the lower corners, and a few flowers. */
export function foreground(rig: Rig): void {
  const flowers = [
    ["berry", -322, 572, 1],
    ["honey", -250, 618, 0.8],
    ["sky", 250, 600, 0.85],
    ["berry", 330, 566, 1.05],
  ] as const;
  for (const [color, x, y, size] of flowers)
    rig.part(`flower ${x}`, rig.root, garden.flowers[color], { x, y, scaleX: size, scaleY: size });
  for (const side of [-1, 1])
    rig.part(`bush ${side}`, rig.root, garden.bush, {
      x: side * 400,
      y: 716,
      scaleX: -side * 1.5,
      scaleY: 1.5,
    });
}

/** Clouds that drift by while the stage is seen. */
export function drift(rig: Rig, places: readonly (readonly [x: number, y: number, size: number])[]) {
  const bones = places.map(([x, y, size], index) => {
    const bone = rig.bone(`cloud ${index}`, rig.root, { x, y });
    rig.part(`cloud ${index}`, bone, garden.cloud, { scaleX: size, scaleY: size, density: 0.7 });
    return bone;
  });
  return (motion: Motion) => {
    for (const [index, bone] of bones.entries())
      motion.move(bone, [
        [0, 0, 0],
        [motion.seconds, 26 + 14 * (index % 3), 0],
      ]);
  };
}
