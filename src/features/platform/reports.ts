import { AppInfo, Device, GameConfig, ports } from "../../base";
import { loginData } from "../login/loginData";
import { Q7Platform } from "./Q7Platform";
import { WebMsgBase } from "./WebMsg";

const deviceNames = { [Device.Android]: "and", [Device.Ios]: "ios", [Device.WebAndMinGame]: "h5" };

/** As a number, when there is one. */
const numberOf = (value: string | number | undefined) => (value === undefined ? undefined : Number(value));

/** How far a player has come: `kingdom` is the code of the point reached. */
export class PhpUpReport extends WebMsgBase {
  constructor(serverId: string | undefined, kingdom: string) {
    super();
    const { userData, phpLoginData } = loginData;
    Object.assign(this, {
      counter: "load",
      pfid: numberOf(Q7Platform.platformData.pfid),
      channel: numberOf(Q7Platform.platformData.chid),
      isnew: numberOf(phpLoginData?.isnew),
      ip: phpLoginData?.login_ip,
      sid: numberOf(serverId),
      account: userData.userAccount,
      kingdom,
      device_type: deviceNames[AppInfo.GetDevType()],
      imei: "",
      model: "",
      systemnum: "",
      phonefac: "",
    });
  }
}

/** An error, with what the service asks for in place of what is not known yet. */
export class PhpErrorMsg extends WebMsgBase {
  constructor(error: string) {
    super();
    const { userData, phpLoginData } = loginData;
    const { pfid, chid } = Q7Platform.platformData;
    const { userId, serverData } = userData;
    const [sid, account] = userId ? [serverData.serverId, userId] : [11, "1"];
    Object.assign(this, {
      counter: "error",
      pfid: pfid ? Number(pfid) : 1,
      channel: pfid ? Number(chid) : 1,
      sid,
      account,
      isnew: phpLoginData ? numberOf(phpLoginData.isnew) : 1,
      ip: phpLoginData ? phpLoginData.login_ip : "127.0.0.1",
      loginState: ports.states.isInitState ? ports.states.GetCurState() : 0,
      timestamp: Date.now() / 1000,
      content: `{${GameConfig.GetVersionStr()}}${withoutSecrets(error)}`.replaceAll("'", ""),
    });
  }
}

/** Errors quote what they stumble over. */
function withoutSecrets(text: string): string {
  const { userPwd, token } = loginData.userData;
  return [userPwd, token].reduce<string>(
    (rest, secret) => (secret ? rest.replaceAll(secret, "***") : rest),
    text,
  );
}
