import { type ClipMap, smooth, straight } from "../../src/shared/clip";

/** Damage numbers. */
export default {
  /** A critical one jumps out of the bug, larger than all others, and hangs in the air. */
  "resources/animation/flow.mc": {
    duration: 0.8,
    curves: [
      { property: "x", keys: straight([0, 0], [0.8, 0]) },
      { property: "y", keys: smooth([0, -10], [0.12, -56], [0.55, -62], [0.8, -92]) },
      { property: "scaleX", keys: smooth([0, 0.5], [0.1, 1.65], [0.22, 1.2], [0.8, 1]) },
      { property: "scaleY", keys: smooth([0, 0.4], [0.08, 1.8], [0.22, 1.2], [0.8, 1]) },
      { property: "alpha", keys: straight([0, 1], [0.55, 1], [0.8, 0]) },
    ],
  },
  /** The others are small, and soon gone over its head. */
  "resources/animation/flow_small.mc": {
    duration: 0.42,
    curves: [
      { property: "x", keys: straight([0, 0], [0.42, 0]) },
      { property: "y", keys: smooth([0, -4], [0.1, -16], [0.42, -34]) },
      { property: "scaleX", keys: smooth([0, 0.5], [0.08, 0.9], [0.16, 0.74], [0.42, 0.66]) },
      { property: "scaleY", keys: smooth([0, 0.5], [0.08, 0.9], [0.16, 0.74], [0.42, 0.66]) },
      { property: "alpha", keys: straight([0, 0.95], [0.28, 0.95], [0.42, 0]) },
    ],
  },
} satisfies ClipMap;
