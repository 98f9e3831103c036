import { Events } from "../core/events";
import { BaseMeshRenderer } from "./mesh";

type Range = readonly [from: number, to: number];

const pick = ([from, to]: Range) => from + (to - from) * Math.random();
const degree = Math.PI / 180;

/** What is known of a particle, in the order in which it stands in the list of numbers. */
const age = 0;
const life = 1;
const x = 2;
const y = 3;
const speedX = 4;
const speedY = 5;
const size = 6;
const turn = 7;
const spin = 8;
const particleSize = 9;

/**
 * Small pictures that fly about, all in one draw call. They come and go by their size. Its node signals stopped when the
 * last one is gone, or when somebody stops it. Times are milliseconds of the scene's clock, speeds units a second.
 */
export class ParticleSystem extends BaseMeshRenderer {
  /** At once, and each second as long as it plays. */
  burst = 0;
  rate = 0;
  /** No more at the same time. */
  max = 12;
  duration = 300;
  loop = false;
  playOnAwake = true;
  life: Range = [300, 500];
  /** Particles begin within this radius, and fly off in this direction (degrees) at this speed. */
  radius = 0;
  angle: Range = [0, 360];
  speed: Range = [100, 200];
  /** Added to the upward speed each second. */
  gravity = 0;
  /** Share of the speed that is lost each second. */
  drag = 0;
  /** Edge length, and what it is multiplied by at birth, in mid-life and at the end. */
  size: Range = [30, 40];
  grow: readonly [number, number, number] = [0.8, 1, 0];
  turn: Range = [0, 0];
  spin: Range = [0, 0];
  /** The picture's left edge points backwards. */
  follows = false;
  /** All grow pale together until the last one is gone. */
  fades = false;
  /** The texture's grid, and which of its cells show, counted from left to right, then down. */
  columns = 1;
  rows = 1;
  cells: readonly number[] = [0];
  simulationSpeed = 1;

  #state = new Float32Array(0);
  #time = 0;
  #due = 0;
  #alive = 0;
  #playing = false;

  override onEnable(): void {
    if (this.playOnAwake) this.play();
  }

  override onDisable(): void {
    this.stop();
  }

  get isPlaying(): boolean {
    return this.#playing;
  }

  get isAlive(): boolean {
    return this.#alive > 0;
  }

  /** From the beginning. */
  play(): void {
    if (this.#state.length !== this.max * particleSize) this.#makeRoom();
    this.#state.fill(0);
    this.#time = 0;
    this.#due = 0;
    this.#playing = true;
    if (this.fades) this.owner.alpha = 1;
    for (let i = 0; i < this.burst; i++) this.#add();
    this.#show();
  }

  /** All are gone at once. */
  stop(): void {
    if (!this.#playing) return;
    this.#playing = false;
    this.#state.fill(0);
    this.#show();
    this.owner.event(Events.Stopped, this);
  }

  override onUpdate(): void {
    if (!this.#playing) return;
    const ms = this.owner.timer.delta * this.simulationSpeed;
    if (ms === 0) return;
    this.#time += ms;
    const emits = this.loop || this.#time <= this.duration;
    if (emits) for (this.#due += (this.rate * ms) / 1000; this.#due >= 1; this.#due--) this.#add();
    this.#move(ms);
    this.#show();
    if (this.fades) this.owner.alpha = Math.max(0, 1 - this.#time / (this.duration + this.life[1]));
    if (!emits && this.#alive === 0) this.stop();
  }

  #makeRoom(): void {
    this.#state = new Float32Array(this.max * particleSize);
    const quads = Array.from({ length: this.max }, (_, index) => index);
    const { columns, rows, cells } = this;
    this.mesh = {
      positions: new Float32Array(this.max * 8),
      uvs: Float32Array.from(
        quads.flatMap((index) => {
          const cell = cells[index % cells.length];
          const left = (cell % columns) / columns;
          const top = Math.floor(cell / columns) / rows;
          const right = left + 1 / columns;
          const bottom = top + 1 / rows;
          return [left, top, right, top, left, bottom, right, bottom];
        }),
      ),
      indices: Uint16Array.from(
        quads.flatMap((index) => [0, 1, 2, 3, 2, 1].map((corner) => index * 4 + corner)),
      ),
    };
  }

  #add(): void {
    const state = this.#state;
    for (let at = 0; at < state.length; at += particleSize) {
      if (state[at + life] > 0) continue;
      const direction = pick(this.angle) * degree;
      const speed = pick(this.speed);
      const distance = this.radius * Math.sqrt(Math.random());
      const around = Math.random() * 2 * Math.PI;
      state[at + age] = 0;
      state[at + life] = pick(this.life);
      state[at + x] = distance * Math.cos(around);
      state[at + y] = distance * Math.sin(around);
      state[at + speedX] = speed * Math.cos(direction);
      state[at + speedY] = speed * Math.sin(direction);
      state[at + size] = pick(this.size);
      state[at + turn] = pick(this.turn) * degree;
      state[at + spin] = pick(this.spin) * degree;
      return;
    }
  }

  #move(ms: number): void {
    const state = this.#state;
    const seconds = ms / 1000;
    const kept = Math.max(0, 1 - this.drag * seconds);
    for (let at = 0; at < state.length; at += particleSize) {
      if (state[at + life] === 0) continue;
      state[at + age] += ms;
      if (state[at + age] >= state[at + life]) {
        state[at + life] = 0;
        continue;
      }
      state[at + speedX] *= kept;
      state[at + speedY] = state[at + speedY] * kept + this.gravity * seconds;
      state[at + x] += state[at + speedX] * seconds;
      state[at + y] += state[at + speedY] * seconds;
      state[at + turn] += state[at + spin] * seconds;
    }
  }

  #show(): void {
    const { mesh, grow } = this;
    if (!mesh) return;
    const state = this.#state;
    const { positions } = mesh;
    this.#alive = 0;
    for (let at = 0, corner = 0; at < state.length; at += particleSize, corner += 8) {
      const isAlive = state[at + life] > 0;
      if (isAlive) this.#alive++;
      const part = (2 * state[at + age]) / state[at + life];
      const growth =
        part < 1 ? grow[0] + (grow[1] - grow[0]) * part : grow[1] + (grow[2] - grow[1]) * (part - 1);
      const half = isAlive ? (state[at + size] * growth) / 2 : 0;
      const angle = this.follows ? Math.atan2(state[at + speedY], state[at + speedX]) : state[at + turn];
      const cos = Math.cos(angle) * half;
      const sin = Math.sin(angle) * half;
      const px = state[at + x];
      const py = state[at + y];
      positions[corner] = px - cos - sin;
      positions[corner + 1] = py - sin + cos;
      positions[corner + 2] = px + cos - sin;
      positions[corner + 3] = py + sin + cos;
      positions[corner + 4] = px - cos + sin;
      positions[corner + 5] = py - sin - cos;
      positions[corner + 6] = px + cos + sin;
      positions[corner + 7] = py + sin - cos;
    }
    this.draw();
  }
}
