import type { Texture } from "../display/texture";
import type { AtlasRecord, AttachmentRecord, MeshRecord, RegionRecord } from "./format";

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

/** Cuts the following slots, up to the one named `end`, to its outline. */
export interface Outline {
  readonly corners: Corners;
  readonly end: string;
}

export type Attachment = Shape | Outline;

/** What a file has for an attachment; nothing for the kinds that are not drawn. */
export function readAttachment(
  name: string,
  record: AttachmentRecord,
  slotBone: number,
  atlas: AtlasRecord,
  pages: readonly (Texture | null)[],
): Attachment | null {
  const { type = "region" } = record;
  if (record.type === "clipping")
    return { corners: readCorners(record.vertices, record.vertexCount, slotBone), end: record.end };
  if (type !== "region" && type !== "mesh") return null;

  const mesh = record.type === "mesh" ? record : regionMesh(record);
  const picture = record.path ?? name;
  const region = atlas.regions[picture];
  if (!region) throw new Error(`no picture ${picture}`);
  const page = atlas.pages[region.page];
  return {
    corners: readCorners(mesh.vertices, mesh.uvs.length / 2, slotBone),
    page: pages[region.page],
    uvs: Float32Array.from(mesh.uvs, (share, index) =>
      index % 2 === 0
        ? (region.x + share * region.width) / page.width
        : (region.y + share * region.height) / page.height,
    ),
    indices: Uint16Array.from(mesh.triangles),
    color: Float32Array.from(parseColor(record.color)),
  };
}

/** "rrggbbaa" or "rrggbb" as four shares. */
export function parseColor(text = "ffffffff"): number[] {
  return [0, 2, 4, 6].map((at) => Number.parseInt(text.slice(at, at + 2) || "ff", 16) / 255);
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

/** A rectangle is a mesh of four corners. */
function regionMesh(region: RegionRecord): Pick<MeshRecord, "uvs" | "triangles" | "vertices"> {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, width, height } = region;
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
  return { ...square, vertices };
}
