import { afterAll, beforeAll, expect, it } from "vitest";
import type { Inspected } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import { GamePage } from "./page";

/** Globals of developer pages, for what runs in the page. */
declare const windows: WindowTools;
declare const inspect: (name: string) => Inspected | null;

let game: GamePage;

const samples = { SamplePage: 5, SamplePopUp: 7, SampleActivity: 10, SampleFirst: 11, SampleSecond: 11 };

beforeAll(async () => {
  game = await GamePage.open();
  await game.signIn("windows");
  await game.page.evaluate((samples) => {
    for (const [name, layer] of Object.entries(samples)) {
      windows.WinConfig[name] = {
        Clasee: windows.TcBaseView,
        WinName: name,
        UIPackName: "Gallery",
        ViewCell: layer,
        DependAsset: [],
        Url: "resources/UI/fui/Gallery.fui",
        IsCache: name === "SamplePopUp" || undefined,
      };
    }
  }, samples);
});
afterAll(() => game.close());

const open = (...names: string[]) =>
  game.page.evaluate((names) => {
    for (const name of names) windows.UIMgr.OpenWin(name);
  }, names);

const closeButton = (name: string) =>
  `${name}.${name === "SamplePage" ? "" : "AnimNode."}TcTitleNode.CloseBtn`;

const isGone = (name: string) =>
  game.page.waitForFunction((name) => !windows.UIMgr.CheckViewIsOpen(name), name);

/** Of the home screen and the samples, those that can be seen. */
const seen = () =>
  game.page.evaluate(
    (names) => names.filter((name) => inspect(name)?.visible),
    ["MainView", ...Object.keys(samples)],
  );

it("a page covers the screen below, a pop-up stands on it", async () => {
  await open("SamplePage", "SamplePopUp");
  await game.find(closeButton("SamplePopUp"));
  expect(await seen()).toEqual(["SamplePage", "SamplePopUp"]);
  await game.tap(closeButton("SamplePopUp"));
  await isGone("SamplePopUp");
  await game.tap(closeButton("SamplePage"));
  await isGone("SamplePage");
  expect(await seen()).toEqual(["MainView"]);
});

it("results come one after the other, before activities, whatever is missing", async () => {
  // The server would write down what the page reports of it.
  await game.page.route("**/report?*", (route) => route.fulfill({ body: "1" }));
  await game.page.evaluate(() => {
    windows.WinConfig.Lost = {
      ...windows.WinConfig.SampleFirst!,
      WinName: "Lost",
      Url: "resources/UI/fui/Lost.fui",
    };
  });
  await open("SampleActivity", "Lost", "SampleFirst", "SampleSecond");
  for (const name of ["SampleFirst", "SampleSecond", "SampleActivity"]) {
    await game.find(closeButton(name));
    expect(await seen()).toEqual(["MainView", name]);
    await game.tap(closeButton(name));
    await isGone(name);
  }
});

it("a question is answered by a tap, not beside it", async () => {
  await game.page.evaluate(() => {
    const desc = "question";
    const okFun = () => windows.UIMgr.OpenWin("SamplePage");
    windows.UIMgr.OpenWin("CheckBoxView", {
      checkBoxType: 1,
      desc,
      descAlign: 1,
      isMaskCanTouch: false,
      isAsked: () => true,
      okFun,
    });
  });
  await game.find("CheckBoxView.AnimNode.Page.Desc", "question");
  await game.page.touchscreen.tap(5, 5);
  await game.tapAway("OkBtn");
  await isGone("CheckBoxView");
  await game.tap(closeButton("SamplePage"));
  await isGone("SamplePage");
});

it("a window from the cache opens within a frame, a new one within three", async () => {
  const times = await game.page.evaluate(async () => {
    const { UIMgr } = windows;
    const close = async (name: string) => {
      UIMgr.CloseWin(name);
      while (UIMgr.CheckViewIsOpen(name)) await new Promise(requestAnimationFrame);
    };
    const timeOf = (name: string) => {
      const start = performance.now();
      return new Promise<number>((done) => {
        UIMgr.OpenWin(name, undefined, () => done(performance.now() - start));
      });
    };
    // Keeps the package loaded.
    await timeOf("SamplePage");
    const times = { SamplePopUp: [] as number[], SampleFirst: [] as number[] };
    for (let i = 0; i < 9; i++) {
      for (const name of ["SamplePopUp", "SampleFirst"] as const) {
        times[name].push(await timeOf(name));
        await close(name);
      }
    }
    return times;
  });
  // Other work on the machine only adds to the time.
  expect(Math.min(...times.SamplePopUp)).toBeLessThan(16);
  expect(Math.min(...times.SampleFirst)).toBeLessThan(48);
});
