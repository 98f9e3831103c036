import { TimeUtil } from "../../base";
import { MoneyType } from "../../shared/money";
import { loginData } from "../login/loginData";
import { PlayerPropType } from "../player/PlayerData";
import { PlayerModel } from "../player/PlayerModel";

/** On which occasion the platform is told of the player. */
export enum UploadInfoType {
  CreateRoleInfo = 0,
  LoginServer = 1,
  EnterGameView = 2,
  RoleUpLevel = 3,
}

const unixTime = (serverTime: number) => String(Math.trunc(TimeUtil.ServerTimeToRealTime(serverTime)));

/** Who is playing, as the platform and its reports want to hear it: made afresh each time. */
export class PlatformPlayerInfo {
  party = "";
  partyId = "";
  partyLevel = "";
  jobId = 0;
  jobName = "";
  gender = "无";
  professionroleid = 0;
  professionname = "无";
  guildroleid = 0;
  guildrolename = "无";
  // Absent until a server is chosen.
  serverId?: string;
  serverName?: string;
  // Absent until the actor is known.
  roleId?: string;
  roleName?: string;
  /** Diamonds. */
  remMoney?: string;
  roleLevel?: string;
  /** Unix times. */
  roleCreateTime?: string;
  upLevelTime?: string;
  vip = "0";
  power = 0;
  uploadInfoType?: UploadInfoType;

  static GetInfo(): PlatformPlayerInfo {
    const info = new PlatformPlayerInfo();
    const { serverId, serverName } = loginData.userData.serverData;
    if (serverId) Object.assign(info, { serverId: String(serverId), serverName });
    const { playerData } = PlayerModel.Ins;
    if (playerData.actorId) {
      const created = playerData.createTime ?? 0;
      info.roleId = String(playerData.actorId);
      info.roleName = playerData.name;
      info.remMoney = String(playerData.GetMoneyValue(MoneyType.AWARD_DIAMOND) ?? 0);
      info.roleLevel = String(playerData.GetPropValue(PlayerPropType.P_Actor_Level) || 1);
      info.roleCreateTime = unixTime(created);
      info.upLevelTime = unixTime(playerData.upLevelTime || created);
    }
    info.vip = String(playerData.GetPropValue(PlayerPropType.P_Actor_Vip_Lv) ?? 0);
    info.power = playerData.GetPropValue(PlayerPropType.P_Actor_Power) ?? 0;
    return info;
  }
}
