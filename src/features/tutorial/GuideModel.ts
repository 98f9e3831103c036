import { GameModelBase, Singleton } from "../../base";
import { format } from "../../shared/text";
import { CommModel } from "../common/CommModel";

/** Which tutorials the player has finished. */
export class GuideModel extends GameModelBase {
  static get Ins(): GuideModel {
    return Singleton(GuideModel);
  }

  GetGuideOver(id: number): boolean {
    return CommModel.Ins.GetSetting(format("GuideKey{0}", id)) === "1";
  }
}
