import type { AtlasRecord, RegionRecord, SkeletonFile } from "../../src/engine/spine/format";
import type { PrefabFile } from "../../src/shared/layout/format";
import { type Bitmap, drawBitmap, encodeSoft, openBitmap, packPages } from "../build/atlas";
import { round } from "./keys";
import type { Picture, Skeleton } from "./rig";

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

interface Drawn extends Bitmap {
  /** Where the painted part lies in the picture, in pixels. */
  left: number;
  top: number;
  picture: Picture;
}

/** Renders a picture and, unless something needs it whole, cuts off what is empty around it. */
async function draw(name: string, picture: Picture, cut: boolean): Promise<Drawn> {
  const whole = await drawBitmap(name, picture, picture.density);
  if (!cut) return { ...whole, picture, left: 0, top: 0 };
  const { info } = await openBitmap(whole)
    .trim({ background: clear, threshold: 0 })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { trimOffsetLeft = 0, trimOffsetTop = 0 } = info;
  // One empty pixel stays, so that edges are smooth when the part turns.
  const left = Math.max(0, -trimOffsetLeft - 1);
  const top = Math.max(0, -trimOffsetTop - 1);
  const right = Math.min(whole.width, info.width - trimOffsetLeft + 1);
  const bottom = Math.min(whole.height, info.height - trimOffsetTop + 1);
  const area = { left, top, width: right - left, height: bottom - top };
  const pixels = await openBitmap(whole).extract(area).raw().toBuffer();
  return { name, picture, pixels, ...area };
}

async function fillPage(name: string, drawn: Drawn[]) {
  const [page, more] = await packPages(drawn, (picture) => encodeSoft(picture));
  if (!page || more)
    throw new Error(`${name}: ${more ? "the pictures do not fit on one page" : "no pictures"}`);
  const regions = Object.entries(page.frames).map(([picture, [x, y, width, height]]) => [
    picture,
    { page: 0, x, y, width, height },
  ]);
  const { width, height } = page;
  const atlas: AtlasRecord = { pages: [{ name, width, height }], regions: Object.fromEntries(regions) };
  return { atlas, page: page.picture };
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
