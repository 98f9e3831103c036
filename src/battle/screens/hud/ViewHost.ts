import { Language } from "../../../base";
import { Callback, loader, type Node2D, type Prefab } from "../../../engine";
import { FightState, View } from "../../../shared/battle";
import { DualConfirmationView } from "../../../ui";
import { ViewBase } from "../../../ui/view/ViewBase";
import type { Battle } from "../../rules/types";

type Closed = (() => void) | null;

/** Views that halt a fight; the player has to answer them. */
const pauses = (view: View) => (view & View.FightPause) !== 0;

export const viewAddress = (view: View): string => `resources/prefab/ui/${View[view]}.lh`;

/** Opens the views that lie over a battle, one of each kind. A view closes by leaving `root`. */
export class ViewHost {
  readonly #views = new Map<View, ViewBase>();
  /** What is open or still loads, with what runs once it has closed. */
  readonly #open = new Map<View, Closed>();

  constructor(
    readonly root: Node2D,
    private readonly battle: Battle,
  ) {
    root.visible = false;
    root.on(ViewBase.CloseView, this, this.onViewRemoved);
    // The last move may still settle when the player pauses.
    battle.days.FightState.on(() => this.#halt());
  }

  /** A view that is open already forgets its former handler. */
  Open(view: View, closed: Closed = null, fromLoader = false): void {
    if (this.root.destroyed) return;
    const url = viewAddress(view);
    const instance = this.#views.get(view) ?? this.#make(view, url);
    if (!instance && fromLoader) {
      this.#failed(view, url, closed);
      return;
    }
    this.#open.set(view, closed);
    if (instance) this.root.addChild(instance.owner);
    else loader.load(url, Callback.make(this, this.Open, [view, closed, true], true), null, "prefab");
    this.root.visible = true;
    this.#halt();
  }

  #halt(): void {
    if (this.battle.data.state === FightState.Ing && this.#isPausing) this.battle.speed.pause();
  }

  onViewRemoved(view: View): void {
    const closed = this.#open.get(view);
    this.#open.delete(view);
    // The callback may open the next view.
    closed?.();
    this.root.visible = !this.isEmpty;
    if (!this.battle.days.guidePauseFight && !this.#isPausing) this.battle.speed.resume();
  }

  /** Goes without a word to those who wait for a view to close. */
  destroy(): void {
    this.#open.clear();
    this.root.off(ViewBase.CloseView, this);
    for (const { owner } of this.#views.values()) owner.destroy();
    this.#views.clear();
  }

  get isEmpty(): boolean {
    return this.#open.size === 0;
  }

  get #isPausing(): boolean {
    return [...this.#open.keys()].some(pauses);
  }

  #make(view: View, url: string): ViewBase | null {
    const made = loader.getRes<Prefab>(url)?.create().getComponent(ViewBase);
    if (!made) return null;
    made.vid = view;
    this.#views.set(view, made);
    return made;
  }

  /** The battle waits for what the player must answer; anything else counts as seen. */
  #failed(view: View, url: string, closed: Closed): void {
    loader.clearRes(url);
    if (pauses(view)) DualConfirmationView(undefined, Language.GetStr("l253"), () => this.Open(view, closed));
    else this.onViewRemoved(view);
  }
}
