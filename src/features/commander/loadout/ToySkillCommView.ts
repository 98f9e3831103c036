import { UiComponent, UiList, UiLoader, UiText } from "../../../engine";
import { SkillType } from "../../../shared/tables/commanderSkills";
import { BottomNode, GetImageUrl, LoopItemBase, type LoopList } from "../../../ui";
import { SkillState } from "../../common/CommonSkillItemData";
import { type CommamderSkillTaskData, CommanderModel } from "../CommanderModel";
import { ToySkillBaseView } from "./ToySkillBaseView";

declare module "../../../ui/windows" {
  interface WindowArgs {
    /** The skill to look at. */
    ToySkillCommView: number | undefined;
  }
}

/** A condition of the chosen skill. */
class CommamderSkillItem extends LoopItemBase<CommamderSkillTaskData> {
  override RefreshDataInfo(index: number, data: CommamderSkillTaskData): void {
    super.RefreshDataInfo(index, data);
    const isMet = data.state >= SkillState.State_Actived;
    const text = this.com.child("Txt", UiText);
    text.text = data.txt;
    text.color = isMet ? "#6dea59" : "#acb3c2";
    this.com.child("Dot", UiLoader).url = GetImageUrl(`wanju_img_list_dian_0${isMet ? 1 : 2}`) ?? "";
    this.com.child("Tick", UiLoader).visible = isMet;
  }
}

/** The commander's skills. */
export class ToySkillCommView extends ToySkillBaseView {
  protected readonly skillType = SkillType.CommanderSkill;
  private readonly tasks: CommamderSkillTaskData[] = [];
  private taskLoop: LoopList<CommamderSkillTaskData> | null = null;

  override InitCell(): void {
    const bottom = this._viewIns.child("CommTab", UiComponent);
    this.MakeCell(BottomNode, bottom, this._viewIns).CellRefresh(this.winName);
    super.InitCell();
    this.taskLoop = this.MakeList(this.panel.child("TaskList", UiList), CommamderSkillItem);
    this.taskLoop.SetData(this.tasks);
    this.taskLoop.StartCreate();
    this.taskLoop.SetBouncebackEffect(false);
    this.SetTaskList();
  }

  protected override SetTaskList(): void {
    CommanderModel.Ins.GetSkillTaskDatas(this.skill, this.tasks);
    this.taskLoop?.RefreshVirtualList();
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    this.tasks.length = 0;
    this.taskLoop = null;
  }
}
