import { EventSystem, GameEvent } from "../../../base";
import { Component, Events, type Point, type PointerEvent2D, registerScript, stage } from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import type { Hero } from "../../rules/board/Hero";
import type { HeroCtrl } from "../../rules/board/HeroCtrl";
import type { HeroView } from "./HeroView";
import { Selection } from "./Selection";
import { BoardSound } from "./sounds";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    DragHero: [code: HeroOperate];
  }
}

/** Steps to a neighbouring cell; y down. */
interface Step {
  x: number;
  y: number;
}

const none = -1;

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
  #moved = false;
  #press: Point = { x: 0, y: 0 };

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
    stage.on(Events.Up, this, this.onMouseUp);
    stage.on(Events.Leave, this, this.onMouseUp);
  }

  override onDestroy(): void {
    stage.off(Events.Up, this, this.onMouseUp);
    stage.off(Events.Leave, this, this.onMouseUp);
    stage.off(Events.Move, this, this.onMouseMove);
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
    if (!this.board.mouseEnabled) return;
    const { size } = GameCtrl.battle.grid;
    const press = this.#onBoard(event);
    const hero = this.board.Get(Math.floor(press.x / size), Math.floor(press.y / size));
    if (!hero) return;
    if (this.startIndex !== none) {
      console.warn("DragHero", this.startIndex, this.endIndex, hero.uid);
      this.onDragEnd();
    }
    this.startIndex = this.endIndex = hero.uid;
    this.#press = press;
    this.#moved = false;
    stage.on(Events.Move, this, this.onMouseMove);
    this.select(null);
    const view = this.view(hero.uid)!;
    view.motion.touch();
    view.move();
    SoundMgr.PlaySound(BoardSound.Lift);
    if (!DragHero.CheckGuide) this.#tell(HeroOperate.SELECT);
  }

  onMouseMove(event: PointerEvent2D): void {
    const view = this.view(this.startIndex);
    if (!view) return;
    const way = this.#way(event);
    const length = Math.hypot(way.x, way.y);
    if (!this.#moved) {
      if (length ** 2 < 2) return;
      this.#moved = true;
      view.setHeld(true);
      this.#tell(HeroOperate.START);
    }
    const shorter = Math.min(1, this.maxDistance / length);
    view.motion.hold(way.x * shorter, -way.y * shorter);
    view.move();
  }

  #way(event: PointerEvent2D): Point {
    const { x, y } = this.#onBoard(event);
    return { x: x - this.#press.x, y: y - this.#press.y };
  }

  onMouseUp(event: PointerEvent2D): void {
    stage.off(Events.Move, this, this.onMouseMove);
    if (event.type === Events.Up) this.select(null);
    const view = this.view(this.startIndex);
    if (!view) return;
    if (!this.#moved) {
      view.motion.release(false);
      view.move();
      if (!view.hero.data.isMax) this.select(view.hero);
      this.#tell(HeroOperate.INVALID);
      this.startIndex = this.endIndex = none;
      return;
    }
    if (!this.board.mouseEnabled) {
      this.#goBack(view);
      return;
    }
    const way = this.#way(event);
    const length = Math.hypot(way.x, way.y);
    // Halves go towards plus infinity: 30 to 60 degrees count as diagonal.
    const step =
      length < this.minDistance
        ? { x: 0, y: 0 }
        : { x: Math.round(way.x / length), y: Math.round(way.y / length) };
    const { hero } = view;
    const { column: columns, row: rows } = GameCtrl.battle.grid;
    const [column, row] = [hero.column + step.x, hero.row + step.y];
    if (column < 0 || row < 0 || column >= columns) {
      this.#throwOut(view);
      return;
    }
    if (this.#refuses(step) || row >= rows) this.#goBack(view);
    else this.#exchange(view, column, row, step);
  }

  #refuses({ x, y }: Step): boolean {
    const { attr, grid } = GameCtrl.battle;
    if ((x === 0 && y === 0) || (x !== 0 && y !== 0 && attr.DragSlant === 0)) return true;
    const fromMiddle = (at: number, size: number) => Math.trunc(at - size / 2);
    const { x: pressX, y: pressY } = this.#press;
    return (
      DragHero.CheckGuide?.(x, y, fromMiddle(pressX, grid.width), fromMiddle(pressY, grid.height)) ?? false
    );
  }

  #throwOut(view: HeroView): void {
    view.setHeld(false);
    view.motion.release(false);
    this.endIndex = none;
    this.#tell(HeroOperate.REMOVE);
    this.#moved = false;
    this.startIndex = none;
  }

  #goBack(view: HeroView): void {
    const { motion } = view;
    motion.release(true);
    SoundMgr.PlaySound(BoardSound.Refuse);
    motion.comeFrom(motion.x, motion.y, this.board.times.tweenMoveTime, 0, 0.4);
    view.move();
    this.#tell(HeroOperate.INVALID);
    this.#endLater();
  }

  /** The piece flies on from where the finger left it; its neighbour comes the other way. */
  #exchange(view: HeroView, column: number, row: number, step: Step): void {
    const { size } = GameCtrl.battle.grid;
    const { x, y } = view.motion;
    const target = this.board.Get(column, row)!;
    this.endIndex = target.uid;
    this.#endLater();
    view.setHeld(false);
    view.motion.release(false);
    this.#tell(HeroOperate.EXCHANGE);
    const there = this.view(target.uid)!;
    there.motion.comeFrom(x - step.x * size, y + step.y * size, this.board.times.tweenMoveTime);
    there.move();
  }

  #endLater(): void {
    GameCtrl.battle.real.once(this.board.times.tweenMoveTime, this, this.onDragEnd);
  }

  onDragEnd(): void {
    GameCtrl.battle.real.clear(this, this.onDragEnd);
    this.view(this.startIndex)?.setHeld(false);
    if (this.#moved) this.#tell(HeroOperate.END);
    this.#moved = false;
    this.startIndex = this.endIndex = none;
  }

  #tell(code: HeroOperate): void {
    EventSystem.DispatchEvent(GameEvent.DragHero, code);
  }
}

registerScript("DragHero", DragHero);
