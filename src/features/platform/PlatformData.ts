import type { PlatformData as BaseData } from "../../base";
import { page } from "../../engine";

/** What the app's shell or page hands over at the start, as JSON text; null without any. */
export function platformText(): string | null {
  return page.global<string>("phpData") || null;
}

/** Addresses of the login service, and switches that close parts of the game. */
export class PlatformData implements BaseData {
  entryURL?: string;
  cdnVersion?: string;
  loginAPI?: string;
  /** A build under review. */
  is_audit?: boolean;
  adAndRechargeIsClose?: boolean;
  adIsClose?: boolean;
  isSelectServer?: boolean;

  constructor(text: string | null) {
    if (!text) return;
    const { entryURL, cdnVersion = "", loginAPI, isAudit } = JSON.parse(text);
    this.entryURL = entryURL;
    this.cdnVersion = String(cdnVersion);
    this.loginAPI = loginAPI;
    this.is_audit = isAudit;
  }
}
