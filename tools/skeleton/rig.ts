import type { Art } from "#layout";
import type {
  AnimationRecord,
  AttachmentRecord,
  BoneRecord,
  SkeletonFile,
  SkinRecord,
  SlotBlend,
  SlotRecord,
} from "../../src/engine/spine/format";
import { round } from "./keys";
import { Motion, packColor } from "./motion";

/** A skeleton as written in "content/skeletons". */
export interface Skeleton {
  data: Omit<SkeletonFile, "atlas">;
  pictures: Record<string, Picture>;
  /** What the effect plays, "animation,loop time,start ms,end ms" a step; an empty step ends it. */
  steps: string[];
}

export interface Picture extends Art {
  /** Pixels stored for each one of the drawing. */
  density: number;
}

interface BoneOptions {
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface PartOptions {
  /** Where the middle of the picture lies in the bone. */
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  density?: number;
  alpha?: number;
  /** "#rrggbb", multiplied into the picture. */
  color?: string;
  blend?: SlotBlend;
  /** Shows only in this skin; without one in all of them. */
  skin?: string;
}

type Point = readonly [x: number, y: number];
type SkinAttachments = NonNullable<SkinRecord["attachments"]>;

export interface Bone {
  readonly name: string;
  readonly index: number;
  readonly x: number;
  readonly y: number;
}

export interface Part {
  readonly name: string;
  readonly color: string;
}

/**
 * Builds a skeleton part by part, in drawing order. Directions are those of the screen and of the pictures:
 * y grows downwards, angles are clockwise. The data that comes out has both the other way round.
 */
export class Rig {
  private readonly bones: BoneRecord[] = [];
  private readonly slots: SlotRecord[] = [];
  /** By skin, slot and name. */
  private readonly skins: Record<string, SkinAttachments> = { default: {} };
  private readonly animations: Record<string, AnimationRecord> = {};
  private readonly pictures: Record<string, Picture> = {};
  private readonly pictureNames = new Map<Art, string>();
  readonly root = this.addBone("root", null, {});

  bone(name: string, parent: Bone = this.root, options: BoneOptions = {}): Bone {
    return this.addBone(name, parent, options);
  }

  /** A picture on a bone. The same picture may show in any number of parts. */
  part(name: string, bone: Bone, art: Art, options: PartOptions = {}): Part {
    const { x = 0, y = 0, rotation = 0, scaleX, scaleY } = options;
    return this.addSlot(name, bone, options, {
      path: this.addPicture(name, art, options.density),
      x: round(x),
      y: round(-y),
      rotation: round(-rotation),
      scaleX,
      scaleY,
      width: art.width,
      height: art.height,
    });
  }

  /**
   * A picture that bends with a row of bones, each the child of the one before and unturned: cloth, tails, stalks.
   * `x` and `y` are its middle in the first bone.
   */
  ribbon(name: string, row: readonly Bone[], art: Art, options: PartOptions = {}): Part {
    const { x = 0, y = 0 } = options;
    const joints: Point[] = [[0, 0]];
    for (const bone of row.slice(1)) {
      const [left, top] = joints[joints.length - 1];
      joints.push([left + bone.x, top + bone.y]);
    }
    const [lastX, lastY] = joints[joints.length - 1];
    const axis = Math.abs(lastX) > Math.abs(lastY) ? 0 : 1;
    const lines = (row.length - 1) * 3 + 1;
    const uvs: number[] = [];
    const vertices: number[] = [];
    const triangles: number[] = [];
    for (let line = 0; line <= lines; line++) {
      for (const side of [0, 1]) {
        const [u, v] = axis === 0 ? [line / lines, side] : [side, line / lines];
        uvs.push(round(u), round(v));
        const corner: Point = [x + (u - 0.5) * art.width, y + (v - 0.5) * art.height];
        const held = weights(
          corner[axis],
          joints.map((joint) => joint[axis]),
        );
        vertices.push(held.length);
        for (const [joint, weight] of held) {
          const [jointX, jointY] = joints[joint];
          vertices.push(
            row[joint].index,
            round(corner[0] - jointX),
            round(jointY - corner[1]),
            round(weight),
          );
        }
      }
      if (line > 0) triangles.push(...[-2, -1, 1, 1, 0, -2].map((corner) => corner + line * 2));
    }
    const path = this.addPicture(name, art, options.density);
    return this.addSlot(name, row[0], options, { type: "mesh", path, uvs, triangles, vertices });
  }

  /** Cuts all parts that `draw` adds to a convex outline on the bone. */
  within(name: string, bone: Bone, outline: readonly Point[], draw: () => void): void {
    if (!isConvex(outline)) throw new Error(`The outline ${name} is not convex`);
    const slot: SlotRecord = { name, bone: bone.name, attachment: name };
    this.slots.push(slot);
    draw();
    this.attach(name, {
      type: "clipping",
      end: this.slots[this.slots.length - 1].name,
      vertexCount: outline.length,
      vertices: outline.flatMap(([x, y]) => [round(x), round(-y)]),
    });
  }

  animation(name: string, seconds: number, move: (motion: Motion) => void): void {
    const record: AnimationRecord = {};
    move(new Motion(seconds, record));
    // The data says nothing of the length: it is where the last key stands.
    const { [this.root.name]: root, ...bones } = record.bones ?? {};
    record.bones = { [this.root.name]: { ...root, shear: [{}, { time: seconds }] }, ...bones };
    this.animations[name] = record;
  }

  /** `steps` are those of the effect that is made beside the skeleton. */
  build(...steps: string[]): Skeleton {
    const { bones, slots, skins, animations, pictures } = this;
    const skinList = Object.entries(skins).map(([name, attachments]) => ({ name, attachments }));
    return { data: { bones, slots, skins: skinList, animations }, pictures, steps };
  }

  private addBone(name: string, parent: Bone | null, options: BoneOptions): Bone {
    const { x = 0, y = 0, rotation = 0, scaleX, scaleY } = options;
    this.bones.push({
      name,
      parent: parent?.name,
      x: round(x),
      y: round(-y),
      rotation: round(-rotation),
      scaleX,
      scaleY,
    });
    return { name, index: this.bones.length - 1, x, y };
  }

  private addPicture(name: string, art: Art, density = 1): string {
    const known = this.pictureNames.get(art);
    if (known) return known;
    this.pictureNames.set(art, name);
    this.pictures[name] = { ...art, density };
    return name;
  }

  private addSlot(
    name: string,
    bone: Bone,
    { color = "#ffffff", alpha = 1, blend, skin }: PartOptions,
    attachment: AttachmentRecord,
  ): Part {
    if (this.slots.some((slot) => slot.name === name)) throw new Error(`Two parts named ${name}`);
    this.slots.push({ name, bone: bone.name, attachment: name, color: packColor(color, alpha), blend });
    this.attach(name, attachment, skin);
    return { name, color };
  }

  private attach(slot: string, attachment: AttachmentRecord, skin = "default"): void {
    this.skins[skin] ??= {};
    this.skins[skin][slot] = { [slot]: attachment };
  }
}

/** Which joints hold a place on the row, and how much. */
function weights(place: number, joints: readonly number[]): [joint: number, weight: number][] {
  const along = joints[joints.length - 1] < 0 ? -1 : 1;
  const next = joints.findIndex((joint) => joint * along > place * along);
  if (next === 0) return [[0, 1]];
  if (next < 0) return [[joints.length - 1, 1]];
  const share = (place - joints[next - 1]) / (joints[next] - joints[next - 1]);
  return [
    [next - 1, 1 - share],
    [next, share],
  ];
}

function isConvex(outline: readonly Point[]): boolean {
  const turns = outline.map(([x, y], index) => {
    const [nextX, nextY] = outline[(index + 1) % outline.length];
    const [lastX, lastY] = outline[(index + 2) % outline.length];
    return (nextX - x) * (lastY - nextY) - (nextY - y) * (lastX - nextX);
  });
  // Curves made of short sides may bend the wrong way by a rounding error.
  return Math.min(...turns) > -0.01 || Math.max(...turns) < 0.01;
}
