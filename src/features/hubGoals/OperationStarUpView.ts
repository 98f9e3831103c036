import { CFG, CLanguage, GameEvent } from "../../base";
import { AwardState } from "../../shared/awardState";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import { GSdk } from "../platform/GSdk";
import type { OperationStarUpItemData } from "./OperationStarUpData";
import { OperationStarUpItem, type StarOffer } from "./OperationStarUpItem";
import { OperationStarUpModel } from "./OperationStarUpModel";

/** Stars of the week's guests. */
export class OperationStarUpView extends ActivityListPage<OperationStarUpItemData, StarOffer> {
  protected readonly itemClass = OperationStarUpItem;
  protected readonly news = GameEvent.Event_OperationStarUp_List;

  /** The player may raise a hero while the page is open. */
  override OnEvent(): void {
    super.OnEvent();
    this.Follow(GameEvent.Event_Hero_StarUp, this.ShowActivity);
  }

  protected GetDatas(): readonly OperationStarUpItemData[] {
    return OperationStarUpModel.Ins.GetActData(this.actId)?.awardDatas ?? [];
  }

  protected ToRow(goal: OperationStarUpItemData): StarOffer {
    const { condition, count, freeAwards, exAwards, chargeId, oldPrice } = goal.con;
    const { isBought, isClaimed } = goal;
    const isReached = goal.IsMettCondition();
    return {
      name: `${CFG.heroConfig[condition].name}升到${count}星`,
      isReached,
      awards: exAwards,
      price: { rechargeId: chargeId },
      oldPrice,
      isSoldOut: isBought,
      free: freeAwards && {
        awards: [freeAwards],
        state: isClaimed ? AwardState.Claimed : AwardState.Open,
        claim: isReached && !isClaimed ? () => this.Claim(goal) : undefined,
      },
      buy: () => this.Buy(goal),
    };
  }

  private Claim({ con }: OperationStarUpItemData): void {
    if (this.CheckOnGoing()) OperationStarUpModel.Ins.CHeroStarAward(this.actId, con.id);
  }

  private Buy(goal: OperationStarUpItemData): void {
    if (!goal.IsMettCondition()) AddNotify_C(CLanguage.GetText("c209"));
    else if (this.CheckOnGoing()) GSdk.GSDKPay(goal.con.chargeId);
  }
}
