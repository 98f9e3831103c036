import { sampleRate } from "../../../src/shared/sound";
import type { Voice } from "./tape";

/** Overtones that the sample rate cannot carry would come back as false low ones. */
const highest = sampleRate * 0.45;

const wave = (hertz: number, time: number) => (hertz > highest ? 0 : Math.sin(2 * Math.PI * hertz * time));

/** Frequency of a note by its number: 60 is the middle C, 12 an octave. */
const pitch = (note: number) => 440 * 2 ** ((note - 69) / 12);

const attack = (time: number, seconds: number) => Math.min(1, time / seconds);

/** A wooden bar struck with a soft mallet. */
export const marimba = (note: number, ring = 0.32): Voice => {
  const hertz = pitch(note);
  return (time) =>
    attack(time, 0.002) *
    (wave(hertz, time) * Math.exp(-time / ring) +
      0.4 * wave(hertz * 3.93, time) * Math.exp(-time / (ring * 0.3)) +
      0.25 * wave(hertz * 9.2, time) * Math.exp(-time / 0.022));
};

/** Metal tongues over a wooden box: a thumb piano. */
export const kalimba = (note: number, ring = 0.7): Voice => {
  const hertz = pitch(note);
  return (time) =>
    attack(time, 0.003) *
    (wave(hertz, time) * Math.exp(-time / ring) +
      0.22 * wave(hertz * 2.01, time) * Math.exp(-time / (ring * 0.5)) +
      0.3 * wave(hertz * 5.4, time) * Math.exp(-time / 0.07));
};

/** A small bell. */
export const bell = (note: number, ring = 0.5): Voice => {
  const hertz = pitch(note);
  return (time) =>
    attack(time, 0.001) *
    (wave(hertz, time) * Math.exp(-time / ring) +
      0.5 * wave(hertz * 2.76, time) * Math.exp(-time / (ring * 0.5)) +
      0.25 * wave(hertz * 5.4, time) * Math.exp(-time / (ring * 0.25)));
};

/** A plucked low string. A phone gives nothing of its ground tone: the ear hears that in the overtones. */
export const bass = (note: number, ring = 0.35): Voice =>
  plucked(note, ring, 0.006, [1, 0.55, 0.42, 0.3, 0.16, 0.1]);

/** A short nylon string: a small guitar. */
export const pluck = (note: number, ring = 0.3): Voice =>
  plucked(note, ring, 0.002, [1, 0.8, 0.6, 0.3, 0.35, 0.25, 0.15, 0.1]);

/** A string: its higher overtones fade sooner. */
const plucked = (note: number, ring: number, start: number, overtones: readonly number[]): Voice => {
  const hertz = pitch(note);
  return (time) => {
    const fade = Math.exp((-0.4 * time) / ring);
    let volume = Math.exp((-0.6 * time) / ring) * attack(time, start);
    let sum = 0;
    overtones.forEach((share, index) => {
      volume *= fade;
      sum += share * volume * wave(hertz * (index + 1), time);
    });
    return sum;
  };
};

/** A clay flute: it starts softly, and long notes begin to tremble. */
export const flute = (note: number, seconds: number): Voice => {
  const hertz = pitch(note);
  return (time) => {
    const tremble = Math.min(1, Math.max(0, time - 0.25) / 0.3) * Math.sin(2 * Math.PI * 5.2 * time);
    const phase = 2 * Math.PI * hertz * time + tremble;
    const shape =
      attack(time, 0.03) *
      Math.min(1, Math.max(0, seconds - time) / 0.07) *
      (0.7 + 0.3 * Math.exp(-time / 0.2));
    return shape * (Math.sin(phase) + 0.3 * Math.sin(2 * phase) + 0.2 * Math.sin(3 * phase));
  };
};

/** Breath of several slow voices, swelling and fading over `seconds`. */
export const pad = (note: number, seconds: number): Voice => {
  const hertz = pitch(note);
  return (time) => {
    const swell = Math.sin(Math.min(1, time / seconds) * Math.PI) ** 0.7;
    return (
      swell * (wave(hertz, time) + 0.6 * wave(hertz * 1.004, time) + 0.2 * wave(hertz * 2.002, time)) * 0.5
    );
  };
};

/** A tone that slides: bubbles, pops, springs. */
export const slide = (from: number, to: number, seconds: number, ring = seconds * 0.4): Voice => {
  const rate = Math.log(to / from) / seconds;
  return (time) => {
    const turns = (from * (Math.exp(rate * Math.min(time, seconds)) - 1)) / rate;
    return (
      attack(time, 0.002) *
      Math.exp(-time / ring) *
      Math.sin(2 * Math.PI * (turns + to * Math.max(0, time - seconds)))
    );
  };
};

/** Rubber that is pressed together: it creaks upwards, ever louder, and stops. */
export const squeeze = (from: number, to: number, seconds: number): Voice => {
  const creak = slide(from, to, seconds, 1);
  return (time) => (time / seconds) ** 1.4 * (0.8 + 0.2 * wave(34, time)) * creak(time);
};

/** Air and dust. `dull` from 0 (hiss) to 1 (thud); the same noise at every build. */
export const noise = (ring: number, dull = 0.5, swell = 0.002): Voice => {
  let seed = 12345;
  let smooth = 0;
  return (time) => {
    seed = (Math.imul(seed, 1103515245) + 12345) & 0x7fffffff;
    smooth += (seed / 0x3fffffff - 1 - smooth) * (1 - dull) ** 1.5;
    return attack(time, swell) * Math.exp(-Math.max(0, time - swell) / ring) * smooth;
  };
};
