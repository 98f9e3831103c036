/** Free objects kept by a sign. Giving back what already lies in the pool does nothing. */
export declare class Pool {
  static take<T extends object>(sign: string, make: () => T): T;
  static give(sign: string, item: object): void;
  static list(sign: string): readonly object[];
  static empty(sign: string): void;
}
