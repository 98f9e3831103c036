import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// What the merge board answers to a finger: short, dry and soft, as it is heard hundreds of times.

/** Notes that climb on after a merge. */
const combo = (notes: readonly number[]) => () => {
  const tape = new Tape(0.8);
  notes.forEach((note, index) => {
    tape.add(index * 0.06, 0.7, kalimba(note, 0.35)).add(index * 0.06, 0.5, bell(note + 12, 0.2), 0.25);
  });
  return tape.echo(0.1, 0.25).finish(-20);
};

/** Seconds after which the pieces of a merge stand there in their new form. */
const grownAt = 0.27;

const grown = (notes: readonly number[]) => () => {
  const tape = new Tape(0.9);
  notes.forEach((note, index) => {
    tape
      .add(grownAt + index * 0.055, 0.5, kalimba(note, 0.3))
      .add(grownAt + index * 0.055, 0.4, bell(note, 0.16), 0.2);
  });
  return tape.finish(-21);
};

const sounds: Partial<Record<SoundNumber, () => Float32Array>> = {
  pieceLifts: () => new Tape(0.12).add(0, 0.1, slide(420, 760, 0.045, 0.03)).finish(-23),
  pieceSwaps: () =>
    new Tape(0.22)
      .add(0, 0.16, noise(0.035, 0.5, 0.03), 0.7)
      .add(0.02, 0.12, slide(520, 880, 0.07, 0.04), 0.6)
      .add(0.13, 0.06, marimba(67, 0.04), 0.5)
      .finish(-22),
  pieceRefused: () =>
    new Tape(0.3).add(0, 0.14, marimba(69, 0.06)).add(0.1, 0.16, marimba(64, 0.07), 0.9).finish(-23),
  swapMisses: () =>
    new Tape(0.35)
      .add(0, 0.3, noise(0.09, 0.35, 0.04), 0.8)
      .add(0.02, 0.25, slide(300, 210, 0.16, 0.09), 0.6)
      .finish(-25),
  pieceLeaves: () =>
    new Tape(0.35)
      .add(0, 0.2, slide(700, 190, 0.14, 0.08))
      .add(0.03, 0.25, noise(0.06, 0.6), 0.7)
      .finish(-19),
  piecesLand: () => {
    const tape = new Tape(0.3);
    for (const [start, note] of [
      [0, 64],
      [0.035, 69],
      [0.06, 67],
    ] as const)
      tape.add(start, 0.16, marimba(note, 0.05)).add(start, 0.06, noise(0.012, 0.75), 0.5);
    return tape.finish(-26);
  },
  boxOpens: () => {
    const tape = new Tape(1.4);
    for (let shake = 0; shake < 7; shake++)
      tape
        .add(shake * 0.066, 0.08, noise(0.014, 0.7), 0.8)
        .add(shake * 0.066, 0.09, marimba(60 + (shake % 2) * 3, 0.03), 0.6);
    tape.add(0.5, 0.3, slide(160, 520, 0.12, 0.1), 1).add(0.5, 0.4, bass(48, 0.25), 0.6);
    [76, 79, 84, 88, 91].forEach((note, index) => {
      tape.add(0.54 + index * 0.055, 0.8, bell(note, 0.4), 0.4);
    });
    return tape.echo(0.12, 0.28).finish(-17);
  },
  stage3: grown([79, 84]),
  stage4: grown([81, 84, 88]),
  stage5: grown([84, 88, 91]),
  /** Nothing of this kind can grow further: a small fanfare. */
  topStage: () => {
    const tape = new Tape(1.5);
    for (const [index, note] of [79, 84, 88, 91].entries())
      tape
        .add(grownAt + index * 0.07, 0.9, kalimba(note, 0.6), 0.8)
        .add(grownAt + index * 0.07, 0.9, bell(note + 12, 0.35), 0.25);
    for (const note of [72, 79, 84]) tape.add(grownAt + 0.3, 0.9, marimba(note, 0.4), 0.4);
    return tape.echo(0.13, 0.3).finish(-16);
  },
  combo1: combo([79, 84, 88]),
  combo2: combo([84, 88, 91]),
  combo3: combo([86, 91, 93]),
  combo4: combo([88, 93, 96]),
  combo5: combo([91, 96, 98, 103]),
};

export default Object.fromEntries(
  Object.entries(sounds).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
