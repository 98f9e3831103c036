import { LoadType, ports, ResMgr, Singleton, StateType } from "../../base";
import { Callback, Events, type Node2D, type Prefab, scenes, stage } from "../../engine";
import { backdropAddress } from "../../shared/packages";
import { Adaptive } from "./Adaptive";

const sceneFile = "resources/Scenes/BgScene.ls";

interface Backdrop {
  wanted: boolean;
  /** Null while it loads. */
  node: Node2D | null;
}

/** Moving pictures behind the whole UI, for windows that leave their own ground open. Each is made once and kept. */
export class Scene3DMgr {
  readonly #backdrops = new Map<string, Backdrop>();
  #parent: Node2D | null = null;

  static get Ins(): Scene3DMgr {
    return Singleton(Scene3DMgr);
  }

  Init(): void {
    const opened = Callback.make(
      null,
      (scene: Node2D | null) => {
        this.#parent = scene?.getChildByName("Scene3DBg") ?? null;
        this.#update();
      },
      null,
      true,
    );
    scenes.open(sceneFile, false, opened);
    stage.on(Events.Resize, this, this.#fit);
  }

  ShowScene(type: string): void {
    const known = this.#backdrops.get(type);
    if (known) known.wanted = true;
    else {
      this.#backdrops.set(type, { wanted: true, node: null });
      ResMgr.LoadAsset<Prefab>(
        backdropAddress(type),
        LoadType.EngineLoad,
        (prefab) => this.#arrive(type, prefab),
        null,
        false,
        () => this.#backdrops.delete(type),
      );
    }
    this.#update();
  }

  HideScene(type: string): void {
    const known = this.#backdrops.get(type);
    if (known) known.wanted = false;
    this.#update();
  }

  /** A battle switches all of them off; the next that is shown or hidden switches them on again. */
  ShowCamera(show: boolean): void {
    if (this.#parent) this.#parent.active = show;
  }

  Clear(): void {
    for (const { node } of this.#backdrops.values()) node?.destroy();
    this.#backdrops.clear();
    this.#update();
  }

  #arrive(type: string, prefab: Prefab): void {
    const backdrop = this.#backdrops.get(type);
    if (!backdrop) return;
    // Nothing shows in a battle, or before the scene is there; the next window that wants it asks again.
    if (!this.#parent || ports.states.GetCurState() === StateType.Battle) {
      this.#backdrops.delete(type);
      return;
    }
    backdrop.node = this.#parent.addChild(prefab.create());
    this.#fit();
    this.#update();
  }

  /** They fill the screen, also one that has changed its size since they came. */
  #fit(): void {
    for (const { node } of this.#backdrops.values()) node?.scale(stage.designWidth, Adaptive.GetRealHight());
  }

  #update(): void {
    let any = false;
    for (const { node, wanted } of this.#backdrops.values()) {
      if (!node) continue;
      node.active = wanted;
      any ||= wanted;
    }
    this.ShowCamera(any);
  }
}
