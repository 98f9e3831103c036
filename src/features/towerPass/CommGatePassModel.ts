import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import type { PassColumn } from "../../shared/tables/gatePass";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type UITabCustomData } from "../../ui";
import { IsUnlock } from "../common/unlocks";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { CommGatePassTypeData } from "./CommGatePassTypeData";
import { Reddot_CommGatePass } from "./Reddot_CommGatePass";

const isOpen = (type: number) => IsUnlock(CFG.skyTowerActGlobalConfig.unlockCond[type - 1]);

/** The passes of the challenge modes, by `ModePass`. */
export class CommGatePassModel extends GameModelBase {
  private readonly passes = new Map<number, CommGatePassTypeData>();

  static get Ins(): CommGatePassModel {
    return Singleton(CommGatePassModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.skytowerActInfo, this.SCommGatePassInfo, this);
    MainSocket.Ins.listen(MsgId.skytowerActUpdate, this.SCommGatePassInfo, this);
    MainMenuOpenMgr.Register("CommGatePassOpen", () => this.CheckOpen());
  }

  override OnPlayerInit(): void {
    this.passes.clear();
    for (const type of Object.keys(CFG.skyTowerActConfig).map(Number))
      this.passes.set(type, new CommGatePassTypeData(type));
  }

  override Clear(): void {
    super.Clear();
    this.passes.clear();
  }

  SCommGatePassInfo(info: fuben.SSkytowerActInfo): void {
    const pass = this.passes.get(info.type);
    if (!pass) {
      glog.Error("通用通行证不存在类型", info.type);
      return;
    }
    pass.Update(info);
    this.announce();
  }

  /** Claims one award, or `AllAwards`. */
  CGrowFundAward(type: number, index: number, awardType: PassColumn): void {
    MainSocket.Ins.sendOnce(MsgId.skytowerActAward, { index, awardType, type }, (reply) =>
      this.SGrowFundAward(reply),
    );
  }

  SGrowFundAward({ index, award, type }: fuben.SSkytowerActAward): void {
    this.passes.get(type)?.SetClaimed(index, award);
    this.announce();
  }

  GetGateTypeData(type: number): CommGatePassTypeData | undefined {
    return this.passes.get(type);
  }

  /** 1 while a pass has something to claim. */
  CheckGetAward(type: number): number {
    return this.GetGateTypeData(type)?.CheckGetAward() ?? 0;
  }

  /** The passes of the modes that are open. */
  GetTabDataListSort(): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.ModePasses).filter(({ config }) => isOpen(config.arg!));
    for (const tab of tabs) tab.tab1RedDotName = Reddot_CommGatePass.GetTabRedName(tab.config.arg!);
    return tabs;
  }

  /** The first with anything left; -1 without any. */
  GetOpenGatePassType(): number {
    const types = this.GetTabDataListSort().map(({ config }) => config.arg!);
    return types.find((type) => this.GetGateTypeData(type)?.isGetCurGreaAllAward === false) ?? -1;
  }

  CheckOpen(): boolean {
    return this.GetOpenGatePassType() >= 0;
  }

  private announce(): void {
    this.DispatchEvent(GameEvent.Event_UpdateBossFightGatePass);
    this.DispatchEvent(RedDotEvent.Reddot_BossFightGatePass);
  }
}
