import type { Class } from "./pool";

const instances = new Map<Class<unknown>, unknown>();

/** The one object of exactly this class, made at the first call. */
export function Singleton<T>(type: Class<T>): T {
  let instance = instances.get(type) as T | undefined;
  if (!instance) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance;
}
