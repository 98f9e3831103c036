import { GameEvent } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type LoopList, TcBaseView, UITabCustom } from "../../ui";
import { LoginModel } from "../login/LoginModel";
import type { RegionServerItemData, ZoneServerData } from "../login/records";
import { ServerState } from "../login/ServerState";
import { RegionServerItem, ServerItem, ServerStateItem } from "./ServerItems";

/** The tab with the servers that the player knows; the others show the regions. */
const recommended = 0;

/** The servers: first those that the account has been on, then all by region. The chosen one is for the next login. */
export class SelectServerWin2 extends TcBaseView {
  private known!: LoopList<ZoneServerData>;
  private regions!: LoopList<RegionServerItemData>;
  private servers!: LoopList<ZoneServerData>;
  private regionRows: RegionServerItemData[] = [];
  /** What each list of servers shows. */
  private readonly shown = new Map<LoopList<ZoneServerData>, readonly ZoneServerData[]>();

  override InitCell(): void {
    const panel = this._animNode!;
    const root = panel.child("ServerRoot", UiComponent);
    this.known = this.MakeServers(panel.child("MaxServerList", UiList));
    this.servers = this.MakeServers(root.child("ServerList", UiList));
    this.regions = this.MakeList(root.child("RegionList", UiList), RegionServerItem);
    this.regions.SetItemClick((index) => this.OnRegionOnClick(index));
    this.regions.SetData([]);
    this.regions.StartCreate();

    const states = this.MakeList(panel.child("ServerStateList", UiList), ServerStateItem);
    states.SetData([ServerState.newServer, ServerState.HotServer, ServerState.OmmServer]);
    states.StartCreate(false);

    const tabs = this.MakeCell(
      UITabCustom,
      panel.child("Tab", UiList),
      this._viewIns,
      GetTabList(TabGroup.Servers),
    );
    tabs.SetItemClickFun((index) => this.Select(index));
    tabs.ItemSelect(recommended);
  }

  private MakeServers(list: UiList): LoopList<ZoneServerData> {
    const servers = this.MakeList(list, ServerItem);
    servers.SetItemClick((index) => this.OnServerItemClick(servers, index));
    servers.SetData([]);
    servers.StartCreate();
    return servers;
  }

  /** The regions are asked for behind the listeners: the test platform answers at once. */
  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Login_RefRegionServerList, this, this.CreateZoneList);
    this.AddEvent(GameEvent.Event_Login_RefServerList, this, this.UpdateServerList);
    LoginModel.Ins.GetServerRegion();
  }

  /** A choice of the regions asks for them once more, if there are none yet. */
  private Select(tab: number): void {
    const isKnown = tab === recommended;
    this._animNode!.child("ServerRoot", UiObject).visible = !isKnown;
    this._animNode!.child("MaxServerList", UiObject).visible = isKnown;
    if (isKnown) this.ShowServers(this.known, LoginModel.Ins.GetRecommendServers());
    else if (LoginModel.Ins.GetViewRegionItemDatas().length === 0) LoginModel.Ins.GetServerRegion();
    else this.CreateZoneList();
  }

  private CreateZoneList(): void {
    this.regionRows = LoginModel.Ins.GetViewRegionItemDatas();
    if (this.regionRows.length > 0) this.OnRegionOnClick(0);
  }

  private OnRegionOnClick(index: number): void {
    for (const [place, row] of this.regionRows.entries()) row.isSel = place === index;
    show(this.regions, this.regionRows);
    LoginModel.Ins.GetMinServerList(Number(this.regionRows[index].serverRegionData.zone_id));
  }

  private UpdateServerList(zoneId: number): void {
    this.ShowServers(this.servers, LoginModel.Ins.GetServerDatas(zoneId) ?? []);
  }

  private ShowServers(list: LoopList<ZoneServerData>, servers: readonly ZoneServerData[]): void {
    this.shown.set(list, servers);
    show(list, servers);
  }

  /** Whether it is open is the login service's to say. */
  private OnServerItemClick(servers: LoopList<ZoneServerData>, index: number): void {
    const server = this.shown.get(servers)?.[index];
    if (!server) return;
    const { name, server_id, server_status } = server;
    Object.assign(LoginModel.Ins.userData.serverData, {
      serverName: name,
      serverId: Number(server_id),
      serverState: String(server_status),
    });
    this.CloseWin();
  }
}

function show<Row>(list: LoopList<Row>, rows: readonly Row[]): void {
  list.SetData(rows);
  list.RefreshVirtualList();
}
