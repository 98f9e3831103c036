import { sampleRate } from "./sound";

/** Samples of one frame at our sample rate. */
const frameSamples = 576;
/** Samples of silence before the sound: the encoder's, and those that every decoder adds. */
const encoderDelay = 576;
const decoderDelay = 529;

const mark = "Info";
/**
 * Where the first frame tells what; the encoder's name must stand there for players to believe the rest. The number of
 * samples is for the game alone.
 */
const at = {
  mark: 13,
  parts: 17,
  frames: 21,
  bytes: 25,
  seeking: 29,
  encoder: 133,
  silence: 153,
  samples: 180,
};

/** In seconds. */
export interface Extent {
  /** Silence before the sound, where a decoder leaves it in. */
  start: number;
  length: number;
}

/**
 * The first frame of an MP3 file, which holds no sound. It tells how much silence encoding has added before the sound, so
 * that players start it at once. What follows it is told as the least that there can be: there is a browser that cuts off
 * twice as much, and some of the sound. The game stops by the number of samples.
 */
export function mp3Head(samples: number, bytes: number): Uint8Array<ArrayBuffer> {
  const head = new Uint8Array(208);
  const view = new DataView(head.buffer);
  const write = (place: number, text: string) => head.set(new TextEncoder().encode(text), place);
  const frames = Math.ceil(samples / frameSamples) + 2;
  view.setUint32(0, 0xfff380c4); // one channel, 22,050 Hz, 208 bytes
  write(at.mark, mark);
  view.setUint32(at.parts, 15); // all that there can be
  view.setUint32(at.frames, frames);
  view.setUint32(at.bytes, head.length + bytes);
  for (let percent = 0; percent < 100; percent++) head[at.seeking + percent] = percent * 2.56;
  view.setUint32(at.silence, (encoderDelay << 12) | decoderDelay);
  view.setUint32(at.samples, samples);
  write(at.encoder, "LAME3.100");
  return head;
}

/** What the head of a file tells; null where it has none. */
export function readMp3Head(file: Uint8Array): Extent | null {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const read = (place: number, length: number) =>
    new TextDecoder().decode(file.subarray(place, place + length));
  if (read(at.mark, 4) !== mark || file.length < at.samples + 4) return null;
  const before = (view.getUint32(at.silence) >> 12) & 4095;
  return {
    start: (before + decoderDelay) / sampleRate,
    length: view.getUint32(at.samples) / sampleRate,
  };
}
