import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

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

/** Beans that grow together: a pop for each, rising, and a chord that is fuller the more there are. */
const merge = (beans: number) => () => {
  const tape = new Tape(0.5 + beans * 0.08);
  const chord = [72, 76, 79, 84, 88].slice(0, beans);
  for (let index = 0; index < beans; index++)
    tape.add(index * 0.055, 0.12, slide(320 + index * 90, 900 + index * 160, 0.06), 0.8);
  return run(tape, chord, 0.035, marimba, 0.55, beans * 0.055)
    .echo(0.09, 0.25)
    .finish();
};

/** Coins that fall into a box. */
const coins = (count: number) => () => {
  const tape = new Tape(0.5 + count * 0.07);
  for (let index = 0; index < count; index++)
    tape.add(index * 0.06, 0.4, bell(93 + (index % 2) * 5 + index, 0.12), 0.5);
  return tape
    .add(count * 0.06, 0.2, noise(0.04, 0.75), 0.9)
    .add(count * 0.06, 0.2, slide(240, 120, 0.08), 0.8)
    .finish(0.55);
};

const effects: Partial<Record<SoundNumber, () => Float32Array>> = {
  click: () =>
    new Tape(0.09)
      .add(0, 0.09, slide(520, 980, 0.03, 0.018))
      .add(0, 0.03, noise(0.004, 0.3), 0.35)
      .finish(0.5),
  award: () =>
    run(new Tape(1.3), [72, 76, 79, 84], 0.07, kalimba)
      .add(0.28, 1, bell(96, 0.4), 0.3)
      .echo(0.13, 0.3)
      .finish(),
  levelUp: () => {
    const tape = run(new Tape(1.7), [67, 72, 76, 79, 84, 88], 0.085, marimba);
    return run(tape, [84, 88, 91], 0, kalimba, 0.5, 0.6).echo(0.15, 0.32).finish();
  },
  heroChanged: () =>
    new Tape(0.4)
      .add(0, 0.15, slide(300, 760, 0.09))
      .add(0.09, 0.3, marimba(79), 0.7)
      .finish(0.6),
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
      .finish(),
  cardFlies: () => new Tape(0.28).add(0, 0.28, noise(0.07, 0.35, 0.08)).finish(0.4),
  cardTurns: () =>
    new Tape(0.4).add(0, 0.12, noise(0.02, 0.4)).add(0.05, 0.35, marimba(84, 0.16), 0.6).finish(0.6),
  prize: () => run(new Tape(0.9), [76, 83], 0.08, kalimba).echo(0.12, 0.3).finish(),
  rarePrize: () => {
    const tape = run(new Tape(1.8), [72, 79, 84, 91], 0.06, bell, 0.5);
    return run(tape, [96, 100, 103, 108], 0.05, bell, 0.22, 0.3)
      .add(0, 1, bass(48, 0.6), 0.7)
      .echo(0.17, 0.38)
      .finish();
  },
  windowOpens: () =>
    new Tape(0.22)
      .add(0, 0.2, slide(280, 620, 0.1, 0.06))
      .add(0, 0.12, noise(0.03, 0.6, 0.03), 0.35)
      .finish(0.42),
  windowCloses: () => new Tape(0.2).add(0, 0.18, slide(600, 260, 0.1, 0.05)).finish(0.38),
  notice: () => run(new Tape(0.5), [79, 84], 0.07, marimba).finish(0.5),
  refusal: () => run(new Tape(0.42), [62, 57], 0.1, marimba).add(0, 0.1, noise(0.02, 0.8), 0.4).finish(0.55),
  merge3: merge(3),
  merge4: merge(4),
  merge5: merge(5),
  wallHit: () =>
    new Tape(0.35)
      .add(0, 0.3, slide(170, 70, 0.12, 0.08))
      .add(0, 0.2, noise(0.05, 0.75), 1.4)
      .finish(0.75),
  wallFalls: () => {
    const tape = new Tape(1.3).add(0, 0.9, slide(120, 40, 0.5, 0.3));
    for (const [start, volume] of [
      [0, 1.6],
      [0.14, 1],
      [0.27, 1.2],
      [0.45, 0.7],
      [0.62, 0.5],
    ] as const)
      tape.add(start, 0.5, noise(0.11, 0.72), volume);
    return tape.finish(0.8);
  },
  won: () => {
    const tape = run(new Tape(2.4), [67, 72, 76, 79], 0.11, marimba);
    for (const note of [60, 72, 76, 79, 84]) tape.add(0.55, 1.8, kalimba(note, 1), 0.5);
    return run(tape, [91, 96, 100], 0.09, bell, 0.2, 0.7).echo(0.16, 0.3).finish();
  },
  lost: () =>
    run(new Tape(1.9), [67, 63, 60, 55], 0.24, marimba, 0.9)
      .add(0.72, 1.1, bass(43, 0.6), 0.8)
      .echo(0.2, 0.25)
      .finish(0.6),
  coins3: coins(3),
  coins4: coins(4),
  coins5: coins(5),
  fightStarts: () => {
    const tape = new Tape(1.2);
    for (const start of [0, 0.14, 0.28])
      tape.add(start, 0.25, slide(150, 80, 0.06, 0.07)).add(start, 0.1, noise(0.02, 0.6), 0.6);
    for (const note of [60, 67, 72]) tape.add(0.42, 0.75, marimba(note, 0.4), 0.7);
    return tape.echo(0.12, 0.25).finish(0.75);
  },
};

export default Object.fromEntries(
  Object.entries(effects).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
