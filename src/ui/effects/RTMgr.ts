import { CFG, glog, LoadType, ResMgr, Singleton, TimeMgr } from "../../base";
import { loader, type Node2D, type Prefab, Scene3D, type Sprite, stage } from "../../engine";
import { Adaptive } from "./Adaptive";

/** Milliseconds after which the owner goes on without a scene that has not come yet. */
const patience = 2000;

/** Flat scenes within windows: models and effects that sprites show. */
export class RTMgr {
  /** By owner, then by the sprite that shows it. */
  readonly #scenes = new Map<object, Map<Sprite, Scene3D>>();

  static get Ins(): RTMgr {
    return Singleton(RTMgr);
  }

  /**
   * Shows a row of `rtConfig` in a sprite, in place of what that showed; the model stands where the followed node does.
   * `loaded` always runs: without the model when that cannot be had, or not soon.
   */
  CreateViewRt(
    owner: object,
    id: number,
    sprite: Sprite,
    followNode?: Node2D | null,
    loaded?: ((model: Node2D | null) => void) | null,
  ): void {
    if (!owner) {
      glog.Log("CreateRt target对象为空");
      return;
    }
    const row = CFG.rtConfig[id];
    if (!row) return;
    const { url, bgUrl, pos, size } = row;
    const scene = new Scene3D();
    const own = this.#scenes.get(owner) ?? new Map<Sprite, Scene3D>();
    drop(own.get(sprite));
    this.#scenes.set(owner, own.set(sprite, scene));
    const tell = (model: Node2D | null) => {
      TimeMgr.clearAll(scene);
      loaded?.(model);
      loaded = null;
    };
    TimeMgr.once(patience, scene, tell, [null]);
    const show = () => {
      if (scene.destroyed || sprite.destroyed) return;
      sprite.addChild(scene);
      scene.offsets = null;
      scene.size(stage.designWidth, Adaptive.GetRealHight());
      const add = (address: string | undefined) => {
        const prefab = address ? loader.getRes<Prefab>(address) : null;
        return prefab && scene.addChild(prefab.create());
      };
      add(bgUrl)?.scale(scene.width, scene.height);
      const model = add(url);
      const at = followNode ? scene.fromStage(followNode.localToGlobal({ x: 0, y: 0 })) : { x: 0, y: 0 };
      model?.pos(at.x + pos[0], at.y + pos[1]).scale(size, size);
      tell(model);
    };
    ResMgr.LoadAsset([bgUrl, url].filter(Boolean) as string[], LoadType.EngineLoad, show, null, true, show);
  }

  ReleaseRt(owner: object): void {
    for (const scene of this.#scenes.get(owner)?.values() ?? []) drop(scene);
    this.#scenes.delete(owner);
  }
}

function drop(scene: Scene3D | undefined): void {
  if (scene) TimeMgr.clearAll(scene);
  scene?.destroy();
}
