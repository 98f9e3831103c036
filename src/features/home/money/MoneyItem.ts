import { CFG, EventSystem, GameEvent, TimeUtil } from "../../../base";
import type { UiComponent, UiObject } from "../../../engine";
import { MoneyType } from "../../../shared/money";
import { PrivilegeType } from "../../../shared/tables/privileges";
import { ItemIconBase } from "../../common/ItemIconBase";
import { GetHbConfig } from "../../goods/awards";
import { ItemIconData } from "../../goods/ItemIconData";
import { PlayerModel } from "../../player/PlayerModel";
import { PhysicalSupplementModel } from "../../stamina/PhysicalSupplementModel";
import { PrivilegeModel } from "../../vip/PrivilegeModel";

/** Place of the stamina that is bought by watching an ad. */
const byAd = 1;

/** One currency of the bar. Stamina has a limit, and tells when its next point comes. */
export class MoneyItem {
  readonly itemIconData = new ItemIconData();
  private readonly icon = new ItemIconBase();
  private readonly isStamina: boolean;

  constructor(
    readonly itemIns: UiComponent,
    id: MoneyType,
    onClick: (id: MoneyType) => void,
  ) {
    this.isStamina = GetHbConfig(id)?.type === MoneyType.AWARD_ENERGY;
    Object.assign(this.itemIconData, { id, isShowCount: true });
    this.icon.InitItem(itemIns);
    this.icon.SetClickFun(onClick, id);
    this.node("PlusImg").visible = this.isStamina;
    EventSystem.AddEvent(GameEvent.Event_Update_Money, this, this.Refresh);
    if (this.isStamina) {
      EventSystem.AddEvent(GameEvent.Event_PlayerVipLevel, this, this.Refresh);
      EventSystem.AddEvent(GameEvent.Event_PhysicalSupplementRefresh, this, this.Refresh);
      EventSystem.AddEvent(GameEvent.Event_PhysicalSupplementCountDown, this, this.ShowTime);
      EventSystem.AddEvent(GameEvent.Event_PhysicalSupplementFull, this, this.HideTime);
    }
    this.Refresh();
  }

  Dispose(): void {
    EventSystem.RemoveCallerEvent(this);
    this.icon.Dispose();
  }

  private Refresh(): void {
    const record = this.itemIconData;
    record.count = PlayerModel.Ins.GetMoney_Id(record.id!) ?? 0;
    if (this.isStamina) {
      const bonus = PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.EnergyMax);
      record.MaxCount = CFG.hpReturnConfig.hpMaxNum + bonus;
    }
    this.icon.SetItemData(record);
    this.icon.SetCount(true);
    this.node("RedNode").visible = this.isStamina && PhysicalSupplementModel.Ins.GetLeftTimes(byAd) > 0;
  }

  private ShowTime(): void {
    const time = this.node("Time");
    time.visible = true;
    time.text = TimeUtil.FormatTime(PhysicalSupplementModel.Ins.GetCountDownTime(), 2);
  }

  private HideTime(): void {
    this.node("Time").visible = false;
  }

  private node(name: string): UiObject {
    return this.itemIns.getChildByPath(`BatchingNode.${name}`)!;
  }
}
