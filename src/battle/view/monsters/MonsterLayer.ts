import { Component, engineTimer, registerScript } from "../../../engine";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import type { Hit } from "../../rules/types";
import { MonsterView } from "./MonsterView";
import { Tremor } from "./motion";

/** Where effects play that stay at their place. */
interface FixedEffects {
  add(url: string, scale: number, x: number, y: number, z?: number, ignoreCount?: number): void;
}

/** `ignoreCount` of effects at entrances: they don't count, and a place has one of them at a time. */
const entrance = 1;

/** Milliseconds between two sounds of one kind. */
const soundPause = 150;

/** All bugs of a fight, as they are seen. */
export class MonsterLayer extends Component {
  effects: FixedEffects | null = null;
  /** Depth of the effects on a bug. */
  effectZ = 1;
  readonly #views = new Map<number, MonsterView>();
  /** All pictures on the layer, also those of bugs that are leaving. */
  readonly #shown: MonsterView[] = [];
  readonly #pool: MonsterView[] = [];
  readonly #tremor = new Tremor();
  /** By sound. */
  readonly #quietUntil = new Map<number, number>();

  get effectMax(): number {
    return GameCtrl.battle.scene.monsterUnfixEffectMax;
  }

  override onAwake(): void {
    const { monsters, attacks, days } = GameCtrl.battle;
    days.FightView.on((fights) => {
      this.owner.active = fights;
    });
    monsters.Monster_Entrance.on((uid) => this.#enter(uid));
    monsters.MonsterDie.on((uid) => this.#gone(uid));
    attacks.flow.on((hit) => this.#struck(hit));
  }

  #enter(uid: number): void {
    if (this.destroyed) return;
    const { monsters, env } = GameCtrl.battle;
    const monster = monsters.Get(uid)!;
    const view = this.#pool.pop() ?? new MonsterView(this);
    view.show(monster);
    this.#views.set(uid, view);
    this.#shown.push(view);
    this.owner.addChild(view.node);
    const { entranceEffect } = env.tables.monsterBaseCnf;
    this.effects?.add(entranceEffect, monster.effectScale, monster.x, monster.y, 0, entrance);
  }

  #gone(uid: number): void {
    this.#views.get(uid)?.release();
    this.#views.delete(uid);
  }

  #struck(hit: Hit): void {
    this.#views.get(hit.monster.uid)?.struck(hit);
  }

  /** Many bugs are hit and leave at once: each of their sounds plays a few times a second at most. */
  playRarely(sound: number): void {
    const now = engineTimer.currTimer;
    if (now < (this.#quietUntil.get(sound) ?? 0)) return;
    this.#quietUntil.set(sound, now + soundPause);
    SoundMgr.PlaySound(sound);
  }

  /** Puffs dust somewhere on a boss that leaves. */
  pop({ x, y, scale }: { x: number; y: number; scale: number }): void {
    const near = () => (Math.random() - 0.5) * 200 * scale;
    const { dieEffect } = GameCtrl.battle.env.tables.monsterBaseCnf;
    this.effects?.add(dieEffect, 1 + Math.random(), x + near(), y + near());
  }

  /** Shakes the ground; `force` 1: a boss lands. */
  tremble(force: number): void {
    this.#tremor.start(force);
  }

  override onUpdate(): void {
    if (this.#tremor.active) this.#shake(this.#tremor.step(engineTimer.delta));
    const { delta } = this.owner.timer;
    const shown = this.#shown;
    let kept = 0;
    for (let i = 0; i < shown.length; i++) {
      const view = shown[i];
      if (view.update(delta)) shown[kept++] = view;
      else this.#hide(view);
    }
    shown.length = kept;
  }

  #shake(x: number): void {
    if (GameCtrl.Node) GameCtrl.Node.scene.camera.x = x;
  }

  #hide(view: MonsterView): void {
    view.hide();
    this.#pool.push(view);
  }

  /** The fight is over: whoever is still on the way home is not seen on the next day's board. */
  override onDisable(): void {
    if (this.#tremor.active) this.#shake(0);
    this.#tremor.stop();
    for (const view of this.#shown) this.#hide(view);
    this.#shown.length = 0;
    this.#views.clear();
  }

  override onDestroy(): void {
    for (const view of this.#pool) view.node.destroy();
    this.#pool.length = 0;
  }
}

registerScript("MonsterLayer", MonsterLayer);
