import type { Fn, Owner } from "./events";

/** Owner, method and fixed arguments as one object; pooled when it runs once. */
export declare class Callback {
  static make(owner: Owner, method: Fn | null, args?: readonly unknown[] | null, once?: boolean): Callback;
  /** Changes when the object is recycled. */
  readonly id: number;
  owner: Owner;
  method: Fn | null;
  args: readonly unknown[] | null;
  once: boolean;
  constructor(owner?: Owner, method?: Fn | null, args?: readonly unknown[] | null, once?: boolean);
  run(): unknown;
  /** Fixed arguments first, then the value: a list is spread, an absent value counts as none. */
  runWith(data: unknown): unknown;
  /** Back to the pool. */
  recover(): void;
}
