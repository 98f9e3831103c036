import type { Node2D } from "../../engine";

type Callback = (() => void) | null;

/** Skeletal effects by number. None is drawn yet, and an effect that does not exist has no id. */
export class SpineAnimMgr {
  /** The callback `loaded` comes after this call, `over` at each end of the effect. */
  static PlaySpAnim(
    _effectId: number,
    _parent: Node2D,
    _loaded?: Callback,
    _over?: Callback,
  ): number | undefined {
    return undefined;
  }

  static Replay(_insId: number, _entry = 0, _over?: Callback): void {}

  static RemoveSp(_insId: number | undefined): void {}

  /** Nothing before the effect has arrived. */
  static GetSkeletonNode(_insId: number): Node2D | undefined {
    return undefined;
  }
}
