import type { PrefabFile } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import type { Node2D } from "../display/node";
import { stage } from "../display/stage";
import { type Ahead, fetchJson, Loader, loader, Missing } from "../io/loader";
import { UiPackage } from "../kit/package";
import { buildTree } from "./build";
import "./elements";

/** A loaded prefab or scene file, from which any number of instances can be made. */
export class Prefab {
  constructor(
    readonly url: string,
    private readonly file: PrefabFile,
  ) {}

  /** Addresses that are loaded with it. */
  get needs(): readonly string[] {
    return this.file.needs;
  }

  create(): Node2D {
    const node = buildTree(this.file.root);
    node.prefabUrl = this.url;
    return node;
  }
}

let standIn: (url: string) => PrefabFile | null = () => null;

/** What takes the place of a prefab that is not there, if anything does. */
export function setPrefabStandIn(find: typeof standIn): void {
  standIn = find;
}

async function readPrefab(url: string, fullUrl: string): Promise<PrefabFile> {
  try {
    return await fetchJson<PrefabFile>(fullUrl);
  } catch (error) {
    const file = error instanceof Missing ? standIn(url) : null;
    if (!file) throw error;
    console.warn(`Replaced, because it is missing: ${url}`);
    return file;
  }
}

/** What cannot be had leaves a gap in the picture, no more. */
async function loadNeeds(needs: readonly string[], ahead: Ahead): Promise<void> {
  const packages = needs.filter((url) => url.endsWith(packageEnding));
  const others = needs.filter((url) => !url.endsWith(packageEnding)).map((url) => ({ url, ahead }));
  await Promise.all([
    new Promise((done) =>
      UiPackage.load(packages.map(keyOf), Callback.make(null, done, null, true), null, ahead),
    ),
    new Promise((done) => loader.load(others, Callback.make(null, done, null, true))),
  ]);
}

const packageEnding = ".fui";
const keyOf = (url: string) => url.slice(0, -packageEnding.length);

/** What prefabs that are being loaded wait for. */
const awaited = new Map<string, readonly string[]>();

function waitsFor(url: string, other: string): boolean {
  return url === other || (awaited.get(url)?.some((need) => waitsFor(need, other)) ?? false);
}

async function loadPrefab(url: string, fullUrl: string): Promise<Prefab> {
  const file = await readPrefab(url, fullUrl);
  if (!file.root) throw new Error("no layout in it");
  file.needs ??= [];
  // Of prefabs that need each other one must not wait, or none would ever be there.
  const needs = file.needs.filter((need) => !waitsFor(need, url));
  awaited.set(url, needs);
  await loadNeeds(needs, () => loader.isAhead(fullUrl));
  awaited.delete(url);
  return new Prefab(url, file);
}

Loader.register("prefab", ["lh"], loadPrefab);
Loader.register("scene", ["ls"], loadPrefab);

const opened = new Map<string, Node2D>();
/** Scenes that are being loaded; closing one takes it out again. */
const coming = new Set<string>();

export const scenes = {
  opened: opened as ReadonlyMap<string, Node2D>,

  /** Beside the open scenes, or closing all others. The callback gets the scene's root, or null after a failure. */
  open(url: string, closeOther = false, whenOpen: Callback | null = null): void {
    coming.add(url);
    const show = (file: Prefab | null) => {
      if (!coming.delete(url)) return;
      if (!file) {
        console.error(`Scene not opened: ${url}`);
        whenOpen?.runWith(null);
        return;
      }
      for (const other of [...opened.keys()]) if (closeOther || other === url) scenes.close(other);
      const root = file.create();
      // Scenes fill the stage and lie behind all that is not one.
      root.offsets = { left: 0, right: 0, top: 0, bottom: 0 };
      stage.addChildAt(root, opened.size);
      opened.set(url, root);
      whenOpen?.runWith(root);
    };
    loader.load(url, Callback.make(null, show, null, true), null, "scene");
  },

  close(url: string): void {
    coming.delete(url);
    opened.get(url)?.destroy();
    opened.delete(url);
  },
};
