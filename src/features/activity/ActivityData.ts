import { CFG, glog, TimeUtil } from "../../base";
import type { ActOpenRow } from "../../shared/tables/activities";
import { IsUnlock } from "../common/unlocks";

export enum ActiveState {
  NotStart = 0,
  OnGoing = 1,
  IsOver = 2,
  /** Runs, but the player has yet to reach its condition. */
  NoUnLock = 3,
}

/** An event that the server has announced. */
export class ActivityData {
  readonly config: ActOpenRow | undefined;
  /** 0: closed. */
  begTime = 0;
  endTime = 0;

  constructor(readonly actId: number) {
    this.config = CFG.actOpenConfig?.[actId];
    if (!this.config) glog.Error(`actOpenConfig表未找到id=${actId}`);
  }

  GetTotalConfig(): ActOpenRow | undefined {
    return this.config;
  }

  /** Of this moment: it changes by itself. */
  GetActiveState(): ActiveState {
    if (this.begTime === 0 || TimeUtil.GetServerTime() >= this.endTime) return ActiveState.IsOver;
    return IsUnlock(this.config?.openCond) ? ActiveState.OnGoing : ActiveState.NoUnLock;
  }

  get isOnGoing(): boolean {
    return this.GetActiveState() === ActiveState.OnGoing;
  }
}
