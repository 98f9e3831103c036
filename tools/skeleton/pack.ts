import { MaxRectsPacker } from "maxrects-packer";
import sharp from "sharp";
import type { AtlasRecord, SkeletonFile } from "../../src/engine/spine/format";
import type { PrefabFile } from "../../src/shared/layout/format";
import type { Picture, Skeleton } from "./rig";

const pageSize = 2048;
/** Each picture's outermost pixels are repeated around it, so that no neighbour shines through when it is scaled. */
const rim = 1;
const gap = 2;

/**
 * All files of one skeleton, by address: the data ("*.skel"), its pictures on one page, and the effect prefab
 * that plays its steps ("*.lh").
 */
export async function packSkeleton(
  address: string,
  { data, pictures, steps }: Skeleton,
): Promise<Record<string, string | Uint8Array>> {
  const base = address.replace(/\.skel$/, "");
  const { atlas, page } = await drawPage(`${base.slice(base.lastIndexOf("/") + 1)}.webp`, pictures);
  const file: SkeletonFile = { ...data, atlas };
  const effect: PrefabFile = {
    root: {
      type: "skeleton",
      props: { name: "effect", src: address },
      scripts: [{ id: "SpineClip", fields: { params: steps } }],
    },
    needs: [address],
  };
  return {
    [address]: JSON.stringify(file),
    [`${base}.webp`]: page,
    [`${base}.lh`]: JSON.stringify(effect),
  };
}

async function drawPage(name: string, pictures: Record<string, Picture>) {
  const packer = new MaxRectsPacker(pageSize, pageSize, gap, { pot: false, square: false });
  for (const [picture, art] of Object.entries(pictures)) {
    const { width, height } = stored(art);
    packer.add(width + 2 * rim, height + 2 * rim, picture);
  }
  const [bin, more] = packer.bins;
  if (more) throw new Error(`${name}: the pictures do not fit on one page`);
  const regions: AtlasRecord["regions"] = {};
  const drawn = bin.rects.map(async ({ x, y, data: picture }) => {
    const art = pictures[picture];
    regions[picture] = { page: 0, x: x + rim, y: y + rim, ...stored(art) };
    const edges = { top: rim, bottom: rim, left: rim, right: rim, extendWith: "copy" } as const;
    const input = await sharp(Buffer.from(svg(art)))
      .ensureAlpha()
      .extend(edges)
      .png({ compressionLevel: 0 })
      .toBuffer();
    return { input, left: x, top: y };
  });
  const { width, height } = bin;
  const page = await sharp({ create: { width, height, channels: 4, background: "#0000" } })
    .composite(await Promise.all(drawn))
    .webp({ quality: 88, alphaQuality: 90, smartSubsample: true })
    .toBuffer();
  return { atlas: { pages: [{ name, width, height }], regions } satisfies AtlasRecord, page };
}

const stored = ({ width, height, density }: Picture) => ({
  width: Math.ceil(width * density),
  height: Math.ceil(height * density),
});

function svg(art: Picture): string {
  const { width, height } = stored(art);
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${art.width} ${art.height}" preserveAspectRatio="none">${art.svg}</svg>`;
}
