import { CFG } from "../../base";
import type { fuben } from "../../net/schema/schema.js";
import { fullValue, type ModeRankingRow, type RankCommType } from "../../shared/tables/rankComm";
import { format } from "../../shared/text";
import { NumTOKMA } from "../common/MoneyHelp";

export type RankItem = fuben.SFloatTowerRank["list"][number];

/** A ranking of one mode, as the server told it last. */
export class RankCommData {
  private list: readonly RankItem[] = [];
  /** Of the player, from 0; -1: none. */
  myRankIndex = -1;
  myRankData: RankItem | null = null;

  constructor(readonly rankType: RankCommType) {}

  get con(): ModeRankingRow {
    return CFG.commonRankingConfig[this.rankType];
  }

  SetRank({ list, myPos, myRank }: fuben.SFloatTowerRank): void {
    this.list = list;
    this.myRankIndex = myPos;
    this.myRankData = myRank;
  }

  get myIsOnRank(): boolean {
    return this.myRankIndex >= 0 && this.myRankIndex <= this.con.realRankPoint;
  }

  GetRankList(): readonly RankItem[] {
    return this.list;
  }

  GetRankType(): RankCommType {
    return this.con.id;
  }

  GetMyRankIndex(): number {
    return this.myRankIndex;
  }
}

/** A place of a ranking: in the list, on the podium, or the player's own. */
export class RankCommItemData {
  /** Who holds it; null while it is empty. */
  data: RankItem | null = null;
  rankData: RankCommData | null = null;
  isMyRank = false;

  /** How far its holder has come. */
  GetPrgText(isMy = false): string {
    const { data, rankData } = this;
    if (!rankData) return "";
    const { param1 = 0, param2 = 0 } = (isMy ? rankData.myRankData : data) ?? {};
    const { desc } = rankData.con;
    const first = desc.includes("{1}") ? param1 : param1 + param2 * fullValue;
    return format(desc, NumTOKMA(first), NumTOKMA(param2));
  }
}
