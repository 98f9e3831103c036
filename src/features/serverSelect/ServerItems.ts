import { CLanguage } from "../../base";
import { type UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { GetImageUrl, LoopItemBase } from "../../ui";
import { LoginModel } from "../login/LoginModel";
import type { RegionServerItemData, ZoneServerData } from "../login/records";
import { ServerState, ServerStateImgName, ServerStateName } from "../login/ServerState";

const been = "#00bc1f";
const nameColors = { open: "#745b3a", closed: "#6f6f6f" };

function showState(loader: UiLoader, state: string): void {
  loader.url = GetImageUrl(ServerStateImgName[state]) ?? "";
  loader.greyed = state === ServerState.OmmServer;
}

/** A region of the server selection. */
export class RegionServerItem extends LoopItemBase<RegionServerItemData> {
  override RefreshDataInfo(index: number, row: RegionServerItemData): void {
    super.RefreshDataInfo(index, row);
    this.com.child("BgDim", UiObject).visible = !row.isSel;
    this.com.child("BgBright", UiObject).visible = row.isSel;
    this.com.child("Name", UiText).text = row.serverRegionData.zone_name;
  }
}

/** A server, with its state or that the player knows it. */
export class ServerItem extends LoopItemBase<ZoneServerData> {
  private server!: ZoneServerData;

  override RefreshDataInfo(index: number, server: ZoneServerData): void {
    super.RefreshDataInfo(index, server);
    this.server = server;
    const state = String(server.server_status);
    const name = this.com.child("Name", UiText);
    name.text = server.name;
    name.color = state === ServerState.OmmServer ? nameColors.closed : nameColors.open;
    showState(this.com.child("ServerStateImg", UiLoader), state);
    const { text, color } = this.label(state);
    const level = this.com.child("Level", UiText);
    level.text = text && CLanguage.GetText(text);
    level.color = color;
  }

  private label(state: string) {
    const { server_id } = this.server;
    if (LoginModel.Ins.CheckLastLoginServer(server_id)) return { text: "c260", color: been } as const;
    if (LoginModel.Ins.CheckIsLoginServer(server_id)) return { text: "c261", color: been } as const;
    return ServerStateName[state] ?? ({ text: "", color: nameColors.open } as const);
  }
}

/** What the picture of a state means. */
export class ServerStateItem extends LoopItemBase<ServerState> {
  override Init(com: UiComponent): void {
    super.Init(com);
    com.touchable = false;
  }

  override RefreshDataInfo(index: number, state: ServerState): void {
    super.RefreshDataInfo(index, state);
    showState(this.com.child("StateImage", UiLoader), state);
    this.com.child("Name", UiText).text = CLanguage.GetText(ServerStateName[state]!.text);
  }
}
