import { GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { ActivityModel } from "../activity/ActivityModel";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { GatePassData, type PassColumn } from "./GatePassData";

/** Type and menu of the activity. */
export const gatePass = { type: 1, menu: "GatePassView" } as const;

/** The battle passes, by activity. */
export class GatePassModel extends GameModelBase {
  private readonly passes = new Map<number, GatePassData>();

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
  get activity() {
    return ActivityModel.Ins.GetSomeTypeActivityOpenData(gatePass.type, gatePass.menu);
  }

  GetGatePassData(actId: number): GatePassData | undefined {
    return this.passes.get(actId);
  }

  SPassportInfo({ id, level, buy, exp, award }: operact.SPassportInfo): void {
    Object.assign(this.of(id), { level, exp, buyState: buy, awardStates: award });
    this.DispatchEvent(GameEvent.Event_UpdateGatePassInfo);
  }

  SPassportUpdate({ id, level, buy, exp }: operact.SPassportUpdate): void {
    Object.assign(this.of(id), { level, exp, buyState: buy });
    this.DispatchEvent(GameEvent.Event_UpdateGatePassInfo);
  }

  CPassportAward(actId: number, index: number, awardType: PassColumn): void {
    const reply = ({ id, index: row, award }: operact.SPassportAward) => {
      const pass = this.passes.get(id);
      if (pass)
        pass.awardStates = pass.con.awards.map((_, i) => (i === row ? award : (pass.awardStates[i] ?? 0)));
      this.DispatchEvent(GameEvent.Event_UpdateGatePassInfo);
    };
    MainSocket.Ins.sendMsg(MsgId.passportAward, { id: actId, index, awardType }, reply);
  }

  CPassportLevel(actId: number): void {
    MainSocket.Ins.sendMsg(MsgId.passportLevel, { id: actId, level: this.of(actId).level + 1 });
  }

  private of(actId: number): GatePassData {
    const pass = this.passes.get(actId) ?? new GatePassData(actId);
    this.passes.set(actId, pass);
    return pass;
  }
}
