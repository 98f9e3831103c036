import { AppInfo, CFG, CfgHelp, CLanguage, Device, ports } from "../../base";
import { page } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { BagType, VoucherId } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { AddNotify_C } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { LocalServerModel } from "../login/LocalServerModel";
import { loginData } from "../login/loginData";
import { PlayerModel } from "../player/PlayerModel";
import { BuyType } from "../shop/BuyData";
import { TeHuiShopModel } from "../shop/TeHuiShopModel";
import type { VoucherData } from "../shop/VoucherData";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { GSDKInteraction } from "./GSDKInteraction";
import { HotUpdate } from "./HotUpdate";
import { generateOrderNumber } from "./orders";
import { PhpManager, SendErrorMsg } from "./PhpManager";
import { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { IsTestPlatform, PlatformType, Q7Platform } from "./Q7Platform";

/** The privilege to get the awards of adverts without watching them. */
const NoAdvertsPrivilege = 4;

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

  // Payments and adverts

  /** Vouchers first, when there are enough. */
  static GSDKPay(rechargeId: number): void {
    const price = CfgHelp.GetZhiGouRechargeConfig_Id(rechargeId)?.money;
    if (price === undefined) return;
    const pay = () => payMoney(rechargeId);
    if (BagModel.Ins.GetItemIdDataCount(VoucherId) >= price) GSdk.CheckVoucher(rechargeId, pay);
    else pay();
  }

  static CheckVoucher(rechargeId: number, payFunc: () => void): void {
    const price = CfgHelp.GetZhiGouRechargeConfig_Id(rechargeId)?.money ?? 0;
    const clickFun = () => {
      const series = BagModel.Ins.GetItemIdData(VoucherId)?.[0];
      MainSocket.Ins.sendOnce(MsgId.bagUseItem, {
        bagType: BagType.Bag,
        series,
        count: price,
        params: [rechargeId],
      });
    };
    ports.windows.OpenWin("BuyBoxView", {
      buyType: BuyType.Voucher,
      moneyType: MoneyType.AWARD_ITEM,
      VoucherId,
      num1: price,
      title1: CLanguage.GetText("c247"),
      title2: CLanguage.GetText("c246"),
      clickFun,
      clickCancelFun: payFunc,
    } satisfies VoucherData);
  }

  /** The platform's answer is the event `Event_AdState`; the award comes from the server. */
  static GSDKAd(adPosId: number): void {
    if (TeHuiShopModel.Ins.CheckFreeADBuy()) {
      MainSocket.Ins.sendOnce(MsgId.storeUseNoAd, { id: adPosId });
      return;
    }
    const playerInfo = PlatformPlayerInfo.GetInfo();
    const adInfo = { cpOrderNo: generateOrderNumber(), playerInfo, adPosId: String(adPosId) };
    if (PrivilegeModel.Ins.GetActivatedPgWithType(NoAdvertsPrivilege)) Q7Platform.SkipAd(adInfo);
    else Q7Platform.ShowWxAd(adInfo);
  }
}

/** The goods come from the game server, once the platform has told it. */
function payMoney(rechargeId: number): void {
  const { userAccount, serverData } = loginData.userData;
  if (CFG.shieldConfig[serverData.serverId ?? 0]) {
    AddNotify_C(CLanguage.GetText("c289"));
    return;
  }
  if (Q7Platform.platformData.GetAdAndRechargeIsClose()) {
    AddNotify_C(CLanguage.GetText("c273"));
    return;
  }
  const { describe, productName, money } = CfgHelp.GetZhiGouRechargeConfig_Id(rechargeId)!;
  const { playerData } = PlayerModel.Ins;
  const origin = [serverData.serverId, userAccount, playerData.actorId, PlayerModel.Ins.GetPlayerLevel()];
  Q7Platform.Pay({
    playerInfo: PlatformPlayerInfo.GetInfo(),
    productId: String(rechargeId),
    productCount: "1",
    productDes: describe,
    productName,
    cpExt: [...origin, rechargeId].join("-"),
    amount: String(Math.round(money * 100)),
  });
}
