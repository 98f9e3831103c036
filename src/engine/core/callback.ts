import type { Fn, Owner } from "./events";
import { logFailure } from "./guard";
import { Pool } from "./pool";

const sign = "Callback";
const none: readonly unknown[] = [];
let lastId = 0;

/** Owner, method and fixed arguments as one object; pooled when it runs once. */
export class Callback {
  static make(owner: Owner, method: Fn | null, args?: readonly unknown[] | null, once = false): Callback {
    const callback = Pool.take(sign, () => new Callback());
    callback.owner = owner;
    callback.method = method;
    callback.args = args ?? null;
    callback.once = once;
    return callback;
  }

  #id = ++lastId;

  constructor(
    public owner: Owner = null,
    public method: Fn | null = null,
    public args: readonly unknown[] | null = null,
    public once = false,
  ) {}

  /** Changes when the object is recycled. */
  get id(): number {
    return this.#id;
  }

  run(): unknown {
    return this.#call(this.args ?? none);
  }

  /** Fixed arguments first, then the value: a list is spread, an absent value counts as none. */
  runWith(data: unknown): unknown {
    if (data === undefined || data === null) return this.run();
    const values: readonly unknown[] = Array.isArray(data) ? data : [data];
    return this.#call(this.args ? [...this.args, ...values] : values);
  }

  /** Back to the pool. */
  recover(): void {
    this.#id = ++lastId;
    this.owner = null;
    this.method = null;
    this.args = null;
    Pool.give(sign, this);
  }

  #call(args: readonly unknown[]): unknown {
    const { method } = this;
    if (!method) return undefined;
    const id = this.#id;
    try {
      const result = method.apply(this.owner, args as unknown[]);
      // The method may have given the object back already, and somebody else may hold it by now.
      if (this.once && this.#id === id) this.recover();
      return result;
    } catch (error) {
      logFailure(error);
      return undefined;
    }
  }
}
