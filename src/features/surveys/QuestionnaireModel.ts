import { CFG, GameEvent, GameModelBase, glog, ports, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import type { SurveyRow } from "../../shared/tables/surveys";
import { IsQuestionnaireNeedPlatform, IsUnlock } from "../common/unlocks";
import { GetItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";

const none = -1;

/** Surveys of the platform, one after the other. */
export class QuestionnaireModel extends GameModelBase {
  /** By place in the table; anything but 0 is done. */
  status: readonly number[] = [];
  /** Place of the present one; -1 = none. */
  curId = none;

  static get Ins(): QuestionnaireModel {
    return Singleton(QuestionnaireModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.commQuestion, this.SQuestionInfo, this);
    MainMenuOpenMgr.Register("Questionnaire", () => this.CustomCheckFunction());
  }

  SQuestionInfo({ status }: other.SQuestionInfo): void {
    this.status = status;
    this.CheckCurId();
    if (this.curId === none && ports.windows.CheckViewIsOpen("QuestionnaireView"))
      ports.windows.CloseWin("QuestionnaireView");
    this.DispatchEvent(GameEvent.Event_Questionnaire_Update);
  }

  CheckCurId(): void {
    this.curId = CFG.questionConfig.findIndex((_, place) => !this.status[place]);
  }

  /** Whether the home screen offers it. */
  CustomCheckFunction(): boolean {
    if (!IsQuestionnaireNeedPlatform() || this.curId === none) return false;
    return CFG.questionConfig.some(({ unlockCond }) => IsUnlock(unlockCond));
  }

  private get row(): SurveyRow | undefined {
    return CFG.questionConfig[this.curId];
  }

  GetCurDesc(): string | undefined {
    return this.row?.desc;
  }

  GetCurAwardsDatas(): ItemIconData[] {
    return GetItemDatas(this.row?.awards ?? []);
  }

  GetQuestionnaireAwards(): void {
    if (this.row) this.CQuestion(this.row.id);
    else glog.Error("没有当前问卷", this.curId);
  }

  CQuestion(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.commQuestion, { id });
  }
}
