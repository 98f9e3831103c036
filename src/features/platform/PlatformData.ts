import { type PlatformData as BaseData, glog } from "../../base";
import { page } from "../../engine";
import { GSDKInteraction } from "./GSDKInteraction";

/** What the app's shell or page hands over at the start, as JSON text; null without any. */
export function platformText(): string | null {
  return GSDKInteraction.GetPfInfo() || page.global<string>("phpData") || null;
}

/** One entry of the login service's game settings. */
export interface GameSetting {
  type: number | string;
  /** JSON text. */
  content: string;
}

interface SettingContent {
  is_open?: number | string;
  url?: string;
}

enum GameConfigType {
  AdAndRechargeIsClose = 1,
  Questionnaire = 2,
  AuditGfCloseRecharge = 3,
  isSelectServer = 4,
  AdIsClose = 5,
}

/** The switches that game settings flip: the setting, the `is_open` that means yes, and what holds without it. */
const switches = {
  adAndRechargeIsClose: [GameConfigType.AdAndRechargeIsClose, "0", false],
  questionnaireOpen: [GameConfigType.Questionnaire, "1", false],
  auditGfCloseRecharge: [GameConfigType.AuditGfCloseRecharge, "0", false],
  isSelectServer: [GameConfigType.isSelectServer, "1", true],
  adIsClose: [GameConfigType.AdIsClose, "0", false],
} as const;

/** What the platform tells at the start, and the switches that the login service adds to it. */
export class PlatformData implements BaseData {
  /** Signs the claims of adverts' awards. */
  adKey?: string = "";
  pfid?: number = 0;
  /** Channel. */
  chid?: number = 0;
  pfname?: string = "";
  entryURL?: string;
  loginAPI?: string;
  lastServerListURL?: string;
  loginURL?: string;
  noticeNumURL?: string;
  noticeURL?: string;
  serverListURL?: string;
  serverZoneURL?: string;
  adRewardURL?: string;
  cdnVersion?: string = "";
  /** A build under review. */
  is_audit?: boolean;
  /** Absent until the login service has sent them. */
  gameConfig?: Record<string, GameSetting> | GameSetting[];

  // Known switches keep their value for the whole run. On the test platform the start sets them.
  adAndRechargeIsClose?: boolean;
  questionnaireOpen?: boolean;
  auditGfCloseRecharge?: boolean;
  isSelectServer?: boolean;
  adIsClose?: boolean;

  constructor(
    text: string | null,
    private readonly isTest = false,
  ) {
    if (!text) return;
    try {
      const { isAudit, adKey, pfid, chid, pfname, cdnVersion = "", ...addresses } = JSON.parse(text);
      Object.assign(this, addresses, { adKey, pfid, chid, pfname });
      this.cdnVersion = String(cdnVersion);
      this.is_audit = Number(isAudit) === 1;
    } catch {
      // The parser's message would quote the keys in it.
      glog.Error("平台数据无法读取");
    }
  }

  /** Adverts and recharge are closed. */
  GetAdAndRechargeIsClose(): boolean {
    return this.isOn("adAndRechargeIsClose");
  }

  GetAdIsClose(): boolean {
    return this.isOn("adIsClose");
  }

  /** The player may choose the server. */
  GetIsSelectServer(): boolean {
    return this.isOn("isSelectServer");
  }

  /** Recharge is closed while the build is under review. */
  GetAuditGfCloseRecharge(): boolean {
    return this.isOn("auditGfCloseRecharge");
  }

  GetQuestionnaireOpen(): boolean {
    return this.isOn("questionnaireOpen");
  }

  GetQuestionnaireUrl(): string {
    return this.GetQuestionnaireData()?.url ?? "";
  }

  GetQuestionnaireData(): SettingContent | undefined {
    return this.settingOf(GameConfigType.Questionnaire);
  }

  private isOn(name: keyof typeof switches): boolean {
    const known = this[name];
    if (known !== undefined) return known;
    // Only the questionnaire follows the login service there.
    if (this.isTest && name !== "questionnaireOpen") return false;
    const [type, yes, without] = switches[name];
    const setting = this.settingOf(type);
    if (!setting) return without;
    this[name] = String(setting.is_open) === yes;
    return this[name];
  }

  private settingOf(type: GameConfigType): SettingContent | undefined {
    const entry = Object.values(this.gameConfig ?? {}).find((setting) => Number(setting.type) === type);
    if (!entry) return undefined;
    try {
      return JSON.parse(entry.content);
    } catch {
      glog.Error("游戏设置无法读取", type);
      return undefined;
    }
  }
}
