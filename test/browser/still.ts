import { MsgId } from "../../src/net/schema/ProtoDict";
import type { WindowTools } from "../../src/ui";
import { GamePage } from "./page";
import { bringSamples, type Samples } from "./samples";

/** Globals of developer pages, for what runs in the page. */
declare const windows: WindowTools;
declare const openedWith: Samples;
declare const SendMsgTest: (id: number, message: object | null, done?: () => void) => void;

/** What `openStill` adds to the globals of a page. */
export interface StillTools {
  /** Everything sent is answered, and everything opened has loaded. Then so many milliseconds pass. */
  arrive(ms: number): Promise<void>;
  /** Opens a window as its sample tells. */
  open(name: string, opened?: () => void): void;
  /** Until only these are left. */
  closeAll(except?: readonly string[]): Promise<void>;
}

/**
 * A signed-in page that draws nothing, and in which time passes only when a test lets it: so it is fast, and a busy
 * machine changes nothing but how long it takes.
 */
export async function openStill(account: string, width: number, height: number): Promise<GamePage> {
  const game = await GamePage.open("", { width, height });
  await game.signIn(account);
  await bringSamples(game.page);
  await game.page.evaluate((heartbeat) => {
    const { UIMgr, WinConfig, pass } = windows;
    const names = Object.keys(WinConfig);
    const still: StillTools = {
      async arrive(ms) {
        await new Promise<void>((done) => SendMsgTest(heartbeat, null, done));
        while (names.some((name) => UIMgr.CheckViewOnLoad(name))) {
          await new Promise((done) => setTimeout(done));
          // A frame, but hardly any time: a slow load must not use up what the test lets pass.
          pass(0.01);
        }
        pass(ms);
      },
      open(name, opened) {
        const make = openedWith[name];
        UIMgr.OpenWin(name, make ? make() : undefined, opened);
      },
      async closeAll(except = []) {
        const isLeft = (name: string) => UIMgr.CheckViewIsOpen(name) && !except.includes(name);
        while (names.some(isLeft)) {
          await still.arrive(0);
          for (const name of names.filter(isLeft)) UIMgr.CloseWin(name);
          // They shrink away.
          pass(250);
        }
      },
    };
    Object.assign(globalThis, { still, isGameCovered: true });
  }, MsgId.actorBeatTime as number);
  return game;
}
