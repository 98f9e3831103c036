import { type AttrModelBase, CFG, GameEvent, GameModelBase, glog, Singleton } from "../../base";
import { AllSources, type AttrID, type SystemAttrType } from "../../shared/attributes";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A source of bonuses has changed. */
    Event_UpdateAttr: [];
  }
}

/** Sums up the bonuses that equipment, talents, avatars ... give to all heroes. */
export class AttrModel extends GameModelBase {
  private readonly _systemAttrDic = new Map<SystemAttrType, AttrModelBase>();
  private readonly _jobToAttrIdDic = new Map<number, number[]>();

  static get Ins(): AttrModel {
    return Singleton(AttrModel);
  }

  override OnInit(): void {}

  override OnPlayerInit(): void {
    super.Clear();
    this.AddEvent(GameEvent.Event_UpdateAttr, this, this.UpdateAttr);
  }

  /** The listener stays: a source may change before the next player is there. */
  override Clear(): void {
    for (const model of this._systemAttrDic.values()) model.ClearAttr();
    this._systemAttrDic.clear();
    this._jobToAttrIdDic.clear();
  }

  UpdateAttr(): void {
    for (const model of this._systemAttrDic.values()) model.SetAttrUpdateState();
  }

  AddModelSort(type: SystemAttrType, model: AttrModelBase): void {
    this._systemAttrDic.set(type, model);
  }

  /** The sum of all sources whose bit is set. A source may ask for the sum of others while it works out its own. */
  GetAllSystemAttrDic(mask = AllSources): Map<AttrID, number> {
    const sums = new Map<AttrID, number>();
    for (const [type, model] of this._systemAttrDic) {
      if ((type & mask) === 0) continue;
      model.GetAttrDic().ForEach((value, id) => {
        sums.set(id, (sums.get(id) ?? 0) + value);
      });
    }
    if (mask === AllSources) glog.Warn("玩家所有属性", sums);
    return sums;
  }

  /** 0 for an attribute of no job. */
  GetJob(attributeId: number): number {
    const row = CFG.fightAttrConfig[attributeId];
    if (!row) glog.Error("不存在属性ID", attributeId);
    return row?.job ?? 0;
  }

  /** Attack, damage, attack speed, crit chance and crit damage of a job. */
  GetJobToAttrIdsSort(job: number): readonly number[] {
    let ids = this._jobToAttrIdDic.get(job);
    if (!ids) {
      ids = Object.entries(CFG.fightAttrConfig).flatMap(([id, row]) => (row.job === job ? [Number(id)] : []));
      this._jobToAttrIdDic.set(job, ids);
    }
    return ids;
  }
}
