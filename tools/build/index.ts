/*
 * Turns the project's content into the game's files: loads each kind of content, hands it to the
 * makers of sounds, fonts, prefabs, tables and packages, and returns a report. The steps share one
 * Store, one ImageIndex and one list of problems. Order matters: layouts, prefabs and table
 * references are read first and tell the index which images they name, and only then are atlases,
 * single pictures and the icon list made from it.
 */
import { basename, join } from "node:path";
import { readLayouts } from "../../src/battle/rules/layouts";
import type { ClipMap } from "../../src/shared/clip";
import type { ArtFile, PackageLayout, PrefabLayout } from "../../src/shared/layout/elements";
import type { PackageFile } from "../../src/shared/layout/format";
import { packageAddress } from "../../src/shared/packages";
import { seededNumbers } from "../../src/shared/seededNumbers";
import type { SoundFile } from "../../src/shared/sound";
import { loginTables, tableFiles } from "../../src/shared/tableFiles";
import type { References } from "../../src/shared/tables/references";
import { packSkeleton, type SkeletonMap } from "../skeleton";
import { drawAtlas, drawPicture } from "./art";
import { makeFonts, setArtFont, usedCharacters } from "./fonts";
import { ImageIndex } from "./images";
import { joinLayouts, makePrefabs } from "./layouts";
import { type Loaded, loadContent, merge } from "./load";
import { makeSounds } from "./sounds";
import { sourceText } from "./sources";
import { Store, type Told } from "./store";
import { checkReferences, collectOpcodes, type JoinedTables, joinTables } from "./tables";

export interface BuildOptions {
  /** The project's folder. */
  root: string;
  /** Adds the gallery and plain tiles for missing pictures, and opens the developer panel. */
  developer: boolean;
  /**
   * Called after a step that had to run and succeeded, with the steps done and those asked for so
   * far; the second number may still grow. Skipped steps do not count.
   */
  told?: Told;
}

/**
 * A build with problems still writes what it can and returns normally, so callers must look at
 * `problems`. `missing` is filled with or without `developer`, which only adds the tiles.
 */
export interface BuildReport {
  /** One line each. */
  problems: string[];
  /** Images that a layout or table names and nobody has drawn. */
  missing: string[];
  /** Something differs from the last build. */
  changed: boolean;
}

/** Makes all files that the game loads, in "generated/", out of the project's content. */
export async function buildContent({ root, developer, told = () => {} }: BuildOptions): Promise<BuildReport> {
  const problems: string[] = [];
  // Waits for every job, also after one has failed, and turns each rejection into a problem line.
  // The promise it returns does not reject for a failed job, so `beside` can be left alone until
  // the end.
  const finish = async (jobs: Promise<unknown>[]) => {
    for (const job of await Promise.allSettled(jobs))
      if (job.status === "rejected") problems.push(`${job.reason}`);
  };
  const cache = join(root, "node_modules/.cache/content");
  const store = await Store.open(join(root, "generated"), join(cache, "record.json"), told);
  const load = await loadContent(root, problems);
  const written = ["src", "server", "content", ...(developer ? ["test/gallery"] : [])];
  const characters = await usedCharacters(written.map((folder) => join(root, folder)));
  await setArtFont(cache, characters);

  const images = new ImageIndex(await load<ArtFile>("art"), developer, problems);
  const layouts = await load<PackageLayout>("layouts");
  // Galleries come last: where one repeats a component of the same package, joinLayouts reports it
  // and the later one wins.
  if (developer) layouts.push(...(await load<PackageLayout>("galleries")));
  const components = joinLayouts(layouts, images, problems);
  // A file holds one prefab, or a family of them.
  const prefabs = (await load<PrefabLayout | PrefabLayout[]>("prefabs")).flatMap(({ value }) => value);
  const clips = merge(await load<ClipMap>("clips"), problems);
  const sounds = await load<SoundFile>("sounds");
  const soundFiles = sounds.map(({ file }) => join(root, file));
  // Nothing else waits for them.
  const beside = finish([
    ...makeSounds(store, soundFiles, await sourceText(join(root, "content/sounds"))),
    makeFonts(store, root, characters),
  ]);
  // Must be settled before `store.addresses` is read below, since a file counts there only once
  // its step has recorded it.
  await finish([
    ...makePrefabs(store, prefabs, images),
    ...makeSkeletons(store, merge(await load<SkeletonMap>("skeletons"), problems)),
    ...makeClips(store, clips),
    ...makeSettings(store, await load<object>("settings"), developer),
    ...(await load<string>("texts")).map(({ file, value }) =>
      store.file(`resources/GameConfig/${basename(file)}`, value),
    ),
  ]);

  const tables = joinTables(await load<JoinedTables>("tables"), problems);
  collectOpcodes(tables);
  // Added before the check and the writing, so it is searched and saved like any other table. The
  // prefabs still hold plain image names here, because makePrefabs changes only copies.
  Object.assign(tables, { battleLayouts: readLayouts(prefabs, clips) });
  const references = merge(await load<References>("references"), problems);
  // Sounds may still be in the making, so their addresses are taken from the keys of the sound
  // files instead of the store. The merge also reports an address that two files claim.
  const files = new Set([...store.addresses, ...Object.keys(merge(sounds, problems))]);
  problems.push(...checkReferences(tables, references, files, (name) => images.need(name)));

  // Everything that names images has been read: the tiles of the missing ones are drawn with the others.
  await finish([
    ...makeTables(store, tables),
    store.file("resources/config/modnar.json", JSON.stringify(seededNumbers())),
    store.file("resources/UI/FguiIcon.json", JSON.stringify(images.icons())),
    ...images.single.map(([address, art]) => drawPicture(store, address, art)),
    ...makePackages(store, images, components),
  ]);
  // close() writes the record from what is kept by then. A sound still in work would go in without
  // its input and be made again next time, and its failure could miss the report.
  await beside;
  return { problems, missing: [...images.missing], changed: await store.close() };
}

/** The few tables of the login, and all others behind them. */
function makeTables(store: Store, tables: JoinedTables): Promise<unknown>[] {
  const isForLogin = ([name]: [string, unknown]) => loginTables.includes(name);
  const rows = Object.entries(tables);
  const first = Object.fromEntries(rows.filter(isForLogin));
  const later = Object.fromEntries(rows.filter((table) => !isForLogin(table)));
  // The login file carries the address of the other one in `laterTables`, so whoever has read the
  // first knows where the rest lies.
  return [
    store.file(tableFiles.login, JSON.stringify({ ...first, laterTables: tableFiles.game })),
    store.file(tableFiles.game, JSON.stringify(later)),
  ];
}

/**
 * Goes through step() and not file(), so packing is skipped while the skeleton's description and
 * the tools' own text stay the same. Later steps need nothing from it, hence the null.
 */
const makeSkeletons = (store: Store, skeletons: SkeletonMap): Promise<unknown>[] =>
  Object.entries(skeletons).map(([address, skeleton]) =>
    store.step(address, skeleton, async () => ({
      files: await packSkeleton(address, skeleton),
      value: null,
    })),
  );

const makeClips = (store: Store, clips: ClipMap): Promise<unknown>[] =>
  Object.entries(clips).map(([address, clip]) => store.file(address, JSON.stringify(clip)));

const makeSettings = (store: Store, files: Loaded<object>[], developer: boolean): Promise<unknown>[] =>
  files.map(({ file, value }) => {
    // "AppConfig.ts" becomes "resources/GameConfig/AppConfig.json". Folders are dropped, so base
    // names must differ.
    const name = basename(file, ".ts");
    // Stands after the spread, so it overrides whatever the content says.
    const content = name === "AppConfig" ? { ...value, isEditor: developer } : value;
    return store.file(`resources/GameConfig/${name}.json`, JSON.stringify(content));
  });

function makePackages(
  store: Store,
  images: ImageIndex,
  components: Map<string, PackageFile["components"]>,
): Promise<unknown>[] {
  // A package may have only pictures or only components; either is enough to get a file, with the
  // other part made from an empty object.
  const names = new Set([...images.atlases.keys(), ...components.keys()]);
  return [...names].map(async (name) => {
    const atlas = await drawAtlas(store, name, images.atlases.get(name) ?? {});
    const file: PackageFile = { name, ...atlas, components: components.get(name) ?? {} };
    await store.file(packageAddress(name), JSON.stringify(file));
  });
}
