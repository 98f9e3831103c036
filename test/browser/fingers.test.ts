import { afterEach, expect, it } from "vitest";
import type { Node2D, Point, Stage, UiComponent, UiObject } from "../../src/engine";
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { WindowTools } from "../../src/ui";
import type { GamePage } from "./page";
import type { Samples } from "./samples";
import { openStill, type StillTools } from "./still";

/** Globals of developer pages, for what runs in the page. */
declare const windows: WindowTools;
declare const still: StillTools;
declare const openedWith: Samples;
declare const SendMsgTest: (id: number, message: object | null, done?: () => void) => void;

let game: GamePage;
afterEach(() => game.close());

const evening = {
  /** So that there is something to claim, to buy and to raise. */
  goods: [
    "@chapter 12",
    "@award 1 0 200000",
    "@award 2 0 1000000",
    "@award 3 0 100000",
    "@award 6 20207 1",
    "@award 6 40101 100",
    "@award 6 40102 10",
    "@award 6 40201 100",
    "@award 8 1 200",
    "@award 8 4 200",
    "@award 20 1 50",
  ],
  /** They lie below all others. */
  home: ["MainLevelView", "MainView", "MoneyView"],
  /** Nobody finds them at home. */
  elsewhere: [
    "LoginWin",
    "SelectServerWin",
    "LoadingWin",
    "WaitTipView",
    "OpenAnimView",
    "GuideView",
    "GmWin",
  ],
  /** Icons only tell what they are; and who logs out has left. */
  untouched: ["ClickBtn", "LoginOutBtn"],
  /** Requests that would end the evening at home: they never arrive. */
  battles: [
    MsgId.fubenBattle,
    MsgId.fubenRebattle,
    MsgId.skytowerBattleInit,
    MsgId.floatTowerBattleInit,
    MsgId.lostRelicBattleInit,
  ] as number[],
  heartbeat: MsgId.actorBeatTime,
  /** Milliseconds between the two taps, by turns. */
  delays: [60, 120, 250],
};

/**
 * Taps twice on everything in every window. Returns how many first taps did something, and what second ones did where
 * they pressed something else.
 */
async function tapTwice(setting: typeof evening): Promise<{ seen: number; unseen: string[] }> {
  const { goods, home, elsewhere, untouched, battles, heartbeat, delays } = setting;
  const { UIMgr, WinConfig } = windows;
  const stage = UIMgr.root.node.parent as Stage;
  const names = Object.keys(WinConfig).filter((name) => !elsewhere.includes(name));
  const shown = () => names.filter((name) => UIMgr.CheckViewIsOpen(name));

  let sent: string[] = [];
  const { send } = WebSocket.prototype;
  WebSocket.prototype.send = function (data) {
    const frame = new DataView((data as Uint8Array).buffer ?? data);
    const id = frame.getUint16(16, true);
    if (id !== heartbeat) sent.push(`${id} ${new Uint8Array(frame.buffer, 18)}`);
    if (!battles.includes(id)) send.call(this, data);
  };

  const open = async (name: string) => {
    await still.closeAll([...home, ...elsewhere]);
    if (!home.includes(name)) still.open(name);
    await still.arrive(600);
    return UIMgr.GetWin(name)?.viewIns;
  };

  let target: Node2D | null = null;
  stage.on("move", stage, (event: { target: Node2D }) => {
    target = event.target;
  });
  const takesTaps = (node: Node2D) => node.hasListener("click") || node.hasListener("down");
  /** What hears of a tap there. */
  const under = ({ x, y }: Point) => {
    stage.pointers.move(1, x, y);
    while (target && !takesTaps(target)) target = target.parent;
    return target;
  };
  /** Middles of all that can be tapped, by name; of rows the first two. */
  const buttonsOf = (view: UiObject | null | undefined) => {
    const buttons = new Map<string, Point>();
    const collect = (object: UiObject) => {
      const { node, name } = object;
      if (!node.visible || untouched.includes(name)) return;
      const { width, height, anchorX, anchorY } = node;
      const middle = node.localToGlobal({ x: width * (0.5 - anchorX), y: height * (0.5 - anchorY) });
      const free = [1, 2].map((nth) => `${name} ${nth}`).find((label) => !buttons.has(label));
      if (free && takesTaps(node) && under(middle) === node) buttons.set(free, middle);
      for (const child of (object as UiComponent).children ?? []) collect(child);
    };
    if (view) collect(view);
    return buttons;
  };

  const isAlike = (one: Map<string, Point>, other: Map<string, Point>) =>
    JSON.stringify([...one]) === JSON.stringify([...other]);

  /** Prices rise while somebody raises something: numbers do not count. */
  const textOf = (object: UiObject): string =>
    (object as UiComponent).children?.map(textOf).join("") ?? (object.text ?? "").replace(/[\d.KM]+/g, "");
  const tap = (point: Point) => {
    const node = under(point);
    const button = node?.uiObject as UiObject | null | undefined;
    const pressed = button ? `${button.name} ${textOf(button)}` : "nothing";
    const before = shown();
    sent = [];
    stage.pointers.down(1, point.x, point.y);
    stage.pointers.up(1, point.x, point.y, false);
    const after = shown();
    const opened = after.filter((name) => !before.includes(name));
    const closed = before.filter((name) => !after.includes(name));
    return { pressed, deeds: `${[...sent, ...opened, ...closed.map((name) => `-${name}`)]}` };
  };

  for (const msg of goods) SendMsgTest(29, { msg });
  await still.arrive(0);
  let seen = 0;
  const unseen: string[] = [];
  for (const name of names.filter((name) => openedWith[name] !== false)) {
    let buttons = buttonsOf(await open(name));
    for (const button of [...buttons.keys()]) {
      const point = buttons.get(button);
      if (!point) continue;
      const delay = delays[seen % delays.length]!;
      const first = tap(point);
      await still.arrive(delay);
      const second = tap(point);
      if (first.deeds) seen++;
      const isSame = second.pressed === first.pressed || second.deeds === first.deeds;
      if (second.deeds && !isSame)
        unseen.push(
          `${name}.${button}, ${delay} ms: ${first.pressed}, then ${second.pressed} (${second.deeds})`,
        );
      const isQuiet = !first.deeds && !second.deeds;
      if (!isQuiet || !isAlike(buttons, buttonsOf(UIMgr.GetWin(name)?.viewIns)))
        buttons = buttonsOf(await open(name));
    }
  }
  return { seen, unseen };
}

it.each([
  [375, 667],
  [390, 844],
])(
  "does nothing by the second of two quick taps that the player did not see, on %i x %i",
  async (width, height) => {
    game = await openStill(`finger${width}`, width, height);
    const { seen, unseen } = await game.page.evaluate(tapTwice, evening);
    expect(unseen).toEqual([]);
    expect(seen).toBeGreaterThan(100);
  },
);
