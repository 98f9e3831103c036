import { ports, StateType, TimeMgr, type WindowName } from "../../base";
import { engineTimer } from "../../engine";
import { holdTaps, UIMgr, ViewCell, WinConfig } from "../../ui";
import { LoadingMask } from "../../ui/LoadingMask";

/**
 * What the player is told without having asked, in the order in which it is told. Levels and doors are celebrated at once,
 * over whatever page lies open, and chests on any tab. Everything else waits for the garden.
 */
export enum News {
  Level = 1,
  Doors,
  Chests,
  Chapter,
  SignIn,
  Blessing,
  Event,
  Pack,
  Guide,
}

/** Milliseconds for which the home screen lies clear before somebody speaks. */
const rest = 500;
const lookEvery = 100;
/** In them the player reads or answers, but for windows that are always there. */
const speakers = [ViewCell.UITop, ViewCell.UIGuide, ViewCell.UITips] as const;

/** Lets one speak at a time. Nothing is told in a battle: it waits until the player is home. */
export class HomeNews {
  /** The player has asked for a battle, which would close what opens now. */
  static isLeaving = false;
  private static readonly waiting = new Map<object, readonly [news: News, tell: () => void]>();
  /** By the engine's clock. */
  private static quietUntil = 0;

  /** The latest news of an owner takes the place of those before. Whether it is still true is to be asked in `tell`. */
  static Speak(owner: object, news: News, tell: () => void): void {
    this.waiting.set(owner, [news, tell]);
    this.Hold();
    TimeMgr.loop(lookEvery, this, this.look);
    this.look();
  }

  /** Opens a window for its owner. A finger that is on its way meant what lay there before. */
  static Open(name: WindowName, arg?: unknown): void {
    ports.windows.OpenWin(name, arg, holdTaps);
  }

  static Forget(owner: object): void {
    this.waiting.delete(owner);
  }

  static Clear(): void {
    this.waiting.clear();
  }

  /** Whoever speaks without a window takes so many milliseconds. */
  static Hold(time = rest): void {
    this.quietUntil = Math.max(this.quietUntil, engineTimer.currTimer + time);
  }

  /** The last kind of news that the player could take in now: none in a battle, nor while anything in `speakers` is open. */
  static get audience(): News | 0 {
    const windows = UIMgr.Instance;
    const isHome =
      ports.states.GetCurState() === StateType.Game && windows.CheckViewIsOpenAndLoadOver("MainView");
    const isTold = speakers.some((layer) =>
      windows.GetViewGroup(layer).viewList.some(({ winName }) => !WinConfig[winName]?.Filter),
    );
    if (!isHome || isTold || LoadingMask.isUp || this.isLeaving) return 0;
    // Among the pages and pop-ups stands the currency bar.
    for (let layer = ViewCell.UIBottom2; layer <= ViewCell.View_3d; layer++)
      if (windows.GetViewGroup(layer).viewList.some(({ winName }) => winName !== "MoneyView"))
        return News.Doors;
    return windows.GetWin("MainLevelView")?.Active ? News.Guide : News.Chests;
  }

  private static look(): void {
    const { audience } = this;
    if (audience <= News.Doors) this.Hold();
    if (!audience) return;
    const [next] = [...this.waiting].sort(([, [a]], [, [b]]) => a - b);
    if (!next) {
      TimeMgr.clear(this, this.look);
      return;
    }
    const [owner, [news, tell]] = next;
    const mustWait = news > News.Doors && engineTimer.currTimer < this.quietUntil;
    if (news > audience || mustWait) return;
    this.waiting.delete(owner);
    tell.call(owner);
  }
}
