import { CFG, GameEvent, GameModelBase, Language, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { RankingRow, RankingType } from "../../shared/tables/ranking";
import { TabGroup } from "../../shared/tables/widgets";
import { format } from "../../shared/text";
import { GetTabList, type UITabCustomData } from "../../ui";
import { ActivityModel } from "../activity/ActivityModel";
import { NumTOKMA } from "../common/MoneyHelp";
import type { Ranked } from "../common/RankItem";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { PlayerInfoModel } from "../player/PlayerInfoModel";
import { PlayerModel } from "../player/PlayerModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Rank_RefView: [actId: number];
  }
}

/** Rankings among all players. Each runs as an event, with awards at its end. */
export class RankModel extends GameModelBase {
  private readonly rankings = new Map<number, operact.SRankActInfo>();

  static get Ins(): RankModel {
    return Singleton(RankModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActRankActInfo, this.SRankActInfo, this);
    MainMenuOpenMgr.Register("RankingOpen", () => this.CheckIsOpen());
  }

  override Clear(): void {
    super.Clear();
    this.rankings.clear();
  }

  CRankActInfo(id: number): void {
    MainSocket.Ins.sendMsg(MsgId.operActRankActInfo, { id });
  }

  SRankActInfo(ranking: operact.SRankActInfo): void {
    this.rankings.set(ranking.id, ranking);
    this.DispatchEvent(GameEvent.Event_Rank_RefView, ranking.id);
  }

  /** The event that ranks by a type. */
  GetRankActId(type: RankingType): number | undefined {
    return CFG.rankingConfig.find((row) => row.type === type)?.actid;
  }

  GetRankConfig(actId: number): RankingRow[] {
    return CFG.rankingConfig.filter(({ actid }) => actid === actId);
  }

  /** As the server told it last. */
  GetRankList_Id(actId: number): operact.SRankActInfo | undefined {
    return this.rankings.get(actId);
  }

  /** Every place that has awards, held or free. */
  GetViewShowRankList(actId: number): Ranked[] {
    const tiers = this.GetRankConfig(actId);
    const held = this.rankings.get(actId)?.list ?? [];
    return tiers.flatMap((tier) => {
      const [first, last] = tier.rankPoint;
      return Array.from({ length: last - first + 1 }, (_, index) => {
        const place = first + index;
        const holder = held[place - 1];
        return holder?.actorId > 0 ? toRanked(tier, place, holder) : toFree(tier, place);
      });
    });
  }

  /** The player's own place, or none. */
  GetMyRank(actId: number): Ranked | undefined {
    const { myPos = -1, myRank } = this.rankings.get(actId) ?? {};
    const tiers = this.GetRankConfig(actId);
    if (!myRank || tiers.length === 0) return undefined;
    const { name } = PlayerModel.Ins.playerData;
    const { curAvatorId: head, curFrameId: frame } = PlayerInfoModel.Ins;
    const tier = tiers.find(({ rankPoint: [, last] }) => myPos >= 0 && myPos < last);
    return {
      ...toRanked(tier ?? tiers[0], myPos + 1, { ...myRank, name, head, frame }),
      awards: tier?.awards,
    };
  }

  GetTabShowData(): UITabCustomData[] {
    return GetTabList(TabGroup.Rankings).map((tab) =>
      Object.assign(tab, { isShow: this.IsRunning(tab.config.arg) }),
    );
  }

  CheckIsOpen(): boolean {
    return Object.values(CFG.uiTabConfig[TabGroup.Rankings] ?? {}).some(({ arg }) => this.IsRunning(arg));
  }

  private IsRunning(type: RankingType | undefined): boolean {
    const actId = type && this.GetRankActId(type);
    return actId !== undefined && ActivityModel.Ins.GetCOpenActiveData(actId) !== undefined;
  }
}

type Holder = operact.SRankActInfo["list"][number];

/** Texts of a type: a free place, and what its holder has. */
const textsOf = ({ type }: RankingRow) => CFG.rankingGlobalConfig.rankingText[type - 1];

const toRanked = (tier: RankingRow, place: number, holder: Holder): Ranked => ({
  place,
  name: holder.name,
  value: format(Language.GetStr(textsOf(tier)[1]), NumTOKMA(holder.param1), holder.param2),
  portrait: [holder.head, holder.frame],
  awards: tier.awards,
});

const toFree = (tier: RankingRow, place: number): Ranked => ({
  place,
  name: "",
  value: "",
  awards: tier.awards,
  free: format(Language.GetStr(textsOf(tier)[0]), ...tier.count.map((least) => NumTOKMA(least))),
});
