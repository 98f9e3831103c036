import { GameEvent, GameModelBase, Singleton } from "../../base";
import type { SettingKey } from "../../shared/settings";
import { CommModel } from "../common/CommModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    GuideFinish: [id: number];
  }
}

/** Which tutorials the player has finished: the server keeps it among the settings. */
export class GuideModel extends GameModelBase {
  static get Instance(): GuideModel {
    return Singleton(GuideModel);
  }

  GetGuideKey(id: number): SettingKey {
    return `GuideKey${id}`;
  }

  /** The event comes at once, the server's word later. */
  SendFinish(id: number): void {
    CommModel.Ins.CSetting(this.GetGuideKey(id), "1");
    this.DispatchEvent(GameEvent.GuideFinish, id);
  }

  GetGuideOver(id: number): boolean {
    return CommModel.Ins.GetSetting(this.GetGuideKey(id)) === "1";
  }
}
