import { CFG, CLanguage, GameEvent } from "../../base";
import { AwardState } from "../../shared/awardState";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import { GSdk } from "../platform/GSdk";
import { OperationStarUpItem, type StarOffer } from "./OperationStarUpItem";
import {
  isBought,
  isClaimable,
  isClaimed,
  isReached,
  OperationStarUpModel,
  type StarGoal,
} from "./OperationStarUpModel";

/** Stars of the week's guests. */
export class OperationStarUpView extends ActivityListPage<StarOffer> {
  protected readonly itemClass = OperationStarUpItem;
  protected readonly news = GameEvent.Event_OperationStarUp_List;

  /** The player may raise a hero while the page is open. */
  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_Hero_StarUp, this, () => this.Active && this.ShowActivity());
  }

  protected override GetRows(): StarOffer[] {
    return OperationStarUpModel.Ins.GetActData(this.actId).map((goal) => this.ToOffer(goal));
  }

  private ToOffer(goal: StarGoal): StarOffer {
    const { condition, count, freeAwards, exAwards, chargeId, oldPrice } = goal.con;
    return {
      ...{ name: `${CFG.heroConfig[condition].name}升到${count}星`, isReached: isReached(goal) },
      ...{ awards: exAwards, price: { rechargeId: chargeId }, oldPrice, isSoldOut: isBought(goal) },
      free: freeAwards && {
        awards: [freeAwards],
        state: isClaimed(goal) ? AwardState.Claimed : AwardState.Open,
        claim: isClaimable(goal) ? () => this.Claim(goal) : undefined,
      },
      buy: () => this.Buy(goal),
    };
  }

  private Claim({ con }: StarGoal): void {
    if (this.CheckOnGoing()) OperationStarUpModel.Ins.CHeroStarAward(this.actId, con.id);
  }

  private Buy(goal: StarGoal): void {
    if (!isReached(goal)) AddNotify_C(CLanguage.GetText("c209"));
    else if (this.CheckOnGoing()) GSdk.GSDKPay(goal.con.chargeId);
  }
}
