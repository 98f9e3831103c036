import { AppInfo, Device } from "../../base";
import { page } from "../../engine";
import { LocalServerModel } from "../login/LocalServerModel";
import { GSDKInteraction } from "./GSDKInteraction";
import { HotUpdate } from "./HotUpdate";
import { PhpManager, SendErrorMsg } from "./PhpManager";
import { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { IsTestPlatform, PlatformType, Q7Platform } from "./Q7Platform";

type Upload = "CreateRole" | "EnterGame";

/** Reports how far the player has come, after an upload where the platform wants one. */
function report(code: string, { upload, isfirst }: { upload?: Upload; isfirst?: boolean } = {}): () => void {
  return () => {
    const info = PlatformPlayerInfo.GetInfo();
    if (upload) Q7Platform[upload](info);
    PhpManager.ReportInfo(info, code, isfirst);
  };
}

/** The game's one door to its platform. */
export class GSdk {
  /** Once, when the app settings are there. `start` makes the platform of that type. */
  static Init(start: (type: number) => void): void {
    if (AppInfo.GetDevType() !== Device.WebAndMinGame) GSDKInteraction.Init();
    const told =
      page.global<number>("sdkType") || (AppInfo.GetIsGetSdkType() && GSDKInteraction.GetSDKType());
    AppInfo.sdkType = told || null;
    start(Number(AppInfo.GetPt() ?? PlatformType.Test));
    page.setGlobal("SendErrorMsg", SendErrorMsg);
    Q7Platform.Init();
    PhpManager.GetPhpGameConfig();
  }

  /** Test accounts have one password. Elsewhere the platform knows the player, and wants the newest content. */
  static Login(acc?: string): void {
    if (IsTestPlatform()) {
      Q7Platform.Login(acc, LocalServerModel.Ins.password);
      return;
    }
    HotUpdate.checkUpdate(() => {
      GSdk.ClickLoginGame();
      Q7Platform.Login();
    });
  }

  static GSDKLoginOut(): void {
    Q7Platform.LoginOut();
  }

  static GSDKChangeAcc(): void {
    Q7Platform.ChangeAccout();
  }

  static ExitGame(): void {
    Q7Platform.ExitGame();
  }

  // The player's road, in order

  /** The platform layer has started. */
  static readonly EnterGame = report("eg");
  static readonly StartLoadown = report("startloadown");
  static readonly EndLoadown = report("endloadown");
  /** The login is open. */
  static readonly InitFinish = report("sc");
  static readonly ClickLoginGame = report("rlg");
  /** The account is new. */
  static readonly RegSuccess = report("slc");
  /** The connection to the game server begins, and stands. */
  static readonly ClickEnterGame = report("rlg_ceg");
  static readonly ClickEnterGameBack = report("crc_cb");
  static readonly CreateRole = report("crc", { upload: "CreateRole" });
  static readonly LoadEnterGameView = report("lgs", { upload: "EnterGame" });
  /** The home screen shows, each time anew. */
  static readonly EnterGameView = report("ess", { upload: "EnterGame" });
  static readonly FirstClickStartBtn = report("fcb", { isfirst: true });
  static readonly FirstEnterFightScene = report("feg", { isfirst: true });
  static readonly FirstFinishFightGuide = report("fgf", { isfirst: true });
  /** The first award of a daily quest. */
  static readonly TaskFinsh = report("cst");

  /** The player has entered the chosen server. */
  static SelectServer(): void {
    Q7Platform.SelectServer(PlatformPlayerInfo.GetInfo());
  }

  /** Level or VIP state have changed. */
  static Report(): void {
    Q7Platform.Report(PlatformPlayerInfo.GetInfo());
  }

  // Payments and adverts: `purchases.ts` brings them behind the login

  /** Vouchers first, when there are enough. */
  static GSDKPay: (rechargeId: number) => void = () => {};
  /** The platform's answer is the event `Event_AdState`; the award comes from the server. */
  static GSDKAd: (adPosId: number) => void = () => {};
}
