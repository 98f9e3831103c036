/*
 * Encodes short sine waves and checks the head that encodeSound puts before the sound: its frame
 * count, byte length and playing time.
 */
import { expect, it } from "vitest";
import { readMp3Head } from "../../src/shared/mp3";
import { sampleRate } from "../../src/shared/sound";
import { encodeSound } from "./sounds";

const kilobits = [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160];

/** Every frame begins with its own size. */
function countFrames(file: Uint8Array): number {
  let count = 0;
  for (let at = 0; at < file.length; count++) {
    const size = file[at + 2];
    // The upper four bits pick the bit rate; bit 1 tells of one byte of padding.
    at += Math.floor((72_000 * kilobits[size >> 4]) / sampleRate) + ((size >> 1) & 1);
  }
  return count;
}

it.each([1, 576, 5000])("tells players where a sound of %i samples ends", async (samples) => {
  const file = await encodeSound(new Float32Array(samples).map((_, index) => Math.sin(index / 5)));
  const head = new DataView(file.buffer, file.byteOffset);
  // The head is a frame itself but does not count itself.
  expect(head.getUint32(21)).toBe(countFrames(file) - 1);
  expect(head.getUint32(25)).toBe(file.length);
  expect(readMp3Head(file)?.length).toBeCloseTo(samples / sampleRate, 6);
});
