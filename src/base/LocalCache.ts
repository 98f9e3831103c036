import { storage } from "../engine";
import { glog, LogTag } from "./glog";
import { session } from "./session";

/** Values kept on the device: by actor as JSON, or for the whole device as plain text. */
export class LocalCache {
  static SetCache(key: string, value: unknown): void {
    storage.setItem(this.GetKeyPackId(key), JSON.stringify(value));
  }

  /** Null when nothing, or nothing readable, is stored. */
  static GetCache<T>(key: string): T | null {
    const text = storage.getItem(this.GetKeyPackId(key));
    if (!text) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      glog.Warn(LogTag.Debug, "缓存数据无法读取", key);
      return null;
    }
  }

  /** The key followed by the actor id, once there is one. */
  static GetKeyPackId(key: string): string {
    return session.actorId ? key + session.actorId : key;
  }

  static SetItemNoPlayId(key: string, text: string): void {
    storage.setItem(key, text);
  }

  static GetItemNoPlayId(key: string): string | null {
    return storage.getItem(key);
  }
}
