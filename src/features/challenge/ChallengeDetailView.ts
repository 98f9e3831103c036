import { CFG, CLanguage, GameEvent, RedDotEvent } from "../../base";
import { UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { PlayType } from "../../shared/battle";
import { MoneyType } from "../../shared/money";
import { ShopType } from "../../shared/shop";
import type { TempleFloorRow } from "../../shared/tables/challenge";
import { ModePass } from "../../shared/tables/towerPass";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, BottomNode, CommonBtn, type LoopList, UIMgr } from "../../ui";
import { Balances } from "../common/Balances";
import { CommonSweepingView } from "../common/CommonSweepingView";
import { ModeWays } from "../common/ModeWays";
import { ChallengeDetailConfirmView } from "./ChallengeDetailConfirmView";
import { ChallengeDetailItem } from "./ChallengeDetailItem";
import { ChallengeModel, FloorState } from "./ChallengeModel";
import { Reddot_GoldenTemplate, TempleRedType } from "./Reddot_GoldenTemplate";

const shop = { shopType: ShopType.BossFightShop, moneyTyp: MoneyType.AWARD_TimeTower };

/** The golden temple: its floors from the top down. */
export class ChallengeDetailView extends BaseView {
  private floors!: LoopList<TempleFloorRow>;
  private confirming!: ChallengeDetailConfirmView;
  private sweeping!: CommonSweepingView;

  private get model(): ChallengeModel {
    return ChallengeModel.Ins;
  }

  override InitCell(): void {
    const node = this._node!;
    const view = this._viewIns;
    const part = (name: string) => view.child(name, UiComponent);
    const bottom = this.MakeCell(BottomNode, part("CommTab"), view);
    bottom.CellRefresh(this.winName);
    bottom.SetListVisible(false);
    this.MakeCell(Balances, node.child("Balances", UiComponent), node).Show(
      { type: MoneyType.AWARD_DIAMOND, id: 0 },
      { type: MoneyType.AWARD_TimeTower, id: 0 },
    );
    this.floors = this.MakeList(node.child("List", UiList), ChallengeDetailItem);
    this.floors.SetItemClick((index) => this.Choose(index));
    this.floors.SetData(this.model.GetChallengeDetailEntries());
    this.floors.StartCreate();
    this.confirming = this.MakeCell(ChallengeDetailConfirmView, part("ConfirmView"), view);
    this.sweeping = this.MakeCell(CommonSweepingView, part("SweepingView"), view, [
      this.model,
      CFG.skyTowerGlobalConfig,
    ]);
    this.ShowWays();
    this.RefreshList();
    this.ShowSweepDot();
  }

  private ShowWays(): void {
    const dot = (type: TempleRedType) => Reddot_GoldenTemplate.GetTypeName(type);
    this.MakeCell(ModeWays, this._viewIns.child("BottomBtnList", UiComponent), this._viewIns).Show(
      this.winName,
      {
        first: {
          dot: dot(TempleRedType.Stages),
          open: () => UIMgr.Instance.OpenWin("ChallengeCommAwardView"),
        },
        pass: [ModePass.Temple, dot(TempleRedType.Pass)],
        shop: [shop, dot(TempleRedType.Shop)],
      },
    );
  }

  private get sweepBtn(): UiButton {
    return this._node!.child("SweepingBtn", UiButton);
  }

  override OnBtnClick(): void {
    this._node!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("HelpTipView", CFG.dungeonConfig[PlayType.SkyTower].ruletextId),
    );
    this.sweepBtn.onClick(this, () => {
      if (this.model.GetCurPassedFloor() > 0) this.sweeping.OpenView();
      else AddNotify_C(format(CLanguage.GetText("c326"), 1));
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ChallengeDetail_RefreshList, this, () => {
      this.RefreshList();
      this.ShowSweepDot();
    });
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowSweepDot);
  }

  /** Back from one of the windows beside it. */
  override OnEnable(): void {
    this.RefreshList();
  }

  /** The highest floor that was won comes into view, and above it the next one. */
  private RefreshList(): void {
    const { length } = this.model.GetChallengeDetailEntries();
    this.floors.RefreshVirtualList();
    this.floors.MoveToIndex(Math.min(length - 1, length - this.model.GetCurPassedFloor()));
  }

  private ShowSweepDot(): void {
    CommonBtn.SetBtnRedNode(this.sweepBtn, this.model.GetSweepable());
  }

  private Choose(index: number): void {
    const floor = this.model.GetChallengeDetailEntries()[index];
    if (this.model.GetChallengeDetailEntryState(floor.selfId) === FloorState.Next)
      this.confirming.OpenView(floor);
  }
}
