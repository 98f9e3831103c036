import type { Tables } from "../shared/tables";
import type { AppConfig } from "../shared/tables/files";
import type { CurrencyRow } from "../shared/tables/items";
import type { ChestRow, GiftAwardRow, RechargeRow } from "../shared/tables/shop";
import { CFG, CfgMgr } from "./CfgMgr";
import { glog } from "./glog";

/** Getters of tables that many features share. */
export class CfgHelp {
  static GetAppConfig(): AppConfig | null {
    return CfgMgr.Ins.GetConfig("appConfig");
  }

  /** Currencies and awards; bag items stand in `itemConfig`. */
  static GetItemConfig(id: number): CurrencyRow | undefined {
    return CfgMgr.Ins.GetConfig("hbconfig")?.[id];
  }

  static GetBuffConfig(): Tables["skillCnf"] {
    return CFG.skillCnf;
  }

  static GetHeroConfig(): Tables["heroConfig"] | null {
    return CfgMgr.Ins.GetConfig("heroConfig");
  }

  static GetShopGoodsConfig(): Tables["shopGoodsConfig"] | null {
    return CfgMgr.Ins.GetConfig("shopGoodsConfig");
  }

  static GetShopGoodsGlobalConfig(): Tables["shopGoodsGlobalConfig"] | null {
    return CfgMgr.Ins.GetConfig("shopGoodsGlobalConfig");
  }

  static GetZhiGouRechargeConfig(): Tables["zhigouRechargeConfig"] | null {
    return CfgMgr.Ins.GetConfig("zhigouRechargeConfig");
  }

  static GetZhiGouRechargeConfig_Id(id: number): RechargeRow | undefined {
    const row = this.GetZhiGouRechargeConfig()?.[id];
    if (!row) glog.Log(`zhigouRechargeConfig不存在${id}`);
    return row;
  }

  static GetChestConfig(): Tables["chestConfig"] | null {
    return CfgMgr.Ins.GetConfig("chestConfig");
  }

  static GetChestConfig_Id(id: number): ChestRow | null {
    const row = this.GetChestConfig()?.[id];
    if (!row) glog.Log(`chestConfig不存在id${id}`);
    return row ?? null;
  }

  static GetChestGlobalConfig(): Tables["chestGlobalConfig"] | null {
    return CfgMgr.Ins.GetConfig("chestGlobalConfig");
  }

  static GetGiftawardconfig_Id(id: number): GiftAwardRow | undefined {
    return CfgMgr.Ins.GetConfig("giftAwardConfig")?.[id];
  }

  static GetMenuTableConfig(): Tables["menuTableConfig"] | null {
    return CfgMgr.Ins.GetConfig("menuTableConfig");
  }

  static GetCLanguageConfig(id: string): string | undefined {
    return CfgMgr.Ins.GetConfig("CLanguage")?.[id];
  }
}
