import { AttrID } from "../../shared/attributes";
import {
  type CommanderAnim,
  DamageStats,
  DamageStatsGroup,
  FightState,
  HeroToggle,
  ID,
  PlayType,
} from "../../shared/battle";
import { luck, seedOf } from "../../shared/chance";
import { heroSkill } from "../../shared/tables/skills";
import { Timer } from "../../shared/timer";
import type { ActionMain } from "./attacks/ActionMain";
import { Charges } from "./attacks/Charges";
import { SkillCtrl } from "./attacks/SkillCtrl";
import { HeroCtrl } from "./board/HeroCtrl";
import { Days } from "./days/Days";
import { PlayTypeClass } from "./days/playTypes";
import { Grid } from "./Grid";
import { Entry } from "./log/entries";
import { Save } from "./log/Save";
import { VerifyData } from "./log/VerifyData";
import { MonsterCtrl } from "./monsters/MonsterCtrl";
import { SkillOption } from "./offers/SkillOption";
import { Experience } from "./progress/Experience";
import { Speed } from "./Speed";
import type { SceneValues } from "./scene";
import { ActionCtrl } from "./skills/ActionCtrl";
import type { ActionGlobalAttr } from "./skills/ActionGlobalAttr";
import { ActionPeriod } from "./skills/ActionPeriod";
import { Chance } from "./skills/Chance";
import { SkillDisplay } from "./skills/SkillDisplay";
import { Ticks } from "./Ticks";
import {
  type BattleData,
  type BattleHero,
  type BattleStart,
  type Env,
  type HeroTables,
  type Numbers,
  type Play,
  Signal,
} from "./types";

const maxima = [ID.HPMax, ID.ShieldMax, ID.MixSkillExpMax, ID.ToySkillExpMax];

/** A part may listen to the others once the first day is open. */
interface Part {
  awake?(): void;
}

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
    state: FightState.Reset,
    level: 1,
    exp: 0,
    newPlay: -1,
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
  /** Moves both clocks on, in a fight by whole ticks. */
  readonly ticks = new Ticks(this);
  /** The board's measures: where cells, wall and entrances lie. */
  readonly grid: Grid;
  /** What the mode does differently, and its days. */
  readonly play: Play;
  /** Numbers that belong to nobody: moves, wall, rates. Skills change them, and run when they change. */
  attr!: ActionGlobalAttr;
  /** Draws the pieces that skills change. */
  chance = new Chance(() => this.env.random());
  /** All skills, and the commander's queue. */
  readonly actions = new ActionCtrl(this);
  /** Moments at which skills run by themselves: a morning, a bug's end, a change of a number. */
  readonly periods = new ActionPeriod(this);
  /** How a skill is told on a card. */
  readonly display = new SkillDisplay(this);
  /** Skills of commander and toys, which merges and beaten bugs charge. */
  readonly charges = new Charges(this);
  /** The merge board. Its round stands in `MixCycle`. */
  readonly board = new HeroCtrl(this);
  /** Bugs, from their wave to the wall. */
  readonly monsters = new MonsterCtrl(this);
  /** Heroes in a fight: who reaches whom, shots, buffs, damage. */
  readonly attacks = new SkillCtrl(this);
  /** The way from a day to the next: fight, revive, result. */
  readonly days = new Days(this);
  /** Choices between cards. */
  readonly offers = new SkillOption(this);
  /** Battle levels, which bring cards. */
  readonly experience = new Experience(this);
  /** What the server repeats the battle by. */
  readonly log = new VerifyData(this);
  /** The battle as text, for a device that is closed in the middle. */
  readonly save = new Save(this);
  readonly playCommander = new Signal<CommanderAnim>();
  /** 100 x (0 all, 1 small ones, 2 bosses) + hero type, 0 for all heroes. */
  readonly HeroDamage: Numbers = {};

  /** Times, measures and caps. */
  readonly scene: SceneValues;
  /** Pictures that the board's pieces need at most. */
  heroIcons = 0;

  #luck: (() => number) | null = null;
  /** Chance: in a fight the same for page and server. */
  readonly random = (): number => (this.#luck ? this.#luck() : this.env.random());

  constructor(
    readonly env: Env,
    readonly start: BattleStart,
  ) {
    const { tables } = env;
    this.scene = { ...tables.battleLayouts.scene };
    Object.assign(this.data, start.data);
    const { skillCnf, skillBaseCnf, heroGlobalConfig } = tables;
    const firstRows = skillCnf[skillBaseCnf.globalAttr + this.data.playType].param![ID.Row];
    this.grid = new Grid(heroGlobalConfig.gridSize, firstRows);
    this.actions.Reset(this.data.playType);
    this.play = new PlayTypeClass[this.data.playType](this);
    this.board.Random0Param = start.heroMap;
    this.#setHeroes();
  }

  /** What the board and the attacks know of the line-up. */
  #setHeroes(): void {
    const { info, play, start, HeroDamage } = this;
    const { heroConfig, heroGlobalConfig: all } = this.env.tables;
    info.Pos[0] = 0;
    info.Pos.size = start.hero.length + 1;
    for (const [index, hero] of start.hero.entries()) {
      const { id } = hero;
      const { job, quality } = heroConfig[id];
      info.Pos[index + 1] = id;
      info.Pos[-id] = index + 1;
      info.InitStage[id] = hero.initStage || 1;
      info.MaxStage[id] = hero.maxStage || all.stageMaxBase[quality];
      info.MaxStage[-id] = all.stageMax[quality];
      info.Power[id] = hero.power;
      this.heroIcons += all.stageMax[quality];
      for (let group = 0; group < DamageStats.Max; group++)
        for (const key of [group * DamageStatsGroup, group * DamageStatsGroup + id]) HeroDamage[key] ??= 0;
      this.#setAttack(hero, job);
    }
    info.InitStage[0] = 1;
    info.MaxStage[0] = play.boxStage;
    this.heroIcons += play.boxStage;
    // In the tower no hero rises: the board shows what it is dealt.
    if (this.data.playType === PlayType.SuspensionTower) this.heroIcons = start.heroMap.length;
    const { scaleNum } = play.PlayTypeCfg;
    info.StageAtkRate = all.stageAtkRate.map((rate) => scaleNum ?? rate);
    Object.assign(info.StageEffect, all.stageEffect, { 0: all.stageMaxEffect });
  }

  #setAttack({ id, level = 1 }: BattleHero, job: number): void {
    const levels = this.env.tables.heroUpConfig[id];
    const sum = (attribute: AttrID) => this.start.sysAttr[attribute] ?? 0;
    const ofJob = (first: AttrID) => sum(first + job - 1);
    const attr = (levels?.[level] ?? levels?.[1])?.attr ?? [];
    const own = attr.findLast(([attribute]) => attribute === AttrID.HeroAtkSpeed)?.[1] ?? 10000;
    const main = this.actions.Get(heroSkill(id, 1)) as ActionMain;
    main.sysDmg = ofJob(AttrID.DmgRate_Job_1) + sum(AttrID.DmgRate);
    main.sysCritChance = ofJob(AttrID.CritChance_Job_1) + sum(AttrID.CritChance);
    main.sysCritRate = ofJob(AttrID.CritRate_Job_1) + sum(AttrID.CritRate);
    const speed = own + ofJob(AttrID.AtkSpeedRate_Job_1) + sum(AttrID.AtkSpeedRate);
    main.atkInterval = 200_000_000_000 / speed;
  }

  /** The first day opens, with all that the start brings. False: the saved battle cannot go on. */
  begin(): boolean {
    const { data, days, board, start, save, attr, grid, play } = this;
    this.log.CacheMax = this.scene.maxVerifyCache;
    if (start.saved) {
      const { state, TodayMix = 0, ComboMix = 0 } = start.saved;
      this.log.Cache(Entry.Resumed, state, TodayMix, ComboMix);
    }
    if (data.state === FightState.AfterEnd) {
      // The extras of a day's end are offered again, above a board that is dealt and takes no moves.
      data.state = FightState.End;
      days.BossCD = play.ChapterCfg[data.day]?.bossCD ?? days.BossCD;
      board.toggle(HeroToggle.Fight);
      board.IdleCall(() => days.UpdateDay(), true);
    } else days.UpdateDay();
    if (start.saved) {
      if (!save.DeserializeActionData(start.saved)) return false;
    } else this.#useStart();
    if (this.actions.ExtraMap.toySkill.length > 0)
      (this.actions.Get(1) as ActionMain).sysDmg = start.sysAttr[AttrID.DmgRate] ?? 0;
    grid.GridCount.on(() => {
      this.monsters.wallY = this.scene.wallTop - grid.offsetY;
    });
    grid.setSize(attr.Column, attr.Row);
    play.onCreate();
    if (!play.disableBackup) save.Init();
    for (const part of [
      this.charges,
      this.board,
      this.monsters,
      this.attacks,
      days,
      this.offers,
      this.experience,
      this.log,
    ])
      (part as Part).awake?.();
    return true;
  }

  #useStart(): void {
    const { attr, actions, log, start, data } = this;
    const { skillBaseCnf } = this.env.tables;
    // A maximum moves its value, so the maxima come first.
    const set = (index: ID) => {
      const value = start.globalAttr[index];
      if (value !== undefined && value !== attr.value(index)) attr.updateParam(index, 0, value);
    };
    maxima.forEach(set);
    start.globalAttr.forEach((_, index) => {
      set(index);
    });
    actions.Execute(skillBaseCnf.playInit[data.playType] ?? 0);
    const { initSkill, ...extra } = start.actionExtra;
    start.actionExtra.initSkill = undefined;
    for (const [id, count] of initSkill ?? []) for (let i = 0; i < count; i++) actions.Use(id, false);
    for (const id of extra.mixSkill) log.ActionKey[id] = Entry.MixSkill;
    for (const id of extra.toySkill) {
      actions.InitRef(id);
      log.ActionKey[id] = Entry.ToySkill;
    }
    for (const id of skillBaseCnf.helpSkillId) log.ActionKey[id] = Entry.HelpSkill;
    actions.MixSkillRemain = extra.mixSkill.map(() => 0);
    actions.ToySkillRemain = extra.toySkill.map(() => 0);
    actions.ExtraMap = extra;
  }

  /** The next seeded number, as 0 to 1. */
  Random(): number {
    const { num } = this.env;
    const index = this.data.randomIndex;
    this.data.randomIndex = (index + 1) % num.length;
    return num[index] / 10000;
  }

  /** A fight is being prepared, or is over. */
  setLuck(isFighting: boolean): void {
    const { uid, day, randomIndex } = this.data;
    this.#luck = isFighting ? luck(seedOf(uid, day, randomIndex, this.attr.HP)) : null;
  }

  step(ms: number): void {
    this.ticks.step(ms);
  }

  /** Calls once, at the end of the step. */
  later(owner: object, fn: () => void): void {
    this.ticks.later(owner, fn);
  }
}
