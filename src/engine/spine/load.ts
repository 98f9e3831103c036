import type { PrefabFile } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import "../display/picture";
import type { Texture } from "../display/texture";
import { fetchJson, Loader, loader } from "../io/loader";
import { applyNodeProps, registerElement } from "../scene/build";
import { setPrefabStandIn } from "../scene/prefab";
import { SkeletonData } from "./data";
import type { SkeletonFile } from "./format";
import { SkeletonNode } from "./skeleton";
import { standIn } from "./standin";

/** Address of the skeleton that shows nothing; there is no such file. */
const noSkeleton = "none.skel";

/** The data with its pictures, which lie beside it. What hangs on a missing picture isn't drawn. */
async function loadSkeleton(url: string, fullUrl: string): Promise<SkeletonData> {
  if (url === noSkeleton) return standIn;
  const file = await fetchJson<SkeletonFile>(fullUrl);
  const folder = url.slice(0, url.lastIndexOf("/") + 1);
  const ahead = () => loader.isAhead(fullUrl);
  const pages = file.atlas.pages.map(({ name }) => ({ url: folder + name, type: "texture" as const, ahead }));
  await new Promise((done) => loader.load(pages, Callback.make(null, done, null, true)));
  return new SkeletonData(
    url,
    file,
    pages.map((page) => loader.getRes<Texture>(page.url)),
  );
}

Loader.register("skeleton", ["skel"], loadSkeleton);

/** An effect that nobody has drawn yet loads like the others and ends soon. */
const emptyEffect: PrefabFile = {
  root: {
    type: "skeleton",
    props: { src: noSkeleton },
    scripts: [{ id: "SpineClip", fields: { params: ["none,-1,0,0", ""] } }],
  },
  needs: [],
};
setPrefabStandIn((url) => (url.startsWith("resources/animation/") ? emptyEffect : null));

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
