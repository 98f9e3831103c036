import { AppInfo } from "./AppInfo";

export enum LogLevel {
  Error = 0,
  Warn = 1,
  Info = 2,
}

/** First value of a log call: the area it comes from. */
export const LogTag = {
  Debug: "Debug",
  Data: "Data",
  WinLog: "WinLog",
  Flow: "Flow",
  Res: "Res",
  BT: "Bt",
  Guide: "Guide",
  Update: "Update",
} as const;

/** The log, cut by the level of the app settings. */
export class glog {
  static Log(...values: unknown[]): void {
    if (AppInfo.LogType() >= LogLevel.Info) console.info(...values);
  }

  static Warn(...values: unknown[]): void {
    if (AppInfo.LogType() >= LogLevel.Warn) console.warn(...values);
  }

  static Error(...values: unknown[]): void {
    if (AppInfo.LogType() >= LogLevel.Error) console.error(...values);
  }
}
