import type { Bone, Part, PartOptions, Rig } from "./rig";

/** A bone that knows its place in the drawing. */
export interface Joint extends Bone {
  readonly atX: number;
  readonly atY: number;
}

/**
 * A figure that is drawn as a whole and then cut into parts: all places are those of the drawing.
 * `origin` is the point that stands where the figure is put.
 */
export class Drawing {
  readonly base: Joint;

  constructor(
    private readonly rig: Rig,
    private readonly name: string,
    origin: readonly [x: number, y: number],
    place: { parent?: Bone; x: number; y: number; scale?: number; mirrored?: boolean },
  ) {
    const { parent, x, y, scale = 1, mirrored = false } = place;
    const bone = rig.bone(name, parent, { x, y, scaleX: mirrored ? -scale : scale, scaleY: scale });
    this.base = { ...bone, atX: origin[0], atY: origin[1] };
  }

  joint(name: string, atX: number, atY: number, parent: Joint = this.base): Joint {
    const bone = this.rig.bone(`${this.name} ${name}`, parent, { x: atX - parent.atX, y: atY - parent.atY });
    return { ...bone, atX, atY };
  }

  /** Cuts a box out of the drawing and hangs it on a joint. */
  cut(
    name: string,
    joint: Joint,
    [x, y, width, height]: readonly [x: number, y: number, width: number, height: number],
    svg: string,
    options?: PartOptions,
  ): Part {
    const art = { width, height, svg: `<g transform="translate(${-x} ${-y})">${svg}</g>` };
    return this.rig.part(`${this.name} ${name}`, joint, art, {
      ...options,
      x: x + width / 2 - joint.atX,
      y: y + height / 2 - joint.atY,
    });
  }
}
