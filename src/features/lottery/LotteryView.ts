/*
 * Shows the open pools as a list and loads the effects of a draw ahead of time. The list is built
 * once, then filled again whenever the view is enabled or an event may have changed the pools. One
 * of these events comes from the countdown of a pool that has run out.
 */
import { CFG, GameEvent, LoadType, ResMgr } from "../../base";
import { UiList } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { BaseView, type LoopList } from "../../ui";
import { LotteryChild } from "./LotteryChild";
import { LotteryModel } from "./LotteryModel";

/** The summon pools, section by section: a tab of the shop. */
export class LotteryView extends BaseView {
  private allList!: LoopList<number>;

  override InitCell(): void {
    const list = this._viewIns.child("allList", UiList);
    list.scrollItemToViewOnClick = false;
    this.Adaptive(list);
    this.allList = this.MakeList<number>(list, LotteryChild);
    this.allList.SetData(LotteryModel.Ins.GetOpenList());
    this.allList.StartCreate(false);
    this.allList.AdaptiveList();
    this.allList.PlayIn();
    this.LoadEffects();
  }

  /** Whoever is drawn first must not be late. */
  private LoadEffects(): void {
    // A quality without effects adds nothing, so the loop below meets only real numbers.
    const rare = [3, 6].flatMap((quality) => LotteryModel.Ins.GetEffData(quality) ?? []);
    for (const effect of [effectNumbers.draw, ...rare])
      ResMgr.LoadAsset(CFG.effectConfig[effect].route, LoadType.EngineLoad, null, null, false);
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, this.SetAllList);
    this.Follow(GameEvent.Event_Lottery, this.SetAllList);
    // Sent by PoolClock when a draw for an ad opens or an event ends.
    this.Follow(GameEvent.Event_Lottery_TimeEend, this.SetAllList);
    this.Follow(GameEvent.Event_BlessingWish, this.SetAllList);
    this.Follow(GameEvent.Event_ActiveOpen, this.SetAllList);
  }

  override OnEnable(): void {
    this.SetAllList();
  }

  /** Pools come and go. */
  SetAllList(): void {
    // Asks for the open pools anew, since the list made in InitCell may have changed by now.
    this.allList.SetData(LotteryModel.Ins.GetOpenList());
    this.allList.RefreshVirtualList();
  }
}
