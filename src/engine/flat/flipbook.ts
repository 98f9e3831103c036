import { Events } from "../core/events";
import { QuadMeshRenderer } from "./quad";

/** Ticks of the scene's clock between which a flip-book plays, such as those of a skill collider. */
export interface TimeSpan {
  _tickStart: number;
  _tickEnd: number;
}

/**
 * Plays the cells of its picture one after another, from left to right, then down. Starts when enabled. Its node signals
 * stopped, with the renderer, as soon as the last cell of a book that does not loop shows.
 */
export class AtlasAnimationRenderer extends QuadMeshRenderer {
  numX = 2;
  numY = 2;
  /** Cells that play. */
  numMax = 4;
  /** Milliseconds a cell. */
  interval = 50;
  loop = false;
  /** All cells fill this span, if it is given. */
  timeParam: TimeSpan | null = null;
  #rate = 1;
  #playing = false;
  #start = 0;
  #next = 0;

  override onEnable(): void {
    this.numMax = Math.min(this.numMax, this.numX * this.numY);
    if (this.material) this.replay();
  }

  override onDisable(): void {
    this.stop();
  }

  replay(): void {
    const { timeParam } = this;
    this.#playing = true;
    this.#start = this.owner.timer.currTimer;
    this.#next = 0;
    if (timeParam?._tickStart && timeParam._tickEnd) {
      this.#start = timeParam._tickStart;
      this.interval = (timeParam._tickEnd - timeParam._tickStart) / this.numMax;
    }
    this.onUpdate();
  }

  /** The present cell stays. */
  stop(): void {
    this.#playing = false;
  }

  playbackRate(rate: number): void {
    if (rate !== 0) this.#rate = rate;
  }

  override onUpdate(): void {
    if (!this.#playing) return;
    const now = this.owner.timer.currTimer;
    if (now < this.#next) return;
    const length = this.interval / this.#rate;
    const elapsed = now - this.#start;
    this.#next = now + length - (elapsed % length);
    const cell = Math.floor(elapsed / length);
    const isOver = !this.loop && cell >= this.numMax - 1;
    this.#show(isOver ? this.numMax - 1 : cell % this.numMax);
    if (!isOver) return;
    this.stop();
    this.owner.event(Events.Stopped, this);
  }

  #show(cell: number): void {
    const column = cell % this.numX;
    const row = Math.floor(cell / this.numX);
    this.setUV(column / this.numX, row / this.numY, (column + 1) / this.numX, (row + 1) / this.numY);
  }
}
