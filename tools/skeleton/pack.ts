import type { AtlasRecord, RegionRecord, SkeletonFile } from "../../src/engine/spine/format";
import type { PrefabFile } from "../../src/shared/layout/format";
import { encodeSoft, packPages } from "../build/atlas";
import { type Area, type Bitmap, cutOut, drawBitmap, paintedArea } from "../build/bitmap";
import { round } from "./keys";
import type { Picture, Skeleton } from "./rig";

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

interface Drawn extends Bitmap, Area {
  name: string;
  picture: Picture;
}

/** Renders a picture and, unless something needs it whole, cuts off what is empty around it. */
async function draw(name: string, picture: Picture, cut: boolean): Promise<Drawn> {
  const whole = await drawBitmap(picture, picture.density);
  const all = { left: 0, top: 0, width: whole.width, height: whole.height };
  const area = cut ? grown(paintedArea(whole), all) : all;
  return { name, picture, ...area, ...cutOut(whole, area) };
}

/** One empty pixel stays, so that edges are smooth when the part turns. */
function grown({ left, top, width, height }: Area, all: Area): Area {
  const [x, y] = [Math.max(0, left - 1), Math.max(0, top - 1)];
  return {
    left: x,
    top: y,
    width: Math.min(all.width, left + width + 1) - x,
    height: Math.min(all.height, top + height + 1) - y,
  };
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
