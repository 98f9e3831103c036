import { CFG, glog } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { CellNode } from "../../ui";
import { MiningModel } from "./MiningModel";
import { ShowMiner } from "./MiningPosItem";
import { lampPlace } from "./MinMingPosData";
import { plus } from "./share";

/** A hero with what he adds to the mine. */
export class MiningBattleWr extends CellNode {
  RefreshDataInfo(_index: number, heroId: number): void {
    const node = this._cellRoot.child("MiningHero", UiComponent);
    node.child("dizuo", UiObject).visible = true;
    const places = CFG.heroMiningUpConfig[heroId]?.halmetPos;
    const place = lampPlace(heroId);
    if (places && !place) glog.Error("矿工头灯没有配置位置", heroId);
    ShowMiner(node, heroId, place ?? places?.[0]);
    this._cellRoot.child("AddTxt", UiObject).text = plus(MiningModel.Ins.GetHeroWr(heroId));
  }
}
