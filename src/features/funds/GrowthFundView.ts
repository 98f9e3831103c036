import { CFG, GameEvent, Language } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { BaseView, BottomNode, UITabCustom } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { Ladder } from "../common/Ladder";
import { GetItemData } from "../goods/awards";
import { FundFooter } from "./FundFooter";
import { fundSteps } from "./fundSteps";
import type { GearsInfoData } from "./GearsInfoData";
import { GrowthFundModel } from "./GrowthFundModel";

/** The growth fund, a gear behind each tab. */
export class GrowthFundView extends BaseView {
  private gear = 1;
  private tabs!: UITabCustom;
  private ladder!: Ladder;
  private footer!: FundFooter;

  override OnInitData(): void {
    this.gear = 1;
  }

  override InitCell(): void {
    const node = this._node!;
    node.child("TipsTxt", UiObject).text = Language.GetStr("l50");
    const diamond = GetItemData({ type: MoneyType.AWARD_DIAMOND, id: 0, count: 0 });
    node.child("CountNode", UiComponent).child("Icon", UiLoader).url = GetItemIconUrl(diamond) ?? "";
    this.ladder = this.MakeCell(Ladder, node.child("AwardList", UiList), this._viewIns);
    this.footer = this.MakeCell(FundFooter, node.child("FundFooter", UiComponent), this._viewIns);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    const gears = GrowthFundModel.Ins.GetTabDataList();
    this.tabs = this.MakeCell(UITabCustom, bottom.GetTabList(), this._viewIns, gears);
    this.tabs.SetItemClickFun((index) => this.Select(index + 1));
    this.tabs.ItemSelect(firstGear(gears.length) - 1);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_GrowFund, this, this.UpdateGears);
  }

  private get fund(): GearsInfoData | undefined {
    return GrowthFundModel.Ins.GetGearData(this.gear);
  }

  private Select(gear: number): void {
    this.gear = gear;
    this.UpdateGears();
    const { fund } = this;
    if (fund) this.ladder.Open(toSteps(fund), GrowthFundModel.Ins.GetScrollIndex(gear - 1));
  }

  private UpdateGears(): void {
    const { fund, gear } = this;
    if (!fund) return;
    this._node!.child("CountNode", UiComponent).child("Count", UiObject).text = `${fund.GetGreasDia()}`;
    this.tabs.RefShow(GrowthFundModel.Ins.GetTabDataList());
    this.footer.Show(fund, CFG.growthFundGlobalConfig.chargeId[gear - 1]);
    this.ladder.Show(toSteps(fund));
  }
}

const toSteps = (fund: GearsInfoData) =>
  fundSteps(fund, {
    claim: (row, column) => GrowthFundModel.Ins.CGrowFundAward(fund.rows[row].id, column),
  });

/** The first with something to claim, else the last whose first level is reached. */
function firstGear(count: number): number {
  const gears = Array.from({ length: count }, (_, index) => index + 1);
  const is = (test: (fund: GearsInfoData) => boolean) => (gear: number) => {
    const fund = GrowthFundModel.Ins.GetGearData(gear);
    return fund !== undefined && test(fund);
  };
  const waiting = gears.find(is((fund) => fund.rows.some((_, row) => fund.IsWaiting(row))));
  return waiting ?? gears.findLast(is((fund) => fund.GetAwardUnlock(0))) ?? 1;
}
