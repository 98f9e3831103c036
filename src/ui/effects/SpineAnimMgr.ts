import { CFG, EventSystem, GameEvent, ObjectFactory } from "../../base";
import { guard, type Node2D, type Point, type SkeletonNode, type Sprite } from "../../engine";
import { ViewCell } from "../manager/layers";
import { UIMgr } from "../manager/UIMgr";
import { type BoneNames, SpineAnimNode } from "./SpineAnimNode";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Spine_CloneSprineLoadOver: [effectId: number];
  }
}

type Listener = (() => void) | null;
/** Holders keep an absent number, 0 or -1 for no effect; nothing happens to those. */
type InsId = number | undefined;

/** Skeletal effects by their numbers in `effectConfig`. Each playing one has an id of its own. */
export class SpineAnimMgr {
  private static readonly _spDic = new Map<InsId, SpineAnimNode>();
  /** By effect: the one that all its clones show. */
  private static readonly _cloneAnimDic = new Map<number, SpineAnimNode>();
  /** Clones whose original is still loading. */
  private static readonly _waitCloneAnimDic = new Map<number, Sprite[]>();

  static Init(): void {
    EventSystem.AddEvent(GameEvent.Event_Spine_CloneSprineLoadOver, this, this.LoadCloneSpineOver);
  }

  /** Nothing when there is no such effect. `loaded` comes after this call, `over` at each end of the playlist. */
  static PlaySpAnim(effectId: number, parent: Node2D, loaded: Listener = null, over: Listener = null): InsId {
    const row = CFG.effectConfig[effectId];
    if (!row) return undefined;
    const effect = ObjectFactory.Pop(SpineAnimNode);
    const insId = effect.GetId();
    this._spDic.set(insId, effect);
    effect.CreateSp(row, parent, loaded, over);
    return insId;
  }

  /** From an entry of its playlist on; a new `over` takes the place of the present one. */
  static Replay(insId: InsId, entry = 0, over: Listener = null): void {
    const effect = this._spDic.get(insId);
    if (over) effect?.SetPlayOver(over);
    effect?.Play(entry);
  }

  /** The effect stands still, and can be replayed. */
  static StopAnim(insId: InsId): void {
    this._spDic.get(insId)?.StopAnim();
  }

  static SetSkin(insId: InsId, skin: string): InsId {
    const effect = this._spDic.get(insId);
    effect?.SetSkin(skin);
    return effect && insId;
  }

  /** Replays from that entry of the playlist, unless it plays already. */
  static playAnimIndex(insId: InsId, entry: number): void {
    this._spDic.get(insId)?.playAnimIndex(entry);
  }

  static SetActive(insId: InsId, show: boolean): void {
    this._spDic.get(insId)?.SetActive(show);
  }

  static SetNodeClick(insId: InsId, clickable: boolean): void {
    this._spDic.get(insId)?.SetNodeClick(clickable);
  }

  /** Lets a node go along with bones of the effect. */
  static AddBoneSlot(insId: InsId, node: Node2D, bones: BoneNames, offset: Point): void {
    this._spDic.get(insId)?.SetBoneNode(node, bones, offset);
  }

  static RemoveSp(insId: InsId): void {
    const effect = this._spDic.get(insId);
    this._spDic.delete(insId);
    effect?.Dispose();
  }

  /** Nothing before the effect has arrived. */
  static GetSkeletonNode(insId: InsId): SkeletonNode | undefined {
    return this._spDic.get(insId)?.GetSkeletonNode() ?? undefined;
  }

  /** The node under which it plays; nothing before the effect has arrived. */
  static GetInsObj(insId: InsId): Node2D | undefined {
    return this._spDic.get(insId)?.parent ?? undefined;
  }

  // Clones

  /** Any number of nodes show one skeleton, which plays for the rest of the run. Only the first callbacks count. */
  static PlayCloneAnim(effectId: number, node: Sprite, loaded: Listener = null, over: Listener = null): void {
    const row = CFG.effectConfig[effectId];
    if (!row) return;
    const master = this._cloneAnimDic.get(effectId);
    if (master?.GetSkeletonNode()) {
      this.SetGraphics(node, effectId);
      return;
    }
    const waiting = this._waitCloneAnimDic.get(effectId);
    if (waiting) waiting.push(node);
    else this._waitCloneAnimDic.set(effectId, [node]);
    if (master) return;
    const created = ObjectFactory.Pop(SpineAnimNode);
    this._cloneAnimDic.set(effectId, created);
    const layer = UIMgr.Instance.GetViewGroup(ViewCell.UICloneEffNode).parentNode.node;
    const arrived = () => {
      if (loaded) guard(null, loaded);
      EventSystem.DispatchEvent(GameEvent.Event_Spine_CloneSprineLoadOver, effectId);
    };
    created.CreateSp(row, layer, arrived, over);
  }

  static LoadCloneSpineOver(effectId: number): void {
    for (const node of this._waitCloneAnimDic.get(effectId) ?? []) this.SetGraphics(node, effectId);
    this._waitCloneAnimDic.delete(effectId);
  }

  static SetGraphics(node: Sprite, effectId: number): void {
    const master = this._cloneAnimDic.get(effectId)?.GetSkeletonNode();
    if (master) node.graphics = master.graphics;
  }
}
