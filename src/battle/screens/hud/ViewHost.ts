import { CFG } from "../../../base";
import { Callback, loader, type Node2D, type Prefab } from "../../../engine";
import { FightState, View } from "../../../shared/battle";
import { DualConfirmationView } from "../../../ui";
import { ViewBase } from "../../../ui/view/ViewBase";
import type { Battle } from "../../rules/types";

type Closed = (() => void) | null;

/**
 * Opens the views that lie over a battle, one of each kind, and halts a fight while one that pauses is open. A view
 * closes by leaving `root`.
 */
export class ViewHost {
  /** One bit mask of all that is open or still loads. */
  #opening = 0;
  readonly #views = new Map<View, ViewBase>();
  readonly #closed = new Map<View, Closed>();

  constructor(
    readonly root: Node2D,
    private readonly battle: Battle,
  ) {
    root.visible = false;
    root.on(ViewBase.CloseView, this, this.onViewRemoved);
  }

  /** `closed` runs once, when the view has closed; a view that is open already forgets its former one. */
  Open(view: View, closed: Closed = null, fromLoader = false): void {
    if (this.root.destroyed) return;
    const url = `resources/prefab/ui/${View[view]}.lh`;
    const instance = this.#views.get(view) ?? this.#make(view, url);
    if (!instance && fromLoader) {
      this.#failed(view, url, closed);
      return;
    }
    this.#opening |= view;
    this.#closed.set(view, closed);
    if (instance) this.root.addChild(instance.owner);
    else this.#load(view, url, closed);
    this.root.visible = true;
    if (this.battle.data.state === FightState.Ing && this.#pauses) this.battle.speed.pause();
  }

  /** A view has left the root. */
  onViewRemoved(view: View): void {
    this.#opening &= ~view;
    const closed = this.#closed.get(view);
    this.#closed.delete(view);
    // It may open the next one.
    closed?.();
    if (this.#opening === 0) this.root.visible = false;
    if (!this.battle.days.guidePauseFight && !this.#pauses) this.battle.speed.resume();
  }

  /** Goes without a word to those who wait for a view to close. */
  destroy(): void {
    this.#closed.clear();
    for (const { owner } of this.#views.values()) owner.destroy();
    this.#views.clear();
  }

  get #pauses(): boolean {
    return (this.#opening & View.FightPause) !== 0;
  }

  #make(view: View, url: string): ViewBase | null {
    const node = loader.getRes<Prefab>(url)?.create();
    const made = node?.getComponent(ViewBase);
    if (!made) return null;
    made.vid = view;
    this.#views.set(view, made);
    return made;
  }

  #load(view: View, url: string, closed: Closed): void {
    loader.load(
      url,
      Callback.make(null, () => this.Open(view, closed, true), null, true),
      null,
      "prefab",
    );
  }

  /** The battle waits for a view that pauses; any other one counts as seen. */
  #failed(view: View, url: string, closed: Closed): void {
    loader.clearRes(url);
    if (view & View.FightPause && view > 0 && view < View.BubbleTip)
      DualConfirmationView(undefined, CFG.languageConfig.l253, () => this.Open(view, closed));
    else this.onViewRemoved(view);
  }
}
