import { type UiComponent, UiList, UiObject } from "../../engine";
import { LoopItemBase, type LoopList } from "../../ui";
import type { LotteryData } from "./LotteryData";
import { LotteryItem } from "./LotteryItem";
import { LotteryModel } from "./LotteryModel";

/** What a section needs beside its pools. */
const frame = 130;

/** A section of the summon page with its pools. */
export class LotteryChild extends LoopItemBase<number> {
  private readonly pools: LotteryData[] = [];
  private shopList!: LoopList<LotteryData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    const list = com.child("shopList", UiList);
    list.scrollItemToViewOnClick = false;
    this.shopList = this.MakeList(list, LotteryItem);
    this.shopList.SetTouchEffect(false);
    this.shopList.StartCreate(false);
  }

  override RefreshDataInfo(index: number, group: number): void {
    super.RefreshDataInfo(index, group);
    LotteryModel.Ins.GetShowList(group, this.pools);
    this.shopList.SetData(this.pools);
    this.shopList.RefreshVirtualList();
    this.com.child("TitleTxt", UiObject).text = this.pools[0]?.GetCons().groupName ?? "";
    const { list } = this.shopList;
    list.resizeToFit();
    this.com.height = list.children.reduce((sum, { height }) => sum + height, frame);
  }

  override OnHide(): void {
    this.shopList.Hide();
  }
}
