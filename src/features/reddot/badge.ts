import type { EventName } from "../../base/EventSystem";
import { RedDotHand } from "./RedDotHand";
import { RedDotMgr } from "./RedDotMgr";
import { redDotNode } from "./redDotNode";

/**
 * A badge with nothing below it, for the `redDots` of a feature: its name, at home that of its menu, how many things
 * wait, and what may change that. It hangs on the home screen, unless it lies under another badge.
 */
export const badge = (
  name: string,
  count: () => number,
  events: readonly EventName[],
  under: () => redDotNode | undefined = () => RedDotMgr.Ins.root,
) =>
  class extends RedDotHand {
    override redDotName = name;

    override Init(): void {
      new redDotNode(name, under(), count);
      this.checkOn(events);
    }
  };
