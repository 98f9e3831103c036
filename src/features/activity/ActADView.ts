import { CFG, Language, TimeMgr, type WindowName } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { CommonBtn, TcBaseView, UIMgr } from "../../ui";
import { TimeNode } from "../common/TimeNode";
import { ActivityModel } from "./ActivityModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The event that it tells of. */
    ActADView: number;
  }
}

/** Tells of the events that have just begun, one after the other. */
export class ActADView extends TcBaseView {
  private actId = 0;
  private time!: TimeNode;

  override OnInitData(): void {
    this.actId = this.GetViewData<number>()!;
  }

  override InitCell(): void {
    const node = this._animNode!;
    this.time = this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node);
    CommonBtn.SetBtnTxt(node.child("jumpBtn", UiComponent), Language.GetStr("l106"));
    this.ShowActivity();
  }

  override OnBtnClick(): void {
    this._animNode!.child("jumpBtn", UiObject).onClick(this, this.Go);
  }

  override OnEnable(actId?: unknown): void {
    if (actId) this.actId = Number(actId);
    this.ShowActivity();
  }

  override OnHide(): void {
    TimeMgr.clear(this, this.Tick);
  }

  /** From now on the player knows of it, wherever the window leads. */
  private ShowActivity(): void {
    const waiting = ActivityModel.Ins.GetActPopList();
    if (waiting[0] === this.actId) waiting.shift();
    const { title, desc, BgName } = CFG.actDisplayConfig[this.actId];
    const node = this._animNode!;
    this.SetTitleTxt(title);
    node.child("content", UiObject).text = desc;
    node.child("Picture", UiComponent).child("Bg", UiLoader).url = format(IconName.BigTexture, BgName);
    this.time.Show(ActivityModel.Ins.GetActiveData(this.actId)?.endTime);
    TimeMgr.loop(1000, this, this.Tick);
  }

  /** Nobody has to hear of what is over. */
  private Tick(): void {
    if (ActivityModel.Ins.GetRemainTime(this.actId) <= 0) this.CloseWin();
  }

  /** The next event takes the place of this one; after the last the window goes. */
  override CloseWin(): void {
    const [next] = ActivityModel.Ins.GetActPopList();
    if (next) UIMgr.Instance.OpenWin("ActADView", next);
    else super.CloseWin();
  }

  /** Out of sight it keeps its turn, so that nothing else pops up over the page to which it leads. */
  private Go(): void {
    const { btnJump } = CFG.actDisplayConfig[this.actId];
    UIMgr.Instance.ShowView(this.winName, false);
    UIMgr.Instance.OpenWin(btnJump as WindowName, undefined, null, () => this.CloseWin());
  }
}
