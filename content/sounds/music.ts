import type { SoundFile } from "../../src/shared/sound";
import { address } from "./numbers";
import { Tape, type Voice } from "./synth/tape";
import { bass, bell, kalimba, marimba, noise, pad } from "./synth/voices";

/** "E5 - G5 . ." : notes of one step each; "." lets the last one ring, "-" is a rest. */
function melody(
  tape: Tape,
  step: number,
  text: string,
  voice: (note: number) => Voice,
  volume: number,
  start = 0,
): void {
  text
    .trim()
    .split(/[\s|]+/)
    .forEach((name, index) => {
      if (name !== "." && name !== "-") tape.add(start + index * step, 2, voice(noteNumber(name)), volume);
    });
}

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

const noteNumber = (name: string) => 12 * (Number(name[1]) + 1) + steps[name[0]!]!;

/** Chords by their notes, the root first. */
const chords: Record<string, number[]> = {
  C: [48, 52, 55, 60],
  G: [43, 47, 50, 57],
  Am: [45, 48, 52, 55],
  F: [41, 45, 48, 53],
  Em: [40, 43, 47, 50],
  Dm: [38, 41, 45, 48],
};

/** Morning in the garden: slow thumb piano over long breaths. Eight bars of four beats. */
function garden(): Float32Array {
  const seconds = 24;
  const tape = new Tape(seconds, true);
  const bar = seconds / 8;
  ["C", "G", "Am", "F", "C", "Em", "F", "G"].forEach((name, index) => {
    const notes = chords[name]!;
    for (const note of notes) tape.add(index * bar, bar * 1.25, pad(note + 12, bar * 1.25), 0.13);
    tape.add(index * bar, 2, bass(notes[0]!, 0.9), 0.35);
    [0, 2, 1, 3, 2, 1, 3, 2].forEach((pick, beat) => {
      tape.add(
        index * bar + (beat * bar) / 8,
        2,
        kalimba(notes[pick]! + 24, 0.8),
        0.2 + (beat % 4 === 0 ? 0.08 : 0),
      );
    });
  });
  const step = bar / 8;
  melody(
    tape,
    step,
    "E5 . . G5 . . D5 . | B4 . . D5 . . . . | C5 . . E5 . . A5 . | G5 . . . F5 . . . ",
    kalimba,
    0.5,
  );
  melody(
    tape,
    step,
    "E5 . . G5 . . C6 . | B5 . . G5 . . . . | A5 . G5 . F5 . . . | D5 . . . . . - - ",
    kalimba,
    0.5,
    4 * bar,
  );
  return tape.echo(0.28, 0.3).finish(-22);
}

/** A walk through the bean town: marimba, plucked bass and a shaker. Sixteen bars of four beats. */
function home(): Float32Array {
  const seconds = 36;
  const tape = new Tape(seconds, true);
  const bar = seconds / 16;
  const step = bar / 8;
  const line = ["C", "Am", "F", "G", "C", "Am", "Dm", "G", "F", "G", "Em", "Am", "Dm", "G", "C", "G"];
  line.forEach((name, index) => {
    const [root, third, fifth] = chords[name]!;
    const start = index * bar;
    tape.add(start, 1, bass(root!, 0.25), 0.6).add(start + 4 * step, 1, bass(fifth! - 12, 0.22), 0.45);
    for (const off of [2, 6])
      for (const note of [third!, fifth!]) tape.add(start + off * step, 0.6, marimba(note + 12, 0.14), 0.17);
    for (let beat = 0; beat < 8; beat++)
      tape.add(start + beat * step, 0.09, noise(0.018, 0.08), beat % 2 ? 0.05 : 0.022);
    tape.add(start + 4 * step, 0.12, noise(0.03, 0.4), 0.12);
  });
  const first = "G5 . E5 G5 . . C6 . | A5 . E5 A5 . . . . | F5 . A5 C6 . A5 F5 . | G5 . . D5 . . . . |";
  const again = "G5 . E5 G5 . . C6 . | C6 . A5 E5 . . . . | F5 . F5 A5 . F5 D5 . | G5 . A5 B5 . . . . |";
  const bridge = "C6 . . A5 F5 . . . | B5 . . G5 D5 . . . | G5 . E5 . B4 . E5 . | C5 . . E5 A5 . . . |";
  const ending = "F5 . A5 . D6 . C6 . | B5 . G5 . D5 . . . | E5 . G5 . C6 . . . | - - D5 . G5 . - - ";
  melody(tape, step, first + again + bridge + ending, marimba, 0.6);
  melody(tape, step, ending, (note) => bell(note + 12, 0.25), 0.07, 12 * bar);
  return tape.echo(step * 3, 0.2).finish(-22);
}

/** The bugs are coming: low drums, a running bass, short calls. Twelve bars of four beats. */
function battle(): Float32Array {
  const seconds = 24;
  const tape = new Tape(seconds, true);
  const bar = seconds / 12;
  const step = bar / 8;
  const line = ["Am", "Am", "F", "G", "Am", "Am", "F", "Em", "Dm", "F", "G", "Em"];
  line.forEach((name, index) => {
    const [root, third, fifth] = chords[name]!;
    const start = index * bar;
    for (const [beat, lift] of [0, 0, 12, 0, 0, 12, 0, 7].entries())
      tape.add(start + beat * step, 0.5, bass(root! + lift, 0.14), 0.5);
    for (const beat of [0, 3, 4]) tape.add(start + beat * step, 0.3, bass(31, 0.08), 1);
    for (const beat of [2, 6]) tape.add(start + beat * step, 0.16, noise(0.035, 0.45), 0.3);
    for (const beat of [0, 3, 6])
      for (const note of [third!, fifth!]) tape.add(start + beat * step, 0.5, marimba(note + 12, 0.12), 0.2);
  });
  const call = "A5 . . E5 . . A5 B5 | C6 . B5 . A5 . E5 . | F5 . . A5 . . C6 . | B5 . G5 . D5 . . . |";
  const answer = "A5 . . E5 . . A5 B5 | C6 . D6 . E6 . C6 . | A5 . . F5 . . C5 . | B4 . E5 . G5 . B5 . |";
  const rise = "D5 . F5 . A5 . D6 . | C6 . A5 . F5 . . . | G5 . B5 . D6 . G5 . | E5 . G5 . B5 . . . ";
  melody(tape, step, call + answer + rise, (note) => marimba(note, 0.2), 0.55);
  return tape.echo(step * 3, 0.18).finish(-22);
}

export default {
  [address("gardenMusic")]: garden,
  [address("homeMusic")]: home,
  [address("battleMusic")]: battle,
} satisfies SoundFile;
