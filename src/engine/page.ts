/** What the page tells and offers. */
export declare const page: {
  /** Value of the page query. */
  query(name: string): string | null;
  readonly preview: boolean;
  readonly miniGameHost: boolean;
  /** A value that the page or its host set under that name. */
  global<T>(name: string): T | undefined;
  setGlobal(name: string, value: unknown): void;
  copyText(text: string): void;
  openAddress(url: string): void;
  reload(): void;
};

/** 0 Android, 1 iOS, 2 a page. */
export declare const DevType: 0 | 1 | 2;
