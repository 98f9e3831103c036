import { Timer } from "../../shared/timer";

/** The battle's clock. */
export class Speed extends Timer {
  /** 0 no fight, 1 fight, 2 lost. */
  state: 0 | 1 | 2 = 0;
  #add = 0;

  /** On top of the ordinary pace. */
  get add(): number {
    return this.#add;
  }

  set add(value: number) {
    if (value < 0) {
      console.error(`无效加速=${value}`);
      return;
    }
    this.#add = value;
    if (this.state === 1 && this.scale > 0) this.scale = value + 1;
  }

  override resume(): void {
    this.scale = [1, this.#add + 1, 0][this.state];
  }

  protected override update(realDelta: number): void {
    if (realDelta <= 500) super.update(realDelta);
  }
}
