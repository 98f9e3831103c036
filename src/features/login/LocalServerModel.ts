import { CfgMgr, GameConfig, LoadType, ResMgr, Singleton } from "../../base";
import type { ServerRegion } from "../../shared/tables/files";
import { format } from "../../shared/text";
import { deviceCache } from "./deviceCache";
import { loginData } from "./loginData";
import type {
  PhpRecommendServerData,
  RecommendServerData,
  RecommendServerInfo,
  ServerRegionData,
  ZoneServerData,
} from "./records";
import { ServerState } from "./ServerState";

type ServerRow = ServerRegion["serverlist"][number];

/** The server list of the test platform, told as the login service tells its own. */
export class LocalServerModel {
  /** The list as it was read again. */
  private regionsNow: Record<string, ServerRegion> | null = null;

  static get Ins(): LocalServerModel {
    return Singleton(LocalServerModel);
  }

  /** The servers that the account has been on, as far as they still exist. */
  GetRecommendServerInfo(): RecommendServerData & { lastserver: RecommendServerInfo } {
    const kept = deviceCache.get<RecommendServerData>(this.GetCacheId())?.lastserver?.last_server;
    // Whatever a device has kept is no reason to stop a login.
    const last_server = (Array.isArray(kept) ? kept : []).flatMap((server) => {
      const row = this.GetServerData(server?.server_id);
      return row ? [this.CreateServerData(row)] : [];
    });
    const first = this.GetLocalZoneInfos()[0]?.serverlist[0];
    return {
      is_white: 0,
      lastserver: { last_server, default_server: first && this.CreateServerData(first) },
    };
  }

  /** The server comes first at the account's next login. */
  AddLastServer(serverId: string | number): void {
    const row = this.GetServerData(serverId);
    if (!row) return;
    const { lastserver, ...data } = this.GetRecommendServerInfo();
    const others = lastserver.last_server?.filter(({ server_id }) => Number(server_id) !== row[3]) ?? [];
    const last_server = [this.CreateServerData(row), ...others];
    deviceCache.set(this.GetCacheId(), { ...data, lastserver: { ...lastserver, last_server } });
  }

  GetCacheId(): string {
    return format("NewLoginServerData{0}", loginData.userData.userAccount);
  }

  CreateServerData([name, , , server_id]: ServerRow): PhpRecommendServerData {
    return { name, server_id, server_status: ServerState.newServer };
  }

  GetZoneIdList(): ServerRegionData[] {
    return this.regions.map(({ zone_id, zone_name }) => ({ zone_id, zone_name }));
  }

  GetServerList(zoneId: number): ZoneServerData[] {
    return this.regions
      .filter(({ zone_id }) => zone_id === zoneId)
      .flatMap(({ serverlist }) => serverlist)
      .map(([name, , , server_id]) => ({
        server_id,
        name,
        server_status: ServerState.newServer,
        available: "1",
      }));
  }

  GetServerData(serverId: string | number): ServerRow | undefined {
    return this.regions
      .flatMap(({ serverlist }) => serverlist)
      .find(([, , , server_id]) => server_id === Number(serverId));
  }

  GetLocalZoneInfos(): Record<string, ServerRegion> {
    return this.regionsNow ?? CfgMgr.Ins.Find("serverConfig") ?? {};
  }

  /** Reads the list again; without an answer it stays as it is. */
  Refresh(done: () => void): void {
    const take = (regions: Record<string, ServerRegion>) => {
      this.regionsNow = regions;
      done();
    };
    const { path } = GameConfig.serverConfigData;
    ResMgr.ClearUrlAssets([path]);
    ResMgr.LoadAsset(path, LoadType.EngineLoad, take, null, true, done);
  }

  /** One for all accounts that players type. */
  get password(): string {
    return this.regions[0]?.password ?? "";
  }

  private get regions(): ServerRegion[] {
    return Object.values(this.GetLocalZoneInfos());
  }
}
