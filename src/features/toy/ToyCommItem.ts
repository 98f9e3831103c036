import { CLanguage } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { LoopItemBase } from "../../ui";
import { CommonItem } from "../common/CommonItem";
import type { ToyItemData } from "./ToyItemData";

/** A toy of a skill's set, with its level below. */
export class ToyCommItem extends LoopItemBase<ToyItemData> {
  private readonly card = new CommonItem<ToyItemData>();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.card.Init(com.child("Toy", UiComponent));
  }

  override RefreshDataInfo(index: number, toy: ToyItemData): void {
    super.RefreshDataInfo(index, toy);
    this.card.RefreshDataInfo(index, toy);
    this.card.SetPropertyNode(false);
    this.card.SetOtherVisible(false);
    // The card's own level would say it twice.
    this.com.child("Toy", UiComponent).child("LevelTxt", UiObject).visible = false;
    this.com.child("LevelTxt", UiObject).text = format(CLanguage.GetText("c283"), toy.level);
  }

  override OnReleaseUI(): void {
    this.card.dispose();
  }
}
