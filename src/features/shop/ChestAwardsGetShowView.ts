import { GameEvent } from "../../base";
import { UiComponent, UiList } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { CelebrationView, SoundMgr, UIMgr } from "../../ui";
import { type HeroAward, HeroCardGoods } from "./HeroCardGoods";

declare module "../../ui/windows" {
  interface WindowArgs {
    ChestAwardsGetShowView: HeroAward[];
  }
}

/** The heroes whose fragments were in a won chest. */
export class ChestAwardsGetShowView extends CelebrationView {
  override InitCell(): void {
    UIMgr.Instance.CloseWin("ChestOpenView");
    const cards = this.MakeList<HeroAward>(this._animNode!.child("AwardList", UiList), HeroCardGoods);
    cards.SetData(this.GetViewData<HeroAward[]>()!);
    cards.SetItemClick(() => this.Tap());
    cards.StartCreate();
    this.CreateSp(effectNumbers.awardBurst, this._animNode!.child("AnimationNode", UiComponent).node);
    SoundMgr.PlaySound(soundNumbers.rarePrize);
  }

  /** Better chests may have waited for this. */
  override OnHide(): void {
    this.DispatchEvent(GameEvent.Event_Box_UpEffectEvent);
  }
}
