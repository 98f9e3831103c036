import type { SoundNumber } from "../../src/shared/soundNumbers";

export type { SoundNumber };

/** The film's files are asked for together, by these names. */
const filmFiles: Partial<Record<SoundNumber, string>> = {
  filmMorning: "bgm_kaichang1",
  filmBugs: "bgm_kaichang2",
  filmBeans: "bgm_kaichang3",
  filmSoldier: "bgm_kaichang4",
  filmFight: "bgm_kaichang5",
  filmGate: "bgm_kaichang6",
  filmMusic: "bgm_kaichang7",
};

export const fileName = (name: SoundNumber) => `${filmFiles[name] ?? name}.mp3`;

export const address = (name: SoundNumber) => `resources/Music/${fileName(name)}`;
