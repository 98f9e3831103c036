import {
  CFG,
  CfgMgr,
  Dictionary,
  GameEvent,
  GameModelBase,
  LoadType,
  ports,
  RedDotEvent,
  ResMgr,
  Singleton,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { comm } from "../../net/schema/schema.js";
import { soundNumbers } from "../../shared/soundNumbers";
import type { MenuRow } from "../../shared/tables/menus";
import { AddNotify_S, SoundMgr } from "../../ui";
import { SetSToCItemData, SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { LoadGamePackages } from "../login/gamePackages";
import { BaoXiangId, type LotteryShowData } from "../lottery/LotteryShowData";
import type { HeroAward } from "../shop/HeroCardGoods";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Further awards while their window is open. */
    Event_AwardsUpdate: AwardShow;
    /** The key of the setting that has changed. */
    Reddot_Comm_Setting: [key: string];
    Reddot_Equip_Event: [];
  }
}

/** What the award window shows; its title goes by the way. */
export type AwardShow = [awards: ItemIconData[], way: number];

export enum TipType {
  TT_TIPS = 1,
  TT_SRV_ERR = 8,
}

/** Ways that reveal the awards as a summon does. */
const summonWays: readonly number[] = [1, 2];
/** A chest that the player opens; the message names it. */
const chestWay = 4;
const awardSound = soundNumbers.award;
/** Awards from this quality on are a highlight. */
const HighlightQuality = 6;

/** What the server tells of no system in particular, and the settings that it keeps for the player. */
export class CommModel extends GameModelBase {
  private readonly _settings = new Dictionary<string, string>();
  private readonly menus = new Map<string, MenuRow>();

  static get Ins(): CommModel {
    return Singleton(CommModel);
  }

  override OnInit(): void {
    const socket = MainSocket.Ins;
    socket.listen(MsgId.commTipmsg, this.STipmsg, this);
    socket.listen(MsgId.commShowAward, this.SShowAward, this);
    socket.listen(MsgId.commSettingInfo, this.CommSettingInfo, this);
    socket.listen(MsgId.commSettingUpdate, this.Setting, this);
  }

  /** Awards and battles may come from now on, but the home screen first. */
  override OnPlayerInit(): void {
    const files = CfgMgr.Ins.Find("proloadConfig")?.playerAssetsEngine ?? [];
    LoadGamePackages().then(() => ResMgr.LoadAsset(files, LoadType.EngineLoad, null, null, false));
  }

  override Clear(): void {
    super.Clear();
    this._settings.Clear();
  }

  STipmsg({ type, msg }: comm.STipmsg): void {
    if (type === TipType.TT_TIPS || type === TipType.TT_SRV_ERR) AddNotify_S(msg);
  }

  /** The player has these awards already. */
  SShowAward({ way, id, list }: comm.SShowAward): void {
    if (way === chestWay) {
      ports.windows.OpenWin("ChestOpenView", [id, list.flatMap(toHeroAward), way]);
      return;
    }
    if (summonWays.includes(way)) {
      ports.windows.OpenWin("LotteryShowView", list.map(toReveal));
      return;
    }
    const show: AwardShow = [SetSToCItemDatas(list), way];
    const view = "CommGetAwardsView";
    if (ports.windows.CheckViewIsOpen(view)) this.DispatchEvent(GameEvent.Event_AwardsUpdate, show);
    else ports.windows.OpenWin(view, show);
    SoundMgr.PlaySound(awardSound);
  }

  /** For developers: the server knows what the text means, and who may send it. */
  SendGM(msg: string): void {
    MainSocket.Ins.sendMsg(MsgId.commGM, { msg });
  }

  // Settings

  /** What has changed since the login is newer than the list. */
  CommSettingInfo({ list }: comm.SSetting): void {
    for (const { key, val } of list) if (!this._settings.ContainsKey(key)) this._settings.Set(key, val);
  }

  /** The value counts from the server's answer on. */
  CSetting(key: string, val: string): void {
    MainSocket.Ins.sendMsg(MsgId.commSettingUpdate, { key, val });
  }

  Setting({ key, val }: comm.Setting): void {
    this.LocalSetting(key, val);
  }

  /** Lasts until the next login. */
  LocalSetting(key: string, val: string): void {
    this._settings.Set(key, val);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
    this.DispatchEvent(GameEvent.Reddot_Comm_Setting, key);
  }

  GetSetting(key: string): string | undefined {
    return this._settings.Get(key);
  }

  /** The last menu of that name. */
  GetMenuCon(uiname: string): MenuRow | undefined {
    if (this.menus.size === 0) for (const row of CFG.menuTableConfig) this.menus.set(row.uiname, row);
    return this.menus.get(uiname);
  }
}

/** Whose fragments they are, as a hero of the first day: all in colour, however many are still missing. */
function toHeroAward({ id, count }: comm.Award): HeroAward[] {
  const known = HeroModel.Ins.GetHeroData(id);
  if (!known) return [];
  const heroData = new HeroData(known.heroCon);
  heroData.state = HeroState.Lock_4;
  return [{ heroData, Count: count }];
}

function toReveal(award: comm.Award): LotteryShowData {
  const isHighlight = (GetItemNameOrQua(SetSToCItemData(award), NameOrQuaType.qua) ?? 0) >= HighlightQuality;
  return { id: BaoXiangId, lotteryAwardList: { award, awardType: isHighlight ? 2 : 1 } };
}
