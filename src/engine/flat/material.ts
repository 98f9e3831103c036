import { Callback } from "../core/callback";
import { EventDispatcher } from "../core/events";
import type { Texture } from "../display/texture";
import { loader } from "../io/loader";

const blends: Record<string, string> = {
  default: "normal",
  normal: "normal",
  additive: "add",
  multiply: "multiply",
  screen: "add",
};

export class SharedMaterial extends EventDispatcher {
  static CullNone: Record<string, boolean> = {};
  static #map = new Map<string, SharedMaterial>();
  static #pending = new Set<string>();
  albedoTexture: Texture | null = null;
  readonly blend: string;
  constructor(readonly name = "default") {
    super();
    this.blend = blends[name];
  }
  static from(url: string, mode = "default"): SharedMaterial {
    const name = !url ? "default" : mode in blends ? mode : "normal";
    const key = url && `${name}:${url}`;
    let material = SharedMaterial.#map.get(key);
    if (material) return material;
    material = new SharedMaterial(name);
    SharedMaterial.#map.set(key, material);
    if (!url) return material;
    const there = loader.getRes(url) as Texture | null;
    if (there) material.albedoTexture = there;
    else if (!SharedMaterial.#pending.has(url)) {
      SharedMaterial.#pending.add(url);
      loader.load(
        url,
        Callback.make(null, (texture: Texture | null) => SharedMaterial.#arrive(url, texture), null, true),
        null,
        "texture",
      );
    }
    return material;
  }
  static #arrive(url: string, texture: Texture | null): void {
    SharedMaterial.#pending.delete(url);
    if (!texture) return;
    for (const name of Object.keys(blends)) {
      const material = SharedMaterial.#map.get(`${name}:${url}`);
      if (!material) continue;
      material.albedoTexture = texture;
      material.event("loaded", texture);
    }
  }
}
