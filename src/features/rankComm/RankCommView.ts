import { CFG, CLanguage, GameEvent, TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { RankCommType } from "../../shared/tables/rankComm";
import { format } from "../../shared/text";
import {
  BaseView,
  BottomNode,
  GetImageUrl,
  type LoopList,
  SpineAnimMgr,
  UIMgr,
  UITabCustom,
  type UITabCustomData,
} from "../../ui";
import { type Ranked, RankItem } from "../common/RankItem";
import { PlayerInfoModel } from "../player/PlayerInfoModel";
import { PlayerModel } from "../player/PlayerModel";
import { RankChampionItem } from "./RankChampionItem";
import type { RankCommData, RankCommItemData } from "./RankCommData";
import { RankCommModel } from "./RankCommModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The ranking to begin with; without one the first whose mode is open. */
    RankCommView: RankCommType | undefined;
  }
}

const podium = [1, 2, 3];

/** Rankings of the challenge modes: the first three on a podium, below them all others. */
export class RankCommView extends BaseView {
  private type: RankCommType | undefined;
  private tabs: UITabCustomData[] = [];
  private ranks!: LoopList<Ranked>;
  private mine: RankItem | undefined;
  private champions: RankChampionItem[] = [];
  private lights: (number | undefined)[] = [];

  override OnInitData(): void {
    this.type = this.GetViewData<RankCommType>() ?? undefined;
    this.tabs = RankCommModel.Ins.GetTabShowData();
    this.lights = [];
  }

  override InitCell(): void {
    const node = this._node!;
    this.champions = podium.map((place) =>
      this.MakeCell(RankChampionItem, node.child(`CpItem${place}`, UiComponent), node),
    );
    this.ranks = this.MakeList(node.child("RankList", UiList), RankItem);
    this.ranks.SetData([]);
    this.ranks.StartCreate();
    const mine = node.child("MyRankNode", UiComponent);
    mine.visible = false;
    this.mine = new RankItem();
    this.mine.Init(mine);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    const bar = this.MakeCell(UITabCustom, bottom.GetTabList(), this._viewIns, this.tabs);
    bar.SetItemClickFun((index) => this.Select(index));
    const first = this.tabs.findIndex(({ config, isULock }) =>
      this.type === undefined ? isULock : config.arg === this.type,
    );
    bar.ItemSelect(Math.max(0, first));
  }

  override OnBtnClick(): void {
    this._node!.child("HelpBtn", UiObject).onClick(this, () => {
      const { ruleText } = this.con ?? {};
      if (ruleText) UIMgr.Instance.OpenWin("HelpTipView", ruleText);
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Rank_RefView, this, this.Refresh);
    this.AddEvent(GameEvent.Event_NewDay, this, this.Show);
  }

  private get con() {
    return this.type && CFG.commonRankingConfig[this.type];
  }

  private Select(index: number): void {
    this.type = this.tabs[index].config.arg!;
    this.Show();
  }

  /** A new day brings new places, and its time counts anew. */
  private Show(): void {
    if (this.type === undefined) return;
    this.Dress();
    RankCommModel.Ins.CRankActInfo(this.type);
    this.Refresh(this.type);
  }

  /** What the ranking itself looks like, whoever is in it. */
  private Dress(): void {
    const { bg, topbg, linebg, ruleText } = this.con!;
    const node = this._node!;
    this._viewIns.child("BigBg", UiLoader).url = GetImageUrl(bg) ?? "";
    node.child("TopBg", UiLoader).url = format(IconName.BigTexture, topbg);
    node.child("LineBg", UiLoader).url = GetImageUrl(linebg) ?? "";
    node.child("HelpBtn", UiObject).visible = ruleText !== undefined;
    const isTimed = this.type === RankCommType.FallenRelic;
    node.child("TimeChip", UiObject).visible = isTimed;
    TimeMgr.clearAll(this);
    if (!isTimed) return;
    TimeMgr.loop(1000, this, this.CountDown);
    this.CountDown();
  }

  private CountDown(): void {
    const left = RankCommModel.Ins.GetRemianTime();
    if (left <= 0) TimeMgr.clearAll(this);
    this._node!.child("TimeChip", UiComponent).child("Time", UiObject).text =
      left > 0 ? format(CLanguage.GetText("c201"), TimeUtil.GetDownTime(left)) : CLanguage.GetText("c200");
  }

  /** `changed` may be another ranking: others ask too. */
  private Refresh(changed: number): void {
    const ranking = this.type && RankCommModel.Ins.GetRankList(this.type);
    if (!ranking || changed !== ranking.GetRankType()) return;
    const places = RankCommModel.Ins.GetViewShowRankList(ranking.rankType, ranking.con.rankPoint);
    this.ranks.SetData(places.map((place, index) => toRanked(place, index + 1)));
    this.ranks.RefreshVirtualList();
    this.ranks.MoveToIndex(0);
    this._node!.child("MyRankNode", UiObject).visible = true;
    this.mine?.RefreshDataInfo(0, myRanked(ranking));
    for (const [index, champion] of this.champions.entries()) {
      champion.CellRefresh(places[index]);
      this.Shine(index, places[index].data !== null);
    }
  }

  private Shine(index: number, isHeld: boolean): void {
    const holder = this._node!.child(`EffectParent${index + 1}`, UiObject);
    holder.visible = isHeld;
    if (this.lights[index]) SpineAnimMgr.Replay(this.lights[index]);
    else this.lights[index] = this.CreateSp(effectNumbers.podium + index, holder.node);
  }

  override OnReleaseUI(): void {
    // It may go before it has come.
    this.mine?.dispose();
    this.mine = undefined;
    this.champions = [];
  }
}

const awardsOf = (type: RankCommType, place: number) =>
  Object.values(CFG.commonRankingShowConfig[type] ?? {}).find(
    ({ rankRange: [first, last] }) => place >= first && place <= last,
  )?.awards;

function toRanked(row: RankCommItemData, place: number): Ranked {
  const awards = awardsOf(row.rankData!.rankType, place);
  if (!row.data) return { place, name: "", value: "", free: CLanguage.GetText("c142"), awards };
  const { name, head, frame } = row.data;
  return { place, name, value: row.GetPrgText(), portrait: [head, frame], awards };
}

/** The player's own place, with the face that he has now. */
function myRanked(ranking: RankCommData): Ranked {
  const place = ranking.myIsOnRank ? ranking.myRankIndex + 1 : 0;
  const own = RankCommModel.Ins.GetMyRow(ranking);
  const { curAvatorId, curFrameId } = PlayerInfoModel.Ins;
  return {
    place,
    name: PlayerModel.Ins.playerData.name,
    value: [place > 0 ? "" : CLanguage.GetText("c305"), ranking.myRankData && own.GetPrgText(true)]
      .filter(Boolean)
      .join(" "),
    portrait: [curAvatorId, curFrameId],
    awards: awardsOf(ranking.rankType, place),
  };
}
