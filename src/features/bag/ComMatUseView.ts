/*
 * Lets the player choose how often to use a stackable package and sends the request. On opening,
 * it works out from the amount held how many uses are possible. The buttons then go through
 * `ShowUses`, which keeps the number in range and greys what can't go further. Uses and packages
 * are different units: the window counts uses, the server is sent packages.
 */
import { CFG, CLanguage } from "../../base";
import { UiButton, UiComponent, UiText } from "../../engine";
import { format } from "../../shared/text";
import { CommonBtn, CommonBtnBg, TcBaseView } from "../../ui";
import { ItemIcon } from "../common/ItemIcon";
import type { ItemIconData } from "../goods/ItemIconData";
import { BagModel } from "./BagModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** A package of which there are enough for several uses. */
    ComMatUseView: ItemIconData;
  }
}

/**
 * Upper limit for one request, however many packages are held.
 */
const mostUses = 999;

/** Asks how many times a package of materials shall be used. */
export class ComMatUseView extends TcBaseView {
  private itemId = 0;
  /** Packages that one use takes. */
  private size = 1;
  private maximum = 0;
  private uses = 1;

  override InitCell(): void {
    const record = this.GetViewData<ItemIconData>()!;
    this.itemId = record.childId ?? 0;
    this.size = CFG.craftItemConfig[this.itemId]?.count ?? 1;
    const held = BagModel.Ins.GetItemIdDataCount(this.itemId);
    // With 35 held and 10 for one use, 3 uses are possible and 5 packages stay over. With 9 held
    // it is 0.
    this.maximum = Math.min(Math.floor(held / this.size), mostUses);

    this.SetTitleTxt(CLanguage.GetText("c269"));
    CommonBtn.SetBtn(this.button("UseBtn"), CommonBtnBg.midG, CLanguage.GetText("c242"));
    CommonBtn.SetBtn(this.button("MaxBtn"), CommonBtnBg.hero_btn_make, "Max");
    this.ShowIcon(record);
    this.text("Name").text = record.GetName() ?? "";
    this.text("Count").text = format(CLanguage.GetText("c266"), held);
    // Needs `maximum`, so it comes after it; with a maximum of 0 it shows 0 instead of 1.
    this.ShowUses(1);
  }

  override OnBtnClick(): void {
    this.button("AddBtn").onClick(this, () => this.ShowUses(this.uses + 1));
    this.button("SubBtn").onClick(this, () => this.ShowUses(this.uses - 1));
    this.button("MaxBtn").onClick(this, () => this.ShowUses(this.maximum));
    this.button("UseBtn").onClick(this, () => {
      // With nothing to use, no request is sent and the window stays open.
      if (this.uses === 0) return;
      // 3 uses of 10 packages are sent as 30.
      BagModel.Ins.CConsumePackage(this.itemId, this.uses * this.size);
      this.CloseWin();
    });
  }

  private button(name: string): UiButton {
    return this._animNode!.child(name, UiButton);
  }

  private text(name: string): UiText {
    return this._animNode!.child(name, UiText);
  }

  /** Without the marks that it has in the bag. */
  private ShowIcon(record: ItemIconData): void {
    const icon = ItemIcon.Create();
    icon.InitItem(this._animNode!.child("ItemIcon", UiComponent));
    // The record belongs to whoever opened the window, so its marks are put back once the icon has
    // been given it.
    const { isShowLock, isShowSelNode } = record;
    Object.assign(record, { isShowLock: false, isShowSelNode: false });
    icon.SetItemData(record);
    Object.assign(record, { isShowLock, isShowSelNode });
  }

  private ShowUses(uses: number): void {
    // Callers may pass one step too many or too few: -1 becomes 0, and `maximum + 1` becomes
    // `maximum`. When `maximum` is 0, all three buttons are grey.
    this.uses = Math.max(0, Math.min(uses, this.maximum));
    this.text("UseCount").text = `${this.uses}`;
    const isFull = this.uses === this.maximum;
    this.button("AddBtn").greyed = isFull;
    this.button("MaxBtn").greyed = isFull;
    this.button("SubBtn").greyed = this.uses === 0;
  }
}
