import { CFG, glog, LoadType, ResMgr, Singleton } from "../../base";
import { loader, type Node2D, type Prefab, Scene3D, type Sprite, stage } from "../../engine";
import { Adaptive } from "./Adaptive";

/** Flat scenes within windows: models and effects that sprites show. */
export class RTMgr {
  /** By owner, then by the sprite that shows it. */
  readonly #scenes = new Map<object, Map<Sprite, Scene3D>>();

  static get Ins(): RTMgr {
    return Singleton(RTMgr);
  }

  /** Shows a row of `rtConfig` in a sprite, in place of what that showed; the model stands where the followed node does. */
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
    own.get(sprite)?.destroy();
    this.#scenes.set(owner, own.set(sprite, scene));
    ResMgr.LoadAsset([bgUrl, url].filter(Boolean) as string[], LoadType.EngineLoad, () => {
      if (scene.destroyed || sprite.destroyed) return;
      sprite.addChild(scene);
      scene.offsets = null;
      scene.size(stage.designWidth, Adaptive.GetRealHight());
      const add = (address: string) => scene.addChild(loader.getRes<Prefab>(address)!.create());
      if (bgUrl) add(bgUrl).scale(scene.width, scene.height);
      const model = url ? add(url) : null;
      const at = followNode ? scene.fromStage(followNode.localToGlobal({ x: 0, y: 0 })) : { x: 0, y: 0 };
      model?.pos(at.x + pos[0], at.y + pos[1]).scale(size, size);
      loaded?.(model);
    });
  }

  ReleaseRt(owner: object): void {
    for (const scene of this.#scenes.get(owner)?.values() ?? []) scene.destroy();
    this.#scenes.delete(owner);
  }
}
