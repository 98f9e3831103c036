import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// What the screens over a battle say.

const sounds: Partial<Record<SoundNumber, () => Float32Array>> = {
  /** Two heavy steps, a half tone apart, and a growl: something large is on its way. */
  bossComes: () => {
    const tape = new Tape(1.6).add(0.86, 0.6, slide(390, 210, 0.4, 0.3), 0.35);
    for (const [start, note] of [
      [0, 52],
      [0.42, 53],
    ] as const)
      tape
        .add(start, 0.8, bass(note, 0.3), 0.7)
        .add(start, 0.6, bass(note + 12, 0.2), 0.5)
        .add(start, 0.25, slide(420, 130, 0.08, 0.07), 0.7)
        .add(start, 0.2, noise(0.05, 0.6), 0.8);
    return tape.echo(0.14, 0.25).finish(-16);
  },
  wheelTicks: () =>
    new Tape(0.06).add(0, 0.05, marimba(84, 0.02)).add(0, 0.012, noise(0.002, 0.3), 0.4).finish(-23),
  fewMoves: () => new Tape(0.4).add(0, 0.2, marimba(76, 0.08)).add(0.12, 0.25, marimba(69, 0.1)).finish(-20),
  battleLevel: () => {
    const tape = new Tape(1);
    [72, 79, 84].forEach((note, index) => {
      tape.add(index * 0.07, 0.6, kalimba(note)).add(index * 0.07, 0.5, bell(note + 12, 0.25), 0.3);
    });
    return tape.echo(0.11, 0.28).finish(-17);
  },
  chargeLands: () =>
    new Tape(0.6)
      .add(0, 0.1, slide(420, 980, 0.06), 0.6)
      .add(0.05, 0.5, bell(88, 0.2), 0.5)
      .add(0.1, 0.5, bell(91, 0.2), 0.4)
      .finish(-20),
  chargeUsed: () =>
    new Tape(0.6)
      .add(0, 0.2, slide(300, 900, 0.14, 0.12), 0.7)
      .add(0.08, 0.5, kalimba(79, 0.3))
      .add(0.14, 0.4, kalimba(86, 0.3), 0.8)
      .finish(-18),
  /** The wall stands again: stones click into place from below, and the tune's first step. */
  revived: () => {
    const tape = new Tape(1.6);
    [60, 64, 67, 72, 76].forEach((note, index) => {
      tape.add(index * 0.08, 0.3, marimba(note, 0.1)).add(index * 0.08, 0.1, noise(0.02, 0.6), 0.7);
    });
    for (const note of [72, 79, 84]) tape.add(0.45, 1, kalimba(note, 0.8), 0.6);
    return tape.add(0.45, 0.8, bell(91, 0.4), 0.3).echo(0.14, 0.3).finish(-15);
  },
};

export default Object.fromEntries(
  Object.entries(sounds).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
