import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { type Monster, MonsterAttr, type MonsterPicture } from "../../rules/monsters/Monster";
import type { Hit } from "../../rules/types";
import { SkillColliderView } from "../attacks/SkillColliderView";
import { Between } from "../Between";
import { EntityView } from "./EntityView";
import { MonsterBody } from "./MonsterBody";
import type { MonsterLayer } from "./MonsterLayer";
import { exits } from "./motion";

const { wallHit, bugGoesHome, bossLands, bossGoesHome, critical } = soundNumbers;
const sounds = { wall: wallHit, home: bugGoesHome, bossLands, bossHome: bossGoesHome, critical };
/** What a hit does: milliseconds that it holds a bug, and a tint. */
const blows = { plain: { pause: 45, tint: 0xff9d8a }, crit: { pause: 120, tint: 0xffd06a } };
/** Bosses drop in from above. */
const drop = { time: 340, height: 700 };
/** Milliseconds from the start of a boss's trick until it comes down again. */
const stampTime = 460;
/** Shown on a bug that takes no damage at all, and the value of its attribute then. */
const safe = { effect: "resources/prefab/effect/bug_safe.lh", from: -10000 };
/** Effect of a blow on the wall. */
const crumbs = "resources/prefab/effect/wall_hit.lh";
/** No bug walks so far in a tick: it was thrown. */
const leap = 25;
const never = Number.POSITIVE_INFINITY;

/** A bug as it is seen; pooled. When it has left the battle its picture still goes off. */
export class MonsterView extends EntityView implements MonsterPicture {
  /** Effects that go along with bugs, all together. */
  static UnfixEffectCount = 0;
  readonly #body = new MonsterBody(this.node);
  readonly #x = new Between(leap);
  readonly #y = new Between(leap);
  /** By address: when a fixed effect of a hit may show again. */
  readonly #effectCD = new Map<string, number>();
  #monster: Monster | null = null;
  #stampAt = never;

  constructor(private readonly layer: MonsterLayer) {
    super();
    this.node.name = "Monster";
  }

  show(monster: Monster): void {
    const { config } = monster;
    this.#monster = monster;
    monster.view = this;
    this.#stampAt = never;
    this.#body.dress(config);
    // Who comes later stands further behind, and bosses hide nobody; those of one wave are drawn together.
    this.node.z = -0.001 * (monster.uid >> 3) - (monster.isBoss ? 0.5 : 0);
    this.effectZ = this.layer.effectZ;
  }

  /** One frame of the battle clock; false when nothing is left to be seen. */
  update(ms: number): boolean {
    if (this.#body.exit) return this.#goOff(ms);
    const monster = this.#monster;
    if (!monster) return false;
    if (monster.hidden) return true;
    const { battle } = monster;
    // Listeners to the bug's entrance may have changed its size.
    if (!this.#body.isOut)
      this.#body.appear(this.#x.start(monster.x, battle), this.#y.start(monster.y, battle), monster.scale);
    const x = this.#x.at(monster.x, battle);
    const y = this.#y.at(monster.y, battle);
    this.#body.walk(ms, x, y, monster.isBoss ? this.#weigh(ms) : null);
    this.#showSafety(monster);
    return true;
  }

  /** Height above the ground of a boss; everybody feels it when it comes down. */
  #weigh(ms: number): number {
    const { time } = this.#body;
    const next = time + ms;
    if (time < drop.time && next >= drop.time) this.#land();
    if (next >= this.#stampAt) {
      this.#stampAt = never;
      this.layer.tremble(0.4);
    }
    return drop.height * Math.max(0, 1 - (next / drop.time) ** 2);
  }

  #land(): void {
    const { battle, effectScale, x, y } = this.#monster!;
    this.#body.struck(1, 60, 0xffffff);
    this.layer.tremble(1);
    SoundMgr.PlaySound(sounds.bossLands);
    const { entranceEffect } = battle.env.tables.monsterBaseCnf;
    for (const side of [-70, 70])
      this.layer.effects?.add(entranceEffect, effectScale * 1.2, x + side, y - 70);
  }

  #showSafety({ attr }: Monster): void {
    const isSafe = attr[MonsterAttr.DamageEx] <= safe.from;
    if (isSafe === this.hasEffect(safe.effect)) return;
    if (isSafe) this.playEffect(safe.effect);
    else this.removeEffect(safe.effect);
  }

  /** A hero has hit it: a blink later it walks on. */
  struck({ crit, damage, monster }: Hit): void {
    const share = Math.min(1, (3 * damage) / monster.hpMax);
    const force = crit ? 1 : 0.45 + 0.4 * share;
    const { pause, tint } = crit ? blows.crit : blows.plain;
    if (crit) this.layer.playRarely(sounds.critical);
    this.#body.struck(monster.isBoss ? 0.5 * force : force, pause, tint);
  }

  hit(effect?: string, fix?: boolean, scale?: number): void {
    if (!effect) return;
    const { scene, speed } = this.#monster!.battle;
    const wait = scene.monsterFixEffectCD;
    if (fix && wait > 0) {
      const now = speed.currTimer;
      if (now < (this.#effectCD.get(effect) ?? 0)) return;
      this.#effectCD.set(effect, now + wait);
    }
    this.playEffect(effect, fix, scale);
  }

  override playEffect(url: string, fix?: boolean, scale = this.#monster?.effectScale ?? 1): void {
    const { EffectCount, EffectMax } = SkillColliderView;
    if (!url || EffectCount + MonsterView.UnfixEffectCount >= EffectMax) return;
    if (fix) {
      this.layer.effects?.add(url, scale, this.#body.x, this.#body.y);
    } else if (!this.hasEffect(url) && MonsterView.UnfixEffectCount < this.layer.effectMax) {
      MonsterView.UnfixEffectCount++;
      super.playEffect(url, false, scale);
    }
  }

  override removeEffect(url: string): boolean {
    const had = super.removeEffect(url);
    if (had) MonsterView.UnfixEffectCount--;
    return had;
  }

  playAnim(anim: number, loop: number): void {
    this.#body.play(anim, loop);
    this.#stampAt = this.#body.time + stampTime;
  }

  leave(how: "home" | "wall" | "cleared"): void {
    const monster = this.#monster!;
    const { battle, isBoss } = monster;
    this.playEffect(battle.env.tables.monsterBaseCnf.dieEffect, true);
    if (how === "wall") {
      this.playEffect(crumbs, true);
      SoundMgr.PlaySound(sounds.wall);
      this.layer.tremble(isBoss ? 1 : 0.25);
    } else if (how === "home" && isBoss) SoundMgr.PlaySound(sounds.bossHome);
    else this.layer.playRarely(sounds.home);
    const last = battle.monsters.isLast(monster) ? exits.last : exits.home;
    this.#body.leave(how !== "home" ? exits[how] : isBoss ? exits.boss : last);
  }

  /** The bug itself is gone: its picture goes off, or vanishes when nothing was said. */
  release(): void {
    this.removeEffects();
    this.#effectCD.clear();
    this.#monster!.view = null;
    this.#monster = null;
    this.#body.calm();
  }

  #goOff(ms: number): boolean {
    const { time, exit } = this.#body;
    const { ms: length, pops = 0 } = exit!;
    const popsBy = (at: number) => Math.floor((at / length) * pops);
    if (popsBy(time + ms) > popsBy(time)) this.layer.pop(this.#body);
    return this.#body.goOff(ms);
  }

  /** Back to the pool. */
  hide(): void {
    if (this.#monster) this.release();
    this.#body.undress();
  }
}
