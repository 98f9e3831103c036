import { afterEach, expect, it } from "vitest";
import type { UiButton, UiLoader, UiObject } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import type { GamePage } from "./page";
import type { Samples } from "./samples";
import { openStill, type StillTools } from "./still";

/** Globals of the page, for what runs there. */
declare const windows: WindowTools;
declare const still: StillTools;
declare const openedWith: Samples;
declare const Disconnect: () => void;

let game: GamePage;
afterEach(() => game.close());

it("ten openings of every window leave nothing behind", async () => {
  game = await openStill("opener", 375, 667);
  const { before, unopened } = await game.page.evaluate(async () => {
    const names = Object.keys(windows.WinConfig);
    const unopened = new Set(names);
    const pass = async (some: readonly string[]) => {
      for (const name of some) still.open(name, () => unopened.delete(name));
      await still.closeAll();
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
  expect(unopened).toEqual([]);
  expect(game.errors).toEqual([]);
  expect(await game.page.evaluate(() => windows.counts())).toEqual(before);
});

/** What lets the player rise. */
const goods = [
  "@chapter 12",
  "@award 1 0 200000",
  "@award 2 0 1000000",
  "@award 6 20207 1",
  "@award 6 40101 100",
  "@award 6 40102 10",
  "@award 8 1 200",
  "@award 8 4 200",
  "@award 20 1 50",
  "@award 6 40201 100",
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
  "OpenAnimView",
  // Their long texts come later.
  "AntiAddictionView",
  "TermOfPlayerView",
  // Its menus are those of the events that samples begin.
  "MainLevelView",
];

it("every open window shows what has changed while the line was away", async () => {
  game = await openStill("absent", 390, 844);
  const stale = await game.page.evaluate(
    async ({ goods, moments }) => {
      const { UIMgr, WinConfig } = windows;
      const model = (name: string) => models[name]!.Ins;

      /** Texts, pictures, sizes, and which buttons are grey or dead. Clocks go on. */
      const tell = (object: UiObject, path: string): string[] => {
        if (!object.node.visible) return [];
        const { children, url, mode } = object as Partial<UiButton & UiLoader>;
        const here = `${path}.${object.name}`;
        const text = children ? "" : object.text.replace(/\d+(?=天|小时|分|:)|(?<=:)\d+/g, "");
        const look = mode && `${object.greyed ? "grey " : ""}${object.touchable ? "" : "dead"}`;
        const said = text || url || look;
        const height = children && Math.round(object.height);
        return [
          ...(said ? [`${here} ${said}`] : []),
          // Screens are taller than what was drawn for them: a window that is shown anew must not take that back.
          ...(height ? [`${here} is ${height} high`] : []),
          ...(children ?? []).flatMap((child) => tell(child, here)),
        ];
      };
      const look = (name: string) => tell(UIMgr.GetWin(name)!.viewIns!, "");
      const isShown = (name: string) => UIMgr.GetWin(name)?.Active === true;
      const open = async (names: readonly string[]) => {
        const opened: string[] = [];
        for (const name of names) still.open(name, () => opened.push(name));
        await still.arrive(640);
        return opened.filter(isShown);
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
        do {
          await new Promise((done) => setTimeout(done, 16));
          windows.pass(16);
        } while (!model("PlayerModel").playerIsInit);
        await still.arrive(320);
      };

      // One at a time would take long.
      for (const row of Object.values(WinConfig)) row!.ViewCell = Math.min(row!.ViewCell, 9);
      for (const command of goods) model("CommModel").SendGM(command);
      await still.arrive(320);
      const stale: Record<string, string[]> = {};
      // Pages with tabs close or hide one another: those come again.
      const rest = Object.keys(WinConfig).filter(
        (name) => !moments.includes(name) && openedWith[name] !== false,
      );
      for (let round = 0; round < 3; round++) {
        const opened = await open(rest);
        await changeUnheard(round);
        const before = new Map(opened.filter(isShown).map((name) => [name, look(name)]));
        await still.closeAll();
        for (const name of await open([...before.keys()])) {
          const [old, fresh] = [before.get(name)!, look(name)];
          const differing = [
            ...old.filter((line) => !fresh.includes(line)),
            ...fresh.filter((line) => !old.includes(line)),
          ];
          if (differing.length > 0) stale[name] = differing.slice(0, 5);
          rest.splice(rest.indexOf(name), 1);
        }
        await still.closeAll();
      }
      return stale;
    },
    { goods, moments },
  );
  expect(stale).toEqual({});
});
