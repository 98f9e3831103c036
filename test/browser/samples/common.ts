import type { Samples } from "../samples";

export default {
  CheckBoxView: () => ({ checkBoxType: 1, desc: "question", descAlign: 1, isAsked: () => true }),
  HelpTipView: () => 24,
  ItemTipsWin: () => [{ x: 100, y: 600 }, "content", "title"],
  AwardsTipsViewMin: () => [[], { x: 100, y: 600 }],
  CommGetAwardsView: () => [[], 0],
} satisfies Samples;
