import { CLanguage } from "../../../base";
import { UiObject, UiText } from "../../../engine";
import { format } from "../../../shared/text";
import { LoopItemBase } from "../../../ui";
import { ChapterModel } from "../ChapterModel";

/** A chapter of the strip. At either end stands an empty place, so that each chapter has neighbours. */
export class ChapterBoxItem extends LoopItemBase<number> {
  override RefreshDataInfo(index: number, chapter: number): void {
    super.RefreshDataInfo(index, chapter);
    const chapters = ChapterModel.Ins;
    this.com.visible = chapter > 0 && chapter <= chapters.chapterLength;
    this.com.child("chapterTxt", UiText).text = format(CLanguage.GetText("c114"), chapter);
    this.com.child("RedDot", UiObject).visible = chapters.CheckChapterAwardCanGet(chapter) > 0;
    const isEmpty = chapters.IsAllClaimed(chapter);
    this.com.child("Empty", UiObject).visible = isEmpty;
    this.com.child("Closed", UiObject).visible = !isEmpty;
  }
}
