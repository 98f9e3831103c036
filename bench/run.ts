// "npm run bench": one figure a line, with its unit.
import { chromium } from "playwright-core";
import type { WindowTools } from "../src/ui";
import { browserPath } from "../tools/browser";
import { launchGame } from "../tools/launch";
import { measureStep } from "./battle/step";
import { measureFight } from "./fight";
import { measureFilm } from "./film";
import { measureCrowd, measureFlood, type Waits } from "./flood";
import type { Scene } from "./frames";
import { measureHome } from "./home";
import { measureKeptPlayers } from "./keptPlayers";
import { measureLog } from "./log";
import { measureLogin } from "./login";
import { builtContent, measureChapter } from "./rules";

/** Global of pages that can be looked through. */
declare const windows: WindowTools;
/** Global of the bench page. */
declare const frameCosts: (scene: Scene) => Promise<{ engine: number; bare: number }>;

const say = (name: string, value: number, unit: string) =>
  console.log(`${name}: ${value.toFixed(2)} ${unit}`);

const game = await launchGame("measurements");
const browser = await chromium.launch({ executablePath: browserPath() });
const open = async (path: string) => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  await page.goto(game.address + path);
  return page;
};

try {
  const start = await open("");
  const firstFrame = await start.waitForFunction(
    () => performance.getEntriesByName("first frame")[0]?.startTime,
  );
  say("first frame of the game", (await firstFrame.jsonValue())!, "ms");
  await start.waitForFunction("inspect('LoginWin')?.visible");
  // What comes from then on, for the home screen, keeps nobody waiting.
  const files = await start.evaluate(() => {
    const opened = performance.getEntriesByName("login open")[0].startTime;
    const kinds = ["navigation", "resource"] as const;
    return kinds
      .flatMap((kind) => performance.getEntriesByType(kind) as PerformanceResourceTiming[])
      .filter(({ startTime }) => startTime < opened)
      .map(({ name, transferSize }) => ({ isScript: name.endsWith(".js"), size: transferSize / 1024 }));
  });
  const sum = (some: typeof files) => some.reduce((all, { size }) => all + size, 0);
  say("loaded up to the login screen", sum(files), "KB");
  say("scripts among it", sum(files.filter(({ isScript }) => isScript)), "KB");
  const rates = await start.evaluate(async () => {
    const { UIMgr } = windows;
    const name = "ShiLingView";
    const best = { still: 0, opening: 0 };
    // Other work on the machine only takes frames away.
    for (let round = 0; round < 20; round++) {
      const isOpening = round % 2 === 1;
      if (isOpening) await new Promise<void>((opened) => UIMgr.OpenWin(name, undefined, opened));
      const start = await new Promise(requestAnimationFrame);
      let now = start;
      let frames = 0;
      for (; isOpening ? UIMgr.GetWin(name)!.GetIsRunAnim() : frames < 30; frames++) {
        now = await new Promise(requestAnimationFrame);
      }
      const kind = isOpening ? "opening" : "still";
      best[kind] = Math.max(best[kind], (frames * 1000) / (now - start));
      UIMgr.CloseWin(name);
      while (UIMgr.CheckViewIsOpen(name)) await new Promise(requestAnimationFrame);
    }
    return best;
  });
  say("login screen", rates.still, "frames a second");
  say("a pop-up springing open over it", rates.opening, "frames a second");
  await start.close();

  for (const [name, value] of Object.entries(await measureLogin(browser, game.address)))
    say(name, value, "ms");

  say(
    "from the tap on enter to a new player's film, slow line",
    await measureFilm(browser, game.address),
    "ms",
  );

  const home = await measureHome(browser, game.address);
  say("frame of the home screen at rest, slow phone", home.usual, "ms");
  say("the slower frames of it (95th percentile)", home.slow, "ms");
  say("pictures in the graphics memory at home, at most", home.textures, "MB");

  for (const [name, value] of Object.entries(await measureFight(browser, game.address)))
    say(name, value, "ms");

  const sayWaits = (who: string, { usual, worst }: Waits) => {
    say(`99 of 100 answers for ${who} come within`, usual, "ms");
    say(`the longest wait of ${who}`, worst, "ms");
  };
  sayWaits("2,000 players", await measureCrowd(game.address));
  sayWaits("players beside 200 lines that send without a pause", await measureFlood(game.address));
  const { seconds, memory } = await measureKeptPlayers();
  say("a start of the server with 50,000 kept players", seconds, "s");
  say("its memory then", memory, "MB");
  say("a chapter of eight days, headless", measureChapter(), "ms");
  say("a step of a fight with 100 bugs, 60 shots and 42 fighters", measureStep(), "ms");
  const { cost, save } = measureLog(builtContent());
  say("a battle on the server, for each second played", cost, "ms");
  say("what is kept of it", save, "KB");

  const page = await open("bench.html");
  const compare = async (scene: Scene, picture: string) => {
    const { engine, bare } = await page.evaluate((name) => frameCosts(name), scene);
    say(`frame of ${picture}`, engine, "ms");
    say("the same picture by the bare renderer", bare, "ms");
    say("engine to bare renderer", engine / bare, "times");
  };
  await compare("sprites", "1,000 moving sprites and 200 texts");
  await compare("battle", "a fight with 100 bugs, 60 effects, 42 pieces and 50 numbers");
} finally {
  await Promise.all([browser.close(), game.stop()]);
}
