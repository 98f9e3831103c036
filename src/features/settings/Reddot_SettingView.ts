import { GameEvent, RedDotEvent } from "../../base";
import { PlayerModel } from "../player/PlayerModel";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";

const child = "childReddotName";

/** Reminds everybody but beginners of what the settings offer. */
export class Reddot_SettingView extends RedDotHand {
  override redDotName = "SettingView";

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    new redDotNode(child, main, () => ((PlayerModel.Ins.GetPlayerLevel() ?? 0) > 1 ? 1 : 0));
    const events = [
      RedDotEvent.Reddot_SettingView_Event,
      GameEvent.Event_Player_Init,
      GameEvent.Event_PlayerUpLevel,
    ] as const;
    this.checkOn(events, child);
  }
}
