import type { Texture } from "../display/texture";
import { Component } from "../scene/component";
import { type BlendName, SharedMaterial } from "./material";
import type { Node3D } from "./node3d";

/** Corners, their places in the picture as fractions of it, and triangles between them. */
export interface Mesh {
  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint16Array;
}

/** Draws a mesh with a material on its flat-scene node. A node has one renderer. */
export class BaseMeshRenderer extends Component {
  /** The texture comes through a shared material; else through one of the renderer's own. */
  autoMaterial = true;
  /** Address of the texture, and how it joins what lies behind; files set both. */
  skin = "";
  blend: BlendName = "default";
  protected mesh: Mesh | null = null;
  #material: SharedMaterial | null = null;
  #own: SharedMaterial | null = null;

  override onAfterDeserialize(): void {
    if (this.skin) this.loadTexture(this.skin);
  }

  get material(): SharedMaterial | null {
    return this.#material;
  }
  set material(material: SharedMaterial | null) {
    if (material === this.#material) return;
    this.#material?.leave(this);
    this.#material = material;
    material?.join(this);
    this.draw();
  }

  loadTexture(url: string): void {
    this.skin = url;
    if (this.autoMaterial) {
      this.material = SharedMaterial.from(url, this.blend);
    } else if (url) {
      this.#own ??= new SharedMaterial(this.blend);
      this.#own.load(url);
      this.material = this.#own;
    }
  }

  /** Setting it gives the renderer a material of its own. */
  get texture(): Texture | null {
    return this.#material?.albedoTexture ?? null;
  }
  set texture(texture: Texture | null) {
    this.#own ??= new SharedMaterial(this.blend);
    this.#own.albedoTexture = texture;
    this.material = this.#own;
  }

  changeMesh(positions: ArrayLike<number>, uvs: ArrayLike<number>, indices: ArrayLike<number>): void {
    this.mesh = {
      positions: Float32Array.from(positions),
      uvs: Float32Array.from(uvs),
      indices: Uint16Array.from(indices),
    };
    this.draw();
  }

  /** To be called after a change to the mesh. */
  draw(): void {
    const { graphics } = this.owner as Node3D;
    graphics.clear();
    const { mesh } = this;
    const material = this.#material;
    const texture = material?.albedoTexture;
    if (!mesh || !texture) return;
    graphics.drawTriangles(
      texture,
      0,
      0,
      mesh.positions,
      onPage(texture, mesh.uvs),
      mesh.indices,
      null,
      1,
      material.blend,
      material.albedoColor,
    );
  }

  override onDestroy(): void {
    this.material = null;
  }
}

let placed = new Float32Array(64);

/** Fractions of a picture as fractions of the page that holds it. */
function onPage({ pixi }: Texture, uvs: Float32Array): Float32Array {
  const { x0, y0, x2, y2 } = pixi.uvs;
  if (x0 === 0 && y0 === 0 && x2 === 1 && y2 === 1) return uvs;
  if (placed.length < uvs.length) placed = new Float32Array(uvs.length * 2);
  for (let at = 0; at < uvs.length; at += 2) {
    placed[at] = x0 + uvs[at] * (x2 - x0);
    placed[at + 1] = y0 + uvs[at + 1] * (y2 - y0);
  }
  return placed;
}
