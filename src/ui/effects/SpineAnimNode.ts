import { GNode, LoadType, TimeMgr } from "../../base";
import {
  Callback,
  Events,
  guard,
  type Node2D,
  type Point,
  type Prefab,
  type SkeletonNode,
  SpineClip,
} from "../../engine";
import type { EffectRow } from "../../shared/tables/effects";
import { SpineAnimMgr } from "./SpineAnimMgr";

type Listener = (() => void) | null;

/** Names of the bones that give place, rotation and scale. */
export type BoneNames = readonly [place: string, rotation: string, scale: string];

/** Milliseconds after which nobody waits for the end of an effect that has not arrived. */
const patience = 3000;

/** One effect. What is asked of it before its skeleton has arrived is lost, but for whether it shows. */
export class SpineAnimNode extends GNode {
  private _skeleton: SkeletonNode | null = null;
  private _spineClip: SpineClip | null = null;
  private _playOver: Listener = null;
  /** What `Play` does once nobody waits for the skeleton any more. */
  private _instead: (() => void) | null = null;
  private _bShow = true;
  private readonly _bonePos: Point = { x: 0, y: 0 };

  /** What holds the skeleton. */
  get parent(): Node2D | null {
    return this._skeleton?.parent ?? null;
  }

  GetSkeletonNode(): SkeletonNode | null {
    return this._skeleton;
  }

  CreateSp(row: EffectRow, parent: Node2D, loaded: Listener = null, over: Listener = null): void {
    this.SetPlayOver(over);
    const ticket = this.GetId();
    const arrived = (prefab: Prefab) => {
      // Meanwhile it may have been removed, and handed out again for another effect.
      if (this.GetId() !== ticket) return;
      const show = () => {
        this._instead = null;
        if (parent.destroyed) SpineAnimMgr.RemoveSp(ticket);
        else this.show(prefab, row, parent, loaded);
      };
      // What comes too late shows from the next time on.
      if (this._instead) this._instead = show;
      else show();
    };
    const missing = () => {
      if (this.GetId() !== ticket || this._instead) return;
      if (loaded) guard(null, loaded);
      if (this.GetId() === ticket) this.GiveUp();
    };
    this.LoadAsset(row.route, LoadType.EngineLoad, arrived, null, false, missing);
  }

  private show(prefab: Prefab, { pos, skinIndex }: EffectRow, parent: Node2D, loaded: Listener): void {
    const skeleton = prefab.create() as SkeletonNode;
    this._skeleton = skeleton;
    this._spineClip = skeleton.getComponent(SpineClip);
    skeleton.blendMode = "add";
    if (this._spineClip) this._spineClip.destroyCallback = new Callback(this, this.OnDestory);
    skeleton.on(Events.End, this, this.PlayOver);
    skeleton.endsUnseen = this._playOver !== null;
    TimeMgr.clear(this, this.GiveUp);
    parent.addChild(skeleton).pos(pos[0], pos[1]);
    this.SetSkin(skinIndex);
    this.Play();
    if (loaded) guard(null, loaded);
    this.SetActive(this._bShow);
  }

  Play(entry = 0): void {
    this._instead?.();
    this._spineClip?.replay(entry);
  }

  /** Without the effect there is nothing to wait for. */
  private GiveUp(): void {
    TimeMgr.clear(this, this.GiveUp);
    this._instead = () => TimeMgr.frameOnce(1, this, this.PlayOver);
    this.PlayOver();
  }

  playAnimIndex(entry: number): void {
    if (this._spineClip) this._spineClip.playIndex = entry;
  }

  StopAnim(): void {
    this._spineClip?.StopAnim();
  }

  SetSkin(name: string): void {
    if (this._skeleton) this._skeleton.skinName = name;
  }

  SetActive(show: boolean): void {
    this._bShow = show;
    if (this._skeleton) this._skeleton.visible = show;
  }

  /** Taps reach what has been put into the skeleton; it takes none itself. */
  SetNodeClick(clickable: boolean): void {
    if (this._skeleton) this._skeleton.mouseEnabled = clickable;
  }

  SetPlayOver(over: Listener): void {
    this._playOver = over;
    if (this._skeleton) this._skeleton.endsUnseen = over !== null;
    else if (over && !this._instead) TimeMgr.once(patience, this, this.GiveUp);
  }

  /** The playlist has ended. */
  PlayOver(): void {
    this._playOver?.();
  }

  /** The node goes along with bones from now on, in place of an earlier one. */
  SetBoneNode(node: Node2D, bones: BoneNames, offset: Point): void {
    TimeMgr.frameLoop(1, this, this.UpdateAttTransformInfo, [node, bones, offset, node.scaleX]);
  }

  /** `size` is the scale that the node had. Its place is one on the stage, whatever its parent. */
  UpdateAttTransformInfo(node: Node2D, bones: BoneNames, offset: Point, size: number): void {
    const skeleton = this._skeleton;
    if (!skeleton?.parent) return;
    node.anchorX = 0.5;
    node.anchorY = 0.5;
    const place = skeleton.getBone(bones[0]);
    const rotation = skeleton.getBone(bones[1]);
    const scale = skeleton.getBone(bones[2]);
    if (place) {
      this._bonePos.x = place.worldX;
      this._bonePos.y = -place.worldY;
      const { x, y } = skeleton.parent.localToGlobal(this._bonePos);
      node.pos(x + offset.x, y + offset.y);
    }
    // Bones turn the other way round.
    if (rotation) node.rotation = -rotation.worldRotation;
    if (scale) node.scale(size * scale.worldScaleX, size * scale.worldScaleY);
  }

  /** Something else has destroyed the skeleton, its parent as a rule. */
  OnDestory(): void {
    SpineAnimMgr.RemoveSp(this.GetId());
  }

  override OnDispose(): void {
    super.OnDispose();
    TimeMgr.clearAll(this);
    if (this._spineClip) this._spineClip.destroyCallback = null;
    this._skeleton?.destroy();
    this._skeleton = null;
    this._spineClip = null;
    this._playOver = null;
    this._instead = null;
    this._bShow = true;
  }
}
