import { MaxRectsPacker } from "maxrects-packer";
import sharp from "sharp";
import type { AtlasRecord, RegionRecord, SkeletonFile } from "../../src/engine/spine/format";
import type { PrefabFile } from "../../src/shared/layout/format";
import { round } from "./keys";
import type { Picture, Skeleton } from "./rig";

const pageSize = 2048;
/** Each picture's outermost pixels are repeated around it, so that no neighbour shines through when it is scaled. */
const rim = 1;
const gap = 2;
const clear = { r: 0, g: 0, b: 0, alpha: 0 };

/**
 * All files of one skeleton, by address: the data ("*.skel"), its pictures on one page, and the effect prefab
 * that plays its steps ("*.lh").
 */
export async function packSkeleton(
  address: string,
  skeleton: Skeleton,
): Promise<Record<string, string | Uint8Array>> {
  const base = address.replace(/\.skel$/, "");
  const data = structuredClone(skeleton.data);
  const attachments = (data.skins ?? []).flatMap((skin) =>
    Object.values(skin.attachments ?? {}).flatMap((bySlot) => Object.values(bySlot)),
  );
  const whole = new Set(attachments.map((one) => one.type === "mesh" && one.path));
  const drawn = await Promise.all(
    Object.entries(skeleton.pictures).map(([name, picture]) => draw(name, picture, !whole.has(name))),
  );
  for (const one of attachments) {
    const picture = one.type === undefined && drawn.find(({ name }) => name === one.path);
    if (picture) fit(one, picture);
  }
  const { atlas, page } = await fillPage(`${base.slice(base.lastIndexOf("/") + 1)}.webp`, drawn);
  const file: SkeletonFile = { ...data, atlas };
  const effect: PrefabFile = {
    root: {
      type: "skeleton",
      props: { name: "effect", src: address },
      scripts: [{ id: "SpineClip", fields: { params: skeleton.steps } }],
    },
    needs: [address],
  };
  return {
    [address]: JSON.stringify(file),
    [`${base}.webp`]: page,
    [`${base}.lh`]: JSON.stringify(effect),
  };
}

interface Drawn {
  name: string;
  pixels: Buffer;
  /** The part of the picture that is painted, in pixels. */
  left: number;
  top: number;
  width: number;
  height: number;
  picture: Picture;
}

/** Renders a picture and, unless something needs it whole, cuts off what is empty around it. */
async function draw(name: string, picture: Picture, cut: boolean): Promise<Drawn> {
  const width = Math.ceil(picture.width * picture.density);
  const height = Math.ceil(picture.height * picture.density);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${picture.width} ${picture.height}" preserveAspectRatio="none">${picture.svg}</svg>`;
  const whole = await sharp(Buffer.from(svg)).ensureAlpha().png({ compressionLevel: 0 }).toBuffer();
  let area = { left: 0, top: 0, width, height };
  if (cut) {
    const { info } = await sharp(whole)
      .trim({ background: clear, threshold: 0 })
      .toBuffer({ resolveWithObject: true });
    const { trimOffsetLeft = 0, trimOffsetTop = 0 } = info;
    // One empty pixel stays, so that edges are smooth when the part turns.
    const left = Math.max(0, -trimOffsetLeft - 1);
    const top = Math.max(0, -trimOffsetTop - 1);
    const right = Math.min(width, info.width - trimOffsetLeft + 1);
    const bottom = Math.min(height, info.height - trimOffsetTop + 1);
    area = { left, top, width: right - left, height: bottom - top };
  }
  const edges = { top: rim, bottom: rim, left: rim, right: rim, extendWith: "copy" } as const;
  const pixels = await sharp(whole).extract(area).extend(edges).png({ compressionLevel: 0 }).toBuffer();
  return { name, pixels, picture, ...area };
}

async function fillPage(name: string, drawn: readonly Drawn[]) {
  const packer = new MaxRectsPacker(pageSize, pageSize, gap, { pot: false, square: false });
  for (const one of drawn) packer.add(one.width + 2 * rim, one.height + 2 * rim, one);
  const [bin, more] = packer.bins;
  if (!bin || more)
    throw new Error(`${name}: ${more ? "the pictures do not fit on one page" : "no pictures"}`);
  const regions: AtlasRecord["regions"] = {};
  for (const { x, y, data } of bin.rects) {
    const { width, height } = data as Drawn;
    regions[data.name] = { page: 0, x: x + rim, y: y + rim, width, height };
  }
  const { width, height } = bin;
  const page = await sharp({ create: { width, height, channels: 4, background: clear } })
    .composite(bin.rects.map(({ x, y, data }) => ({ input: data.pixels, left: x, top: y })))
    .webp({ quality: 88, alphaQuality: 100, smartSubsample: true })
    .toBuffer();
  const atlas: AtlasRecord = { pages: [{ name, width, height }], regions };
  return { atlas, page };
}

/** Makes a rectangle as large as what is left of its picture. */
function fit(region: RegionRecord, { picture, left, top, width, height }: Drawn): void {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = region;
  const { density } = picture;
  const right = ((left + width / 2) / density - picture.width / 2) * scaleX;
  const up = (picture.height / 2 - (top + height / 2) / density) * scaleY;
  const angle = (rotation * Math.PI) / 180;
  region.x = round(x + right * Math.cos(angle) - up * Math.sin(angle));
  region.y = round(y + right * Math.sin(angle) + up * Math.cos(angle));
  region.width = round(width / density);
  region.height = round(height / density);
}
