import { afterEach, beforeEach, expect, it } from "vitest";
import { setTimeSource } from "../engine";
import { CfgMgr } from "./CfgMgr";
import { session } from "./session";
import { TimeUtil } from "./TimeUtil";

/** Server time of a moment on the device's calendar. */
const at = (...[year, month, day, hour = 0, minute = 0, second = 0]: number[]) =>
  new Date(year!, month! - 1, day, hour, minute, second).getTime() / 1000 - TimeUtil.ADDTIME;

const setNow = (serverTime: number) => {
  session.serverTime = serverTime;
  session.serverTimeAt = TimeUtil.GetLocalTime();
};

beforeEach(() => setTimeSource(() => 5000));
afterEach(() => {
  setTimeSource(null);
  Object.assign(session, { serverTime: 0, serverTimeAt: 0, createTime: null, openServerTime: null });
});

it("goes on from the last time that the server sent", () => {
  setNow(1000);
  setTimeSource(() => 7500);
  expect(TimeUtil.GetServerTime()).toBe(1002.5);
});

it("counts calendar days, the first one as 1", () => {
  expect(TimeUtil.GetCreateDay()).toBeNull();
  setNow(at(2024, 5, 2, 0, 1));
  session.createTime = at(2024, 5, 1, 23, 59);
  session.openServerTime = at(2024, 5, 2, 0, 0);
  expect([TimeUtil.GetCreateDay(), TimeUtil.GetOpenServerDay()]).toEqual([2, 1]);
  expect(TimeUtil.GetLastTime(3, session.openServerTime)).toBe(2 * 86400 - 60);
});

// 2024-05-01 is a Wednesday.
it.each([
  ["later today", [10, 15, 0], [10, 30, 0], 3],
  ["now", [10, 30, 0], [10, 30, 0], 4],
  ["earlier today", [10, 30, 1], [10, 30, 0], 4],
  ["the day change", [0, 0, 3], [0, 0, 5], 3],
])("finds the next time of day: %s", (_, now, [hour, minute, second], weekday) => {
  setNow(at(2024, 5, 1, ...now));
  const expected = weekday * 86400 + hour! * 3600 + minute! * 60 + second!;
  expect(TimeUtil.GetNextDayTime(hour!, minute!, second!)).toBe(expected);
});

it.each([
  [3, 8],
  [4, 2],
  [1, 6],
])("finds the next weekday %d, five seconds before it begins", (weekday, day) => {
  setNow(at(2024, 5, 1, 12));
  expect(TimeUtil.GetNextWeekTime(weekday)).toBe(at(2024, 5, day) - 5);
});

it.each([
  [1, 1.5, "1.5"],
  [2, 125.7, "2:05"],
  [2, 119.7, "1:59"],
  [2, -3, "0:00"],
  [3, 3725, "01:02:05"],
  [3, 360000, "100:00:00"],
  [4, 90000, "1天1小时"],
  [5, 3725, "1时2分5秒"],
  [6, 5400, "2小时"],
  [6, 3599, "60分钟"],
])("writes a countdown in style %d: %d is %s", (style, second, text) => {
  CfgMgr.Ins.SetTables({ languageConfig: { l26: "{0}天{1}小时" } } as never);
  CfgMgr.Ins.AddConfig("CLanguage", { c24: "{0}时{1}分{2}秒", c332: "{0}小时", c333: "{0}分钟" });
  expect(TimeUtil.FormatTime(second, style)).toBe(text);
});
