import type { SoundFile } from "../../src/shared/sound";
import { address } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// Many bugs leave at once: theirs is the quietest sound of a fight.

export default {
  /** A cork, and a squeak that is soon far away. */
  [address("bugGoesHome")]: () =>
    new Tape(0.3)
      .add(0, 0.1, slide(260, 900, 0.035, 0.03))
      .add(0, 0.04, noise(0.01, 0.4), 0.5)
      .add(0.05, 0.24, slide(1100, 2100, 0.16, 0.08), 0.28)
      .finish(-25),
  /** The ground gives way, and the pots on the shelf answer. */
  [address("bossLands")]: () =>
    new Tape(0.9)
      .add(0, 0.5, slide(170, 60, 0.2, 0.16), 0.35)
      .add(0, 0.4, slide(560, 180, 0.16, 0.13), 0.9)
      .add(0, 0.5, noise(0.12, 0.55), 1.1)
      .add(0.16, 0.4, noise(0.06, 0.6), 0.4)
      .add(0.14, 0.5, bell(88, 0.1), 0.12)
      .add(0.2, 0.5, bell(93, 0.1), 0.09)
      .finish(-15),
  /** Up it goes, and comes down in its own garden. */
  [address("bossGoesHome")]: () => {
    const tape = new Tape(1.7)
      .add(0, 0.3, noise(0.05, 0.6), 1)
      .add(0, 0.7, slide(300, 1300, 0.55, 0.3), 0.5)
      .add(0.7, 0.6, slide(1300, 220, 0.5, 0.3), 0.35)
      .add(1.2, 0.4, bass(36, 0.2), 0.9);
    for (const [index, note] of [72, 76, 79, 84].entries())
      tape.add(0.1 + index * 0.07, 0.8, kalimba(note), 0.5);
    return tape.echo(0.14, 0.28).finish(-16);
  },
  /** A hit that sits: a short knock on wood, and a spark. */
  [address("critical")]: () =>
    new Tape(0.25)
      .add(0, 0.1, marimba(69, 0.03), 0.9)
      .add(0, 0.04, noise(0.008, 0.4), 0.6)
      .add(0.005, 0.24, bell(84, 0.08), 0.4)
      .add(0.015, 0.23, bell(91, 0.07), 0.3)
      .finish(-21),
} satisfies SoundFile;
