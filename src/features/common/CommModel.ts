import {
  CFG,
  CfgMgr,
  Dictionary,
  GameEvent,
  GameModelBase,
  LoadType,
  RedDotEvent,
  ResMgr,
  Singleton,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { comm } from "../../net/schema/schema.js";
import type { SettingKey } from "../../shared/settings";
import type { MenuRow } from "../../shared/tables/menus";
import { TipType } from "../../shared/tips";
import { AddNotify_S } from "../../ui";
import { LoadGamePackages } from "../login/gamePackages";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The key of the setting that has changed. */
    Reddot_Comm_Setting: [key: string];
    Reddot_Equip_Event: [];
  }
}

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

  /** For developers, and for adverts where there are none: the server knows what the text means, and who may send it. */
  SendGM(msg: string): void {
    MainSocket.Ins.sendOnce(MsgId.commGM, { msg });
  }

  // Settings

  /** What has changed since the login is newer than the list. */
  CommSettingInfo({ list }: comm.SSetting): void {
    for (const { key, val } of list) if (!this._settings.ContainsKey(key)) this._settings.Set(key, val);
  }

  /** The value counts from the server's answer on. */
  CSetting(key: SettingKey, val: string): void {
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
