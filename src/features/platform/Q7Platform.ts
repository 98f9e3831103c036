import { AppInfo, session } from "../../base";
import { PlatformData, platformText } from "./PlatformData";

export enum PlatformType {
  /** Accounts are typed in, and nothing is reported. */
  Test = 0,
}

/** The platform that this run plays on. */
export class PlatformBase {
  constructor(
    readonly platformType: number,
    readonly platformData: PlatformData,
  ) {}
}

/** Absent until the platform layer has started. */
export let Q7Platform: PlatformBase | null = null;

export function startPlatform(): void {
  Q7Platform = new PlatformBase(AppInfo.GetPt() ?? PlatformType.Test, new PlatformData(platformText()));
  session.platformData = Q7Platform.platformData;
}
