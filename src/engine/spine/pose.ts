import type { Texture } from "../display/texture";
import { type Animation, boneSize } from "./animation";
import type { Corners, Shape } from "./attachment";
import { Clipper } from "./clipper";
import type { SkeletonData, Slot } from "./data";

/** Where a bone is now, in the skeleton. */
export interface BoneState {
  /** World place, up is positive. */
  readonly worldX: number;
  readonly worldY: number;
  /** Degrees, anticlockwise. */
  readonly worldRotation: number;
  readonly worldScaleX: number;
  readonly worldScaleY: number;
}

const degree = Math.PI / 180;

class Bone implements BoneState {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  worldX = 0;
  worldY = 0;

  constructor(private readonly parent: Bone | null) {}

  get worldRotation(): number {
    return Math.atan2(this.c, this.a) / degree;
  }

  get worldScaleX(): number {
    return Math.hypot(this.a, this.c);
  }

  get worldScaleY(): number {
    return Math.hypot(this.b, this.d);
  }

  /** Puts the bone's own seven numbers, which start at `at`, on top of the parent's place. */
  place(own: Float32Array, at: number): void {
    const x = own[at];
    const y = own[at + 1];
    const angleX = (own[at + 2] + own[at + 5]) * degree;
    const angleY = (own[at + 2] + own[at + 6] + 90) * degree;
    const a = Math.cos(angleX) * own[at + 3];
    const c = Math.sin(angleX) * own[at + 3];
    const b = Math.cos(angleY) * own[at + 4];
    const d = Math.sin(angleY) * own[at + 4];
    const { parent } = this;
    if (!parent) {
      this.a = a;
      this.b = b;
      this.c = c;
      this.d = d;
      this.worldX = x;
      this.worldY = y;
      return;
    }
    this.a = parent.a * a + parent.b * c;
    this.b = parent.a * b + parent.b * d;
    this.c = parent.c * a + parent.d * c;
    this.d = parent.c * b + parent.d * d;
    this.worldX = parent.a * x + parent.b * y + parent.worldX;
    this.worldY = parent.c * x + parent.d * y + parent.worldY;
  }
}

/**
 * Takes the triangles of a posed skeleton, slot by slot. The arrays belong to the skeleton and are written
 * again at its next drawing. y grows upwards; the colour is packed, red in the lowest bits, and signed: an unsigned one
 * is too large a number to be handed on without an allocation.
 */
export type TriangleSink = (
  page: Texture | null,
  vertices: Float32Array,
  uvs: Float32Array,
  indices: Uint16Array,
  blend: Slot["blend"],
  color: number,
) => void;

/** One skeleton as it stands now: its bones, colours and attachments, and the triangles that they give. */
export class Pose {
  readonly bones: readonly Bone[];
  /** What animations write: the bones' own numbers, four of a colour for each slot, attachment names. */
  readonly own: Float32Array;
  readonly colors: Float32Array;
  readonly attachments: (string | null)[];
  skin = 0;
  private readonly vertices: Float32Array[];
  private readonly clippers: (Clipper | undefined)[] = [];
  /** What the slots up to `outlineEnd` are cut to; "" while nothing is cut. */
  private outline: Float32Array = new Float32Array(0);
  private outlineEnd = "";

  constructor(readonly data: SkeletonData) {
    const bones: Bone[] = [];
    for (const parent of data.parents) bones.push(new Bone(bones[parent] ?? null));
    this.bones = bones;
    this.own = data.setupBones.slice();
    this.colors = data.setupColors.slice();
    this.attachments = data.setupAttachments.slice();
    this.vertices = data.slots.map(() => new Float32Array(8));
    this.placeBones();
  }

  /** The setup pose with an animation's changes at that time on top. */
  show(animation: Animation, time: number): void {
    const { own, colors, attachments, data } = this;
    own.set(data.setupBones);
    colors.set(data.setupColors);
    for (let slot = 0; slot < attachments.length; slot++) attachments[slot] = data.setupAttachments[slot];
    for (const track of animation.bones) track.apply(time, own);
    for (const track of animation.colors) track.apply(time, colors);
    for (const track of animation.swaps) track.apply(time, attachments);
  }

  /** To be called after the bones' own numbers have changed. */
  placeBones(): void {
    for (let bone = 0; bone < this.bones.length; bone++) this.bones[bone].place(this.own, bone * boneSize);
  }

  /** Hands out what shows now, in the order of the slots. */
  draw(sink: TriangleSink): void {
    const { data, attachments } = this;
    this.outlineEnd = "";
    for (let slot = 0; slot < data.slots.length; slot++) {
      const name = attachments[slot];
      const attachment = name === null ? undefined : data.attachment(this.skin, slot, name);
      if (attachment && "end" in attachment) {
        this.outline = this.placeCorners(attachment.corners, slot);
        this.outlineEnd = attachment.end;
      } else if (attachment) {
        this.drawShape(slot, attachment, sink);
      }
      if (data.slots[slot].name === this.outlineEnd) this.outlineEnd = "";
    }
  }

  private drawShape(slot: number, { page, corners, uvs, indices, color }: Shape, sink: TriangleSink): void {
    const packed = this.packColor(slot, color);
    if (packed >>> 24 === 0) return;
    const { blend } = this.data.slots[slot];
    const vertices = this.placeCorners(corners, slot);
    if (this.outlineEnd === "") {
      sink(page, vertices, uvs, indices, blend, packed);
      return;
    }
    const cut = this.clipperOf(slot);
    cut.run(this.outline, vertices, uvs, indices);
    sink(page, cut.vertices, cut.uvs, cut.indices, blend, packed);
  }

  private clipperOf(slot: number): Clipper {
    const clipper = this.clippers[slot] ?? new Clipper();
    this.clippers[slot] = clipper;
    return clipper;
  }

  private placeCorners({ count, bones, places }: Corners, slot: number): Float32Array {
    if (this.vertices[slot].length !== count * 2) this.vertices[slot] = new Float32Array(count * 2);
    const vertices = this.vertices[slot];
    let nextBone = 0;
    let next = 0;
    for (let at = 0; at < vertices.length; at += 2) {
      let x = 0;
      let y = 0;
      for (let held = bones[nextBone++]; held > 0; held--, next += 3) {
        const bone = this.bones[bones[nextBone++]];
        const weight = places[next + 2];
        x += (bone.a * places[next] + bone.b * places[next + 1] + bone.worldX) * weight;
        y += (bone.c * places[next] + bone.d * places[next + 1] + bone.worldY) * weight;
      }
      vertices[at] = x;
      vertices[at + 1] = y;
    }
    return vertices;
  }

  private packColor(slot: number, own: Float32Array): number {
    let packed = 0;
    for (let channel = 3; channel >= 0; channel--) {
      const value = Math.min(1, Math.max(0, this.colors[slot * 4 + channel] * own[channel]));
      packed = (packed << 8) | Math.round(value * 255);
    }
    return packed;
  }
}
