import { EventSystem, GameEvent } from "../base";
import { loader } from "../engine";

const parallelLoads = 5;
const noNetwork: readonly unknown[] = [false, 0, "", null, undefined, "false"];

/** Sets the loader up: without a network it starts no download, and goes on when the network is back. */
export function setUpLoader(): void {
  loader.setRetryNum(5);
  EventSystem.AddEvent(GameEvent.Event_NetworkStatusChange, null, networkChanged);
}

function networkChanged(state: unknown): void {
  loader.maxLoader = noNetwork.includes(state) ? 0 : parallelLoads;
}
