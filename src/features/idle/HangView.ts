/*
 * Shows what has gathered in idle time and lets the player collect it or go on to a quick claim.
 * `InitCell` asks the server for the awards and starts with an empty list; the answer comes as an
 * event and fills it through `ShowAwards`. One timer keeps redrawing the time, and another asks
 * the server again shortly after each whole minute. Times, cap and rates come from `HangModel`.
 */
import { CFG, GameEvent, Language, RedDotEvent, TimeMgr, TimeUtil } from "../../base";
import { UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { CommonBtn, type LoopList, TcBaseView } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { HangModel } from "./HangModel";
import { HangWrItem } from "./HangWrItem";
import type { Reddot_Hang } from "./Reddot_Hang";

const Minute = 60;
/** Seconds after a whole minute at which the server has surely counted it. */
const pause = 2;
const hoursMinutesSeconds = 3;

/** What has gathered while the player did other things. */
export class HangView extends TcBaseView {
  private loop!: LoopList<ItemIconData>;
  /**
   * Whether the last answer brought anything. It decides if a press on the collect button also
   * closes the window.
   */
  private hasAwards = false;

  override OnInitData(): void {
    this.hasAwards = false;
  }

  override InitCell(): void {
    HangModel.Ins.CHangupAwardInfo();
    this.SetTitleTxt(Language.GetStr("l145"));
    this.SetTime();
    TimeMgr.loop(1000, this, this.SetTime);
    this.WaitForMinute();
    // The order of the data has to match the layout: experience goes to `HangWrTips0`, gold to
    // `HangWrTips1`.
    for (const [index, data] of HangModel.Ins.GetHangWrItemDatas().entries()) {
      const row = this._animNode!.child(`HangWrTips${index}`, UiComponent);
      this.MakeCell(HangWrItem, row, this._viewIns).RefreshDataInfo(index, data);
    }
    CommonBtn.SetBtn(this.quickBtn, "", Language.GetStr("l127"));
    CommonBtn.SetBtnTxt(this.getBtn, Language.GetStr("l140"));
    this.loop = this.MakeList(this._animNode!.child("ItemList", UiList), ItemIconLoop);
    // The list is created before the answer is there, so it begins with no entries.
    this.loop.SetData([]);
    this.loop.StartCreate();
    this.SetQuickRed();
  }

  override OnBtnClick(): void {
    this.getBtn.onClick(this, () => {
      // With nothing on show the window stays open, but the claim is sent in both cases.
      if (this.hasAwards) this.CloseWin();
      HangModel.Ins.GetCommAward();
    });
    this.quickBtn.onClick(this, () => {
      // Closes first, because the answer opens `MiningFastGetView`, and closing that one opens
      // this window again.
      this.CloseWin();
      HangModel.Ins.CQuickHangupAwardInfo();
    });
  }

  override OnEvent(): void {
    // The event hands over one argument per item; they are gathered into an array here.
    this.AddEvent(GameEvent.Event_Hang_CommAwardUpdate, this, (...awards) => this.ShowAwards(awards));
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.SetQuickRed);
    this.Follow(GameEvent.Event_Player_Init, this.InitCell);
  }

  private get quickBtn(): UiButton {
    return this._animNode!.child("QuickBtn", UiButton);
  }

  private get getBtn(): UiButton {
    return this._animNode!.child("GetAwardBtn", UiButton);
  }

  /**
   * The list and the note for an empty list take turns: an answer without items shows `EmptyTxt`.
   */
  private ShowAwards(awards: readonly ItemIconData[]): void {
    this.hasAwards = awards.length > 0;
    this.loop.SetData(awards);
    this.loop.RefreshVirtualList();
    this._animNode!.child("EmptyTxt", UiObject).visible = !this.hasAwards;
  }

  private SetTime(): void {
    // A time below 0 is shown as 0.
    const time = TimeUtil.FormatTime(Math.max(0, HangModel.Ins.GetHangTime()), hoursMinutesSeconds);
    this._animNode!.child("HangTime", UiObject).text = format(Language.GetStr("l141"), time);
    const most = format(Language.GetStr("l139"), HangModel.Ins.maxHours);
    this._animNode!.child("MaxTime", UiObject).text = most;
  }

  /** Each minute brings more: the server is asked for it then. */
  private WaitForMinute(): void {
    const time = HangModel.Ins.GetHangTime();
    // At 130 seconds `second` is 10, so the wait is 60 + 2 - 10 = 52 and ends at 182, two seconds
    // into the next minute. At the cap the time stands still and the asking goes on.
    const second = Math.floor(Math.max(0, time)) % Minute;
    TimeMgr.onceSec(Minute + pause - second, this, this.AskAgain);
    // Looked at just once a minute, so the dot can follow `tipTime` by some seconds.
    CommonBtn.SetBtnRedNode(this.getBtn, time >= CFG.hookGlobalConfig.tipTime);
  }

  /**
   * The timer fires once, so it has to be set again here to keep the chain going.
   */
  private AskAgain(): void {
    HangModel.Ins.CHangupAwardInfo();
    this.WaitForMinute();
  }

  private SetQuickRed(): void {
    // Just the type of `Reddot_Hang` is imported; the instance is fetched by name and may be
    // absent, hence the fallback.
    const name = RedDotMgr.Ins.GetReddotClassIns<Reddot_Hang>("Reddot_Hang")?.GetQuickRedName() ?? "";
    CommonBtn.SetBtnRedNode(this.quickBtn, RedDotMgr.Ins.GetRedDotNum(name) > 0);
  }
}
