import sharp, { type Sharp } from "sharp";
import type { Art } from "../../src/shared/layout/elements";

// The build draws several pictures at a time: each needs one core.
sharp.concurrency(1);
// No picture is opened twice.
sharp.cache(false);

/** A drawn picture: red, green, blue and alpha of each pixel. No step has to unpack what the last one packed. */
export interface Bitmap {
  pixels: Buffer;
  width: number;
  height: number;
}

export interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

const channels = 4;

export const openBitmap = ({ pixels, width, height }: Bitmap): Sharp =>
  sharp(pixels, { raw: { width, height, channels } });

export const emptyBitmap = (width: number, height: number): Bitmap => ({
  pixels: Buffer.alloc(width * height * channels),
  width,
  height,
});

/** `density`: pixels for each one of the drawing. */
export async function drawBitmap(art: Art, density = 1): Promise<Bitmap> {
  const width = Math.ceil(art.width * density);
  const height = Math.ceil(art.height * density);
  const size = `width="${width}" height="${height}" viewBox="0 0 ${art.width} ${art.height}"`;
  const names = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"';
  const svg = `<svg ${names} ${size} preserveAspectRatio="none">${art.svg}</svg>`;
  const pixels = await sharp(Buffer.from(svg)).ensureAlpha().raw().toBuffer();
  return { pixels, width, height };
}

/** The part that anything is painted on; without any paint it is empty. */
export function paintedArea({ pixels, width, height }: Bitmap): Area {
  const isPainted = (x: number, y: number) => pixels[(y * width + x) * channels + 3] > 0;
  let [left, right, top, bottom] = [width, 0, height, 0];
  for (let y = 0; y < height; y++) {
    // Only what would widen the area is looked at.
    let first = 0;
    while (first < width && !isPainted(first, y)) first++;
    if (first === width) continue;
    left = Math.min(left, first);
    let last = width - 1;
    while (last >= right && !isPainted(last, y)) last--;
    right = Math.max(right, last + 1);
    top = Math.min(top, y);
    bottom = y + 1;
  }
  return { left, top, width: Math.max(0, right - left), height: Math.max(0, bottom - top) };
}

export function cutOut({ pixels, width: whole }: Bitmap, { left, top, width, height }: Area): Bitmap {
  const part = emptyBitmap(width, height);
  for (let y = 0; y < height; y++) {
    const row = ((top + y) * whole + left) * channels;
    pixels.copy(part.pixels, y * width * channels, row, row + width * channels);
  }
  return part;
}

/** Copies a picture into a larger one, and its outermost pixels so many times around it. */
export function paste(page: Bitmap, { pixels, width, height }: Bitmap, left: number, top: number, rim = 0) {
  for (let y = -rim; y < height + rim; y++) {
    const row = Math.min(Math.max(y, 0), height - 1) * width * channels;
    const end = row + width * channels;
    const at = ((top + y) * page.width + left) * channels;
    pixels.copy(page.pixels, at, row, end);
    for (let x = 1; x <= rim; x++) {
      pixels.copy(page.pixels, at - x * channels, row, row + channels);
      pixels.copy(page.pixels, at + (width + x - 1) * channels, end - channels, end);
    }
  }
}
