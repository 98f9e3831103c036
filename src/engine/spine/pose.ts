import type { Texture } from "../display/texture";
import { Clipper } from "./clipper";
import { type Animation, boneSize, type Corners, type SkeletonData, type Slot } from "./data";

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

  /** Its own seven numbers, which start at `at`, on top of the parent's place. */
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
 * again at its next drawing. y grows upwards; the colour is packed, red in the lowest bits.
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
  private readonly outline: { corners: Float32Array; end: number } = {
    corners: new Float32Array(0),
    end: -1,
  };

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
    const { data, attachments, outline } = this;
    outline.end = -1;
    for (let index = 0; index < data.slots.length; index++) {
      const name = attachments[index];
      const attachment = name === null ? undefined : data.attachment(this.skin, index, name);
      if (attachment && "end" in attachment) {
        outline.corners = this.placeCorners(attachment.corners, index);
        outline.end = attachment.end;
      } else if (attachment) {
        const color = this.packColor(index, attachment.color);
        if (color >>> 24) {
          const { page, corners, uvs, indices } = attachment;
          const { blend } = data.slots[index];
          const vertices = this.placeCorners(corners, index);
          if (outline.end < 0) sink(page, vertices, uvs, indices, blend, color);
          else {
            const cut = this.clipperOf(index);
            cut.run(outline.corners, vertices, uvs, indices);
            sink(page, cut.vertices, cut.uvs, cut.indices, blend, color);
          }
        }
      }
      if (index === outline.end) outline.end = -1;
    }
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

  private packColor(slot: number, [red, green, blue, alpha]: Float32Array): number {
    const { colors } = this;
    const at = slot * 4;
    const part = (value: number, shift: number) => Math.round(Math.min(1, Math.max(0, value)) * 255) << shift;
    return (
      (part(colors[at] * red, 0) |
        part(colors[at + 1] * green, 8) |
        part(colors[at + 2] * blue, 16) |
        part(colors[at + 3] * alpha, 24)) >>>
      0
    );
  }
}
