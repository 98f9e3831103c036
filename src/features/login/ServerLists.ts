import { CLanguage, Dictionary, GameEvent, glog } from "../../base";
import { AddNotify_C } from "../../ui";
import { PhpRequest } from "../platform/PhpRequest";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { PhpRegionServerListMsg, PhpServerListMsg, type WebMsgBase } from "../platform/WebMsg";
import { LocalServerModel } from "./LocalServerModel";
import { loginData } from "./loginData";
import type {
  PhpRecommendServerData,
  RecommendServerData,
  RegionServerItemData,
  ServerRegionData,
  ZoneServerData,
} from "./records";
import { ServerClock } from "./ServerClock";
import { ServerState } from "./ServerState";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Login_RefRegionServerList: [];
    Event_Login_RefServerList: [zoneId: number];
    /** The login knows a server to log in on. */
    Event_Login_RefLastServer: [isChosen: boolean];
    Event_Login_LoginBtnShow: [isShown: boolean];
  }
}

/** `available` of servers that only some may see. */
const Hidden = 4;

/** The login model's part that knows the servers: which one to enter, and which there are. */
export abstract class ServerLists extends ServerClock {
  readonly userData = loginData.userData;
  /** The login service's last answer; none before it. */
  phpRecommendServerData: RecommendServerData | null = null;
  allRegionServer: ServerRegionData[] = [];
  private readonly _serverDic = new Dictionary<number, ZoneServerData[]>();
  private lastServers: PhpRequest<RecommendServerData> | null = null;

  abstract PhpLogin(serverId: number, serverName: string): void;
  /** New accounts log in on their default server at once. */
  protected abstract readonly isAutoLogin: boolean;

  /** Asks for the account's last servers. Without an address the test platform's list answers. */
  GetPhpServerLiset(url?: string, param?: WebMsgBase): void {
    this.lastServers?.Cancel();
    if (!url || !param) {
      this.SetRecommend(LocalServerModel.Ins.GetRecommendServerInfo());
      return;
    }
    const answered = (data: RecommendServerData) => this.SetRecommend(data);
    this.lastServers = new PhpRequest({ url, message: param, answered, isRepeated: true });
  }

  SetRecommend(data: RecommendServerData): void {
    this.GetServerRegion();
    const [last] = playedServers(data);
    const chosen = last ?? data.lastserver?.default_server;
    if (!chosen?.server_id) {
      AddNotify_C(CLanguage.GetText("c8"));
      return;
    }
    const { serverData } = this.userData;
    serverData.serverId = Number(chosen.server_id);
    serverData.serverName = chosen.name;
    serverData.serverState = stateOf(chosen);
    this.phpRecommendServerData = data;
    if (!last && this.isAutoLogin) {
      this.PhpLogin(serverData.serverId, serverData.serverName);
      this.DispatchEvent(GameEvent.Event_Login_LoginBtnShow, false);
    } else {
      this.DispatchEvent(GameEvent.Event_Login_RefLastServer, true);
    }
  }

  /** Forgets the account: another one may log in now. */
  RestData(): void {
    this.lastServers?.Cancel();
    this.phpRecommendServerData = null;
  }

  CheckIsPhpLoginState(): boolean {
    return this.phpRecommendServerData !== null;
  }

  GetServerRegion(): void {
    if (IsTestPlatform()) {
      this.SetRegionServerList(LocalServerModel.Ins.GetZoneIdList());
      return;
    }
    this.allRegionServer = [];
    const { serverZoneURL: url, chid } = Q7Platform.platformData;
    const answered = ({ server_zone_info }: { server_zone_info?: ServerRegionData[] }) => {
      if (server_zone_info?.length) this.SetRegionServerList(server_zone_info);
      else glog.Error("未配置大区，请联系运营配置大区");
    };
    new PhpRequest({ url, message: new PhpRegionServerListMsg(this.userId, String(chid)), answered });
  }

  SetRegionServerList(list: ServerRegionData[]): void {
    this.allRegionServer = list;
    this.DispatchEvent(GameEvent.Event_Login_RefRegionServerList);
  }

  GetMinServerList(zone_id: number): void {
    const answered = ({ serverlist = [] }: { serverlist?: ZoneServerData[] }) => {
      this.SetServer(zone_id, serverlist);
      this.DispatchEvent(GameEvent.Event_Login_RefServerList, zone_id);
    };
    if (IsTestPlatform()) {
      answered({ serverlist: LocalServerModel.Ins.GetServerList(zone_id) });
      return;
    }
    const url = Q7Platform.platformData.serverListURL;
    new PhpRequest({ url, message: new PhpServerListMsg(this.userId, zone_id), answered });
  }

  SetServer(zone_id: number, list: readonly ZoneServerData[]): void {
    const seesAll =
      Number(this.phpRecommendServerData?.is_white) === 1 || Q7Platform.platformData.is_audit === true;
    const visible = list.filter(({ available }) => seesAll || Number(available) !== Hidden);
    this._serverDic.Set(zone_id, visible);
  }

  GetServerDatas(zoneId: number): ZoneServerData[] | undefined {
    return this._serverDic.Get(zoneId);
  }

  GetViewRegionItemDatas(): RegionServerItemData[] {
    return this.allRegionServer.map((serverRegionData) => ({ serverRegionData, isSel: false }));
  }

  GetRecommendServers(): ZoneServerData[] {
    const first = this.phpRecommendServerData?.lastserver?.default_server;
    const played = playedServers(this.phpRecommendServerData);
    const servers = played.length === 0 && first ? [first] : played;
    return servers.map((server) => ({
      server_id: server.server_id,
      name: server.name,
      server_status: stateOf(server),
    }));
  }

  /** The account was on this server last. */
  CheckLastLoginServer(serverId: string | number): boolean {
    return Number(playedServers(this.phpRecommendServerData)[0]?.server_id) === Number(serverId);
  }

  CheckIsLoginServer(serverId: string | number): boolean {
    return playedServers(this.phpRecommendServerData).some(
      ({ server_id }) => Number(server_id) === Number(serverId),
    );
  }

  private get userId(): string {
    return this.userData.userId ?? "";
  }
}

/** The servers that the account has been on, the last one first. New accounts have none, or null. */
const playedServers = (data: RecommendServerData | null): readonly PhpRecommendServerData[] =>
  data?.lastserver?.last_server ?? [];

const stateOf = ({ server_status }: PhpRecommendServerData) => String(server_status ?? ServerState.newServer);
