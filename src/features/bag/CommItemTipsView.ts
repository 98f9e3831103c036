/*
 * Shows an item's icon, name and description, the buttons that fit it, and the contents of a gift.
 * The handlers are set once, while `UpdateView` runs again whenever another item is shown in the
 * open window. It fills in the texts and buttons first, because `ShowContents` stacks the list
 * below the description and sizes the window by whether a button is visible. The mask and the
 * close button go one step back, whereas `CloseWin` ends the whole chain.
 */
import { AppInfo, CLanguage, GameEvent, TimeMgr } from "../../base";
import { UiButton, UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import { BaseView, CommItemTipsMgr, CommonBtn, CommonBtnBg, type LoopList } from "../../ui";
import { CommModel } from "../common/CommModel";
import { ItemIcon } from "../common/ItemIcon";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemDetails } from "../common/itemTips";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { CheckUseBtnVis, UseItem } from "./useItem";

/**
 * Used here to work out how many lines the contents need.
 */
const perLine = 4;
/** As many lines of contents are seen at once. */
const linesInView = 2.5;
/** Between description and contents, and around these. */
const gap = 15;
const border = 5;
/** Below the last text, and below a button. */
const foot = 54;
const buttonFoot = 164;
/** What developers give themselves with one tap. */
const gmCount = 50000;

/** What an item is, and what a gift holds. A tap on its contents shows theirs in the same window. */
export class CommItemTipsView extends BaseView {
  private itemIcon: ItemIcon | null = null;
  private contents: LoopList<ItemIconData> | null = null;
  /**
   * The item shown now. The button handlers read it at the tap, so they need not be set anew for
   * another item.
   */
  private record!: ItemIconData;

  override OnInitUI(): void {
    super.OnInitUI();
    this.itemIcon = ItemIcon.Create();
    this.itemIcon.InitItem(this._animNode!.child("ItemIcon", UiComponent));
    this._Mask?.onClick(this, this.Back);
    this._animNode!.child("Close", UiObject).onClick(this, this.Back);
  }

  override OnBtnClick(): void {
    this.button("UseBtn").onClick(this, () => UseItem(this.record));
    this.button("GmBtn").onClick(this, () => {
      // An empty or zero `childId` falls back to `id`.
      const { moneyType, childId, id } = this.record;
      CommModel.Ins.SendGM(`@award ${moneyType} ${childId || id} ${gmCount}`);
    });
    this.UpdateView();
    // Undone in `OnReleaseUI`; the two must stay a pair.
    this.DispatchEvent(GameEvent.GameMomentShowBtn, false);
  }

  /** Told of another item while it is open. */
  override Enable(): void {
    // Without a view there is nothing to fill yet; the first filling comes from `OnBtnClick`.
    if (this._viewIns) this.UpdateView();
  }

  private Back(): void {
    CommItemTipsMgr.Ins.CloseView();
  }

  /** Whoever takes the window away takes away all that it would go back to. */
  override CloseWin(): void {
    CommItemTipsMgr.Ins.CloseView(true);
  }

  private button(name: string): UiButton {
    return this._animNode!.child(name, UiButton);
  }

  private UpdateView(): void {
    const [record, name, desc, contents] = this.GetViewData<ItemDetails>()!;
    this.record = record;
    this.ShowIcon();
    this._animNode!.child("Name", UiText).text = name;
    this._animNode!.child("Des", UiText).text = desc;
    // Measures the description one frame after its text was set.
    TimeMgr.frameOnce(1, this, this.AlignDesc);
    CommonBtn.SetBtn(this.button("UseBtn"), CommonBtnBg.midB, CLanguage.GetText("c306"));
    CommonBtn.SetBtn(this.button("GmBtn"), CommonBtnBg.midG, "GM");
    const canUse = CheckUseBtnVis(record);
    const isOfBag = record.itemClickType === ItemClickType.BagView_On;
    this.button("UseBtn").visible = canUse;
    // Requires that the item can't be used, so the two buttons never show together.
    this.button("GmBtn").visible = AppInfo.IsTestDev() && !canUse && !isOfBag;
    this.ShowContents(contents);
  }

  /** The marks of the place where the item was tapped say nothing here. */
  private ShowIcon(): void {
    const { record } = this;
    // The record is shared with the place that was tapped, so its marks are switched off just for
    // this icon and then restored.
    const { isShowLock, isShowSelNode, isShowCount } = record;
    Object.assign(record, { isShowLock: false, isShowSelNode: false, isShowCount: false });
    this.itemIcon!.SetItemData(record);
    Object.assign(record, { isShowLock, isShowSelNode, isShowCount });
  }

  private AlignDesc(): void {
    const desc = this._animNode!.child("Des", UiText);
    // With a font size of 24 and a leading of 6, a height of 60 makes 2 lines and is aligned left;
    // a height of 30 makes 1 and is centred.
    const lines = Math.floor(desc.height / (desc.fontSize + desc.leading));
    desc.align = lines > 1 ? "left" : "center";
  }

  /**
   * Everything is placed from the top down: list below description, ground around the list, window
   * height from the list's end. Without contents the list has no height, and the foot follows the
   * description directly.
   */
  private ShowContents(contents: readonly ItemIconData[]): void {
    const desc = this._animNode!.child("Des", UiText);
    const list = this._animNode!.child("List", UiList);
    const ground = this._animNode!.child("ListBg", UiLoader);
    const isFull = contents.length > 0;
    const line = this.itemIcon!.itemIns.height;
    const lines = Math.ceil(contents.length / perLine);
    list.visible = isFull;
    ground.visible = isFull;
    list.y = desc.y + desc.height + (isFull ? gap : 0);
    // With icons 100 high and a line gap of 10, 5 items make 2 lines and 220. 9 items make 3
    // lines, which would be 330, but are held to 2.5 lines, 275; the rest is scrolled to.
    list.height = Math.min(lines * (line + list.lineGap), linesInView * (line + list.lineGap));
    ground.y = list.y - border;
    ground.height = isFull ? list.height + 2 * border : 0;
    const hasButton = this.button("UseBtn").visible || this.button("GmBtn").visible;
    // A list from y 300 with a height of 275 gives 739 with a button and 629 without.
    this._animNode!.height = list.y + list.height + (hasButton ? buttonFoot : foot);
    if (!isFull) return;
    // Has to be read before the next line fills `contents`. The list is created with the first
    // contents and later just refreshed, also after items that had none.
    const isNew = !this.contents;
    this.contents ??= this.MakeList(list, ItemIconLoop);
    // A copy, so the list does not hold the caller's read-only array.
    this.contents.SetData([...contents]);
    if (isNew) this.contents.StartCreate();
    else this.contents.RefreshVirtualList();
  }

  override OnReleaseUI(): void {
    // Both belong to the released view; with `contents` null, `ShowContents` makes a new list for
    // the next one.
    this.itemIcon = null;
    this.contents = null;
    this.DispatchEvent(GameEvent.GameMomentShowBtn, true);
  }
}
