// What an assistant can do.
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { pathToFileURL } from "node:url";
import subsetFont from "subset-font";
import type { SoundFile } from "../../src/shared/sound";
import { encodeSound } from "./sounds";

/** By address. */
export type Files = Record<string, Uint8Array>;

const works = {
  /** A face of one weight with these characters alone. */
  async font(
    address: string,
    weight: number,
    targetFormat: "woff2" | "sfnt",
    characters: string,
  ): Promise<Files> {
    const file = `@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-${weight}-normal.woff2`;
    const source = await readFile(createRequire(import.meta.url).resolve(file));
    return { [address]: await subsetFont(source, characters, { targetFormat, noLayoutClosure: true }) };
  },

  /** All that a file of "content/sounds" describes. */
  async sounds(file: string): Promise<Files> {
    const { default: sounds }: { default: SoundFile } = await import(pathToFileURL(file).href);
    const made: Files = {};
    for (const [address, samples] of Object.entries(sounds)) made[address] = await encodeSound(samples());
    return made;
  },
};

export type Works = typeof works;
export type Answer = { files: Files } | { fault: string };

process.on("message", async ([name, input]: [keyof Works, never[]]) => {
  const work: (...input: never[]) => Promise<Files> = works[name];
  const answer = await work(...input).then<Answer, Answer>(
    (files) => ({ files }),
    (error: Error) => ({ fault: error.message }),
  );
  process.send!(answer);
});
