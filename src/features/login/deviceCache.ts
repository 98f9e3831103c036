import { LocalCache } from "../../base";

/** Values that the device keeps whoever plays: the login reads them before it knows the actor. */
export const deviceCache = {
  set(key: string, value: unknown): void {
    LocalCache.SetItemNoPlayId(key, JSON.stringify(value));
  },

  /** Null when nothing, or nothing readable, is kept. */
  get<T>(key: string): T | null {
    try {
      return JSON.parse(LocalCache.GetItemNoPlayId(key) ?? "null");
    } catch {
      return null;
    }
  },
};
