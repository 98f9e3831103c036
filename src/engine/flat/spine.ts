import { FrameLoop } from "../core/frame";
import type { Texture } from "../display/texture";
import type { SkeletonData } from "../spine/data";
import { AnimationPlayer } from "../spine/player";
import { Pose, type TriangleSink } from "../spine/pose";
import { BaseMeshRenderer, Mesh } from "./mesh";

/** Runs of slots with one page, blend and colour become one call. */
class Builder {
  positions = new Float32Array(1024);
  uvs = new Float32Array(1024);
  indices = new Uint16Array(2048);
  floats = 0;
  count = 0;
  page: Texture | null = null;
  blend = "";
  color = 0;
  mesh!: Mesh;
  readonly sink: TriangleSink = (page, vertices, uvs, indices, blend, color) => {
    if (page !== this.page || blend !== this.blend || color !== this.color) {
      this.flush();
      this.page = page;
      this.blend = blend;
      this.color = color;
    }
    const first = this.floats >> 1;
    this.positions.set(vertices, this.floats);
    this.uvs.set(uvs, this.floats);
    for (let i = 0; i < indices.length; i++) this.indices[this.count++] = indices[i] + first;
    this.floats += vertices.length;
  };
  flush(): void {
    if (this.count > 0)
      this.mesh.list.drawTriangles(
        this.page,
        0,
        0,
        this.positions.subarray(0, this.floats),
        this.uvs.subarray(0, this.floats),
        this.indices.subarray(0, this.count),
        null,
        1,
        this.blend,
        this.color,
      );
    this.floats = 0;
    this.count = 0;
  }
}
const builder = new Builder();
export const spineOptions = { merge: true, still: false, turns: false };

export class SpineMeshRenderer extends BaseMeshRenderer {
  protected player: AnimationPlayer | null = null;
  _pause = true;
  rate = 1;
  #templet: SkeletonData | null = null;
  get templet(): SkeletonData | null {
    return this.#templet;
  }
  set templet(data: SkeletonData | null) {
    this.init(data);
  }
  init(data: SkeletonData | null): void {
    this.#templet = data;
    this.player = data && new AnimationPlayer(new Pose(data));
  }
  play(nameOrIndex: string | number, loop: boolean): void {
    const animation = this.#templet?.animation(nameOrIndex);
    if (!animation) return;
    this.player!.play(animation, loop);
    this._pause = false;
    this._update();
  }
  override onUpdate(): void {
    if (!this._pause) this._update();
  }
  protected _update(): void {
    this.evaluate();
  }
  protected evaluate(): void {
    const { player } = this;
    if (!player || (spineOptions.still && this._mesh)) return;
    const news = player.advance(this.owner.timer.delta * this.rate);
    if (!this._mesh) this._onMeshChange(new Mesh());
    this._mesh!.list.clear();
    if (spineOptions.merge) {
      builder.mesh = this._mesh!;
      player.pose.draw(builder.sink);
      builder.flush();
    } else {
      const { list } = this._mesh!;
      player.pose.draw((page, v, uv, i, blend, color) =>
        list.drawTriangles(page, 0, 0, v, uv, i, null, 1, blend, color),
      );
    }
    if (news) this.owner.event(news === "passed" ? "complete" : "stopped");
  }
}

/** One skeleton for all that show the same data and skin; the owner's pose is everybody's. */
class Entry {
  readonly mesh = new Mesh();
  readonly renderers: SharedSpineRenderer[] = [];
  owner: SharedSpineRenderer | null = null;
  player: AnimationPlayer | null = null;
}

export class SharedSpineRenderer extends SpineMeshRenderer {
  static readonly Map = new Map<string, Entry>();
  #entry: Entry | null = null;
  static Clear(): void {
    SharedSpineRenderer.Map.clear();
  }
  override init(data: SkeletonData | null): void {
    const left = this.#entry;
    if (left) {
      left.renderers.splice(left.renderers.indexOf(this), 1);
      if (left.owner === this) {
        left.owner = null;
        left.player = this.player;
      }
    }
    super.init(data);
    if (!data) {
      this._onMeshChange(null);
      return;
    }
    let entry = SharedSpineRenderer.Map.get(data.url);
    if (!entry) {
      entry = new Entry();
      SharedSpineRenderer.Map.set(data.url, entry);
    }
    this.#entry = entry;
    entry.renderers.push(this);
    this._onMeshChange(entry.mesh);
  }
  /** Entries are stepped, not renderers. */
  override onUpdate = undefined as never;
  protected override _update(): void {}
  step(): void {
    this.evaluate();
  }
}
FrameLoop.add("update", SharedSpineRenderer, () => {
  let index = FrameLoop.frame;
  for (const entry of SharedSpineRenderer.Map.values()) {
    if (spineOptions.turns && index++ & 1) continue;
    if (!entry.owner) entry.owner = entry.renderers.find((r) => !r._pause) ?? null;
    entry.owner?.step();
  }
});
