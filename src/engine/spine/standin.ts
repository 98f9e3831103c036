import { nothing } from "./animation";
import { SkeletonData } from "./data";

/**
 * Shown where a skeleton is missing: it has every animation, skin and bone that one asks for, draws nothing and ends
 * soon, so that windows which wait for an effect go on.
 */
class StandIn extends SkeletonData {
  override animation() {
    return nothing;
  }

  override bone() {
    return 0;
  }
}

export const standIn: SkeletonData = new StandIn(
  "",
  { bones: [{ name: "root" }], atlas: { pages: [], regions: {} } },
  [],
);
