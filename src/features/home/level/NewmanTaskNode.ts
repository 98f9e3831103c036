import { GameEvent, Language } from "../../../base";
import { UiComponent, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { TaskState, TaskType } from "../../../shared/tables/quests";
import { format } from "../../../shared/text";
import { AddNotify_C, CellNode, SpineAnimMgr, UIMgr } from "../../../ui";
import { NextStep } from "../../../ui/NextStep";
import { ItemIcon } from "../../common/ItemIcon";
import { NumTOKMA } from "../../common/MoneyHelp";
import { GetItemData, GetItemDatas } from "../../goods/awards";
import type { TaskData } from "../../quests/TaskData";
import { TaskModel } from "../../quests/TaskModel";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    /** The quest. */
    Event_ClickMainTask: [id: number];
  }
}

const doneEffect = effectNumbers.questDone;
const colors = { done: "#6dea59", open: "#f92c49" };

/** The next thing that a new player may do, and what it brings. */
export class NewmanTaskNode extends CellNode {
  private task: TaskData | undefined;
  private readonly next = new NextStep();
  private icon: ItemIcon | null = null;
  private glow: number | undefined;

  override OnInitUI(): void {
    this.node("bg").onClick(this, this.OnClickBG);
    this.node("baoxiangImg").onClick(this, this.OnClickBaoxiang);
    this.AddEvent(GameEvent.Event_TaskRef, this, this.RefAll);
    this.RefAll();
  }

  RefAll(): void {
    this.task = TaskModel.Ins.GetTaskValue(TaskType.new)?.[0];
    const isShown = this.task !== undefined && this.task.taskState !== TaskState.Claimed;
    this._cellRoot.visible = isShown;
    if (!isShown) return;
    const { awards } = this.task!.GetCons();
    const { curProgress, targetProgress } = this.task!.GetTaskProgress();
    const isSingle = awards.length === 1;
    this.node("itemIcon").visible = isSingle;
    this.node("baoxiangImg").visible = !isSingle;
    if (isSingle) {
      this.icon ??= this.makeIcon();
      // Too small for a count.
      this.icon.SetItemData(GetItemData(awards[0], undefined, false));
    }
    this._cellRoot.child("descTxt", UiText).text = this.task!.GetTaskDesc();
    this._cellRoot.child("proTxt", UiText).text = format(
      "([color={0}]{1}[/color]/{2})",
      this.isDone ? colors.done : colors.open,
      NumTOKMA(curProgress),
      NumTOKMA(targetProgress),
    );
    this.node("RedDot").visible = this.isDone;
    this.ShowGlow();
  }

  /** Claims the quest, or leads to where it can be done. */
  OnClickBG(): void {
    if (!this.task) return;
    const { id, taskType } = this.task;
    const { jump } = this.task.GetCons();
    // The next quest comes before the award of this one is shown: a second tap is not for that.
    if (!this.isDone && !this.next.Accepts()) return;
    if (this.isDone) {
      this.next.begin();
      TaskModel.Ins.S_questDailyAward(id, taskType);
    } else if (jump) UIMgr.Instance.JumpView(jump);
    else AddNotify_C(Language.GetStr("l179"));
    this.DispatchEvent(GameEvent.Event_ClickMainTask, id);
  }

  OnClickBaoxiang(): void {
    const chest = this.node("baoxiangImg");
    const { x, y } = chest.localToGlobal();
    const awards = GetItemDatas(this.task!.GetCons().awards);
    UIMgr.Instance.OpenWin("AwardsTipsViewMin", [awards, { x: x + chest.width / 2, y }]);
  }

  override OnEnable(): void {
    if (this.task) this.ShowGlow();
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.glow);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.glow);
    this.glow = undefined;
    this.task = undefined;
    this.icon = null;
  }

  private get isDone(): boolean {
    const { curProgress, targetProgress } = this.task!.GetTaskProgress();
    return curProgress >= targetProgress;
  }

  private ShowGlow(): void {
    const holder = this.node("eff");
    holder.visible = this.isDone;
    if (!this.isDone) return;
    if (this.glow) SpineAnimMgr.Replay(this.glow);
    else this.glow = SpineAnimMgr.PlaySpAnim(doneEffect, holder.node);
  }

  private makeIcon(): ItemIcon {
    const icon = ItemIcon.Create();
    icon.InitItem(this._cellRoot.child("itemIcon", UiComponent));
    return icon;
  }

  private node(name: string): UiObject {
    return this._cellRoot.child(name, UiObject);
  }
}
