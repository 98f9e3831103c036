import { type CheckBoxData, CheckBoxType, CLanguage, GameEvent } from "../../base";
import { guard, type UiButton, UiComponent, UiList, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import type { ClientText } from "../../shared/texts";
import { LoadingMask } from "../LoadingMask";
import { Unread } from "../Unread";
import { ViewAnimState } from "../view/BaseView";
import { TcBaseView } from "../view/TcBaseView";
import { ViewAnimOper } from "../view/ViewPopAnimSize";
import { CommonBtn, CommonBtnBg } from "../widgets/CommonBtn";
import { fitPage } from "./fitPage";

declare module "../windows" {
  interface WindowArgs {
    CheckBoxView: CheckBoxData;
  }
}

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** False while something covers the lower half of the screen. */
    GameMomentShowBtn: [isFree: boolean];
  }
}

const panels = ["ConfType", "CancelAndConfType", "ADType"] as const;
const okButtons = ["ConfType.ConfTypeBtn", "CancelAndConfType.OkBtn", "ADType.OkBtn_AD"];
const cancelButtons = ["CancelAndConfType.CancelBtn", "ADType.CancelBtn_AD"];

/** The same thing asked again, maybe by a second tap. */
const isAlike = (one: CheckBoxData, other: CheckBoxData) =>
  one.checkBoxType === other.checkBoxType && one.title === other.title && one.desc === other.desc;

/** Asks the player a question. A further one stands before that which is open, which comes back afterwards. */
export class CheckBoxView extends TcBaseView {
  /** What waits for an answer; the last one shows. */
  private questions: CheckBoxData[] = [];
  private readonly unread = new Unread();
  /** Holds the text. */
  private page!: UiList;
  private Desc!: UiText;
  /** What the window shows where a question brings no title or text. */
  private ownTitle = "";
  private ownDesc = "";

  override OnInitUI(): void {
    super.OnInitUI();
    this.page = this._animNode!.child("Page", UiList);
    this.Desc = this.page.child("Desc", UiText);
    this.ownTitle = this._titleTxt.text;
    this.ownDesc = this.Desc.text;
    this.SetCloseBtnVisible(false);
    // Before the sign of a wait, and what opens later in their layer: it can always be answered.
    this._viewIns.node.zOrder = 2;
    // Others may have come while the window loaded, or the same one again.
    const first = this.GetViewData<CheckBoxData>()!;
    if (!this.questions.some((each) => isAlike(each, first))) this.questions.unshift(first);
    this.show();
  }

  override OnBtnClick(): void {
    for (const path of okButtons) this.button(path).onClick(this, () => this.answer("okFun"));
    for (const path of cancelButtons) this.button(path).onClick(this, () => this.answer("cancelFun"));
    this.button("TextBtn").onClick(this, () => this.data.textFun?.());
  }

  override OnEvent(): void {
    this.DispatchEvent(GameEvent.GameMomentShowBtn, false);
  }

  /** Takes a further question, also while the window still loads. */
  override Enable(question?: CheckBoxData): void {
    if (question) {
      // What it closes over is done with.
      const others = this.isClosing ? [] : this.questions.filter((each) => !isAlike(each, question));
      this.questions = [...others, question];
    }
    super.Enable(question);
  }

  override OnEnable(): void {
    this.show();
    // The next question may come while the window closes over the last one.
    if (this.isClosing) this.PlayerAnim(ViewAnimOper.Open);
  }

  override Update(): void {
    if (this._viewIns && !this.isClosing && !this.data.isAsked()) this.goOn();
  }

  override OnReleaseUI(): void {
    this.DispatchEvent(GameEvent.GameMomentShowBtn, true);
  }

  private show(): void {
    const { data } = this;
    this.unread.begin();
    LoadingMask.GoBehind(this._viewIns.node.parent!);
    for (const panel of panels) {
      this._animNode!.child(panel, UiComponent).visible = CheckBoxType[panel] === data.checkBoxType;
    }
    this.SetTitleTxt(data.title || this.ownTitle);
    this.Desc.text = data.desc || this.ownDesc;
    this.Desc.align = (["left", "center"] as const)[data.descAlign ?? 1] ?? "right";
    this.page.scrollTop();
    fitPage(this._animNode!, this.page, this.Desc, 130, 740);
    // This button lies over the page, which could not be scrolled beneath it.
    this.button("TextBtn").touchable = data.textFun !== undefined;

    if (data.checkBoxType === CheckBoxType.ADType) this.showAdverts();
    const label = (path: string, text: string | undefined, usual: ClientText) =>
      CommonBtn.SetBtnTxt(this.button(path), text || CLanguage.GetText(usual));
    label("CancelAndConfType.OkBtn", data.okBtnText, "c426");
    label("CancelAndConfType.CancelBtn", data.cancelBtnText, "c427");
    this._Mask!.touchable = data.isMaskCanTouch;
  }

  private showAdverts(): void {
    const dress = (path: string, ground: string, text: ClientText) =>
      CommonBtn.SetBtn(this.button(path), ground, CLanguage.GetText(text), IconName.BigAdIcon);
    dress("ADType.CancelBtn_AD", CommonBtnBg.midB, "c227");
    dress("ADType.OkBtn_AD", CommonBtnBg.midG, "c145");
  }

  /** One answer to a question, however fast the finger. */
  private answer(kind: "okFun" | "cancelFun"): void {
    if (this.isClosing || !this.unread.isOver) return;
    const { data } = this;
    this.questions.pop();
    // The dialog goes on whatever the answer does.
    const { [kind]: act } = data;
    if (act) guard(data, act);
    if (!this.isClosing) this.goOn();
  }

  /** A tap beside the question leaves it without an answer. */
  override CloseWin(): void {
    this.questions.pop();
    this.goOn();
  }

  /** To the question that still waits: an older one, or one to which the answer has led. */
  private goOn(): void {
    this.questions = this.questions.filter((question) => question.isAsked());
    if (this.questions.length > 0) this.show();
    else super.CloseWin();
  }

  private get data(): CheckBoxData {
    return this.questions.at(-1)!;
  }

  private get isClosing(): boolean {
    return this.viewAnimState === ViewAnimState.CloseAnim;
  }

  private button(path: string): UiButton {
    return this._animNode!.getChildByPath(path) as UiButton;
  }
}
