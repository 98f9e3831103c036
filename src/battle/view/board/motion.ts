/** Share of a time to share of a way, both from 0 to 1. */
type Curve = (share: number) => number;

const steady: Curve = (t) => t;
const slowing: Curve = (t) => 1 - (1 - t) ** 3;
const hastening: Curve = (t) => t * t;
/** Past the end and back. */
const springing: Curve = (t) => 1 + 2.9 * (t - 1) ** 3 + 1.9 * (t - 1) ** 2;
/** Draws back before it sets off. */
const drawing: Curve = (t) => t * t * (2.9 * t - 1.9);
/** A way there and back, with its goal at half time. */
const returning: Curve = (t) => 1 - Math.abs(2 * t - 1);

/** A value on its way, in milliseconds. */
class Course {
  value: number;
  #from = 0;
  #to = 0;
  #curve = slowing;
  #time = 0;
  #duration = 0;

  constructor(value: number) {
    this.value = value;
  }

  go(from: number, to: number, duration: number, curve: Curve, delay = 0): void {
    this.value = this.#from = from;
    this.#to = to;
    this.#curve = curve;
    this.#time = -delay;
    this.#duration = duration;
  }

  stay(value: number): void {
    this.value = value;
    this.#duration = 0;
  }

  get moves(): boolean {
    return this.#duration > 0;
  }

  /** True in the step that ends the way. */
  step(ms: number): boolean {
    if (!this.moves) return false;
    this.#time += ms;
    const share = this.#curve(Math.min(1, Math.max(0, this.#time / this.#duration)));
    this.value = this.#from + (this.#to - this.#from) * share;
    if (this.#time < this.#duration) return false;
    this.#duration = 0;
    return true;
  }
}

/** Swings about its goal until it comes to rest. */
class Spring {
  value = 0;
  goal = 0;
  #speed = 0;

  constructor(
    readonly stiffness: number,
    readonly damping: number,
  ) {}

  /** Adds speed, by a second. */
  kick(speed: number): void {
    this.#speed += speed;
  }

  get moves(): boolean {
    return Math.abs(this.value - this.goal) > 0.001 || Math.abs(this.#speed) > 0.02;
  }

  step(ms: number): void {
    // In short steps it stays stable on slow devices.
    for (let rest = Math.min(ms, 100); rest > 0 && this.moves; rest -= 8) {
      const seconds = Math.min(rest, 8) / 1000;
      this.#speed += ((this.goal - this.value) * this.stiffness - this.#speed * this.damping) * seconds;
      this.value += this.#speed * seconds;
    }
  }
}

/** Half the height of a piece: it is squashed against its feet. */
const feet = 45;
const leanMax = 14;

/** Where a piece stands beside the middle of its cell, and its shape there. Real time; y up. */
export class PieceMotion {
  x = 0;
  y = 0;
  /** Degrees, anticlockwise. */
  turn = 0;
  scaleX = 1;
  scaleY = 1;
  /** The board's lower edge as seen from the cell: new pieces come up out of it. */
  ground = Number.NEGATIVE_INFINITY;
  readonly #wayX = new Course(0);
  readonly #wayY = new Course(0);
  readonly #size = new Course(1);
  readonly #pulse = new Course(1);
  /** Share of a wave. */
  readonly #wave = new Course(0);
  /** Squash of the piece; above 0 it is flatter and wider. */
  readonly #squash = new Spring(700, 15);
  readonly #lean = new Spring(500, 13);
  /** Raised under a finger. */
  readonly #lift = new Spring(900, 34);
  #landing = 0;

  /** Stands there until the delay is over, then comes home and lands with that weight. */
  comeFrom(x: number, y: number, duration: number, delay = 0, weight = 1): void {
    this.ground = Number.NEGATIVE_INFINITY;
    this.#wayX.go(x, 0, duration, slowing, delay);
    this.#wayY.go(y, 0, duration, slowing, delay);
    this.#landing = weight;
  }

  /** Steps aside, and stays there. */
  glide(x: number, y: number): void {
    this.#wayX.go(this.#wayX.value, x, 120, slowing);
    this.#wayY.go(this.#wayY.value, y, 120, slowing);
    this.#landing = 0;
  }

  /** Is drawn to another place, where it vanishes. */
  gather(x: number, y: number, duration: number): void {
    this.#wayX.go(this.#wayX.value, x, duration, hastening);
    this.#wayY.go(this.#wayY.value, y, duration, hastening);
    this.#landing = 0;
  }

  touch(): void {
    this.#lift.goal = 1;
    this.#squash.kick(-2.5);
  }

  /** Hangs under the finger, and leans into its way. */
  hold(x: number, y: number): void {
    this.ground = Number.NEGATIVE_INFINITY;
    this.#lean.kick((this.#wayX.value - x) * 0.5);
    this.#wayX.stay(x);
    this.#wayY.stay(y);
  }

  /** `refused`: it shakes its head. */
  release(refused: boolean): void {
    this.#lift.goal = 0;
    if (refused) this.#lean.kick(38);
  }

  /** Nothing came of it. */
  shrug(): void {
    this.#lean.kick(20);
    this.#squash.kick(2.5);
  }

  /** Towards another place and back. */
  beckon(x: number, y: number, duration: number): void {
    this.#wayX.go(0, x, duration, returning);
    this.#wayY.go(0, y, duration, returning);
    this.#landing = 0.5;
  }

  shrink(duration: number, delay = 0): void {
    this.#size.go(this.#size.value, 0, duration, drawing, delay);
  }

  /** Sways to and fro: goodbye. */
  wave(duration: number): void {
    this.#wave.go(0, 1, duration, steady);
    this.beckon(0, 12, duration / 2);
  }

  /** Smaller the nearer it is to being thrown out. */
  dwindle(size: number): void {
    this.#size.stay(size);
  }

  /** Back to its size. */
  recover(duration: number): void {
    this.#size.go(this.#size.value, 1, duration, slowing);
  }

  grow(duration: number): void {
    this.#size.go(0, 1, duration, springing);
  }

  /** At full size or hidden, at once. */
  stay(size: 0 | 1): void {
    this.#size.stay(size);
  }

  home(): void {
    this.#wayX.stay(0);
    this.#wayY.stay(0);
  }

  hop(): void {
    this.#squash.kick(3.2);
    if (!this.#wayY.moves) this.beckon(0, 9, 260);
  }

  pulse(peak: number, duration: number): void {
    this.#pulse.go(1, peak, duration, returning);
  }

  /** Above 0 pressed flat, below it stretched. */
  squash(force: number): void {
    this.#squash.kick(force);
  }

  /** False once it rests. */
  step(ms: number): boolean {
    this.#wayX.step(ms);
    if (this.#wayY.step(ms)) this.#squash.kick(4.5 * this.#landing);
    this.#size.step(ms);
    this.#pulse.step(ms);
    this.#wave.step(ms);
    this.#squash.step(ms);
    this.#lean.step(ms);
    this.#lift.step(ms);

    const lift = this.#lift.value;
    const squash = Math.max(-0.35, Math.min(0.35, this.#squash.value));
    const risen = Math.max(0, Math.min(1, (this.#wayY.value - this.ground) / (2 * feet) + 0.5));
    const size = this.#size.value * this.#pulse.value * (1 + 0.16 * lift) * risen;
    this.x = this.#wayX.value;
    this.y = this.#wayY.value + 8 * lift - feet * squash * size;
    const waving = this.#wave.moves ? Math.sin(this.#wave.value * 6 * Math.PI) : 0;
    this.turn = leanMax * (waving + Math.max(-1.5, Math.min(1.5, this.#lean.value)));
    this.scaleX = size * (1 + squash);
    this.scaleY = size * (1 - squash);
    const isUnderWay = this.#wave.moves || this.#wayY.moves || this.#size.moves || this.#pulse.moves;
    return isUnderWay || this.#squash.moves || this.#lean.moves || this.#lift.moves;
  }
}
