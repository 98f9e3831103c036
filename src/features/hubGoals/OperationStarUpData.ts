import { CondType } from "../../shared/conditions";
import { StarGoalBit, type StarGoalRow } from "../../shared/tables/hubEvents";
import { rowsOf } from "../activity/ActivityRowsModel";
import { IsUnlock } from "../common/unlocks";

export class OperationStarUpItemData {
  awardState = 0;

  constructor(readonly con: StarGoalRow) {}

  /** The player has the hero, with so many stars. */
  IsMettCondition(): boolean {
    const { condition, count } = this.con;
    return IsUnlock([
      [CondType.Hero, condition, 0],
      [CondType.HeroStar, condition, count],
    ]);
  }

  get isBought(): boolean {
    return (this.awardState & (StarGoalBit.Bought | StarGoalBit.PackTaken)) !== 0;
  }

  get isClaimed(): boolean {
    return (this.awardState & StarGoalBit.Claimed) !== 0;
  }

  get isFreeLeft(): boolean {
    return this.con.freeAwards !== undefined && !this.isClaimed;
  }
}

export class OperationStarUpData {
  readonly awardDatas: readonly OperationStarUpItemData[];

  constructor(readonly actId: number) {
    this.awardDatas = rowsOf("starActConfig", actId).map((con) => new OperationStarUpItemData(con));
  }

  /** Rows count from 1. */
  SetAwardState(index: number, state: number): void {
    const goal = this.awardDatas[index - 1];
    if (goal) goal.awardState = state;
  }

  /** A free award can be claimed. Nobody is called behind the first star that is still to be reached. */
  get isWaiting(): boolean {
    const next = this.awardDatas.find((goal) => goal.isFreeLeft || !goal.IsMettCondition());
    return next?.IsMettCondition() === true;
  }
}
