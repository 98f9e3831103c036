import { Node3D, SharedSpineRenderer, SpineClip } from "../../../engine";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import type { Monster, MonsterPicture } from "../../rules/monsters/Monster";
import type { Hit } from "../../rules/types";
import { SkillColliderView } from "../attacks/SkillColliderView";
import { EntityView } from "./EntityView";
import type { MonsterLayer } from "./MonsterLayer";
import { type Exit, exits, Flinch, type Pose, sprout } from "./motion";

const sounds = { wall: 206, home: 241, bossLands: 242, bossHome: 243 };
const sproutTime = 260;
/** Bosses drop in from above. */
const dropTime = 340;
const dropHeight = 700;
/** How long a hit holds a bug, in milliseconds. */
const pause = { hit: 45, crit: 120 };
const white = 0xffffff;
const flash = { hit: 0xff9d8a, crit: 0xffd06a };

/** In `autoDir`: the art faces right. Any other value turns too, 0 never. */
const facesRight = 1;

const pose: Pose = { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, alpha: 1 };

/** A bug as it is seen; pooled. When it has left the battle its picture still goes off. */
export class MonsterView extends EntityView implements MonsterPicture {
  /** Effects that go along with bugs, all together. */
  static UnfixEffectCount = 0;
  /** The bug with its own size and turn; effects stand beside it. */
  readonly #body = new Node3D();
  readonly #skeleton: SharedSpineRenderer;
  readonly #flinch = new Flinch();
  /** By address: when a fixed effect of a hit may show again. */
  readonly #effectCD = new Map<string, number>();
  #clip: SpineClip | null = null;
  #monster: Monster | null = null;
  #exit: Exit | null = null;
  /** Since it came out, or since it began to leave. */
  #time = 0;
  #x = 0;
  #y = 0;
  #scale = 1;
  #mirrored = false;
  #lean = 0;
  #isFlashing = false;

  constructor(private readonly layer: MonsterLayer) {
    super();
    this.node.name = "Monster";
    this.node.addChild(this.#body);
    this.#skeleton = this.#body.addComponent(SharedSpineRenderer);
    this.#skeleton.animationName = "walk";
  }

  show(monster: Monster): void {
    const { config } = monster;
    this.#monster = monster;
    this.#exit = null;
    this.#time = 0;
    this.#mirrored = false;
    this.#lean = 0;
    this.#flinch.reset();
    monster.view = this;
    this.#skeleton.skinName = config.skin ?? "default";
    this.#skeleton.source = `resources/animation/monster/${config.skel}.skel`;
    this.#body.pos(-config.x, -config.y);
    this.#body.rotation = 0;
    this.#body.alpha = 1;
    this.#setTint(false, white);
    this.node.active = false;
    // Who comes later stands further behind; those of one wave are drawn together.
    this.node.z = -0.001 * (monster.uid >> 3);
    this.effectZ = this.layer.effectZ;
  }

  /** One frame of the battle clock; false when nothing is left to be seen. */
  update(ms: number): boolean {
    if (this.#exit) return this.#leaveOn(this.#exit, ms);
    const monster = this.#monster;
    if (!monster) return false;
    if (monster.hidden) return true;
    const { x, y } = monster;
    if (!this.node.active) {
      this.node.active = true;
      this.#x = x;
      this.#y = y;
      // Those who listen to its entrance may have changed it.
      this.#scale = monster.scale;
    }
    const flinch = this.#flinch;
    const isBoss = monster.config.type === 2;
    if (isBoss && this.#time < dropTime && this.#time + ms >= dropTime) this.#land();
    this.#time += ms;
    const dx = x - this.#x;
    this.#turn(dx, ms);
    flinch.step(ms, dx, y - this.#y);
    this.#x = x;
    this.#y = y;
    const above = isBoss ? dropHeight * (1 - Math.min(1, this.#time / dropTime) ** 2) : 0;
    this.node.pos(x + flinch.x, y + flinch.y + above);
    const grows = !isBoss && this.#time < sproutTime;
    const size = this.#scale * (grows ? sprout(this.#time / sproutTime) : 1);
    this.#body.scale(size * flinch.scaleX * (this.#mirrored ? -1 : 1), size * flinch.scaleY);
    if (this.#isFlashing && !flinch.flashes) this.#setTint(false, white);
    return true;
  }

  /** A boss has come: everybody feels it. */
  #land(): void {
    const { battle, effectScale, x, y } = this.#monster!;
    this.#flinch.hit(1, 60);
    this.layer.tremble(1);
    SoundMgr.PlaySound(sounds.bossLands);
    const { entranceEffect } = battle.env.tables.monsterBaseCnf;
    for (const side of [-70, 70])
      this.layer.effects?.add(entranceEffect, effectScale * 0.7, x + side, y - 70);
  }

  /** Turns round when its art faces a side, and leans into its way. */
  #turn(dx: number, ms: number): void {
    if (ms === 0) return;
    const { autoDir, x } = this.#monster!.config;
    if (autoDir !== 0 && dx !== 0) {
      const right = (autoDir & facesRight) !== 0;
      this.#mirrored = dx > 0 !== right;
      this.#body.x = this.#mirrored ? x : -x;
    }
    const lean = Math.max(-12, Math.min(12, (-70 * dx) / ms));
    this.#lean += (lean - this.#lean) * Math.min(1, ms / 160);
    // All of a kind share one pose; so they don't sway as one.
    this.#body.rotation = this.#lean + 3 * Math.sin((this.#time + 97 * this.#monster!.uid) / 190);
  }

  #setTint(on: boolean, colour: number): void {
    if (!on && !this.#isFlashing) return;
    this.#isFlashing = on;
    this.#body.tint = colour;
  }

  /** It has been struck: a blink later it walks on. */
  struck({ crit, damage, monster }: Hit): void {
    const big = monster.config.type === 2;
    const share = Math.min(1, (3 * damage) / monster.hpMax);
    this.#flinch.hit((crit ? 1 : 0.45 + 0.4 * share) * (big ? 0.35 : 1), crit ? pause.crit : pause.hit);
    this.#setTint(true, crit ? flash.crit : flash.hit);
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

  override playEffect(url: string, fix?: boolean, scale = this.#monster?.effectScale): void {
    if (!url || SkillColliderView.EffectCount + MonsterView.UnfixEffectCount >= SkillColliderView.EffectMax)
      return;
    if (fix) {
      this.layer.effects?.add(url, scale ?? 1, this.#x, this.#y);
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

  /** `loop` above 0: seconds; below: so many times. Then it goes on as before. */
  playAnim(anim: number, loop: number): void {
    const { templet } = this.#skeleton;
    if (!templet) return;
    this.#clip ??= this.#body.addComponent(SpineClip);
    const names = templet.animations;
    if (!names[anim]) return;
    this.#clip.params = [`${names[anim]},${loop > 0 ? loop * 1000 : loop},0,0`, `${names[0]},0,0,0`];
    this.#clip.replay();
  }

  leave(how: "home" | "wall" | "cleared"): void {
    const monster = this.#monster!;
    const { battle, config } = monster;
    this.playEffect(battle.env.tables.monsterBaseCnf.dieEffect, true);
    const isBoss = config.type === 2;
    if (how === "home") {
      this.#exit = isBoss ? exits.boss : battle.monsters.isLast(monster) ? exits.last : exits.home;
      if (isBoss) SoundMgr.PlaySound(sounds.bossHome);
      else this.layer.playRarely(sounds.home);
    } else {
      this.#exit = exits[how];
      if (how === "wall") {
        SoundMgr.PlaySound(sounds.wall);
        this.layer.tremble(isBoss ? 1 : 0.25);
      }
    }
  }

  /** The bug itself is gone: its picture goes off, or vanishes when nothing was said. */
  release(): void {
    this.removeEffects();
    this.#effectCD.clear();
    this.#monster!.view = null;
    this.#monster = null;
    this.#time = 0;
    this.#flinch.reset();
    this.#setTint(false, white);
  }

  #leaveOn(exit: Exit, ms: number): boolean {
    const before = this.#time / exit.ms;
    this.#time += ms;
    const share = this.#time / exit.ms;
    if (share >= 1) return false;
    const { pops = 0 } = exit;
    if (Math.floor(before * pops) < Math.floor(share * pops)) this.#pop();
    exit.at(share, pose);
    this.node.pos(this.#x + pose.x, this.#y + pose.y);
    this.#body.rotation = pose.turn;
    this.#body.alpha = pose.alpha;
    this.#body.scale(this.#scale * pose.scaleX, this.#scale * pose.scaleY);
    return true;
  }

  /** Somewhere on the place that it leaves. */
  #pop(): void {
    const { dieEffect } = GameCtrl.battle.env.tables.monsterBaseCnf;
    const near = () => (Math.random() - 0.5) * 200 * this.#scale;
    this.layer.effects?.add(dieEffect, 1 + Math.random(), this.#x + near(), this.#y + near());
  }

  /** Back to the pool. */
  hide(): void {
    if (this.#monster) this.release();
    this.#clip?.destroy();
    this.#clip = null;
    this.#skeleton.source = "";
    this.node.removeSelf();
  }
}
