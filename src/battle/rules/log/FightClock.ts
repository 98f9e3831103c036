import { HeroAttr } from "../board/Hero";
import { MonsterAttr } from "../monsters/Monster";
import { entrances } from "../monsters/positions";
import { Kind } from "../skills/kinds";
import type { Battle, Monster } from "../types";
import type { Limits } from "./Limits";

/** Bugs of one kind in a wave. */
interface Wave {
  /** How many have come with the wave, at least and at most. */
  fewest: number;
  most: number;
  /** When the first of them comes, and the last. */
  first: number;
  last: number;
}

/** Battle time of a frame at most: half a second at the highest pace. Whatever is due happens a frame later. */
const Frame = 1500;

/**
 * The battle's clock in a fight of which only the log is known. Attacks tell how much time has passed at least, and the
 * bugs how much at most: waves come when they are due, and nobody needs for ever to the wall.
 */
export class FightClock {
  /** Milliseconds since the first wave. */
  least = 0;
  /** By hero type: when each fighter can attack next. */
  readonly #ready = new Map<number, number[]>();
  readonly #waves = new Map<number, Wave[]>();
  readonly #came = new Map<number, number>();
  /** By uid: the latest time of its entrance, less what had held up bugs until then. */
  readonly #entered = new Map<number, number>();
  /** By buff: the pace to which it has slowed bugs. */
  readonly #slowed = new Map<number, number>();
  /** Time for which bugs were stopped or thrown back, all together. */
  #held = 0;
  #longestHold = 0;
  #slowest: number;

  constructor(
    readonly battle: Battle,
    readonly limits: Limits,
  ) {
    const { play, data, env, attr } = battle;
    const { monsterCnf, monsterBaseCnf } = env.tables;
    this.#slowest = attr.MonsterSpeed;
    const list = play.ChapterCfg[data.day]?.monster ?? [];
    let time = 0;
    let late = Frame;
    for (let at = 0; list[at]; at += 4) {
      const [id, count, set, delay] = list.slice(at, at + 4);
      const waves = this.#waves.get(id) ?? [];
      const last = waves.at(-1);
      const places = monsterCnf[id] ? entrances(monsterCnf[id], set, monsterBaseCnf).length >> 1 : 0;
      waves.push({
        fewest: (last?.fewest ?? 0) + Math.min(count, places),
        most: (last?.most ?? 0) + count,
        first: time,
        // One a frame.
        last: time + late + count * Frame,
      });
      this.#waves.set(id, waves);
      time += delay * 1000;
      late += Frame;
    }
  }

  /** A hero of the type attacks. */
  attack(type: number): void {
    const { attacks, board } = this.battle;
    let ready = this.#ready.get(type);
    if (!ready) {
      const fighters = board.List.filter((hero) => hero.type === type && hero.stage > 1).length;
      ready = Array(Math.max(1, fighters)).fill(0);
      this.#ready.set(type, ready);
    }
    const main = attacks.Main[type];
    const speed =
      attacks.attackSpeed(type, null) + main.atkSpeedEx + this.limits.heroBuff(HeroAttr.AtkSpeedEx);
    const first = ready.indexOf(Math.min(...ready));
    this.least = Math.max(this.least, ready[first]);
    ready[first] = this.least + main.atkInterval / speed;
  }

  /** False: the bug comes later than it can. */
  spawn(uid: number, id: number): boolean {
    const waves = this.#waves.get(id);
    const number = (this.#came.get(id) ?? 0) + 1;
    this.#came.set(id, number);
    const latest = waves?.find(({ fewest }) => fewest >= number) ?? waves?.at(-1);
    // Who was called by another bug comes at any time.
    if (!latest || number > waves!.at(-1)!.most) return true;
    if (this.least > latest.last) return false;
    this.#entered.set(uid, latest.last - this.#held);
    // One that was called may have been counted for a later wave.
    if (!this.limits.isCalled(id))
      this.least = Math.max(this.least, waves!.find(({ most }) => most >= number)!.first);
    return true;
  }

  /** A skill may hold up a bug. */
  hold(id: number): void {
    const { actions, env } = this.battle;
    const kind = env.tables.skillBaseCnf.typeMap[id];
    if (kind === Kind.buffRefresh) this.#held += this.#longestHold;
    if (kind !== Kind.buffAttr) return;
    // Bugs' own skills are never made here.
    const param = env.tables.skillCnf[id]?.param ?? [];
    const [_buff, _rate, _time] = [0, 1, 2].map(
      (index) => actions.List[id]?.value(index) ?? param[index] ?? 0,
    );
    const { target, attr } = env.tables.buffCnf[_buff];
    if (target !== 0) return;
    if (attr === MonsterAttr.SpeedRate && _rate > 0) {
      // The same mark never slows a bug twice.
      this.#slowed.set(_buff, Math.min(10000, _rate, this.#slowed.get(_buff) ?? 10000));
      return;
    }
    let time = 0;
    if (attr === MonsterAttr.Back) time = Math.max(0, _rate);
    if (attr === MonsterAttr.SpeedRate) time = _time > 0 ? _time * 1000 + Frame : Number.POSITIVE_INFINITY;
    this.#held += time;
    this.#longestHold = Math.max(this.#longestHold, time);
  }

  /** False: the bug must have reached the wall long ago. */
  meets({ uid, config }: Monster): boolean {
    const entered = this.#entered.get(uid);
    if (entered === undefined) return true;
    const { attr, env } = this.battle;
    const { speedBase, walkTime } = env.tables.monsterBaseCnf;
    this.#slowest = Math.min(this.#slowest, attr.MonsterSpeed);
    const walk = (walkTime * 1000) / (config.speed * speedBase);
    let longer = Math.max(1, 10000 / this.#slowest);
    for (const pace of this.#slowed.values()) longer *= 10000 / pace;
    return this.least <= entered + (walk + this.#held) * longer + 2 * Frame;
  }
}
