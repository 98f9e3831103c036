/*
 * Builds a curtain from one hedge picture used twice, mirrored for the right half, and a coin
 * added later so that it lies in front. The three animations join up: the first ends with the
 * halves at 0 and the coin at full size, the second starts and ends with that coin, and the third
 * sets out from the same pose.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, box, fill, picture } from "../art/draw/pen";
import { bush, flower } from "../art/draw/scenery";
import { coin } from "../art/draw/things";
import type { Color } from "../art/palette";

const width = 580;
const height = 1460;
/** How far a closed half reaches over the middle. */
const overlap = 130;
/**
 * Row plus column picks the shade, so bushes side by side or in the same column of the next row
 * differ.
 */
const greens: Color[] = ["#3f9e4b", "#4cab49", "#58b84b"];

/** Half of the curtain: bushes in rows, the lower ones in front. */
const hedge = picture(
  width,
  height,
  fill(box(0, 0, width - overlap, height, 0), greens[0]),
  ...Array.from({ length: 15 }, (_, row) =>
    all(
      ...[0, 1, 2].map((column) =>
        bush(width - 155 - column * 165 - (row % 2) * 45, 70 + row * 106, 1.05, greens[(row + column) % 3]),
      ),
      row % 3 === 1 && flower(width - 330 + (row % 2) * 90, 40 + row * 106, row % 2 ? "honey" : "berry", 1.3),
    ),
  ),
);

/** Hedges close over the screen, a coin spins before them while the game is busy, and they open again. */
function curtain() {
  const rig = new Rig();
  const halves = [-1, 1].map((side) => {
    const bone = rig.bone(side < 0 ? "left" : "right");
    // The picture's middle sits 160 to the side; being 580 wide, it reaches 130 past the centre,
    // and the two halves overlap there.
    rig.part(`hedge ${bone.name}`, bone, hedge, {
      x: side * (width / 2 - overlap),
      scaleX: -side,
      density: 0.5,
    });
    // Moving 620 to the side puts the inner edge of a half 490 away from the centre.
    return { bone, away: side * (width + 40) };
  });
  const sign = rig.bone("coin");
  rig.part("coin", sign, picture(100, 100, coin), { scaleX: 1.9, scaleY: 1.9, density: 1.9 });

  rig.animation("cover", 0.44, (motion) => {
    for (const { bone, away } of halves) {
      motion.move(bone, [
        [0, away, 0, "out"],
        [0.38, 0, 0],
      ]);
    }
    motion.size(sign, [
      [0, 0, 0],
      [0.2, 0, 0, "spring"],
      [0.44, 1, 1],
    ]);
  });
  // Narrowing to 0.06 and back reads as a turn of the coin, and the still stretch from 0.36 to 0.7
  // is a pause before the next. The halves need no keys, because 0 is their closed place.
  rig.animation("hold", 0.7, (motion) => {
    motion.size(sign, [
      [0, 1, 1, "in"],
      [0.18, 0.06, 1, "out"],
      [0.36, 1, 1],
      [0.7, 1, 1],
    ]);
  });
  rig.animation("reveal", 0.42, (motion) => {
    motion.size(sign, [
      [0, 1, 1, "in"],
      [0.12, 0, 0],
    ]);
    for (const { bone, away } of halves) {
      motion.move(bone, [
        [0.06, 0, 0, "in"],
        [0.42, away, 0],
      ]);
    }
  });
  return rig.build("cover,-1,0,0", "hold,0,0,0", "reveal,-1,0,0");
}

export default { "resources/prefab/ui/LoadingMask.skel": curtain() } satisfies SkeletonMap;
