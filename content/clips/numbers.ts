import { type ClipMap, smooth, straight } from "../../src/shared/clip";

/** Damage numbers. */
export default {
  /**
   * A critical one jumps out of the bug, and is soon gone. Its digits are drawn half as large again as the others: in the
   * end it is a fifth larger than they are.
   */
  "resources/animation/flow.mc": {
    duration: 0.5,
    curves: [
      { property: "x", keys: straight([0, 0], [0.5, 0]) },
      { property: "y", keys: smooth([0, -8], [0.1, -38], [0.34, -44], [0.5, -62]) },
      { property: "scaleX", keys: smooth([0, 0.3], [0.08, 0.95], [0.17, 0.64], [0.5, 0.57]) },
      { property: "scaleY", keys: smooth([0, 0.25], [0.07, 1], [0.17, 0.64], [0.5, 0.57]) },
      { property: "alpha", keys: straight([0, 1], [0.36, 1], [0.5, 0]) },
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
