/*
 * Turns each entry of a table of looks into a skeleton of its own. A look goes into a Commander,
 * which inherits its joints and its idle motion and adds four gestures as lists of timed keys. The
 * function at the end sets the length of each animation and calls the gesture that fills it, and
 * the export maps file paths to the results.
 */
import { type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import * as gear from "../art/draw/gear";
import * as hats from "../art/draw/hats";
import { all, at, fill, stroke } from "../art/draw/pen";
import { glow, ink } from "../art/palette";
import { BeanFigure } from "./draw/figure";

/**
 * Read from the constructor's third parameter, so the table below is checked against what
 * BeanFigure accepts. This is the class from draw/figure, not the one of the same name in
 * draw/bean.
 */
type Look = ConstructorParameters<typeof BeanFigure>[2];

/**
 * The same path is drawn twice: the fill covers the inner half of the ink stroke, and the outer
 * half remains as an outline.
 */
const moustache = at(
  134,
  166,
  all(
    stroke("M0-2C-10-12-26-8-34 4C-22 6-8 6 0 0C8 6 22 6 34 4C26-8 10-12 0-2Z", ink, 7),
    fill("M0-2C-10-12-26-8-34 4C-22 6-8 6 0 0C8 6 22 6 34 4C26-8 10-12 0-2Z", glow),
  ),
);

/**
 * The keys become file names: look 1 ends up as commander/1.skel, so renumbering an entry changes
 * its path.
 */
const looks: Record<number, Look> = {
  /** The old gardener. */
  1: {
    shape: "kidney",
    color: "#d9a066",
    eyes: "round",
    mouth: "smile",
    hat: hats.straw("leaf"),
    right: gear.wateringCan(),
    wear: all(gear.scarf("leaf"), moustache),
  },
  /** The pumpkin gunner. */
  2: {
    shape: "pea",
    color: "#f28a2e",
    eyes: "brave",
    mouth: "grin",
    hat: hats.aviator("wood"),
    right: gear.bomb(),
    skin: stroke("M92 70C70 110 70 190 96 226M164 70C186 110 186 190 160 226", "#c25f14", 6, 0.6),
  },
  /** The sunflower who plans. */
  3: {
    shape: "pea",
    color: "#9a6238",
    eyes: "glasses",
    mouth: "smirk",
    back: hats.petals("honey"),
    right: gear.book("sky"),
  },
  /** The scarecrow. */
  4: {
    shape: "broad",
    color: "#e8cf8f",
    eyes: "sleepy",
    mouth: "calm",
    hat: hats.hood("wood", "tomato"),
    right: gear.hammer(),
    skin: stroke("M70 176H190M74 194H186", "#b8934a", 5, 0.6),
    wear: gear.scarf("tomato"),
  },
  /** The old general of the pods. */
  5: {
    shape: "peanut",
    color: "#5fa93c",
    eyes: "patch",
    mouth: "fangs",
    hat: hats.kabuto("tomato"),
    right: gear.spear(),
    wear: gear.belt(),
  },
};

/** Stands beside the board: idle, cheer, cast, defeat, hurt, in this order. */
class Commander extends BeanFigure {
  /** Without an end his eyes stay shut. */
  #blink(motion: Motion, from: number, to?: number): void {
    // Both lists switch at the same times with opposite values, so either the open or the shut
    // eyes show, not both. With 0.15 and 0.95 the open eyes vanish at 0.15 and return at 0.95. A
    // missing end, or an end of 0, leaves out the last key.
    const keys = (open: boolean): [number, boolean][] => [
      [0, open],
      [from, !open],
      ...(to ? [[to, open] as [number, boolean]] : []),
    ];
    motion.show(this.open, keys(true));
    motion.show(this.shut, keys(false));
  }

  /** Two hops with both hands in the air. */
  cheer(motion: Motion): void {
    // Each hop takes 0.36 seconds: the first lands at 0.46, before the second starts at 0.55.
    // Starts closer together than that would put the keys below out of order.
    const hops = [0.1, 0.55];
    motion.move(this.jump, [
      [0, 0, 0],
      ...hops.flatMap((time) => [
        [time, 0, 0, "out"] as const,
        [time + 0.18, 0, -62, "in"] as const,
        [time + 0.36, 0, 0] as const,
      ]),
    ]);
    motion.size(this.jump, [
      [0, 1, 1, "soft"],
      ...hops.flatMap((time) => [
        [time, 1.12, 0.86, "out"] as const,
        [time + 0.12, 0.93, 1.1, "soft"] as const,
        [time + 0.36, 1.1, 0.88, "out"] as const,
      ]),
      [1.1, 1, 1],
    ]);
    motion.move(this.left, [
      [0, 0, 0, "out"],
      [0.2, -10, -74, "soft"],
      [0.85, -10, -74, "soft"],
      [1.1, 0, 0],
    ]);
    motion.move(this.right, [
      [0, 0, 0, "out"],
      [0.2, 8, -78, "soft"],
      [0.85, 8, -78, "soft"],
      [1.1, 0, 0],
    ]);
    // The hat lags behind the jump: the first hop peaks at 0.28 and lands at 0.46, the hat at 0.36
    // and 0.5.
    motion.move(this.hat, [
      [0.2, 0, 0, "out"],
      [0.36, 0, -24, "in"],
      [0.5, 0, 0, "out"],
      [0.8, 0, -24, "in"],
      [0.95, 0, 0],
    ]);
    this.#blink(motion, 0.15, 0.95);
  }

  /** Draws his tool back, and throws it forward. */
  cast(motion: Motion): void {
    // Body and right hand share two moments, 0.28 for the end of the backswing and 0.4 for the
    // throw. Shift one of them here, and the lists for the hand must shift too.
    motion.turn(this.body, [
      [0, 0, "soft"],
      [0.28, -13, "in"],
      [0.4, 15, "out"],
      [0.75, 10, "soft"],
      [1, 0],
    ]);
    motion.size(this.body, [
      [0, 1, 1, "soft"],
      [0.28, 1.06, 0.92, "in"],
      [0.42, 0.94, 1.09, "out"],
      [0.75, 1, 1],
    ]);
    motion.move(this.right, [
      [0, 0, 0, "soft"],
      [0.28, -18, -66, "in"],
      [0.4, 44, -84, "out"],
      [0.75, 36, -70, "soft"],
      [1, 0, 0],
    ]);
    motion.turn(this.right, [
      [0, 0, "soft"],
      [0.28, -62, "in"],
      [0.4, 34, "out"],
      [0.75, 22, "soft"],
      [1, 0],
    ]);
    motion.move(this.left, [
      [0, 0, 0, "soft"],
      [0.4, -16, 14, "soft"],
      [1, 0, 0],
    ]);
    // The eyes open again just before the throw at 0.4.
    this.#blink(motion, 0.1, 0.34);
  }

  /** Sinks down, and his hat slides over his eyes. He stays like that. */
  defeat(motion: Motion): void {
    // None of the lists in this method returns to its first values: their last keys are the pose
    // that remains, here wide and flat at 1.12 by 0.8.
    motion.size(this.jump, [
      [0, 1, 1, "out"],
      [0.14, 0.94, 1.08, "in"],
      [0.42, 1.18, 0.74, "spring"],
      [0.8, 1.12, 0.8],
    ]);
    motion.turn(this.body, [
      [0, 0, "soft"],
      [0.5, 9, "soft"],
      [1.2, 7],
    ]);
    motion.move(this.hat, [
      [0.3, 0, 0, "in"],
      [0.62, 6, 34, "spring"],
      [0.9, 6, 30],
    ]);
    motion.turn(this.hat, [
      [0.3, 0, "in"],
      [0.62, 16, "spring"],
      [0.9, 12],
    ]);
    for (const hand of [this.left, this.right])
      motion.move(hand, [
        [0, 0, 0, "in"],
        [0.5, 0, 22],
      ]);
    this.#blink(motion, 0.2);
  }

  /** A start, with shut eyes. */
  hurt(motion: Motion): void {
    // The swings shrink from 20 to 12 to 8, so the jolt dies away and ends where it began.
    motion.move(this.jump, [
      [0, 0, 0, "out"],
      [0.07, -20, -8, "soft"],
      [0.15, 12, 0, "soft"],
      [0.23, -8, 0, "soft"],
      [0.32, 0, 0],
    ]);
    motion.size(this.body, [
      [0, 1, 1, "out"],
      [0.07, 1.12, 0.86, "soft"],
      [0.34, 1, 1],
    ]);
    motion.move(this.hat, [
      [0, 0, 0, "out"],
      [0.12, 0, -26, "in"],
      [0.28, 0, 0],
    ]);
    this.#blink(motion, 0, 0.34);
  }
}

function commander(look: Look) {
  const rig = new Rig();
  const figure = new Commander(rig, "commander", look, { x: 0, y: 0, scale: 0.66 });
  // The lengths given here have to reach the last keys in the methods, such as 1.1 in cheer and
  // 1.2 in defeat. The calls follow the order named at the class.
  rig.animation("idle", 8, (motion) => figure.idle(motion, 0, [1.4, 4.2, 4.5, 7]));
  rig.animation("cheer", 1.1, (motion) => figure.cheer(motion));
  rig.animation("cast", 1, (motion) => figure.cast(motion));
  rig.animation("defeat", 1.2, (motion) => figure.defeat(motion));
  rig.animation("hurt", 0.4, (motion) => figure.hurt(motion));
  // On the screens he cheers when he is chosen, and shows what he can when he has risen.
  return rig.build("idle,0,0,0", "", "cheer,-1,0,0", "idle,0,0,0", "", "cast,-1,0,0", "idle,0,0,0");
}

export default Object.fromEntries(
  Object.entries(looks).map(([id, look]) => [`resources/animation/commander/${id}.skel`, commander(look)]),
) satisfies SkeletonMap;
