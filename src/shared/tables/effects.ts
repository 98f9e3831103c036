import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Skeletal effects. */
    effectConfig: Rows<EffectRow>;
    /** Flat scenes that sprites of windows show. */
    rtConfig: Rows<RtRow>;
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

export interface RtRow {
  /** Prefab of the model, and of what lies behind it. */
  url?: string;
  bgUrl?: string;
  /** Offset of the model from the node that it follows. */
  pos: [x: number, y: number];
  size: number;
}

export const references: References = {
  effectConfig: { route: "file {0}" },
  rtConfig: { url: "file {0}", bgUrl: "file {0}" },
};
