import { Singleton } from "../../base";
import type { Node2D, Sprite } from "../../engine";

/** Models drawn into pictures of windows. There are no models yet. */
export class RTMgr {
  static get Ins(): RTMgr {
    return Singleton(RTMgr);
  }

  /** Asked again for the same picture, as a window from the cache does, the owner's present one is used again. */
  CreateViewRt(
    _owner: object,
    _id: number,
    _sprite: Sprite,
    _followNode?: Node2D | null,
    _loaded?: ((model: Node2D | null) => void) | null,
  ): void {}

  ReleaseRt(_owner: object): void {}
}
