import type { Bone, Part, PartOptions, Rig } from "./rig";

/** A bone that knows its place in the drawing. */
export interface Joint extends Bone {
  readonly atX: number;
  readonly atY: number;
}

interface Sheet {
  /** The part of the drawing that anything is painted on. */
  area: readonly [x: number, y: number, width: number, height: number];
  /** The point of the drawing that stands at `x`, `y` of the parent. */
  origin: readonly [x: number, y: number];
  parent?: Bone;
  x: number;
  y: number;
  scale?: number;
  mirrored?: boolean;
}

/** A figure whose parts are drawn one over the other, all in the coordinates of the whole. */
export class Drawing {
  readonly base: Joint;

  constructor(
    private readonly rig: Rig,
    private readonly name: string,
    private readonly sheet: Sheet,
  ) {
    const { origin, parent, x, y, scale = 1, mirrored = false } = sheet;
    const bone = rig.bone(name, parent, { x, y, scaleX: mirrored ? -scale : scale, scaleY: scale });
    this.base = { ...bone, atX: origin[0], atY: origin[1] };
  }

  joint(name: string, atX: number, atY: number, parent: Joint = this.base): Joint {
    const bone = this.rig.bone(`${this.name} ${name}`, parent, { x: atX - parent.atX, y: atY - parent.atY });
    return { ...bone, atX, atY };
  }

  /** What moves with a joint. */
  part(name: string, joint: Joint, svg: string, options?: PartOptions): Part {
    const [x, y, width, height] = this.sheet.area;
    const art = { width, height, svg: `<g transform="translate(${-x} ${-y})">${svg}</g>` };
    return this.rig.part(`${this.name} ${name}`, joint, art, {
      ...options,
      x: x + width / 2 - joint.atX,
      y: y + height / 2 - joint.atY,
    });
  }
}
