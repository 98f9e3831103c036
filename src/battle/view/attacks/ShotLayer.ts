import { Events, loader, Node3D, type Prefab, SpineMeshRenderer } from "../../../engine";
import type { SkillCollider } from "../../rules/attacks/SkillCollider";
import type { Battle } from "../../rules/types";
import { SkillColliderView } from "./SkillColliderView";
import "./LinkSkillColliderView";

/** All shots of a fight, as they are seen. */
export class ShotLayer extends Node3D {
  /** By address of the prefab. Those who wait stay here, inactive. */
  readonly #waiting = new Map<string, SkillColliderView[]>();

  /** What lies on the ground, also by address. */
  readonly #puddles = new Map<string, SkillColliderView[]>();

  /** Toys that play over the field. */
  readonly #toys = new Set<Node3D>();

  constructor(battle: Battle) {
    super();
    SkillColliderView.EffectMax = battle.scene.skillEffectMax;
    battle.attacks.shots.Launch.on((shot) => this.#show(shot));
    battle.charges.Spent.on(({ bar, slot }) => {
      if (bar === "toy") this.#showToy(battle.charges.skills(bar)[slot]);
    });
  }

  override get active(): boolean {
    return super.active;
  }
  /** No toy plays its rest in the next fight. */
  override set active(active: boolean) {
    super.active = active;
    if (active) return;
    for (const toy of this.#toys) toy.destroy();
    this.#toys.clear();
  }

  /** Over the whole field; what a toy sends out shows by itself. */
  #showToy(skill: number): void {
    const url = `resources/animation/shot/toy_${skill}.skel`;
    if (this.destroyed || !this.displayed) return;
    const node = this.addChild(new Node3D());
    this.#toys.add(node);
    node.on(Events.Stopped, this, () => {
      this.#toys.delete(node);
      node.destroy();
    });
    const spine = node.addComponent(SpineMeshRenderer);
    spine.loop = false;
    spine.animationName = "0";
    spine.source = url;
  }

  #show(shot: SkillCollider): void {
    if (this.destroyed || !this.displayed) return;
    let pool = this.#waiting.get(shot.address);
    if (!pool) {
      pool = [];
      this.#waiting.set(shot.address, pool);
    }
    const view = pool.pop() ?? this.#make(shot.address, pool);
    view?.show(shot);
    if (view && view.spread > 0) for (const other of this.#puddles.get(shot.address)!) other.yieldTo(view);
  }

  #make(address: string, pool: SkillColliderView[]): SkillColliderView | null {
    const prefab = loader.getRes(address) as Prefab | null;
    const view = prefab && this.addChild(prefab.create()).getComponent(SkillColliderView);
    if (!view) return null;
    view.pool = pool;
    if (view.spread > 0) this.#puddles.set(address, [...(this.#puddles.get(address) ?? []), view]);
    return view;
  }
}
