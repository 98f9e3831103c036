/*
 * Runs prefabs and scenes through the real loader, builder and UI kit, with file contents taken
 * from a table in memory. Each test writes its files into that table, loads them by address and
 * examines the nodes that come out. The table and the loader are shared by the tests, so addresses
 * must differ unless a test wants to replace a file, as the scene test does.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from "vitest";
import type { LayoutNode, PrefabFile } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import { Node2D } from "../display/node";
import { stage } from "../display/stage";
import { loader, Missing, setFetcher } from "../io/loader";
import { UiObject } from "../kit/object";
import { buildTree } from "./build";
import { Component, registerScript } from "./component";
import { type Prefab, scenes } from "./prefab";

const files: Record<string, unknown> = {};

beforeEach(() => {
  setFetcher(async (url) => {
    if (!(url in files)) throw new Missing(url);
    return new TextEncoder().encode(JSON.stringify(files[url]));
  });
});
afterEach(() => vi.restoreAllMocks());
afterAll(() => setFetcher(null));

class Bubble extends Component {
  gap = 30;
  text = "unset";
  content: Node2D | null = null;
  settings: { root: Node2D | null; steps: unknown[] } = { root: null, steps: [] };
  ready = "";
  override onAfterDeserialize() {
    // Records what `content` was at this moment. If references were filled in later, it would read
    // "undefined on Bubble".
    this.ready = `${this.content?.name} on ${this.owner.name}`;
  }
}
registerScript("bubble", Bubble);

/**
 * Turns the loader's callback into a promise, which gives null when the load fails.
 */
const load = <T>(url: string) => new Promise<T | null>((done) => loader.load(url, Callback.make(null, done)));

test("a prefab makes instances with scripts, fields and references", async () => {
  files["data.json"] = { speed: 7 };
  // "gone.json" is deliberately absent from the table: a need that can't be had must not keep the
  // prefab from loading.
  files["bubble.lh"] = {
    needs: ["data.json", "gone.json"],
    root: {
      type: "node",
      props: { name: "Bubble", x: 5, width: 100, height: 50, anchor: true, pivotX: 0.5 },
      scripts: [
        {
          id: "bubble",
          fields: {
            text: "hi",
            content: { node: "box.content" },
            settings: { root: { node: "" }, steps: [1, { asset: "data.json" }] },
          },
        },
      ],
      children: [
        {
          type: "node",
          props: { name: "box", left: 10, right: 10 },
          children: [{ type: "node", props: { name: "content" } }],
        },
      ],
    },
  } satisfies PrefabFile;
  const prefab = await load<Prefab>("bubble.lh");
  const [first, second] = [prefab!.create(), prefab!.create()];
  const bubble = first.getComponent(Bubble)!;
  // `gap` has no entry among the file's fields, so it keeps the 30 from the class.
  expect(bubble).toMatchObject({ gap: 30, text: "hi", ready: "content on Bubble" });
  // References are resolved inside nested objects and arrays too. An empty node path means the
  // root of the instance, and the asset becomes the loaded JSON.
  expect(bubble.settings).toEqual({ root: first, steps: [1, { speed: 7 }] });
  // The parent is 100 wide, so 10 on either side leaves 80.
  expect(first.getChildByName("box")).toMatchObject({ x: 10, width: 80 });
  // References are looked up in the tree being built, so instances don't share nodes.
  expect(second.getComponent(Bubble)?.content).not.toBe(bubble.content);
  expect([first.prefabUrl, first.anchorX]).toEqual(["bubble.lh", 0.5]);
});

test("prefabs hold pictures and texts of UI packages", async () => {
  files["Comm.fui"] = {
    name: "Comm",
    pages: [],
    images: {},
    components: {
      Row: {
        type: "component",
        props: { width: 80 },
        children: [{ type: "text", props: { name: "title", text: "row" } }],
      },
    },
  };
  files["sign.lh"] = {
    needs: ["Comm.fui"],
    root: {
      type: "node",
      props: { width: 200 },
      children: [
        { type: "label", props: { name: "label", text: "hello", right: 10, width: 50, autoSize: "none" } },
        { type: "component", props: { name: "row", src: "Comm/Row" } },
      ],
    },
  } satisfies PrefabFile;
  const node = (await load<Prefab>("sign.lh"))!.create();
  // 200 wide, less 10 at the right and 50 of its own width, gives x 140.
  expect(node.getChildByName("label")).toMatchObject({ x: 140, uiObject: { text: "hello" } });
  expect(node.getChildByPath("row.title")).toMatchObject({ uiObject: { text: "row" } });
});

test("prefabs may need each other", async () => {
  const root = { type: "node", props: {} };
  // Egg skips itself and waits for nest, and nest waits for hen. Hen finds that both its needs
  // already lead back to it, so it waits for neither and finishes first, then nest, then egg.
  files["egg.lh"] = { needs: ["egg.lh", "nest.lh"], root };
  files["nest.lh"] = { needs: ["hen.lh"], root };
  files["hen.lh"] = { needs: ["egg.lh", "nest.lh"], root };
  expect(await load<Prefab>("egg.lh")).not.toBeNull();
  expect(await load<Prefab>("hen.lh")).not.toBeNull();
});

test("broken layouts cost one console line each and leave the rest", async () => {
  files["broken.lh"] = {
    needs: [],
    root: {
      type: "node",
      props: {},
      scripts: [{ id: "nobody" }],
      children: [{ type: "nothing", props: { name: "odd" } }],
    },
  };
  const errors = vi.spyOn(console, "error").mockImplementation(() => {});
  const node = (await load<Prefab>("broken.lh"))!.create();
  // The child's message comes first, because a node's children are built before its scripts are
  // added.
  expect(errors.mock.calls.map(([text]) => text)).toEqual([
    'Layout: nothing here makes a "nothing" ("odd")',
    'Layout: no script has the id "nobody" ("")',
  ]);
  // An unknown element still becomes an empty node, so it keeps its place among the children.
  expect(node.numChildren).toBe(1);
});

test("scenes lie behind everything else, open beside others or alone, and are read anew once dropped", async () => {
  const scene = (name: string) => ({ needs: [], root: { type: "node", props: { name } } });
  files["a.ls"] = scene("a");
  files["b.ls"] = scene("b");
  const open = (url: string, closeOther = false) =>
    new Promise<Node2D>((done) => scenes.open(url, closeOther, Callback.make(null, done)));
  const children = () => Array.from({ length: stage.numChildren }, (_, i) => stage.getChildAt(i)?.name);
  const ui = stage.addChild(new Node2D());
  ui.name = "ui";
  await open("a.ls");
  await open("b.ls");
  // A scene goes in at the index equal to the number of open scenes: a at 0, b at 1, which pushes
  // "ui" to the end although it was there first.
  expect(children()).toEqual(["a", "b", "ui"]);
  files["a.ls"] = scene("new");
  // Drops the loaded file, so that the next open reads the changed entry.
  loader.clearRes("a.ls");
  const fresh = await open("a.ls", true);
  // The old "a" and "b" are both closed before the new root is added.
  expect(children()).toEqual(["new", "ui"]);
  expect([fresh.width, fresh.height]).toEqual([stage.width, stage.height]);
  scenes.close("a.ls");
  expect([children(), scenes.opened.size]).toEqual([["ui"], 0]);
});

test("what the UI kit made for a scene goes with its node", () => {
  const before = UiObject.count;
  const text: LayoutNode = { type: "text", props: { text: "3" } };
  const panel: LayoutNode = { type: "component", props: {}, children: [text] };
  const scene = buildTree({ type: "node", props: {}, children: [panel] });
  // The panel and its text count as one object each; the plain root adds none.
  expect(UiObject.count).toBe(before + 2);
  scene.destroy();
  // The count falls at once, without a step of the frame loop.
  expect(UiObject.count).toBe(before);
});
