import { Language, TimeUtil } from "../../base";
import { UiButton, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { LoopItemBase, type LoopList } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { ShowPackPrice } from "./price";
import type { TeHuiGoodsData } from "./TeHuiGoodsData";
import { TeHuiShopModel } from "./TeHuiShopModel";

/** A pack for real money, on its picture. */
export class TeHuiGoodsItem extends LoopItemBase<TeHuiGoodsData> {
  private pack!: TeHuiGoodsData;
  private awards!: LoopList<ItemIconData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("Awardlis", UiList), ItemIconLoop);
    com.child("BuyBtn", UiButton).onClick(this, () => TeHuiShopModel.Ins.CBuy(this.pack.goodConfig));
  }

  override RefreshDataInfo(index: number, pack: TeHuiGoodsData): void {
    super.RefreshDataInfo(index, pack);
    this.pack = pack;
    const { goodsBgName, goodsName, label, awards } = pack.goodConfig;
    this.com.child("Bg", UiLoader).url = format(IconName.BigTexture, goodsBgName);
    this.com.child("NameTxt", UiObject).text = goodsName;
    const tag = this.com.child("DisNode", UiComponent);
    tag.visible = label !== undefined;
    tag.child("DisTxt", UiObject).text = label?.[1] ?? "";
    ShowAwards(this.awards, awards);
    ShowPackPrice(this.com.child("BuyBtn", UiButton), pack.goodConfig);
    this.ShowTime();
  }

  /** How long it is there, or how often. */
  ShowTime(): void {
    const { timeEnd } = this.pack;
    const left = timeEnd - TimeUtil.GetServerTime();
    const limit = this.pack.IsInfinite() ? "" : format(Language.GetStr("l20"), this.pack.GetRemNum());
    this.com.child("endTime", UiObject).text =
      timeEnd > 0 ? format(Language.GetStr("l64"), TimeUtil.GetDownTime(Math.max(0, left))) : limit;
  }
}
