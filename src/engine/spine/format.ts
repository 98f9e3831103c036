/**
 * The skeleton files ("*.skel"): JSON in the shape of format 3.8, and beside it the places of the pictures.
 * y grows upwards, angles are degrees anticlockwise, times are seconds.
 */
export interface SkeletonFile {
  bones: BoneRecord[];
  /** In drawing order. */
  slots?: SlotRecord[];
  skins?: SkinRecord[];
  animations?: Record<string, AnimationRecord>;
  atlas: AtlasRecord;
}

/** Place and shape relative to the parent. */
export interface BoneRecord {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  shearX?: number;
  shearY?: number;
}

export type SlotBlend = "normal" | "additive" | "multiply" | "screen";

export interface SlotRecord {
  name: string;
  bone: string;
  attachment?: string;
  /** "rrggbbaa" */
  color?: string;
  blend?: SlotBlend;
}

export interface SkinRecord {
  name: string;
  /** By slot, then by attachment name. */
  attachments?: Record<string, Record<string, AttachmentRecord>>;
}

export type AttachmentRecord = RegionRecord | MeshRecord | ClippingRecord;

/** A picture as a rectangle about its centre. */
export interface RegionRecord {
  type?: "region";
  /** The picture, if it isn't named like the attachment. */
  path?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  width: number;
  height: number;
  color?: string;
}

/**
 * Corners are x and y in the slot's bone. Where more numbers than two a corner are given, each corner is
 * a count of bones, then for each of them its index, x, y and weight.
 */
export interface MeshRecord {
  type: "mesh";
  path?: string;
  /** Fractions of the picture, from its top left corner. */
  uvs: number[];
  triangles: number[];
  vertices: number[];
  color?: string;
}

/** Cuts the slots from the next one up to `end` to a convex outline. */
export interface ClippingRecord {
  type: "clipping";
  end: string;
  vertexCount: number;
  vertices: number[];
}

/** How a value moves on from a key: evenly, not at all, or by a curve from 0,0 over two handles to 1,1. */
export interface KeyRecord {
  time?: number;
  /** "stepped" or the first handle's x, followed by c2 (0), c3 (1) and c4 (1). */
  curve?: "stepped" | number;
  c2?: number;
  c3?: number;
  c4?: number;
}

export interface AnimationRecord {
  bones?: Record<string, BoneTracks>;
  slots?: Record<string, SlotTracks>;
}

/** Changes to the bone's own values: added, and for the scale multiplied. */
export interface BoneTracks {
  rotate?: (KeyRecord & { angle?: number })[];
  translate?: (KeyRecord & { x?: number; y?: number })[];
  scale?: (KeyRecord & { x?: number; y?: number })[];
  shear?: (KeyRecord & { x?: number; y?: number })[];
}

export interface SlotTracks {
  color?: (KeyRecord & { color: string })[];
  attachment?: { time?: number; name: string | null }[];
}

export interface AtlasRecord {
  /** Pictures beside this file. */
  pages: { name: string; width: number; height: number }[];
  /** Places by picture name, in pixels of the page. */
  regions: Record<string, { page: number; x: number; y: number; width: number; height: number }>;
}
