import { expect, it } from "vitest";
import { SteadyClock } from "./SteadyClock";

const minute = 60;
const day = 1440 * minute;

/** By seconds: what becomes of the machine, and by how much the server's clock is then beside the true time. */
it.each<[string, (machine: Machine) => void, beside: number]>([
  ["turned ahead for a moment", (one) => one.turn(30 * day, 2 * minute).turn(-30 * day, 1), 0],
  ["turned back for a moment", (one) => one.turn(-8 * day, 4 * minute), 0],
  ["turned for good", (one) => one.turn(30 * day, 6 * minute), 30 * day],
  ["turned again and again", (one) => one.turn(day, 4 * minute).turn(day, 4 * minute), 0],
  ["set right by some seconds", (one) => one.turn(-5, 1), -5],
  ["slept over midnight", (one) => one.sleep(9 * 60 * minute), 0],
])("goes on by itself when the machine's clock was %s", (_what, change, beside) => {
  const machine = new Machine();
  const clock = new SteadyClock(machine);
  machine.clock = clock;
  change(machine);
  expect(clock.now() / 1000 - machine.true).toBeCloseTo(beside);
});

class Machine {
  clock!: SteadyClock;
  true = 1_800_000_000;
  #turned = 0;
  #slept = 0;
  time = () => (this.true + this.#turned) * 1000;
  steady = () => (this.true - 1_700_000_000 - this.#slept) * 1000;
  up = () => (this.true - 1_600_000_000) * 1000;

  /** Then it goes on for some seconds. */
  turn(by: number, seconds: number): this {
    this.#turned += by;
    for (let second = 0; second < seconds; second++) {
      this.true += 1;
      this.clock.look();
    }
    return this;
  }

  sleep(seconds: number): this {
    this.true += seconds;
    this.#slept += seconds;
    return this.turn(0, 1);
  }
}
