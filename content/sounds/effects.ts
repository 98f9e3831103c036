import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape, type Voice } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide, squeeze } from "./synth/voices";

// How loud, in decibels: music -24, what answers a tap about -21, news -19, what the player wins up to -14. What is
// heard all the time leaves room, since several sounds meet. All notes belong to C major, as those of the music.

/** Notes one after another, each `step` seconds later. */
function run(
  tape: Tape,
  notes: readonly number[],
  step: number,
  voice: (note: number) => Voice,
  volume = 1,
  start = 0,
): Tape {
  notes.forEach((note, index) => {
    tape.add(start + index * step, 1.2, voice(note), volume);
  });
  return tape;
}

/** Seconds in which merging beans are drawn together; then they pop. */
const gathering = 0.19;

/** Beans that grow together: a squeeze, pops, and a soft chord that is higher and fuller the more there are. */
const merge = (beans: number) => () => {
  const tape = new Tape(0.6 + beans * 0.06)
    .add(0, gathering, squeeze(230, 560, gathering), 0.5)
    .add(gathering, 0.03, noise(0.004, 0.3), 0.4);
  for (let index = 0; index < beans; index++)
    tape.add(
      gathering + index * 0.035,
      0.15,
      slide(290 + index * 100, 920 + index * 170, 0.05, 0.035),
      index ? 0.5 : 1,
    );
  const chord = [72, 76, 79, 84, 88, 91, 96].slice(beans - 3, 2 * beans - 3);
  return run(tape, chord, 0.045, (note) => marimba(note, 0.2), 0.3, gathering + 0.06)
    .echo(0.09, 0.25)
    .finish(beans - 22);
};

/** Coins that fall into a box. */
const coins = (count: number) => () => {
  const tape = new Tape(0.5 + count * 0.07);
  for (let index = 0; index < count; index++)
    tape.add(index * 0.06, 0.4, bell([84, 88, 91, 93, 96][index], 0.12), 0.5);
  return tape
    .add(count * 0.06, 0.2, noise(0.04, 0.75), 0.9)
    .add(count * 0.06, 0.2, slide(240, 120, 0.08), 0.8)
    .finish(count - 23);
};

const effects: Partial<Record<SoundNumber, () => Float32Array>> = {
  click: () =>
    new Tape(0.08)
      .add(0, 0.08, slide(620, 1180, 0.022, 0.016))
      .add(0, 0.02, noise(0.002, 0.3, 0.001), 0.35)
      .finish(-21.5),
  award: () =>
    run(run(new Tape(1.4), [72, 76, 79, 84], 0.07, kalimba), [88, 91, 96], 0.06, bell, 0.4, 0.28)
      .echo(0.13, 0.3)
      .finish(-15),
  levelUp: () => {
    const tape = run(new Tape(1.7), [67, 72, 74, 76, 79, 81, 84], 0.075, marimba);
    return run(tape, [84, 88, 91], 0, kalimba, 0.5, 0.6).echo(0.15, 0.32).finish(-14);
  },
  heroChanged: () =>
    new Tape(0.4)
      .add(0, 0.15, slide(300, 760, 0.09))
      .add(0.09, 0.3, marimba(79), 0.7)
      .finish(-16),
  chestOpens: () =>
    run(
      new Tape(1.1).add(0, 0.25, noise(0.06, 0.8), 1.2).add(0, 0.3, slide(110, 210, 0.16, 0.1)),
      [79, 84, 88, 91],
      0.06,
      bell,
      0.3,
      0.22,
    )
      .echo(0.12, 0.3)
      .finish(-16),
  cardFlies: () => new Tape(0.28).add(0, 0.28, noise(0.07, 0.35, 0.08)).finish(-20),
  cardTurns: () =>
    new Tape(0.4).add(0, 0.12, noise(0.02, 0.4)).add(0.05, 0.35, marimba(84, 0.16), 0.6).finish(-17),
  prize: () => run(new Tape(0.9), [79, 84], 0.08, kalimba).echo(0.12, 0.3).finish(-16),
  rarePrize: () => {
    const tape = run(new Tape(1.8), [72, 79, 84, 91], 0.06, bell, 0.5);
    return run(tape, [88, 91, 96, 100], 0.05, bell, 0.3, 0.3)
      .add(0, 1, bass(48, 0.6), 0.7)
      .echo(0.17, 0.38)
      .finish(-15);
  },
  windowOpens: () =>
    new Tape(0.22)
      .add(0, 0.2, slide(420, 930, 0.1, 0.06))
      .add(0, 0.12, noise(0.03, 0.6, 0.03), 0.35)
      .finish(-20),
  windowCloses: () => new Tape(0.2).add(0, 0.18, slide(900, 390, 0.1, 0.05)).finish(-21),
  refusal: () => run(new Tape(0.42), [72, 69], 0.1, marimba).add(0, 0.1, noise(0.02, 0.8), 0.4).finish(-21),
  merge3: merge(3),
  merge4: merge(4),
  merge5: merge(5),
  wallHit: () =>
    new Tape(0.35)
      .add(0, 0.3, slide(240, 110, 0.12, 0.08), 0.3)
      .add(0, 0.2, slide(800, 330, 0.05, 0.06), 0.8)
      .add(0, 0.2, noise(0.05, 0.5), 0.8)
      .finish(-20),
  wallFalls: () => {
    const tape = new Tape(1.3).add(0, 0.9, slide(240, 80, 0.5, 0.3), 0.4);
    for (const [start, volume] of [
      [0, 1.6],
      [0.14, 1],
      [0.27, 1.2],
      [0.45, 0.7],
      [0.62, 0.5],
    ] as const)
      tape.add(start, 0.5, noise(0.09, 0.5), volume);
    return tape.finish(-17);
  },
  /** The head of the tune that goes through all music, and a happy end to it. */
  won: () => {
    const tape = run(new Tape(2.4), [76, 79, 81, 79], 0.13, marimba);
    for (const note of [60, 67, 76, 84]) tape.add(0.55, 1.8, kalimba(note, 1), 0.5);
    return run(tape, [88, 91, 96], 0.09, bell, 0.2, 0.7).echo(0.16, 0.3).finish(-14);
  },
  lost: () =>
    run(new Tape(1.9), [79, 76, 74, 69], 0.24, marimba, 0.9)
      .add(0.72, 1.1, bass(57, 0.6), 0.35)
      .echo(0.2, 0.25)
      .finish(-18),
  coins3: coins(3),
  coins4: coins(4),
  coins5: coins(5),
  fightStarts: () => {
    const tape = new Tape(1.2);
    for (const start of [0, 0.14, 0.28])
      tape.add(start, 0.25, slide(330, 130, 0.06, 0.07)).add(start, 0.1, noise(0.02, 0.4), 0.9);
    for (const note of [60, 67, 72, 79]) tape.add(0.42, 0.75, marimba(note, 0.4), 0.5);
    return tape.echo(0.12, 0.25).finish(-18);
  },
};

export default Object.fromEntries(
  Object.entries(effects).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
