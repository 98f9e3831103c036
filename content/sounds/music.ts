import type { SoundFile } from "../../src/shared/sound";
import { address } from "./numbers";
import { type Instrument, Song } from "./synth/song";
import { bass, bell, flute, kalimba, marimba, noise, pad, pluck, slide } from "./synth/voices";

// One tune goes through all music: up to the sixth and back, then three steps that climb. The town whistles it, the bugs
// tiptoe to it in minor until the heroes take it back, and the garden hums it slowly. The last third of the town's and
// the battle's song is nearly empty: it belongs to what the player does.

/** The bass note, and three strings that lie close to those of the next chord. */
const chords: Record<string, [root: number, ...strings: number[]]> = {
  C: [48, 60, 64, 67],
  G: [43, 59, 62, 67],
  Am: [45, 60, 64, 69],
  F: [41, 60, 65, 69],
  Em: [40, 59, 64, 67],
  Dm: [38, 62, 65, 69],
};

/** Calls `play` for each bar with the notes of its chord. */
function accompany(names: string, play: (bar: number, root: number, strings: number[]) => void): void {
  names.split(/[\s|]+/).forEach((name, bar) => {
    const [root, ...strings] = chords[name];
    play(bar, root, strings);
  });
}

const wood: Instrument = (note) => marimba(note, 0.3);
const tongues: Instrument = (note) => kalimba(note, 0.5);

const drum = () => slide(210, 85, 0.06, 0.06);
const block = () => marimba(91, 0.014);
const brush = () => noise(0.028, 0.4);

/** What the town's band plays under the tune; from a bar on it leaves most of it out. */
function band(song: Song, names: string, restsFrom: number): void {
  accompany(names, (bar, root, strings) => {
    const rests = bar >= restsFrom;
    song.beat(bar, "8...5...", (step) => bass(step && !rests ? strings[2] - 24 : root, 0.28), 0.9);
    strings.forEach((note, index) => {
      song.beat(bar, rests ? "..3...2." : "..3..13.", () => pluck(note, 0.16), 0.5, index * 0.011);
    });
    if (rests) return;
    song.beat(bar, "4.......", drum);
    song.beat(bar, "..2...3.", block);
  });
}

const theme = `
  E5 . G5 A5 . G5 E5 . | C5 . D5 E5 . . . . | A5 . G5 A5 . C6 A5 . | G5 . E5 D5 . . . . |
  E5 . G5 A5 . G5 E5 . | C5 . D5 E5 . . . . | D5 . F5 E5 . D5 B4 . | C5 . . . . . - -`;

/** A walk through the bean town: small guitar, clay flute and marimba. */
function home(): Float32Array {
  const song = new Song(24, 112);
  band(song, "C Am F G C Am G C | F C F C Dm Am Dm G | Am F C G C Am Dm G", 16);
  song.tune(0, flute, 0.27, theme);
  song.tune(0, wood, 0.3, theme);
  const calls = `
    C6 . . A5 . - - - | G5 . . E5 . - - - | C6 . . A5 . - - - | G5 . . E5 . - - - |
    F5 . . D5 . E5 F5 . | E5 . . C5 . . . . | F5 . E5 D5 . E5 F5 . | G5 . . . . . . .`;
  song.tune(8, flute, 0.36, calls);
  const answers = "- - - - F5 A5 C6 . | - - - - E5 G5 C6 . | - - - - F5 A5 D6 . | - - - - E5 G5 C6 .";
  song.tune(8, wood, 0.42, answers);
  const thoughts = `
    - - - - C5 . E5 . | A5 . . . . . . . | - - - - E5 . G5 . | D5 . . . . . . . |
    E5 . G5 A5 . G5 E5 . | C5 . D5 E5 . . . . | - - - - F5 . A5 . | D5 . . . G5 . . .`;
  song.tune(16, tongues, 0.42, thoughts);
  return song.finish(-24);
}

/** The end of the opening film: all together, with bells over the tune. */
function film(): Float32Array {
  const song = new Song(8, 112);
  band(song, "C Am F G C Am G C", 8);
  song.tune(0, flute, 0.3, theme);
  song.tune(0, wood, 0.35, theme);
  song.tune(0, (note) => bell(note + 12, 0.3), 0.1, theme);
  return song.finish(-22);
}

const bugs = `
  A4 . C5 D5 . C5 A4 . | A4 . B4 C5 . . . . | F5 . E5 F5 . A5 F5 . | D5 . B4 G4 . . . . |
  A4 . C5 D5 . C5 A4 . | A4 . B4 C5 . . . . | F5 . E5 D5 . C5 D5 . | E5 . . . . . - -`;
const heroes = `
  E5 . G5 A5 . G5 E5 . | D5 . . . . . . . | E5 . G5 A5 . C6 A5 . | A5 . . . . . - - |
  E5 . G5 A5 . G5 E5 . | D5 . E5 G5 . . . . | A5 . G5 F5 . E5 D5 . | D5 . . . B4 . - -`;

/** Many floors lie ahead: drum and bass climb alone; from the middle on it is the battle's tune. */
function tower(): Float32Array {
  const song = new Song(24, 120);
  accompany("Am Am F G Am Am Dm Em | Am Am F G Am Am Dm Em | C G Am F C G F G", (bar, root, strings) => {
    const part = Math.floor(bar / 8);
    song.beat(bar, "8..56.55", (step) => bass(root + [0, 0, 0, 12, 0, 0, 7, 12][step], 0.12));
    song.beat(bar, bar % 4 === 3 ? "7..5.5.6" : "7..5..5.", drum);
    song.beat(bar, "....3..2", block);
    if (part > 0) for (const note of strings) song.beat(bar, "..2...2.", () => pluck(note, 0.08));
    if (part > 1) song.beat(bar, "..2...2.", brush);
  });
  song.tune(8, wood, 0.5, bugs);
  song.tune(16, flute, 0.27, heroes);
  song.tune(16, wood, 0.2, heroes);
  return song.finish(-23);
}

/** The bugs tiptoe, the heroes answer, and then both wait and see. */
function battle(): Float32Array {
  const song = new Song(24, 120);
  accompany("Am Am F G Am Am Dm Em | C G Am F C G F G | Am Am Dm Dm Am Am F Em", (bar, root, strings) => {
    const part = Math.floor(bar / 8);
    song.beat(bar, "8..56.55", (step) => bass(root + [0, 0, 0, 12, 0, 0, 7, 12][step], 0.12));
    song.beat(bar, ["6..4....", "6..45...", "5......."][part], drum);
    song.beat(bar, "....3...", block);
    if (part === 1) song.beat(bar, "..2...2.", brush);
    if (part < 2) for (const note of strings) song.beat(bar, "..2...2.", () => pluck(note, 0.08));
    else song.beat(bar, "..5..45.", (step) => marimba(step === 5 ? 76 : 72, 0.04));
  });
  song.tune(0, wood, 0.5, bugs);
  song.tune(8, flute, 0.27, heroes);
  song.tune(8, wood, 0.2, heroes);
  const signs = `
    - - - - - - - - | - - E5 . A4 . - - | - - - - - - - - | - - F5 . D5 . - - |
    - - - - - - - - | - - E5 . A5 . - - | - - - - - - - - | B4 . E5 . G5 . - -`;
  song.tune(16, tongues, 0.55, signs);
  return song.finish(-23);
}

/** Morning in the garden: thumb piano over long breaths. */
function garden(): Float32Array {
  const song = new Song(8, 80);
  accompany("C Am C G C Em F G", (bar, root, strings) => {
    for (const note of strings) song.tape.add(bar * 3, 3, pad(note, 3), 0.09);
    song.beat(bar, "6.......", () => bass(root, 0.6), 2);
    song.beat(bar, "43334333", (step) => kalimba(strings[[0, 1, 2, 1][step % 4]], 0.6), 2);
  });
  const tune = `
    E5 . . G5 A5 . G5 . | E5 . . . C5 . D5 . | E5 . . . . . . . | D5 . . . . . - - |
    E5 . . G5 A5 . G5 . | B5 . . . G5 . . . | A5 . . G5 F5 . E5 . | D5 . . . . . - -`;
  song.tune(0, flute, 0.3, tune);
  return song.finish(-26);
}

export default {
  [address("gardenMusic")]: garden,
  [address("homeMusic")]: home,
  [address("battleMusic")]: battle,
  [address("towerMusic")]: tower,
  [address("filmMusic")]: film,
} satisfies SoundFile;
