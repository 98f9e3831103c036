import { GameEvent, Language } from "../../base";
import { Events, UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, BottomNode, type LoopList, UIMgr } from "../../ui";
import { ItemIcon } from "../common/ItemIcon";
import { NumTOKMA } from "../common/MoneyHelp";
import { TimeNode } from "../common/TimeNode";
import { GetItemData } from "../goods/awards";
import { type GatePassData, PassColumn } from "./GatePassData";
import { GatePassListItem, type PassStep, toStep } from "./GatePassListItem";
import { GatePassModel } from "./GatePassModel";

const helpText = 24;

/** The battle pass: its level, and what each level brings. */
export class GatePassView extends BaseView {
  private pass: GatePassData | undefined;
  private steps!: LoopList<PassStep>;
  private list!: UiList;
  private bigAward!: ItemIcon;
  private bigLevel = -1;
  private isPlaced = false;

  override InitCell(): void {
    const activity = GatePassModel.Ins.activity;
    if (!activity) {
      AddNotify_C(Language.GetStr("l57"));
      this.CloseWin();
      return;
    }
    const node = this._node!;
    this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node).Show(activity.endTime);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.list = node.child("AwardList", UiList);
    this.list.on(Events.Scroll, this, this.ShowBigAward);
    this.steps = this.MakeList(this.list, GatePassListItem);
    this.steps.SetData([]);
    this.steps.StartCreate();
    this.bigAward = ItemIcon.Create();
    this.bigAward.InitItem(node.child("GateBigAwardNode", UiComponent).child("ItemIcon", UiComponent));
    this.UpdateView();
  }

  override OnBtnClick(): void {
    const node = this._node!;
    const click = (holder: UiComponent, name: string, act: () => void) =>
      holder.child(name, UiObject).onClick(this, act);
    click(this._viewIns, "RechargeBtn", () =>
      UIMgr.Instance.OpenWin("GatePassBuyView", GatePassModel.Ins.activity),
    );
    click(node, "HelpBtn", () => UIMgr.Instance.OpenWin("HelpTipView", helpText));
    click(node.child("GateBigAwardNode", UiComponent), "GoBtn", () =>
      this.list.scrollToView(this.bigLevel, true, true),
    );
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_UpdateGatePassInfo, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_ActiveEnd, this, (_type, actId) => {
      if (actId !== this.pass?.actId) return;
      AddNotify_C(Language.GetStr("l58"));
      this.CloseWin();
    });
  }

  private UpdateView(): void {
    this.pass = GatePassModel.Ins.GetGatePassData(GatePassModel.Ins.activity?.actId ?? 0);
    if (!this.pass) return;
    const { pass } = this;
    const top = this._node!.child("GatePassBatching", UiComponent);
    const bar = top.child("LevelBar", UiProgressBar);
    bar.value = pass.exp / pass.target;
    bar.child("title", UiObject).text = `${NumTOKMA(pass.exp)}/${NumTOKMA(pass.target)}`;
    top.child("LevelTxt", UiObject).text = `${pass.level + 1}`;
    this._viewIns.child("RechargeBtn", UiObject).visible = pass.buyState === 0;
    this.steps.SetData(pass.con.awards.map((_, level) => toStep(pass, level)));
    this.steps.RefreshVirtualList();
    if (!this.isPlaced) this.MoveToCurrent(pass);
    this.ShowBigAward();
  }

  /** Once an opening: to what waits to be claimed, else to where the player is. */
  private MoveToCurrent(pass: GatePassData): void {
    this.isPlaced = true;
    const waiting = [PassColumn.Free, PassColumn.Pass].map((column) => pass.GetFirstAwardState(column));
    const first = Math.min(...waiting.filter((level) => level >= 0), pass.level);
    this.steps.MoveToIndex(first, false, true);
    this.steps.PlayIn();
  }

  /** The next one below the rows in view. */
  private ShowBigAward(): void {
    if (!this.pass) return;
    const row = this.list.getChildAt(0)?.height ?? 1;
    const level = this.pass.GetNextBigAward(this.list.firstInView + this.list.height / row - 1);
    if (level === this.bigLevel) return;
    this.bigLevel = level;
    const panel = this._node!.child("GateBigAwardNode", UiComponent);
    const [award] = this.pass.con.exAwards[level] ?? [];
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
