/*
 * Fills one row of the chest list. A refresh picks the chest by the row's index and shows it as
 * claimed, waiting or locked, and a tap on the button claims it if it is waiting.
 */
import { CLanguage, ObjectFactory } from "../../../base";
import { UiButton, type UiComponent, UiList, UiObject, UiText } from "../../../engine";
import { format } from "../../../shared/text";
import { CommonBtn, LoopItemBase, LoopList } from "../../../ui";
import { ItemIconLoop } from "../../common/ItemIconLoop";
import { GetItemDatas } from "../../goods/awards";
import type { ItemIconData } from "../../goods/ItemIconData";
import { type ChapBoxData, ChapterModel } from "../ChapterModel";

/** A chest of the chapter: the day that it waits for, what it holds, and the button that claims it. */
export class ChapterTaskItem extends LoopItemBase<ChapBoxData> {
  private awards!: LoopList<ItemIconData>;
  private getBtn!: UiButton;
  private data!: ChapBoxData;
  /**
   * Names the chest within its chapter; isClaimable reads it together with data, so a refresh must
   * set both before it asks.
   */
  private level = 0;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.getBtn = com.child("getBtn", UiButton);
    this.getBtn.onClick(this, this.Claim);
    // Taken from the pool once per item; OnReleaseUI disposes of it.
    this.awards = ObjectFactory.Pop(LoopList<ItemIconData>);
    this.awards.SetList(com.child("itemList", UiList));
    this.awards.SetClass(ItemIconLoop);
  }

  override RefreshDataInfo(index: number, data: ChapBoxData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const [level, awards] = data.config.chaptChestAward[index];
    this.level = level;
    const isClaimed = ChapterModel.Ins.IsGetLevelAward(data.chapterId, level);
    const isWaiting = this.isClaimable;
    this.com.child("dayTxt", UiText).text = format(CLanguage.GetText("c115"), level);
    // The button's word tells the state: claimed, ready to claim, or neither. Its background shows
    // just for the ready one, so otherwise the word stands alone under its mark.
    CommonBtn.SetBtnTxt(this.getBtn, CLanguage.GetText(isClaimed ? "c208" : isWaiting ? "c203" : "c116"));
    CommonBtn.SetBtnRedNode(this.getBtn, isWaiting);
    this.getBtn.child("Bg", UiObject).visible = isWaiting;
    this.com.child("Claimed", UiObject).visible = isClaimed;
    this.com.child("Locked", UiObject).visible = !isClaimed && !isWaiting;
    const records = GetItemDatas(awards);
    // Must be set before the list is built from these records.
    for (const record of records) record.isShowSelNode = isClaimed;
    this.awards.SetData(records);
    this.awards.StartCreate(false);
  }

  override OnReleaseUI(): void {
    this.awards.Dispose();
  }

  private get isClaimable(): boolean {
    return ChapterModel.Ins.IsLevelAwardWaiting(this.data.chapterId, this.level);
  }

  private Claim(): void {
    // Asked again at the tap, because the button stays on the row in the other states too.
    if (this.isClaimable) ChapterModel.Ins.LevelAward(this.data.chapterId);
  }
}
