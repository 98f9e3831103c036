import { createHmac, timingSafeEqual } from "node:crypto";
import type { Settings } from "./settings";

/** Hexadecimal text that only this server can make for a text. */
export function sign({ secret }: Settings, text: string): string {
  return createHmac("sha256", secret).update(text).digest("hex").slice(0, 32);
}

export function isSame(given: string, right: string): boolean {
  const [a, b] = [Buffer.from(given), Buffer.from(right)];
  return a.length === b.length && timingSafeEqual(a, b);
}

/** What the login web service hands out for the socket. Nothing is kept, so nothing can be stolen from the disk. */
export function socketPassword(settings: Settings, account: string): string {
  return sign(settings, `socket ${account}`);
}

/** Typed accounts share the test password, those of the web service have their own. */
export function isPasswordOf(settings: Settings, account: string, password: string): boolean {
  return isSame(password, settings.password) || isSame(password, socketPassword(settings, account));
}
