import {
  CFG,
  CLanguage,
  GameEvent,
  GameModelBase,
  GameModelEntry,
  glog,
  LocalCache,
  LogTag,
  ports,
  Singleton,
  StateType,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";
import { AddNotify_C, UIMgr } from "../../ui";
import { GetHbConfig, SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { HomeNews, News } from "../home/HomeNews";
import { CreatePlayerErrorStr } from "../login/errors";
import { GSdk } from "../platform/GSdk";
import { PlatformPlayerInfo } from "../platform/PlatformPlayerInfo";
import { Q7Platform, SecCheckType } from "../platform/Q7Platform";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { GuideLogic } from "../tutorial/GuideLogic";
import { PlayerData, PlayerPropType, PlayerPropValueTyps, PropValueType } from "./PlayerData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Once for every value that the server names, also when it is the old one. */
    Event_Update_Prop: [type: number];
    Event_Update_Money: [type: number];
    /** A further level while the window of the last one is open. */
    Event_UpLevelUpdate: LevelAward;
    /** Whether and when the player may take another name. */
    Event_RenameInfo: [];
    /** Name, avatar or frame have changed. */
    Event_PlayerInformation_Refresh: [];
    /** The login is complete, also that after a lost connection: all values may be new. */
    Event_Player_Init: [];
  }
}

const newLevelKey = "NewLevel";

export type LevelAward = [oldLv: number, newLv: number, awards: ItemIconData[]];

/** The signed-in player. */
export class PlayerModel extends GameModelBase {
  readonly playerData = new PlayerData();
  private _playerIsInit = false;

  static get Ins(): PlayerModel {
    return Singleton(PlayerModel);
  }

  /** The player is in the game, and the connection stands. */
  get playerIsInit(): boolean {
    return this._playerIsInit && MainSocket.Ins.isConnected;
  }

  set playerIsInit(isInit: boolean) {
    this._playerIsInit = isInit;
  }

  override OnInit(): void {
    const socket = MainSocket.Ins;
    socket.listen(MsgId.actorInit, this.SInitBase, this);
    socket.listen(MsgId.actorUpdateProp, this.SUpdateProp, this);
    socket.listen(MsgId.actorMoneyList, this.SMoneyList, this);
    socket.listen(MsgId.actorMoneyUpdate, this.SMoneyUpdate, this);
    socket.listen(MsgId.actorLevelAward, this.SLevelAward, this);
    socket.listen(MsgId.loginFinish, this.PlayerInitFinsh, this);
    socket.listen(MsgId.actorLevelTime, this.SLevelTime, this);
    socket.listen(MsgId.actorRenameInfo, this.SPlayerRenameInfo, this);
  }

  override OnPlayerInit(): void {
    ports.windows.OpenWin("PowerChangeView");
    this.CPlayerRenameInfo();
    HomeNews.Speak(this, News.Level, this.ShowNewLevel);
  }

  override Clear(): void {
    super.Clear();
    this.playerData.Clear();
  }

  // Questions

  GetPropValue(type: PlayerPropType): number | undefined {
    return this.playerData.GetPropValue(type);
  }

  /** Nothing before the server has told it. */
  GetPlayerLevel(): number | undefined {
    return this.GetPropValue(PlayerPropType.P_Actor_Level);
  }

  GetPlayerVipLevel(): number {
    return this.GetPropValue(PlayerPropType.P_Actor_Vip_Lv) ?? 0;
  }

  GetPlayerVipExp(): number {
    return this.GetPropValue(PlayerPropType.P_Actor_Vip_Exp) ?? 0;
  }

  GetPlayerPower(): number {
    return this.GetPropValue(PlayerPropType.P_Actor_Power) ?? 0;
  }

  /** What the present level needs to reach the next; nothing for a level without a row. */
  GetLevelUpExp(): number | undefined {
    return CFG.levelConfig[this.GetPlayerLevel() ?? 0]?.exp;
  }

  GetMoney_Type(type: number): number | undefined {
    return this.playerData.GetMoneyValue(type);
  }

  /** By the id of a currency, or its bare type. */
  GetMoney_Id(id: number): number | undefined {
    const row = GetHbConfig(id);
    return row && this.GetMoney_Type(row.type);
  }

  // The server's news

  /** The first data of a login, on which all models build. */
  SInitBase({ propSet, openServerTime }: actor.SInitBase): void {
    RedDotMgr.Ins.StartCheck();
    this.playerData.SetPlayerPropData_Int(propSet);
    this.playerData.openServerTime = openServerTime;
    GameModelEntry.PlayerInit();
  }

  /** All data is there. After a lost connection the battle goes on where it was. */
  PlayerInitFinsh(): void {
    glog.Log(LogTag.Flow, "人物初始化完成");
    this._playerIsInit = true;
    GSdk.SelectServer();
    GuideLogic.Instance.InitGuide(this.playerData.actorId);
    if (ports.states.GetCurState() !== StateType.Battle) {
      GSdk.LoadEnterGameView();
      ports.states.changeState(StateType.Game);
    }
    this.DispatchEvent(GameEvent.Event_Player_Init);
  }

  SUpdateProp({ values }: actor.SUpdateProp): void {
    for (const { type, value, vDouble } of values) {
      const isInt = PlayerPropValueTyps[type] === PropValueType.Int;
      this.playerData.SetPropValue(type, isInt ? value : vDouble);
      this.DispatchEvent(GameEvent.Event_Update_Prop, type);
    }
  }

  SMoneyList({ list }: actor.SMoneyList): void {
    for (const money of list) this.UpdateMoney(money);
  }

  SMoneyUpdate(money: actor.SMoneyUpdate): void {
    this.UpdateMoney(money);
  }

  UpdateMoney({ moneyType, count }: actor.SMoneyUpdate): void {
    this.playerData.SetMoneyValue(moneyType, count);
    this.DispatchEvent(GameEvent.Event_Update_Money, moneyType);
  }

  SLevelTime({ time }: actor.SLevelTime): void {
    this.playerData.upLevelTime = time;
  }

  /** The device keeps it until it has been seen: it may come to the result of a battle, where the page can go. */
  SLevelAward(news: actor.SLevelAward): void {
    LocalCache.SetCache(newLevelKey, news);
    HomeNews.Speak(this, News.Level, this.ShowNewLevel);
  }

  NewLevelSeen(): void {
    LocalCache.SetCache(newLevelKey, null);
  }

  private ShowNewLevel(): void {
    const news = LocalCache.GetCache<actor.SLevelAward>(newLevelKey);
    // Who has played on elsewhere knows it.
    if (!news || news.newLv < (this.GetPlayerLevel() ?? 0)) return;
    const { oldLv, newLv, list } = news;
    const award: LevelAward = [oldLv, newLv, SetSToCItemDatas(list)];
    const view = "PlayerUpLevelView";
    const windows = UIMgr.Instance;
    const loading = windows.CheckViewOnLoad(view) && windows.GetWinArg(view);
    // A window that still loads hears no events yet.
    if (loading) loading.arg = award;
    else if (windows.CheckViewIsOpen(view)) this.DispatchEvent(GameEvent.Event_UpLevelUpdate, award);
    else windows.OpenWin(view, award);
  }

  // Another name

  /** The platform looks at the name before the server does. */
  CPlayerReName(name: string): void {
    Q7Platform?.MsgSecCheck(SecCheckType.RoleType, PlatformPlayerInfo.GetInfo(), name, (isClean) => {
      if (isClean) MainSocket.Ins.sendOnce(MsgId.actorRename, { name }, (reply) => this.SPlayerReName(reply));
      else AddNotify_C(CLanguage.GetText("c278"));
    });
  }

  SPlayerReName({ name, err }: actor.Rename): void {
    if (err !== 0) {
      AddNotify_C(CreatePlayerErrorStr(err));
      return;
    }
    this.playerData.name = name;
    ports.windows.CloseWin("PlayerInformationChangeView");
    this.DispatchEvent(GameEvent.Event_PlayerInformation_Refresh);
  }

  CPlayerRenameInfo(): void {
    MainSocket.Ins.sendMsg(MsgId.actorRenameInfo, {}, this.SPlayerRenameInfo, this);
  }

  SPlayerRenameInfo({ first, tm, ts }: actor.SRenameInfo): void {
    this.playerData.firstTimeRename = first;
    this.playerData.lastTimeRename = tm;
    this.playerData.curTimeRename = ts;
    this.DispatchEvent(GameEvent.Event_RenameInfo);
  }
}
