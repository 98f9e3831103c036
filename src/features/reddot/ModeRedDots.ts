import { EventSystem, GameEvent, RedDotEvent } from "../../base";
import type { EventName } from "../../base/EventSystem";
import type { ShopType } from "../../shared/shop";
import { System } from "../../shared/systems";
import { HomeTab } from "../../shared/tables/menus";
import type { ModePass } from "../../shared/tables/towerPass";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { ShopModel } from "../shop/ShopModel";
import { CommGatePassModel } from "../towerPass/CommGatePassModel";
import { RedDotHand } from "./RedDotHand";
import { RedDotMgr } from "./RedDotMgr";
import { redDotNode } from "./redDotNode";

const hub = "MainViewChallenge";

/** What a button of a mode's window counts, and what may change that. */
export interface ModeBadge {
  type: number;
  count: () => number;
  on: readonly EventName[];
}

/** The badges of a challenge mode: one for each button of its window, all under the hub's. */
export abstract class ModeRedDots extends RedDotHand {
  /** The menu of its window, and the system that opens it. */
  protected abstract readonly door: string;
  protected abstract readonly system: number;
  protected abstract readonly badges: readonly ModeBadge[];
  /** Types of the badges that all modes have, and which pass and shop they speak of. */
  protected abstract readonly pass: readonly [type: number, pass: ModePass];
  protected abstract readonly shop: readonly [type: number, shop: ShopType];

  protected abstract nameOf(type: number): string;

  override Init(): void {
    const main = new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Challenge));
    const [passType, pass] = this.pass;
    const [shopType, shop] = this.shop;
    const all: ModeBadge[] = [
      ...this.badges,
      {
        type: passType,
        count: () => CommGatePassModel.Ins.CheckGetAward(pass),
        on: [RedDotEvent.Reddot_BossFightGatePass],
      },
      { type: shopType, count: () => ShopModel.Ins.CheckBossFightShopRed(shop), on: [] },
    ];
    for (const { type, count, on } of all) {
      new redDotNode(this.nameOf(type), main, () => (this.isOpen ? count() : 0));
      this.checkOn(on, this.nameOf(type));
    }
    EventSystem.AddEvent(RedDotEvent.Reddot_BossFightShop, this, (changed) => {
      if (changed === shop) this.OnRefreshRedDot(shopType);
    });
    EventSystem.AddEvent(GameEvent.Event_System_NewOpen, this, (system) => {
      if (system === System.Challenge || system === this.system) RedDotMgr.Ins.CheckRedDot(this.redDotName);
    });
  }

  protected get isOpen(): boolean {
    return GetMainMenuIsOpen(hub) && GetMainMenuIsOpen(this.door);
  }

  OnRefreshRedDot(type: number): void {
    RedDotMgr.Ins.CheckRedDot(this.nameOf(type));
  }
}
