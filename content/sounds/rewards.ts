import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, flute, kalimba, marimba, noise, squeeze } from "./synth/voices";

// Shop, draws, towers and the gate. Whatever counts on climbs the same five steps, C D E G A, so that all of it fits the
// music.

const climb = [72, 74, 76, 79, 81, 84, 86, 88, 91, 93];

/** A drawn card is laid down: wood on felt, and its note. */
const card = (step: number) => () =>
  new Tape(0.6)
    .add(0, 0.1, noise(0.018, 0.5), 0.5)
    .add(0.01, 0.5, kalimba(climb[step], 0.3))
    .add(0.01, 0.3, marimba(climb[step], 0.12), 0.5)
    .finish(-19);

/** A floor of a tower: two quick steps up the stairs, and the landing. */
const floor = (step: number) => () => {
  const tape = new Tape(1.5);
  [climb[step], climb[step + 1], climb[step + 3]].forEach((note, index) => {
    tape.add(index * 0.1, 0.9, marimba(note, 0.25)).add(index * 0.1, 0.9, kalimba(note, 0.6), 0.6);
  });
  return tape
    .add(0.2, 0.6, bell(climb[step + 3] + 12, 0.3), 0.3)
    .echo(0.13, 0.28)
    .finish(-16);
};

const sounds: Partial<Record<SoundNumber, () => Float32Array>> = {
  /** The bell over a small wooden door. */
  shopOpens: () =>
    new Tape(0.9)
      .add(0, 0.1, noise(0.02, 0.7), 0.6)
      .add(0.03, 0.6, bell(79, 0.28), 0.8)
      .add(0.17, 0.6, bell(76, 0.3), 0.7)
      .finish(-21),
  signedIn: () =>
    new Tape(1.1).add(0, 0.8, kalimba(79, 0.5)).add(0.13, 0.9, kalimba(84, 0.6)).echo(0.14, 0.28).finish(-19),
  /** A cock that is a clay flute, and dew. */
  newDay: () =>
    new Tape(1.4)
      .add(0, 0.2, flute(79, 0.12), 0.6)
      .add(0.16, 0.2, flute(84, 0.12), 0.6)
      .add(0.32, 0.6, flute(88, 0.42), 0.6)
      .add(0.5, 0.6, bell(91, 0.25), 0.2)
      .add(0.6, 0.6, bell(96, 0.25), 0.15)
      .echo(0.15, 0.28)
      .finish(-19),
  /** Beans in a bag, shaken ever faster. */
  drawRattles: () => {
    const tape = new Tape(0.62);
    for (let time = 0, gap = 0.085, shake = 0; time < 0.56; time += gap, gap *= 0.88, shake++)
      tape
        .add(time, 0.06, noise(0.012, 0.55), 0.5 + 0.05 * shake)
        .add(time, 0.06, marimba(60 + (shake % 3) * 4, 0.02), 0.4 + 0.04 * shake);
    return tape.finish(-20);
  },
  /** The knot gives way; then a breath of silence. */
  drawSqueezes: () =>
    new Tape(0.6)
      .add(0, 0.5, squeeze(220, 880, 0.5), 0.6)
      .add(0.05, 0.45, squeeze(330, 1320, 0.45), 0.25)
      .finish(-19),
  /** The tune's head on bells, over a deep string. */
  bestPrize: () => {
    const tape = new Tape(2.2);
    tape.add(0, 1.6, bass(48, 0.9), 0.7).add(0.56, 1.5, bass(60, 0.8), 0.4);
    [76, 79, 81, 84].forEach((note, index) => {
      tape.add(index * 0.14, 1.5, bell(note + 12, 0.6), 0.45).add(index * 0.14, 1.2, kalimba(note, 0.8), 0.8);
    });
    for (const [index, note] of [88, 91, 96, 100].entries())
      tape.add(0.62 + index * 0.07, 1.2, bell(note, 0.5), 0.25);
    return tape.echo(0.17, 0.34).finish(-14);
  },
  drawnCard: card(0),
  drawnCard2: card(1),
  drawnCard3: card(2),
  drawnCard4: card(3),
  drawnCard5: card(4),
  drawnCard6: card(5),
  drawnCard7: card(6),
  drawnCard8: card(7),
  drawnCard9: card(8),
  drawnCard10: card(9),
  floorWon: floor(0),
  floorWon2: floor(1),
  floorWon3: floor(2),
  floorWon4: floor(3),
  floorWon5: () => {
    const tape = new Tape(1.9);
    for (const [start, notes] of [
      [0, [72, 76, 79]],
      [0.16, [74, 79, 83]],
      [0.32, [76, 79, 84, 88]],
    ] as const)
      for (const note of notes)
        tape.add(start, 1.3, marimba(note, 0.4), 0.5).add(start, 1.3, kalimba(note, 0.7), 0.3);
    return tape
      .add(0.32, 1.2, bass(48, 0.6), 0.6)
      .add(0.36, 1, bell(96, 0.5), 0.25)
      .echo(0.15, 0.3)
      .finish(-15);
  },
};

export default Object.fromEntries(
  Object.entries(sounds).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
