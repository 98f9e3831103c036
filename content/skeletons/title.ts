/*
 * Builds a title on a ribbon from four pieces: ribbon ends, middle band, characters and stars.
 * Each piece puts its bones and parts on the shared rig at once and returns two functions, which
 * title calls while it records the "open" and "stay" animations. The pieces must therefore leave
 * "open" in the pose from which "stay" goes on. The drawing of a single character is exported as
 * well.
 */
import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, picture, solid, stroke, within } from "../art/draw/pen";
import { colors, downward, glow, ink, line, tones } from "../art/palette";
import { star } from "./draw/light";

const cloth = "M4 30Q240-6 476 30V124Q240 88 4 124Z";
const ribbon = picture(
  480,
  134,
  solid(cloth, "tomato", { weight: line.outer, shade: 10, rim: 6 }),
  within(cloth, stroke("M-6 46Q240 10 486 46M-6 110Q240 74 486 110", colors.honey, 4)),
);
const tail = picture(
  150,
  118,
  solid("M4 14L146 4V98L4 112L38 62Z", "#c93446", { weight: line.outer, shade: 9, rim: 5 }),
  stroke("M22 26L146 17M22 99L146 86", colors.honey, 4, 0.8),
);
const fold = picture(40, 40, solid("M2 2H38L2 34Z", "#8d1f3c", { weight: line.outer, shade: 0, rim: 0 }));
const leaf = picture(
  110,
  66,
  solid("M4 40C20 4 72-4 106 18C92 56 44 74 4 40Z", "leaf", { weight: line.outer, shade: 7, rim: 4 }),
  stroke("M10 39C40 38 68 32 98 20", tones("leaf").deep, 3, 0.45),
);

/** One character of a title. */
export const letter = (character: string) => {
  const text = (paint: string) =>
    `<text x="56" y="84" font-size="74" font-weight="900" text-anchor="middle" stroke-linejoin="round" ${paint}>${character}</text>`;
  // Three layers: an ink copy 5 lower as a shadow, the same copy in place as an outline, and the
  // gold filling on top. The 15 wide stroke lies half outside the character, so about 7.5 of
  // outline shows.
  return picture(
    112,
    118,
    downward("gold", ["#fffbd0", 0], ["#ffe45c", 0.5], [colors.honey, 1]),
    `<g transform="translate(0 5)">${text(`fill="${ink}" stroke="${ink}" stroke-width="15"`)}</g>`,
    text(`fill="${ink}" stroke="${ink}" stroke-width="15"`),
    text('fill="url(#gold)"'),
  );
};

/**
 * The strip is clear at both edges and brightest in the middle, so it has no hard border as it
 * passes.
 */
const passingLight = picture(
  130,
  130,
  `<linearGradient id="light"><stop offset="0" stop-color="${glow}" stop-opacity="0"/><stop offset="0.5" stop-color="${glow}" stop-opacity="0.55"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></linearGradient>`,
  `<g transform="translate(42 0) skewX(-18)">${fill("M0 0H88V130H0Z", "url(#light)")}</g>`,
);

/** How one piece of the title comes, and what it does from then on. */
interface Piece {
  open(motion: Motion): void;
  stay(motion: Motion): void;
}

/** A title on a ribbon: it unrolls, its characters drop in, then it stays. */
function title(text: string) {
  const rig = new Rig();
  // The ends come first because they belong behind the band, and the characters and stars after
  // it.
  const pieces = [ends(rig), band(rig), characters(rig, text), stars(rig)];
  rig.animation("open", 1.1, (motion) => {
    for (const piece of pieces) piece.open(motion);
  });
  rig.animation("stay", 4, (motion) => {
    for (const piece of pieces) piece.stay(motion);
  });
  return rig.build("open,-1,0,0", "stay,0,0,0");
}

/** The ends of the ribbon with their leaves, behind its middle. */
function ends(rig: Rig): Piece {
  const sides = [-1, 1].map((side) => {
    // On the left side scaleX is -1, so the positions and movements below are written once, with x
    // pointing outwards on both sides.
    const mirror = rig.bone(`side ${side}`, rig.root, { x: side * 214, y: 20, scaleX: side });
    const leaves = [-34, 4].map((rotation, index) => {
      const bone = rig.bone(`leaf ${side} ${index}`, mirror, { x: -12, y: -40, rotation });
      rig.part(`leaf ${side} ${index}`, bone, leaf, { x: 62 });
      return bone;
    });
    const end = rig.bone(`tail ${side}`, mirror);
    rig.part(`tail ${side}`, end, tail, { x: 44, y: 12, scaleX: -1 });
    return { end, leaves };
  });
  return {
    open(motion) {
      for (const { end, leaves } of sides) {
        // The tail starts 200 further in, 14 from the center, waits near the middle while the band
        // opens, then slides out 10 too far and settles.
        motion.move(end, [
          [0, -200, 0],
          [0.12, -120, 0, "out"],
          [0.36, 10, 0, "soft"],
          [0.48, 0, 0],
        ]);
        // The leaves sprout at 0.34, when the tail has nearly reached its place.
        for (const bone of leaves) appear(motion, bone, 0.34);
      }
    },
    stay(motion) {
      for (const { end, leaves } of sides) {
        motion.rock(end, 1.5, 2);
        for (const [index, bone] of leaves.entries()) motion.rock(bone, 3, 2, index * 0.2);
      }
    },
  };
}

function band(rig: Rig): Piece {
  const bone = rig.bone("band");
  for (const side of [-1, 1]) rig.part(`fold ${side}`, bone, fold, { x: side * 218, y: 74, scaleX: -side });
  rig.part("ribbon", bone, ribbon);
  const passing = rig.bone("passing light", bone);
  // Seven points along the curved top of the cloth, from (-234, -37) over (0, -55) to (234, -37).
  // They have to follow the curve in cloth if that is redrawn.
  const upperEdge = [-3, -2, -1, 0, 1, 2, 3].map((step) => [step * 78, step * step * 2 - 55] as const);
  // The two lower corners close the outline, going on clockwise from the top edge. The passing
  // light shows only inside it. Their height of 41 is near the highest point of the cloth's lower
  // edge, so the light does not spill out below the middle.
  rig.within("edge", bone, [...upperEdge, [234, 41], [-234, 41]], () =>
    rig.part("passing light", passing, passingLight),
  );
  return {
    open(motion) {
      motion.size(bone, [
        [0, 0.1, 0.6, "out"],
        [0.2, 1.08, 0.94, "soft"],
        [0.34, 1, 1],
      ]);
      // Parks the light outside the outline while the ribbon opens; without this key it would rest
      // in full view at the center. It is 130 wide, so at -330 it ends at -265, left of the edge
      // at -234.
      motion.move(passing, [[0, -330, 0]]);
    },
    stay(motion) {
      // The light crosses between 0.6 and 1.5 and then waits unseen on the right, so the jump back
      // to the left is not noticed when the animation repeats.
      motion.move(passing, [
        [0, -330, 0],
        [0.6, -330, 0, "soft"],
        [1.5, 330, 0],
      ]);
    },
  };
}

function characters(rig: Rig, text: string): Piece {
  const letters = [...text].map((character, index, { length }) => {
    // Counts from the middle of the text, so the arch is even on both sides. Four characters get
    // -1.5, -0.5, 0.5 and 1.5; the first then stands at x -135, y -1.25, turned by -3.6 degrees.
    // An empty text gives no letters, and the piece does nothing.
    const place = index - (length - 1) / 2;
    const arch = { x: place * 90, y: place * place * 3 - 8, rotation: place * 2.4 };
    const bone = rig.bone(`letter ${index}`, rig.root, arch);
    return { bone, part: rig.part(`letter ${index}`, bone, letter(character)) };
  });
  return {
    open(motion) {
      for (const [index, { bone, part }] of letters.entries()) {
        // The last key of a letter comes 0.38 after its start. The sixth ends at 0.67 + 0.38 =
        // 1.05, while a seventh would end at 1.14, past the 1.1 seconds of "open".
        const start = 0.22 + index * 0.09;
        motion.fade(part, [
          [0, 0],
          [start, 0],
          [start + 0.06, 1],
        ]);
        motion.move(bone, [
          [0, 0, -70],
          [start, 0, -70, "in"],
          [start + 0.16, 0, 0],
        ]);
        // The letter stretches while it falls, is squashed just after it lands at start + 0.16,
        // and then settles in two smaller swings.
        motion.size(bone, [
          [0, 1.3, 1.3],
          [start + 0.12, 1, 1.1],
          [start + 0.18, 1.18, 0.82, "soft"],
          [start + 0.28, 0.95, 1.07, "soft"],
          [start + 0.38, 1, 1],
        ]);
      }
    },
    stay() {},
  };
}

function stars(rig: Rig): Piece {
  // The middle star comes first, then the left, then the right. The latest is done at 0.74 + 0.3 =
  // 1.04, still within "open".
  const places = [
    { x: -206, y: -62, size: 50, start: 0.66 },
    { x: 0, y: -84, size: 66, start: 0.54 },
    { x: 206, y: -62, size: 50, start: 0.74 },
  ].map(({ x, y, size, start }, index) => {
    const bone = rig.bone(`star ${index}`, rig.root, { x, y });
    rig.part(`star ${index}`, bone, star(size));
    return { bone, start };
  });
  return {
    open(motion) {
      for (const { bone, start } of places) {
        appear(motion, bone, start);
        // The turn takes the same 0.3 seconds as the growth in appear, so a star stops turning as
        // it reaches full size.
        motion.turn(bone, [
          [start, -90, "out"],
          [start + 0.3, 0],
        ]);
      }
    },
    stay(motion) {
      for (const [index, { bone }] of places.entries()) motion.rock(bone, 7, 2, index * 0.25);
    },
  };
}

/** From nothing to its full size, a little past it and back. */
function appear(motion: Motion, bone: Bone, start: number): void {
  // The key at 0 keeps the bone hidden until its start; without it the piece would be seen at full
  // size beforehand. The start has to be later than 0 and at least 0.3 before the end of the
  // animation.
  motion.size(bone, [
    [0, 0, 0],
    [start, 0, 0, "spring"],
    [start + 0.3, 1, 1],
  ]);
}

/** Without characters of its own: the window writes on it. */
export default { "resources/animation/award/ribbon.skel": title("") } satisfies SkeletonMap;
