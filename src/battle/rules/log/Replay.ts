import { DamageStats, DamageStatsGroup, FightState, OfferKind, PlayType } from "../../../shared/battle";
import { MovingDay } from "../../../shared/tables/chapters";
import { Battle } from "../Battle";
import type { BattleStart, Env } from "../types";
import { Answers, type Grants } from "./Answers";
import { BoardReplay } from "./BoardReplay";
import { Course } from "./Course";
import { Entry, FightPhase, isOfFight, isOfSkill } from "./entries";
import { FightReplay } from "./FightReplay";
import type { Rest, Result } from "./rests";
import type { SavedBattle } from "./saved";
import { Tally } from "./Tally";
import { Told } from "./Told";
import { ToldChance } from "./ToldChance";

/**
 * Repeats a player's battle by its log. The own battle makes the player's moves, fights by itself, and must then write the
 * same entries. Its parts find each other through it.
 */
export class Replay {
  readonly battle: Battle;
  /** Log and own battle side by side. */
  readonly told = new Told(this);
  /** Windows, curtain and server, as the battle knows them. */
  readonly answers: Answers;
  /** Time between fights. */
  readonly course: Course;
  readonly tally: Tally;
  /** The last rest that holds all of the log before it. */
  rest: Rest;
  /** What the player's device may have saved since, the newest last. */
  saves: Rest[];
  /** Found while a skill ran, which would swallow it. */
  failure: Error | null = null;
  readonly #board: BoardReplay;
  readonly #fight = new FightReplay(this);

  constructor(content: Pick<Env, "tables" | "num">, start: BattleStart, grants: Grants, before?: Rest) {
    this.answers = new Answers(this, content, grants, before);
    this.course = new Course(this, before?.time ?? 0);
    this.tally = new Tally(before);
    this.battle = new Battle(this.answers, start);
    const { log, save, monsters, offers, play } = this.battle;
    offers.ProtoEnable = true;
    monsters.MonsterKill.on(this.tally.felled);
    this.battle.begin();
    if (play.disableBackup) save.Init();
    this.rest = before ?? this.#now();
    this.saves = [this.rest];
    // What the own battle writes is compared, and saved when the server says so.
    log.Upload = log.tellTicks = () => {};
    log.Cache = (...entry) => {
      if (entry[0] <= 0 || (this.isFight && isOfFight(entry[0]))) return;
      this.told.write(entry);
      log.Deal += 1;
    };
    save.Save = (section) => {
      if (section !== undefined) save.Serialize(section);
    };
    this.#board = new BoardReplay(this);
    this.battle.chance = new ToldChance(this);
  }

  get isFight(): boolean {
    return this.battle.data.state === FightState.Ing;
  }

  /** Throws a `Breach` for what cannot have happened. */
  apply(entries: readonly number[][]): void {
    const { told, answers } = this;
    told.add(entries);
    while (told.next && !this.failure && !(answers.over && told.own.length === 0)) this.#take(told.next);
    if (this.failure) throw this.failure;
    told.end();
    this.#settle();
  }

  #take(entry: readonly number[]): void {
    const { told } = this;
    const [own] = told.own;
    const [kind, value] = entry;
    if (!told.isDealt && isOfSkill(entry)) told.pass();
    else if (isOfFight(kind) && (this.isFight || endsFight(own))) this.#fight.passOver();
    else if (kind === Entry.Commander && value > 0 && own?.[0] !== kind) this.#board.command(entry);
    else if (own && (kind !== Entry.Card || own[0] === kind)) told.match();
    else if (this.isFight) this.#fight.take(entry);
    else this.#board.take(entry);
  }

  // What the page asks for

  /** Whether an offer is open for a cell, or of a kind. */
  opens(pos: number): boolean {
    const { answers, course } = this;
    course.seek(() => answers.asked !== null);
    // The one before was left without a pick, as a level's that brings no cards. It counts, as when the log alone tells of it.
    while (answers.asked !== null && answers.asked !== pos) {
      answers.close();
      course.advance();
    }
    return answers.asked === pos;
  }

  /** The board of a promotion day, which `deal` fills around the heroes that stay; null before it is due. */
  board(deal: () => readonly number[]): number[] | null {
    const { answers, course, told } = this;
    course.seek(() => answers.asksBoard);
    return answers.asksBoard ? [...told.promoted, ...deal().slice(told.promoted.length)] : null;
  }

  get result(): Result {
    const { over } = this.answers;
    const { merges, bosses, stages } = this.tally;
    const { data, attr, HeroDamage } = this.battle;
    const isDayOver = data.state === FightState.End || data.state === FightState.AfterEnd;
    return {
      merges,
      bosses,
      stages,
      days: over === "won" || isDayOver ? data.day : data.day - 1,
      // The relic's time ends without a word in the log: there damage is all that counts.
      isWon: data.playType === PlayType.LostRelic ? HeroDamage[0] > 0 : over === "won",
      isBeaten: data.state === FightState.Settle && attr.HP <= 0,
      damage: HeroDamage[DamageStats.Boss * DamageStatsGroup] ?? 0,
    };
  }

  // Where to go on from

  /** Goes on to where a save can be made. The commander's skills are told by the log that follows. */
  #settle(): void {
    const { told, answers, course, battle } = this;
    const isBusy = () => told.own.length > 0 || battle.actions.CommanderSkill.length > 0;
    // The upload made a device save, also where we can't go on without what follows.
    if (told.own.length === 0 && !this.isFight) {
      this.noteSave();
      // So does a board that comes to rest before the commander goes on.
      if (told.isDealt && battle.actions.CommanderSkill.length > 0) {
        this.#board.awaitCommander();
        if (told.own.length === 0) this.noteSave();
      }
    }
    // Whoever goes on from a rest takes it that the board is dealt.
    if (isBusy() || !told.isDealt) return;
    const { uncounted } = told;
    course.step();
    course.runUntil(() => isBusy() || course.waits);
    if (isBusy() || !course.waits || this.isFight || answers.over) return;
    // Whoever goes on is not offered a level's cards again.
    if (answers.asked === OfferKind.Level) return;
    // The page may have been closed before what it need not tell of: its save is the one before. And when the commander's pause
    // is over the board looks at itself, also under open cards: no rest knows of that.
    if (this.#isPromoting || !battle.actions.isCommanderIdle || told.uncounted > uncounted) this.noteSave();
    else this.keep();
  }

  /** Heroes gather and leave: nobody could go on from here but one who begins the promotion anew. */
  get #isPromoting(): boolean {
    const { data, days } = this.battle;
    return data.state === FightState.Reset && days.BossCD === MovingDay;
  }

  /** What the page has gone back to. Of all that it may have saved since its last upload the log names one. */
  savedAs([, ...told]: readonly number[]): Rest {
    const isIt = ({ text }: Rest) => {
      const { state, TodayMix = 0, ComboMix = 0 }: SavedBattle = JSON.parse(text);
      return `${told}` === `${[state, TodayMix, ComboMix]}`;
    };
    return this.saves.findLast(isIt) ?? this.saves.at(-1)!;
  }

  /** The player's device may have saved the battle as it stands. */
  noteSave(): void {
    const save = this.#now();
    if (save.text === this.saves.at(-1)?.text) this.saves.pop();
    this.saves.push(save);
  }

  keep(text?: string): void {
    this.rest = this.#now(text);
    this.saves = [this.rest];
  }

  #now(text = this.battle.save.text()): Rest {
    const { merges, bosses, stages } = this.tally;
    const { asked, offers, revives, helps } = this.answers;
    return {
      text,
      revives,
      helps,
      merges,
      bosses,
      stages: { ...stages },
      // An open offer is asked for again by whoever goes on.
      offers: offers - (asked === null ? 0 : 1),
      time: this.course.time,
      days: this.result.days,
    };
  }
}

/** Of the fight's last tick the log may tell more. */
const endsFight = (own: readonly number[] | undefined): boolean =>
  own?.[0] === Entry.Phase && (own[1] === FightPhase.Won || own[1] === FightPhase.Lost);
