import { Callback } from "../core/callback";
import type { Texture } from "../display/texture";
import { fetchJson, Loader, loader } from "../io/loader";
import { applyNodeProps, registerElement } from "../scene/build";
import { SkeletonData } from "./data";
import type { SkeletonFile } from "./format";
import { SkeletonNode } from "./skeleton";

/** The data with its pictures, which lie beside it. What hangs on a missing picture isn't drawn. */
async function loadSkeleton(url: string, fullUrl: string): Promise<SkeletonData> {
  const file = await fetchJson<SkeletonFile>(fullUrl);
  const folder = url.slice(0, url.lastIndexOf("/") + 1);
  const pages = file.atlas.pages.map(
    ({ name }) =>
      new Promise<Texture | null>((done) => {
        loader.load(
          folder + name,
          Callback.make(null, (page) => done(page), null, true),
          null,
          "texture",
        );
      }),
  );
  return new SkeletonData(url, file, await Promise.all(pages));
}

Loader.register("skeleton", ["skel"], loadSkeleton);

registerElement("skeleton", (props, children, build) => {
  const node = new SkeletonNode();
  applyNodeProps(node, props);
  node.skinName = props.skin ?? node.skinName;
  node.animationName = props.animation ?? "";
  node.loop = props.loop ?? true;
  node.source = props.src ?? "";
  for (const child of children) node.addChild(build(child));
  return node;
});
