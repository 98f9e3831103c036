import { transformWithOxc } from "vite";
import { afterAll, beforeAll, expect, it } from "vitest";
import type { Inspected, UiButton, UiLoader, UiObject } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import { GamePage } from "./page";
import type { Samples } from "./samples";

/** Globals of developer pages, for what runs in the page. */
declare const windows: WindowTools;
declare const inspect: (name: string) => Inspected | null;
declare const openedWith: Samples;
declare const Disconnect: () => void;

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
  await game.page.evaluate(`${await scriptOfSamples()}; 0`);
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
      okFun,
    });
  });
  await game.find("CheckBoxView.AnimNode.Page.Desc", "question");
  await game.page.touchscreen.tap(5, 5);
  await game.tap("OkBtn");
  await isGone("CheckBoxView");
  await game.tap(closeButton("SamplePage"));
  await isGone("SamplePage");
});

/** What windows need to open, from one file for each feature, as a script of the page. */
async function scriptOfSamples(): Promise<string> {
  const files = import.meta.glob<string>("./samples/*.ts", { query: "?raw", import: "default", eager: true });
  const scripts = Object.entries(files).map(async ([file, source]) => {
    const { code } = await transformWithOxc(source, file);
    return `(() => { ${code.replace("export default", "return")} })()`;
  });
  return `globalThis.openedWith = Object.assign({}, ${await Promise.all(scripts)})`;
}

it("ten openings of every window leave nothing behind", { timeout: 180_000 }, async () => {
  // Small pictures are drawn sooner.
  await game.page.setViewportSize({ width: 75, height: 133 });
  const { before, unopened } = await game.page.evaluate(async () => {
    const names = Object.keys(windows.WinConfig);
    const unopened = new Set(names);
    const { UIMgr } = windows;
    // Any faster, and the page of a busy machine takes the server for lost.
    windows.hurry(4);
    /** Opens some at once, and closes whatever has loaded until nothing is left. */
    const pass = async (some: string[]) => {
      for (const name of some) {
        const make = openedWith[name];
        UIMgr.OpenWin(name, make ? make() : undefined, () => unopened.delete(name));
      }
      while (names.some((name) => UIMgr.CheckViewIsOpen(name))) {
        await new Promise(requestAnimationFrame);
        for (const name of names) if (UIMgr.CheckViewIsOpenAndLoadOver(name)) UIMgr.CloseWin(name);
      }
    };
    for (let i = 0; i < 2; i++) await pass(names);
    // A page with tabs closes the other tabs' windows while they load: those come again, one by one.
    const loners = [...unopened];
    const round = async () => {
      await pass(names);
      for (const name of loners) await pass([name]);
    };
    // The first rounds fill caches and pools.
    for (let i = 0; i < 3; i++) await round();
    const before = windows.counts();
    for (let i = 0; i < 10; i++) await round();
    return { before, unopened: [...unopened].filter((name) => openedWith[name] !== false) };
  });
  expect(unopened).toEqual(["Lost"]);
  // No window has failed, but for the one whose package is missing.
  expect(game.errors.filter((error) => !/Lost|404/.test(error))).toEqual([]);
  await expect.poll(() => game.page.evaluate(() => windows.counts())).toEqual(before);
});

/** What lets the player rise. */
const goods = [
  ...["@chapter 12", "@award 1 0 200000", "@award 2 0 1000000", "@award 6 20207 1", "@award 6 40101 100"],
  ...["@award 6 40102 10", "@award 8 1 200", "@award 8 4 200", "@award 20 1 50", "@award 6 40201 100"],
];
/** They tell of a moment, and go on telling of it. */
const moments = [
  "LotteryShowView",
  "FlutterTextTipsWin",
  "CommGetAwardsView",
  "CommUpSuccessView",
  "HeroSummonView",
  "PlayerUpLevelView",
  "HeroUpLevelWin",
  "EquipCompAnimView",
  "EquipSuccessView",
  "GuideView",
  "LoginWin",
  // Its menus are those of the events that samples begin.
  "MainLevelView",
];

it("every open window shows what has changed while the line was away", { timeout: 180_000 }, async () => {
  const stale = await game.page.evaluate(
    async ({ goods, moments }) => {
      const { UIMgr, WinConfig } = windows;
      const model = (name: string) => models[name]!.Ins;
      const frames = async (count: number) => {
        for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame);
      };

      /** Texts, pictures, and which buttons are grey or dead. Clocks go on. */
      const tell = (object: UiObject, path: string): string[] => {
        if (!object.node.visible) return [];
        const { children, url, mode } = object as Partial<UiButton & UiLoader>;
        const here = `${path}.${object.name}`;
        const text = children ? "" : object.text.replace(/\d+(?=天|小时|分|:)|(?<=:)\d+/g, "");
        const look = mode && `${object.greyed ? "grey " : ""}${object.touchable ? "" : "dead"}`;
        const said = text || url || look;
        return [
          ...(said ? [`${here} ${said}`] : []),
          ...(children ?? []).flatMap((child) => tell(child, here)),
        ];
      };
      const look = (name: string) => tell(UIMgr.GetWin(name)!.viewIns!, "");
      const isShown = (name: string) => UIMgr.GetWin(name)?.Active === true;

      const open = async (names: string[]) => {
        const opened: string[] = [];
        for (const name of names) {
          const make = openedWith[name];
          UIMgr.OpenWin(name, make ? make() : undefined, () => opened.push(name));
        }
        while (names.some((name) => UIMgr.CheckViewOnLoad(name))) await frames(1);
        await frames(40);
        return opened.filter(isShown);
      };
      const closeAll = async () => {
        const names = Object.keys(WinConfig);
        while (names.some((name) => UIMgr.CheckViewIsOpen(name))) {
          for (const name of names) if (UIMgr.CheckViewIsOpenAndLoadOver(name)) UIMgr.CloseWin(name);
          await frames(1);
        }
      };

      /** The server hears of it, and the page does not: the line is cut in the same moment. */
      const changeUnheard = async (round: number) => {
        model("CommModel").SendGM(`@chapter ${13 + round}`);
        model("CommanderModel").CCommanderActive(2 + round);
        model("CommanderModel").CCommanderBattle(2 + round);
        model("CommanderModel").CCommanderUpLv(1);
        for (const node of [1, 2, 3, 4]) model("TalentModel").ActiveTalent(4 * round + node, 0);
        model("ToyModel").CToyAct(1);
        model("ToyModel").CToyUpgrade(1);
        model("EquipModel").CEquipLevel("0x000000001", 0);
        model("BlessingWishModel").ConfirmBlessing(1 + round, 2);
        model("HeroModel").CLevelUp(1);
        model("HeroModel").CStarUp(1);
        Disconnect();
        await frames(2);
        while (!model("PlayerModel").playerIsInit) await frames(1);
        await frames(20);
      };

      // One at a time would take long.
      for (const row of Object.values(WinConfig)) row!.ViewCell = Math.min(row!.ViewCell, 9);
      UIMgr.root.visible = false;
      for (const command of goods) model("CommModel").SendGM(command);
      while (!model("BagModel").GetItemIdDataCount(40201)) await frames(1);
      const stale: Record<string, string[]> = {};
      // Pages with tabs close or hide one another: those come again.
      const rest = Object.keys(WinConfig).filter(
        (name) => !moments.includes(name) && openedWith[name] !== false,
      );
      for (let round = 0; round < 3; round++) {
        const opened = await open(rest);
        await changeUnheard(round);
        const before = new Map(opened.filter(isShown).map((name) => [name, look(name)]));
        await closeAll();
        for (const name of await open([...before.keys()])) {
          const [old, fresh] = [before.get(name)!, look(name)];
          const differing = [
            ...old.filter((line) => !fresh.includes(line)),
            ...fresh.filter((line) => !old.includes(line)),
          ];
          if (differing.length > 0) stale[name] = differing.slice(0, 5);
          rest.splice(rest.indexOf(name), 1);
        }
        await closeAll();
      }
      UIMgr.root.visible = true;
      return stale;
    },
    { goods, moments },
  );
  expect(stale).toEqual({});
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
