import { DrawList } from "../display/drawlist";
import { Component } from "../scene/component";
import type { SharedMaterial } from "./material";
import type { Node3D } from "./node3d";

export const QuadMeshIndex = new Uint16Array([0, 1, 2, 3, 2, 1]);

/** Floats and indices; a sub-mesh a blend mode. */
export class Mesh {
  readonly list = new DrawList();
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
}

export class BaseMeshRenderer extends Component {
  autoMaterial = true;
  skin = "";
  _mesh: Mesh | null = null;
  materials: (SharedMaterial | null)[] = [];

  _onMeshChange(mesh: Mesh | null): void {
    this._mesh = mesh;
    (this.owner as Node3D).mesh = mesh?.list ?? null;
  }
  setMaterial(index: number, material: SharedMaterial | null): void {
    this.materials[index] = material;
    if (material && !material.albedoTexture) material.once("loaded", this, this.draw);
    this.draw();
  }
  draw(): void {
    const mesh = this._mesh;
    const material = this.materials[0];
    if (!mesh) return;
    mesh.list.clear();
    if (material?.albedoTexture)
      mesh.list.drawTriangles(
        material.albedoTexture,
        0,
        0,
        mesh.positions,
        mesh.uvs,
        mesh.indices,
        null,
        1,
        material.blend,
      );
  }
}

export class QuadMeshRenderer extends BaseMeshRenderer {
  #width = 0;
  #height = 0;
  setSize(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    if (!this._mesh) {
      const mesh = new Mesh();
      mesh.positions = new Float32Array(8);
      mesh.uvs = new Float32Array([0, 0, 1, 0, 0, 1, 1, 1]);
      mesh.indices = QuadMeshIndex;
      this._onMeshChange(mesh);
    }
    const [x, y] = [width / 2, height / 2];
    this._mesh!.positions.set([-x, y, x, y, -x, -y, x, -y]);
    this.draw();
  }
  /** Corner order: top left, top right, bottom left, bottom right. */
  setUV(u0: number, v0: number, u1: number, v1: number): void {
    const { uvs } = this._mesh!;
    uvs[0] = uvs[4] = u0;
    uvs[2] = uvs[6] = u1;
    uvs[1] = uvs[3] = v0;
    uvs[5] = uvs[7] = v1;
    const { list } = this._mesh!;
    if (list.callCount !== 1) return;
    list.uvs.set(uvs);
    list.changed();
  }
}

export class AtlasAnimationRenderer extends QuadMeshRenderer {
  numX = 4;
  numY = 2;
  numMax = 8;
  interval = 50;
  loop = true;
  _rate = 1;
  #start = 0;
  #next = 0;
  replay(): void {
    this.#start = this.owner.timer.currTimer;
    this.#next = 0;
  }
  override onUpdate(): void {
    const now = this.owner.timer.currTimer;
    if (now < this.#next) return;
    const length = this.interval / this._rate;
    const elapsed = now - this.#start;
    this.#next = now + length - (elapsed % length);
    const frame = Math.floor(elapsed / length) % this.numMax;
    const column = frame % this.numX;
    const row = Math.floor(frame / this.numX);
    this.setUV(column / this.numX, row / this.numY, (column + 1) / this.numX, (row + 1) / this.numY);
  }
}
