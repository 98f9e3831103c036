import { CFG, CLanguage, GameEvent } from "../../base";
import { UiButton, UiComponent, UiList, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { IconName } from "../../shared/icons";
import { PassColumn } from "../../shared/tables/gatePass";
import { AllAwards } from "../../shared/tables/towerPass";
import { format } from "../../shared/text";
import { BaseView, BottomNode, GetImageUrl, UITabCustom, type UITabCustomData } from "../../ui";
import { Ladder } from "../common/Ladder";
import type { Step } from "../common/LadderItem";
import { TimeNode } from "../common/TimeNode";
import { Pay, ShowPrice } from "../shop/price";
import { CommGatePassModel } from "./CommGatePassModel";
import type { CommGatePassTypeData } from "./CommGatePassTypeData";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The pass to begin with; without one the first that has anything left. */
    CommGatePassView: number | undefined;
  }
}

/** The passes of the challenge modes, one behind each tab. */
export class CommGatePassView extends BaseView {
  private type = 0;
  private tabs: UITabCustomData[] = [];
  private ladder!: Ladder;
  private time!: TimeNode;

  override OnInitData(): void {
    this.type = this.GetViewData<number | undefined>() ?? CommGatePassModel.Ins.GetOpenGatePassType();
    this.tabs = CommGatePassModel.Ins.GetTabDataListSort();
  }

  override InitCell(): void {
    const node = this._node!;
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.time = this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node);
    this.ladder = this.MakeCell(Ladder, node.child("AwardList", UiList), this._viewIns);
    const bar = this.MakeCell(UITabCustom, bottom.GetTabList(), this._viewIns, this.tabs);
    bar.SetItemClickFun((index) => this.Select(index));
    bar.ItemSelect(
      Math.max(
        0,
        this.tabs.findIndex(({ config }) => config.arg === this.type),
      ),
      null,
      true,
    );
  }

  override OnBtnClick(): void {
    this.buyBtn.onClick(this, () => {
      const { product } = this;
      if (product !== undefined) Pay({ rechargeId: product });
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_UpdateBossFightGatePass, this, () => {
      this.UpdateView();
      this.ladder.MoveTo(this.pass?.moveIndex ?? 0);
    });
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.tabs = CommGatePassModel.Ins.GetTabDataListSort();
      this.InitCell();
    });
  }

  private get pass(): CommGatePassTypeData | undefined {
    return CommGatePassModel.Ins.GetGateTypeData(this.type);
  }

  private get buyBtn(): UiButton {
    return this._node!.child("BuyNode", UiComponent).child("BuyBtn", UiButton);
  }

  /** What sells the paid awards of the present gear. */
  private get product(): number | undefined {
    return CFG.skyTowerActGlobalConfig.chargeId[this.type - 1]?.[(this.pass?.curGearIndex ?? 1) - 1];
  }

  private Select(index: number): void {
    const { arg = 0 } = this.tabs[index].config;
    this.type = arg;
    const { banner, adDesc, expIcon } = CFG.skyTowerActGlobalConfig;
    const node = this._node!;
    node.child("Bg", UiLoader).url = format(IconName.BigTexture, banner[arg - 1]);
    node.child("Tips", UiObject).text = adDesc[arg - 1];
    this.top.child("Mark", UiLoader).url = GetImageUrl(expIcon[arg - 1]) ?? "";
    this.UpdateView();
    if (this.pass) this.ladder.Open(toSteps(this.pass), this.pass.moveIndex);
  }

  private get top(): UiComponent {
    return this._node!.child("GatePassBatching", UiComponent);
  }

  private UpdateView(): void {
    const { pass, product } = this;
    if (!pass) return;
    const { exp, neededExp, passLevel, resetTime, curGearIndex = 1 } = pass;
    const name = this.tabs.find(({ config }) => config.arg === this.type)?.config.name ?? "";
    this._node!.child("TitleTxt", UiObject).text = curGearIndex > 1 ? `${name} 第${curGearIndex}期` : name;
    const bar = this.top.child("ProgressBar", UiProgressBar);
    bar.value = neededExp ? exp / neededExp : 1;
    bar.child("title", UiObject).text = neededExp ? `${exp}/${neededExp}` : CLanguage.GetText("c216");
    const { levelDesc } = CFG.skyTowerActGlobalConfig;
    this.top.child("GateLevel", UiObject).text = format(levelDesc[this.type - 1], passLevel);
    this._node!.child("TimeNode", UiObject).visible = resetTime > 0;
    if (resetTime > 0) this.time.Show(resetTime);
    ShowPrice(this.buyBtn, { rechargeId: product ?? 0 }, pass.GetGearsCharge(PassColumn.Pass));
    this.ladder.Show(toSteps(pass));
  }
}

/** Awards are claimed all at once, whichever is tapped. */
function toSteps(pass: CommGatePassTypeData): Step[] {
  const reached = pass.GetScrollIndex();
  return pass.rows.map((row, index) => ({
    name: `${row.level}`,
    isReached: index < reached,
    isCurrent: index === reached - 1,
    columns: [PassColumn.Free, PassColumn.Pass].map((column) => {
      const state = pass.GetGearsCharge(column) ? pass.GetAwardState(row, column) : AwardState.Locked;
      const isWaiting = state === AwardState.Claimable;
      return {
        awards: column === PassColumn.Free ? row.freeAwards : row.awards,
        state,
        claim: isWaiting
          ? () => CommGatePassModel.Ins.CGrowFundAward(pass.commGatePassType, AllAwards, PassColumn.Free)
          : undefined,
      };
    }),
  }));
}
