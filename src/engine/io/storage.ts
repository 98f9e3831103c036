type Store = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** For tests and tools, and for pages that may keep nothing. */
function inMemory(): Store {
  const texts = new Map<string, string>();
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, value) => void texts.set(key, value),
    removeItem: (key) => void texts.delete(key),
  };
}

function open(): Store {
  if (typeof window === "undefined") return inMemory();
  try {
    // Some phones have no storage at all instead of refusing it, others refuse only the reading.
    window.localStorage.getItem("");
    return window.localStorage;
  } catch (error) {
    console.warn("This page may store nothing; what it keeps is lost with it.", error);
    return inMemory();
  }
}

let store: Store | null = null;

function opened(): Store {
  store ??= open();
  return store;
}

/** Text by key that survives restarts; one for all accounts of the device. */
export const storage = {
  getItem(key: string): string | null {
    return opened().getItem(key);
  },

  /** A refused write is logged and does no harm; false tells it. */
  setItem(key: string, value: string): boolean {
    try {
      opened().setItem(key, value);
      return true;
    } catch (error) {
      console.warn(`Not stored: ${key}`, error);
      return false;
    }
  },

  removeItem(key: string): void {
    opened().removeItem(key);
  },
};
