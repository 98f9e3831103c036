/** Text by key that survives restarts; one for all accounts of the device. */
export declare const storage: {
  getItem(key: string): string | null;
  /** A refused write is logged and does no harm. */
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
};
