import { GameEvent, GameModelBase, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { AwardRecord } from "../../shared/tables";
import { ActType } from "../../shared/tables/activities";
import { ChestAfterLast, PassColumn } from "../../shared/tables/gatePass";
import type { ActivityData } from "../activity/ActivityData";
import { ActivityModel } from "../activity/ActivityModel";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { GatePassActivityData } from "./GatePassActivityData";

const menu = "GatePassView";
/** The shop with the pass among its goods. */
const passShop = 1;

/** The battle passes, by activity. */
export class GatePassModel extends GameModelBase {
  private readonly passes = new Map<number, GatePassActivityData>();

  static get Ins(): GatePassModel {
    return Singleton(GatePassModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.passportInfo, this.SPassportInfo, this);
    MainSocket.Ins.listen(MsgId.passportUpdate, this.SPassportUpdate, this);
    MainMenuOpenMgr.Register("GatePassOpen", () => this.activity !== undefined);
  }

  override Clear(): void {
    super.Clear();
    this.passes.clear();
  }

  /** The one that runs. */
  get activity(): ActivityData | undefined {
    return ActivityModel.Ins.GetSomeTypeActivityOpenData(ActType.GatePass, menu);
  }

  GetGatePassData(actId: number): GatePassActivityData | undefined {
    return this.passes.get(actId);
  }

  /** What a bought pass brings, by level. */
  GetGatePassHelpData(actId: number): readonly AwardRecord[][] {
    return this.GetGatePassData(actId)?.GetAwards(PassColumn.Pass) ?? [];
  }

  /** 1 while a pass that runs has something to claim. */
  IsCanGetAward(): number {
    const running = [...this.passes.values()].filter(({ actId }) =>
      ActivityModel.Ins.GetCOpenActiveData(actId),
    );
    return Number(running.some((pass) => pass.IsCanGetAward()));
  }

  SPassportInfo({ id, level, buy, exp, award }: operact.SPassportInfo): void {
    Object.assign(this.of(id), { level, exp, buyState: buy, awardStates: award });
    this.announce();
  }

  SPassportUpdate({ id, level, buy, exp }: operact.SPassportUpdate): void {
    Object.assign(this.of(id), { level, exp, buyState: buy });
    this.announce();
    this.DispatchEvent(GameEvent.Event_Shop_Update, [passShop]);
  }

  CPassportAward(actId: number, index: number, awardType: PassColumn): void {
    MainSocket.Ins.sendOnce(MsgId.passportAward, { id: actId, index, awardType }, (reply) =>
      this.SPassportAward(reply),
    );
  }

  SPassportAward({ id, index, award }: operact.SPassportAward): void {
    const pass = this.passes.get(id);
    if (pass && index !== ChestAfterLast)
      pass.awardStates = pass.passCheckCon.awards.map((_, level) =>
        level === index ? award : (pass.awardStates[level] ?? 0),
      );
    this.announce();
  }

  /** Buys the next level. */
  CPassportLevel(actId: number): void {
    MainSocket.Ins.sendOnce(MsgId.passportLevel, { id: actId, level: this.of(actId).level + 1 });
  }

  private of(actId: number): GatePassActivityData {
    const pass = this.passes.get(actId) ?? new GatePassActivityData(actId);
    this.passes.set(actId, pass);
    return pass;
  }

  private announce(): void {
    this.DispatchEvent(GameEvent.Event_UpdateGatePassInfo);
    this.DispatchEvent(RedDotEvent.Reddot_GatePass_Event);
  }
}
