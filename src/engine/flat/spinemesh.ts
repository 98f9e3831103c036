import { DrawList } from "../display/drawlist";
import type { Texture } from "../display/texture";
import type { SkeletonData } from "../spine/data";
import { AnimationPlayer, type PlayerNews } from "../spine/player";
import { Pose, type TriangleSink } from "../spine/pose";

/** Neighbouring slots with one page, blend and colour: they are drawn by one call. */
interface SpineSubMesh {
  page: Texture | null;
  blend: string;
  colour: number;
}

/** Collects sub-meshes; all meshes use the same one after another. */
let positions = new Float32Array(1024);
let uvs = new Float32Array(1024);
let indices = new Uint16Array(2048);
let floats = 0;
let count = 0;
let target: DrawList;
const open: SpineSubMesh = { page: null, blend: "", colour: 0 };

const collect: TriangleSink = (page, corners, places, triangles, blend, colour) => {
  if (page !== open.page || blend !== open.blend || colour !== open.colour) {
    close();
    open.page = page;
    open.blend = blend;
    open.colour = colour;
  }
  makeRoom(floats + corners.length, count + triangles.length);
  const first = floats >> 1;
  positions.set(corners, floats);
  uvs.set(places, floats);
  for (let i = 0; i < triangles.length; i++) indices[count++] = triangles[i] + first;
  floats += corners.length;
};

function close(): void {
  if (count > 0) target.drawPart(open.page, positions, floats, uvs, indices, count, open.blend, open.colour);
  floats = 0;
  count = 0;
}

function makeRoom(floatCount: number, indexCount: number): void {
  if (floatCount > positions.length) {
    const size = floatCount * 2;
    positions = grown(positions, new Float32Array(size));
    uvs = grown(uvs, new Float32Array(size));
  }
  if (indexCount > indices.length) indices = grown(indices, new Uint16Array(indexCount * 2));
}

function grown<T extends Float32Array | Uint16Array>(from: T, to: T): T {
  to.set(from);
  return to;
}

/** A skeleton that moves, and what it looks like now, for any number of nodes. */
export class SpineMesh {
  readonly list = new DrawList();
  readonly player: AnimationPlayer;

  constructor(data: SkeletonData) {
    this.player = new AnimationPlayer(new Pose(data));
  }

  advance(ms: number): PlayerNews {
    const news = this.player.advance(ms);
    this.draw();
    return news;
  }

  draw(): void {
    target = this.list;
    target.clear();
    this.player.pose.draw(collect);
    close();
  }
}
