import { createOggEncoder } from "wasm-media-encoders";
import { type SoundFile, sampleRate } from "../../src/shared/sound";
import { type Loaded, merge } from "./load";
import type { Store } from "./store";

/** Seconds. Below, the headers of a compressed file outweigh what it saves. */
const short = 0.5;

/** `sources`: the text that the sounds are written in; while it stays, nothing is computed. */
export const makeSounds = (store: Store, files: Loaded<SoundFile>[], sources: string): Promise<unknown>[] =>
  Object.entries(merge(files)).map(([address, samples]) =>
    store.step(address, sources, async () => ({
      files: { [address]: await encode(samples()) },
      value: null,
    })),
  );

const encode = (samples: Float32Array): Promise<Uint8Array> | Uint8Array =>
  samples.length < short * sampleRate ? wav(samples) : ogg(samples);

function wav(samples: Float32Array): Uint8Array {
  const headerSize = 44;
  const file = Buffer.alloc(headerSize + samples.length * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // plain samples
  file.writeUInt16LE(1, 22); // one channel
  file.writeUInt32LE(sampleRate, 24);
  file.writeUInt32LE(sampleRate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write("data", 36);
  file.writeUInt32LE(samples.length * 2, 40);
  for (const [index, sample] of samples.entries())
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32767), headerSize + index * 2);
  return file;
}

async function ogg(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createOggEncoder();
  encoder.configure({ sampleRate, channels: 1, vbrQuality: 3 });
  // Both results are views that the next call overwrites.
  return Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())]);
}
