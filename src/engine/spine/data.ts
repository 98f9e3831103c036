import type { Texture } from "../display/texture";
import { type Animation, nothing, readAnimation } from "./animation";
import { type Attachment, parseColor, readAttachment } from "./attachment";
import type { SkeletonFile, SlotBlend } from "./format";

export interface Slot {
  readonly name: string;
  readonly bone: number;
  /** As drawing lists name it. */
  readonly blend: "normal" | "add" | "multiply";
}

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
  private readonly boneIndex: ReadonlyMap<string, number>;
  private readonly slotIndex: ReadonlyMap<string, number>;
  private readonly motions: readonly Animation[];
  /** By skin and slot. */
  private readonly attachments: readonly Map<string, Attachment>[][];
  private readonly defaultSkin: number;
  private readonly missing = new Set<string>();

  constructor(
    readonly url: string,
    file: SkeletonFile,
    pages: readonly (Texture | null)[],
  ) {
    const { bones, slots = [], skins = [], animations = {}, atlas } = file;
    this.boneIndex = new Map(bones.map(({ name }, index) => [name, index]));
    this.slotIndex = new Map(slots.map(({ name }, index) => [name, index]));
    this.parents = bones.map(({ parent }) => (parent === undefined ? -1 : this.findBone(parent)));
    this.setupBones = Float32Array.from(
      bones.flatMap(({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, shearX = 0, shearY = 0 }) => {
        return [x, y, rotation, scaleX, scaleY, shearX, shearY];
      }),
    );
    this.slots = slots.map(({ name, bone, blend = "normal" }) => {
      return { name, bone: this.findBone(bone), blend: blends[blend] };
    });
    this.setupColors = Float32Array.from(slots.flatMap(({ color }) => parseColor(color)));
    this.setupAttachments = slots.map(({ attachment = null }) => attachment);
    this.skins = skins.map(({ name }) => name);
    this.defaultSkin = this.skins.indexOf("default");
    this.attachments = skins.map((skin) =>
      this.slots.map(({ name: slot, bone }) => {
        const records = Object.entries(skin.attachments?.[slot] ?? {});
        return new Map(
          records.flatMap(([name, record]) => {
            const attachment = readAttachment(name, record, bone, atlas, pages);
            return attachment ? [[name, attachment]] : [];
          }),
        );
      }),
    );
    this.animations = Object.keys(animations);
    this.motions = Object.entries(animations).map(([name, record]) => readAnimation(name, record, this));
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

  /** For reading the file, whose parts refer to each other. */
  findBone(name: string): number {
    const index = this.bone(name);
    if (index < 0) throw new Error(`no bone ${name}`);
    return index;
  }

  findSlot(name: string): number {
    const index = this.slot(name);
    if (index < 0) throw new Error(`no slot ${name}`);
    return index;
  }
}
