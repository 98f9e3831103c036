import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import sharp from "sharp";
import { afterAll, beforeEach, expect, it } from "vitest";
import type { PackageFile, PrefabFile } from "../../src/shared/layout/format";
import { buildContent } from ".";
import { sampleTile } from "./tile";

const root = mkdtempSync(join(tmpdir(), "content-"));
afterAll(() => rmSync(root, { recursive: true }));

const write = (file: string, text: string) => {
  mkdirSync(dirname(join(root, file)), { recursive: true });
  writeFileSync(join(root, file), text);
};
const made = (address: string) => join(root, "generated", address);
const json = <T>(address: string): T => JSON.parse(readFileSync(made(address), "utf8"));
const packageOf = (name: string) => json<PackageFile>(`resources/UI/fui/${name}.fui`);
const build = (developer = true) => buildContent({ root, developer });

const square = (color: string) =>
  `{ width: 20, height: 10, svg: '<rect width="20" height="10" fill="${color}"/>', borders: [1, 2, 3, 4] }`;
const images = (...names: string[]) =>
  names.map((name) => `{ type: "image", props: { name: "${name}", src: "${name}" } }`).join();

/** Two packages with pictures, and windows, a prefab and a table that use them. */
const project = {
  "content/art/a.ts": `export default [
    { package: "Comm", images: { star: ${square("#ff0000")} } },
    { package: "Shop", images: { star: ${square("#00ff00")}, cart: ${square("#0000ff")} } },
    { package: "resources/UI/Image/Big", images: { sky: ${square("#00ffff")} } },
  ]`,
  "src/Bag.ui.tsx": `export default { package: "Bag", components: {
    BagView: { type: "component", props: {}, children: [${images("star", "cart", "undrawn", sampleTile)}] } } }`,
  "src/Shop.ui.tsx": `export default { package: "Shop", components: {
    ShopView: { type: "component", props: {}, children: [${images("star")}] } } }`,
  "src/Hand.prefab.tsx": `export default { address: "resources/prefab/Hand.lh", root:
    { type: "sprite", props: { src: "cart" }, scripts: [{ id: "S", fields: { other: { asset: "resources/prefab/X.lh" } } }] } }`,
  "content/tables/a.ts": `export default { itemConfig: { 7: { icon: "star", next: 8 }, 9: { icon: "", next: 7 } } }`,
  "src/shared/tables/a.ts": `export const references = { itemConfig: { icon: "image {0}", next: "itemConfig" } }`,
};

beforeEach(() => {
  for (const [file, text] of Object.entries(project)) write(file, text);
});

it("gives each package the images that its layouts show, and finds those of prefabs", async () => {
  await build();
  expect(Object.keys(packageOf("Bag").images).sort()).toEqual(["cart", sampleTile, "star", "undrawn"]);
  expect(json("resources/prefab/Hand.lh")).toMatchObject({
    root: { props: { src: "Shop/cart" } },
    needs: ["resources/UI/fui/Shop.fui", "resources/prefab/X.lh"],
  } satisfies Partial<Record<keyof PrefabFile, unknown>>);
  const stars = json<{ name: string; package: string }[]>("resources/UI/FguiIcon.json").filter(
    ({ name }) => name === "star",
  );
  expect(stars.map((record) => record.package)).toEqual(["Comm", "Shop"]);
});

it("packs pictures with their borders, and leaves single ones alone", async () => {
  await build();
  const { pages, images } = packageOf("Shop");
  const { frame, size, borders } = images.cart!;
  const [left, top, width, height] = frame;
  const area = { left, top, width, height };
  const { dominant } = await sharp(made(pages[0])).extract(area).stats();
  expect({ size, borders, blue: dominant.b > 200 && dominant.r < 50 }).toEqual({
    size: [20, 10],
    borders: [1, 2, 3, 4],
    blue: true,
  });
  expect(await sharp(made("resources/UI/Image/Big/sky.png")).metadata()).toMatchObject({
    width: 20,
    height: 10,
  });
});

it("lists images that nobody has drawn, and shows a tile for them to developers alone", async () => {
  expect((await build(true)).missing).toEqual(["undrawn"]);
  expect(packageOf("Comm").images).toHaveProperty("undrawn");
  expect((await build(false)).missing).toEqual(["undrawn"]);
  expect(packageOf("Comm").images).not.toHaveProperty("undrawn");
});

it("reports what does not exist or cannot be read, and builds the rest", async () => {
  write("src/Broken.ui.tsx", "export default {");
  write("src/Uses.ui.tsx", `import broken from "./Broken.ui"; export default broken`);
  write("content/tables/b.ts", `export default { itemConfig: { 9: {} } }`);
  write("content/sounds/hum.ts", `export default { "hum.mp3": () => new Float32Array(600) }`);
  write("content/sounds/buzz.ts", `export default { "buzz.mp3": () => undefined.length }`);
  const { problems } = await build();
  rmSync(join(root, "src/Broken.ui.tsx"));
  rmSync(join(root, "src/Uses.ui.tsx"));
  rmSync(join(root, "content/tables/b.ts"));
  rmSync(join(root, "content/sounds"), { recursive: true });
  expect(problems).toEqual([
    expect.stringContaining("src/Broken.ui.tsx"),
    expect.stringContaining("src/Uses.ui.tsx"),
    expect.stringContaining(`itemConfig has two rows "9"`),
    "itemConfig.next: no itemConfig 8",
    expect.stringContaining("buzz.ts: Cannot read properties"),
  ]);
  expect(existsSync(made("hum.mp3"))).toBe(true);
  for (const problem of problems) expect(problem).not.toContain("\n");
  expect(packageOf("Bag").components).toHaveProperty("BagView");
});

it("makes anew only what changed, and removes what is gone", async () => {
  await build();
  const time = (address: string) => statSync(made(address)).mtimeMs;
  const [comm, shop] = [time("resources/UI/fui/Comm_0.webp"), time("resources/UI/fui/Shop_0.webp")];
  expect((await build()).changed).toBe(false);
  write("content/art/a.ts", project["content/art/a.ts"].replace("#0000ff", "#00007f"));
  rmSync(join(root, "src/Hand.prefab.tsx"));
  expect((await build()).changed).toBe(true);
  expect(time("resources/UI/fui/Comm_0.webp")).toBe(comm);
  expect(time("resources/UI/fui/Shop_0.webp")).toBeGreaterThan(shop);
  expect(existsSync(made("resources/prefab/Hand.lh"))).toBe(false);
});
