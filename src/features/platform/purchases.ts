// Payments and adverts. They ask what the player owns, so they come with the features.
import { CFG, CfgHelp, CLanguage, ports } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { BagType, VoucherId } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { PrivilegeType } from "../../shared/tables/privileges";
import { AddNotify_C } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { GetPriceTxt } from "../common/MoneyHelp";
import { loginData } from "../login/loginData";
import { PlayerModel } from "../player/PlayerModel";
import { BuyType } from "../shop/BuyData";
import { TeHuiShopModel } from "../shop/TeHuiShopModel";
import type { VoucherData } from "../shop/VoucherData";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { GSdk } from "./GSdk";
import { generateOrderNumber } from "./orders";
import { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { Q7Platform } from "./Q7Platform";

GSdk.GSDKPay = (rechargeId) => {
  const price = CfgHelp.GetZhiGouRechargeConfig_Id(rechargeId)?.money;
  if (price === undefined) return;
  const pay = () => payMoney(rechargeId);
  if (BagModel.Ins.GetItemIdDataCount(VoucherId) >= price) CheckVoucher(rechargeId, pay);
  else pay();
};

/** Offers to pay with the vouchers that the player has. Who declines pays with money. */
function CheckVoucher(rechargeId: number, payFunc: () => void): void {
  const price = CfgHelp.GetZhiGouRechargeConfig_Id(rechargeId)!.money;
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
    cancelText: `付 ${GetPriceTxt(rechargeId)}`,
  } satisfies VoucherData);
}

GSdk.GSDKAd = (adPosId) => {
  if (TeHuiShopModel.Ins.CheckFreeADBuy()) {
    MainSocket.Ins.sendOnce(MsgId.storeUseNoAd, { id: adPosId });
    return;
  }
  const playerInfo = PlatformPlayerInfo.GetInfo();
  const adInfo = { cpOrderNo: generateOrderNumber(), playerInfo, adPosId: String(adPosId) };
  if (PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.NoAd)) Q7Platform.SkipAd(adInfo);
  else Q7Platform.ShowWxAd(adInfo);
};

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
