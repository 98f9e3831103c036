import { GameEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { PlayerInfoModel } from "./PlayerInfoModel";

/** Avatars and frames that can be unlocked. */
export class Reddot_PlayerInfo extends RedDotHand {
  override redDotName = "PlayerInfoView";

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    const model = PlayerInfoModel.Ins;
    new redDotNode(this.GetTabName("Avatar"), main, () => model.GetCanUnlockAvatarNums());
    new redDotNode(this.GetTabName("Frame"), main, () => model.GetCanUnlockFrameNums());
    this.checkOn([
      GameEvent.Event_Bag_UpdateBagTypeData,
      GameEvent.Event_Bag_AddItem,
      GameEvent.Event_Bag_DelItem,
      GameEvent.Event_Bag_UpdateItem,
      GameEvent.Event_Hero_Date,
      GameEvent.Event_Update_Money,
      GameEvent.Event_PlayerInformation_Refresh,
    ]);
  }

  GetTabName(name: "Avatar" | "Frame"): string {
    return `ReddotPlayerInfo_${name}`;
  }
}
