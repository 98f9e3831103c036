import { AttrModelBase, CFG, Singleton } from "../../base";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import { AttrModel } from "../hero/AttrModel";

/** The player's commanders. Everybody has the first one. */
export class CommanderModel extends AttrModelBase {
  /** The commander in battle. */
  readonly battleId: number = 1;
  protected override _systemAttrType = SystemAttrType.Commander;

  static get Ins(): CommanderModel {
    return Singleton(CommanderModel);
  }

  /** Extra attack of all heroes, from every source. */
  GetAllCommAtk(): number {
    return AttrModel.Ins.GetAllSystemAttrDic().get(AttrID.Atk) ?? 0;
  }

  protected override CalAttr(): void {
    this._attrDic.Set(AttrID.Atk, CFG.commanderupConfig[1]?.[1]?.atkUp ?? 0);
  }
}
