import { CollisionGroup, DamageStats, ID, Period } from "../../../shared/battle";
import type { Clip } from "../../../shared/clip";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { WalkList } from "../../../shared/walk";
import { Entry } from "../log/entries";
import { wide } from "../log/wide";
import type { Battle, Buff } from "../types";
import { Entity, type EntityPicture } from "./Entity";
import { Execute, type MonsterAI, TriggerKind } from "./MonsterAI";
import { drawStretch, pathKey, type Stretch, Walk } from "./path";

/** What a bug tells its picture. */
export interface MonsterPicture extends EntityPicture {
  /** Animation number; see `Monster.playAnim`. */
  playAnim(anim: number, loop: number): void;
  /** The effect of a hit that it stands. */
  hit(effect?: string, fix?: boolean, scale?: number): void;
  /** "home": beaten; "wall": it has bumped into the wall; "cleared": sent away with all others. */
  leave(how: "home" | "wall" | "cleared"): void;
}

/** Slots of a bug's attributes. */
export enum MonsterAttr {
  SpeedRate = 1,
  DamageEx = 2,
  /** Throws back along the path. */
  Back = 3,
}

const rate = 10000;
/** The share of their pace that all bugs keep, however many skills slow them: no fight goes on for ever. */
const Slowest = 0.25 * rate;

/** A bug on its way to the wall. Pooled: `reset` begins its next life. */
export class Monster extends Entity<MonsterPicture> {
  config!: MonsterRow;
  alive = false;
  /** The bug has not come out yet: it stands still and nobody sees it. */
  hidden = false;
  hp = 0;
  hpMax = 0;
  readonly halfSize = { x: 0, y: 0 };
  /** Of the whole bug, and of what is shown on it. */
  scale = 1;
  effectScale = 1;
  readonly ai = new WalkList<MonsterAI>();
  readonly walk = new Walk();
  protected override readonly attrDefault = [0, rate, 0, 0];
  #showAt = 0;
  #speed = 0;
  #stretch!: Stretch;

  constructor(readonly battle: Battle) {
    super();
  }

  get isBoss(): boolean {
    return this.config.type === DamageStats.Boss;
  }

  /** Begins a life. Columns count from the board's middle line without a 0, rows from its bottom edge. */
  reset(
    uid: number,
    configID: number,
    column: number,
    row: number,
    offsetX: number,
    offsetY: number,
    ignorePathY: boolean,
  ): void {
    const { battle } = this;
    const { env, grid, monsters } = battle;
    const config = env.tables.monsterCnf[configID];
    const settings = env.tables.monsterBaseCnf;
    const { random } = battle;
    this.uid = uid;
    this.config = config;
    this.jobMask = 1 << config.job;
    monsters.enter(this);
    this.hp = this.hpMax = config.hp?.[battle.data.day] || 1;
    this.alive = true;
    this.#speed = (config.speed * (settings.speedBase + settings.speedRandom * random())) / (rate * rate);

    const max = config.max ?? 1;
    const min = config.min ?? max;
    this.scale = min === max ? min : min + random() * (max - min);
    this.halfSize.x = (config.width * this.scale) / 2;
    this.halfSize.y = (config.height * this.scale) / 2;
    this.effectScale = (config.effAddScale ?? 1) * this.scale;

    const { size } = grid;
    // Halves of odd cells are cut downwards.
    this.x = column * size + ((column < 0 ? size : -size) >> 1) + offsetX;
    this.y = row * size - (size >> 1) + offsetY;
    this.resetAttr();
    const { bossColL, bossColR } = config;
    if (this.isBoss && bossColR >= bossColL) this.x = ((1 + bossColR + bossColL - grid.column) / 2) * size;
    // Listeners may give the bug other hit points.
    monsters.Monster_Entrance.send(uid);

    const key = pathKey(settings, config.path || 1, column, ignorePathY ? -1 : row);
    this.#stretch = drawStretch(env.tables.monsterPathCnf[key], random);
    this.#showAt = battle.speed.currTimer + battle.scene.monsterEntranceDelay;
    this.hidden = true;
    const { hp } = this;
    battle.log.Cache(Entry.Spawn, uid, configID, ...wide(hp));
  }

  setPath(clip: Clip | null): void {
    if (clip && !this.walk.clip && this.alive) this.walk.begin(clip, this.#stretch, this.x, this.y);
  }

  /** Every frame of the battle clock. `force`: it moves although its speed is 0. */
  onFrame(force = false): void {
    const { speed, attr, monsters } = this.battle;
    if (this.hidden) {
      if (this.#showAt > speed.currTimer) return;
      this.hidden = false;
    }
    const pace = this.attr[MonsterAttr.SpeedRate] * Math.max(Slowest, attr.MonsterSpeed);
    if (pace === 0 && !force) return;
    const { walk } = this;
    if (!walk.clip) return;
    const ended = walk.go(this.#speed * pace * speed.delta);
    this.x = walk.x;
    this.y = walk.y;
    if (ended) this.onTriggerEnter();
    else if (this.y - this.halfSize.y <= monsters.wallY) this.onTriggerEnter(CollisionGroup.Wall);
    if (!this.alive) return;
    Execute(this, TriggerKind.Move);
    Execute(this, TriggerKind.Frame);
  }

  /** Plays animation `anim` for `loop` seconds, or -`loop` times, then goes on as before. */
  playAnim(anim: number, loop: number): void {
    this.view?.playAnim(anim, loop);
  }

  onceDamage(damage: number, fromSkill: number, effect?: string, fix?: boolean, scale?: number): void {
    this.hp -= damage;
    if (this.hp > 0) {
      this.view?.hit(effect, fix, scale);
      Execute(this, TriggerKind.HP);
      return;
    }
    const { battle } = this;
    battle.log.Cache(Entry.Death, this.uid);
    this.alive = false;
    try {
      this.view?.leave("home");
      battle.monsters.killed(this);
      Execute(this, TriggerKind.HP);
      this.#tellOwners(fromSkill);
    } finally {
      battle.monsters.remove(this);
    }
  }

  /** Each hero whose buff it bears hears of its end once. */
  #tellOwners(fromSkill: number): void {
    const { periods, board } = this.battle;
    if (this.buff.size === 0 || !periods.has(Period.P_MonsterDieInBuff)) return;
    const owners = new Set(Array.from(this.buff.values(), (buff) => buff.owner));
    for (const owner of owners) {
      const hero = owner === undefined ? undefined : board.List[owner];
      if (!hero) continue;
      const context = periods.Make(hero, this);
      periods.Execute(context, Period.P_MonsterDieInBuff, fromSkill);
      context.recycle();
    }
  }

  /** Ten-thousandths of all its hit points. */
  addHP(share: number): void {
    if (this.hp >= this.hpMax) return;
    this.hp = Math.min(this.hpMax, this.hp + (this.hpMax * share) / rate);
    Execute(this, TriggerKind.HP);
  }

  override updateAttr(buff: Buff, enable: boolean): void {
    if (enable && buff.attr === MonsterAttr.Back && !this.buff.has(buff.id)) {
      this.walk.passed -= buff.rate * buff.count * this.#speed * rate * rate;
      this.onFrame(true);
      // A throw leaves no bug off the board, yet the path may end here.
      if (!this.alive) return;
    }
    super.updateAttr(buff, enable);
  }

  /** Nothing of this life goes on. */
  clear(): void {
    this.alive = false;
    this.hp = this.maskX = this.maskY = 0;
    this.walk.stop();
    for (const buff of this.buff.values()) buff.recycle();
    this.buff.clear();
    this.ai.clear();
  }

  /** The bug touches the wall, or its path ends there. */
  onTriggerEnter(other: CollisionGroup = CollisionGroup.Wall): void {
    if (other !== CollisionGroup.Wall || !this.alive) return;
    const { attr, data, log, monsters } = this.battle;
    let power = Math.ceil((this.config.power * attr.MonsterPower) / rate);
    if (attr.Shield > 0) {
      const absorbed = power;
      power -= attr.Shield;
      attr.updateParam(ID.Shield, 1, -absorbed);
    }
    if (power > 0) {
      data.wallDamage += power;
      attr.updateParam(ID.HP, 1, -power);
    }
    const { uid } = this;
    this.view?.leave("wall");
    monsters.remove(this);
    log.Cache(Entry.WallHit, uid, attr.HP, attr.Shield);
  }
}
