import { EventSystem, GameEvent, TimeMgr } from "../base";
import { Address, Events, loader, page, stage } from "../engine";

const parallelLoads = 5;
const noNetwork: readonly unknown[] = [false, 0, "", null, undefined, "false"];
/** Milliseconds between two files that are tried although the device tells of no network. */
const trial = 250;

/**
 * Sets the loader up. The version that the page gives its files keeps browsers from showing older ones. Without a
 * network it starts no download, and goes on when the network is back: an open connection proves it, too.
 */
export function setUpLoader(): void {
  const version = page.global<string>("resourceVersion") ?? "";
  Address.custom = (url) => url + version;
  loader.setRetryNum(5);
  EventSystem.AddEvent(GameEvent.Event_NetworkStatusChange, null, (state) =>
    noNetwork.includes(state) ? stop() : goOn(),
  );
  EventSystem.AddEvent(GameEvent.Socket_Reconnect, null, (isStarting) => {
    if (!isStarting) goOn();
  });
}

function goOn(): void {
  TimeMgr.clear(loader, tryOne);
  loader.maxLoader = parallelLoads;
  stage.event(Events.Online);
}

/** The device may be wrong. So files come one by one, or fail, and whoever waits for one hears of it. */
function stop(): void {
  loader.maxLoader = 0;
  TimeMgr.loop(trial, loader, tryOne);
}

function tryOne(): void {
  if (loader.running === 0) loader.next();
}
