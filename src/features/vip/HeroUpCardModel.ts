import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { MoneyType } from "../../shared/money";
import type { CardRow } from "../../shared/tables/vip";
import { privilegeText } from "./privilegeText";

export enum HeroUpCardType {
  Weekly = 1,
  Monthly = 2,
}

/** A line of a card's panel. */
export interface PgData {
  content: string;
  type: HeroUpCardType;
  isSpecial: boolean;
}

/** The privilege cards, as the server has sold them. */
export class HeroUpCardModel extends GameModelBase {
  cardInfos: other.MonthCardInfo[] = [];

  static get Ins(): HeroUpCardModel {
    return Singleton(HeroUpCardModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.monthCardInfo, this.SMonthCardList, this);
    MainSocket.Ins.listen(MsgId.monthCardUpdate, this.SMonthCardUpdate, this);
  }

  override OnPlayerInit(): void {
    this.cardInfos = [];
  }

  SMonthCardList({ list }: other.SMonthCardList): void {
    for (const card of list) this.store(card);
    this.announce();
  }

  SMonthCardUpdate(card: other.MonthCardInfo): void {
    this.store(card);
    this.announce();
  }

  GetInfo(id: HeroUpCardType): other.MonthCardInfo | null {
    return this.cardInfos.find((card) => card.id === id) ?? null;
  }

  GetConfig(id: HeroUpCardType): CardRow | undefined {
    return CFG.cardConfig?.[id];
  }

  /** The server has told of it, which says nothing about its days. */
  CheckValidity(id: HeroUpCardType): boolean {
    return this.GetInfo(id) !== null;
  }

  /** Days left, as a fraction; 0 when it has run out, -1 when it was never bought. */
  CheckValidityPeriod(id: HeroUpCardType): number {
    if (!this.CheckValidity(id)) return -1;
    const passed = (TimeUtil.GetServerTime() - this.GetInfo(id)!.time) / TimeUtil.DAYTIME;
    return Math.max(0, (this.GetConfig(id)?.day ?? 0) - passed);
  }

  /** Valid cards whose award of the day waits. */
  GetReddotNums(): number {
    return this.cardInfos.filter(({ id, daily }) => daily === 0 && this.CheckValidityPeriod(id) > 0).length;
  }

  GetPgDatas(id: HeroUpCardType): PgData[] {
    const rows = this.GetConfig(id)?.privilege.map((privilege) => CFG.privilegeConfig[privilege]) ?? [];
    return rows
      .filter((row) => row !== undefined)
      .map((row) => ({ content: privilegeText(row), type: id, isSpecial: row.isImportPri === 1 }));
  }

  /** The server answers with the card's new state. */
  GetCardDaily(id: HeroUpCardType): void {
    if (id) MainSocket.Ins.sendOnce(MsgId.monthCardDaily, { id });
    else glog.Error("输入有误，不发送领取Card每日奖励！");
  }

  private store(card: other.MonthCardInfo): void {
    const place = this.cardInfos.findIndex(({ id }) => id === card.id);
    if (place < 0) this.cardInfos.push(card);
    else this.cardInfos[place] = card;
  }

  /** A card may raise the limit of stamina. */
  private announce(): void {
    this.DispatchEvent(GameEvent.Event_HeroUpCardRefresh);
    this.DispatchEvent(RedDotEvent.Reddot_HeroUpCard_Event);
    this.DispatchEvent(GameEvent.Event_Update_Money, MoneyType.AWARD_ENERGY);
  }
}
