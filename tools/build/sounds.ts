import { createMp3Encoder } from "wasm-media-encoders";
import { mp3Head } from "../../src/shared/mp3";
import { type SoundFile, sampleRate } from "../../src/shared/sound";
import type { Store } from "./store";

/** `sources`: the text that the sounds are written in; while it stays, nothing is computed. */
export const makeSounds = (store: Store, sounds: SoundFile, sources: string): Promise<unknown>[] =>
  Object.entries(sounds).map(([address, samples]) =>
    store.step(
      address,
      sources,
      async () => ({ files: { [address]: await encodeSound(samples()) }, value: null }),
      store.single,
    ),
  );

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
