import { CFG } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { System } from "../../shared/systems";
import { GetImageUrl } from "../../ui";
import { CommonProgress, ProgressFillType } from "../../ui/widgets/CommonProgress";
import { GetItemIconName } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import { ItemDataType } from "../goods/ItemIconData";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { BlessingWishModel } from "./BlessingWishModel";
import { LotteryModel } from "./LotteryModel";

/** Where a hero stands whose row tells no place. */
const middle = [56, 56] as const;

/** The wish on a pool's card: whom it brings, and how near he is. */
export class BlessingWishSelectItem {
  private com!: UiComponent;
  private readonly progress = new CommonProgress();

  Init(com: UiComponent): void {
    this.com = com;
    this.progress.SetProgressImg(com.child("Progress", UiLoader));
    this.progress.SetFillType(ProgressFillType.Circle, 0);
  }

  Refresh(poolId: number): void {
    const { list, wish = 1 } = BlessingWishModel.Ins.GetConfig(poolId) ?? {};
    const pool = LotteryModel.Ins.GetLotteryData(poolId);
    this.com.visible = list !== undefined && SystemOpenModel.Ins.GetSystemOpenState(System.Wish);
    const award = list?.[pool?.curSelected ?? 0];
    if (!this.com.visible || !pool || !award) return;
    const icon = this.com.getChildByPath("IconItem.Icon") as UiLoader;
    icon.url = GetImageUrl(GetItemIconName(GetItemData(award, ItemDataType.offfLine))) ?? "";
    if (award.type === MoneyType.AWARD_HERO) {
      const [x, y] = CFG.heroConfig[award.id]?.iconOffSet ?? middle;
      icon.setXY(x, y);
    }
    this.com.child("BlessTxt", UiObject).text = `${pool.bless}/${wish}`;
    this.progress.SetValue(pool.bless / wish);
  }
}
