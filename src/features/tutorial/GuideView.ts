import { GameEvent, TimeMgr } from "../../base";
import { Events, stage, UiComponent, UiObject } from "../../engine";
import { Adaptive, BaseView, UIMgr } from "../../ui";
import { GInput } from "./GInput";
import type { GuideUIData } from "./GuideData";
import { GuideLogic } from "./GuideLogic";
import { GuideViewLogic } from "./GuideViewLogic";
import { GuideArrow } from "./overlay/GuideArrow";
import type { GuideCell } from "./overlay/GuideCell";
import { GuideHollowOutMask } from "./overlay/GuideHollowOutMask";
import { GuideMoveArrow } from "./overlay/GuideMoveArrow";
import { GuidePiercedMask } from "./overlay/GuidePiercedMask";
import { GuideTxt } from "./overlay/GuideTxt";

declare module "../../ui/windows" {
  interface WindowArgs {
    GuideView: GuideUIData;
  }
}

/** From the middle of the screen to the button that skips. */
const skipOffset = 150;

/** The overlay of a guide's step: darkness, finger and words over whatever the game shows. */
export class GuideView extends BaseView {
  private _guideUIData!: GuideUIData;
  private cells: GuideCell[] = [];
  private _guideArrow!: GuideArrow;

  override OnInitData(): void {
    this._guideUIData = this.GetViewData<GuideUIData>()!;
  }

  /** It has none of the parts that windows share: it stands at once, and no tap beside its parts closes it. */
  override OnInitUI(): void {}

  override InitCell(): void {
    const view = this._viewIns;
    const part = (name: string) => view.child(name, UiComponent);
    const text = this.MakeCell(GuideTxt, part("ContentBg"), view);
    const closing = this.MakeCell(GuidePiercedMask, part("PMaskParent"), view);
    const hole = this.MakeCell(GuideHollowOutMask, part("HollowOutMask"), view);
    this._guideArrow = this.MakeCell(GuideArrow, part("Arrow"), view);
    this.cells = [
      text,
      closing,
      hole,
      this._guideArrow,
      this.MakeCell(GuideMoveArrow, part("ShowZhi"), view),
    ];
  }

  override OnBtnClick(): void {
    this._viewIns.child("SkipBtn", UiObject).onClick(this, this.SkipGuide);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Guide_UpdateGuideView, this, this.UpdateView);
    // What the step points at moves first.
    stage.on(Events.Resize, this, () => TimeMgr.frameOnce(1, this, this.Place));
  }

  override OnLoad(view: UiComponent): void {
    super.OnLoad(view);
    if (this._viewIns) this.Place();
  }

  private Place(): void {
    const skip = this._viewIns.child("SkipBtn", UiObject);
    // Its parts stand at places of the stage.
    this._viewIns.x = Adaptive.GetLowRatioOff();
    skip.x = stage.width / 2 + skipOffset;
    this.Adaptive(skip);
    skip.visible = GuideViewLogic.CheckGuideSkip(this._guideUIData.guideId);
    this.SetGuideType();
  }

  UpdateView(data: GuideUIData): void {
    this._guideUIData = data;
    this.SetGuideType();
  }

  private SetGuideType(): void {
    for (const cell of this.cells) cell.CellRefresh(this._guideUIData);
  }

  /** Ends this guide, and all others that may be skipped. */
  SkipGuide(): void {
    const { guideId } = this._guideUIData;
    if (!GuideViewLogic.CheckGuideSkip(guideId)) return;
    this._guideArrow.OptOver();
    this._guideArrow.RestoreNodePos();
    this.CloseWin();
    UIMgr.Instance.ClearGuide();
    // Also one that counts as finished before its last words, as the first does at the end of its day.
    GuideLogic.Instance.SkipGuide(guideId);
    GuideViewLogic.SkipCfgGuide();
  }

  override OnReleaseUI(): void {
    stage.off(Events.Resize, this);
    this.cells = [];
    GInput.SetDisableClick(false);
  }
}
