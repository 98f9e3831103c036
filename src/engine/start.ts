import { Callback } from "./core/callback";
import { startEngine } from "./display/screen";
import { showStatistics } from "./display/statistics";
import { type LoadRecord, loader } from "./io/loader";
import { page } from "./page";
import { scenes } from "./scene/prefab";

export interface Start {
  /** Address of the first scene. */
  scene: string;
  /** Loaded before the scene opens. */
  assets?: readonly LoadRecord[];
  /** Runs before the engine initialises. */
  before?: () => void;
}

/**
 * From an empty page element to the open start scene. The page's splash screen follows, when it has one.
 * Fails where nothing can be drawn, and without the scene.
 */
export async function startGame(host: HTMLElement, { scene, assets = [], before }: Start): Promise<void> {
  before?.();
  await startEngine(host);
  if (page.query("debug") === "true") showStatistics(host);

  const progress = (share: number) => page.global<(share: number) => void>("onSplashProgress")?.(share);
  const load = (what: string | readonly LoadRecord[], told: Callback | null = null) =>
    new Promise<unknown>((resolve) => loader.load(what, Callback.make(null, resolve, null, true), told));
  await load(
    assets,
    Callback.make(null, (share: number) => progress(share / 2)),
  );
  if (!(await load(scene))) throw new Error(`No start scene: ${scene}`);
  const onOpen = () => {
    progress(1);
    page.global<() => void>("hideSplashScreen")?.();
  };
  scenes.open(scene, true, Callback.make(null, onOpen, null, true));
}
