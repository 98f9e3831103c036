import { glog, session } from "../../base";
import type { PlatformBase } from "./PlatformBase";

export enum PlatformType {
  /** Accounts are typed in, and nothing is reported. */
  Test = 0,
  NuvWx = 1,
  NuvAndroid = 2,
  PelcorAndroid = 3,
  PelcorAndroid1 = 4,
  PelcorWx = 5,
  QQGame = 6,
}

/** How the game returns to its login. */
export enum LoginKind {
  Normal = 0,
  /** The platform has logged another account in already. */
  ChangeAcc = 1,
}

/** What a text is checked for. */
export enum SecCheckType {
  RoleType = 1,
}

/** The platform that this run plays on; null until the platform layer has started. */
export let Q7Platform: PlatformBase = null!;

/** Once a run: the first platform stays. */
export function usePlatform(platform: PlatformBase): void {
  if (Q7Platform) {
    glog.Error("平台已经初始化", platform.platformType);
    return;
  }
  Q7Platform = platform;
  session.platformData = platform.platformData;
}

export const IsTestPlatform = (): boolean => Q7Platform?.platformType === PlatformType.Test;
