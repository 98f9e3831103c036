import { type BackupType, FightState, HeroToggle, ID, Period, View } from "../../../shared/battle";
import { BossDay, MovingDay } from "../../../shared/tables/chapters";
import { Entry } from "../log/entries";
import { type Battle, Signal } from "../types";
import { Hero } from "./Hero";
import { MixCycle } from "./MixCycle";
import { doMix } from "./merges";
import { BoardPeriods } from "./periods";
import { Promotion } from "./promotion";
import { Random0, Random1, Random2 } from "./refill";
import { checkMix, eachMatch, MixParam } from "./runs";

/** Milliseconds; the scene may set others. */
export const boardDefaults = {
  mixScaleTime: 300,
  mixFillDelay: 300,
  mixFillTime: 300,
  /** From the end of a fill to the next check. */
  nextCheckDelay: 500,
  tweenMoveTime: 200,
  /** A box's opening, before it offers skills. */
  boxTime: 900,
  elevateMoveTime: 800,
  elevateMoveDelay: 800,
  elevateEffectDelay: 300,
  elevateEffectInterval: 500,
};

/** What the board tells its picture. */
export interface BoardPicture {
  addHero(hero: Hero): void;
  /** Fingers may move pieces. */
  setInput(enabled: boolean): void;
  /** Changed pieces shrink away, or come back in their new form; `effect`: they have merged. */
  shrink(cells: ReadonlySet<number>, effect: boolean): void;
  grow(cells: ReadonlySet<number>): void;
  /** The piece of a cell stands at full size again, whatever was under way. */
  rest(cell: number): void;
  /** Nothing merged where two pieces have changed places. */
  missed(swapped: readonly Hero[]): void;
  /** `length`: of the longer run, at most 5; `combo`: moves that it gave. */
  merged(match: MixParam, length: number, isCoin: boolean, combo: number): void;
  combo(hero: Hero, moves: number): void;
  openBox(hero: Hero, stage: number): void;
  closeBox(): void;
  /** A kept hero leaves, then returns, on a promotion day. */
  elevate(hero: Hero, returns: boolean): void;
}

/**
 * The merge board: a move, its merges, the refill and what follows, until nothing moves any more. Who waits for that asks
 *
 * - `isBusy`: pieces are changing, from a swap to the last check. The steps of a promotion wait for it.
 * - `mustWait`: it is busy, the commander plays, or a promotion runs. Skills, helpers and promotions wait (`IdleCall`).
 * - `mouseEnabled`: no `HeroToggle` is set. Fingers wait for it.
 * - `canStartFight` and `Env.holdsFight`: the moves are spent, and the tutorial or a helper on his way holds the fight.
 *
 * Its parts know more: `cycle.isMoving` (pieces shrink, grow or come in), `periods.isWaiting` (skills wait for a fill) and
 * `promotion.isDue` (from the morning of a moving day until the new board is dealt).
 */
export class HeroCtrl {
  /** The cells, row by row from the top left. */
  readonly List: Hero[] = [];
  /** The key last shown in each cell. */
  LayoutKey: number[] = [];
  /** Cells changed since the last animation. */
  MixIndex = new Set<number>();
  /** Column -> topmost changed row, with holes. Until it is empty the board is busy. */
  MixColumn: number[] = [];
  ComboMixState = 0;
  TodayMixState = 0;
  /** The server's board, until it is dealt. */
  Random0Param: number[] | null = null;
  /** The tutorial holds the fight back. */
  canStartFight = true;
  /** Lengths of a merge's runs, across << 4 | down. */
  readonly MixCount = new Signal<number>();
  readonly cycle = new MixCycle(this);
  readonly periods = new BoardPeriods(this);
  readonly promotion = new Promotion(this);
  times = boardDefaults;
  view: BoardPicture | null = null;

  #disableDrag: HeroToggle = HeroToggle.Reset;
  readonly #idle: ((isBusy: boolean) => void)[] = [];
  /** The first board has not been dealt, or its start skills have not run. */
  #isStarting = true;
  #boxID = -1;
  /** A swap is under way. */
  #swapping: [from: Hero, to: Hero] | null = null;

  constructor(readonly battle: Battle) {}

  awake(): void {
    const { attr, grid, days, actions, env } = this.battle;
    this.times = env.tables.battleLayouts.board;
    grid.GridCount.on(() => this.updateGrid());
    attr.GlobalAttr.on((id) => {
      if (id !== ID.Column && id !== ID.Row) return;
      this.#finishSwap();
      grid.setSize(attr.Column, attr.Row);
    });
    days.NextDay.on(() => this.StartFight());
    actions.CommanderTip.on(() => this.toggle(HeroToggle.Commander));
    actions.CommanderAction.on((id) => {
      this.periods.onCommanderAction(id);
      if (id !== null) return;
      if (this.#idle.length > 0 && !this.mustWait) this.settle();
    });
    this.updateGrid();
  }

  // Cells -------------------------------------------------------------------------------------------------------------

  indexOf(column: number, row: number): number {
    return column + this.battle.grid.column * row;
  }

  Get(column: number, row: number): Hero | undefined {
    const { grid } = this.battle;
    if (column < 0 || row < 0 || column >= grid.column || row >= grid.row) return undefined;
    return this.List[this.indexOf(column, row)];
  }

  /** The board has another size: cells that still lie in it keep their pieces, new ones are filled. */
  updateGrid(): void {
    const { grid, env, data, days } = this.battle;
    this.toggle(HeroToggle.Reset);
    const old = [...this.List];
    const outside = new Map(old.map((hero) => [hero.column * 256 + hero.row, hero]));
    this.MixIndex.clear();
    this.List.length = 0;
    for (let row = 0; row < grid.row; row++)
      for (let column = 0; column < grid.column; column++) {
        const cell = this.indexOf(column, row);
        const place = column * 256 + row;
        const known = outside.get(place);
        outside.delete(place);
        const hero = known ?? new Hero(this.battle, cell, column, row);
        this.List[cell] = hero;
        if (known) known.place(cell);
        else this.view?.addHero(hero);
        if (hero.data.removed) this.MixIndex.add(cell);
      }
    for (const hero of outside.values()) hero.destroy();
    this.LayoutKey = this.List.map((hero) => hero.data.key);
    this.MixColumn = Array(grid.column).fill(0);
    if (old.length > 0) {
      if (this.MixIndex.size > 0) this.cycle.tweenMixCustom(false, false, Random2);
      else this.cycle.tweenMix();
      // Saved at the step's end: then the skill that changed the size has written its log entry.
      this.battle.save.Save();
      return;
    }
    env.curtain(() => this.cycle.tweenMixCustom(false, false, Random0));
    if (days.BossCD === MovingDay && data.state === FightState.Reset) this.#promote();
  }

  recordMix(column: number, row: number): void {
    this.MixColumn[column] = Math.min(this.MixColumn[column] ?? row, row);
    this.MixIndex.add(this.indexOf(column, row));
  }

  /** Where coins make no boxes, none may lie: nothing would ever take them away, and they have no picture. */
  get hasCoins(): boolean {
    return this.battle.info.MaxStage[0] > 0;
  }

  exchange(a: Hero, b: Hero): void {
    const { data } = a;
    a.data = b.data;
    b.data = data;
  }

  /** Raises a cell's piece and puts it back on the board. False: the piece is not `removedState`, so nothing happens. */
  upgrade(hero: Hero, removedState: boolean, addStage = 1): boolean {
    const { data } = hero;
    if (data.removed !== removedState) return false;
    data.removed = false;
    data.stage += addStage;
    this.recordMix(hero.column, hero.row);
    return true;
  }

  /**
   * Changes a piece for a skill. `stage`: above 0 so many stages more, below 0 exactly that stage. `type` below 0 keeps
   * the type. The cell and its new key join `log`.
   */
  change(hero: Hero, stage: number, type: number, log: number[]): void {
    const { data } = hero;
    if (data.removed || (type === 0 && !this.hasCoins)) return;
    const next = stage < 0 ? -stage : data.stage + stage;
    if (type >= 0) data.reset(type, next, true);
    else data.stage = next;
    log.push(hero.uid, data.key);
    // Saved at once, shown when the board is ready for it.
    this.LayoutKey[hero.uid] = data.key;
    if (this.periods.isPlaying) hero.refresh();
    this.recordMix(hero.column, hero.row);
  }

  /** Shows pieces that a skill has changed, when the board is ready for it. */
  tweenLater(): void {
    const { battle } = this;
    if (this.#boxID < 0 && !this.periods.isWaiting && this.MixIndex.size > 0) {
      // No move comes between.
      this.toggle(HeroToggle.Mix);
      battle.later(this.cycle, this.cycle.tweenMix);
    } else battle.save.Save();
  }

  /** Extra stages of five-runs are used up, one for all runs of a step. */
  spendExtraStage(): void {
    this.battle.attr.updateParam(ID.Mix5ExtNumStageRemain, 1, -1);
  }

  save(section?: BackupType): void {
    const { save, log } = this.battle;
    save.Save(section);
    log.Upload();
  }

  // Moves -------------------------------------------------------------------------------------------------------------

  /** Fingers and bots may move pieces. */
  get mouseEnabled(): boolean {
    return this.#disableDrag === HeroToggle.None;
  }

  toggle(disable: HeroToggle, enable: HeroToggle = HeroToggle.None): void {
    const before = this.mouseEnabled;
    this.#disableDrag = (this.#disableDrag | disable) & ~enable;
    if (this.mouseEnabled !== before) this.view?.setInput(this.mouseEnabled);
  }

  /** Whether two cells may change places. */
  canSwap(start: number, end: number): boolean {
    const [from, to] = [this.List[start], this.List[end]];
    if (!from || !to || !this.mouseEnabled) return false;
    const dx = Math.abs(from.column - to.column);
    const dy = Math.abs(from.row - to.row);
    return dx + dy === 1 || (dx === 1 && dy === 1 && this.battle.attr.DragSlant > 0);
  }

  /** Two neighbours change places; once they stand, the runs through both merge. */
  swap(start: number, end: number): void {
    if (!this.canSwap(start, end)) return;
    const [from, to] = [this.List[start], this.List[end]];
    const { tweenMoveTime } = this.times;
    this.toggle(HeroToggle.Mix);
    this.#swapping = [from, to];
    this.exchange(from, to);
    from.view?.tweenFrom(to.column, to.row, tweenMoveTime, 0);
    to.view?.tweenFrom(from.column, from.row, tweenMoveTime, 0);
    this.UseStep();
    this.battle.real.once(tweenMoveTime, this, this.#finishSwap);
  }

  #finishSwap(): void {
    const swapped = this.#swapping;
    if (!swapped) return;
    this.#swapping = null;
    this.battle.real.clear(this, this.#finishSwap);
    this.battle.log.Cache(Entry.Swap, swapped[0].uid, swapped[1].uid);
    this.MixColumn = [];
    this.MixIndex.clear();
    for (const hero of swapped) this.doMix(checkMix(this, hero, none, drag), true);
    if (this.MixIndex.size === 0) this.view?.missed(swapped);
    this.cycle.tweenMix();
  }

  /** Throws a piece out. */
  remove(cell: number): void {
    const hero = this.List[cell];
    if (!hero || !this.mouseEnabled) return;
    hero.data.removed = true;
    this.battle.log.Cache(Entry.Remove, cell);
    this.recordMix(hero.column, hero.row);
    this.UseStep();
    this.cycle.tweenMixCustom(true, true);
  }

  UseStep(): void {
    this.battle.attr.updateParam(ID.Step, 1, -1);
  }

  // Merges and boxes --------------------------------------------------------------------------------------------------

  doMix(match: MixParam, isDrag: boolean): void {
    doMix(this, match, isDrag);
  }

  /** Goes on after a fill: with the battle's start, with skills that wait for it, or with the next check. */
  filled(): void {
    this.cycle.isFilling = false;
    if (this.#isStarting) this.startWithSkillOption();
    else if (this.periods.isWaiting) this.periods.run();
    else this.checkMixAll();
  }

  /** Merges whatever stands together; with nothing to merge a box opens, or the board settles. */
  checkMixAll(): void {
    const changed = this.MixColumn;
    this.MixColumn = [];
    eachMatch(this, changed, (match) => this.doMix(match, false));
    if (this.MixColumn.length === 0) {
      if (this.#boxID >= 0) {
        this.MixColumn = changed;
        return;
      }
      const box = this.List.find(({ data }) => data.type === 0 && data.stage > 1 && !data.removed);
      if (box) {
        this.#openBox(box);
        return;
      }
    }
    this.cycle.tweenMix();
  }

  /** After the commander: shows what he has changed, or checks the board as it is. */
  examine(): void {
    if (this.MixIndex.size > 0) this.cycle.tweenMix();
    else {
      this.cycle.tweenEndNow();
      this.checkMixAll();
    }
  }

  #openBox(box: Hero): void {
    box.data.removed = true;
    this.recordMix(box.column, box.row);
    this.#boxID = box.uid;
    this.view?.openBox(box, box.data.stage);
    this.save();
    this.battle.real.once(this.times.boxTime, this, this.#boxOpened);
  }

  #boxOpened(): void {
    if (this.#boxID >= 0 && !this.battle.offers.Open(this.#boxID, () => this.openBoxEnd())) this.openBoxEnd();
  }

  openBoxEnd(): void {
    this.#boxID = -1;
    this.view?.closeBox();
    this.battle.later(this.cycle, this.cycle.tweenMix);
  }

  /** Ends the cycle, when nothing moves any more: an idle call runs, or fingers are free, or the fight begins. */
  settle(): void {
    const { data, actions, attr, days, env } = this.battle;
    const { isDue } = this.promotion;
    const free = HeroToggle.Mix | (isDue ? HeroToggle.None : HeroToggle.Reset);
    this.ComboMixState = 0;
    this.save();
    if (!isDue && data.state === FightState.Reset) data.state = FightState.Free;
    const call = this.#isCommanderPlaying ? undefined : this.#idle.shift();
    if (call) {
      this.toggle(HeroToggle.None, free);
      call(true);
      this.battle.later(this, this.#settleAgain);
      return;
    }
    if (isDue) return;
    if (actions.CommanderSkill.length > 0) this.periods.examineLater();
    else if (attr.Step > 0 || this.#idle.length > 0) this.toggle(HeroToggle.None, free);
    else if (this.canStartFight && !env.holdsFight?.()) {
      this.Random0Param = null;
      days.Fighting = true;
      this.toggle(HeroToggle.Fight, free);
    }
  }

  /** An idle call may have moved nothing: then the next one runs, or, without moves left, the fight begins. */
  #settleAgain(): void {
    const isFree = (this.#disableDrag & ~HeroToggle.Reset) === HeroToggle.None;
    const isOver = this.#idle.length > 0 || this.battle.attr.Step <= 0;
    if (isFree && !this.mustWait && isOver) this.cycle.tweenMix();
  }

  get isBusy(): boolean {
    return this.MixColumn.length > 0 || this.isSwapping;
  }

  /** A move is spent, and the log does not tell of it yet. */
  get isSwapping(): boolean {
    return this.#swapping !== null;
  }

  /**
   * Calls come after all that he has planned: so the log tells the same whenever they were made. What is asked for while a
   * fight is prepared does not wait for him.
   */
  get #isCommanderPlaying(): boolean {
    const { actions, days } = this.battle;
    return !actions.isCommanderIdle && !days.Fighting;
  }

  /** Pieces change or may do so soon, or the old board leaves. */
  get mustWait(): boolean {
    return this.isBusy || this.#isCommanderPlaying || this.promotion.isRunning;
  }

  /** Runs a call as soon as the board rests; `isBusy` tells it whether it had to wait. */
  IdleCall(call: (isBusy: boolean) => void, mustWait = this.mustWait): void {
    if (mustWait) this.#idle.push(call);
    else call(false);
  }

  // Days --------------------------------------------------------------------------------------------------------------

  /** After the first deal: the start's choice of skills, if there is one, then the skills that start a battle. */
  startWithSkillOption(): void {
    const { attr, offers, actions, periods } = this.battle;
    const closed = () => {
      attr.updateParam(ID.StartWithSkillOption, 0, 0);
      if (this.MixIndex.size > 0) this.battle.later(this.cycle, this.cycle.tweenMix);
      else this.startWithSkillOption();
    };
    if (attr.StartWithSkillOption > 0 && offers.Open(-3, closed)) return;
    this.#isStarting = false;
    // A battle that goes on in the morning: the commander is at work, and the board looks at itself as on any other day.
    if (actions.isCommanderIdle || periods.has(Period.P_Start)) this.periods.ask(Period.P_Start, false);
    else this.checkMixAll();
  }

  /** Opens a day; also the tutorial's word that the fight may begin. */
  StartFight(): void {
    const { days, env } = this.battle;
    this.ComboMixState = this.TodayMixState = 0;
    this.save();
    // An award of the evening may still be changing pieces: then the board frees itself when they rest.
    this.toggle(HeroToggle.None, HeroToggle.Fight | (this.isBusy ? HeroToggle.None : HeroToggle.Mix));
    if (days.BossCD === MovingDay) {
      this.toggle(HeroToggle.Reset);
      this.promotion.isDue = true;
      env.open(View.CelebrateAnim, () => this.#promote());
    }
    // The board is checked when the day's skills have run.
    if (days.BossCD === BossDay && this.periods.ask(Period.P_BossDay, false)) return;
    if (this.mouseEnabled) this.IdleCall(() => this.checkMixAll());
  }

  /** Starts a promotion as soon as the board rests: skills of the evening before or of the morning may still be at work. */
  #promote(): void {
    this.promotion.isDue = true;
    this.IdleCall(() => this.promotion.start());
  }

  onMixSkill(id: number): void {
    this.IdleCall((isBusy) => this.periods.useMixSkill(id, isBusy));
  }

  /** Deals the board anew around the heroes that a promotion has kept. */
  dealAround(kept: number): void {
    this.promotion.isDue = this.promotion.isRunning = false;
    // What the old board may still have been doing is no part of the new one's cascades.
    this.ComboMixState = 0;
    this.MixColumn = Array(this.battle.grid.column).fill(0);
    for (const hero of this.List.slice(kept)) {
      hero.data.removed = true;
      this.MixIndex.add(hero.uid);
    }
    this.periods.ask(Period.P_Elevate, true);
    const isWhole = (this.Random0Param?.length ?? 0) >= this.List.length;
    if (!isWhole) this.Random0Param = null;
    this.cycle.tweenMixCustom(false, false, isWhole ? Random0 : Random1);
  }
}

const none: ReadonlySet<number> = new Set();
const drag = new MixParam();
