import type { SoundFile } from "../../src/shared/sound";
import { address, type SoundNumber } from "./numbers";
import { Tape } from "./synth/tape";
import { bass, bell, flute, kalimba, marimba, noise, slide, squeeze } from "./synth/voices";

// What is heard in the opening film over its music, one sound a stage. The music walks at 80 beats a minute.
const beat = 0.75;

const chirp = (tape: Tape, start: number, pitch: number, volume = 0.3) =>
  tape
    .add(start, 0.09, slide(pitch, pitch * 1.4, 0.05, 0.04), volume)
    .add(start + 0.1, 0.1, slide(pitch * 1.3, pitch, 0.07, 0.05), volume);

/** A bean that lands: a cork, and its wooden note. */
const plop = (tape: Tape, start: number, note: number) =>
  tape.add(start, 0.12, slide(300, 900, 0.05), 0.9).add(start + 0.02, 0.5, marimba(note, 0.25), 0.7);

const sounds: Partial<Record<SoundNumber, () => Float32Array>> = {
  /** Birds; somebody yawns and stretches; four beans roll out. */
  filmMorning: () => {
    const tape = new Tape(4.6);
    for (const [start, pitch] of [
      [0.1, 1500],
      [0.36, 1700],
      [1.1, 1350],
      [2.9, 1600],
      [3.2, 1800],
    ] as const)
      chirp(tape, start, pitch);
    tape.add(1.3, 0.8, slide(330, 620, 0.45, 0.5), 0.35).add(1.75, 0.9, slide(620, 260, 0.8, 0.4), 0.35);
    [72, 76, 79, 84].forEach((note, index) => {
      plop(tape, 2.7 + index * 0.22, note);
    });
    return tape.echo(0.18, 0.2).finish(-19);
  },
  /** Little feet in minor behind the wall. */
  filmBugs: () => {
    const tape = new Tape(2.9);
    const steps = [69, 72, 74, 72, 69, 69, 71, 72];
    steps.forEach((note, index) => {
      const start = index * (beat / 2.3);
      tape.add(start, 0.2, marimba(note, 0.07)).add(start, 0.06, noise(0.012, 0.6), 0.5);
      tape.add(start + beat / 4.6, 0.1, marimba(note + 12, 0.03), 0.35);
    });
    return tape.add(2.5, 0.35, squeeze(260, 420, 0.3), 0.3).finish(-19);
  },
  /** Running feet; then three fall into a row, a breath, and a flash. */
  filmBeans: () => {
    const tape = new Tape(4.4);
    for (let step = 0; step < 12; step++)
      tape.add(step * 0.14, 0.08, marimba(72 + ((step * 5) % 9), 0.02), 0.35);
    [72, 76, 79].forEach((note, index) => {
      plop(tape, 1.9 + index * 0.35, note);
    });
    tape.add(3.1, 0.4, squeeze(230, 700, 0.4), 0.5).add(3.5, 0.5, noise(0.1, 0.3), 0.7);
    for (const note of [84, 88, 91]) tape.add(3.5, 0.9, bell(note, 0.5), 0.3);
    return tape.echo(0.14, 0.22).finish(-17);
  },
  /** A sword is drawn, and everybody cheers. */
  filmSoldier: () => {
    const tape = new Tape(4.2)
      .add(0.2, 0.3, noise(0.09, 0.2, 0.12), 0.7)
      .add(0.42, 1.2, bell(88, 0.6), 0.45)
      .add(0.42, 0.9, bell(95, 0.4), 0.2);
    [67, 72, 76, 79].forEach((note, index) => {
      tape.add(1.1 + index * 0.12, 0.7, kalimba(note, 0.5), 0.8);
    });
    // Small voices, none in time with the others.
    for (let voice = 0; voice < 9; voice++) {
      const start = 1.6 + (voice % 4) * 0.16 + voice * 0.03;
      tape.add(start, 0.5, slide(420 + voice * 45, 760 + voice * 60, 0.22, 0.2), 0.16);
    }
    return tape.echo(0.16, 0.25).finish(-17);
  },
  /** A drum, bugs that tumble, and a whistle that sends them home. */
  filmFight: () => {
    const tape = new Tape(4);
    for (let step = 0; step < 9; step++)
      tape
        .add(step * (beat / 2), 0.3, slide(330, 120, 0.08, 0.08), step % 2 ? 0.6 : 1)
        .add(step * (beat / 2), 0.08, noise(0.02, 0.45), 0.7);
    [0.5, 1.1, 1.5, 2.1, 2.6].forEach((start, index) => {
      tape
        .add(start, 0.3, slide(900 - index * 60, 240, 0.24, 0.14), 0.4)
        .add(start + 0.24, 0.15, noise(0.04, 0.6), 0.8);
    });
    return tape.add(3.2, 0.5, flute(84, 0.3), 0.4).finish(-18);
  },
  /** The gate: bells from the far hill, and a deep string under them. */
  filmGate: () => {
    const tape = new Tape(4.8).add(0.4, 2, bass(48, 1), 0.5);
    [84, 88, 91, 96, 91, 96].forEach((note, index) => {
      tape.add(0.1 + index * (beat / 2), 1.6, bell(note, 0.7), 0.5);
    });
    return tape.echo(0.2, 0.32).finish(-18);
  },
};

export default Object.fromEntries(
  Object.entries(sounds).map(([name, samples]) => [address(name as SoundNumber), samples]),
) satisfies SoundFile;
