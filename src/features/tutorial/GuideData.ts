import type { Point } from "../../engine";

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
}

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
