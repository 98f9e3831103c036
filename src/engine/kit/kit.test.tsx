import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { Callback } from "../core/callback";
import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { Node2D } from "../display/node";
import { stage, startHeadless, tap, touch } from "../display/stage";
import { Texture } from "../display/texture";
import { loader, Missing, setFetcher } from "../io/loader";
import { UiButton } from "./button";
import type { UiComboBox } from "./combobox";
import { UiComponent } from "./component";
import { openPackage } from "./fixture";
import { UiGroup } from "./group";
import type { UiInput } from "./input";
import { UiLoader } from "./loader";
import { setClickSound, UiObject } from "./object";
import { UiPackage } from "./package";
import type { UiProgressBar } from "./progress";
import { UiText } from "./text";

let root: UiComponent;

beforeEach(() => {
  startHeadless();
  root = new UiComponent();
  root.setSize(750, 1334);
  stage.addChild(root.node);
});

afterEach(() => {
  root.dispose();
  vi.restoreAllMocks();
});

const images = {
  icon: { page: 0, frame: [0, 0, 20, 20], size: [40, 40] },
  frame: { page: 0, frame: [20, 0, 30, 30], size: [30, 30], borders: [10, 10, 10, 10] },
} satisfies Parameters<typeof openPackage>[2];

/** Makes a component of a package of its own and shows it. */
async function show<T extends UiObject>(component: unknown, more: Record<string, unknown> = {}): Promise<T> {
  await openPackage("Test", { Main: component, ...more }, images);
  return root.addChild(UiPackage.create("Test", "Main") as T);
}

const frames = (count: number) => {
  for (let i = 0; i < count; i++) FrameLoop.step(16);
};

describe("objects", () => {
  it("scale about their pivot, and keep their box when it changes", () => {
    const object = root.addChild(new UiObject());
    object.setSize(100, 50);
    object.setXY(10, 10);
    const leftEdge = () => object.localToGlobal(-object.node.anchorX * 100).x;
    const edges = [0, 0.5, 1].map((pivot) => {
      object.setPivot(pivot, 0);
      object.scaleX = 1;
      const before = leftEdge();
      object.scaleX = 0.5;
      return [before, leftEdge()];
    });
    expect(edges).toEqual([
      [10, 10],
      [10, 35],
      [10, 60],
    ]);
    object.scaleX = 1;
    object.setPivot(0.5, 0.5, true);
    expect([object.x, object.y, leftEdge()]).toEqual([60, 35, 10]);
  });

  it("keep one listener an event by onClick, behind the click sound", () => {
    const heard: unknown[] = [];
    setClickSound((id) => heard.push(id));
    const button = root.addChild(new UiButton());
    button.setSize(100, 100);
    button.on(Events.Click, null, () => heard.push("first"));
    button.onClick(null, () => heard.push("second"));
    button.onClick(null, () => heard.push("third"));
    tap({ x: 50, y: 50 });
    button.onClick(null, () => heard.push("silent"), 0);
    tap({ x: 50, y: 50 });
    button.onClick(null, () => heard.push("down"), [7, Events.Down]);
    tap({ x: 50, y: 50 });
    expect(heard).toEqual([102, "third", "silent", 7, "down", "silent"]);
    setClickSound(() => {});
  });

  it("let taps through pictures and texts that nobody listens to", () => {
    const below = root.addChild(new UiButton());
    below.setSize(100, 100);
    const text = root.addChild(new UiText());
    text.text = "一二三四";
    frames(1);
    const heard: string[] = [];
    below.on(Events.Click, null, () => heard.push("below"));
    tap({ x: 20, y: 10 });
    text.onClick(null, () => heard.push("text"));
    tap({ x: 20, y: 10 });
    expect(heard).toEqual(["below", "text"]);
  });

  it("run destoryBack last when they go, with those that they hold", () => {
    const order: string[] = [];
    const inner = new UiComponent();
    root.addChild(inner);
    const leaf = inner.addChild(new UiObject());
    const last = (object: UiObject, name: string) =>
      Callback.make(null, () => order.push(`${name} ${object.disposed} ${object.node.destroyed}`));
    inner.destoryBack = last(inner, "inner");
    leaf.destoryBack = last(leaf, "leaf");
    inner.dispose();
    inner.dispose();
    leaf.x = 5;
    expect(order).toEqual(["leaf true true", "inner true true"]);
  });

  it("keep their place in the UI while their node is lent to another", () => {
    const [first, second, third] = ["a", "b", "c"].map((name) => {
      const object = root.addChild(new UiObject());
      object.name = name;
      return object;
    });
    const overlay = stage.addChild(new Node2D());
    const index = root.node.getChildIndex(second.node);
    overlay.addChild(second.node);
    const added = root.addChildAt(new UiObject(), 1);
    expect(root.children).toEqual([first, added, second, third]);
    expect(root.node.getChildIndex(added.node)).toBe(1);
    root.node.addChildAt(second.node, index);
    expect(root.getChild("b")).toBe(second);
    overlay.destroy();
  });
});

describe("layouts", () => {
  it("follow the parent's size by edges and centre, and keep what code moved", async () => {
    const view = await show<UiComponent>(
      <component width={200} height={100}>
        <graph name="stretched" left={10} right={20} height={10} />
        <graph name="right" right={20} width={30} bottom={0} height={10} />
        <graph name="middle" centerX={5} width={30} centerY={0} height={20} />
        <text name="grows" right={10} text="一" size={20} />
      </component>,
    );
    const box = (name: string) => {
      const { x, y, width, height } = view.getChild(name)!;
      return [x, y, width, height];
    };
    expect(box("stretched")).toEqual([10, 0, 170, 10]);
    expect(box("right")).toEqual([150, 90, 30, 10]);
    expect(box("middle")).toEqual([90, 40, 30, 20]);
    expect(box("grows")[0]).toBe(170);
    view.getChild("right")!.y += 7;
    view.getChild("grows")!.text = "一二三";
    frames(1);
    view.setSize(300, 200);
    expect(box("stretched")).toEqual([10, 0, 270, 10]);
    expect(box("right")).toEqual([250, 197, 30, 10]);
    expect(box("middle")).toEqual([140, 90, 30, 20]);
    expect(box("grows")[0]).toBe(230);
  });

  it("show shared components with their own settings on top", async () => {
    const lines = vi.spyOn(console, "warn").mockImplementation(() => {});
    const view = await show<UiComponent>(
      <component width={400} height={100}>
        <component name="ok" src="Ok" width={200} />
        <button name="more" src="Test/Plain" title="more" />
        <component name="lost" src="Nowhere/None" width={5} />
      </component>,
      {
        Ok: (
          <button width={100} height={40} title="OK">
            <graph name="end" right={0} width={10} height={10} />
            <text name="title" />
          </button>
        ),
        Plain: (
          <component width={10} height={10}>
            <text name="title" />
          </component>
        ),
      },
    );
    const ok = view.child("ok", UiButton);
    expect([ok.title, ok.width, ok.getChild("end")!.x, ok.resourceURL]).toEqual([
      "OK",
      200,
      190,
      "ui://Test/Ok",
    ]);
    expect(view.child("more", UiButton).title).toBe("more");
    expect([view.getChild("lost")!.width, lines.mock.calls.length]).toEqual([5, 1]);
    expect(() => view.child("ok", UiText)).toThrow(/UiText "ok".*UiButton/);
  });

  it("write one console line for a broken one", async () => {
    const lines = vi.spyOn(console, "error").mockImplementation(() => {});
    await openPackage("Broken", { Odd: { type: "odd", props: {} }, Loop: <component src="Loop" /> });
    expect(UiPackage.create("Broken", "Odd")).toBe(null);
    expect(UiPackage.create("Broken", "Loop")).toBe(null);
    expect(UiPackage.create("Broken", "Missing")).toBe(null);
    expect(lines.mock.calls.map(([line]) => line)).toEqual([
      expect.stringContaining("Broken/Odd"),
      expect.stringContaining("Broken/Loop"),
    ]);
  });

  it("move, hide and show the members of a group as one", async () => {
    const view = await show<UiComponent>(
      <component width={400} height={100}>
        <group name="both" members={["a", "b"]} visible={false} />
        <graph name="a" x={10} y={20} width={10} height={10} />
        <graph name="b" x={30} y={40} width={10} height={10} />
      </component>,
    );
    const group = view.child("both", UiGroup);
    const b = view.getChild("b")!;
    expect([group.x, group.y, group.height, b.node.visible, b.visible]).toEqual([10, 20, 30, false, true]);
    group.visible = true;
    group.x = 110;
    expect([b.x, b.y, b.node.visible]).toEqual([130, 40, true]);
  });
});

describe("packages", () => {
  it("always answer, with those that did load", async () => {
    const lines = vi.spyOn(console, "warn").mockImplementation(() => {});
    await openPackage("Good", {});
    setFetcher(() => Promise.reject(new Missing("no such file")));
    const load = (keys: string[]) =>
      new Promise((done) =>
        UiPackage.load(
          keys,
          Callback.make(null, (...all) => done(all)),
        ),
      );
    expect(await load(["Lost", "Good"])).toEqual([UiPackage.getByName("Good")]);
    expect(lines).toHaveBeenCalledOnce();
    expect(await load([])).toEqual([]);
  });
});

describe("buttons", () => {
  it("shrink to nine tenths of their resting scale while pressed", () => {
    const button = root.addChild(new UiButton());
    button.setSize(100, 100);
    button.setScale(1.2, 1.2);
    button.onClick(null, null);
    const press = () => {
      touch("down", { x: 50, y: 50 });
      frames(10);
      const pressed = button.scaleX;
      touch("up", { x: 50, y: 50 });
      frames(10);
      return [pressed, button.scaleX];
    };
    expect(press()).toEqual([expect.closeTo(1.08), expect.closeTo(1.2)]);
    button.setScale(1, 1);
    expect(press()).toEqual([expect.closeTo(1.08), expect.closeTo(1.2)]);
  });

  it("stay after a press when their window still let them grow from nothing as they were bound", () => {
    const button = root.addChild(new UiButton());
    button.setSize(100, 100);
    button.setScale(0, 0);
    button.onClick(null, null);
    button.setScale(1, 1);
    touch("down", { x: 50, y: 50 });
    touch("up", { x: 50, y: 50 });
    frames(10);
    expect(button.scaleX).toBeCloseTo(1);
  });

  it("let go while the finger is off them, but not for having shrunk under it", () => {
    const button = root.addChild(new UiButton());
    button.setSize(100, 100);
    const states = [98, 130, 98, 50].map((x, index) => {
      touch(index === 0 ? "down" : "move", { x, y: 50 });
      frames(10);
      touch("move", { x, y: 51 });
      frames(10);
      return button.scaleX.toFixed(1);
    });
    touch("cancel", { x: 50, y: 50 });
    expect(states).toEqual(["0.9", "1.0", "0.9", "0.9"]);
  });

  it("darken all but their texts", async () => {
    const button = await show<UiButton>(
      <button width={100} height={100} downEffect={1}>
        <image name="back" src="icon" />
        <text name="title" color="#ff0000" />
      </button>,
    );
    const colours = () => button.children.map(({ color }) => color);
    touch("down", { x: 50, y: 50 });
    expect(colours()).toEqual(["#808080", "#ff0000"]);
    touch("up", { x: 50, y: 50 });
    expect(colours()).toEqual(["#ffffff", "#ff0000"]);
  });

  it("show what was drawn for their state, else for the nearest one", async () => {
    const button = await show<UiButton>(
      <button width={100} height={100} mode="check">
        <graph name="off" states={["up"]} />
        <graph name="on" states={["selected"]} />
        <graph name="grey" states={["disabled"]} />
      </button>,
    );
    const seen = () => button.children.filter(({ node }) => node.visible).map(({ name }) => name);
    const states = [seen()];
    const changed = vi.fn(() => states.push(seen()));
    button.on(Events.Changed, null, changed);
    touch("down", { x: 50, y: 50 });
    states.push(seen());
    touch("up", { x: 50, y: 50 });
    button.offAll();
    tap({ x: 50, y: 50 });
    states.push(seen());
    button.greyed = true;
    states.push(seen());
    expect(states).toEqual([["off"], ["off"], ["on"], ["off"], ["grey"]]);
    expect(button.selected).toBe(false);
  });
});

describe("loaders", () => {
  it("drop a picture that arrives for an old address", async () => {
    const texture = Texture.blank(30, 20);
    loader.cacheRes("b.png", texture);
    const image = root.addChild(new UiLoader());
    image.autoSize = true;
    image.url = "a.png";
    image.url = "b.png";
    await vi.waitFor(() => expect(image.texture).toBe(texture));
    expect([image.width, image.height, image.failed]).toEqual([30, 20, false]);
    texture.destroy();
  });

  it.each([
    ["when the line is back", () => stage.event(Events.Online)],
    [
      "when the address is given again",
      (image: UiLoader) => {
        image.url = "late.png";
      },
    ],
  ])("ask again for a picture that did not come, %s", async (_, ask) => {
    setFetcher(() => Promise.reject(new Missing()));
    const image = root.addChild(new UiLoader());
    image.url = "late.png";
    await vi.waitFor(() => expect(image.failed).toBe(true));
    const texture = Texture.blank(30, 20);
    loader.cacheRes("late.png", texture);
    ask(image);
    await vi.waitFor(() => expect([image.texture, image.failed]).toEqual([texture, false]));
    loader.clearRes("late.png");
    texture.destroy();
  });

  it("show package images at their source size, components, and nothing for what is missing", async () => {
    const lines = vi.spyOn(console, "warn").mockImplementation(() => {});
    const image = await show<UiLoader>(<loader url="ui://Test/icon" />, {
      Card: <component width={90} height={60} />,
    });
    expect([image.width, image.texture!.width]).toEqual([40, 20]);
    image.url = "ui://Test/Card";
    expect([image.component!.width, image.texture, image.width]).toEqual([90, null, 90]);
    image.url = "ui://Test/none";
    expect([image.component, image.failed]).toEqual([null, true]);
    expect(lines).toHaveBeenCalledOnce();
    image.url = "";
    expect(image.failed).toBe(false);
  });
});

describe("texts", () => {
  it("know their size at once", () => {
    const text = root.addChild(new UiText());
    text.fontSize = 20;
    text.text = "[color=#ff0000]12[/color]/50";
    expect([text.width, text.height]).toEqual([100, 20]);
    text.autoSize = "height";
    text.width = 60;
    text.text = "一二三四五";
    text.leading = 5;
    expect([text.height, text.textWidth]).toEqual([45, 60]);
  });

  it("are drawn whatever is wrong with others", () => {
    const lines = vi.spyOn(console, "error").mockImplementation(() => {});
    const texts = ["#undefined", "#ffffff"].map((color) => {
      const text = root.addChild(new UiText());
      text.color = color;
      text.text = "一";
      return text;
    });
    frames(1);
    expect([texts[1].node.width, lines.mock.calls.length]).toEqual([24, 1]);
  });

  it("cut with an ellipsis what does not fit", async () => {
    const text = await show<UiText>(
      <text width={100} height={50} size={20} ellipsis text="一二三四五六七八九十一二三" />,
    );
    text.refresh();
    const { view } = text.node.getChildAt(0)!;
    expect((view as unknown as { text: string }).text).toBe("一二三四五\n六七八九…");
  });

  it("shrink until all lines fit", async () => {
    const text = await show<UiText>(
      <text width={100} height={40} size={40} autoSize="shrink" text="一二三四五六" />,
    );
    // At half the size five fit into a line, and two lines into the box.
    expect([text.textWidth, text.textHeight]).toEqual([200, 80]);
    const line = await show<UiText>(<text width={100} size={40} autoSize="shrink" text="一二三四五六" />);
    expect([line.height, line.textWidth, line.width]).toEqual([40, 240, 100]);
  });
});

describe("inputs", () => {
  it("take only what may be typed", async () => {
    const input = await show<UiInput>(
      <input width={100} height={30} maxLength={4} restrict="0-9" prompt="?" />,
    );
    const changed = vi.fn();
    input.on(Events.Changed, null, changed);
    input.typed("a1b2c3d4e5");
    expect(input.text).toBe("1234");
    input.typed("1234x");
    expect(changed).toHaveBeenCalledOnce();
  });
});

describe("progress bars", () => {
  it("show values within their range and move to a new one", async () => {
    const bar = await show<UiProgressBar>(
      <progress width={220} height={20} max={40} value={10} caption="valueMax">
        <image name="bar" src="frame" x={10} width={200} height={20} />
        <text name="title" />
      </progress>,
    );
    const shown = () => [bar.getChild("bar")!.width, bar.getChild("title")!.text];
    expect(shown()).toEqual([50, "10/40"]);
    bar.value = 99;
    expect(shown()).toEqual([200, "99/40"]);
    bar.value = -1;
    expect(shown()[0]).toBe(0);
    bar.width = 420;
    bar.value = 0;
    bar.tweenValue(20, 0.2);
    frames(6);
    expect(shown()[0]).toBeGreaterThan(50);
    expect(shown()[0]).toBeLessThan(150);
    frames(10);
    expect(shown()).toEqual([200, "20/40"]);
  });
});

describe("combo boxes", () => {
  const parts = {
    Row: (
      <button width={100} height={30}>
        <text name="title" />
      </button>
    ),
    Down: (
      <component width={100} height={10}>
        <list name="list" width={50} height={10} item="Row" />
      </component>
    ),
  };

  it("open below, and close with the choice", async () => {
    const box = await show<UiComboBox>(
      <combobox width={100} height={40} dropdown="Down" items={["一", "二", "三"]}>
        <text name="title" />
      </combobox>,
      parts,
    );
    const dropdown = box.getChild("Dropdown")!;
    tap({ x: 50, y: 20 });
    expect([dropdown.visible, dropdown.height, dropdown.y]).toEqual([true, 90, 40]);
    tap({ x: 50, y: 40 + 45 });
    expect([box.title, box.selectedIndex, dropdown.visible]).toEqual(["二", 1, false]);
    tap({ x: 50, y: 20 });
    tap({ x: 600, y: 600 });
    expect(dropdown.visible).toBe(false);
  });

  it("tell what their drop-down lacks", async () => {
    const lines = vi.spyOn(console, "error").mockImplementation(() => {});
    await show(<combobox dropdown="None" />);
    await show(<combobox dropdown="Bare" />, { Bare: <component /> });
    expect(lines.mock.calls).toEqual([
      ["下拉框必须为元件"],
      ["ui://Test/Main: 下拉框的弹出元件里必须包含名为list的列表"],
    ]);
  });
});

describe("transitions", () => {
  it("play, repeat, stop and always end in a later frame", async () => {
    const view = await show<UiComponent>(
      <component
        width={100}
        height={100}
        transitions={[
          {
            name: "in",
            steps: [
              { target: "a", prop: "x", from: 0, to: 100, duration: 0.1, ease: "linear" },
              { target: "a", prop: "x", to: 50, start: 0.1, duration: 0.1, ease: "linear" },
              { target: "a", prop: "alpha", from: 0, to: 1, start: 0.1 },
            ],
          },
          { name: "none", steps: [] },
          {
            name: "sways",
            steps: [{ target: "a", prop: "y", from: 3, to: 9, duration: 1, repeat: -1, yoyo: true }],
          },
        ]}
      >
        <graph name="a" x={7} />
      </component>,
    );
    const a = view.getChild("a")!;
    const ended = vi.fn();
    view.getTransition("none")!.play(Callback.make(null, ended));
    expect(ended).not.toHaveBeenCalled();
    frames(1);
    expect(ended).toHaveBeenCalledOnce();

    const move = view.getTransitionAt(0)!;
    move.play(Callback.make(null, ended));
    expect([a.x, a.alpha]).toEqual([0, 0]);
    FrameLoop.step(50);
    expect([a.x, a.alpha]).toEqual([50, 0]);
    FrameLoop.step(100);
    expect([a.x, a.alpha]).toEqual([75, 1]);
    FrameLoop.step(100);
    expect([a.x, ended.mock.calls.length, move.playing]).toEqual([50, 2, false]);

    move.play(Callback.make(null, ended), -1);
    frames(100);
    move.stop(true);
    expect([a.x, ended.mock.calls.length]).toEqual([50, 2]);

    const sway = view.getTransition("sways")!;
    sway.play();
    frames(100);
    expect(a.y).toBeGreaterThan(3);
    sway.stop(true);
    expect(a.y).toBe(3);
  });
});

it("keeps no package without its pictures: the next who needs it tries again", async () => {
  setFetcher(() => Promise.reject(new Missing()));
  loader.cacheRes("Bare.fui", { name: "Bare", pages: ["bare.png"], images: {}, components: {} });
  const load = () =>
    new Promise((done) =>
      UiPackage.load(
        ["Bare"],
        Callback.make(null, (one) => done(one ?? null)),
      ),
    );
  expect([await load(), UiPackage.getByName("Bare")]).toEqual([null, null]);
  loader.cacheRes("bare.png", Texture.blank(8, 8));
  expect(await load()).toBe(UiPackage.getByName("Bare"));
  UiPackage.remove("Bare");
});

it("leaves nothing behind of a thousand components", async () => {
  await openPackage(
    "Heavy",
    {
      Main: (
        <component
          width={200}
          height={200}
          transitions={[
            { name: "t", autoPlay: true, times: -1, steps: [{ prop: "alpha", to: 0, duration: 1 }] },
          ]}
        >
          <button name="ok" width={100} height={50}>
            <image src="frame" />
            <text name="title" text="一" />
          </button>
          <loader name="pic" url="ui://Heavy/icon" />
          <movie frames={["icon", "frame"]} />
          <graph width={5} height={5} fillColor="#ff0000" />
          <input width={50} height={10} />
          <list name="list" width={100} height={100} item="Row" />
        </component>
      ),
      Row: <button width={100} height={30} />,
    },
    images,
  );
  const count = () => ({
    objects: UiObject.count,
    nodes: Node2D.count,
    textures: Texture.count,
    timers: engineTimer.count,
    listeners: ["move", "up", "down", "resize"].filter((type) => stage.hasListener(type)),
  });
  const round = () => {
    const view = root.addChild(UiPackage.create("Heavy", "Main") as UiComponent);
    view.makeFullScreen();
    const list = view.getChild("list") as import("./list").UiList;
    list.setVirtual();
    list.numItems = 50;
    list.getFromPool();
    touch("down", { x: 20, y: 20 });
    list.scrollToView(30, true);
    FrameLoop.step(16);
    touch("up", { x: 20, y: 20 });
    view.dispose();
  };
  round();
  FrameLoop.step(16);
  const before = count();
  for (let i = 0; i < 1000; i++) round();
  FrameLoop.step(16);
  expect(count()).toEqual(before);
});
