import { CFG, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { System } from "../../shared/systems";
import type { VipRow } from "../../shared/tables/vip";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, UIOtherTabCustomData, type UITabCustomData } from "../../ui";
import { CommModel } from "../common/CommModel";
import { GetItemIconName } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { PlayerModel } from "../player/PlayerModel";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { privilegeText } from "./privilegeText";
import type { Reddot_VipTab } from "./Reddot_VipTab";

const valueColor = "#00BC1F";
/** Of a tab's label: chosen, not chosen, and the outline of the chosen one. */
const labelColors = ["FFFFFF", "4B2990", "202020"] as const;

/** The key that keeps whether the player has looked at a level. */
export const vipTabKey = (level: number) => `VipTab${level}` as const;

/** A VIP level, and whether its gift was bought. */
export class VipLevelItemData {
  giftState = AwardState.Open;
  private texts: string[] | undefined;

  constructor(readonly con: VipRow) {}

  GetVipPrivilegeList(): readonly string[] {
    this.texts ??= this.con.privilege
      .map((id) => CFG.privilegeConfig[id])
      .filter((row) => row !== undefined)
      .map((row) => privilegeText(row, (value) => `[color=${valueColor}]${value}[/color]`));
    return this.texts;
  }
}

/** What VIP levels bring. The level itself is the server's to raise. */
export class VipModel extends GameModelBase {
  /** VIP experience for a yuan. */
  readonly expRatio = 10;
  dayAwardState = AwardState.Open;
  private levels: VipLevelItemData[] = [];

  static get Ins(): VipModel {
    return Singleton(VipModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.actorVipInfo, this.SVipInfo, this);
    MainSocket.Ins.listen(MsgId.actorVipLevelAward, this.SGetDayGift, this);
    MainSocket.Ins.listen(MsgId.actorVipBuy, this.SVipBuy, this);
  }

  override OnPlayerInit(): void {
    this.levels = (CFG.vipConfig ?? []).map((row) => new VipLevelItemData(row));
  }

  override Clear(): void {
    super.Clear();
    this.dayAwardState = AwardState.Open;
    this.levels = [];
  }

  // Where the player stands

  get vipLevel(): number {
    return PlayerModel.Ins.GetPlayerVipLevel();
  }

  /** All of it, not that of the level alone. */
  get vipExp(): number {
    return PlayerModel.Ins.GetPlayerVipExp();
  }

  IsMaxLevel(): boolean {
    return CFG.vipConfig[this.vipLevel + 1] === undefined;
  }

  /** -1 at the highest level. */
  GetNextUpLevelExp(): number {
    return this.IsMaxLevel() ? -1 : CFG.vipConfig[this.vipLevel].exp;
  }

  GetVipLevelItemData(level: number): VipLevelItemData | undefined {
    return this.levels[level];
  }

  // Tabs and red dots

  /** A tab for each level that the player may see yet. */
  GetTableDatas(): UIOtherTabCustomData[] {
    const { defaultList, nextList } = CFG.vipGlobalConfig;
    const last = this.vipLevel < nextList ? defaultList : this.levels.length - 1;
    return this.levels.slice(0, last + 1).map(({ con }) => this.toTab(con));
  }

  private toTab({ id, gift }: VipRow): UIOtherTabCustomData {
    const award = GetItemData(gift[0]);
    const tab = new UIOtherTabCustomData();
    const icon = GetItemIconName(award);
    tab.config = {
      nameText: [`VIP${id}`, ...labelColors],
      hideType: 1,
      nameDimIcon: icon,
      nameBrightIcon: icon,
    };
    tab.iconName = award.GetName() ?? "";
    tab.tab1RedDotName = redDots()?.getVipChildRedName(id);
    tab.isULock = this.vipLevel >= id;
    return tab;
  }

  /** VIP levels, and beside them the cards. */
  GetTabViewTabData(): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.Privileges);
    for (const [index, tab] of tabs.entries()) tab.tab1RedDotName = redDots()?.getRedName(index);
    return tabs;
  }

  /** 1 while the day's gift waits. */
  GetVipReddot(): number {
    return Number(
      SystemOpenModel.Ins.GetSystemOpenState(System.Vip) && this.dayAwardState === AwardState.Claimable,
    );
  }

  /** 1 until the player has looked at a level that is reached. */
  GetExistNewLevel(level: number): number {
    const seen = CommModel.Ins.GetSetting(vipTabKey(level));
    return Number(seen === "0" || (seen === undefined && this.vipLevel >= level));
  }

  // Requests, and the server's news

  CGetDayGift(): void {
    MainSocket.Ins.sendOnce(MsgId.actorVipLevelAward, {});
  }

  CVipBuy(level: number): void {
    MainSocket.Ins.sendOnce(MsgId.actorVipBuy, { level });
  }

  SVipInfo({ award, buy }: actor.SVipInfo): void {
    this.dayAwardState = award === 0 ? AwardState.Claimable : AwardState.Claimed;
    for (const [level, isBought] of buy.entries())
      this.setGift(level, isBought ? AwardState.Claimed : AwardState.Open);
    this.DispatchEvent(GameEvent.Event_Vip_UpdateView);
  }

  SGetDayGift(): void {
    this.dayAwardState = AwardState.Claimed;
    this.DispatchEvent(GameEvent.Event_Vip_UpdateView);
  }

  SVipBuy({ level }: actor.VipBuy): void {
    this.setGift(level, AwardState.Claimed);
    this.DispatchEvent(GameEvent.Event_Vip_UpdateView);
  }

  private setGift(level: number, state: AwardState): void {
    const data = this.levels[level];
    if (data) data.giftState = state;
  }
}

const redDots = () => RedDotMgr.Ins.GetReddotClassIns<Reddot_VipTab>("Reddot_VipTab");
