import { refreshLater } from "./refresh";

interface Refreshed {
  refresh(): void;
}

/**
 * Makes each of an object's settings a property of its class. A change shows at the end of the frame, however many
 * there are. The class declares the properties; its `settings` are only read.
 */
export function makeProperties<S extends object>(
  type: { prototype: Refreshed & { readonly settings: S } },
  defaults: S,
): void {
  for (const key of Object.keys(defaults) as (keyof S)[]) {
    Object.defineProperty(type.prototype, key, {
      get(this: { settings: S }) {
        return this.settings[key];
      },
      set(this: Refreshed & { settings: S }, value: S[keyof S]) {
        if (this.settings[key] === value) return;
        this.settings[key] = value;
        refreshLater(this);
      },
    });
  }
}
