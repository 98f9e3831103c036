import { CFG, CLanguage, GameEvent, GameModelBase, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import {
  RelicAd,
  type RelicChestRow,
  RelicPlaces,
  type RelicRoundRow,
} from "../../shared/tables/fallenRelic";
import type { MonsterRow } from "../../shared/tables/monsters";
import { format } from "../../shared/text";
import { NumTOKMA } from "../common/MoneyHelp";
import { type PropertyData2, resistancesOf } from "../common/PropertyItem";
import { HeroSkillItemData } from "../hero/skills/HeroSkillItemData";
import { HallState, HeroHallGridData } from "../heroHall/HeroHallGridData";
import { GSdk } from "../platform/GSdk";

/** The factor that changes nothing. */
const whole = 10000;
const none = -1;

/** A chest that the round's damage opens. */
export interface FallenRelicDamageRewardData {
  id: number;
  config: RelicChestRow;
  damage: number;
}

/** The lost relic: a boss a round whom nobody fells, and what all blows together bring. */
export class FallenRelicModel extends GameModelBase {
  roundId = 1;
  /** Of today: tries, the best fight, and ads that were watched for tries. */
  dailyTimes = 0;
  dailyDamage = 0;
  adTimes = 0;
  /** From 1; 0: none. */
  myRankIndex = 0;
  /** Of the round: all damage, and the last chest that was opened. */
  totalDamage = 0;
  boxId = 0;
  /** By help skill: 1 while it is set. */
  bless: readonly number[] = [];
  /** Of the bosses' HP and of what chests ask for, in ten-thousandths. */
  factor = whole;
  /** Server time. */
  roundResetTime = 0;
  freeFightCount = 0;
  private formation: HeroHallGridData[] = [];
  /** The heroes in their places, as the server has told. */
  private team: readonly number[] = [];
  private teamChanges = 0;
  private chests: FallenRelicDamageRewardData[] = [];

  static get Ins(): FallenRelicModel {
    return Singleton(FallenRelicModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.lostRelicInfo, this.S_SLostRelicInfo, this);
    socket.listen(MsgId.lostRelicSetFighter, this.S_SLostRelicFighter, this);
    socket.listen(MsgId.lostRelicRank, this.S_SLostRelicRank, this);
    socket.listen(MsgId.lostRelicAdFinish, this.S_LostRelicAd, this);
    socket.listen(MsgId.lostRelicAdPrepare, this.S_LostRelicAdPrepare, this);
    this.ReloadDamageRewardDatas();
  }

  override OnPlayerInit(): void {
    this.SetBattleHeros();
    this.freeFightCount = CFG.lostRelicGlobalConfig.playConsume.filter(({ id }) => !id).length;
  }

  override Clear(): void {
    super.Clear();
    this.formation = [];
    this.roundId = none;
  }

  // Answers

  S_SLostRelicInfo(info: fuben.SLostRelicInfo): void {
    const lastRound = this.roundId;
    this.roundId = info.id;
    this.myRankIndex = info.rankIdx;
    this.dailyTimes = info.times;
    this.bless = info.bless;
    this.boxId = info.boxIdx;
    this.dailyDamage = info.dayDmg;
    this.totalDamage = info.totalDmg;
    this.adTimes = info.adTimes;
    this.factor = info.factor;
    this.roundResetTime = info.resetTime;
    if (this.roundId !== lastRound) this.ReloadDamageRewardDatas();
    this.team = info.heros;
    this.SetBattleHeros(info.heros);
    this.DispatchEvent(GameEvent.Event_FallenRelic_AllInfo);
  }

  /** The team is shown already. */
  S_SLostRelicFighter({ heros }: fuben.SLostRelicFighter): void {
    this.team = heros;
  }

  private ShowTeam(heroes: readonly number[]): void {
    this.SetBattleHeros(heroes);
    this.DispatchEvent(GameEvent.Event_FallenRelic_HeroFormation);
  }

  S_SLostRelicRank({ rankIdx }: fuben.SLostRelicRank): void {
    this.myRankIndex = rankIdx;
    this.DispatchEvent(GameEvent.Event_FallenRelic_MyRank);
  }

  SFallenRelicDamageReward({ boxIdx }: fuben.LostRelicBoxAward): void {
    this.boxId = boxIdx;
    this.DispatchEvent(GameEvent.Event_FallenRelic_BoxAward);
  }

  /** The server has noted what the ad is for. */
  S_LostRelicAdPrepare(): void {
    const ad = CFG.lostRelicGlobalConfig.playConsume[this.dailyTimes]?.id;
    if (ad) GSdk.GSDKAd(ad);
  }

  S_LostRelicAd({ flag, adTimes }: fuben.LostRelicAd): void {
    this.adTimes = adTimes;
    if (flag === RelicAd.Fight) this.C_CLostRelicInit(this.roundId);
    else this.C_LostRelicSweep();
  }

  /** Without heroes the places are made anew. */
  private SetBattleHeros(heroes?: readonly number[]): void {
    if (!heroes || this.formation.length === 0) {
      this.formation = Array.from({ length: RelicPlaces }, (_, index) => {
        const place = new HeroHallGridData();
        place.index = index + 1;
        place.SetState(0, HallState.State_No);
        return place;
      });
    }
    for (const [index, hero] of (heroes ?? []).slice(0, RelicPlaces).entries()) {
      this.formation[index].SetBattleHero(hero);
      this.formation[index].SetState(0, hero ? HallState.State_Yes : HallState.State_No);
    }
  }

  private ReloadDamageRewardDatas(): void {
    const rows = Object.entries(CFG.lostRelicChestAwardsconfig[this.roundId] ?? {});
    this.chests = rows.map(([id, config]) => ({
      id: Number(id),
      config,
      damage: (config.point * this.factor) / whole,
    }));
  }

  // Questions

  /** The four places of the line-up, always the same records. */
  GetInFormationHeros(): readonly HeroHallGridData[] {
    return this.formation;
  }

  CheckAllIsFighting(): boolean {
    return this.formation.every((place) => place.IsBattle());
  }

  GetRewardsDatas(): readonly FallenRelicDamageRewardData[] {
    return this.chests;
  }

  GetTimesLeft(): number {
    return CFG.lostRelicGlobalConfig.playCount - this.dailyTimes;
  }

  GetHelpId(): number {
    return CFG.lostRelicGlobalConfig.ruletextId;
  }

  GetRoundConfig(): RelicRoundRow | undefined {
    return CFG.lostRelicconfig[this.roundId];
  }

  GetTitle(): string {
    return this.GetRoundConfig()?.name ?? "";
  }

  /** The boss leads the round's only wave. */
  GetCurMonsterConfig(): MonsterRow | undefined {
    return CFG.monsterCnf[CFG.lostRelicChaptconfig[this.roundId]?.[1]?.monster[0] ?? 0];
  }

  GetResistants(): PropertyData2[] {
    return resistancesOf(this.GetCurMonsterConfig());
  }

  GetBlessData(): HeroSkillItemData[] {
    return CFG.lostRelicGlobalConfig.helpSkill.map((skill) => new HeroSkillItemData(skill));
  }

  GetSkillDes(skill: number): string {
    return CFG.skillCnf[skill]?.desc ?? "";
  }

  /** 1 while the next chest can be opened. */
  GetDamageRewardRedNums(): number {
    const next = this.chests.find(({ id }) => id === this.boxId + 1);
    return next && next.damage <= this.totalDamage ? 1 : 0;
  }

  // Texts

  GetDailyTimesTxt(): string {
    const left = `[color=#33FF33]${this.GetTimesLeft()}/${CFG.lostRelicGlobalConfig.playCount}[/color]`;
    return format(CLanguage.GetText("c338"), left);
  }

  GetRankTxt(): string {
    return format(
      CLanguage.GetText("c339"),
      this.myRankIndex > 0 ? this.myRankIndex : CLanguage.GetText("c305"),
    );
  }

  GetDailyDamageTxt(): string {
    return format(CLanguage.GetText("c340"), NumTOKMA(this.dailyDamage));
  }

  GetTotalDamageTxt(): string {
    return NumTOKMA(this.totalDamage);
  }

  GetCountDownTimerTxt(): string {
    const left = Math.max(0, this.roundResetTime - TimeUtil.GetServerTime());
    return format(CLanguage.GetText("c341"), TimeUtil.GetDownTime(left));
  }

  // Requests

  C_SLostRelicRank(): void {
    MainSocket.Ins.sendMsg(MsgId.lostRelicRank);
  }

  /** The team changes at once, so that the next quick tap goes on from there. The server may take it back. */
  C_CLostRelicFighter(heros: number[]): void {
    const change = ++this.teamChanges;
    MainSocket.Ins.sendMsg(MsgId.lostRelicSetFighter, { heros });
    this.ShowTeam(heros);
    MainSocket.Ins.whenDone(() => {
      if (change === this.teamChanges) this.ShowTeam(this.team);
    });
  }

  /** The battle comes by itself. */
  C_CLostRelicInit(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.lostRelicBattleInit, { id });
  }

  C_LostRelicAd(flag: RelicAd): void {
    MainSocket.Ins.sendMsg(MsgId.lostRelicAdPrepare, { flag });
  }

  C_LostRelicSweep(): void {
    MainSocket.Ins.sendOnce(MsgId.lostRelicSweep, {});
  }

  GetDamageReward(): void {
    MainSocket.Ins.sendOnce(MsgId.lostRelicBoxAward, {}, (reply) => this.SFallenRelicDamageReward(reply));
  }
}
