import type { Samples } from "../samples";

const chest = { type: 9, id: 1, count: 1 };

export default {
  GatePassBuyView: () => ({ actId: 1001, endTime: 0, isOnGoing: false }),
  GatePassDesView: () => 1001,
  GateBoxAwardView: () => ({ awards: chest, isOkBtn: true }),
  GateBoxAwardAndBuyView: () => ({ actId: 1001, awards: chest }),
} satisfies Samples;
