import { type ClipMap, smooth, straight } from "../../src/shared/clip";

/** A damage number: it pops out of the bug, hangs and goes up in the air. */
export default {
  "resources/animation/flow.mc": {
    duration: 0.75,
    curves: [
      { property: "x", keys: straight([0, 0], [0.75, 0]) },
      { property: "y", keys: smooth([0, 6], [0.12, -38], [0.5, -46], [0.75, -78]) },
      { property: "scaleX", keys: smooth([0, 0.4], [0.1, 1.3], [0.2, 1], [0.75, 0.86]) },
      { property: "scaleY", keys: smooth([0, 0.3], [0.08, 1.45], [0.2, 1], [0.75, 0.86]) },
      { property: "alpha", keys: straight([0, 1], [0.5, 1], [0.75, 0]) },
    ],
  },
} satisfies ClipMap;
