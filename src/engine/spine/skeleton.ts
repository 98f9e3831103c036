import { Sprite } from "../display/sprite";

/** Loaded skeleton data, shared by all that show it. */
export declare class SkeletonData {
  readonly animations: readonly string[];
  readonly skins: readonly string[];
}

export interface BoneState {
  /** World place, up is positive. */
  readonly worldX: number;
  readonly worldY: number;
  readonly worldRotation: number;
  readonly worldScaleX: number;
  readonly worldScaleY: number;
}

/** A skeleton that plays in the 2D tree. Signals ready, stopped, complete. */
export declare class SkeletonNode extends Sprite {
  source: string;
  data: SkeletonData | null;
  skinName: string;
  animationName: string;
  loop: boolean;
  playbackRate: number;
  readonly playing: boolean;
  play(nameOrIndex: string | number, loop: boolean, force?: boolean, start?: number, end?: number): void;
  pause(): void;
  resume(): void;
  stop(): void;
  showSkinByIndex(index: number): void;
  getBone(name: string): BoneState | null;
  getSlotBone(slot: string): BoneState | null;
}
