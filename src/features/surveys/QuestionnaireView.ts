import { CLanguage } from "../../base";
import { page, type UiComponent, UiList, UiObject } from "../../engine";
import { TcBaseView } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetQuestionnaireUrl } from "../common/unlocks";
import { QuestionnaireModel } from "./QuestionnaireModel";

/** Leads to a survey, and thanks for it. */
export class QuestionnaireView extends TcBaseView {
  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c323"));
    const [text, link] = this.parts;
    text.child("Txt", UiObject).text = QuestionnaireModel.Ins.GetCurDesc() ?? "";
    link.onClick(this, this.OpenSurvey);
    const awards = this.MakeList(this._animNode!.child("AwardsList", UiList), ItemIconLoop);
    awards.SetData(QuestionnaireModel.Ins.GetCurAwardsDatas());
    awards.StartCreate(false);
  }

  /** Its text, and below it the way there. */
  private get parts(): UiComponent[] {
    return this._animNode!.child("List", UiList).children as UiComponent[];
  }

  private OpenSurvey(): void {
    const address = GetQuestionnaireUrl();
    if (!address) return;
    QuestionnaireModel.Ins.GetQuestionnaireAwards();
    page.openAddress(address);
  }
}
