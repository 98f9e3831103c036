import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** By guide, then by step. They run in the order of their numbers. */
    guideConfig: Rows<Rows<GuideRow>>;
    guideGlobalConfig: {
      /** Guides with a button to skip them: it ends all of these together. */
      skip: number[];
    };
  }
}

/** What a led swap teaches: that beans merge, that coins do, or that pieces change places slantwise too. */
export type Lesson = "beans" | "coins" | "slant";

/** One step of a guide. */
export interface GuideRow {
  /** The guide, and the step's place in it. */
  id: number;
  guideIndex: number;
  /** What the step does: a name of `GuideFactory`'s table. */
  opId: string;
  /** What that needs to know. */
  commArg: string;
  /** "0.state.quest" or "1.first.last chapter": the step waits for it. */
  guideCondition?: string;
  /** What it points at: "FuiGRoot.layer.window" and the way within the window, or a way from the stage. */
  path: string;
  /** What the overlay shows, by the bits of `GuideUIType`. */
  guideType: number;
  arrowDirection: number;
  /** From what the step points at: to the finger, and to the bubble. */
  arrowPos?: [x: number, y: number];
  textPos?: [x: number, y: number];
  /** The words themselves. */
  textKey: string;
}
