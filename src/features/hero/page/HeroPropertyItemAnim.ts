import { TimeMgr } from "../../../base";
import { type UiComponent, type UiList, UiLoader, UiObject, UiText } from "../../../engine";
import { AnimHelper, type BaseView, GetImageUrl, LoopItemBase } from "../../../ui";
import { type HeroPropertyItemData, RowShow } from "../HeroInfoModel";

/** An attribute that has changed. */
export class HeroSummPropertyItem extends LoopItemBase<HeroPropertyItemData> {
  override RefreshDataInfo(index: number, data: HeroPropertyItemData): void {
    super.RefreshDataInfo(index, data);
    const { icon, name, numTex, addNum, showType } = data;
    const show = (field: string, shown: boolean, text = "") => {
      const child = this.com.child(field, UiObject);
      child.visible = shown;
      child.text = text;
    };
    this.com.child("IconImg", UiLoader).url = GetImageUrl(icon) ?? "";
    this.com.child("NameTxt", UiText).text = `${name}：`;
    show("OtheTxt", showType === RowShow.Text, addNum);
    show("NumTxt", showType !== RowShow.Text, numTex);
    // Rows of a level bring their sign along.
    const sign = showType === RowShow.Gain && addNum ? "+" : "";
    show("AddTxt1", showType === RowShow.Gain || showType === undefined, sign + addNum);
    this.com.child("AddNode", UiObject).visible = showType === RowShow.FromTo;
    this.com.child("AddTxt", UiText).text = addNum;
  }
}

/** The text that tells the change, by the kind of the row. */
const news = { [RowShow.Text]: "OtheTxt", [RowShow.FromTo]: "AddTxt", [RowShow.Gain]: "AddTxt1" };
const swell = { to: 1.5, seconds: 0.5 };

/** A property that swells once, so that the player sees what is new. */
export class HeroPropertyItemAnim extends HeroSummPropertyItem {
  override RefreshDataInfo(index: number, data: HeroPropertyItemData): void {
    super.RefreshDataInfo(index, data);
    const text = this.com.child(news[data.showType ?? RowShow.Gain], UiText);
    AnimHelper.PlayScaleAnime(text, text.scaleX, swell.to, 0, swell.seconds)
      .setTarget(text)
      .setRepeat(1, true);
  }
}

const rowDelay = 100;

/**
 * Rows come one by one; after the last one the window goes on. Closing the window stops them. The result brings all that
 * are still to come at once, and tells whether there were any.
 */
export function revealRows(
  view: BaseView,
  list: UiList,
  rows: readonly HeroPropertyItemData[],
  done: () => void,
): () => boolean {
  let next = 0;
  let isOver = false;
  const add = () => {
    const row = rows[next];
    if (!row) {
      isOver = true;
      TimeMgr.clear(view, add);
      done();
      return;
    }
    const item = new HeroPropertyItemAnim();
    item.Init(list.addItemFromPool() as UiComponent);
    item.RefreshDataInfo(next++, row);
  };
  TimeMgr.loop(rowDelay, view, add);
  return () => {
    if (isOver) return false;
    while (!isOver) add();
    return true;
  };
}
