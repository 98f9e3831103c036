import type { Art } from "../../src/shared/layout/elements";
import type { PackageFile } from "../../src/shared/layout/format";
import { atlasAddress } from "../../src/shared/packages";
import { encodeFlat, encodeSoft, packPages } from "./atlas";
import { drawBitmap, openBitmap } from "./bitmap";
import type { Images } from "./images";
import type { Store } from "./store";

export type Atlas = Pick<PackageFile, "pages" | "images">;

/** A picture that the game loads by its own address. */
export const drawPicture = (store: Store, address: string, art: Art): Promise<unknown> =>
  store.step(address, art, async () => ({
    files: { [address]: await encodeSoft(openBitmap(await drawBitmap(art)), art.quality) },
    value: null,
  }));

/** The atlas of a UI package. */
export const drawAtlas = (store: Store, packageName: string, images: Images): Promise<Atlas> =>
  store.step(`atlas ${packageName}`, images, async () => {
    const drawn = Object.entries(images).map(async ([name, art]) => ({ name, ...(await drawBitmap(art)) }));
    const pages = await packPages(await Promise.all(drawn), encodeFlat);
    const addresses = pages.map((_, page) => atlasAddress(packageName, page));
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
