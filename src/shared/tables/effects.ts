import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Skeletal effects. */
    effectConfig: Rows<EffectRow>;
  }
}

export interface EffectRow {
  /** Prefab whose root is the skeleton with its playlist. */
  route: string;
  /** Place of the skeleton in the node that shows it. */
  pos: [x: number, y: number];
  /** Skin that it starts with. */
  skinIndex: string;
}

export const references: References = { effectConfig: { route: "file {0}" } };
