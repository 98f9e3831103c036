import { CFG, glog, LogTag } from "../../base";
import type { Point } from "../../engine";
import type { Rows } from "../../shared/tables";
import type { GuideRow, Lesson } from "../../shared/tables/guides";
import type { GuideWindowData } from "./GuideData";
import * as battle from "./steps/battle";
import { GuideWeakGuidance } from "./steps/GuideWeakGuidance";
import * as game from "./steps/game";
import { ShowGuideWindow } from "./steps/ShowGuideWindow";
import { ShowSwap } from "./steps/ShowSwap";
import * as unlocks from "./steps/unlocks";
import * as windows from "./steps/windows";
import type { Behavior } from "./tree/Behavior";
import { BehaviorTree } from "./tree/BehaviorTree";
import { BlackBoard } from "./tree/BlackBoard";
import { BtSequenceNode, PrioritySelectorPermanent } from "./tree/composites";

type StepClass = { new (): Behavior; readonly key: string };
type Creator = readonly [step: StepClass, param: (row: GuideRow) => unknown];

const row = (row: GuideRow) => row;
const text = ({ commArg }: GuideRow) => commArg;
const number = ({ commArg }: GuideRow) => Number.parseFloat(commArg) || 0;
const guide = ({ id }: GuideRow) => id;

/** Steps by the name that rows call them: the class, and what it gets to know of its row. */
const behaviorTypeCreateTable: Readonly<Record<string, Creator | undefined>> = {
  ChangerFsmCondition: [game.ChangeConditional, row],
  ShowGuideViewClick: [ShowGuideWindow, overlay],
  SystemULock: [ShowGuideWindow, overlay],
  WaitViewOpen: [windows.WaitViewOpen, text],
  GuideFinish: [game.GuideFinish, guide],
  WaitOpenAnimPlayOver: [game.WaitOpenAnimPlayOverCond, text],
  WaitFightOpt: [battle.WaitFightOptCon, row],
  WaitTime: [game.WaitTime, number],
  TaskOpen: [game.TaskOpenConditional, row],
  SystemOpen: [unlocks.SystemULock, text],
  WaitViewClose: [windows.WaitViewClose, text],
  WaitGuideFinish: [game.WaitGuideFinish, text],
  WaitViewUlock: [unlocks.WaitViewUlock, text],
  LastBattleExistConditional: [battle.LastBattleExistConditional, text],
  FightPauseToggle: [battle.FightPauseToggle, row],
  GuideOpenPopWin: [windows.GuideOpenPopWin, row],
  GuideCheckFightStart: [battle.GuideCheckFightStart, row],
  GuideFightSpeed: [battle.GuideFightSpeed, row],
  WaitClickMainTask: [game.WaitClickMainTask, row],
  GuideWeakGuidance: [GuideWeakGuidance, row],
  CheckGuideCond: [game.CheckGuideCond, text],
  ShowSwap: [ShowSwap, lesson],
  WaitShown: [windows.WaitShown, row],
  WaitBadge: [windows.WaitBadge, text],
  WaitHomeNews: [windows.WaitHomeNews, text],
};

const pointOf = (pair?: readonly [x: number, y: number]): Point | null =>
  pair ? { x: pair[0], y: pair[1] } : null;

/** Its `commArg` tells the hole: x, y, width, height; and for a swap on the board 0 and the code that ends it. */
function overlay(row: GuideRow): GuideWindowData {
  const { guideType, path, commArg, arrowDirection, guideCondition, textKey } = row;
  const [x, y, width, height, OptType, OptValue] = commArg ? commArg.split(",").map(Number) : [];
  return {
    guideType,
    guidePos: { path },
    guideCondition,
    guidId: row.id,
    HollowOutOffPos: commArg ? { x, y } : null,
    HollowOutWidth: width,
    HollowOutHight: height,
    OptType,
    OptValue,
    arrowPos: pointOf(row.arrowPos),
    ...(row.arrowPos && { arrowDirection }),
    textPos: pointOf(row.textPos),
    textKey,
  };
}

/** Its `commArg` names what it teaches. */
function lesson(row: GuideRow): GuideWindowData {
  return { ...overlay({ ...row, commArg: "" }), lesson: row.commArg as Lesson };
}

const inOrder = <Row>(rows: Rows<Row>): Row[] => Object.keys(rows).map((key) => rows[Number(key)]);

/** Makes the steps of the guides from their rows. */
export class GuideFactory {
  /** All given guides side by side, and each by its number. */
  static CreateTree(ids: readonly number[]): { tree: BehaviorTree; guides: Map<number, Behavior> } {
    const blackBoard = new BlackBoard();
    const root = new PrioritySelectorPermanent();
    const guides = new Map<number, Behavior>();
    for (const id of ids) {
      const sequence = this.CreateGuideBehavior(CFG.guideConfig[id], blackBoard);
      root.AddChild(sequence);
      guides.set(id, sequence);
    }
    return { tree: new BehaviorTree(root, blackBoard), guides };
  }

  /** One after the other; a row that names no step is left out. */
  static CreateGuideBehavior(rows: Rows<GuideRow>, blackBoard: BlackBoard): BtSequenceNode {
    const sequence = new BtSequenceNode();
    for (const row of inOrder(rows)) {
      const creator = behaviorTypeCreateTable[row.opId];
      if (!creator) {
        glog.Error(LogTag.Guide, "引导步骤不存在", row.id, row.guideIndex, row.opId);
        continue;
      }
      const [Step, param] = creator;
      const step = new Step();
      step.kind = row.opId;
      sequence.AddChild(step.SetLocalData(Step.key, param(row), blackBoard));
    }
    return sequence;
  }
}
