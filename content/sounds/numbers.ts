import type { SoundNumber } from "../../src/shared/soundNumbers";

export type { SoundNumber };

export const fileName = (name: SoundNumber) => `${name}.mp3`;

export const address = (name: SoundNumber) => `resources/Music/${fileName(name)}`;
