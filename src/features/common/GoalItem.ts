import { UiButton, type UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { LoopItemBase, type LoopList } from "../../ui";
import { NextStep } from "../../ui/NextStep";
import type { ItemIconData } from "../goods/ItemIconData";
import { ShowAwards } from "./awardList";
import { ShowClaim } from "./claimButton";
import { ItemIconLoop } from "./ItemIconLoop";
import { NumTOKMA } from "./MoneyHelp";

/** Something to be reached, as its row shows it: quests and events make it from their own records. */
export interface Goal {
  /** Tells it from the others of its list. */
  id: number;
  name: string;
  awards: readonly AwardRecord[];
  state: AwardState;
  /** How far the player is; days and levels have none. */
  progress?: readonly [done: number, needed: number];
  claim(): void;
  /** Leads to where it can be done. */
  go?: () => void;
  /** What the button to there says; else it is plainly the way. */
  goText?: string;
}

/** A goal, over a `GoalRow` of the layout. */
export class GoalItem<Data extends Goal = Goal> extends LoopItemBase<Data> {
  private goal!: Goal;
  private readonly next = new NextStep();
  protected awards!: LoopList<ItemIconData>;
  protected getBtn!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), ItemIconLoop);
    this.getBtn = com.child("GetBtn", UiButton);
    this.getBtn.onClick(this, () => {
      const { state, claim, go } = this.goal;
      // A finger that claims one after the other would find the way of the next goal, which moves up to it.
      if (state === AwardState.Open && !this.List?.IsLeaving && this.next.Accepts()) go?.();
      if (state === AwardState.Claimable) claim();
    });
  }

  override RefreshDataInfo(index: number, goal: Data): void {
    const couldClaim = index === this.index && this.goal.state === AwardState.Claimable;
    if (couldClaim && goal.state === AwardState.Open) this.next.begin();
    super.RefreshDataInfo(index, goal);
    this.goal = goal;
    const { name, awards, state, progress, go, goText } = goal;
    this.com.child("Name", UiObject).text = name;
    this.com.child("DoneBg", UiObject).visible = state === AwardState.Claimed;
    ShowAwards(this.awards, awards, state);
    ShowClaim(this.getBtn, state, go !== undefined, goText);
    const bar = this.com.child("Progress", UiProgressBar);
    const text = this.com.child("CountTxt", UiObject);
    bar.visible = progress !== undefined && state === AwardState.Open;
    text.visible = bar.visible;
    if (!progress) return;
    const [done, needed] = progress;
    bar.value = Math.min(1, done / needed);
    text.text = `${NumTOKMA(done)}/${NumTOKMA(needed)}`;
  }
}

/**
 * Shows goals anew. Those that have been claimed and leave their place shrink away first; `left` hears of each with its
 * row.
 */
export function ShowGoals<Data extends Goal>(
  loop: LoopList<Data>,
  goals: readonly Data[],
  left?: (goal: Data, row: UiComponent) => void,
): void {
  const shown = loop.Data;
  const isGone = ({ id, state }: Goal, index: number) =>
    state === AwardState.Claimable &&
    goals[index]?.id !== id &&
    goals.every((goal) => goal.id !== id || goal.state === AwardState.Claimed);
  const rows = shown.flatMap((goal, index) => (isGone(goal, index) ? [index] : []));
  const going = loop.Leave(rows, () => {
    loop.SetData(goals);
    loop.RefreshVirtualList();
  });
  for (const row of going) left?.(shown[loop.RowOf(row)], row);
}
