import { FightState, PlayType } from "../../shared/battle";
import { Timer } from "../../shared/timer";
import { Charges } from "./attacks/Charges";
import { Damage } from "./attacks/damage";
import { SkillCtrl } from "./attacks/SkillCtrl";
import { HeroCtrl } from "./board/HeroCtrl";
import { Days } from "./days/Days";
import { Grid } from "./Grid";
import { Save } from "./log/Save";
import { VerifyData } from "./log/VerifyData";
import { MonsterCtrl } from "./monsters/MonsterCtrl";
import { SkillOption } from "./offers/SkillOption";
import { Speed } from "./Speed";
import { ActionCtrl } from "./skills/ActionCtrl";
import type { ActionGlobalAttr } from "./skills/ActionGlobalAttr";
import { ActionPeriod } from "./skills/ActionPeriod";
import { SkillDisplay } from "./skills/SkillDisplay";
import {
  type BattleData,
  type BattleStart,
  type Env,
  type Hero,
  type HeroTables,
  type Monster,
  type Numbers,
  type Play,
  Signal,
} from "./types";

/**
 * One battle, without page, clock or random source of its own. It owns the record `data` and makes the parts, which
 * find each other through it.
 */
export class Battle {
  readonly data: BattleData = {
    uid: 0,
    playType: PlayType.Mainline,
    chapter: 1,
    day: 1,
    state: FightState.Free,
    level: 1,
    exp: 0,
    newPlay: 0,
    randomIndex: 0,
    wallDamage: 0,
    remainTime: null,
  };
  readonly info: HeroTables = {
    Pos: { size: 0 },
    Power: {},
    InitStage: {},
    MaxStage: {},
    StageAtkRate: {},
    StageEffect: {},
  };
  /** Real time: the board's cycle, the commander's pauses, the end of a fight. */
  readonly real = new Timer();
  /** The battle clock. */
  readonly speed = new Speed();
  readonly grid = new Grid();
  play!: Play;
  attr!: ActionGlobalAttr;
  readonly actions = new ActionCtrl(this);
  readonly periods = new ActionPeriod(this);
  readonly display = new SkillDisplay(this);
  readonly charges = new Charges(this);
  readonly board = new HeroCtrl(this);
  readonly monsters = new MonsterCtrl(this);
  readonly attacks = new SkillCtrl(this);
  readonly days = new Days(this);
  readonly offers = new SkillOption(this);
  readonly log = new VerifyData(this);
  readonly save = new Save(this);
  readonly playCommander = new Signal<number>();
  /** 100 x (0 all, 1 small ones, 2 bosses) + hero type, 0 for all heroes. */
  readonly HeroDamage: Numbers = {};

  constructor(
    readonly env: Env,
    readonly start: BattleStart,
  ) {
    Object.assign(this.data, start.data);
  }

  Damage(
    monster: Monster,
    hero: Hero,
    power: number,
    rate: number,
    skillOrBuff: number,
    verifyUid: number,
    effect?: string,
    fix?: boolean,
    scale?: number,
  ): void {
    Damage(this, monster, hero, power, rate, skillOrBuff, verifyUid, effect, fix, scale);
  }

  /** The next seeded number, as 0 to 1. */
  Random(): number {
    const { num } = this.env;
    const index = this.data.randomIndex;
    this.data.randomIndex = (index + 1) % num.length;
    return num[index]! / 10000;
  }

  readonly #later = new Map<object, Set<() => void>>();

  /** Calls once, at the end of the step. */
  later(owner: object, fn: () => void): void {
    const calls = this.#later.get(owner) ?? new Set();
    this.#later.set(owner, calls.add(fn));
  }

  step(ms: number): void {
    this.real.step(ms);
    this.speed.step(ms);
    const asked = [...this.#later];
    this.#later.clear();
    for (const [owner, calls] of asked) for (const call of calls) call.call(owner);
  }
}
