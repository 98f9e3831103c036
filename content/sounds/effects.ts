import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// How loud, in decibels: music -22, what answers a tap about -20, news -17, what the player wins up to -12.

/** Notes one after another, each `step` seconds later. */
function run(
  tape: Tape,
  notes: readonly number[],
  step: number,
  voice: typeof bell,
  volume = 1,
  start = 0,
): Tape {
  notes.forEach((note, index) => {
    tape.add(start + index * step, 1.2, voice(note), volume);
  });
  return tape;
}

/** Beans that grow together: a pop for each, rising, and a chord that is higher and fuller the more there are. */
const merge = (beans: number) => () => {
  const tape = new Tape(0.5 + beans * 0.08);
  const chord = [72, 76, 79, 84, 88, 91, 96].slice(beans - 3, 2 * beans - 3);
  for (let index = 0; index < beans; index++)
    tape.add(index * 0.055, 0.12, slide(320 + index * 90, 900 + index * 160, 0.06), 0.8);
  return run(tape, chord, 0.035, marimba, 0.55, beans * 0.055)
    .echo(0.09, 0.25)
    .finish(beans - 18);
};

/** Coins that fall into a box. */
const coins = (count: number) => () => {
  const tape = new Tape(0.5 + count * 0.07);
  for (let index = 0; index < count; index++)
    tape.add(index * 0.06, 0.4, bell(93 + (index % 2) * 5 + index, 0.12), 0.5);
  return tape
    .add(count * 0.06, 0.2, noise(0.04, 0.75), 0.9)
    .add(count * 0.06, 0.2, slide(240, 120, 0.08), 0.8)
    .finish(count - 19);
};

const effects: Partial<Record<SoundNumber, () => Float32Array>> = {
  click: () =>
    new Tape(0.08)
      .add(0, 0.08, slide(900, 1700, 0.02, 0.014))
      .add(0, 0.02, noise(0.002, 0.2, 0.001), 0.5)
      .finish(-19),
  award: () =>
    run(run(new Tape(1.4), [72, 76, 79, 84], 0.07, kalimba), [96, 100, 103], 0.06, bell, 0.4, 0.28)
      .echo(0.13, 0.3)
      .finish(-14),
  levelUp: () => {
    const tape = run(new Tape(1.7), [67, 72, 76, 79, 84, 88], 0.085, marimba);
    return run(tape, [84, 88, 91], 0, kalimba, 0.5, 0.6).echo(0.15, 0.32).finish(-12);
  },
  heroChanged: () =>
    new Tape(0.4)
      .add(0, 0.15, slide(300, 760, 0.09))
      .add(0.09, 0.3, marimba(79), 0.7)
      .finish(-16),
  chestOpens: () =>
    run(
      new Tape(1.1).add(0, 0.25, noise(0.06, 0.8), 1.2).add(0, 0.3, slide(110, 210, 0.16, 0.1)),
      [79, 83, 86, 91],
      0.06,
      bell,
      0.3,
      0.22,
    )
      .echo(0.12, 0.3)
      .finish(-14),
  cardFlies: () => new Tape(0.28).add(0, 0.28, noise(0.07, 0.35, 0.08)).finish(-20),
  cardTurns: () =>
    new Tape(0.4).add(0, 0.12, noise(0.02, 0.4)).add(0.05, 0.35, marimba(84, 0.16), 0.6).finish(-17),
  prize: () => run(new Tape(0.9), [76, 83], 0.08, kalimba).echo(0.12, 0.3).finish(-14),
  rarePrize: () => {
    const tape = run(new Tape(1.8), [72, 79, 84, 91], 0.06, bell, 0.5);
    return run(tape, [96, 100, 103, 108], 0.05, bell, 0.22, 0.3)
      .add(0, 1, bass(48, 0.6), 0.7)
      .echo(0.17, 0.38)
      .finish(-12);
  },
  windowOpens: () =>
    new Tape(0.22)
      .add(0, 0.2, slide(420, 930, 0.1, 0.06))
      .add(0, 0.12, noise(0.03, 0.6, 0.03), 0.35)
      .finish(-20),
  windowCloses: () => new Tape(0.2).add(0, 0.18, slide(900, 390, 0.1, 0.05)).finish(-21),
  notice: () => run(new Tape(0.5), [79, 84], 0.07, marimba).finish(-17),
  refusal: () => run(new Tape(0.42), [74, 69], 0.1, marimba).add(0, 0.1, noise(0.02, 0.8), 0.4).finish(-17),
  merge3: merge(3),
  merge4: merge(4),
  merge5: merge(5),
  wallHit: () =>
    new Tape(0.35)
      .add(0, 0.3, slide(170, 70, 0.12, 0.08), 0.5)
      .add(0, 0.15, slide(800, 330, 0.05, 0.04), 0.7)
      .add(0, 0.2, noise(0.035, 0.45), 1.2)
      .finish(-15),
  wallFalls: () => {
    const tape = new Tape(1.3).add(0, 0.9, slide(120, 40, 0.5, 0.3), 0.5);
    for (const [start, volume] of [
      [0, 1.6],
      [0.14, 1],
      [0.27, 1.2],
      [0.45, 0.7],
      [0.62, 0.5],
    ] as const)
      tape.add(start, 0.5, noise(0.09, 0.5), volume);
    return tape.finish(-13);
  },
  won: () => {
    const tape = run(new Tape(2.4), [67, 72, 76, 79], 0.11, marimba);
    for (const note of [60, 72, 76, 79, 84]) tape.add(0.55, 1.8, kalimba(note, 1), 0.5);
    return run(tape, [91, 96, 100], 0.09, bell, 0.2, 0.7).echo(0.16, 0.3).finish(-12);
  },
  lost: () =>
    run(new Tape(1.9), [79, 75, 72, 67], 0.24, marimba, 0.9)
      .add(0.72, 1.1, bass(55, 0.6), 0.6)
      .echo(0.2, 0.25)
      .finish(-16),
  coins3: coins(3),
  coins4: coins(4),
  coins5: coins(5),
  fightStarts: () => {
    const tape = new Tape(1.2);
    for (const start of [0, 0.14, 0.28])
      tape.add(start, 0.25, slide(150, 80, 0.06, 0.07)).add(start, 0.1, noise(0.02, 0.4), 0.9);
    for (const note of [60, 67, 72, 79]) tape.add(0.42, 0.75, marimba(note, 0.4), 0.7);
    return tape.echo(0.12, 0.25).finish(-13);
  },
};

export default Object.fromEntries(
  Object.entries(effects).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
