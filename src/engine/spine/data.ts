import type { Texture } from "../display/texture";
import type {
  AnimationRecord,
  AttachmentRecord,
  KeyRecord,
  MeshRecord,
  RegionRecord,
  SkeletonFile,
  SlotBlend,
} from "./format";
import { bezier, type Curve, linear, SwapTrack, stepped, Track } from "./track";

/** Numbers that a bone has of its own: x, y, rotation, scale x and y, shear x and y. */
export const boneSize = 7;

export interface Slot {
  readonly name: string;
  readonly bone: number;
  /** As drawing lists name it. */
  readonly blend: "normal" | "add" | "multiply";
}

/** Points that hang on bones: for each point the count of its bones and their indices, for each bone x, y, weight. */
export interface Corners {
  readonly count: number;
  readonly bones: Uint16Array;
  readonly places: Float32Array;
}

export interface Shape {
  readonly corners: Corners;
  /** Null: the picture could not be had. */
  readonly page: Texture | null;
  readonly uvs: Float32Array;
  readonly indices: Uint16Array;
  /** Red, green, blue, alpha from 0 to 1. */
  readonly color: Float32Array;
}

/** Cuts the following slots, up to `end`, to its outline. */
export interface Outline {
  readonly corners: Corners;
  readonly end: number;
}

export type Attachment = Shape | Outline;

export interface Animation {
  readonly name: string;
  /** Milliseconds. */
  readonly duration: number;
  readonly bones: readonly Track[];
  readonly colors: readonly Track[];
  readonly swaps: readonly SwapTrack[];
}

/** Stands in for an animation that the data lacks, so that whoever waits for its end goes on. */
export const nothing: Animation = { name: "", duration: 500, bones: [], colors: [], swaps: [] };

const blends: Record<SlotBlend, Slot["blend"]> = {
  normal: "normal",
  additive: "add",
  multiply: "multiply",
  screen: "add",
};

/** Loaded skeleton data, shared by all that show it. */
export class SkeletonData {
  /** Names in the order of the file; callers use the index as well. */
  readonly animations: readonly string[];
  readonly skins: readonly string[];
  readonly parents: readonly number[];
  readonly slots: readonly Slot[];
  /** The pose without an animation. */
  readonly setupBones: Float32Array;
  readonly setupColors: Float32Array;
  readonly setupAttachments: readonly (string | null)[];
  private readonly boneIndex = new Map<string, number>();
  private readonly slotIndex = new Map<string, number>();
  private readonly motions: Animation[] = [];
  /** By skin and slot. */
  private readonly attachments: Map<string, Attachment>[][] = [];
  private readonly missing = new Set<string>();

  constructor(
    readonly url: string,
    file: SkeletonFile,
    private readonly pages: readonly (Texture | null)[],
  ) {
    const { bones, slots = [], skins = [], animations = {} } = file;
    this.parents = bones.map((bone, index) => {
      const parent = bone.parent === undefined ? -1 : this.find(this.boneIndex, "bone", bone.parent);
      this.boneIndex.set(bone.name, index);
      return parent;
    });
    this.setupBones = Float32Array.from(
      bones.flatMap(({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, shearX = 0, shearY = 0 }) => [
        x,
        y,
        rotation,
        scaleX,
        scaleY,
        shearX,
        shearY,
      ]),
    );
    this.slots = slots.map(({ name, bone, blend = "normal" }, index) => {
      this.slotIndex.set(name, index);
      return { name, bone: this.find(this.boneIndex, "bone", bone), blend: blends[blend] };
    });
    this.setupColors = Float32Array.from(slots.flatMap(({ color }) => parseColor(color)));
    this.setupAttachments = slots.map(({ attachment = null }) => attachment);

    this.skins = skins.map(({ name }) => name);
    for (const skin of skins) {
      const bySlot = slots.map(() => new Map<string, Attachment>());
      for (const [slotName, records] of Object.entries(skin.attachments ?? {})) {
        const slot = this.find(this.slotIndex, "slot", slotName);
        for (const [name, record] of Object.entries(records)) {
          const attachment = this.readAttachment(name, record, this.slots[slot].bone, file);
          if (attachment) bySlot[slot].set(name, attachment);
        }
      }
      this.attachments.push(bySlot);
    }

    this.animations = Object.keys(animations);
    for (const [name, record] of Object.entries(animations)) {
      this.motions.push(this.readAnimation(name, record));
    }
  }

  /** An unknown one is told once and becomes a short one in which nothing moves. */
  animation(nameOrIndex: string | number): Animation {
    const index = typeof nameOrIndex === "number" ? nameOrIndex : this.animations.indexOf(nameOrIndex);
    const animation = this.motions[index];
    if (animation) return animation;
    const key = String(nameOrIndex);
    if (!this.missing.has(key)) {
      this.missing.add(key);
      console.warn(`${this.url} has no animation ${key}`);
    }
    return nothing;
  }

  /** -1 for a bone that the data lacks. */
  bone(name: string): number {
    return this.boneIndex.get(name) ?? -1;
  }

  slot(name: string): number {
    return this.slotIndex.get(name) ?? -1;
  }

  /** What a slot shows in a skin; what the skin leaves out comes from the skin "default". */
  attachment(skin: number, slot: number, name: string): Attachment | undefined {
    return this.attachments[skin]?.[slot].get(name) ?? this.attachments[this.defaultSkin]?.[slot].get(name);
  }

  private get defaultSkin(): number {
    return this.skins.indexOf("default");
  }

  private find(index: Map<string, number>, kind: string, name: string): number {
    const found = index.get(name);
    if (found === undefined) throw new Error(`${this.url}: no ${kind} ${name}`);
    return found;
  }

  private readAttachment(
    name: string,
    record: AttachmentRecord,
    bone: number,
    file: SkeletonFile,
  ): Attachment | undefined {
    switch (record.type) {
      case undefined:
      case "region":
        return this.readShape(record.path ?? name, regionMesh(record), bone, file);
      case "mesh":
        return this.readShape(record.path ?? name, record, bone, file);
      case "clipping":
        return {
          corners: readCorners(record.vertices, record.vertexCount, bone),
          end: this.find(this.slotIndex, "slot", record.end),
        };
    }
    // Other kinds draw nothing.
  }

  private readShape(picture: string, record: MeshRecord, bone: number, file: SkeletonFile): Shape {
    const { pages, regions } = file.atlas;
    const region = regions[picture];
    if (!region) throw new Error(`${this.url}: no picture ${picture}`);
    const page = pages[region.page];
    return {
      corners: readCorners(record.vertices, record.uvs.length / 2, bone),
      page: this.pages[region.page],
      uvs: Float32Array.from(record.uvs, (share, index) =>
        index % 2 === 0
          ? (region.x + share * region.width) / page.width
          : (region.y + share * region.height) / page.height,
      ),
      indices: Uint16Array.from(record.triangles),
      color: Float32Array.from(parseColor(record.color)),
    };
  }

  private readAnimation(name: string, record: AnimationRecord): Animation {
    let duration = 0;
    const times = (keys: readonly { time?: number }[]) => {
      const list = Float32Array.from(keys, ({ time = 0 }) => time * 1000);
      duration = Math.max(duration, list[list.length - 1]);
      return list;
    };
    const bones: Track[] = [];
    for (const [boneName, tracks] of Object.entries(record.bones ?? {})) {
      const offset = this.find(this.boneIndex, "bone", boneName) * boneSize;
      const add = <Key extends KeyRecord>(
        keys: readonly Key[] | undefined,
        first: number,
        read: (key: Key) => number[],
      ) => {
        if (!keys?.length) return;
        const values = keys.map(read);
        const track = new Track(
          offset + first,
          values[0].length,
          times(keys),
          Float32Array.from(values.flat()),
          keys.map(readCurve),
        );
        bones.push(track);
      };
      const setup = (index: number) => this.setupBones[offset + index];
      add(tracks.translate, 0, ({ x = 0, y = 0 }) => [setup(0) + x, setup(1) + y]);
      let turned = 0;
      add(tracks.rotate, 2, ({ angle = 0 }) => {
        turned += shortTurn(angle - turned);
        return [setup(2) + turned];
      });
      add(tracks.scale, 3, ({ x = 1, y = 1 }) => [setup(3) * x, setup(4) * y]);
      add(tracks.shear, 5, ({ x = 0, y = 0 }) => [setup(5) + x, setup(6) + y]);
    }
    const colors: Track[] = [];
    const swaps: SwapTrack[] = [];
    for (const [slotName, { color, attachment }] of Object.entries(record.slots ?? {})) {
      const slot = this.find(this.slotIndex, "slot", slotName);
      if (color?.length) {
        const values = Float32Array.from(color.flatMap((key) => parseColor(key.color)));
        colors.push(new Track(slot * 4, 4, times(color), values, color.map(readCurve)));
      }
      if (attachment?.length) {
        const names = attachment.map((key) => key.name);
        swaps.push(new SwapTrack(slot, times(attachment), names));
      }
    }
    return { name, duration, bones, colors, swaps };
  }
}

/** The same direction within half a turn: bones turn the short way. */
export function shortTurn(degrees: number): number {
  return degrees - Math.round(degrees / 360) * 360;
}

function parseColor(text = "ffffffff"): number[] {
  return [0, 2, 4, 6].map((at) => Number.parseInt(text.slice(at, at + 2) || "ff", 16) / 255);
}

function readCurve({ curve, c2 = 0, c3 = 1, c4 = 1 }: KeyRecord): Curve {
  if (curve === undefined) return linear;
  return curve === "stepped" ? stepped : bezier(curve, c2, c3, c4);
}

function readCorners(numbers: readonly number[], count: number, slotBone: number): Corners {
  const bones: number[] = [];
  const places: number[] = [];
  if (numbers.length === count * 2) {
    for (let at = 0; at < numbers.length; at += 2) {
      bones.push(1, slotBone);
      places.push(numbers[at], numbers[at + 1], 1);
    }
  } else {
    for (let at = 0; at < numbers.length; ) {
      const held = numbers[at++];
      bones.push(held);
      for (let i = 0; i < held; i++, at += 4) {
        bones.push(numbers[at]);
        places.push(numbers[at + 1], numbers[at + 2], numbers[at + 3]);
      }
    }
  }
  return { count, bones: Uint16Array.from(bones), places: Float32Array.from(places) };
}

const square = { uvs: [0, 0, 1, 0, 1, 1, 0, 1], triangles: [0, 1, 2, 2, 3, 0] };

/** A picture is a mesh of four corners. */
function regionMesh(region: RegionRecord): MeshRecord {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, width, height, color } = region;
  const angle = (rotation * Math.PI) / 180;
  const vertices: number[] = [];
  for (let at = 0; at < 8; at += 2) {
    const right = (square.uvs[at] - 0.5) * width * scaleX;
    const up = (0.5 - square.uvs[at + 1]) * height * scaleY;
    vertices.push(
      x + right * Math.cos(angle) - up * Math.sin(angle),
      y + right * Math.sin(angle) + up * Math.cos(angle),
    );
  }
  return { type: "mesh", ...square, vertices, color };
}
