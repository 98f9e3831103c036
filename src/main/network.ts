import { EventSystem, GameEvent } from "../base";
import { Address, loader, page } from "../engine";

const parallelLoads = 5;
const noNetwork: readonly unknown[] = [false, 0, "", null, undefined, "false"];

/**
 * Sets the loader up. The version that the page gives its files keeps browsers from showing older ones. Without a
 * network it starts no download, and goes on when the network is back.
 */
export function setUpLoader(): void {
  const version = page.global<string>("resourceVersion") ?? "";
  Address.custom = (url) => url + version;
  loader.setRetryNum(5);
  EventSystem.AddEvent(GameEvent.Event_NetworkStatusChange, null, networkChanged);
}

function networkChanged(state: unknown): void {
  loader.maxLoader = noNetwork.includes(state) ? 0 : parallelLoads;
}
