import { BackupType, FightState, ID } from "../../../shared/battle";
import { SkillType } from "../../../shared/tables/commanderSkills";
import { Hero } from "../board/Hero";
import { Entry } from "../log/entries";
import { type Battle, type Monster, Signal } from "../types";

/** The commander's skills, and the toys'. */
export type Bar = "mix" | "toy";

/** What differs between the bars. `log`: entry of a gained charge; `kind`: in `commanderSkillConfig`. */
const bars = {
  mix: { exp: ID.MixSkillExp, max: ID.MixSkillExpMax, log: Entry.MixCharge, section: BackupType.MixSkill },
  toy: { exp: ID.ToySkillExp, max: ID.ToySkillExpMax, log: Entry.ToyCharge, section: BackupType.ToySkill },
} as const;

const ShortestRun = 3;
/** Place in the list of heroes, and look, of whoever casts the toys' skills. */
const Caster = { cell: -1, key: 2, stage: 2 };

/** A slot that has gained a charge, or spent one. */
export interface Charged {
  bar: Bar;
  slot: number;
}

/**
 * Charges of the commander's skills, which merges fill, and of the toys', which kills fill. Which skill gains one is
 * drawn from the seeded numbers.
 */
export class Charges {
  readonly Gained = new Signal<Charged>();
  readonly Spent = new Signal<Charged>();
  /** Battle time at which each toy is ready again. */
  readonly ready: number[] = [];
  /** The player's taps that the commander hasn't played yet, by skill. */
  readonly #waiting = new Map<number, number>();

  constructor(readonly battle: Battle) {}

  awake(): void {
    const { board, monsters, actions, days } = this.battle;
    // Taps that a save brought back.
    for (const id of actions.CommanderSkill) if (id < 0) this.#wait(-id, 1);
    board.MixCount.on((runs) => this.#merged(runs));
    monsters.MonsterKill.on((monster) => this.#killed(monster));
    actions.CommanderAction.on((id) => {
      if (id) this.#played(id);
    });
    days.FightState.on((state) => this.#fight(state === FightState.Ing));
  }

  skills(bar: Bar): readonly number[] {
    const { ExtraMap } = this.battle.actions;
    return bar === "mix" ? ExtraMap.mixSkill : ExtraMap.toySkill;
  }

  #remain(bar: Bar): number[] {
    const { actions } = this.battle;
    return bar === "mix" ? actions.MixSkillRemain : actions.ToySkillRemain;
  }

  /** Charges that the player may still spend. */
  count(bar: Bar, slot: number): number {
    const waiting = bar === "mix" ? (this.#waiting.get(this.skills(bar)[slot]) ?? 0) : 0;
    return Math.max(0, (this.#remain(bar)[slot] ?? 0) - waiting);
  }

  /** Whether a charge came of it. */
  addExp(bar: Bar, exp: number): boolean {
    const { battle } = this;
    const { attr, data, log } = battle;
    const { exp: expID, max: maxID, log: entry, section } = bars[bar];
    const skills = this.skills(bar);
    const max = attr.value(maxID);
    let total = exp + attr.value(expID);
    let gained = false;
    while (max > 0 && total >= max && skills.length > 0) {
      total -= max;
      const { randomIndex } = data;
      const slot = Math.floor(battle.Random() * skills.length);
      this.#remain(bar)[slot]++;
      log.Cache(entry, randomIndex, skills[slot]);
      this.Gained.send({ bar, slot });
      gained = true;
    }
    attr.updateParam(expID, 0, total);
    if (gained) battle.save.Serialize(section);
    return gained;
  }

  /** The player taps a slot. False: it isn't ready. */
  useSkill(bar: Bar, slot: number): boolean {
    if (this.count(bar, slot) <= 0) return false;
    return bar === "mix" ? this.#handOver(slot) : this.#castToy(slot);
  }

  /** The commander plays it when its turn has come; only then its charge is gone. */
  #handOver(slot: number): boolean {
    const { board } = this.battle;
    if (!board.mouseEnabled) return false;
    const id = this.skills("mix")[slot];
    this.#wait(id, 1);
    board.onMixSkill(id);
    return true;
  }

  #wait(id: number, count: number): void {
    this.#waiting.set(id, (this.#waiting.get(id) ?? 0) + count);
  }

  #played(id: number): void {
    if (!this.#waiting.get(id)) return;
    this.#wait(id, -1);
    this.#spend("mix", this.skills("mix").indexOf(id));
  }

  #spend(bar: Bar, slot: number): void {
    const remain = this.#remain(bar);
    if (!remain[slot]) return;
    remain[slot]--;
    this.battle.save.Serialize(bars[bar].section);
    this.Spent.send({ bar, slot });
  }

  /** `runs`: lengths of the merged runs, four bits each. */
  #merged(runs: number): void {
    const { env, attr } = this.battle;
    const { mixSkillExp } = env.tables.heroGlobalConfig;
    let exp = 0;
    for (let rest = runs; rest > 0; rest >>= 4) {
      const length = rest & 15;
      if (length >= ShortestRun) exp += mixSkillExp[Math.min(length - ShortestRun, mixSkillExp.length - 1)];
    }
    const gain = Math.trunc((exp * attr.MixSkillExpRate) / 10000);
    if (gain > 0) this.addExp("mix", gain);
  }

  #killed({ config }: Monster): void {
    const { data, attr } = this.battle;
    const gain = Math.trunc(((config.endSkillExp?.[data.day] ?? 0) * attr.ToySkillExpRate) / 10000);
    if (gain > 0) this.addExp("toy", gain);
  }

  /** Cooldowns end with each fight, and toys act only in one. */
  #fight(running: boolean): void {
    this.ready.length = 0;
    const { List } = this.battle.board;
    if (running && this.skills("toy").length > 0) List[Caster.cell] = this.#makeCaster();
    else delete List[Caster.cell];
  }

  /** Stands in the board's middle and reaches everybody. */
  #makeCaster(): Hero {
    const { battle } = this;
    const { column, row } = battle.grid;
    const hero = new Hero(battle, Caster.cell, column >> 1, row >> 1);
    hero.key = Caster.key;
    hero.stage = Caster.stage;
    hero.power = Math.trunc(battle.actions.ExtraMap.toyPower);
    hero.maskX = hero.maskY = -1;
    return hero;
  }

  #castToy(slot: number): boolean {
    const { actions, periods, board, speed, env } = this.battle;
    const caster = board.List[Caster.cell];
    if (!caster || (this.ready[slot] ?? 0) > speed.currTimer) return false;
    this.battle.log.Cache(Entry.Toy, slot);
    this.#spend("toy", slot);
    const id = this.skills("toy")[slot];
    const { cd = 0 } = env.tables.commanderSkillConfig?.[SkillType.ToySkill]?.[id] ?? {};
    this.ready[slot] = speed.currTimer + cd * 1000;
    actions.Stack.reset();
    const context = periods.Make(caster, null);
    actions.Get(id).execute(context);
    context.recycle();
    return true;
  }
}
