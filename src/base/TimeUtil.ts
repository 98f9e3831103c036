import { now } from "../engine";
import { format } from "../shared/text";
import { Day, Epoch } from "../shared/time";
import { CLanguage, Language } from "./language";
import { session } from "./session";

const MINUTE = 60;
const HOUR = 3600;

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Texts of `FormatTime` by style. All but the first two take 0 and more. */
const styles: Record<number, (second: number) => string> = {
  1: (second) => String(second),
  2: (second) => {
    const left = Math.max(0, Math.floor(second));
    return `${Math.floor(left / MINUTE)}:${twoDigits(left % MINUTE)}`;
  },
  3: (second) => hoursMinutesSeconds(second).map(twoDigits).join(":"),
  4: (second) => format(Language.GetStr("l26"), Math.trunc(second / Day), Math.trunc((second % Day) / HOUR)),
  5: (second) => format(CLanguage.GetText("c24"), ...hoursMinutesSeconds(second)),
  6: (second) =>
    second >= HOUR
      ? format(CLanguage.GetText("c332"), Math.round(second / HOUR))
      : format(CLanguage.GetText("c333"), Math.round(second / MINUTE)),
};

function hoursMinutesSeconds(second: number): number[] {
  return [Math.trunc(second / HOUR), Math.trunc((second % HOUR) / MINUTE), Math.trunc(second % MINUTE)];
}

/**
 * Server time and the calendar. Server time counts seconds since 2010-01-01 00:00 at UTC+8;
 * days, weekdays and hours are always those of the device's own time zone.
 */
export class TimeUtil {
  /** Server time plus this is Unix time. */
  static readonly ADDTIME = Epoch;
  static readonly DAYTIME = Day;
  /** An activity that lasts this long never ends. */
  static readonly ForeverTime = 1576800000;

  /** Shared by all callers of `GetTimeDate`. */
  private static readonly date = new Date();

  static ServerTimeToRealTime(sec: number): number {
    return this.ADDTIME + sec;
  }

  /** The calendar at a Unix time. The next call changes the same object. */
  static GetTimeDate(timestamp: number): Date {
    this.date.setTime(timestamp * 1000);
    return this.date;
  }

  static GetDayNum(second: number): number {
    return Math.trunc(second / Day);
  }

  /** The device clock, in Unix seconds with a fraction. */
  static GetLocalTime(): number {
    return now() / 1000;
  }

  /** The last time that the server sent plus what has passed since. */
  static GetServerTime(): number {
    return session.serverTime + this.GetLocalTime() - session.serverTimeAt;
  }

  /** Seconds since the midnight before a Unix time. */
  static GetTimeToZero(time: number): number {
    const date = this.GetTimeDate(time);
    return date.getHours() * HOUR + date.getMinutes() * MINUTE + date.getSeconds();
  }

  /** Calendar days from one server time to a later one, both counted. */
  static CountDayValue(maxTime: number, minTime: number): number {
    const midnights = this.GetOpenServerZeroTimeStamp(maxTime) - this.GetOpenServerZeroTimeStamp(minTime);
    // Rounded: a day on which the clocks change is an hour shorter or longer.
    return Math.round(midnights / Day) + 1;
  }

  /** Day 1 is the day on which the actor was made. Null while that is unknown. */
  static GetCreateDay(): number | null {
    return this.dayNumber(session.createTime);
  }

  /** Day 1 is the day on which the server opened. Null while that is unknown. */
  static GetOpenServerDay(): number | null {
    return this.dayNumber(session.openServerTime);
  }

  /** Server time of the midnight that began the day of a server time. */
  static GetOpenServerZeroTimeStamp(openTimeStamp: number): number {
    return openTimeStamp - this.GetTimeToZero(this.ADDTIME + openTimeStamp);
  }

  /** Seconds until the midnight that begins day `durationDay`, the day of `openTimeStamp` being day 1. */
  static GetLastTime(durationDay: number, openTimeStamp: number): number {
    const firstDay = this.GetOpenServerZeroTimeStamp(openTimeStamp);
    return firstDay + (durationDay - 1) * Day - this.GetServerTime();
  }

  /** Seconds since Sunday 00:00 of this week. */
  static GetCurSecOnlyDHMS(): number {
    const unixNow = this.ADDTIME + this.GetServerTime();
    return this.GetTimeDate(unixNow).getDay() * Day + this.GetTimeToZero(unixNow);
  }

  /** The next such time of day, in seconds since Sunday 00:00 of this week. */
  static GetNextDayTime(hour: number, min: number, sec: number): number {
    const week = this.GetCurSecOnlyDHMS();
    const asked = hour * HOUR + min * MINUTE + sec;
    const isPast = week % Day >= asked;
    return (Math.floor(week / Day) + (isPast ? 1 : 0)) * Day + asked;
  }

  /** Seconds until the next day change. */
  static GetNextDayRemTime(): number {
    return session.nextDayTime - (this.ADDTIME + this.GetServerTime());
  }

  /** Server time five seconds before the next such weekday (0 = Sunday) begins; today's is a week ahead. */
  static GetNextWeekTime(targetWeek: number): number {
    const unixNow = Math.floor(this.ADDTIME + this.GetServerTime());
    const days = (7 + targetWeek - this.GetTimeDate(unixNow).getDay()) % 7 || 7;
    return unixNow + days * Day - (this.GetTimeToZero(unixNow) + 5) - this.ADDTIME;
  }

  /**
   * Countdown text: 1 the plain number, 2 m:ss, 3 hh:mm:ss, 4 days and hours, 5 hours, minutes and seconds in words,
   * 6 roughly.
   */
  static FormatTime(second: number, type = 1): string {
    return (styles[type] ?? styles[1])(second);
  }

  static GetDownTime(second: number): string {
    return this.FormatTime(second, second < Day ? 3 : 4);
  }

  static GetDownTime_1(second: number): string {
    return this.FormatTime(second, second < Day ? 5 : 4);
  }

  private static dayNumber(since: number | null): number | null {
    return since === null ? null : this.CountDayValue(this.GetServerTime(), since);
  }
}
