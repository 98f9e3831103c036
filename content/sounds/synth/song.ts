import { Tape, type Voice } from "./tape";

/** A voice for a note that is held so many seconds. */
export type Instrument = (note: number, seconds: number) => Voice;

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

const noteNumber = (name: string) => 12 * (Number(name[1]) + 1) + steps[name[0]];

/** So much of a step comes every second one late: the music skips instead of marching. */
const swing = 0.14;
/** Seconds that a note may ring on when it is no longer held. */
const ringing = 1.1;

/** Music that begins again when it ends, in bars of eight steps. */
export class Song {
  readonly tape: Tape;
  readonly #step: number;

  constructor(bars: number, beatsPerMinute: number) {
    this.#step = 30 / beatsPerMinute;
    this.tape = new Tape(bars * 8 * this.#step, true);
  }

  /** Notes of one step each: "." holds the last one, "-" is a rest. */
  tune(bar: number, instrument: Instrument, volume: number, text: string): void {
    const names = text.trim().split(/[\s|]+/);
    names.forEach((name, step) => {
      if (name === "." || name === "-") return;
      const next = names.findIndex((other, at) => at > step && other !== ".");
      const held = ((next < 0 ? names.length : next) - step) * this.#step;
      const weight = step % 4 ? 0.85 : 1; // the first and the third beat lean on their notes
      this.#play(bar, step, held + ringing, instrument(noteNumber(name), held), volume * weight);
    });
  }

  /** A bar of accompaniment, one sign for each step: how loud, from 1 to 9, or nothing. */
  beat(bar: number, volumes: string, voice: (step: number) => Voice, seconds = 0.5, late = 0): void {
    [...volumes].forEach((volume, step) => {
      if (volume !== ".") this.#play(bar, step, seconds, voice(step), Number(volume) / 20, late);
    });
  }

  #play(bar: number, step: number, seconds: number, voice: Voice, volume: number, late = 0): void {
    this.tape.add((bar * 8 + step + (step % 2) * swing) * this.#step + late, seconds, voice, volume);
  }

  /** The room answers in time. */
  finish(level: number): Float32Array {
    return this.tape.echo(this.#step / 2, 0.22).finish(level);
  }
}
