import { GameEvent } from "../../base";
import { ShopType } from "../../shared/shop";
import { System } from "../../shared/systems";
import { ModePass } from "../../shared/tables/towerPass";
import { type ModeBadge, ModeRedDots } from "../reddot/ModeRedDots";
import { ChallengeModel } from "./ChallengeModel";

/** Buttons of the golden temple's window. */
export enum TempleRedType {
  Main = 0,
  Stages = 1,
  Pass = 2,
  Shop = 3,
}

export class Reddot_GoldenTemplate extends ModeRedDots {
  override redDotName = "Reddot_GoldenTemplate";
  protected readonly door = "ChallengeDetailView";
  protected readonly system = System.Challenge;
  protected readonly pass = [TempleRedType.Pass, ModePass.Temple] as const;
  protected readonly shop = [TempleRedType.Shop, ShopType.BossFightShop] as const;
  protected readonly badges: readonly ModeBadge[] = [
    {
      type: TempleRedType.Main,
      count: () => ChallengeModel.Ins.GetMainRedNums(),
      on: [GameEvent.Event_ChallengeDetail_RefreshList],
    },
    {
      type: TempleRedType.Stages,
      count: () => ChallengeModel.Ins.GetCommAwardRedNums(),
      on: [GameEvent.Event_ChallengeDetail_RefreshList, GameEvent.Event_ChallengeCommAward_RefreshList],
    },
  ];

  static GetTypeName(type: TempleRedType): string {
    return `GoldenTemplate${type}`;
  }

  protected nameOf(type: number): string {
    return Reddot_GoldenTemplate.GetTypeName(type);
  }
}
