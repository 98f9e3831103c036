import { EventSystem, GameEvent, session } from "../../base";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr } from "../../ui";
import { GSdk } from "../platform/GSdk";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_PlayerUpLevel: [];
    Event_PlayerVipLevel: [];
    Event_PlayerVipExp: [];
    /** The fight power has risen. */
    Event_ViewPlayerPower: [old: number, now: number];
  }
}

export enum PlayerPropType {
  P_Actor_Level = 1,
  /** Gathered within the level. */
  P_Actor_Exp = 2,
  P_Actor_Vip_Lv = 3,
  P_Actor_Vip_Exp = 4,
  P_Actor_Power = 5,
  Max = 6,
}

/** How a property travels. */
export enum PropValueType {
  Int = 1,
  Double = 2,
}

export const PlayerPropValueTyps: Readonly<Record<number, PropValueType | undefined>> = {
  [PlayerPropType.P_Actor_Level]: PropValueType.Int,
  [PlayerPropType.P_Actor_Exp]: PropValueType.Int,
  [PlayerPropType.P_Actor_Vip_Lv]: PropValueType.Int,
  [PlayerPropType.P_Actor_Vip_Exp]: PropValueType.Int,
  [PlayerPropType.P_Actor_Power]: PropValueType.Int,
};

const levelUpSound = soundNumbers.levelUp;

/** What a changed property sets off. */
const effects: Readonly<Record<number, ((old: number, now: number) => void) | undefined>> = {
  [PlayerPropType.P_Actor_Level]() {
    EventSystem.DispatchEvent(GameEvent.Event_PlayerUpLevel);
    SoundMgr.PlaySound(levelUpSound);
    GSdk.Report();
  },
  [PlayerPropType.P_Actor_Vip_Lv]() {
    EventSystem.DispatchEvent(GameEvent.Event_PlayerVipLevel);
    GSdk.Report();
  },
  [PlayerPropType.P_Actor_Vip_Exp]() {
    EventSystem.DispatchEvent(GameEvent.Event_PlayerVipExp);
    GSdk.Report();
  },
  [PlayerPropType.P_Actor_Power](old, now) {
    if (now > old) EventSystem.DispatchEvent(GameEvent.Event_ViewPlayerPower, [old, now]);
  },
};

/** The signed-in player. All times are server times. */
export class PlayerData {
  name = "";
  /** When the player last rose a level; the server tells it after the login. */
  upLevelTime: number | undefined;
  /** 0 while the free rename is left, then 1. */
  firstTimeRename: number | undefined;
  lastTimeRename: number | undefined;
  /** Above 0 while renaming is blocked. */
  curTimeRename: number | undefined;
  private readonly properties = new Map<number, number>();
  /** Balances by award type. */
  private readonly money = new Map<number, number>();

  // Kept in the session, since the base needs these three as well

  /** 0 before the first login. */
  get actorId(): number {
    return session.actorId;
  }

  set actorId(id: number) {
    session.actorId = id;
  }

  get createTime(): number | null {
    return session.createTime;
  }

  set createTime(time: number | null) {
    session.createTime = time;
  }

  get openServerTime(): number | null {
    return session.openServerTime;
  }

  set openServerTime(time: number | null) {
    session.openServerTime = time;
  }

  SetPlayerPropData_Int(values: readonly number[]): void {
    this.fill(PropValueType.Int, values);
  }

  SetPlayerPropData_Double(values: readonly number[]): void {
    this.fill(PropValueType.Double, values);
  }

  /** A first value is no news. */
  SetPropValue(type: number, value: number): void {
    const old = this.properties.get(type);
    this.properties.set(type, value);
    if (old !== undefined && old !== value) effects[type]?.(old, value);
  }

  GetPropValue(type: number): number | undefined {
    return this.properties.get(type);
  }

  SetMoneyValue(type: number, count: number): void {
    this.money.set(type, count);
  }

  GetMoneyValue(type: number): number | undefined {
    return this.money.get(type);
  }

  /** Who the player is stays until the next login tells it anew. */
  Clear(): void {
    this.properties.clear();
    this.money.clear();
  }

  /** The list holds the properties of that kind in the order of their numbers. */
  private fill(kind: PropValueType, values: readonly number[]): void {
    const types = Object.keys(PlayerPropValueTyps).map(Number);
    const filled = types.filter((type) => PlayerPropValueTyps[type] === kind).slice(0, values.length);
    for (const [index, type] of filled.entries()) this.SetPropValue(type, values[index]);
  }
}
