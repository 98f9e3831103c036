import { CFG, EventSystem, GameEvent } from "../../base";
import { GameCtrl } from "../../battle/GameCtrl";
import { type Node2D, stage, UiComponent, type UiObject } from "../../engine";
import { UIMgr, ViewName } from "../../ui";
import { ChapterModel } from "../home/ChapterModel";
import { TaskModel } from "../quests/TaskModel";
import {
  GuideArrowType,
  GuideCondType,
  type GuideDirection,
  GuideOptType,
  type GuideUIData,
  GuideUIType,
  type GuideWindowData,
} from "./GuideData";
import { GuideLogic } from "./GuideLogic";
import { GuideModel } from "./GuideModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Guide_UpdateGuideView: [data: GuideUIData];
  }
}

/** What steps and overlay share: how a target is found, what a condition means, who may be skipped. */
export class GuideViewLogic {
  /** Where the board lets the player drag, while a step waits for a swap. */
  static HeroDragDirection: GuideDirection | null = null;

  // The overlay

  /** Opens it over the step's target, or changes it. Windows in the way close, and no other opens until the step ends. */
  static Show(step: GuideWindowData): void {
    const data = this.ChangeToUIData(step);
    const { path } = step.guidePos;
    if (this.isFuiNode(path)) UIMgr.Instance.OpenGuideViewLogic(ViewName[path.split(".")[2] ?? ""]);
    if (UIMgr.Instance.CheckViewIsOpen("GuideView"))
      EventSystem.DispatchEvent(GameEvent.Event_Guide_UpdateGuideView, data);
    else UIMgr.Instance.OpenWin("GuideView", data);
  }

  static ChangeToUIData(step: GuideWindowData): GuideUIData {
    const { guideType, guidePos, guidId: guideId, opFun: optOver } = step;
    const data: GuideUIData = { guideId, guidePos };
    if (guideType & GuideUIType.Arrow) {
      const arrowType =
        step.OptType === GuideOptType.FightDrag ? GuideArrowType.MoveArrow : GuideArrowType.ClickArrow;
      data.guideUIArrow = { arroWpos: step.arrowPos, direction: step.arrowDirection, arrowType, optOver };
    }
    if (guideType & GuideUIType.Text) data.guideUIText = { textPos: step.textPos, textKey: step.textKey };
    if (guideType & GuideUIType.PMask) data.guideUIPMask = true;
    if (guideType & GuideUIType.HollowOut)
      data.guideHollowOut = {
        HollowOutOffpos: step.HollowOutOffPos,
        width: step.HollowOutWidth,
        higth: step.HollowOutHight,
        optOver,
      };
    return data;
  }

  // Targets

  /** Whether the way leads through the windows, not from the stage. */
  static isFuiNode(path: string): boolean {
    return path.startsWith(`${UIMgr.Instance.root.name}.`);
  }

  static GetNode(path: string): Node2D | null {
    const names = path.split(".");
    let node: Node2D | null = stage;
    if (this.isFuiNode(path)) {
      node = UIMgr.Instance.root.node;
      names.shift();
    }
    for (const name of names) node = node && childOf(node, name);
    return node;
  }

  /** The node, if its window would show it. */
  static GetTarget(path: string): Node2D | null {
    const node = this.GetNode(path);
    const window = this.isFuiNode(path) && this.GetNode(path.split(".", 3).join("."));
    for (let at = node; at && at !== window; at = at.parent) if (!at.visible) return null;
    return node;
  }

  // Skipping

  static CheckGuideSkip(guide: number): boolean {
    return CFG.guideGlobalConfig.skip.includes(guide);
  }

  /** All that may be skipped, not only the guide that is on the screen. */
  static SkipCfgGuide(): void {
    for (const guide of CFG.guideGlobalConfig.skip)
      if (!GuideModel.Instance.GetGuideOver(guide)) GuideLogic.Instance.SkipGuide(guide);
    // A fight that they halted or held back goes on.
    if (GameCtrl.battle?.days.guidePauseFight) GameCtrl.GuidePauseFight(false);
    GameCtrl.LetFight();
  }

  // Conditions

  /** Type and two numbers of a condition; an empty one holds. */
  static GuideCheckCond([type, a, b]: readonly number[]): boolean {
    if (type === GuideCondType.TaskId) return TaskModel.Ins.GetTaskData_New(b)?.taskState === a;
    if (type !== GuideCondType.Chapter) return true;
    const { serverChapterNum } = ChapterModel.Ins;
    return a <= serverChapterNum && serverChapterNum <= b;
  }
}

/**
 * By its name; "?way/within" stands for the first child that shows what lies there: of the heroes one who can be called,
 * of the skills one that is lit.
 */
function childOf(node: Node2D, name: string): Node2D | null {
  const { uiObject } = node;
  const inside = uiObject instanceof UiComponent ? uiObject : null;
  if (!name.startsWith("?")) return inside?.getChild(name)?.node ?? node.getChildByName(name);
  const way = name.slice(1).split("/");
  const shows = ({ node }: UiObject) =>
    way.reduce<Node2D | null>((at, step) => at && childOf(at, step), node)?.shown ?? false;
  return inside?.children.find(shows)?.node ?? null;
}

/** A condition as a row writes it. */
export const readCondition = (text = ""): number[] => (text ? text.split(".").map(Number) : []);
