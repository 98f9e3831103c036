import { GameEvent, Language } from "../../base";
import { Events, UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import { ActType } from "../../shared/tables/activities";
import { PassColumn, PassKind } from "../../shared/tables/gatePass";
import { format } from "../../shared/text";
import { AddNotify_C, BottomNode, UIMgr } from "../../ui";
import { ActivityViewBase } from "../activity/ActivityViewBase";
import { ItemIcon } from "../common/ItemIcon";
import { Ladder } from "../common/Ladder";
import { NumTOKMA } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import type { GatePassActivityData } from "./GatePassActivityData";
import { GatePassListItem, type PassStep, toSteps } from "./GatePassListItem";
import { GatePassModel } from "./GatePassModel";

const helpText = 24;

/** The battle pass: its level, and what each level brings. */
export class GatePassView extends ActivityViewBase {
  protected readonly actType = ActType.GatePass;
  protected readonly enterSysName = "GatePassView";
  private pass: GatePassActivityData | undefined;
  private ladder!: Ladder<PassStep>;
  private list!: UiList;
  private bigAward!: ItemIcon;
  private bigLevel = -1;
  private isPlaced = false;

  override InitCell(): void {
    if (!this.activity) {
      AddNotify_C(Language.GetStr("l57"));
      this.CloseWin();
      return;
    }
    super.InitCell();
    const node = this._node!;
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.list = node.child("AwardList", UiList);
    this.list.on(Events.Scroll, this, this.ShowBigAward);
    this.ladder = this.MakeCell(Ladder<PassStep>, this.list, this._viewIns, GatePassListItem);
    this.bigAward = ItemIcon.Create();
    this.bigAward.InitItem(node.child("GateBigAwardNode", UiComponent).child("ItemIcon", UiComponent));
    this.UpdateView();
  }

  override OnBtnClick(): void {
    const node = this._node!;
    const click = (holder: UiComponent, name: string, act: () => void) =>
      holder.child(name, UiObject).onClick(this, act);
    click(this._viewIns, "RechargeBtn", () => UIMgr.Instance.OpenWin("GatePassBuyView", this.activity));
    click(node, "HelpBtn", () => UIMgr.Instance.OpenWin("HelpTipView", helpText));
    click(this.top, "BoxBtn", () => this.pass?.GetCycleAward());
    click(node.child("GateBigAwardNode", UiComponent), "GoBtn", () =>
      this.list.scrollToView(this.bigLevel, true, true),
    );
  }

  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_UpdateGatePassInfo, this, this.UpdateView);
  }

  private get top(): UiComponent {
    return this._node!.child("GatePassBatching", UiComponent);
  }

  private UpdateView(): void {
    this.pass = GatePassModel.Ins.GetGatePassData(this.activity?.actId ?? 0);
    if (!this.pass) return;
    const { pass } = this;
    this.ShowLevel(pass);
    this._viewIns.child("RechargeBtn", UiObject).visible = !pass.GetBuyState(PassKind.Gold);
    if (this.isPlaced) this.ladder.Show(toSteps(pass));
    else this.Open(pass);
    this.ShowBigAward();
  }

  /** After the last level the bar fills one chest after the other. */
  private ShowLevel(pass: GatePassActivityData): void {
    const { top } = this;
    const isLast = pass.GetMaxLevel();
    const bar = top.child("LevelBar", UiProgressBar);
    bar.value = Math.min(1, pass.exp / pass.target);
    bar.child("title", UiObject).text = `${NumTOKMA(pass.exp)}/${NumTOKMA(pass.target)}`;
    top.child("LevelNode", UiObject).visible = !isLast;
    top.child("LevelNode", UiComponent).child("LevelTxt", UiObject).text = `${pass.level + 1}`;
    const box = top.child("BoxBtn", UiComponent);
    box.visible = isLast;
    box.child("RedNode", UiObject).visible = pass.chests > 0;
    box.child("CountTxt", UiObject).text = pass.chests > 1 ? `x${pass.chests}` : "";
  }

  /** Once an opening: to what waits to be claimed, else to where the player is. */
  private Open(pass: GatePassActivityData): void {
    this.isPlaced = true;
    const waiting = [PassColumn.Free, PassColumn.Pass].map((column) => pass.GetFirstAwardState(column));
    const first = Math.min(...waiting.filter((level) => level >= 0), pass.level);
    this.ladder.Open(toSteps(pass), first, true);
  }

  /** The next one below the rows in view. */
  private ShowBigAward(): void {
    if (!this.pass) return;
    const row = this.list.getChildAt(0)?.height ?? 1;
    const level = this.pass.GetNextBigAward(this.list.firstInView + this.list.height / row - 1);
    if (level === this.bigLevel) return;
    this.bigLevel = level;
    const panel = this._node!.child("GateBigAwardNode", UiComponent);
    const [award] = this.pass.GetAwards(PassColumn.Pass)[level] ?? [];
    panel.visible = award !== undefined;
    if (!award) return;
    this.bigAward.SetItemData(GetItemData(award));
    panel.child("BigLevelTxt", UiObject).text = format(Language.GetStr("l1"), level);
  }

  override OnReleaseUI(): void {
    this.isPlaced = false;
    this.bigLevel = -1;
  }
}
