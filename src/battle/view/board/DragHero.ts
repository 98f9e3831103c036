import { EventSystem, GameEvent } from "../../../base";
import { Component, Events, type Point, type PointerEvent2D, registerScript, stage } from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import { Hero } from "../../rules/board/Hero";
import type { HeroCtrl } from "../../rules/board/HeroCtrl";
import type { HeroView } from "./HeroView";
import { Selection } from "./Selection";
import { BoardSound } from "./sounds";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    DragHero: [code: HeroOperate];
  }
}

type Aim = Hero | "back" | "out";

const none = -1;
/** How far a neighbour moves towards the place that it would take. */
const makesRoom = 0.22;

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
    if (!this.board.mouseEnabled) return;
    const { size } = GameCtrl.battle.grid;
    const press = this.#onBoard(event);
    const hero = this.board.Get(Math.floor(press.x / size), Math.floor(press.y / size));
    if (!hero) return;
    if (this.startIndex !== none) {
      console.warn("DragHero", this.startIndex, this.endIndex, hero.uid);
      this.#flyHome(this.view(this.startIndex)!);
      this.onDragEnd();
    }
    this.startIndex = this.endIndex = hero.uid;
    this.#finger = event.touchId;
    this.#press = press;
    this.#moved = false;
    this.select(null);
    const view = this.view(hero.uid)!;
    view.motion.touch();
    view.move();
    SoundMgr.PlaySound(BoardSound.Lift);
    if (!DragHero.CheckGuide) this.#tell(HeroOperate.SELECT);
  }

  onMouseMove(event: PointerEvent2D): void {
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
    const shorter = Math.min(1, this.maxDistance / length);
    view.motion.hold(way.x * shorter, -way.y * shorter);
    view.move();
    // The tutorial alone knows what it will allow.
    if (!DragHero.CheckGuide) this.#preview(view, this.#aim(view.hero, way));
  }

  /** From where the finger pressed; y down. */
  #way(event: PointerEvent2D): Point {
    const { x, y } = this.#onBoard(event);
    return { x: x - this.#press.x, y: y - this.#press.y };
  }

  /** Where a piece would go that is let go now: to another cell, "out" of the board, or "back". */
  #aim({ column, row }: Hero, way: Point): Aim {
    const { attr, grid } = GameCtrl.battle;
    const length = Math.hypot(way.x, way.y);
    if (length < this.minDistance) return "back";
    // Halves go towards plus infinity: 30 to 60 degrees count as slantwise.
    const [x, y] = [Math.round(way.x / length), Math.round(way.y / length)];
    if (column + x < 0 || column + x >= grid.column || row + y < 0) return "out";
    if (x !== 0 && y !== 0 && attr.DragSlant === 0) return "back";
    return this.board.Get(column + x, row + y) ?? "back";
  }

  /** The neighbour makes room; what would leave the board fades. */
  #preview(view: HeroView, aim: Aim): void {
    const neighbour = aim instanceof Hero ? aim : null;
    view.icon.alpha = aim === "out" ? 0.55 : 1;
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
    const view = this.view(this.startIndex);
    if (!view || event.touchId !== this.#finger) return;
    this.#finger = null;
    view.icon.alpha = 1;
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
    const { icon, motion } = view;
    this.#yieldBack();
    icon.alpha = 1;
    motion.comeFrom(motion.x, motion.y, this.board.times.tweenMoveTime, 0, 0.4);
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
    view.setHeld(false);
    view.motion.release(false);
    this.#tell(HeroOperate.EXCHANGE);
    const { tweenMoveTime } = this.board.times;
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
