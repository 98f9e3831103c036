import type { Bone, Motion, Part, Rig } from "../../../tools/skeleton";
import { fill, oval, picture } from "../../art/draw/pen";
import { ink } from "../../art/palette";
import { BugFigure, type BugLook } from "../draw/bug";
import { BeanFigure } from "../draw/figure";

type Look = ConstructorParameters<typeof BeanFigure>[2];

interface Stand {
  parent?: Bone;
  /** Where the feet stand. */
  x: number;
  y: number;
  scale: number;
  density?: number;
}

/** To another place; all of them count from where the actor stands at first. */
export interface Leap {
  at: number;
  x: number;
  y: number;
  seconds?: number;
  height?: number;
  /** Degrees of the roll in the air. */
  roll?: number;
}

const shadow = picture(160, 26, fill(oval(80, 13, 76, 11), ink, 0.2));
/** Height of the middle over the feet, at full size. */
const middle = 88;

/** Until the stage has slid in, who waits beside it would be seen on the last one: he waits far below. */
const waiting = (x: number, y: number) =>
  [
    [0, x, y + 3000, "hold"],
    [0.46, x, y],
  ] as const;

/** Who plays a part in the film: leaps, rolls and runs, while the shadow stays on the ground. */
abstract class Actor {
  readonly way: Bone;
  readonly shade: Part;
  /** Turns about the middle. */
  readonly spin: Bone;
  /** Grows and shrinks about the feet. */
  abstract readonly feet: Bone;
  private readonly ground: Bone;
  private readonly lift: Bone;

  constructor(rig: Rig, name: string, { parent, x, y, scale }: Stand) {
    this.way = rig.bone(`${name} way`, parent, { x, y });
    this.ground = rig.bone(`${name} ground`, this.way, { scaleX: scale, scaleY: scale });
    this.shade = rig.part(`${name} shade`, this.ground, shadow, { density: 0.5 });
    this.lift = rig.bone(`${name} flight`, this.way);
    this.spin = rig.bone(`${name} spin`, this.lift, { y: -middle * scale });
  }

  /** Crouches, flies, lands with weight. */
  leap(motion: Motion, leaps: readonly Leap[], from?: { x: number; y: number }): void {
    const flights = leaps.map((leap, index) => {
      const before = leaps[index - 1] ?? from ?? { x: 0, y: 0 };
      const { at, seconds = 0.45, height = 90, roll = 0 } = leap;
      return { ...leap, at, height, roll, before, land: at + seconds, top: at + seconds / 2 };
    });
    motion.move(this.way, [
      ...(from ? waiting(from.x, from.y) : []),
      ...flights.flatMap(({ at, land, before, x, y }) => [
        [at, before.x, before.y] as const,
        [land, x, y] as const,
      ]),
    ]);
    motion.move(
      this.lift,
      flights.flatMap(({ at, top, land, height }) => [
        [at, 0, 0, "out"] as const,
        [top, 0, -height, "in"] as const,
        [land, 0, 0] as const,
      ]),
    );
    motion.size(this.ground, [
      [0, 1, 1],
      ...flights.flatMap(({ at, top, land }) => [
        [at, 1, 1, "out"] as const,
        [top, 0.7, 0.7, "in"] as const,
        [land, 1, 1] as const,
      ]),
    ]);
    motion.size(this.feet, [
      [0, 1, 1],
      ...flights.flatMap(({ at, land }) => [
        [at - 0.12, 1, 1, "soft"] as const,
        [at, 1.1, 0.86, "out"] as const,
        [at + 0.1, 0.94, 1.08, "soft"] as const,
        [land, 0.97, 1.04, "out"] as const,
        [land + 0.07, 1.16, 0.8, "soft"] as const,
        [land + 0.19, 0.95, 1.06, "soft"] as const,
        [land + 0.29, 1, 1] as const,
      ]),
    ]);
    let turned = 0;
    motion.turn(
      this.spin,
      flights.flatMap(({ at, land, roll }) => {
        turned += roll;
        return [[at, turned - roll] as const, [land, turned] as const];
      }),
    );
  }

  /** Little steps from one side of the stage to the other. */
  run(motion: Motion, from: number, to: number, until: number): void {
    const steps = Math.round(motion.seconds * 5);
    motion.move(this.way, [...waiting(from, 0), [until, to, 0]]);
    motion.float(this.lift, 0, 7, steps);
    motion.rock(this.spin, 7, steps / 2);
  }
}

export class Bean extends Actor {
  readonly figure: BeanFigure;
  readonly feet: Bone;

  constructor(rig: Rig, name: string, look: Look, stand: Stand) {
    super(rig, name, stand);
    const { scale, density } = stand;
    const place = { parent: this.spin, x: 0, y: middle * scale, scale, density, isAloft: true };
    this.figure = new BeanFigure(rig, name, look, place);
    this.feet = this.figure.jump;
  }

  /** Shut from the first to the second time of each pair. */
  shutEyes(motion: Motion, ...times: readonly (readonly [from: number, to: number])[]): void {
    const keys = (open: boolean) =>
      times.flatMap(([from, to]): [number, boolean][] => [
        [from, !open],
        [to, open],
      ]);
    const isAwake = times[0]?.[0] !== 0;
    motion.show(this.figure.open, isAwake ? [[0, true], ...keys(true)] : keys(true));
    motion.show(this.figure.shut, isAwake ? [[0, false], ...keys(false)] : keys(false));
  }
}

export class Bug extends Actor {
  readonly figure: BugFigure;
  readonly feet: Bone;

  /** `scale` of 1 is a body as wide as a bean's. */
  constructor(rig: Rig, name: string, look: BugLook, stand: Stand) {
    super(rig, name, stand);
    const size = 155 * stand.scale;
    this.figure = new BugFigure(look, size, { rig, name, parent: this.spin, x: 0, y: 0, isAloft: true });
    this.feet = this.figure.lift;
  }

  awake(motion: Motion, ...blinks: readonly number[]): void {
    const keys = (open: boolean) =>
      blinks.flatMap((time): [number, boolean][] => [
        [time, !open],
        [time + 0.13, open],
      ]);
    motion.show(this.figure.open, [[0, true], ...keys(true)]);
    motion.show(this.figure.shut, [[0, false], ...keys(false)]);
  }
}
