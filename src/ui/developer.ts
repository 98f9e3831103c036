import { EventSystem } from "../base";
import { engineTimer, Node2D, page, stage, Texture, UiObject } from "../engine";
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

export type WindowTools = {
  UIMgr: UIMgr;
  WinConfig: typeof WinConfig;
  TcBaseView: typeof TcBaseView;
  counts: typeof counts;
};

/** In developer builds: the windows as a global of the page, for its console and for browser tests. */
export function offerWindows(): void {
  page.setGlobal("windows", { UIMgr: UIMgr.Instance, WinConfig, TcBaseView, counts } satisfies WindowTools);
}
