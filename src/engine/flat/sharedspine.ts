import { FrameLoop } from "../core/frame";
import { SpineMeshRenderer } from "./spine";
import { SpineMesh } from "./spinemesh";

/** One skeleton for all that show the same data in the same skin. */
class Entry {
  /** Active ones, in the order of joining. */
  readonly members = new Set<SharedSpineRenderer>();
  /** Whose commands and clock the skeleton follows. */
  owner: SharedSpineRenderer | null = null;

  constructor(
    readonly key: string,
    readonly mesh: SpineMesh,
  ) {}
}

const entries = new Map<string, Entry>();

/**
 * Shows the same pose as all others with the same data and skin, at its own place. The first to play owns the pose:
 * what the others play changes nothing, and events reach the owner only. When it leaves, the next one goes on from the
 * same pose.
 */
export class SharedSpineRenderer extends SpineMeshRenderer {
  #entry: Entry | null = null;

  /** At a battle's end: those who come later start afresh. */
  static Clear(): void {
    entries.clear();
  }

  /** Whoever takes over goes on with what plays. */
  override play(...args: Parameters<SpineMeshRenderer["play"]>): void {
    const entry = this.#entry;
    if (entry && !entry.owner && entry.mesh.player.current) {
      entry.owner = this;
      this.resume();
    } else {
      super.play(...args);
    }
  }

  /** Entries are stepped, not renderers. */
  override onUpdate(): void {}

  override onEnable(): void {
    const entry = this.#entry;
    if (!entry) return;
    // A pooled one may come from an earlier battle, whose skeletons nobody moves any more.
    const present = entries.get(entry.key);
    if (!present) entries.set(entry.key, entry);
    else if (present !== entry) {
      this.#entry = present;
      this.wear(present.mesh);
    }
    this.#entry!.members.add(this);
  }

  override onDisable(): void {
    this.#leave();
  }

  /** Called by the frame loop. */
  lead(): void {
    super.onUpdate();
  }

  protected override get leads(): boolean {
    const entry = this.#entry;
    if (!entry) return false;
    entry.owner ??= this;
    return entry.owner === this;
  }

  protected override show(skin: number): void {
    const data = this.templet;
    if (!data) return;
    this.#leave();
    const key = `${data.url}:${skin}`;
    let entry = entries.get(key);
    if (!entry) {
      entry = new Entry(key, new SpineMesh(data));
      entry.mesh.player.pose.skin = skin;
      entry.mesh.draw();
      entries.set(key, entry);
    }
    this.#entry = entry;
    if (this.running) entry.members.add(this);
    this.wear(entry.mesh);
  }

  override reset(): void {
    this.#leave();
    this.#entry = null;
    super.reset();
  }

  #leave(): void {
    const entry = this.#entry;
    if (!entry) return;
    entry.members.delete(this);
    if (entry.owner === this) entry.owner = null;
  }
}

FrameLoop.add("update", entries, () => {
  for (const entry of entries.values()) {
    if (!entry.owner) for (const member of entry.members) if (!member.isPaused) entry.owner ??= member;
    entry.owner?.lead();
  }
});
