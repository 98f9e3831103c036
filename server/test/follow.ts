import { Bot } from "../../src/battle/rules/Bot";
import type { Grants } from "../../src/battle/rules/log/Answers";
import { Follower } from "../../src/battle/rules/log/Follower";
import { Replay } from "../../src/battle/rules/log/Replay";
import type { Rest } from "../../src/battle/rules/log/rests";
import { resume } from "../../src/battle/rules/log/saved";
import { groupOf } from "../../src/battle/rules/offers/offers";
import { BackupType, FightState, OfferKind } from "../../src/shared/battle";
import { equipSkills } from "../../src/shared/equipment";
import type { Tables } from "../../src/shared/tables";
import { type Choice, type Content, chance, makeGame } from "../../tools/play/games";

export type Entries = number[][];

interface Trouble {
  /** Forges what the bot uploads; what is empty does not arrive. */
  change?: (entries: Entries) => Entries;
  /** After so many uploads, again and again, the server forgets what it has not kept. */
  restart?: number;
  /** The same for the page: it goes on from its save. */
  reload?: number;
  /**
   * Every so many milliseconds, now sooner, now later, the page is closed, the line is lost or the server starts anew. The
   * player throws pieces out, too, takes breaks in fights and changes their pace.
   */
  upsets?: number;
  /** After the first day the player goes home as soon as the battle is in this state. */
  quit?: FightState;
  /** What the page plays by, when somebody has changed its tables. */
  tables?: Tables;
  /** The player wears equipment that has learned all it can. */
  isEquipped?: boolean;
  /** Cards that the battle begins with. */
  cards?: readonly number[];
}

const outfit = [20407, 20408, 20409, 20410, 20411, 20412].map((id) => ({ id, level: 100, quality: 14 }));

/** Milliseconds. */
const Longest = 3_600_000;

/** A battle that a bot plays on its device, and the server's side of it. */
export function follow(content: Content, choice: Choice, trouble: Trouble = {}) {
  const played = new Played(content, choice, trouble);
  played.play();
  return played;
}

class Device extends Bot {
  /** Outlives the page. */
  saved = "";
  server!: Played;

  override store(text: string | null): void {
    this.saved = text ?? "";
  }

  /** Taps the skills that are charged, too, and calls helpers. */
  override step(): void {
    const { days, data } = this.battle;
    if (data.day > 1 && data.state === this.server.trouble.quit) days.giveUp();
    this.tap();
    if (this.server.trouble.upsets) this.#fidget();
    this.server.deliver();
    const isFree = !this.isCovered && data.state !== FightState.Settle;
    if (isFree && this.#helper === 0 && this.random() < (days.Fighting ? 0.0001 : 0.02)) this.#callHelper();
    if (this.#helper > 0 && this.time >= this.#helperTime) this.#meetHelper();
    super.step();
  }

  #fidget(): void {
    const { board, speed, days } = this.battle;
    const { random } = this.server;
    if (this.isCovered || random() > 0.005) return;
    if (board.mouseEnabled) board.remove(Math.floor(random() * board.List.length));
    else if (days.Fighting && speed.scale === 0) speed.resume();
    else if (days.Fighting && random() < 0.1) speed.pause();
    else if (days.Fighting) speed.add = Math.floor(3 * random());
  }

  /** The helper who is on his way; 0: nobody. */
  #helper = 0;
  #helperTime = 0;

  #callHelper(): void {
    const { actions } = this.battle;
    const { helpSkillCount, helpSkillId } = this.tables.skillBaseCnf;
    if (actions.HelpSkillUsed >= helpSkillCount) return;
    this.#helper = helpSkillId[Math.floor(this.random() * helpSkillId.length)];
    this.server.helps.push(this.#helper);
    // Some come late, after the last move was made.
    this.#helperTime = this.time + Math.max(0, 4000 * this.random() - 2000);
  }

  #meetHelper(): void {
    const { actions, save, board } = this.battle;
    actions.Help(this.#helper);
    this.#helper = 0;
    actions.HelpSkillUsed++;
    save.Serialize(BackupType.HelpSkill);
    if (!board.isBusy) save.Save(BackupType.ActionData);
  }

  /** Again until the log has told the server of the day. */
  override askBoard(): void {
    const board = this.server.board();
    if (board) this.battle.days.RecvDay([...board]);
    else this.battle.real.once(500, this, this.askBoard);
  }

  /** What is asked for on a dead line is asked for again on the next one. */
  override askOffer(pos: number): void {
    if (this.battle.offers.ProtoEnable) super.askOffer(pos);
  }

  override offer(pos: number): readonly number[] {
    return this.server.offer(pos, () => super.offer(pos));
  }
}

class Played {
  bot: Device;
  follower: Follower;
  /** Milliseconds that the server has spent. */
  cost = 0;
  /** What the player has spent on pages that are closed. */
  #timeBefore = 0;
  /** Skills of the helpers that were called. */
  readonly helps: number[] = [];
  readonly #offers: { group: number; cards: readonly number[] }[] = [];
  readonly #boards: Record<number, number[] | undefined> = {};
  readonly #steps: Entries[] = [];
  #line: [step: number, entries: Entries][] = [];
  /** All that ever came. */
  #uploads = 0;
  /** Uploads that the server has kept, the battle as it stood then, and those that the follower's last rest holds. */
  #kept = 0;
  #rest: Rest;
  #resting = 0;
  /** For what the bot's own chance must not know. */
  readonly random: () => number;
  /** When the line comes back; null: it stands. */
  #lostUntil: number | null = null;
  /** What it does not believe. The bot's battle would swallow it. */
  #failure: unknown;

  constructor(
    readonly content: Content,
    readonly choice: Choice,
    readonly trouble: Trouble,
  ) {
    this.random = chance(choice.seed + 0.25);
    const { start } = this.#game();
    this.#rest = new Replay(content, start, this.#grants).rest;
    this.follower = new Follower(this.#goOn, this.#rest, false);
    this.bot = this.#open("");
  }

  readonly #grants: Grants = {
    offer: (index) => this.#offers[index - 1]?.cards,
    board: (day) => this.#boards[day],
    revive: () => this.choice.revive,
    help: (index) => this.helps[index],
    isPrivileged: () => false,
    topPace: () => 3,
  };

  readonly #goOn = (from: Rest) => {
    return new Replay(this.content, resume(JSON.parse(from.text)), this.#grants, from);
  };

  /** With skills in all slots, by turns. */
  #game(tables = this.content.tables) {
    const game = makeGame({ ...this.content, tables }, this.choice);
    const { 1: commander, 2: toys } = tables.commanderSkillConfig;
    const some = (skills: object) => {
      const ids = Object.keys(skills).map(Number);
      return [0, 1, 2].map((slot) => ids[(3 * this.choice.seed + slot) % ids.length]);
    };
    Object.assign(game.start.actionExtra, { mixSkill: some(commander), toySkill: some(toys), toyPower: 500 });
    const { isEquipped, cards = [] } = this.trouble;
    const { skills = [] } = equipSkills(tables, isEquipped ? outfit : []);
    for (const [skill] of skills) game.start.actionExtra.initSkill!.add(skill);
    for (const card of cards) game.start.actionExtra.initSkill!.add(card);
    return game;
  }

  #open(saved: string): Device {
    const game = this.#game(this.trouble.tables);
    const save = saved && JSON.parse(saved);
    const bot = new Device({ ...game, ...(save && { start: resume(save) }) });
    bot.server = this;
    bot.battle.speed.add = this.choice.seed % 3;
    const { log, offers } = bot.battle;
    const send = (step: number, entries: Entries) => void this.#line.push([step, entries]);
    const connect = () => {
      log.SetSocket(send);
      offers.ProtoEnable = true;
      offers.Require();
    };
    this.#resend = () => log.ReUpload(this.#kept, send, connect);
    offers.ProtoEnable = false;
    if (save) {
      log.Deserialize(save.verify, this.#kept);
      log.SetSocket(null);
      this.#resend();
    } else connect();
    bot.battle.begin();
    return bot;
  }

  #resend = () => false;

  play(): void {
    const { restart = Number.POSITIVE_INFINITY, reload = Number.POSITIVE_INFINITY } = this.trouble;
    let nextRestart = restart;
    let nextReload = reload;
    let nextUpset = this.#upsetAfter();
    while (this.bot.won === null) {
      try {
        this.bot.step();
        this.deliver();
      } catch (error) {
        // The bot's battle may have made something else of it.
        this.#failure ??= error;
      }
      if (this.#failure) throw this.#failure;
      if (this.bot.time > Longest) throw new Error("The battle does not end");
      if (this.#uploads >= nextRestart) {
        this.#restart();
        nextRestart = this.#uploads + restart;
      }
      if (this.#uploads >= nextReload && this.bot.saved) {
        this.#reload();
        // A fight begins anew: longer and longer ones get through.
        nextReload = Math.ceil(1.5 * this.#uploads) + reload;
      }
      if (this.#lostUntil !== null && this.time >= this.#lostUntil) this.#reconnect();
      if (this.time >= nextUpset) {
        this.#upset();
        nextUpset = this.#upsetAfter();
      }
    }
    if (this.#lostUntil !== null) this.#reconnect();
    // What comes after a lost line comes one by one.
    for (let i = 0; i < 1000; i++) this.bot.battle.step(16);
    this.bot.battle.log.Upload();
    this.deliver();
  }

  #upsetAfter(): number {
    const { upsets } = this.trouble;
    if (!upsets) return Number.POSITIVE_INFINITY;
    // Often in a row; and in the end a long fight gets through.
    const most = this.random() < 0.5 ? 4000 : upsets + this.time / 4;
    return this.time + most * this.random();
  }

  #upset(): void {
    const kind = this.random();
    if (kind < 0.6 && this.bot.saved) this.#reload();
    else if (kind < 0.8) this.#loseLine();
    else if (this.#lostUntil === null) this.#restart();
  }

  #loseLine(): void {
    this.deliver();
    const { log, offers } = this.bot.battle;
    log.SetSocket(null);
    offers.ProtoEnable = false;
    this.#lostUntil = this.time + 6000 * this.random();
  }

  #reconnect(): void {
    this.#lostUntil = null;
    this.#forget();
    this.#steps.length = this.#kept;
    this.#resend();
  }

  /** What is on its way to the server arrives. */
  deliver(): void {
    for (const [step, entries] of this.#line.splice(0)) this.#take(step, entries);
  }

  offer(pos: number, draw: () => readonly number[]): readonly number[] {
    const { replay } = this.follower;
    if (replay.answers.over) return draw();
    if (!replay.opens(pos)) throw new Error(`No offer ${pos}`);
    this.#keep();
    const at = replay.answers.offers - 1;
    const group = groupOf(pos);
    if (this.#offers[at]?.group !== group)
      this.#offers[at] = { group, cards: pos === OfferKind.Roulette ? draw().slice(0, 2) : draw() };
    return this.#offers[at].cards;
  }

  /** The board of a day stays the same. */
  board(): number[] | null {
    if (this.#lostUntil !== null) return null;
    const { day } = this.bot.battle.data;
    this.#boards[day] ??= this.follower.replay.board(() => this.#game().deal()) ?? undefined;
    return this.#boards[day] ?? null;
  }

  #take(step: number, entries: Entries): void {
    const told = this.trouble.change?.(structuredClone(entries)) ?? structuredClone(entries);
    if (told.length === 0) return;
    this.#steps[step - 1] = told;
    this.#uploads++;
    const { rest } = this.follower;
    const start = performance.now();
    try {
      this.follower.take(told);
    } catch (error) {
      this.#failure = error;
      throw error;
    }
    this.cost += performance.now() - start;
    if (this.follower.rest !== rest) this.#resting = step;
    const { replay } = this.follower;
    if (!this.trouble.upsets || replay.isFight || replay.answers.over || this.random() < 0.3) this.#keep();
  }

  /** The server does so now and then. */
  #keep(): void {
    this.#rest = this.follower.rest;
    for (; this.#kept < this.#resting; this.#kept++) this.bot?.battle.log.Receive(this.#kept + 1, 0);
  }

  /** Milliseconds that the battle has taken its player. */
  get time(): number {
    return this.#timeBefore + this.bot.time;
  }

  #forget(): void {
    this.follower = new Follower(this.#goOn, this.#rest, this.#kept > 0);
    this.#resting = this.#kept;
  }

  #restart(): void {
    this.#forget();
    for (const [index, entries] of [...this.#steps.entries()].slice(this.#kept))
      this.#take(index + 1, entries);
  }

  #reload(): void {
    this.#line = [];
    this.#lostUntil = null;
    this.#forget();
    this.#steps.length = this.#kept;
    this.#timeBefore = this.time;
    const { saved } = this.bot;
    this.bot = this.#open(saved);
    // It stays until the new page saves.
    this.bot.saved ||= saved;
  }
}
