/** Milliseconds between two blows that show: who is hit all the time springs back in between. */
const beat = 240;

/**
 * How a bug takes a hit, milliseconds of the battle clock: it stands still for a blink, pressed flat, then springs back
 * into shape and catches up with where it is by now.
 */
export class Flinch {
  /** Beside its true place. */
  x = 0;
  y = 0;
  /** Times its size. */
  scaleX = 1;
  scaleY = 1;
  #hold = 0;
  #rest = 0;
  #since = Number.POSITIVE_INFINITY;
  #force = 0;

  /** `force` 0 to 1. Who is hit all the time is not held all the time. False: a blow as hard is still to be seen. */
  hit(force: number, pause: number): boolean {
    if (this.#rest <= 0) {
      this.#hold = pause;
      this.#rest = pause * 5;
    }
    if (this.#since < beat && force <= this.#force) return false;
    this.#force = force;
    this.#since = 0;
    this.y += 22 * force;
    this.x += (Math.random() - 0.5) * 26 * force;
    return true;
  }

  get flashes(): boolean {
    return this.#since < 70;
  }

  reset(): void {
    this.x = this.y = this.#hold = this.#rest = 0;
    this.scaleX = this.scaleY = 1;
    this.#since = Number.POSITIVE_INFINITY;
  }

  /** `dx` and `dy`: the way that the bug has walked meanwhile. */
  step(ms: number, dx: number, dy: number): void {
    this.#rest -= ms;
    if (this.#hold > 0) {
      this.#hold -= ms;
      this.x -= dx;
      this.y -= dy;
    } else {
      const stays = Math.exp(-ms / 75);
      this.x *= stays;
      this.y *= stays;
      this.#since += ms;
    }
    if (this.#since > 600) {
      this.scaleX = this.scaleY = 1;
      return;
    }
    const swing = 0.3 * this.#force * Math.exp(-this.#since / 130) * Math.cos(this.#since / 34);
    this.scaleX = 1 + swing;
    this.scaleY = 1 - swing;
  }
}

/** How a bug leaves: place beside where it stood, turn, size and alpha, for a share of its time. */
export interface Exit {
  ms: number;
  /** So many pops of dust go with it. */
  pops?: number;
  at(share: number, pose: Pose): void;
}

export interface Pose {
  x: number;
  y: number;
  /** Degrees. */
  turn: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
}

const { PI, sin, max, min } = Math;

/** Thrown into the air, head over heels, and off home. */
const tumble = (height: number, turns: number, ms: number, nearer = 0): Exit => ({
  ms,
  at(share, pose) {
    const squeeze = max(0, 1 - share * 7);
    pose.x = 0.5 * height * share;
    pose.y = height * sin(PI * min(1, share * 0.9)) + 0.3 * height * share;
    pose.turn = -360 * turns * share * share;
    const size = (1 - share ** 3 * 0.75) * (1 + nearer * sin(PI * share));
    pose.scaleX = size * (1 + 0.35 * squeeze);
    pose.scaleY = size * (1 - 0.35 * squeeze);
    pose.alpha = min(1, (1 - share) * 4);
  },
});

export const exits = {
  home: tumble(90, 1, 460),
  /** The last bug of a day falls slowly: everybody watches. The scene's `fightEndDelay` waits for it. */
  last: tumble(190, 2, 1100, 0.9),
  boss: { ...tumble(120, 1, 1150), pops: 6 },
  /** The bug bumps its nose. */
  wall: {
    ms: 320,
    at(share, pose) {
      const bump = sin(PI * min(1, share * 2.2));
      pose.x = pose.turn = 0;
      pose.y = -26 * bump + 60 * max(0, share - 0.4);
      pose.scaleX = 1 + 0.45 * bump;
      pose.scaleY = 1 - 0.45 * bump;
      pose.alpha = min(1, (1 - share) * 2.6);
    },
  },
  cleared: tumble(60, 0.5, 380),
} satisfies Record<string, Exit>;

/** Out of the ground, past its size and back. */
export function sprout(share: number): number {
  const back = 1.9;
  const rest = share - 1;
  return 1 + (back + 1) * rest ** 3 + back * rest ** 2;
}

const length = 150;

/** The ground trembles: the camera's place to and fro, in scene units. */
export class Tremor {
  #since = 0;
  #force = 0;

  start(force: number): void {
    if (force < this.#force * Math.exp(-this.#since / length)) return;
    this.#force = force;
    this.#since = 0;
  }

  get active(): boolean {
    return this.#force > 0;
  }

  stop(): void {
    this.#force = 0;
  }

  /** The last step gives 0. */
  step(ms: number): number {
    this.#since += ms;
    if (this.#since > 4 * length) this.#force = 0;
    return 26 * this.#force * Math.exp(-this.#since / length) * Math.sin(this.#since / 13);
  }
}
