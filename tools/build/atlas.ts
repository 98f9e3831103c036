import { MaxRectsPacker } from "maxrects-packer";
import sharp, { type Sharp } from "sharp";
import { type Bitmap, emptyBitmap, openBitmap, paste } from "./bitmap";

const pageSize = 2048;
/** Around each picture its outermost pixels are repeated, so that no neighbour shines through when it is scaled. */
const rim = 1;
const gap = 2;

interface Piece extends Bitmap {
  name: string;
}

/** Turns a picture into the file that the page loads. */
export type Encoder = (picture: Sharp) => Promise<Buffer>;

export interface Page {
  /** The image file. */
  picture: Buffer;
  width: number;
  height: number;
  frames: Record<string, [x: number, y: number, width: number, height: number]>;
}

/** Places pictures on pages that are at most so wide, the largest first. */
function place(pieces: Piece[], pageWidth: number) {
  const packer = new MaxRectsPacker(pageWidth, pageSize, gap, { pot: false, square: false });
  const side = ({ width, height }: Bitmap) => Math.max(width, height);
  for (const piece of pieces.toSorted((a, b) => side(b) - side(a)))
    packer.add(piece.width + 2 * rim, piece.height + 2 * rim, piece);
  const area = packer.bins.reduce((sum, { width, height }) => sum + width * height, 0);
  return { pages: packer.bins, area };
}

/** Empty places cost graphics memory like full ones: of several widths the one that leaves least. */
function placeTightly(pieces: Piece[]) {
  const widest = Math.max(...pieces.map(({ width }) => width)) + 2 * rim;
  let best = place(pieces, pageSize);
  const edge = Math.sqrt(best.area);
  for (let share = 0.7; share < 1.6; share += 0.08) {
    const next = place(pieces, Math.min(pageSize, Math.max(widest, Math.round(edge * share))));
    if (next.pages.length <= best.pages.length && next.area < best.area) best = next;
  }
  return best.pages;
}

/** Packs pictures into as few pages as they need. */
export function packPages(pieces: Piece[], encode: Encoder): Promise<Page[]> {
  return Promise.all(
    placeTightly(pieces).map(async ({ rects, width, height }) => {
      const page = emptyBitmap(width, height);
      const frames: Page["frames"] = {};
      for (const { x, y, data } of rects) {
        const piece: Piece = data;
        frames[piece.name] = [x + rim, y + rim, piece.width, piece.height];
        paste(page, piece, x + rim, y + rim, rim);
      }
      return { picture: await encode(openBitmap(page)), width, height, frames };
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
  picture.webp({ quality, effort: 3 }).toBuffer();
