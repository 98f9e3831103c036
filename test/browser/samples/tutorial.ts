import type { Samples } from "../samples";

export default {
  GuideView: () => ({
    guideId: 2,
    guidePos: { path: "FuiGRoot.UIBottom.MainLevelView.StartBtn" },
    guideUIArrow: { arroWpos: null, arrowType: 0 },
    guideUIText: { textPos: { x: 0, y: -200 }, textKey: "点一下，出发。" },
    guideHollowOut: { HollowOutOffpos: null, width: 0, higth: 0 },
  }),
} satisfies Samples;
