import { EventSystem } from "../base";
import {
  engineTimer,
  FrameLoop,
  Node2D,
  now,
  page,
  setTimeSource,
  stage,
  Texture,
  UiObject,
} from "../engine";
import { UIMgr } from "./manager/UIMgr";
import { TcBaseView } from "./view/TcBaseView";
import { WinConfig } from "./windows";

/** What closed windows must not leave behind. */
const counts = () => ({
  nodes: Node2D.count,
  objects: UiObject.count,
  images: Texture.count,
  timers: engineTimer.count,
  events: EventSystem.Count,
  listeners: stage.listenerCount,
});

/** Milliseconds of the game's time in a frame of a hurried page: a fight does not count frames much longer. */
const hurriedFrame = 400;

/** From now on the game's time runs so many times faster: motions need fewer frames. */
function hurry(times: number): void {
  FrameLoop.pace = times;
  let frame = -1;
  let [begun, start] = [0, 0];
  let [at, time] = [performance.now(), now()];
  setTimeSource(() => {
    if (frame !== FrameLoop.frame) {
      ({ frame } = FrameLoop);
      [begun, start] = [at, time];
    }
    at = performance.now();
    time = start + Math.min(times * (at - begun), hurriedFrame);
    return time;
  });
}

/** So many milliseconds pass at once, in the frames of a slow phone. From now on the game's time moves by this alone. */
const pass = (ms: number) => FrameLoop.advance(ms, 50);

type Callback = (() => void) | null;
/** For the console and tests: opens windows that the table does not list, too. */
export type AnyUIMgr = UIMgr & {
  OpenWin(name: string, arg?: unknown, opened?: Callback, closed?: Callback): void;
  CloseWin(name: string): void;
  CheckViewIsOpen(name: string): boolean;
  CheckViewIsOpenAndLoadOver(name: string): boolean;
  CheckViewOnLoad(name: string): boolean;
};

export type WindowTools = {
  UIMgr: AnyUIMgr;
  WinConfig: typeof WinConfig;
  TcBaseView: typeof TcBaseView;
  counts: typeof counts;
  hurry: typeof hurry;
  pass: typeof pass;
};

/** In developer builds: the windows as a global of the page, for its console and for browser tests. */
export function offerWindows(): void {
  page.setGlobal("windows", {
    UIMgr: UIMgr.Instance,
    WinConfig,
    TcBaseView,
    counts,
    hurry,
    pass,
  } satisfies WindowTools);
}
