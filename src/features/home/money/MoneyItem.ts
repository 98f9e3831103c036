import { CFG, EventSystem, GameEvent, TimeUtil } from "../../../base";
import { KitTween, type UiComponent, type UiObject } from "../../../engine";
import { MoneyType } from "../../../shared/money";
import { StaminaOffer } from "../../../shared/tables/player";
import { PrivilegeType } from "../../../shared/tables/privileges";
import { ItemIconBase } from "../../common/ItemIconBase";
import { GetHbConfig } from "../../goods/awards";
import { ItemIconData } from "../../goods/ItemIconData";
import { PlayerModel } from "../../player/PlayerModel";
import { PhysicalSupplementModel } from "../../stamina/PhysicalSupplementModel";
import { PrivilegeModel } from "../../vip/PrivilegeModel";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    /** Money that the player has already, but sees only when it lands in the balance. */
    Event_Money_Due: [awards: readonly ItemIconData[], isFlying: boolean];
  }
}

/** Seconds after which the first of the coins that fly here lands, and between the first and the last. */
const [firstLands, landing] = [1.2, 0.5];

/** One currency of the bar. Stamina has a limit, and tells when its next point comes. */
export class MoneyItem {
  readonly itemIconData = new ItemIconData();
  private readonly icon = new ItemIconBase();
  private readonly isStamina: boolean;
  /** Won, but yet to land here. */
  private due = 0;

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
    EventSystem.AddEvent(GameEvent.Event_Money_Due, this, this.Expect);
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
    KitTween.kill(this);
    this.icon.Dispose();
  }

  /** The balance leaves out what is being celebrated, and counts up as it lands. */
  private Expect(awards: readonly ItemIconData[], isFlying: boolean): void {
    const own = awards.filter(({ moneyType, id }) => (moneyType ?? id) === this.itemIconData.id);
    const due = own.reduce((sum, { count = 0 }) => sum + count, 0);
    const show = (rest: number) => {
      this.due = Math.round(rest);
      this.Refresh();
    };
    KitTween.kill(this);
    if (due > 0 && isFlying) {
      KitTween.to(due, 0, landing)
        .setDelay(firstLands)
        .setTarget(this)
        .onUpdate(null, ({ x }) => show(x));
    } else if (due !== this.due) show(due);
  }

  private Refresh(): void {
    const record = this.itemIconData;
    record.count = Math.max(0, (PlayerModel.Ins.GetMoney_Id(record.id!) ?? 0) - this.due);
    if (this.isStamina) {
      const bonus = PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.EnergyMax);
      record.MaxCount = CFG.hpReturnConfig.hpMaxNum + bonus;
    }
    this.icon.SetItemData(record);
    this.icon.SetCount(true);
    this.node("RedNode").visible =
      this.isStamina && PhysicalSupplementModel.Ins.GetLeftTimes(StaminaOffer.Ad - 1) > 0;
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
