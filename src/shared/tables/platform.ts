import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Servers, by id, on which nothing can be bought for real money. */
    shieldConfig: Rows<object>;
  }
}
