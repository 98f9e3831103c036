import { GameEvent } from "../../base";
import { ShopType } from "../../shared/shop";
import { System } from "../../shared/systems";
import { ModePass } from "../../shared/tables/towerPass";
import { type ModeBadge, ModeRedDots } from "../reddot/ModeRedDots";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

/** Buttons of the floating tower's window. The ranking never asks for anybody. */
export enum SkyRedType {
  Main = 0,
  LineUp = 1,
  Ranking = 2,
  Pass = 3,
  Shop = 4,
}

export class Reddot_NewSky extends ModeRedDots {
  override redDotName = "Reddot_SuspensionTower";
  protected readonly door = "SuspensionTowerView";
  protected readonly system = System.SuspensionTower;
  protected readonly pass = [SkyRedType.Pass, ModePass.Tower] as const;
  protected readonly shop = [SkyRedType.Shop, ShopType.ImpendingTowerShop] as const;
  protected readonly badges: readonly ModeBadge[] = [
    {
      type: SkyRedType.Main,
      count: () => SuspensionTowerModel.Ins.GetRedNums(),
      on: [GameEvent.Event_SuspensionTower_Info, GameEvent.Event_SuspensionTower_Sweep],
    },
    {
      type: SkyRedType.LineUp,
      count: () => SuspensionTowerLineUpModel.Ins.GetRedNums(),
      on: [GameEvent.Event_SuspensionTower_UpdateAllGrid, GameEvent.Event_Hero_AllHeroRef],
    },
  ];

  static GetTypeName(type: SkyRedType): string {
    return `SuspensionRedType${type}`;
  }

  protected nameOf(type: number): string {
    return Reddot_NewSky.GetTypeName(type);
  }
}
