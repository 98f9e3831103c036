import type { AttrID, SystemAttrType } from "../shared/attributes";
import { Dictionary } from "./Dictionary";
import { GameModelBase } from "./GameModelBase";
import { ports } from "./ports";

/** A model that adds global bonuses. Its values are only worked out after a change. */
export abstract class AttrModelBase extends GameModelBase {
  protected abstract _systemAttrType: SystemAttrType;
  protected readonly _attrDic = new Dictionary<AttrID, number>();
  private _updateAttrState = true;

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    ports.attributes.AddModelSort(this._systemAttrType, this);
  }

  SetAttrUpdateState(): void {
    this._updateAttrState = true;
  }

  GetAttrDic(): Dictionary<AttrID, number> {
    if (this._updateAttrState) {
      this._updateAttrState = false;
      this._attrDic.Clear();
      this.CalAttr();
    }
    return this._attrDic;
  }

  /** Fills `_attrDic`. */
  protected CalAttr(): void {}

  /** Empties the values; they are not worked out anew until marked. */
  ClearAttr(): void {
    this._attrDic.Clear();
  }
}
