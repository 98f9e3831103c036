import { CLanguage, GameEvent, Language } from "../../base";
import { Ease, KitTween, UiButton, UiComponent, UiList, UiObject } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { CellNode, CommonBtn, CommonBtnBg, type LoopList } from "../../ui";
import { Unread } from "../../ui/Unread";
import { GetHbConfig } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { GSdk } from "../platform/GSdk";
import { ShowAwards } from "./awardList";
import { ItemIconLoop } from "./ItemIconLoop";

/** A mode whose passed floors can be swept. */
export interface Swept {
  /** The highest floor that was won. */
  curFloor: number;
  /** Used today. */
  dailySweepingTimes: number;
  /** What one sweep brings. */
  GetCurPassedAwards(): readonly AwardRecord[];
  Sweep(): void;
}

export interface SweepSettings {
  /** Sweeps of a day. */
  dailyPastCount: number;
  /** The ad that doubles a sweep. */
  doubleSweepCons: AwardRecord;
}

/** Gives the goods of the highest floor without a fight, over a `SweepPanel` of the layout. Both towers have one. */
export class CommonSweepingView extends CellNode {
  private mode!: Swept;
  private settings!: SweepSettings;
  private box!: UiComponent;
  private readonly unread = new Unread();
  private awards!: LoopList<ItemIconData>;

  override InitCell(cellRoot: UiComponent, viewRoot: UiComponent, arg: [Swept, SweepSettings]): void {
    [this.mode, this.settings] = arg;
    super.InitCell(cellRoot, viewRoot);
    this.CloseView();
  }

  override OnInitUI(): void {
    this.box = this._cellRoot.child("TcPopNode", UiComponent);
    this.awards = this.MakeList(this.box.child("AwardsList", UiList), ItemIconLoop);
    const title = this.box.child("TcTitleNode", UiComponent);
    title.child("TitleTxt", UiObject).text = Language.GetStr("l198");
    for (const way of [title.child("CloseBtn", UiObject), this._cellRoot.child("Mask", UiObject)])
      way.onClick(this, () => {
        if (this.unread.isOver) this.CloseView();
      });
    this.OnTap("SweepBtn", () => this.mode.Sweep());
    this.OnTap("DSweepBtn", () => GSdk.GSDKAd(this.settings.doubleSweepCons.id));
    this.AddEvent(GameEvent.Event_SuspensionTower_Sweep, this, this.RefreshView);
    this.AddEvent(GameEvent.Event_ChallengeDetail_RefreshList, this, this.RefreshView);
  }

  private OnTap(button: string, sweep: () => void): void {
    this.box.child(button, UiButton).onClick(this, () => {
      if (this.left > 0) sweep();
    });
  }

  private get left(): number {
    return this.settings.dailyPastCount - this.mode.dailySweepingTimes;
  }

  OpenView(): void {
    this.unread.begin();
    this.SetActive(true);
    this.RefreshView();
    KitTween.to2(0.8, 0.8, 1, 1, 0.24).setEase(Ease.backOut).setTarget(this.box, ["scaleX", "scaleY"]);
  }

  CloseView(): void {
    this.SetActive(false);
  }

  RefreshView(): void {
    const { mode, left, box } = this;
    ShowAwards(this.awards, mode.GetCurPassedAwards());
    const floor = format(CLanguage.GetText("c232"), mode.curFloor);
    box.child("TitleTxt", UiObject).text = format(CLanguage.GetText("c324"), floor);
    box.child("ContentTxt", UiObject).text = CLanguage.GetText("c325");
    box.child("TimesTxt", UiObject).text = format(Language.GetStr("l19"), left);
    const sweep = Language.GetStr("l198");
    const plain = box.child("SweepBtn", UiButton);
    CommonBtn.SetBtn(plain, CommonBtnBg.midB, sweep);
    CommonBtn.HideBtnIcon(plain, true);
    const double = box.child("DSweepBtn", UiButton);
    const icon = GetHbConfig(this.settings.doubleSweepCons.type)?.boundaryIcon;
    CommonBtn.SetBtn(double, CommonBtnBg.midG, format(CLanguage.GetText("c123"), 2) + sweep, icon);
    for (const button of [plain, double]) CommonBtn.SetBtnState(button, left > 0);
  }
}
