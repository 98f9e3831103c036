import { GameEvent, Language } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { IconName } from "../../shared/icons";
import { ActType } from "../../shared/tables/activities";
import { format } from "../../shared/text";
import type { TableText } from "../../shared/texts";
import { AddNotify_C, BottomNode, GetImageUrl, UIMgr } from "../../ui";
import { ActivityViewBase } from "../activity/ActivityViewBase";
import { Ladder } from "../common/Ladder";
import type { Step } from "../common/LadderItem";
import { FundFooter } from "./FundFooter";
import { fundSteps } from "./fundSteps";
import type { NewBeeHeroInfoData } from "./NewBeeHeroInfoData";
import { NewBeeHeroModel } from "./NewBeeHeroModel";

/** What a tap hears where there is nothing to claim. */
const reasons: Record<AwardState, TableText> = {
  [AwardState.Open]: "l83",
  [AwardState.Claimed]: "l80",
  // The rows above come first.
  [AwardState.Claimable]: "l115",
  [AwardState.Locked]: "l84",
};

/** The hero fund: days won bring fragments of its guest. */
export class NewBeeHeroView extends ActivityViewBase {
  protected readonly actType = ActType.NewBeeHero;
  protected readonly enterSysName = "NewBeeHeroView";
  private ladder!: Ladder;
  private footer!: FundFooter;

  override InitCell(): void {
    const { fund } = this;
    if (!fund) {
      AddNotify_C(Language.GetStr("l58"));
      this.CloseWin();
      return;
    }
    super.InitCell();
    const node = this._node!;
    const { heroImg, ValueType, languageId } = fund.config;
    node.child("Bg", UiLoader).url = format(IconName.BigTexture, `ztyx_img_banner_${heroImg}`);
    node.child("TipsTxt", UiObject).text = Language.GetStr(languageId as TableText);
    const icon = node.child("CountNode", UiComponent).child("Icon", UiLoader);
    icon.url = GetImageUrl(`ztyx_icon_cond_${ValueType}`) ?? "";
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.footer = this.MakeCell(FundFooter, node.child("FundFooter", UiComponent), this._viewIns);
    this.ladder = this.MakeCell(Ladder, node.child("AwardList", UiList), this._viewIns);
    this.UpdateGears();
    this.ladder.Open(toSteps(fund), fund.GetScrollIndex());
  }

  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_NewBeeHero, this, this.UpdateGears);
  }

  private get fund(): NewBeeHeroInfoData | undefined {
    return NewBeeHeroModel.Ins.GetGearData(this.activity?.actId ?? 0);
  }

  private UpdateGears(): void {
    const { fund } = this;
    if (!fund) return;
    const { chargeId, goldChargeId } = fund.config;
    this._node!.child("CountNode", UiComponent).child("Count", UiObject).text = `${fund.progress}天`;
    this.footer.Show(fund, [chargeId, goldChargeId]);
    this.ladder.Show(toSteps(fund));
  }
}

const toSteps = (fund: NewBeeHeroInfoData): Step[] =>
  fundSteps(fund, {
    claim: (row, column) => NewBeeHeroModel.Ins.CGrowFundAward(fund.actId, row, column),
    rest: (row, column) => ({
      refuse: () => {
        const state = fund.GetGearsCharge(column) ? fund.StateOf(row, column) : AwardState.Locked;
        AddNotify_C(Language.GetStr(reasons[state]));
      },
      showChest: (awards) => UIMgr.Instance.OpenWin("GateBoxAwardView", { awards, isOkBtn: true }),
    }),
  });
