import type { Art } from "#layout";
import type {
  AnimationRecord,
  AttachmentRecord,
  BoneRecord,
  BoneTracks,
  SkeletonFile,
  SlotBlend,
  SlotRecord,
  SlotTracks,
} from "../../src/engine/spine/format";
import { curveOf, type Key, type PairKey, round, wave } from "./keys";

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
}

type Point = readonly [x: number, y: number];

export interface Bone {
  readonly name: string;
  readonly index: number;
  readonly parent: Bone | null;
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
  private readonly attachments: Record<string, Record<string, AttachmentRecord>> = {};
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
        uvs.push(round(u), v === 0 || v === 1 ? v : round(v));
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
    const slot: SlotRecord = { name, bone: bone.name, attachment: name };
    this.slots.push(slot);
    draw();
    this.attachments[name] = {
      [name]: {
        type: "clipping",
        end: this.slots[this.slots.length - 1].name,
        vertexCount: outline.length,
        vertices: outline.flatMap(([x, y]) => [round(x), round(-y)]),
      },
    };
  }

  animation(name: string, seconds: number, move: (motion: Motion) => void): void {
    const record: AnimationRecord = {};
    move(new Motion(seconds, record));
    this.animations[name] = record;
  }

  /** `steps` are those of the effect that is made beside the skeleton. */
  build(...steps: string[]): Skeleton {
    const { bones, slots, attachments, animations, pictures } = this;
    return { data: { bones, slots, skins: [{ name: "default", attachments }], animations }, pictures, steps };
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
    return { name, index: this.bones.length - 1, parent, x, y };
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
    { color = "#ffffff", alpha = 1, blend }: PartOptions,
    attachment: AttachmentRecord,
  ): Part {
    if (name in this.attachments) throw new Error(`Two parts named ${name}`);
    this.slots.push({ name, bone: bone.name, attachment: name, color: packColor(color, alpha), blend });
    this.attachments[name] = { [name]: attachment };
    return { name, color };
  }
}

/** The tracks of one animation. */
export class Motion {
  constructor(
    readonly seconds: number,
    private readonly record: AnimationRecord,
  ) {}

  /** Away from the bone's place. */
  move(bone: Bone, keys: readonly PairKey[]): void {
    this.bone(bone).translate = keys.map(([time, x, y, move]) => ({
      time: round(time),
      x: round(x),
      y: round(-y),
      ...curveOf(move),
    }));
  }

  /** Degrees. */
  turn(bone: Bone, keys: readonly Key[]): void {
    this.bone(bone).rotate = keys.flatMap((key, index) => wholeTurns(key, keys[index + 1]));
  }

  /** Times its own size. */
  size(bone: Bone, keys: readonly PairKey[]): void {
    this.bone(bone).scale = keys.map(([time, x, y, move]) => ({
      time: round(time),
      x: round(x),
      y: round(y),
      ...curveOf(move),
    }));
  }

  /** Alpha. */
  fade(part: Part, keys: readonly Key[]): void {
    this.part(part).color = keys.map(([time, alpha, move]) => ({
      time: round(time),
      color: packColor(part.color, alpha),
      ...curveOf(move),
    }));
  }

  /** Shown or not. */
  show(part: Part, keys: readonly [time: number, shown: boolean][]): void {
    this.part(part).attachment = keys.map(([time, shown]) => ({
      time: round(time),
      name: shown ? part.name : null,
    }));
  }

  /** To and fro for ever: to `x`, `y` and as far the other way, `periods` times in a pass. */
  float(bone: Bone, x: number, y: number, periods = 1, phase = 0): void {
    this.move(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, value * x, value * y, move]),
    );
  }

  rock(bone: Bone, degrees: number, periods = 1, phase = 0): void {
    this.turn(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, value * degrees, move]),
    );
  }

  /** Grows by these shares and shrinks as much. */
  breathe(bone: Bone, x: number, y: number, periods = 1, phase = 0): void {
    this.size(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, 1 + value * x, 1 + value * y, move]),
    );
  }

  /** Between two alphas. */
  shimmer(part: Part, from: number, to: number, periods = 1, phase = 0): void {
    const middle = (from + to) / 2;
    this.fade(
      part,
      this.wave(periods, phase).map(([time, value, move]) => [
        time,
        middle + (value * (to - from)) / 2,
        move,
      ]),
    );
  }

  private wave(periods: number, phase: number) {
    return wave(this.seconds, periods, phase);
  }

  private bone({ name }: Bone): BoneTracks {
    this.record.bones ??= {};
    this.record.bones[name] ??= {};
    return this.record.bones[name];
  }

  private part({ name }: Part): SlotTracks {
    this.record.slots ??= {};
    this.record.slots[name] ??= {};
    return this.record.slots[name];
  }
}

/** Bones turn the short way from key to key, so a long even turn gets keys between. */
function wholeTurns([time, angle, move]: Key, next: Key | undefined) {
  const turn = next ? next[1] - angle : 0;
  const parts = Math.ceil(Math.abs(turn) / 170) || 1;
  if (parts > 1 && move && move !== "even") throw new Error("A turn of more than 170 degrees must be even");
  return Array.from({ length: parts }, (_, part) => ({
    time: round(time + ((next ? next[0] - time : 0) * part) / parts),
    angle: round(-angle - (turn * part) / parts),
    ...curveOf(move),
  }));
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

const packColor = (color: string, alpha: number) =>
  color.slice(1) +
  Math.round(Math.min(1, Math.max(0, alpha)) * 255)
    .toString(16)
    .padStart(2, "0");
