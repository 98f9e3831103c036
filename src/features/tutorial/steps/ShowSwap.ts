import { GameEvent } from "../../../base";
import { GameCtrl } from "../../../battle/GameCtrl";
import type { Hero } from "../../../battle/rules/board/Hero";
import { runsAfter } from "../../../battle/rules/board/runs";
import { GameUI } from "../../../battle/screens/hud/GameUI";
import { DragHero } from "../../../battle/view/board/DragHero";
import { FrameLoop } from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import type { Lesson } from "../../../shared/tables/guides";
import { PlayerModel } from "../../player/PlayerModel";
import { type GuideDirection, GuideOptType, waysOnBoard } from "../GuideData";
import { ShowGuideWindow } from "./ShowGuideWindow";

interface Swap {
  from: Hero;
  direction: GuideDirection;
  /** Cells that the run and its last piece lie in. */
  left: number;
  right: number;
  top: number;
  bottom: number;
  /** Length of the run, and a little more where it lies across, as the words say. */
  worth: number;
}

/** Milliseconds for which the board has to lie still. */
const stillTime = 500;

/** Leads a swap that merges, as soon as the player's board offers one that teaches the lesson. */
export class ShowSwap extends ShowGuideWindow {
  private isShown = false;
  private isHeld = false;
  private stillFor = 0;

  protected override start(): void {
    this.isShown = this.isHeld = false;
    this.stillFor = 0;
    this.listen(GameEvent.DragHero, (code) => {
      this.isHeld = code === HeroOperate.SELECT || code === HeroOperate.START;
      if (code !== HeroOperate.REMOVE || !this.isShown) return;
      // The board changes below the hand: another swap is looked for.
      this.OnExit();
      this.start();
    });
  }

  protected override isDone(): boolean {
    if (!this.isShown) this.look();
    return super.isDone();
  }

  private look(): void {
    // Another lesson may lead its swap.
    const isFree =
      GameCtrl.Node !== null &&
      !GameUI.isCovered &&
      !DragHero.CheckGuide &&
      GameCtrl.battle.board.mouseEnabled &&
      !this.isHeld;
    this.stillFor = isFree ? this.stillFor + FrameLoop.interval : 0;
    if (this.stillFor < stillTime) return;
    this.stillFor = 0;
    const swap = findSwap(this.param!.lesson!);
    if (!swap) return;
    this.isShown = true;
    this.lead(swap);
  }

  /** The whole run is lit, and only the piece that completes it can be moved. */
  private lead({ from, direction, left, right, top, bottom }: Swap): void {
    const { size } = GameCtrl.battle.grid;
    const [x, y] = [from.x, -from.y];
    this.show({
      ...this.param!,
      HollowOutOffPos: { x: x + (left - from.column - 0.5) * size, y: y + (top - from.row - 0.5) * size },
      HollowOutWidth: (right - left + 1) * size,
      HollowOutHight: (bottom - top + 1) * size,
      OptType: GuideOptType.FightDrag,
      OptValue: HeroOperate.EXCHANGE,
      arrowPos: { x, y },
      arrowDirection: direction,
    });
    const [toRight, down] = waysOnBoard[direction]!;
    // Whoever pulls the other piece the other way makes the same swap.
    const ends = [
      { pieceX: x, pieceY: y, way: 1 },
      { pieceX: x + toRight * size, pieceY: y + down * size, way: -1 },
    ];
    DragHero.CheckGuide = (columns, rows, pressX, pressY) => {
      const isMeant = ends.some(
        ({ pieceX, pieceY, way }) =>
          Math.max(Math.abs(pressX - pieceX), Math.abs(pressY - pieceY)) <= size / 2 &&
          columns === way * toRight &&
          rows === way * down,
      );
      return !PlayerModel.Ins.playerIsInit || !isMeant;
    };
  }
}

/** The one that is worth most. */
function findSwap(lesson: Lesson): Swap | null {
  const { board } = GameCtrl.battle;
  let best: Swap | null = null;
  for (const [key, [columns, rows]] of Object.entries(waysOnBoard)) {
    const isSlant = columns !== 0 && rows !== 0;
    if (isSlant !== (lesson === "slant")) continue;
    for (const from of board.List) {
      const to = board.Get(from.column + columns, from.row + rows);
      if (!to || (from.type === 0) !== (lesson === "coins") || !board.canSwap(from.uid, to.uid)) continue;
      const { countX, countY, left, right, top, bottom } = runsAfter(board, from, to);
      const worth = countX + countY + (countX > 0 ? 0.5 : 0);
      if (worth <= (best?.worth ?? 0)) continue;
      best = {
        from,
        direction: Number(key),
        worth,
        left: Math.min(left, from.column),
        right: Math.max(right, from.column),
        top: Math.min(top, from.row),
        bottom: Math.max(bottom, from.row),
      };
    }
  }
  return best;
}
