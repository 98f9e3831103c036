import { glog } from "../../base";
import { page } from "../../engine";

/** How far a host has come with a download. */
interface Progress {
  /** In hundredths. */
  progress?: number;
  loaded?: number;
  total?: number;
}

/** A download that the host does for the game. */
interface LoadTask {
  onProgressUpdate?(tell: (report: Progress) => void): void;
}

type LoadPackage = (order: {
  name: string;
  success(): void;
  fail(error: unknown): void;
}) => LoadTask | undefined;

/** What a host app offers to its mini-games. They do not agree on a letter. */
interface HostApp {
  loadSubpackage?: LoadPackage;
  loadSubPackage?: LoadPackage;
}

/** The host of a mini-game build. */
export interface MinGameHost {
  /** Exactly one of success and failure runs. */
  loadSubPackage(
    name: string,
    success: () => void,
    failure: () => void,
    progress?: (share: number) => void,
  ): void;
}

/** A page has everything at hand. */
export class MinDefault implements MinGameHost {
  loadSubPackage(_name: string, success: () => void): void {
    success();
  }
}

/** A host app that loads the parts of the game. */
abstract class MinGameBase implements MinGameHost {
  protected abstract readonly hostName: string;
  /** The host loads everything with the game where it cannot load parts. */
  protected readonly isOptional: boolean = false;
  gameIns?: HostApp;

  Init(): void {
    this.gameIns = page.global<HostApp>(this.hostName);
    if (!this.gameIns) glog.Error("小游戏平台初始化错误");
  }

  loadSubPackage(
    name: string,
    success: () => void,
    failure: () => void,
    progress?: (share: number) => void,
  ): void {
    const { gameIns } = this;
    const load = gameIns?.loadSubpackage ?? gameIns?.loadSubPackage;
    const fail = (error: unknown) => {
      glog.Error("分包加载失败", name, error);
      failure();
    };
    if (!load) {
      if (gameIns && this.isOptional) success();
      else fail("no host");
      return;
    }
    const task = load.call(gameIns, { name, success, fail });
    if (progress) task?.onProgressUpdate?.((report) => progress(this.shareOf(report)));
  }

  protected shareOf({ progress = Number.NaN }: Progress): number {
    return progress / 100;
  }
}

export class MinGameWx extends MinGameBase {
  protected override readonly hostName = "wx";
  protected override readonly isOptional = true;
}

export class MinGameBD extends MinGameBase {
  protected override readonly hostName = "swan";

  protected override shareOf(report: Progress): number {
    const share = super.shareOf(report);
    const { loaded = 0, total = 1 } = report;
    return Number.isNaN(share) ? loaded / total : share;
  }
}

export class MinGameOppo extends MinGameBase {
  protected override readonly hostName = "qg";
}

export class MinGameVivo extends MinGameBase {
  protected override readonly hostName = "vivo";
  protected override readonly isOptional = true;
}

const hosts = { WeChat: MinGameWx, Baidu: MinGameBD, OPPO: MinGameOppo, vivo: MinGameVivo };

/** The host that this run plays in. */
export let Q7MinGame: MinGameHost = new MinDefault();

export const MinGamePfManager = {
  /** Once, before anything is loaded. */
  Init(): void {
    if (!page.host) return;
    const host = new hosts[page.host]();
    host.Init();
    Q7MinGame = host;
  },
};
