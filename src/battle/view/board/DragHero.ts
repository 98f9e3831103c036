import { EventSystem, GameEvent } from "../../../base";
import {
  Component,
  Events,
  engineTimer,
  type Point,
  type PointerEvent2D,
  registerScript,
  stage,
} from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import { Hero } from "../../rules/board/Hero";
import type { HeroCtrl } from "../../rules/board/HeroCtrl";
import type { HeroView } from "./HeroView";
import { LeavingSign } from "./LeavingSign";
import { Selection } from "./Selection";
import { BoardSound } from "./sounds";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    DragHero: [code: HeroOperate];
  }
}

type Aim = Hero | "back" | "out";

/**
 * A press on a board that still moves. It counts as soon as the board is free, if the same pieces stand there then: a
 * quick hand loses no swipe.
 */
interface EarlyPress {
  readonly hero: Hero;
  readonly key: number;
  readonly press: Point;
  readonly finger: number;
  /** Where the piece is to go, and what stood there. */
  target: Hero | null;
  targetKey: number;
  /** Milliseconds since then. */
  time: number;
}

/** No swipe is made later than that: the player has forgotten it. */
const patience = 1500;

const none = -1;
/** How far a neighbour moves towards the place that it would take. */
const makesRoom = 0.22;
/** What is left of a piece that goes as soon as the finger lets go. */
const leastSize = 0.45;

/** Reads what a finger does on the board, and tells it as `DragHero`. */
export class DragHero extends Component {
  /** The tutorial's: true refuses a swap. The press counts from the board's middle. */
  static CheckGuide: ((columns: number, rows: number, x: number, y: number) => boolean) | null = null;

  /** The pressed cell, and the one that it changes places with. */
  startIndex = none;
  endIndex = none;
  /** A shorter way is no move; a piece follows a finger no further than the longer one. */
  minDistance = 50;
  maxDistance = 150;
  /** Passes of the light around a tapped piece. */
  selectRepeat = 3;
  #selection!: Selection;
  #yielding: HeroView | null = null;
  #moved = false;
  /** Who holds the piece. What other fingers do meanwhile is not for it, nor what happens on its way back. */
  #finger: number | null = null;
  #press: Point = { x: 0, y: 0 };
  #early: EarlyPress | null = null;
  #pull = 0;

  /** How far the piece is on its way out of the board: whoever lets go from 1 on loses it. */
  get pull(): number {
    return this.#pull;
  }

  get moved(): boolean {
    return this.#moved;
  }

  private get board(): HeroCtrl {
    return GameCtrl.battle.board;
  }

  private view(cell: number): HeroView | undefined {
    return this.board.List[cell]?.view as HeroView | undefined;
  }

  override onAwake(): void {
    this.#selection = new Selection(this.selectRepeat);
    this.owner.on(Events.Down, this, this.onMouseDown);
    stage.on(Events.Move, this, this.onMouseMove);
    stage.on(Events.Up, this, this.onMouseUp);
    stage.on(Events.Leave, this, this.onMouseUp);
  }

  override onDestroy(): void {
    stage.offOwner(this);
    this.#selection?.destroy();
  }

  /** All pieces like this one shine; nobody: none does. */
  select(hero: Hero | null): void {
    this.#selection.select(hero);
  }

  /** From the board's upper left corner, y down. */
  #onBoard({ stageX, stageY }: PointerEvent2D): Point {
    const { width, height } = GameCtrl.battle.grid;
    const { x, y } = this.owner.globalToLocal({ x: stageX, y: stageY });
    return { x: x + width / 2, y: height / 2 - y };
  }

  onMouseDown(event: PointerEvent2D): void {
    const { size } = GameCtrl.battle.grid;
    const press = this.#onBoard(event);
    const hero = this.board.Get(Math.floor(press.x / size), Math.floor(press.y / size));
    if (!hero) return;
    if (this.board.mouseEnabled) this.#grasp(hero, press, event.touchId);
    else this.#waitWith(hero, press, event.touchId);
  }

  #grasp(hero: Hero, press: Point, finger: number): void {
    if (this.startIndex !== none) {
      console.warn("DragHero", this.startIndex, this.endIndex, hero.uid);
      this.#flyHome(this.view(this.startIndex)!);
      this.onDragEnd();
    }
    this.startIndex = this.endIndex = hero.uid;
    this.#finger = finger;
    this.#press = press;
    this.#moved = false;
    this.select(null);
    const view = this.view(hero.uid)!;
    view.motion.touch();
    view.move();
    SoundMgr.PlaySound(BoardSound.Lift);
    if (!DragHero.CheckGuide) this.#tell(HeroOperate.SELECT);
  }

  // On a board that still moves

  #waitWith(hero: Hero, press: Point, finger: number): void {
    const { days, attr } = GameCtrl.battle;
    if (DragHero.CheckGuide || this.#early || days.Fighting || attr.Step <= 0 || hero.data.removed) return;
    this.#early = { hero, key: hero.data.key, press, finger, target: null, targetKey: 0, time: 0 };
  }

  /** The piece rises: the swipe is known, and waits. */
  #aimEarly(early: EarlyPress, event: PointerEvent2D): void {
    const { x, y } = this.#onBoard(event);
    const aim = this.#aim(early.hero, { x: x - early.press.x, y: y - early.press.y });
    if (!(aim instanceof Hero) || aim.data.removed) return;
    early.target = aim;
    early.targetKey = aim.data.key;
    this.view(early.hero.uid)?.motion.touch();
    this.view(early.hero.uid)?.move();
  }

  override onUpdate(): void {
    const early = this.#early;
    if (!early) return;
    const { board } = this;
    early.time += early.target ? engineTimer.delta : 0;
    if (!board.mouseEnabled && early.time < patience) return;
    this.#early = null;
    const { hero, target, press, finger } = early;
    const view = this.view(hero.uid);
    if (view?.hero !== hero) return;
    const isSame = hero.data.key === early.key && (!target || target.data.key === early.targetKey);
    if (!board.mouseEnabled || !isSame) {
      if (target) this.#shakeHead(view);
      return;
    }
    this.#grasp(hero, press, finger);
    if (!target) return;
    // The swipe is over, whatever the finger still does.
    this.#finger = null;
    this.#moved = true;
    this.#tell(HeroOperate.START);
    this.#exchange(view, target);
  }

  #shakeHead(view: HeroView): void {
    view.motion.release(true);
    view.move();
    SoundMgr.PlaySound(BoardSound.Refuse);
  }

  // Under a finger

  onMouseMove(event: PointerEvent2D): void {
    const early = this.#early;
    if (early && !early.target && event.touchId === early.finger) this.#aimEarly(early, event);
    const view = this.view(this.startIndex);
    if (!view || event.touchId !== this.#finger) return;
    const way = this.#way(event);
    const length = Math.hypot(way.x, way.y);
    if (!this.#moved) {
      if (length ** 2 < 2) return;
      this.#moved = true;
      view.setHeld(true);
      this.#tell(HeroOperate.START);
    }
    this.#pull = this.#heading(view.hero, way) === "out" ? length / this.minDistance : 0;
    this.#carry(view, way, Math.min(1, this.maxDistance / length), Math.min(1, this.#pull));
    // The tutorial alone knows which swaps it will allow.
    if (!DragHero.CheckGuide) this.#preview(view, this.#aim(view.hero, way));
  }

  /** The piece goes with the finger; one that is pulled out of the board shrinks towards the bin. */
  #carry(view: HeroView, way: Point, shorter: number, pull: number): void {
    const { hero, motion } = view;
    const bin = LeavingSign.placeOf(hero);
    const free = shorter * (1 - pull / 2);
    motion.hold(way.x * free + ((bin.x - hero.x) * pull) / 2, -way.y * free + ((bin.y - hero.y) * pull) / 2);
    motion.dwindle(1 - (1 - leastSize) * pull);
    view.move();
  }

  /** From where the finger pressed; y down. */
  #way(event: PointerEvent2D): Point {
    const { x, y } = this.#onBoard(event);
    return { x: x - this.#press.x, y: y - this.#press.y };
  }

  /** Where a piece would go that is let go now: to another cell, "out" of the board, or "back". */
  #aim(hero: Hero, way: Point): Aim {
    return Math.hypot(way.x, way.y) < this.minDistance ? "back" : this.#heading(hero, way);
  }

  /** Where it goes if the finger goes on like this. */
  #heading({ column, row }: Hero, way: Point): Aim {
    const { attr, grid } = GameCtrl.battle;
    const length = Math.hypot(way.x, way.y) || 1;
    // Halves go towards plus infinity: 30 to 60 degrees count as slantwise.
    const [x, y] = [Math.round(way.x / length), Math.round(way.y / length)];
    if (column + x < 0 || column + x >= grid.column || row + y < 0) return "out";
    if (x !== 0 && y !== 0 && attr.DragSlant === 0) return "back";
    return this.board.Get(column + x, row + y) ?? "back";
  }

  /** The neighbour makes room. */
  #preview(view: HeroView, aim: Aim): void {
    const neighbour = aim instanceof Hero ? aim : null;
    if (neighbour?.uid === this.#yielding?.hero.uid) return;
    this.#yieldBack();
    if (!neighbour) return;
    this.#yielding = neighbour.view as HeroView;
    const { hero } = view;
    this.#yielding.motion.glide((hero.x - neighbour.x) * makesRoom, (hero.y - neighbour.y) * makesRoom);
    this.#yielding.move();
  }

  #yieldBack(): void {
    this.#yielding?.motion.glide(0, 0);
    this.#yielding?.move();
    this.#yielding = null;
  }

  onMouseUp(event: PointerEvent2D): void {
    if (event.type === Events.Up) this.select(null);
    if (this.#early?.finger === event.touchId && !this.#early.target) this.#early = null;
    const view = this.view(this.startIndex);
    if (!view || event.touchId !== this.#finger) return;
    this.#finger = null;
    this.#pull = 0;
    const { hero } = view;
    if (!this.#moved) {
      view.motion.release(false);
      view.move();
      if (!hero.data.isMax) this.select(hero);
      this.#tell(HeroOperate.INVALID);
      this.startIndex = this.endIndex = none;
      return;
    }
    const aim = this.board.mouseEnabled ? this.#aim(hero, this.#way(event)) : "back";
    if (aim === "out") this.#throwOut(view);
    else if (aim === "back" || this.#refuses(hero, aim)) this.#goBack(view);
    else this.#exchange(view, aim);
  }

  #refuses(from: Hero, to: Hero): boolean {
    const { grid } = GameCtrl.battle;
    const fromMiddle = (at: number, size: number) => Math.trunc(at - size / 2);
    const { x, y } = this.#press;
    const [columns, rows] = [to.column - from.column, to.row - from.row];
    return (
      DragHero.CheckGuide?.(columns, rows, fromMiddle(x, grid.width), fromMiddle(y, grid.height)) ?? false
    );
  }

  #throwOut(view: HeroView): void {
    this.#yieldBack();
    view.setHeld(false);
    view.motion.release(false);
    this.endIndex = none;
    this.#tell(HeroOperate.REMOVE);
    this.#moved = false;
    this.startIndex = none;
  }

  #goBack(view: HeroView): void {
    view.motion.release(true);
    this.#flyHome(view);
    SoundMgr.PlaySound(BoardSound.Refuse);
    this.#tell(HeroOperate.INVALID);
    this.#endLater();
  }

  #flyHome(view: HeroView): void {
    const { motion } = view;
    const { tweenMoveTime } = this.board.times;
    this.#yieldBack();
    this.#pull = 0;
    motion.comeFrom(motion.x, motion.y, tweenMoveTime, 0, 0.4);
    motion.recover(tweenMoveTime);
    view.move();
  }

  /** The piece flies on from where the finger left it; its neighbour comes the other way. */
  #exchange(view: HeroView, target: Hero): void {
    const there = target.view as HeroView;
    const [dx, dy] = [target.x - view.hero.x, target.y - view.hero.y];
    const [held, aside] = [view.motion, there.motion].map(({ x, y }) => ({ x, y }));
    this.#yielding = null;
    this.endIndex = target.uid;
    this.#endLater();
    const { tweenMoveTime } = this.board.times;
    view.setHeld(false);
    view.motion.release(false);
    // The finger may have come back from beyond the edge.
    view.motion.recover(tweenMoveTime);
    this.#tell(HeroOperate.EXCHANGE);
    there.motion.comeFrom(held!.x - dx, held!.y - dy, tweenMoveTime);
    view.motion.comeFrom(aside!.x + dx, aside!.y + dy, tweenMoveTime);
  }

  #endLater(): void {
    GameCtrl.battle.real.once(this.board.times.tweenMoveTime, this, this.onDragEnd);
  }

  onDragEnd(): void {
    GameCtrl.battle.real.clear(this, this.onDragEnd);
    const view = this.view(this.startIndex);
    view?.setHeld(false);
    view?.motion.release(false);
    this.#finger = null;
    if (this.#moved) this.#tell(HeroOperate.END);
    this.#moved = false;
    this.startIndex = this.endIndex = none;
  }

  #tell(code: HeroOperate): void {
    EventSystem.DispatchEvent(GameEvent.DragHero, code);
  }
}

registerScript("DragHero", DragHero);
