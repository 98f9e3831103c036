import { LoadType, ResMgr, TimeMgr } from "../base";

/**
 * The curtain behind which scenes change. It has no picture yet: the screen counts as covered at once,
 * and opens as soon as it is asked to.
 */
export class LoadingMask {
  private static isUp = false;

  /** `covered` runs once the screen is covered; a negative delay leaves the mask up until `Close`. */
  static Start(
    urls: readonly string[] | null,
    loaded: ((success: boolean) => void) | null,
    covered: (() => void) | null,
    closed: (() => void) | null,
    delay = 0,
  ): void {
    this.isUp = true;
    covered?.();
    if (!urls) {
      this.Close(delay, closed);
      return;
    }
    const finish = (success: boolean) => {
      if (!loaded) return;
      loaded(success);
      this.Close(delay, closed);
    };
    ResMgr.LoadAsset(urls, LoadType.EngineLoad, finish, null, true, () => finish(false));
  }

  static Close(delay: number, closed: (() => void) | null = null): void {
    if (delay < 0 || !this.isUp) return;
    TimeMgr.once(delay, this, this.open, [closed]);
  }

  private static open(closed: (() => void) | null): void {
    this.isUp = false;
    closed?.();
  }
}
