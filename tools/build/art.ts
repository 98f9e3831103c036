import { MaxRectsPacker } from "maxrects-packer";
import sharp, { type Sharp } from "sharp";
import type { Art } from "../../src/shared/layout/elements";
import type { ImageItem, PackageFile } from "../../src/shared/layout/format";
import { packageAddress } from "../../src/shared/packages";
import type { Images } from "./images";
import type { Store } from "./store";

const pageSize = 2048;
/** Each picture's outermost pixels are repeated around it, so that no neighbour shines through when it is scaled. */
const rim = 1;
const gap = 2;

export type Atlas = Pick<PackageFile, "pages" | "images">;

const storedSize = ({ width, height, density = 1 }: Art & { density?: number }): [number, number] => [
  Math.ceil(width * density),
  Math.ceil(height * density),
];

/** The picture in pixels. */
function draw({ width, height, svg }: Art, [pixelsWide, pixelsHigh]: [number, number]): Sharp {
  const size = `width="${pixelsWide}" height="${pixelsHigh}" viewBox="0 0 ${width} ${height}"`;
  const root = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size}>${svg}</svg>`;
  return sharp(Buffer.from(root)).ensureAlpha();
}

/** Half the weight of a PNG. Browsers know a picture by its content, not by its address. */
const encode = (picture: Sharp) =>
  picture.webp({ quality: 85, alphaQuality: 90, smartSubsample: true }).toBuffer();

/** No heavier for flat colours, and without the blocks that show where nine-slice pictures are stretched. */
const encodePage = (picture: Sharp) => picture.webp({ nearLossless: true, quality: 40 }).toBuffer();

/** A picture that the game loads by its own address. */
export const drawPicture = (store: Store, address: string, art: Art): Promise<unknown> =>
  store.step(address, art, async () => ({
    files: { [address]: await encode(draw(art, storedSize(art))) },
    value: null,
  }));

export interface Page {
  picture: Uint8Array;
  frames: Record<string, ImageItem["frame"]>;
}

/** Packs pictures into as few pages as they need. `density`: pixels stored for each one of the drawing. */
export async function packPages(images: Record<string, Art & { density?: number }>): Promise<Page[]> {
  const packer = new MaxRectsPacker(pageSize, pageSize, gap, { pot: false, square: false });
  for (const [name, art] of Object.entries(images)) {
    const [width, height] = storedSize(art);
    packer.add(width + 2 * rim, height + 2 * rim, name);
  }
  return Promise.all(
    packer.bins.map(async ({ rects, width, height }) => {
      const frames: Page["frames"] = {};
      const placed = rects.map(async ({ x, y, data: name }) => {
        const size = storedSize(images[name]);
        frames[name] = [x + rim, y + rim, ...size];
        const edges = { top: rim, bottom: rim, left: rim, right: rim, extendWith: "copy" } as const;
        const input = await draw(images[name], size).extend(edges).png({ compressionLevel: 0 }).toBuffer();
        return { input, left: x, top: y };
      });
      const canvas = sharp({ create: { width, height, channels: 4, background: "#0000" } });
      return { picture: await encodePage(canvas.composite(await Promise.all(placed))), frames };
    }),
  );
}

/** The atlas of a UI package. */
export const drawAtlas = (store: Store, packageName: string, images: Images): Promise<Atlas> =>
  store.step(`atlas ${packageName}`, images, async () => {
    const pages = await packPages(images);
    const addresses = pages.map((_, page) => packageAddress(packageName).replace(".fui", `_${page}.webp`));
    const items = pages.flatMap(({ frames }, page) =>
      Object.entries(frames).map(([name, frame]) => {
        const { width, height, borders, tile } = images[name];
        return [name, { page, frame, size: [width, height], borders, tile }];
      }),
    );
    return {
      files: Object.fromEntries(pages.map(({ picture }, page) => [addresses[page], picture])),
      value: { pages: addresses, images: Object.fromEntries(items) },
    };
  });
