import type { LayoutNode, PackageFile } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import { Texture } from "../display/texture";
import { loader } from "../io/loader";
import { UiPackage } from "./package";

/** For tests: a package that the loader holds already, with one blank page of 256 x 256. A former one goes. */
export async function openPackage(
  name: string,
  components: Record<string, unknown>,
  images: PackageFile["images"] = {},
): Promise<UiPackage> {
  const page = `${name}.png`;
  const file: PackageFile = {
    name,
    pages: [page],
    images,
    components: components as Record<string, LayoutNode>,
  };
  UiPackage.remove(name);
  loader.cacheRes(`${name}.fui`, file);
  loader.cacheRes(page, Texture.blank(256, 256, { url: page }));
  return new Promise((done) => UiPackage.load([name], Callback.make(null, done)));
}
