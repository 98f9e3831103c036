import { TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import type { AwardRecord } from "../../shared/tables";
import { gifts, type SignInTotalRow, setDays, step } from "../../shared/tables/signIn";
import { BaseView, type LoopList } from "../../ui";
import { DailyRewardItem } from "./DailyRewardItem";
import { DailySignFreeDayIns } from "./DailySignFreeDayIns";
import { DayilySignInModel } from "./DayilySignInModel";
import { PaydayItem } from "./PaydayItem";

const hoursMinutesSeconds = 3;

/** Seven cards, one a day, and chests for all days together. */
export class DailySignInView extends BaseView {
  private days!: LoopList<readonly AwardRecord[]>;
  private chests!: LoopList<SignInTotalRow>;
  private free!: DailySignFreeDayIns;

  override InitCell(): void {
    const node = this._animNode!;
    this.days = this.MakeList(node.child("PaydayList", UiList), PaydayItem);
    this.chests = this.MakeList(node.child("DailyRewardList", UiList), DailyRewardItem);
    this.free = this.MakeCell(DailySignFreeDayIns, node.child("Freeday", UiComponent), this._viewIns);
    this.CreateSp(effectNumbers.signInTitle, node.child("TitleAnimeNode", UiComponent).node);
    this.Refresh();
    this.SetTimeTxt();
    TimeMgr.loop(1000, this, this.SetTimeTxt);
  }

  override OnBtnClick(): void {
    this._animNode!.child("CloseBtn", UiObject).onClick(this, this.CloseWin);
  }

  override OnEvent(): void {
    this.AddEvent("DailySigninDayRefresh", this, this.Refresh);
  }

  /** Nobody leaves without the day's present. */
  override CloseWin(): void {
    const model = DayilySignInModel.Ins;
    if (model.GetTodaySigninStatus() === 0) model.DailySignin(model.GetSigninDay() + 1);
    super.CloseWin();
  }

  private Refresh(): void {
    this.RefreshDay();
    this.RefreshRewardItem();
  }

  private RefreshDay(): void {
    const rows = DayilySignInModel.Ins.GetCurDailyAwardConfig();
    if (!rows) return;
    this.days.SetData(Array.from({ length: setDays - 1 }, (_, index) => rows[index + 1].awards));
    this.days.RefreshVirtualList();
    this.free.Show(rows[setDays]);
  }

  private RefreshRewardItem(): void {
    const model = DayilySignInModel.Ins;
    const from = model.GetBegDaynums();
    const rows = Array.from({ length: gifts }, (_, place) => giftAt(place));
    this.chests.SetData(rows);
    this.chests.RefreshVirtualList();
    this._animNode!.child("CountTxt", UiObject).text = `${model.GetRewardDayNums()}`;
    const bar = this._animNode!.child("DayProgress", UiProgressBar);
    bar.min = from;
    bar.max = rows.at(-1)!.day;
    bar.value = model.GetRewardDayNums();
  }

  private SetTimeTxt(): void {
    const left = Math.max(0, TimeUtil.GetNextDayRemTime());
    const text = `刷新倒计时:${TimeUtil.FormatTime(left, hoursMinutesSeconds)}`;
    this._animNode!.child("TimeTxt", UiObject).text = text;
  }
}

/** Past the end of the table its last five gifts repeat. */
function giftAt(place: number): SignInTotalRow {
  const model = DayilySignInModel.Ins;
  const rows = model.GetAllRewardConfig();
  const row = rows[model.GetTotalDayRewardHead() + place];
  return (
    row ?? {
      day: model.GetBegDaynums() + step * (place + 1),
      awards: rows[rows.length - gifts + place].awards,
    }
  );
}
