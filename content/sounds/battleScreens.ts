import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// What the screens over a battle say.

const sounds: Partial<Record<SoundNumber, () => Float32Array>> = {
  /** Two low steps and a rumble: something large is on its way. */
  bossComes: () =>
    new Tape(1.5)
      .add(0, 0.7, bass(36, 0.4), 1)
      .add(0, 0.2, noise(0.05, 0.85), 0.7)
      .add(0.42, 0.8, bass(34, 0.5), 1)
      .add(0.42, 0.24, noise(0.07, 0.85), 0.8)
      .add(0.8, 0.5, slide(140, 82, 0.3, 0.2), 0.5)
      .echo(0.14, 0.25)
      .finish(-15),
  wheelTicks: () =>
    new Tape(0.06).add(0, 0.05, marimba(84, 0.02)).add(0, 0.012, noise(0.002, 0.3), 0.4).finish(-23),
  fewMoves: () => new Tape(0.4).add(0, 0.2, marimba(76, 0.08)).add(0.12, 0.25, marimba(71, 0.1)).finish(-20),
  battleLevel: () => {
    const tape = new Tape(1);
    [72, 79, 84].forEach((note, index) => {
      tape.add(index * 0.07, 0.6, kalimba(note)).add(index * 0.07, 0.5, bell(note + 12, 0.25), 0.3);
    });
    return tape.echo(0.11, 0.28).finish(-16);
  },
  chargeLands: () =>
    new Tape(0.6)
      .add(0, 0.1, slide(420, 980, 0.06), 0.6)
      .add(0.05, 0.5, bell(88, 0.2), 0.5)
      .add(0.1, 0.5, bell(95, 0.2), 0.4)
      .finish(-20),
  chargeUsed: () =>
    new Tape(0.6)
      .add(0, 0.2, slide(300, 900, 0.14, 0.12), 0.7)
      .add(0.08, 0.5, kalimba(79, 0.3))
      .add(0.14, 0.4, kalimba(86, 0.3), 0.8)
      .finish(-18),
};

export default Object.fromEntries(
  Object.entries(sounds).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
