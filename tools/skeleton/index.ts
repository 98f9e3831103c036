import type { Skeleton } from "./rig";

export { Drawing, type Joint } from "./drawing";
export type { Motion } from "./motion";
export { packSkeleton } from "./pack";
export { type Bone, type Part, type PartOptions, Rig, type Skeleton } from "./rig";
export { stillOf } from "./still";

/** What a file of "content/skeletons" exports by default: skeletons by their address, ending in ".skel". */
export type SkeletonMap = Record<string, Skeleton>;
