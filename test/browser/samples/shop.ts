import type { Samples } from "../samples";

export default {
  BuyBoxView: () => ({ buyType: 2, title: "level", price: { type: 3, id: 0, count: 1 } }),
} satisfies Samples;
