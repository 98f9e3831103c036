/*
 * Runs the chapter part of the level screen. Come decides whether the present chapter is shown at
 * once or arrives in place of the last one seen; the arrows browse through the open ones. All of
 * these end in SetInfo, which fills the shared record and chest list from the model and then sets
 * boxes, texts, marks and air from them. The island moves the picture, and the arrival plays the
 * change of chapter. Hiding stops or pauses the effects, and release removes them.
 */
import { CFG, GameEvent, glog, Language } from "../../../base";
import { UiButton, UiComponent, UiLoader, UiObject, UiProgressBar, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { format } from "../../../shared/text";
import { CellNode, SpineAnimMgr, UIMgr, WinConfig } from "../../../ui";
import { type ChapBoxData, type ChapterData, ChapterModel } from "../ChapterModel";
import { island } from "../homeAssets";
import { ChapterArrival } from "./ChapterArrival";
import { ChapterBox } from "./ChapterBox";
import { Island } from "./Island";

const introEffect = effectNumbers.chapterIntro;
/** The effect of a chapter is this and its number. */
const chapterEffects = effectNumbers.chapterAir;

/** Left edges of chests and marks, for two chests and for three. The marks of two chests meet in the middle. */
const places = {
  2: { boxes: [262, 385], marks: [207, 247, 368, 368, 490, 530] },
  3: { boxes: [202, 325, 448], marks: [147, 187, 308, 429, 550, 590] },
};
/** The share of the chapter from which a mark is lit, by its place. */
const lit: Readonly<Record<2 | 3, Readonly<Record<number, number>>>> = {
  2: { 2: 0.5, 3: 0.5, 4: 1 },
  3: { 2: 0.33, 3: 0.66, 4: 1 },
};

/** The chapter that the next battle plays: its picture, the days won in it, and its chests. */
export class ChapterNode extends CellNode {
  /** The start button starts this one. */
  showChapterId = 0;
  private readonly record = {} as ChapterData;
  private readonly chests: ChapBoxData[] = [];
  private boxes: ChapterBox[] = [];
  private marks: UiComponent[] = [];
  /** Of the chapter's effect, and the number under which the table has it. */
  private animId: number | undefined;
  /**
   * 0 while no effect is loaded.
   */
  private animEffect = 0;
  private introId: number | undefined;
  private island!: Island;
  private arrival!: ChapterArrival;

  override OnInitUI(): void {
    const screen = this._cellRoot;
    this.boxes = [0, 1, 2].map((index) => new ChapterBox(screen.child(`Box${index}`, UiButton), index));
    this.marks = [0, 1, 2, 3, 4, 5].map((index) => screen.child(`Point${index}`, UiComponent));
    // The table of lit marks has no entry for the two ends, so Place never turns them on again.
    for (const end of [0, 5]) this.marks[end].child("P01", UiObject).visible = false;
    screen.child("LeftBtn", UiObject).onClick(this, this.LeftBtnOnClick);
    screen.child("RightBtn", UiObject).onClick(this, this.RightBtnOnClick);
    const intro = screen.child("IntroBtn", UiObject);
    intro.visible = "ChapterIntroView" in WinConfig;
    intro.onClick(this, () => UIMgr.Instance.OpenWin("ChapterIntroView", this.showChapterId));
    const [picture, last] = ["ChapterBgImg", "LastChapterImg"].map((name) => screen.child(name, UiLoader));
    this.island = new Island(picture, screen.child("AnimeNode", UiComponent), last);
    this.arrival = new ChapterArrival(screen, this.island, () => this.ShowPresent());
    // A newly opened chapter may arrive with its film; any other change just refreshes the chapter
    // on show, which may be one that the player has browsed to.
    this.AddEvent(GameEvent.Event_ChapterBoxAward_Update, this, (opened) => {
      if (opened) this.Come();
      else this.SetInfo();
    });
    // Last, because it already needs the boxes, the island and the arrival.
    this.OnLoad();
  }

  /** Shows the present chapter. */
  OnLoad(): void {
    this.Come();
    if (!("ChapterIntroView" in WinConfig)) return;
    this.introId ??= SpineAnimMgr.PlaySpAnim(
      introEffect,
      this._cellRoot.child("EffectParent", UiComponent).node,
    );
  }

  /** A chapter that has opened since the player was here takes the place of the last one before their eyes. */
  private Come(): void {
    const { seenChapter, curChapterNum } = ChapterModel.Ins;
    const next = CFG.mainlineconfig[curChapterNum];
    // With chapter 4 seen and 5 open, 4 is shown and 5 awaited. With 5 seen, or nothing seen yet,
    // the present one appears at once.
    if (!next || !seenChapter || seenChapter >= curChapterNum) {
      this.ShowPresent();
      return;
    }
    // This also sets showChapterId to the old chapter, so the line that sets the new one has to
    // follow it.
    this.SetInfo(seenChapter);
    // The start button leads into the new one from now on.
    this.showChapterId = curChapterNum;
    this.arrival.Await(island(next.chaptImg));
  }

  private ShowPresent(): void {
    const { curChapterNum } = ChapterModel.Ins;
    this.SetInfo(curChapterNum);
    // Noted when the chapter is really on the board. An arrival cancelled before that leaves the
    // old number, and Come awaits it again next time.
    ChapterModel.Ins.seenChapter = curChapterNum;
  }

  /** Without an id, the chapter that is shown. */
  SetInfo(chapterId?: number): void {
    const id = chapterId || this.showChapterId;
    const chapters = ChapterModel.Ins;
    // Also catches a refresh before any chapter has been shown, when showChapterId is still 0.
    if (id <= 0 || id > chapters.curChapterNum) return;
    this.showChapterId = id;
    chapters.SetChapertWinData(this.record, id);
    chapters.SetChaperBoxData(id, this.chests);
    for (const [index, box] of this.boxes.entries()) {
      const chest = this.chests[index];
      // A chapter with two chests leaves the third box hidden.
      box.SetActive(chest !== undefined);
      if (chest) box.RefreshDataInfo(chest);
    }
    const screen = this._cellRoot;
    screen.child("LeftBtn", UiObject).visible = id > 1;
    screen.child("RightBtn", UiObject).visible = id < chapters.curChapterNum;
    const { config, maxRecordCount, chapterExpBar } = this.record;
    if (!config) {
      glog.Error("缺少章节配置", id);
      return;
    }
    screen.child("ChapterBgImg", UiLoader).url = island(config.chaptImg);
    screen.child("RecordCount", UiText).text = format(Language.GetStr("l86"), maxRecordCount);
    screen.child("ChapterName", UiText).text = format(Language.GetStr("l27"), id, config.name);
    screen.child("ChapterBar", UiProgressBar).value = chapterExpBar;
    // Needs the chest list filled above, whose length chooses the layout.
    this.Place(chapterExpBar);
    this.PlayChapter(id);
  }

  LeftBtnOnClick(): void {
    this.Browse(-1);
  }

  RightBtnOnClick(): void {
    this.Browse(1);
  }

  private Browse(step: -1 | 1): void {
    const next = CFG.mainlineconfig[this.showChapterId + step];
    if (!next) return;
    // Before SetInfo, which changes the picture: Slide copies the present one to the island that
    // leaves.
    this.island.Slide(island(next.chaptImg), step);
    this.SetInfo(this.showChapterId + step);
  }

  private Place(progress: number): void {
    // Any number of chests but two takes the layout for three.
    const count = this.chests.length === 2 ? 2 : 3;
    const { boxes, marks } = places[count];
    for (const [index, x] of boxes.entries()) this.boxes[index].SetPosX(x);
    for (const [index, mark] of this.marks.entries()) {
      mark.x = marks[index];
      // With two chests and a progress of 0.6, marks 2 and 3 are lit, on the same spot, and mark 4
      // waits for 1. With three chests, 0.6 lights mark 2 alone.
      const share = lit[count][index];
      if (share !== undefined) mark.child("P01", UiObject).visible = progress >= share;
    }
  }

  private PlayChapter(id: number): void {
    const effect = chapterEffects + id;
    // Refreshing the same chapter, as after a claim, replays its effect instead of loading it
    // anew.
    if (effect === this.animEffect) {
      SpineAnimMgr.Replay(this.animId);
    } else {
      SpineAnimMgr.RemoveSp(this.animId);
      this.animEffect = effect;
      this.animId = SpineAnimMgr.PlaySpAnim(effect, this._cellRoot.child("AnimeNode", UiComponent).node);
    }
    // Measured from where the picture stands now, floating included: the island moves both by
    // equal steps, so they stay together.
    const { x, y } = this._cellRoot.child("ChapterBgImg", UiLoader);
    // SetInfo has returned already if there is no config.
    const { animationPos, animationScale } = this.record.config!;
    const air = this._cellRoot.child("AnimeNode", UiComponent);
    air.setXY(x + animationPos[0], y + animationPos[1]);
    air.setScale(...animationScale);
  }

  override OnEnable(): void {
    this.OnLoad();
    SpineAnimMgr.Replay(this.introId);
    this.island.SetPaused(false);
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.animId);
    SpineAnimMgr.StopAnim(this.introId);
    // Cancelled, not ended: the new chapter does not count as seen, and its arrival can play when
    // the screen returns.
    this.arrival.Cancel();
    this.island.SetPaused(true);
  }

  override OnReleaseUI(): void {
    // Goes before the island, as cancelling still brings the island's moving parts to their
    // places.
    this.arrival.Dispose();
    this.island.Dispose();
    // A chest that is just opening is still claimed here.
    for (const box of this.boxes) box.OnReleaseUI();
    this.boxes = [];
    this.marks = [];
    SpineAnimMgr.RemoveSp(this.animId);
    SpineAnimMgr.RemoveSp(this.introId);
    this.animId = undefined;
    this.introId = undefined;
    // Otherwise the same chapter would try to replay the removed effect.
    this.animEffect = 0;
    this.showChapterId = 0;
  }
}
