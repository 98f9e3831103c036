import { CFG, GameEvent, GameModelBase, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import { type ModeRankingRow, type RankCommType, RelicRest } from "../../shared/tables/rankComm";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type UITabCustomData } from "../../ui";
import { RankCommData, RankCommItemData } from "./RankCommData";

/** Rankings of the challenge modes. */
export class RankCommModel extends GameModelBase {
  private readonly rankings = new Map<RankCommType, RankCommData>();
  /** One for all rankings: only one is shown at a time. */
  private readonly rows: RankCommItemData[] = [];

  static get Ins(): RankCommModel {
    return Singleton(RankCommModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.floatTowerRankInfo, this.SRankActInfo, this);
  }

  override Clear(): void {
    super.Clear();
    this.rankings.clear();
  }

  CRankActInfo(type: RankCommType): void {
    MainSocket.Ins.sendMsg(MsgId.floatTowerRankInfo, { type });
  }

  SRankActInfo(message: fuben.SFloatTowerRank): void {
    const type: RankCommType = message.type;
    const ranking = this.rankings.get(type) ?? new RankCommData(type);
    this.rankings.set(type, ranking);
    ranking.SetRank(message);
    this.DispatchEvent(GameEvent.Event_Rank_RefView, type);
  }

  /** Nothing before the server has told it. */
  GetRankList(type: RankCommType): RankCommData | undefined {
    return this.rankings.get(type);
  }

  GetRankList_Id(type: RankCommType): RankCommData | undefined {
    return this.GetRankList(type);
  }

  GetTabShowData(): UITabCustomData[] {
    return GetTabList(TabGroup.ModeRankings);
  }

  GetRankConfig(type: RankCommType): ModeRankingRow[] {
    return Object.values(CFG.commonRankingConfig).filter(({ id }) => id === type);
  }

  /** Seconds until the relic's places of today are settled. */
  GetRemianTime(): number {
    return TimeUtil.GetNextDayRemTime() - RelicRest;
  }

  /** The player's own place. */
  GetMyRow(ranking: RankCommData): RankCommItemData {
    const row = new RankCommItemData();
    return Object.assign(row, { data: ranking.myRankData, rankData: ranking, isMyRank: true });
  }

  /** So many places, held or free. */
  GetViewShowRankList(type: RankCommType, length: number): readonly RankCommItemData[] {
    const ranking = this.GetRankList(type) ?? null;
    while (this.rows.length < length) this.rows.push(new RankCommItemData());
    this.rows.length = length;
    for (const [index, row] of this.rows.entries()) {
      const holder = ranking?.GetRankList()[index];
      row.data = holder && holder.actorId > 0 ? holder : null;
      row.rankData = ranking;
    }
    return this.rows;
  }
}
