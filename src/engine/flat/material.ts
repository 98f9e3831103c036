import { Callback } from "../core/callback";
import { EventDispatcher, Events } from "../core/events";
import type { Texture } from "../display/texture";
import { loader } from "../io/loader";

/** Names that files and callers use, and what the renderer calls them. */
const blends = {
  default: "normal",
  normal: "normal",
  additive: "add",
  multiply: "multiply",
  screen: "add",
} as const;
export type BlendName = keyof typeof blends;

const opaqueWhite = 0xffffffff;
const byKey = new Map<string, SharedMaterial>();
/** Materials by the address whose texture they wait for. */
const awaited = new Map<string, Set<SharedMaterial>>();

/**
 * Texture, blend and colour of what mesh renderers draw. `from` gives all renderers of one address and blend the same
 * one; one made directly is private, and its maker sets the texture. Signals loaded when its texture has come.
 */
export class SharedMaterial extends EventDispatcher {
  readonly blend: (typeof blends)[BlendName];
  readonly #users = new Set<{ draw(): void }>();
  #texture: Texture | null = null;
  #colour = opaqueWhite;
  #key = "";
  /** What it waits for, or waited for last. */
  #url = "";

  constructor(readonly name: BlendName = "default") {
    super();
    this.blend = blends[name];
  }

  /** Draws nothing until the texture is there, or without an address. An unknown blend counts as "normal". */
  static from(url: string, mode = "default"): SharedMaterial {
    const name = (!url ? "default" : mode in blends ? mode : "normal") as BlendName;
    const key = url && `${name}:${url}`;
    let material = byKey.get(key);
    if (!material) {
      material = new SharedMaterial(name);
      material.#key = key;
      byKey.set(key, material);
    }
    if (url && !material.#texture) material.load(url);
    return material;
  }

  /** Takes the texture of an address, as soon as it is there. */
  load(url: string): void {
    this.#url = url;
    const there = loader.getRes(url) as Texture | null;
    if (there) {
      this.albedoTexture = there;
      return;
    }
    const waiting = awaited.get(url) ?? new Set();
    waiting.add(this);
    if (awaited.has(url)) return;
    awaited.set(url, waiting);
    loader.load(url, Callback.make(null, arrive, [url], true), null, "texture");
  }

  /** For the load: a texture that is no longer asked for is dropped. */
  arrive(url: string, texture: Texture): void {
    if (url !== this.#url) return;
    this.albedoTexture = texture;
    this.event(Events.Loaded, texture);
  }

  get albedoTexture(): Texture | null {
    return this.#texture;
  }
  set albedoTexture(texture: Texture | null) {
    this.#texture = texture;
    this.changed();
  }

  /** Packed: alpha, blue, green, red. */
  get albedoColor(): number {
    return this.#colour;
  }
  set albedoColor(colour: number) {
    if (colour === this.#colour) return;
    this.#colour = colour;
    this.changed();
  }

  /** Whoever draws with it draws again. */
  changed(): void {
    for (const user of this.#users) user.draw();
  }

  join(user: { draw(): void }): void {
    this.#users.add(user);
  }

  /** A shared one goes with its last user; the next request makes it again. */
  leave(user: { draw(): void }): void {
    this.#users.delete(user);
    if (this.#users.size === 0 && byKey.get(this.#key) === this) byKey.delete(this.#key);
  }
}

/** After a failure the next request loads again. */
function arrive(url: string, texture?: Texture | null): void {
  const waiting = awaited.get(url);
  awaited.delete(url);
  if (texture) for (const material of waiting ?? []) material.arrive(url, texture);
}
