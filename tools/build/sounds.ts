import { basename } from "node:path";
import { createMp3Encoder } from "wasm-media-encoders";
import { mp3Head } from "../../src/shared/mp3";
import { sampleRate } from "../../src/shared/sound";
import { Assistant } from "./Assistant";
import type { Store } from "./store";

const assistant = new Assistant();

/** `sources`: the text that the sounds are written in; while it stays, nothing is computed. */
export const makeSounds = (store: Store, files: readonly string[], sources: string): Promise<unknown>[] =>
  files.map((file) => store.leave(`sounds ${basename(file)}`, sources, () => assistant.ask("sounds", file)));

let encoder: ReturnType<typeof createMp3Encoder> | undefined;

/** As MP3, which every phone can play. */
export async function encodeSound(samples: Float32Array): Promise<Uint8Array> {
  encoder ??= createMp3Encoder();
  const mp3 = await encoder;
  // 9 makes the smallest files.
  mp3.configure({ sampleRate, channels: 1, vbrQuality: 9 });
  // Both results are views that the next call overwrites.
  const sound = Buffer.concat([Buffer.from(mp3.encode([samples])), Buffer.from(mp3.finalize())]);
  return Buffer.concat([mp3Head(samples.length, sound.length), sound]);
}
