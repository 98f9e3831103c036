import { CFG, EventSystem, GameEvent } from "../../base";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { VipModel, vipTabKey } from "./VipModel";

const menu = "VipView";

/** The day's VIP gift, and levels that the player has yet to look at. */
export class Reddot_VipTab extends RedDotHand {
  override redDotName = "HeroUpCardMainView";

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    const name = this.getRedName(0);
    const tab = new redDotNode(name, main, () => VipModel.Ins.GetVipReddot());
    // Levels that nobody can look at yet are no news.
    for (const { id } of CFG.vipConfig)
      new redDotNode(this.getVipChildRedName(id), tab, () =>
        GetMainMenuIsOpen(menu) ? VipModel.Ins.GetExistNewLevel(id) : 0,
      );
    this.checkOn(
      [
        GameEvent.Event_Vip_UpdateView,
        GameEvent.Event_Vip_DayAwardUpdate,
        GameEvent.Event_System_NewOpen,
        GameEvent.Event_NewDay,
        GameEvent.Event_PlayerVipLevel,
      ],
      name,
    );
    EventSystem.AddEvent(GameEvent.Reddot_Comm_Setting, this, (key) => {
      if (CFG.vipConfig.some(({ id }) => vipTabKey(id) === key)) RedDotMgr.Ins.CheckRedDot(name);
    });
  }

  /** 0 the VIP levels, 1 the cards. */
  getRedName(tab: number): string {
    return `VipRedTab${tab}`;
  }

  getVipChildRedName(level: number): string {
    return `VipChildRed${level}`;
  }
}
