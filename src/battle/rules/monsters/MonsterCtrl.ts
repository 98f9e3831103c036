import { Period } from "../../../shared/battle";
import { Clip } from "../../../shared/clip";
import { type Battle, Signal } from "../types";
import { Monster } from "./Monster";
import { entrances, keep, type Places, pickPlaces, reachable, scatter } from "./positions";

/** Bugs that come in one a frame, from the last place to the first. */
interface Batch {
  monster: number;
  places: number[];
  summoned: boolean;
}

interface Cell {
  column: number;
  row: number;
}

/** Numbers of a wave in the day's list: monster, count, position set, delay in seconds. */
const Wave = 4;

/** The waves of a day and the bugs that are on their way. */
export class MonsterCtrl {
  /** In the order in which they came. */
  readonly List: Monster[] = [];
  /** By uid. */
  readonly Monster_Entrance = new Signal<number>();
  readonly MonsterKill = new Signal<Monster>();
  /** By uid: the monster is back in its pool already. */
  readonly MonsterDie = new Signal<number>();
  /** Top of the wall: a bug whose lower edge falls below it has arrived. Without a wall only the paths' ends count. */
  wallY = Number.NEGATIVE_INFINITY;
  readonly #byUid = new Map<number, Monster>();
  readonly #pool: Monster[] = [];
  readonly #paths = new Map<number, Clip>();
  #lastUid = 0;
  #running = false;
  /** The day's list while waves are to come. */
  #waves: readonly number[] | null = null;
  #next = 0;
  #queue: Batch[] = [];
  #summons = 0;
  /** Cells of those who will yet summon, by uid: where they stood when they called, or where they were beaten. */
  readonly #callers = new Map<number, Cell>();
  #offsetX = 0;
  #reachable: ((column: number) => boolean) | null = null;

  constructor(readonly battle: Battle) {}

  Get(uid: number): Monster | undefined {
    return this.#byUid.get(uid);
  }

  /** The fight begins. */
  start(): void {
    const { battle } = this;
    const { speed, grid, data } = battle;
    this.#running = true;
    this.#waves = battle.play.ChapterCfg[data.day]?.monster ?? [];
    this.#next = 0;
    this.#offsetX = grid.column & 1 ? grid.size >> 1 : 0;
    this.#reachable = this.#isEasy() ? reachable(this.#fightingColumns(), grid.column) : null;
    // By then the pace is known.
    speed.frameOnce(1, this, this.#waitForWave);
  }

  #isEasy(): boolean {
    const { data, env } = this.battle;
    const { easyPos } = env.tables.monsterBaseCnf;
    return data.chapter <= Math.trunc(easyPos / 100) && data.day <= easyPos % 100;
  }

  #fightingColumns(): Set<number> {
    return new Set(this.battle.attacks.FightHero.map((hero) => hero.column));
  }

  readonly #waitForWave = (): void => {
    const { speed, scene } = this.battle;
    speed.once(scene.fightMonsterDelay * speed.scale - speed.delta, this, this.addGroup);
  };

  /** The next wave, and those that come with it. */
  addGroup(): void {
    const list = this.#waves;
    if (!list) return;
    for (;;) {
      const at = this.#next;
      this.#next += Wave;
      if (list[at]) this.#addWave(list[at], list[at + 1], list[at + 2]);
      if (!list[this.#next]) break;
      const delay = list[at + 3] * 1000;
      if (delay > 0) {
        this.battle.speed.once(delay, this, this.addGroup);
        return;
      }
    }
    this.#waves = null;
    this.checkFightEnd();
  }

  #addWave(id: number, count: number, set: number): void {
    const { random } = this.battle;
    const { tables } = this.battle.env;
    const row = tables.monsterCnf[id];
    if (!row) {
      console.error(`找不到怪物配置 ${id}`);
      return;
    }
    const places = entrances(row, set, tables.monsterBaseCnf);
    this.addToPosMap(
      id,
      (this.#reachable && this.#easyPlaces(places, count, this.#reachable)) ??
        pickPlaces(places, count, random),
    );
  }

  #easyPlaces(places: Places, count: number, allowed: (column: number) => boolean): number[] | null {
    const { random } = this.battle;
    const { tables } = this.battle.env;
    let near = keep(places, allowed);
    if (near.length === 0) near = keep(tables.monsterBaseCnf.entrancePos, allowed);
    return near.length === 0 ? null : scatter(near, count, random);
  }

  addToPosMap(monster: number, places: number[], summoned = false): void {
    if (places.length === 0) return;
    this.#queue.push({ monster, places, summoned });
    if (this.#queue.length === 1) this.battle.speed.frameLoop(1, this, this.addMonster);
  }

  /** Every frame while somebody waits: the next bug of each batch. Batches that these call come in the next frame. */
  addMonster(): void {
    const queue = this.#queue;
    const waiting = queue.length;
    for (let i = 0; i < waiting; i++) {
      const { monster, places, summoned } = queue[i];
      const row = places.pop()!;
      const column = places.pop()!;
      try {
        this.#enterOne(monster, column, row, summoned);
      } catch (error) {
        console.error("Monster", monster, error instanceof Error ? error.stack : error);
      }
      // An end of the fight empties the queue.
      if (this.#queue !== queue) return;
    }
    let kept = 0;
    for (const batch of queue) if (batch.places.length > 0) queue[kept++] = batch;
    queue.length = kept;
    if (kept > 0) return;
    this.battle.speed.clear(this, this.addMonster);
    this.checkFightEnd();
  }

  #enterOne(id: number, column: number, row: number, summoned: boolean): void {
    const { battle } = this;
    const monster = this.#pool.pop() ?? new Monster(battle);
    monster.reset(++this.#lastUid, id, column, row, this.#offsetX, battle.grid.floorY, summoned);
    monster.setPath(this.preparePath(monster.config.path));
    this.List.push(monster);
    battle.speed.frameLoop(1, monster, monster.onFrame);
    const context = battle.periods.Make(null, monster);
    const { ai } = monster.config;
    if (ai) battle.actions.Execute(ai, context);
    battle.periods.Execute(context, monster.isBoss ? Period.P_CreateBoss : Period.P_CreateElf);
    context.recycle();
  }

  /** Makes a bug known by its uid. It joins `List` when it is complete. */
  enter(monster: Monster): void {
    this.#byUid.set(monster.uid, monster);
  }

  killed(monster: Monster): void {
    if (this.#callers.has(monster.uid)) this.#callers.set(monster.uid, this.getGridXY(monster.x, monster.y));
    this.MonsterKill.send(monster);
  }

  /** The bug leaves, whatever the reason. */
  remove(monster: Monster): void {
    const { uid } = monster;
    if (!this.#byUid.delete(uid)) return;
    const at = this.List.indexOf(monster);
    if (at >= 0) this.List.splice(at, 1);
    this.battle.speed.clear(monster, monster.onFrame);
    monster.clear();
    this.#pool.push(monster);
    this.MonsterDie.send(uid);
    if (this.#running && !this.#waves) this.checkFightEnd();
  }

  /** Null: there is none, and the bug stays where it came in. */
  preparePath(path?: number): Clip | null {
    const id = path || 1;
    const known = this.#paths.get(id);
    const data = this.battle.env.tables.battleLayouts.paths[id];
    if (known || !data) return known ?? null;
    const clip = new Clip(data);
    this.#paths.set(id, clip);
    return clip;
  }

  /** Signed column and row of a place in the board's cells. */
  getGridXY(x: number, y: number): Cell {
    const { size, floorY } = this.battle.grid;
    return {
      column: Math.trunc((x - this.#offsetX) / size + (x < 0 ? -1 : 1)),
      row: Math.trunc((y - floorY) / size + 32) - 32,
    };
  }

  /**
   * Bugs come in around the one that calls them, `delay` seconds later. `offset`: (column, row) steps from its cell; at
   * most one bug at each.
   */
  addCalling(
    ownerID: number,
    monsterID: number,
    count: number,
    offset: readonly number[],
    delay: number,
    ownerX: number,
    ownerY: number,
  ): void {
    if (!this.battle.env.tables.monsterCnf[monsterID]) {
      console.error(`找不到召唤怪配置 ${monsterID}`);
      return;
    }
    if (delay <= 0) {
      this.#call(ownerID, monsterID, count, offset);
      return;
    }
    this.#callers.set(ownerID, this.getGridXY(ownerX, ownerY));
    this.#summons++;
    this.battle.speed.once(delay * 1000, this, this.#callLater, [ownerID, monsterID, count, offset], false);
  }

  readonly #callLater = (owner: number, monster: number, count: number, offset: readonly number[]): void => {
    this.#summons--;
    this.#call(owner, monster, count, offset);
    // The call may have found no place for any bug.
    this.checkFightEnd();
  };

  #call(owner: number, monster: number, count: number, offset: readonly number[]): void {
    const caller = this.Get(owner);
    const cell = caller ? this.getGridXY(caller.x, caller.y) : this.#callers.get(owner);
    if (!cell) return;
    const right = cell.column > 0;
    const places: number[] = [];
    for (let i = 0; i + 1 < offset.length; i += 2) {
      let column = cell.column + offset[i];
      // There is no column 0: who crosses the middle line goes one further.
      if (column === 0 || column > 0 !== right) column += right ? -1 : 1;
      places.push(column, cell.row + offset[i + 1]);
    }
    this.addToPosMap(monster, pickPlaces(places, count, this.battle.random), true);
  }

  /** Runs the skill of a bug's trigger after a delay, unless the bug has left by then. */
  executeLater(skill: number, uid: number, delay: number): void {
    this.battle.speed.once(delay, this, this.OnDelay, [skill, uid], false);
  }

  OnDelay(skill: number, uid: number): void {
    const monster = this.Get(uid);
    if (!monster) return;
    const context = this.battle.periods.Make(null, monster);
    this.battle.actions.Execute(skill, context);
    context.recycle();
  }

  /** No bug comes after those that are there. */
  get #isOver(): boolean {
    return this.#running && !this.#waves && this.#summons === 0 && this.#queue.length === 0;
  }

  isLast(monster: Monster): boolean {
    return this.#isOver && this.List.length === 1 && this.List[0] === monster;
  }

  checkFightEnd(): void {
    const { attr, real, scene } = this.battle;
    if (this.#isOver && this.List.length === 0 && attr.HP > 0)
      real.once(scene.fightEndDelay, this, this.#end);
  }

  readonly #end = (): void => this.battle.days.DelayEndFight();

  /** No bug comes in any more. `clear`: all that are there leave at once, and the fight ends. */
  end(clear: boolean): void {
    const { speed } = this.battle;
    speed.clear(this, this.#waitForWave);
    speed.clear(this, this.addGroup);
    speed.clear(this, this.addMonster);
    speed.clear(this, this.#callLater);
    this.#waves = null;
    this.#summons = 0;
    this.#callers.clear();
    this.#queue = [];
    if (!clear) return;
    for (let i = this.List.length - 1; i >= 0; i--) {
      const monster = this.List[i];
      monster.view?.leave("cleared");
      this.remove(monster);
    }
    this.checkFightEnd();
  }

  /** The fight is over. */
  stop(): void {
    this.#running = false;
    this.battle.speed.clear(this, this.OnDelay);
    this.end(false);
    for (let i = this.List.length - 1; i >= 0; i--) this.remove(this.List[i]);
  }
}
