import { rmSync } from "node:fs";
import { isDoorOpen } from "../../../server/doors";
import { activityOf } from "../../../server/features/activities";
import { cleared } from "../../../server/features/chapters";
import { heroPower } from "../../../server/features/heroes";
import { Game } from "../../../server/game";
import type { Player } from "../../../server/player";
import { topHeroes } from "../../../server/spring";
import { makeFolder } from "../../../server/test/folder";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { PlayType } from "../../../src/shared/battle";
import { MoneyType } from "../../../src/shared/money";
import { BossDay } from "../../../src/shared/tables/chapters";
import { TaskState, TaskType } from "../../../src/shared/tables/quests";
import { format } from "../../../src/shared/text";
import { type Content, chance } from "../games";
import { Clock } from "./Clock";
import { claimAll } from "./claims";
import { LiveBattle } from "./LiveBattle";
import { Phone } from "./Phone";
import { spend, strongest, summoned, takeAlong } from "./spending";

/** How somebody plays. */
export interface Habits {
  /** For chapters, each day. */
  minutes: number;
  careful?: boolean;
  straight?: boolean;
}

export interface Fought {
  isMainline: boolean;
  isWon: boolean;
  /** The day on which it ended was a boss's. */
  isBoss: boolean;
}

interface Begun {
  name: string;
  /** The window that it lies in. */
  door: string;
}

/** One day of a player's life in the garden. */
export interface Day {
  day: number;
  chapter: number;
  level: number;
  /** Of a hero who fights, and the level of the strongest. */
  power: number;
  heroLevel: number;
  /** Floors of the temple and of the tower. */
  floors: [temple: number, tower: number];
  battles: Fought[];
  diamonds: number;
  gold: number;
  /** Where they came from. */
  sources: Record<string, { diamonds: number; gold: number }>;
  /** Menus that have opened, events that have begun, and heroes, commanders and toys that have moved in. */
  doors: string[];
  guests: string[];
  events: Begun[];
  /** What waited for the player, and how much of it. */
  waited: Record<string, number>;
  /** What he could not get on with. */
  stuck: string[];
}

/** When he plays, and how much of the day's time is over then. */
const sessions = [
  { hour: 8, share: 0.5 },
  { hour: 20, share: 1 },
];
const Minute = 60_000;
/**
 * Whoever has lost so often takes those along again who have won before, and goes back a chapter, then two and three
 * more until he wins; then he tries again.
 */
const Enough = 2;
/** Days after which a player asks himself why nothing goes on. */
const Long = 5;
const ReviveAd = 3;
/** Of each challenge mode, for nothing. */
const Tries = 3;
/** Of the temple, and of the tower. */
const Floors = 50;

class Life {
  readonly phone: Phone;
  readonly #known = new Set<string>();
  /** Chapter and quest, and since when they are the same. */
  readonly #since = new Map<string, { is: number; day: number }>();
  #battles: number;
  /** Where goods come from now; empty while some are only paid back. */
  #source = "";
  #day!: Day;
  /** Chapters in a row. */
  #lost = 0;
  /** Who won the furthest chapter. */
  #proven: { chapter: number; heroes: readonly number[] } = { chapter: 0, heroes: [] };
  /** In battles of today, in milliseconds. */
  #spent = 0;

  constructor(
    readonly content: Content,
    readonly game: Game,
    readonly clock: Clock,
    seed: number,
    readonly habits: Habits,
  ) {
    this.#battles = 1000 * seed;
    this.phone = new Phone(game, "gardener");
    this.#count(MoneyType.AWARD_DIAMOND, "diamonds");
    this.#count(MoneyType.AWARD_GOLD, "gold");
  }

  get player(): Player {
    return this.phone.player;
  }

  #count(type: MoneyType, name: "diamonds" | "gold"): void {
    const goods = this.game.goods.get(type)!;
    this.game.goods.set(type, {
      ...goods,
      add: (player, award) => {
        const { sources } = this.#day;
        if (award.count > 0 && this.#source) {
          this.#day[name] += award.count;
          sources[this.#source] ??= { diamonds: 0, gold: 0 };
          sources[this.#source][name] += award.count;
        }
        goods.add!(player, award);
      },
    });
  }

  /** What happens in here brings goods from somewhere. */
  #from<T>(source: string, work: () => T): T {
    this.#source = source;
    const result = work();
    this.#source = "";
    return result;
  }

  /** Those of them that he has never seen. */
  #fresh(ids: readonly string[]): string[] {
    const fresh = ids.filter((id) => !this.#known.has(id));
    for (const id of fresh) this.#known.add(id);
    return fresh;
  }

  #lookAround(): void {
    const { doors, guests, events } = this.#day;
    const { menuTableConfig, heroConfig, commanderConfig, toyConfig, actOpenConfig } = this.content.tables;
    const { player } = this;
    const calendar = Object.values(actOpenConfig);
    /** The door of events is there only while one of them runs. */
    const isSeen = (door: string) => {
      const behind = calendar.filter(({ enterSysName }) => enterSysName === door);
      return behind.length === 0 || behind.some(({ openId }) => activityOf(player, openId));
    };
    const open = menuTableConfig.filter(
      ({ uiname, unlockCond = [] }) => unlockCond.length > 0 && isDoorOpen(player, uiname) && isSeen(uiname),
    );
    doors.push(...this.#fresh(open.map(({ uiname }) => uiname)));
    const { commanders, toys } = player.state;
    const here = [
      ...summoned(player).map((id) => heroConfig[id]),
      ...Object.keys(commanders).map((id) => commanderConfig[Number(id)]),
      ...Object.keys(toys).map((id) => toyConfig[Number(id)]),
    ];
    guests.push(...this.#fresh(here.map(({ name }) => name)));
    // Without a door of their own are the guests whom one can draw.
    for (const { openId, name, enterSysName: door = "LotteryView" } of calendar) {
      const span = isDoorOpen(player, door) && activityOf(player, openId);
      if (span && this.#fresh([`${name} ${span.begin}`]).length > 0) events.push({ name, door });
    }
    const { isOn, begin } = player.state.carnival;
    if (isOn && this.#fresh([`carnival ${begin}`]).length > 0)
      events.push({ name: "嘉年华", door: "SevenDayCarnivalView" });
  }

  #visit(): void {
    const { waited } = this.#day;
    claimAll(this.phone, (name, take) => {
      const count = this.#from(name, take);
      if (count > 0) waited[name] = (waited[name] ?? 0) + count;
    });
    spend(this.phone);
    this.#lookAround();
  }

  #fight(begin: () => boolean): boolean {
    return this.#from("battles", () => {
      if (!begin()) throw new Error(`No battle: ${this.phone.refusal}`);
      const battle = new LiveBattle(this.phone, this.clock, this.content, ++this.#battles, {
        ...this.habits,
        reviveAd: ReviveAd,
      });
      const isWon = battle.finish();
      const { data, days } = battle.battle;
      const isMainline = data.playType === PlayType.Mainline;
      this.#spent += battle.time;
      this.#day.battles.push({ isMainline, isWon, isBoss: days.BossCD === BossDay });
      return isWon;
    });
  }

  #fightChapters(until: number): void {
    const last = Object.keys(this.content.tables.mainlineconfig).length;
    while (this.#spent < until) {
      const next = Math.min(last, cleared(this.player) + 1);
      const steps = Math.max(0, this.#lost + 1 - Enough);
      const id = Math.max(1, next - (steps * (steps + 1)) / 2);
      if (this.#lost >= Enough) takeAlong(this.phone, this.#proven.heroes);
      const isWon = this.#fight(() => this.phone.ask(MsgId.fubenBattle, { id, isNew: 0 }));
      if (isWon && id >= this.#proven.chapter)
        this.#proven = { chapter: id, heroes: [...this.player.state.lineUp] };
      this.#lost = isWon ? 0 : this.#lost + 1;
      this.#visit();
    }
  }

  #fightModes(): void {
    const { phone, player } = this;
    if (isDoorOpen(player, "ChallengeDetailView"))
      while (player.state.temple.times < Tries && player.state.temple.floor < Floors)
        this.#fight(() => phone.ask(MsgId.skytowerBattleInit, { id: player.state.temple.floor + 1 }));
    const heroes = strongest(player, 12);
    if (isDoorOpen(player, "SuspensionTowerView") && heroes.length === 12) {
      const fighters = player.state.suspensionTower.grid.map((_, cell) => heroes[cell] ?? 0);
      phone.ask(MsgId.floatTowerSetFighter, { fighters });
      while (player.state.suspensionTower.tries > 0 && player.state.suspensionTower.floor < Floors)
        this.#fight(() =>
          phone.ask(MsgId.floatTowerBattleInit, { id: player.state.suspensionTower.floor + 1 }),
        );
    }
    if (isDoorOpen(player, "FallenRelicMainView")) {
      phone.ask(MsgId.lostRelicSetFighter, { heros: heroes.slice(0, 4) });
      const { id } = this.game.views.get(MsgId.lostRelicInfo)!(player) as { id: number };
      while (player.state.relic.times < Tries)
        this.#fight(() => phone.ask(MsgId.lostRelicBattleInit, { id }));
    }
  }

  #isLong(name: string, is: number): boolean {
    const { day } = this.#day;
    if (this.#since.get(name)?.is !== is) this.#since.set(name, { is, day });
    return day - this.#since.get(name)!.day >= Long;
  }

  /** What he does not get on with. */
  #stuck(): string[] {
    const { state, game } = this.player;
    const textOf = (id: number) => {
      const { missionContent, count, missionCondition } = game.tables.missionConfig[id];
      return format(missionContent, count, missionCondition ?? "");
    };
    const stuck: string[] = [];
    const chapter = cleared(this.player);
    if (this.#isLong("chapter", chapter) && chapter < 30) stuck.push(`第${chapter + 1}章`);
    const [quest] = state.quests[TaskType.new];
    if (quest && this.#isLong("quest", quest.id)) stuck.push(textOf(quest.id));
    const today = isDoorOpen(this.player, "TaskView") ? state.quests[TaskType.day] : [];
    return [...stuck, ...today.filter(({ stat }) => stat === TaskState.Open).map(({ id }) => textOf(id))];
  }

  live(day: number): Day {
    this.#day = {
      day,
      chapter: 0,
      level: 0,
      power: 0,
      heroLevel: 0,
      floors: [0, 0],
      battles: [],
      diamonds: 0,
      gold: 0,
      sources: {},
      doors: [],
      guests: [],
      events: [],
      waited: {},
      stuck: [],
    };
    this.game.tick();
    this.#spent = 0;
    for (const [index, { hour, share }] of sessions.entries()) {
      this.clock.until(hour);
      this.#visit();
      this.#fightChapters(share * this.habits.minutes * Minute);
      if (index === 1) this.#fightModes();
      this.#visit();
    }
    const { player } = this;
    const powers = player.state.lineUp.map((id) => heroPower(player, id));
    return Object.assign(this.#day, {
      chapter: cleared(player),
      level: player.state.level,
      power: Math.round(powers.reduce((sum, power) => sum + power, 0) / powers.length),
      heroLevel: Math.max(...topHeroes(player).map((id) => player.state.heroes[id].level)),
      floors: [player.state.temple.floor, player.state.suspensionTower.floor],
      stuck: this.#stuck(),
    });
  }
}

/** Lets a bot live so many days on the clock of a server of his own, and tells of each as it ends. */
export async function live(
  content: Content,
  days: number,
  seed: number,
  habits: Habits,
  ended: (day: Day, player: Player) => void = () => {},
): Promise<Day[]> {
  const folder = makeFolder();
  const clock = new Clock(new Date(2026, 4, 1, sessions[0].hour));
  const { random } = Math;
  Math.random = chance(seed);
  try {
    const game = new Game(folder, content.tables, { ver: 1, num: [...content.num] });
    // The luck of battles comes from it.
    game.settings.secret = `${seed}`;
    const life = new Life(content, game, clock, seed, habits);
    const all: Day[] = [];
    for (let day = 1; day <= days; day++) {
      all.push(life.live(day));
      ended(all[day - 1], life.player);
      await game.saves.done();
      clock.toNextDay(sessions[0].hour);
    }
    return all;
  } finally {
    Math.random = random;
    clock.stop();
    rmSync(folder, { recursive: true });
  }
}
