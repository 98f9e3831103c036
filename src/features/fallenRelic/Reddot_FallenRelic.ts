import { CFG, GameEvent } from "../../base";
import { ShopType } from "../../shared/shop";
import { System } from "../../shared/systems";
import { ModePass } from "../../shared/tables/towerPass";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { type ModeBadge, ModeRedDots } from "../reddot/ModeRedDots";
import { FallenRelicModel } from "./FallenRelicModel";

/** Buttons of the lost relic's window. The ranking's awards come by letter: it never asks for anybody. */
export enum RelicRedType {
  Battle = 0,
  Formation = 1,
  Pass = 2,
  Shop = 3,
  Ranking = 4,
  Damage = 5,
  Bless = 6,
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

export class Reddot_FallenRelic extends ModeRedDots {
  override redDotName = "Reddot_FallenRelic";
  protected readonly door = "FallenRelicMainView";
  protected readonly system = System.FallenRelic;
  protected readonly pass = [RelicRedType.Pass, ModePass.Relic] as const;
  protected readonly shop = [RelicRedType.Shop, ShopType.FallenRelicShop] as const;
  protected readonly badges: readonly ModeBadge[] = [
    {
      type: RelicRedType.Battle,
      count: () => Math.max(0, FallenRelicModel.Ins.freeFightCount - FallenRelicModel.Ins.dailyTimes),
      on: [GameEvent.Event_FallenRelic_AllInfo],
    },
    {
      type: RelicRedType.Formation,
      count: () => Number(!FallenRelicModel.Ins.CheckAllIsFighting()),
      on: [GameEvent.Event_FallenRelic_AllInfo, GameEvent.Event_FallenRelic_HeroFormation],
    },
    { type: RelicRedType.Ranking, count: () => 0, on: [] },
    {
      type: RelicRedType.Damage,
      count: () => FallenRelicModel.Ins.GetDamageRewardRedNums(),
      on: [GameEvent.Event_FallenRelic_AllInfo, GameEvent.Event_FallenRelic_BoxAward],
    },
    {
      type: RelicRedType.Bless,
      count: () => CFG.lostRelicGlobalConfig.helpSkill.length - sum(FallenRelicModel.Ins.bless),
      on: [GameEvent.Event_FallenRelic_AllInfo],
    },
  ];

  /** The relic lies behind the tower. */
  protected override get isOpen(): boolean {
    return super.isOpen && GetMainMenuIsOpen("SuspensionTowerView");
  }

  static GetName(type: RelicRedType): string {
    return `FallenRelicRedType_${type}`;
  }

  protected nameOf(type: number): string {
    return Reddot_FallenRelic.GetName(type);
  }
}
