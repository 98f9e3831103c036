import {
  Component,
  Events,
  type Node2D,
  registerScript,
  SkeletonNode,
  UiGraph,
  type UiObject,
} from "../../engine";
import { Adaptive } from "../effects/Adaptive";
import { SoundMgr } from "../sound/SoundMgr";

// biome-ignore lint/suspicious/noExplicitAny: any kit class may be asked for
type Kind<T> = abstract new (...args: any[]) => T;

/**
 * The base of the views that open over a battle. A view closes by leaving its parent (`close`), which hears of it by the
 * event `CloseView`.
 */
export class ViewBase extends Component {
  static readonly CloseView = "CloseView";

  /** Which view of the battle it is. */
  vid = 0;
  /** Fills the whole view. */
  bgColor = "";
  /** Keeps clear of what covers the screen's upper edge. */
  adaptive: Node2D | null = null;
  /** Played when the view shows. */
  sound = 0;

  override onAfterDeserialize(): void {
    this.owner.on(Events.Added, this, this.#left);
    this.owner.on(Events.Removed, this, this.#left);
  }

  override onAwake(): void {
    if (!this.bgColor) return;
    const ground = new UiGraph();
    ground.setup({ fillColor: this.bgColor } as object, null);
    ground.node.offsets = { left: 0, right: 0, top: 0, bottom: 0 };
    this.owner.addChildAt(ground.node, 0);
  }

  override onEnable(): void {
    if (this.adaptive) this.adaptive.offsets = { ...this.adaptive.offsets, top: Adaptive.GetAdaptOff(true) };
    if (this.sound) SoundMgr.PlaySound(this.sound);
  }

  protected part<T extends UiObject>(name: string, kind: Kind<T>): T {
    return partOf(this.owner, name, kind);
  }

  protected close(): void {
    this.owner.removeSelf();
  }

  #left(former: Node2D | null): void {
    if (former && former !== this.owner.parent) former.event(ViewBase.CloseView, this.vid);
  }
}

/** The part of that name, at any depth; without one an error that names both is thrown. */
export function partOf<T extends UiObject>(root: Node2D, name: string, kind: Kind<T>): T {
  const object = findNode(root, name)?.uiObject;
  if (object instanceof kind) return object;
  throw new Error(`${root.name} needs a ${kind.name} "${name}"`);
}

/** The nearest one below, by levels. */
function findNode(root: Node2D, name: string): Node2D | null {
  let level = [root];
  while (level.length > 0) {
    const next: Node2D[] = [];
    for (const node of level) {
      const found = node.getChildByName(name);
      if (found) return found;
      for (let i = 0; i < node.numChildren; i++) next.push(node.getChildAt(i)!);
    }
    level = next;
  }
  return null;
}

/** Plays the animation of its first child once, then closes. */
export class PlayAnimUI extends ViewBase {
  override onEnable(): void {
    super.onEnable();
    const anim = this.owner.getChildAt(0);
    if (!(anim instanceof SkeletonNode)) return;
    anim.on(Events.Stopped, this, this.close);
    if (anim.data) anim.play(anim.animationName, false);
    else anim.loop = false;
  }
}

/** Does nothing: files hold references through it. */
export class SimpleRefNode extends Component {}

registerScript("PlayAnimUI", PlayAnimUI);
registerScript("SimpleRefNode", SimpleRefNode);
