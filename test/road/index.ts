// "npx tsx test/road firefox": walks a player's road in a browser that the tests do not know, and keeps a picture of each
// stop in "road/firefox". Needs Debian's xvfb, and for "webkit" its webkit2gtk-driver. The address of a running game may
// follow: one started with "--for measurements".
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { makeVeteran } from "../../bench/veteran";
import type { Inspected } from "../../src/engine";
import { launchGame } from "../../tools/launch";
import { root } from "../../tools/project";
import { type Player, playBattle } from "../browser/hand";
import { openFirefox } from "./firefox";
import { openWebKit } from "./webkit";

const browsers = { firefox: openFirefox, webkit: openWebKit };
const name = process.argv[2] as keyof typeof browsers;
const folder = join(root, "road", name);
mkdirSync(folder, { recursive: true });

const patience = 60_000;
const windows = ["MailView", "TaskView", "BagView", "HandbookMainView", "SettingView"];

const address = process.argv[3];
const game = address ? { address, stop() {} } : await launchGame("measurements");
const page = await browsers[name]();
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Waits until an expression of the page holds, and tells its value. */
async function until<T>(expression: string): Promise<T> {
  for (const end = Date.now() + patience; Date.now() < end; await pause(200)) {
    const value = await page.evaluate<T | null>(expression);
    if (value) return value;
  }
  throw new Error(`${name}: never ${expression}`);
}

const find = (node: string) => until(`globalThis.inspect?.("${node}")?.visible ?? false`);

/** Presses there, pulls so far, and lets go. */
async function pull(at: { x: number; y: number }, right = 0, down = 0): Promise<void> {
  const [x, y] = [at.x, at.y].map(Math.round);
  const actions = [
    { type: "pointerMove", x, y },
    { type: "pointerDown", button: 0 },
    { type: "pointerMove", x: Math.round(x + right), y: Math.round(y + down), duration: 100 },
    { type: "pointerUp", button: 0 },
  ];
  await page.act({ type: "pointer", id: "finger", parameters: { pointerType: page.finger }, actions });
}

async function tap(node: string): Promise<void> {
  await until(`globalThis.inspect?.("${node}")?.reached ?? false`);
  const { x, y, width, height } = await until<Inspected>(`inspect("${node}")`);
  await pull({ x: x + width / 2, y: y + height / 2 });
}

/** Plays battles as the tests' page does. */
const player = {
  find: async (node) => {
    await find(node);
    return until<Inspected>(`inspect("${node}")`);
  },
  tap,
  dragFrom: pull,
  frame: (count = 1) => pause(count * 16),
  // Functions of these scripts call "__name" for whatever they define.
  page: {
    evaluate: (run: unknown, arg: unknown) =>
      page.evaluate(`((__name) => (${run})(${JSON.stringify(arg)}))((it) => it)`),
  },
} as Player;

async function type(text: string): Promise<void> {
  const actions = [...text].flatMap((value) => ["keyDown", "keyUp"].map((type) => ({ type, value })));
  await page.act({ type: "key", id: "keys", actions });
}

let stops = 0;
async function stop(what: string): Promise<void> {
  await pause(1500);
  writeFileSync(join(folder, `${++stops} ${what}.png`), await page.picture());
  console.log(what);
}

async function signIn(account: string): Promise<void> {
  await page.open(game.address);
  await find("AccinputLabel");
  await stop("login");
  await tap("AccinputLabel");
  await page.evaluate(`document.querySelector("input").select()`);
  await type(account);
  await tap("LoginButton");
  await tap("EnterGame");
}

try {
  await signIn(`new${Date.now()}`);
  await find("AnimOpenState1");
  await stop("film");
  await tap("ClipBtn");
  await find("GuideView.ContentBg");
  await stop("first battle");
  await playBattle(player);
  await stop("its result");

  await makeVeteran(game.address, "veteran");
  for (const time of ["first", "again"]) {
    await signIn("veteran");
    await find("MainView");
    await stop(`home, ${time}`);
  }
  for (const window of windows) {
    await page.evaluate(`windows.UIMgr.OpenWin("${window}")`);
    await until(`windows.UIMgr.CheckViewIsOpenAndLoadOver("${window}")`);
    await stop(window);
    await page.evaluate(`windows.UIMgr.CloseWin("${window}")`);
  }
} catch (error) {
  await stop("lost");
  throw error;
} finally {
  await page.close();
  await game.stop();
}
