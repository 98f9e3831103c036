import { DamageStats, DamageStatsGroup, FightState, OfferKind, PlayType, View } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import { Battle } from "../Battle";
import { KeyBase } from "../board/HeroInfo";
import { dayAward, grant, pick } from "../progress/Awards";
import { ActionHeroData } from "../skills/ActionHeroData";
import { ActionHeroUpgrade } from "../skills/ActionHeroUpgrade";
import type { Action, BattleStart, Env } from "../types";
import {
  Entry,
  FightPhase,
  isOfFight,
  isOfSkill,
  isSame,
  refuse,
  rootOf,
  TicksAtOnce,
  tailOf,
} from "./entries";
import { ToldChance } from "./ToldChance";

/** What a skill did stands in the next upload: both must be read together. */
export class Incomplete extends Error {}

/** What the server has granted beside the log; nothing where it was never asked. */
export interface Grants {
  /** What may be picked from the n-th offer of the battle; of the roulette, what it brings. */
  offer(index: number): readonly number[] | undefined;
  /** The board of a promotion day. */
  board(day: number): readonly number[] | undefined;
  /** Share of the wall that stands again after the n-th revive. */
  revive(index: number): number | undefined;
  /** The n-th help skill. */
  help(index: number): number | undefined;
  /** The player has the better awards of a day. */
  isPrivileged(): boolean;
}

/** A battle at rest, to go on from. */
export interface Rest {
  /** As a player's device would save it. */
  text: string;
  /** Offers that are closed; revives and help skills that were used. */
  offers: number;
  revives: number;
  helps: number;
  /** See `Replay.time`. */
  time: number;
  /** Days won. */
  days: number;
  /** What quests count. */
  merges: number;
  bosses: number;
  /** See `Result`; missing in battles from before it was counted. */
  stages?: Record<number, number>;
}

/** How a battle stands, be it over or given up. */
export interface Result {
  days: number;
  isWon: boolean;
  merges: number;
  /** Bosses that were felled. */
  bosses: number;
  /** What bosses have taken. */
  damage: number;
  /** The highest stage that each hero was merged to. */
  stages: Readonly<Record<number, number>>;
}

/** Where the pieces of a merge begin in its entry. */
const MergedPieces = 5;
const isBox = (key: number) => key >= 2 && key <= 4;

/** `BossCD` of such a day. */
const PromotionDay = -1;

/** The highest pace that a player may choose. */
const TopSpeed = 3;

const Tick = 50;
/** Nothing on the board takes longer. */
const MaxTicks = 400;
/** Ticks until a dealt board rests. */
const DealTicks = 60;
/** Ticks until a battle that nobody moves has done its next thing. */
const RunOnTicks = 60;

interface Window {
  view: View;
  closed: (() => void) | undefined;
}

/**
 * Repeats a player's battle by its log. The own battle makes the moves of the log and must then write the same entries by
 * itself. In a fight nobody walks and nobody shoots: hits are taken from the log, all that follows from them is not.
 */
export class Replay implements Env {
  readonly battle: Battle;
  /** The last one that holds all of the log before it. */
  rest: Rest;
  /** What the player's device may have saved since, the newest last. */
  saves: Rest[];
  /** Keys of the heroes that a promotion has kept. */
  promoted: number[] = [];
  /** Offers that were opened in the battle; revives and help skills that were used. */
  offers: number;
  revives: number;
  helps: number;
  merges: number;
  bosses: number;
  readonly stages: Record<number, number>;
  /** The cell or kind of the open offer. */
  asked: number | null = null;
  /** The board of a promotion day is waited for. */
  asksBoard = false;
  /** The last day was won, the wall has fallen, or the player has left in a fight. */
  over: "won" | "lost" | "left" | null = null;

  /** Written by the own battle, not yet by the log. */
  readonly #own: number[][] = [];
  #log: number[][] = [];
  #at = 0;
  readonly #windows: Window[] = [];
  #calls: (() => void)[] = [];
  /** Begins a promotion. The feast before it leaves the commander time for his skills of the morning. */
  #celebrated: (() => void) | null = null;
  /** Before this replay began, and of fights that are over. */
  #timeBefore: number;
  #isSkipping = false;
  /** The board is dealt. Skills of the start have run on both sides; what they have written counts no more. */
  #isDealt = false;
  readonly #chance = new ToldChance();
  /** Found while a skill ran, which would swallow it. */
  #failure: Error | null = null;

  readonly tables: Tables;
  readonly num: readonly number[];

  constructor(
    readonly content: Pick<Env, "tables" | "num" | "file">,
    start: BattleStart,
    readonly grants: Grants,
    before?: Rest,
  ) {
    this.tables = content.tables;
    this.num = content.num;
    this.offers = before?.offers ?? 0;
    this.revives = before?.revives ?? 0;
    this.helps = before?.helps ?? 0;
    this.#timeBefore = before?.time ?? 0;
    this.merges = before?.merges ?? 0;
    this.bosses = before?.bosses ?? 0;
    this.stages = { ...before?.stages };
    this.battle = new Battle(this, start);
    this.battle.chance = this.#chance;
    const { log, save, actions, offers, attacks, monsters } = this.battle;
    offers.ProtoEnable = true;
    attacks.Preload = () => {};
    monsters.MonsterKill.on(({ config }) => {
      if (config.type === DamageStats.Boss) this.bosses++;
    });
    this.battle.begin();
    if (this.battle.play.disableBackup) save.Init();
    this.rest = this.#now();
    this.saves = [this.rest];
    log.Upload = log.tellTicks = () => {};
    log.Cache = (...entry) => {
      if (entry[0] <= 0 || (this.#isFight && isOfFight(entry[0]))) return;
      this.#own.push(entry);
      log.Deal += 1;
    };
    save.Save = (section) => {
      if (section !== undefined) save.Serialize(section);
    };
    const get = actions.Get;
    actions.Get = (id) => this.#guide(get.call(actions, id));
    for (const action of Object.values(actions.List)) this.#guide(action);
  }

  /** Goes on from a rest for a player whose battle has never stopped: nobody deals the board again. */
  skipDeal(): void {
    this.#isSkipping = true;
    for (let tick = 0; tick < MaxTicks && this.#own.length === 0; tick++) this.#step();
    this.#own.shift();
    this.#isDealt = true;
    for (let tick = 0; tick < DealTicks && this.#own.length === 0; tick++) this.#step();
    // The player has waited for none of it.
    this.#timeBefore -= this.battle.elapsed;
    this.#isSkipping = false;
  }

  /** Whether an offer is open for a cell, or of a kind. */
  opens(pos: number): boolean {
    this.#advance();
    // While a new board is waited for, the commander may have changed the old one.
    for (let tick = 0; tick < RunOnTicks && this.asksBoard && this.asked === null; tick++) this.#step();
    // The player has left the one before without a pick.
    while (this.asked !== null && this.asked !== pos) {
      this.#close();
      this.#advance();
    }
    return this.asked === pos;
  }

  /** The board of a promotion day, which `deal` fills around the heroes that stay; null before it is due. */
  board(deal: () => readonly number[]): number[] | null {
    this.#advance();
    return this.asksBoard ? [...this.promoted, ...deal().slice(this.promoted.length)] : null;
  }

  /** Milliseconds that the battle has taken its player at least. */
  get time(): number {
    return this.#timeBefore + (this.#isSkipping ? 0 : this.battle.elapsed);
  }

  get result(): Result {
    const { merges, bosses, stages } = this;
    const { data, HeroDamage } = this.battle;
    const isDayOver = data.state === FightState.End || data.state === FightState.AfterEnd;
    // The relic's time ends without a word in the log: there damage is all that counts.
    const isWon = data.playType === PlayType.LostRelic ? HeroDamage[0] > 0 : this.over === "won";
    return {
      days: this.over === "won" || isDayOver ? data.day : data.day - 1,
      isWon,
      merges,
      bosses,
      damage: HeroDamage[DamageStats.Boss * DamageStatsGroup] ?? 0,
      stages,
    };
  }

  /** Throws a `Breach` for what cannot have happened. */
  apply(entries: readonly number[][]): void {
    this.#log.push(...entries);
    while (this.#at < this.#log.length && !this.#failure && !(this.over && this.#own.length === 0))
      this.#next(this.#log[this.#at]);
    if (this.#failure) throw this.#failure;
    this.#log = [];
    this.#at = 0;
    this.#settle();
  }

  #next(told: readonly number[]): void {
    const own = this.#own[0];
    if (!this.#isDealt && isOfSkill(told)) this.#at++;
    else if (isOfFight(told[0]) && (this.#isFight || this.#endsFight(own))) this.#at++;
    else if (own && (told[0] !== Entry.Card || own[0] === Entry.Card)) this.#match(told);
    else if (this.battle.data.state === FightState.Ing) this.#fight(told);
    else this.#play(told);
  }

  /** Of the fight's last tick the log may tell more. */
  #endsFight = (own: readonly number[] | undefined): boolean =>
    own?.[0] === Entry.Phase && (own[1] === FightPhase.Won || own[1] === FightPhase.Lost);

  /** What the own battle has written stands next in the log. */
  #match(told: readonly number[]): void {
    const own = this.#own.shift()!;
    if (!isSame(own, told) && !this.#takeBoxes(own, told)) refuse(told, own);
    this.#at++;
    this.#isDealt = true;
    if (told[0] === Entry.Merge) this.#countMerge(told);
    if (told[0] === Entry.Promotion) this.promoted = told.filter((_, index) => index > 0 && index % 2 === 0);
  }

  #countMerge(told: readonly number[]): void {
    this.merges++;
    // Cell and key by turns.
    for (let i = MergedPieces + 1; i < told.length; i += 2) {
      const [type, stage] = [Math.floor(told[i] / KeyBase), told[i] % KeyBase];
      if (type > 0) this.stages[type] = Math.max(stage, this.stages[type] ?? 0);
    }
  }

  /** A card brings further boxes to a merge, whose size is chance. */
  #takeBoxes(own: readonly number[], told: readonly number[]): boolean {
    const { board, attr } = this.battle;
    if (attr.Mix5ExtBox === 0 || own[0] !== Entry.Merge || told.length !== own.length) return false;
    for (let i = 1; i < own.length; i++) {
      if (own[i] === told[i]) continue;
      if (i < MergedPieces || !isBox(own[i]) || !isBox(told[i])) return false;
      board.List[own[i - 1]].data.stage = told[i];
    }
    return true;
  }

  // Moves on the board

  #play(told: readonly number[]): void {
    const { board } = this.battle;
    const [op, first = 0, second = 0] = told;
    if (op === Entry.Card) {
      if (this.#windows.length === 0) this.#advance();
      this.#pick(told);
      return;
    }
    this.#runOn(told);
    this.#closeWindows();
    if (this.#own.length > 0) return;
    if (op === Entry.Swap && board.canSwap(first, second)) board.swap(first, second);
    else if (op === Entry.Remove) board.remove(first);
    else if (op === Entry.MixSkill) this.#useMixSkill(told);
    else if (op === Entry.HelpSkill) this.#useHelp(told);
    this.#advance();
    if (this.#own.length === 0) refuse(told);
  }

  /**
   * What happens while cards lie open: the commander plays on, and the pieces that he has moved merge; and when the last
   * bug has brought a level, the fight ends and the next day begins.
   */
  #runOn([op]: readonly number[]): void {
    if (this.asked === null || op === Entry.Swap || op === Entry.Remove) return;
    const { actions, board } = this.battle;
    const goesOn = () =>
      this.asked === OfferKind.Level || actions.CommanderSkill.length > 0 || board.cycle.isMoving;
    for (let tick = 0; tick < RunOnTicks && this.#own.length === 0 && goesOn(); tick++) this.#step();
  }

  #useMixSkill(told: readonly number[]): void {
    const { charges } = this.battle;
    const slot = charges.skills("mix").indexOf(rootOf(told));
    if (!charges.useSkill("mix", slot)) refuse(told);
  }

  #useHelp(told: readonly number[], skill = rootOf(told)): void {
    const { actions } = this.battle;
    if (actions.HelpSkillUsed >= this.tables.skillBaseCnf.helpSkillCount) refuse(told);
    // Helpers whose news was lost with the line never come.
    for (let granted: number | undefined; granted !== skill; this.helps++)
      granted = this.grants.help(this.helps) ?? refuse(told);
    actions.HelpSkillUsed++;
    actions.Use(skill, false);
  }

  #pick(told: readonly number[]): void {
    const window = this.#windows[0];
    const skill = told[1];
    if (window?.view !== View.SkillOptionPanel || !this.grants.offer(this.offers)?.includes(skill))
      refuse(told);
    // The battle may have run ahead of the player.
    const later = this.#own.splice(0);
    pick(this.battle, skill);
    this.#own.push(...later);
    this.#close();
  }

  /** Windows close without a word in the log, but what awards and the roulette grant may write some. */
  #closeWindows(): void {
    for (;;) {
      this.#advance();
      const view = this.#windows[0]?.view;
      if (view === undefined || view === View.ReviveUI || this.#own.length > 0) return;
      if (view === View.PassAwardUI)
        grant(this.battle, dayAward(this.battle, this.grants.isPrivileged()) ?? []);
      if (view === View.PassRouletteUI) grant(this.battle, this.grants.offer(this.offers) ?? []);
      this.#close();
    }
  }

  #close(): void {
    this.asked = null;
    this.#windows.shift()?.closed?.();
  }

  /** Lets the own battle go on until it writes something or waits for somebody. */
  #advance(): void {
    if (this.asksBoard) this.#deal();
    for (let tick = 0; tick < MaxTicks && this.#own.length === 0; tick++) {
      // What is asked for now happens at the end of a step.
      this.#step();
      if (this.#waits) return;
    }
  }

  get #waits(): boolean {
    const { board, data } = this.battle;
    return (
      this.#windows.length > 0 ||
      this.asksBoard ||
      this.over !== null ||
      data.state === FightState.Ing ||
      (board.mouseEnabled && this.#calls.length === 0)
    );
  }

  /** In a fight time passes by the log alone. */
  #step(): void {
    if (this.#isFight) return;
    this.battle.step(Tick);
    for (const call of this.#calls.splice(0)) call();
    const isCommanderDone = this.battle.actions.CommanderSkill.length === 0;
    if (this.#celebrated && (isCommanderDone || this.#log[this.#at]?.[0] === Entry.Promotion)) {
      this.#celebrated();
      this.#celebrated = null;
    }
  }

  /** Goes on to where a save can be made. The commander's skills are told by the log that follows. */
  #settle(): void {
    const { actions, data } = this.battle;
    const isBusy = () => this.#own.length > 0 || actions.CommanderSkill.length > 0;
    // The upload made a device save, also where we can't go on without what follows.
    if (this.#own.length === 0 && data.state !== FightState.Ing) this.saves.push(this.#now());
    for (let tick = 0; tick < MaxTicks; tick++) {
      if (isBusy()) return;
      this.#step();
      if (this.#waits) break;
    }
    if (isBusy() || !this.#waits || data.state === FightState.Ing || this.over) return;
    // Whoever goes on is not offered a level's cards again.
    if (this.asked === OfferKind.Level) return;
    const now = this.#now();
    if (this.#isPromoting) this.saves.push(now);
    else this.#keep(now);
  }

  #keep(rest: Rest): void {
    this.rest = rest;
    this.saves = [rest];
  }

  /** Heroes gather and leave: nobody could go on from here but one who begins the promotion anew. */
  get #isPromoting(): boolean {
    const { data, days } = this.battle;
    return data.state === FightState.Reset && days.BossCD === PromotionDay;
  }

  /** An open offer is asked for again by whoever goes on. */
  #now(text = this.battle.save.text()): Rest {
    const { revives, helps, time, merges, bosses } = this;
    const stages = { ...this.stages };
    const offers = this.offers - (this.asked === null ? 0 : 1);
    return { text, offers, revives, helps, time, days: this.result.days, merges, bosses, stages };
  }

  #deal(): void {
    const { days, data } = this.battle;
    const board = this.grants.board(data.day);
    this.asksBoard = !board;
    if (!board) return;
    days.RecvDay([...board]);
    this.saves.push(this.#now());
  }

  /** Which pieces a skill changes may be chance: the log tells it. */
  #guide(action: Action): Action {
    const isGuided = action instanceof ActionHeroData || action instanceof ActionHeroUpgrade;
    if (!isGuided || Object.hasOwn(action, "execute")) return action;
    action.execute = (data) => {
      try {
        if (!this.battle.days.Fighting) this.#readPieces(action);
        Object.getPrototypeOf(action).execute.call(action, data);
      } catch (error) {
        this.#failure = error as Error;
      }
    };
    return action;
  }

  #readPieces(action: Action): void {
    while (this.#own.length > 0 && this.#at < this.#log.length) this.#match(this.#log[this.#at]);
    const told = this.#log[this.#at];
    if (!told) throw new Incomplete();
    const [skill, ...changes] = isOfSkill(told) ? tailOf(told) : [];
    const pairs =
      skill === action.id
        ? changes.flatMap((cell, i) => (i % 2 ? [] : [[cell, changes[i + 1]] as const]))
        : [];
    this.#chance.keys = new Map(action instanceof ActionHeroData ? pairs.reverse() : pairs);
  }

  // Fights

  get #isFight(): boolean {
    return this.battle.data.state === FightState.Ing;
  }

  /** The own battle fights by itself; the log tells what the player does meanwhile. */
  #fight(told: readonly number[]): void {
    const { charges } = this.battle;
    const [kind, value] = told;
    if (this.#windows.some(({ view }) => view === View.ReviveUI) && this.#fall(told)) return;
    if (kind === Entry.Card) this.#pick(told);
    else if (kind === Entry.Toy && charges.useSkill("toy", value)) return;
    else if (kind === Entry.Phase && value === FightPhase.Won) this.#leave();
    else {
      if (kind === Entry.Ticks) this.#runTo(told);
      else if (kind === Entry.Pace && value >= 0 && value <= TopSpeed) this.#setPace(value);
      else if (kind === Entry.Helper) this.#useHelp(told, value);
      else refuse(told);
      this.#at++;
    }
  }

  /** The player has left in the middle. */
  #leave(): void {
    this.over = "left";
    this.#at++;
  }

  #setPace(pace: number): void {
    // Windows that were left without a choice.
    if (pace > 0 && this.battle.speed.scale === 0) while (this.#windows.length > 0) this.#close();
    this.battle.speed.scale = pace;
  }

  #runTo(told: readonly number[]): void {
    const { battle } = this;
    if (battle.speed.scale > 0 && told[1] > battle.ticks + TicksAtOnce) refuse(told);
    while (battle.ticks < told[1] && battle.canTick) battle.tick();
    if (battle.ticks !== told[1]) refuse(told);
  }

  /** The wall is down, and a revive was offered. True: the player gave up. */
  #fall([kind, phase]: readonly number[]): boolean {
    const { days } = this.battle;
    const share = this.grants.revive(this.revives);
    const at = this.#windows.findIndex(({ view }) => view === View.ReviveUI);
    const [{ closed }] = this.#windows.splice(at, 1);
    const isLost = kind === Entry.Phase && phase === FightPhase.Lost;
    if (isLost) days.LackHP(false);
    else if (share === undefined) refuse([kind, phase]);
    else {
      this.revives++;
      days.Revive(share);
    }
    closed?.();
    return isLost || !this.#isFight;
  }

  // What the own battle asks for

  readonly random = () => 0.5;

  file(address: string): unknown {
    return this.content.file(address);
  }

  open(view: View, closed?: () => void): void {
    if (view === View.ResultSuccess) this.over = "won";
    else if (view === View.ResultFail) this.over = "lost";
    else if (view === View.CelebrateAnim) this.#celebrated = () => closed?.();
    else this.#windows.push({ view, closed });
  }

  curtain(opened: () => void): void {
    this.#calls.push(opened);
  }

  askOffer(pos: number): void {
    this.asked = pos;
    this.offers++;
  }

  askBoard(): void {
    this.#calls.push(() => this.#deal());
  }

  store(text: string | null): void {
    // Before a fight, when all of the log has led here.
    const left = this.#log.slice(this.#at);
    const isAll = this.#own.length === left.length && left.every((told, i) => isSame(this.#own[i], told));
    if (text && isAll) this.#keep(this.#now(text));
  }

  nextFloor(): null {
    return null;
  }
  notice(): void {}
  refused(): void {}
}
