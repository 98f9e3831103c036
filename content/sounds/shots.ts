import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, slide } from "./synth/voices";

// The heroes' attacks: short, and quieter than all that the player does, since a fight has hundreds of them.
const level = -27;

const plop = (tape: Tape, start: number, pitch: number) =>
  tape.add(start, 0.12, slide(pitch, pitch * 2.3, 0.05), 0.8);

const attacks: Partial<Record<SoundNumber, (tape: Tape) => Tape>> = {
  steel: (tape) =>
    tape
      .add(0, 0.16, noise(0.05, 0.25, 0.06))
      .add(0.05, 0.3, bell(84, 0.1), 0.35)
      .add(0.05, 0.2, bell(91, 0.06), 0.2),
  sizzle: (tape) => tape.add(0, 0.12, slide(260, 140, 0.06), 0.7).add(0.06, 0.4, noise(0.16, 0.1, 0.04), 0.7),
  roar: (tape) =>
    tape.add(0, 0.45, noise(0.16, 0.72, 0.12), 1.6).add(0, 0.3, slide(130, 240, 0.25, 0.2), 0.4),
  splash: (tape) => plop(plop(tape.add(0, 0.3, noise(0.08, 0.3, 0.02), 0.9), 0.02, 500), 0.09, 700),
  creak: (tape) =>
    tape
      .add(0, 0.1, noise(0.03, 0.4, 0.02))
      .add(0.04, 0.12, slide(420, 520, 0.1, 0.09), 0.4)
      .add(0.15, 0.12, slide(380, 500, 0.09, 0.08), 0.35),
  chime: (tape) =>
    [91, 88, 84].reduce((all, note, at) => all.add(at * 0.06, 0.4, bell(note, 0.2), 0.4), tape),
  twang: (tape) => tape.add(0, 0.22, bass(67, 0.06), 0.9).add(0, 0.12, noise(0.03, 0.3, 0.02), 0.5),
  leavesOpen: (tape) =>
    tape.add(0, 0.22, noise(0.06, 0.45, 0.03), 1.1).add(0, 0.12, slide(340, 720, 0.07), 0.5),
  plops: (tape) => [330, 440, 390].reduce((all, pitch, at) => plop(all, at * 0.07, pitch), tape),
  swish: (tape) => tape.add(0, 0.14, noise(0.035, 0.15, 0.05)).add(0.05, 0.12, noise(0.03, 0.1, 0.04), 0.7),
  boom: (tape) =>
    tape
      .add(0, 0.4, slide(330, 90, 0.18, 0.12), 0.8)
      .add(0, 0.45, noise(0.13, 0.6), 1.8)
      .add(0, 0.1, noise(0.02, 0.2), 0.6),
  thunderclap: (tape) =>
    tape
      .add(0, 0.06, noise(0.012, 0.05), 1.2)
      .add(0.04, 0.08, noise(0.02, 0.1), 0.9)
      .add(0.05, 0.35, noise(0.1, 0.6), 1.3),
  thud: (tape) => tape.add(0, 0.25, slide(430, 140, 0.09, 0.07)).add(0, 0.2, noise(0.05, 0.6), 1.2),
  axe: (tape) => tape.add(0, 0.3, noise(0.08, 0.5, 0.12), 1.5).add(0.16, 0.2, marimba(50, 0.1), 0.6),
  rumble: (tape) =>
    [0, 0.08, 0.16, 0.24].reduce(
      (all, start) => all.add(start, 0.1, slide(400, 250, 0.05), 0.6).add(start, 0.1, noise(0.025, 0.7), 1),
      tape,
    ),
  bells: (tape) => [84, 91].reduce((all, note, at) => all.add(at * 0.07, 0.4, bell(note, 0.22), 0.5), tape),
  lute: (tape) =>
    [67, 72, 76].reduce((all, note, at) => all.add(at * 0.05, 0.4, kalimba(note, 0.25), 0.6), tape),
  pageTurns: (tape) => tape.add(0, 0.2, noise(0.05, 0.2, 0.07), 0.8).add(0.12, 0.35, kalimba(76, 0.2), 0.4),
};

export default Object.fromEntries(
  Object.entries(attacks).map(([name, play]) => [
    address(name as SoundNumber),
    () => play(new Tape(0.5)).finish(level),
  ]),
) satisfies SoundFile;
