import type { Point } from "../../engine";
import type { Lesson } from "../../shared/tables/guides";

/** What the overlay can show: the bits of a step's `guideType`. */
export enum GuideUIType {
  /** A finger on the target. */
  Arrow = 1,
  Text = 2,
  /** Darkness that closes in on the target. */
  PMask = 4,
  /** Darkness with a hole. */
  HollowOut = 8,
}

export enum GuideArrowType {
  /** Taps: the target's click ends the step. */
  ClickArrow = 0,
  /** Slides: the step waits for a swap on the board. */
  MoveArrow = 1,
}

export enum GuideOptType {
  FightDrag = 0,
}

export enum GuideDirection {
  Up = 0,
  Right = 1,
  Down = 2,
  Left = 3,
  /** No swap at all. */
  NoOpt = 4,
  UpRight = 5,
  DownRight = 6,
  DownLeft = 7,
  UpLeft = 8,
}

/** Columns and rows to the neighbour that lies there; rows count downwards. */
export const waysOnBoard: Readonly<Record<number, readonly [columns: number, rows: number]>> = {
  [GuideDirection.Up]: [0, -1],
  [GuideDirection.Right]: [1, 0],
  [GuideDirection.Down]: [0, 1],
  [GuideDirection.Left]: [-1, 0],
  [GuideDirection.UpRight]: [1, -1],
  [GuideDirection.DownRight]: [1, 1],
  [GuideDirection.DownLeft]: [-1, 1],
  [GuideDirection.UpLeft]: [-1, -1],
};

/** First number of a step's condition. */
export enum GuideCondType {
  /** A quest is in a state. */
  TaskId = 0,
  /** The player's chapter lies between two. */
  Chapter = 1,
}

/** The player did what the step asks; false when the step does not take it now. */
export type OptOver = () => boolean;

export interface GuidePos {
  path: string;
}

/** What a step's row asks of the overlay. */
export interface GuideWindowData {
  guideType: number;
  guidePos: GuidePos;
  /** From the target to the hole's corner. Without it the hole is the target's own box. */
  HollowOutOffPos: Point | null;
  HollowOutWidth: number;
  HollowOutHight: number;
  OptType?: GuideOptType;
  /** The end of a swap for which the step waits; 0 takes any. */
  OptValue?: number;
  /** The step looks for its swap itself. */
  lesson?: Lesson;
  guidId: number;
  /** What has to hold before the step can end. */
  guideCondition?: string;
  arrowDirection?: GuideDirection;
  /** From the target; without it the finger stands on its middle. */
  arrowPos: Point | null;
  textPos: Point | null;
  textKey: string;
  opFun?: OptOver;
}

export interface GuideUIArrowData {
  arroWpos: Point | null;
  direction?: GuideDirection;
  arrowType: GuideArrowType;
  optOver?: OptOver;
}

export interface GuideUITextData {
  textPos: Point | null;
  textKey: string;
}

export interface GuideHollowOutData {
  HollowOutOffpos: Point | null;
  width: number;
  higth: number;
  optOver?: OptOver;
}

/** What the overlay shows; a part that is missing stays hidden. */
export interface GuideUIData {
  guideId: number;
  guidePos: GuidePos;
  guideUIArrow?: GuideUIArrowData;
  guideUIText?: GuideUITextData;
  guideUIPMask?: true;
  guideHollowOut?: GuideHollowOutData;
}
