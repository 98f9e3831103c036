import { MaxRectsPacker } from "maxrects-packer";
import sharp, { type Sharp } from "sharp";
import type { Art } from "../../src/shared/layout/elements";

// The build draws several pictures at a time: each needs one core.
sharp.concurrency(1);

const pageSize = 2048;
/** Each picture's outermost pixels are repeated around it, so that no neighbour shines through when it is scaled. */
const rim = 1;
const gap = 2;

/** A drawn picture. */
export interface Bitmap {
  name: string;
  /** Red, green, blue and alpha of each pixel: no step has to unpack what the last one packed. */
  pixels: Buffer;
  width: number;
  height: number;
}

/** To the file that the page loads. */
export type Encoder = (picture: Sharp) => Promise<Buffer>;

export const openBitmap = ({ pixels, width, height }: Omit<Bitmap, "name">): Sharp =>
  sharp(pixels, { raw: { width, height, channels: 4 } });

export interface Page {
  /** The image file. */
  picture: Buffer;
  width: number;
  height: number;
  frames: Record<string, [x: number, y: number, width: number, height: number]>;
}

/** `density`: pixels for each one of the drawing. */
export async function drawBitmap(name: string, art: Art, density = 1): Promise<Bitmap> {
  const width = Math.ceil(art.width * density);
  const height = Math.ceil(art.height * density);
  const size = `width="${width}" height="${height}" viewBox="0 0 ${art.width} ${art.height}"`;
  const names = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"';
  const svg = `<svg ${names} ${size} preserveAspectRatio="none">${art.svg}</svg>`;
  const pixels = await sharp(Buffer.from(svg)).ensureAlpha().raw().toBuffer();
  return { name, pixels, width, height };
}

/** Places pictures on pages that are at most so wide, the largest first. */
function place(bitmaps: Bitmap[], pageWidth: number) {
  const packer = new MaxRectsPacker(pageWidth, pageSize, gap, { pot: false, square: false });
  const side = ({ width, height }: Bitmap) => Math.max(width, height);
  for (const bitmap of bitmaps.toSorted((a, b) => side(b) - side(a)))
    packer.add(bitmap.width + 2 * rim, bitmap.height + 2 * rim, bitmap);
  const area = packer.bins.reduce((sum, { width, height }) => sum + width * height, 0);
  return { pages: packer.bins, area };
}

/** Empty places cost graphics memory like full ones: of several widths the one that leaves least. */
function placeTightly(bitmaps: Bitmap[]) {
  const widest = Math.max(...bitmaps.map(({ width }) => width)) + 2 * rim;
  let best = place(bitmaps, pageSize);
  const edge = Math.sqrt(best.area);
  for (let share = 0.7; share < 1.6; share += 0.08) {
    const next = place(bitmaps, Math.min(pageSize, Math.max(widest, Math.round(edge * share))));
    if (next.pages.length <= best.pages.length && next.area < best.area) best = next;
  }
  return best.pages;
}

/** Packs pictures into as few pages as they need. */
export function packPages(bitmaps: Bitmap[], encode: Encoder): Promise<Page[]> {
  return Promise.all(
    placeTightly(bitmaps).map(async ({ rects, width, height }) => {
      const frames: Page["frames"] = {};
      const placed = rects.map(async ({ x, y, data }) => {
        const bitmap: Bitmap = data;
        frames[bitmap.name] = [x + rim, y + rim, bitmap.width, bitmap.height];
        const edges = { top: rim, bottom: rim, left: rim, right: rim, extendWith: "copy" } as const;
        const input = await openBitmap(bitmap).extend(edges).raw().toBuffer();
        const raw = { width: bitmap.width + 2 * rim, height: bitmap.height + 2 * rim, channels: 4 } as const;
        return { input, raw, left: x, top: y };
      });
      const canvas = sharp({ create: { width, height, channels: 4, background: "#0000" } });
      const whole = canvas.composite(await Promise.all(placed));
      return { picture: await encode(whole), width, height, frames };
    }),
  );
}

/** Flat paint with hard edges: 256 well chosen colours without loss are half as heavy as all colours with some. */
export const encodeFlat: Encoder = async (picture) => {
  const reduced = await picture.png({ palette: true, dither: 0.6, compressionLevel: 0 }).toBuffer();
  return sharp(reduced).webp({ lossless: true }).toBuffer();
};

/** Scenery and light: wide soft gradients. */
export const encodeSoft = (picture: Sharp, quality = 80): Promise<Buffer> =>
  picture.webp({ quality, alphaQuality: 90, smartSubsample: quality >= 80 }).toBuffer();
