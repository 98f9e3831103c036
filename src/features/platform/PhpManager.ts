import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";
import { glog, ports, StateType, TimeMgr } from "../../base";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { CommModel } from "../common/CommModel";
import { loginData } from "../login/loginData";
import { PlayerModel } from "../player/PlayerModel";
import { HttpHelp } from "./HttpHelp";
import { PhpRequest } from "./PhpRequest";
import type { GameSetting } from "./PlatformData";
import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { IsTestPlatform, Q7Platform } from "./Q7Platform";
import { PhpErrorMsg, PhpUpReport } from "./reports";
import { PhpAdMsg, WebMsgBase } from "./WebMsg";

/** The award of an advert is claimed as often before the player is told, with pauses that grow by this (seconds). */
const AdClaims = 5;
const AdPause = 2;

/** What the game asks of the login service and tells it by itself. */
export class PhpManager {
  /** Builds whose reports go elsewhere than to the page's own server name the host. */
  static get reportUrl(): string {
    return `${import.meta.env.VITE_REPORT_HOST ?? ""}/report`;
  }

  /** How far the player has come. With `isfirst` the server remembers that it was told. */
  static ReportInfo(info: PlatformPlayerInfo, pfLogType: string, isfirst = false): void {
    if (!Q7Platform || IsTestPlatform()) return;
    if (isfirst && ports.states.isInitState && ports.states.GetCurState() !== StateType.Login) {
      const key = `PhpLog_${pfLogType}` as const;
      if (CommModel.Ins.GetSetting(key) === "1") return;
      CommModel.Ins.CSetting(key, "1");
    }
    HttpHelp.GetNotNull(this.reportUrl, new PhpUpReport(info.serverId, pfLogType), (reply) => {
      const code = Number(reply);
      if (!Number.isNaN(code) && code !== 1) Q7Platform.ShowErrorTips(code);
    });
  }

  /** The player has watched an advert: the server pushes the award. */
  static GetAdAward(url: string | undefined, adId: string): void {
    if (url) claimAd(url, adId, PlayerModel.Ins.playerData.actorId, 1);
  }

  /** Switches of the game that the platform's operators flip. */
  static GetPhpGameConfig(): void {
    const { platformData } = Q7Platform;
    const { loginAPI, pfname } = platformData;
    if (!loginAPI) return;
    new PhpRequest<{ code?: number | string; data: GameSetting[] }>({
      url: format("{0}/{1}/api/gameConfig", loginAPI, pfname),
      message: new WebMsgBase(),
      answered({ code, data }) {
        if (Number(code) === 0) platformData.gameConfig = data;
        // An empty answer is no error.
        else if (code !== undefined) AddNotify_C(`请求后台配置失败错误码${code}`);
      },
    });
  }

  static GetNoticeVersion(checkFun: (noticenum: number, eject: number) => void): void {
    askNotice(Q7Platform.platformData.noticeNumURL, "公告版本获取失败", (reply) => {
      const { noticenum, eject } = JSON.parse(reply);
      checkFun(noticenum, eject);
    });
  }

  static GetNoticeContent(callBack: (reply: string) => void): void {
    askNotice(Q7Platform.platformData.noticeURL, "公告内容获取失败", callBack);
  }
}

/** For the page's global of that name, which gets every error of the console. */
export function SendErrorMsg(error: string): void {
  if (!Q7Platform?.platformData.loginAPI) return;
  HttpHelp.Get(PhpManager.reportUrl, new PhpErrorMsg(error), (reply) => glog.Log("错误上报", reply));
}

/** Without an address there are no notices. */
function askNotice(url: string | undefined, warning: string, take: (reply: string) => void): void {
  if (!url) return;
  HttpHelp.Get(`${url}?chid=${Q7Platform.platformData.chid}`, new WebMsgBase(), (reply) => {
    try {
      take(reply);
    } catch (error) {
      glog.Warn(warning, error);
    }
  });
}

function claimAd(url: string, adId: string, actorId: number, claim: number): void {
  // The award belongs to the player who has watched.
  if (PlayerModel.Ins.playerData.actorId !== actorId) return;
  const serverId = loginData.userData.serverData.serverId;
  const timestamp = Math.floor(Date.now() / 1000);
  const signed = `actor_id=${actorId}&ad_id=${adId}&server_id=${serverId}&timestamp=${timestamp}`;
  const sign = bytesToHex(md5(utf8ToBytes(signed + Q7Platform.platformData.adKey)));
  HttpHelp.Get(url, new PhpAdMsg(String(actorId), serverId, adId, timestamp, sign), (reply) => {
    if (isGranted(reply)) return;
    if (claim < AdClaims) TimeMgr.onceSec(AdPause * claim, {}, claimAd, [url, adId, actorId, claim + 1]);
    else AddNotify_C("广告奖励领取失败，请稍后再试");
  });
}

function isGranted(reply: string): boolean {
  try {
    return String(JSON.parse(reply)?.code) === "0";
  } catch {
    return false;
  }
}
