import { TimeMgr } from "../../base";
import type { Node2D } from "../../engine";
import { GuideViewLogic } from "./GuideViewLogic";

const lookEvery = 1000;
const looks = 10;

/**
 * Hands over a guide's target: at once when it is there, else a second after it has come, so that it can settle. Null
 * when it does not come within eleven seconds. The owner's timers do it.
 */
export function whenThere(owner: object, path: string, go: (target: Node2D | null) => void): void {
  let target = GuideViewLogic.GetTarget(path);
  if (target) {
    go(target);
    return;
  }
  let looked = 0;
  const look = () => {
    if (target && !target.destroyed) {
      TimeMgr.clear(owner, look);
      go(target);
    } else if (looked === looks) {
      TimeMgr.clear(owner, look);
      go(null);
    } else {
      target = GuideViewLogic.GetTarget(path);
      looked++;
    }
  };
  TimeMgr.loop(lookEvery, owner, look);
}
