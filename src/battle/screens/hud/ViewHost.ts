import { CheckBoxData, CheckBoxType, Language, ports } from "../../../base";
import { Callback, loader, type Node2D, type Prefab } from "../../../engine";
import { FightState, View } from "../../../shared/battle";
import { ViewBase } from "../../../ui/view/ViewBase";
import { BattleLine } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import type { Battle } from "../../rules/types";

type Closed = (() => void) | null;

/** Views that halt a fight. */
const pauses = (view: View) => (view & View.FightPause) !== 0;

/** Views that nobody has to answer: the battle goes on without them. */
const optional: readonly View[] = [View.PauseUI, View.HelpSkillUI, View.CelebrateAnim];

/** The battle cannot go on before the player has answered. */
const isDemanding = (view: View) => pauses(view) && !optional.includes(view);

export const viewAddress = (view: View): string => `resources/prefab/ui/${View[view]}.lh`;

/** Opens the views that lie over a battle, one of each kind. A view closes by leaving `root`. */
export class ViewHost {
  readonly #views = new Map<View, ViewBase>();
  /** What is open or still loads, with what runs once it has closed. */
  readonly #open = new Map<View, Closed>();
  /** Open views whose files did not come. */
  readonly #missing = new Set<View>();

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
  Open(view: View, closed: Closed = null): void {
    if (this.root.destroyed) return;
    this.#open.set(view, closed);
    const instance = this.#views.get(view) ?? this.#make(view);
    if (instance) this.#show(instance);
    else this.#load(view);
    this.root.visible = true;
    this.#halt();
  }

  /** What must be answered ends the pause: what hangs below the pause's page would lie over the answer's button. */
  #show({ owner }: ViewBase): void {
    this.root.addChild(owner);
    const isAsking = [...this.#views.values()].some(({ vid, owner }) => isDemanding(vid) && owner.parent);
    if (isAsking) this.#views.get(View.PauseUI)?.owner.removeSelf();
  }

  #halt(): void {
    if (this.battle.data.state === FightState.Ing && this.#isPausing) this.battle.speed.pause();
  }

  onViewRemoved(view: View): void {
    const closed = this.#open.get(view);
    this.#open.delete(view);
    this.#missing.delete(view);
    // The callback may open the next view.
    closed?.();
    if (view === View.PauseUI && this.battle.data.state !== FightState.Settle) this.LoadAgain();
    this.root.visible = !this.isEmpty;
    if (!this.battle.days.guidePauseFight && !this.#isPausing) this.battle.speed.resume();
  }

  /** Goes without a word to those who wait for a view to close. */
  destroy(): void {
    this.#open.clear();
    this.#missing.clear();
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

  #load(view: View): void {
    this.#missing.delete(view);
    loader.load(viewAddress(view), Callback.make(this, this.#loaded, [view], true), null, "prefab");
  }

  #loaded(view: View): void {
    if (this.root.destroyed || !this.#open.has(view)) return;
    const instance = this.#views.get(view) ?? this.#make(view);
    if (instance) this.#show(instance);
    else this.#failed(view);
  }

  #make(view: View): ViewBase | null {
    const made = loader.getRes<Prefab>(viewAddress(view))?.create().getComponent(ViewBase);
    if (!made) return null;
    made.vid = view;
    this.#views.set(view, made);
    return made;
  }

  /** The battle waits for what the player must answer; anything else counts as seen. */
  #failed(view: View): void {
    loader.clearRes(viewAddress(view));
    if (!pauses(view)) {
      this.onViewRemoved(view);
      return;
    }
    this.#missing.add(view);
    const question = new CheckBoxData({
      desc: Language.GetStr("l253"),
      checkBoxType: CheckBoxType.CancelAndConfType,
      okFun: () => this.#load(view),
      cancelFun: () => this.#giveUp(view),
      isAsked: () => this.#missing.has(view),
    });
    ports.windows.OpenWin("CheckBoxView", question);
  }

  /** The line is back, or the player goes on: what did not come may come now. */
  LoadAgain(): void {
    for (const view of this.#missing) this.#load(view);
  }

  /** A battle that cannot go on stands still: the pause leads home or on. What is decided needs no picture. */
  #giveUp(view: View): void {
    if (optional.includes(view)) this.onViewRemoved(view);
    else if (this.battle.data.state !== FightState.Settle) this.Open(View.PauseUI);
    else {
      BattleLine.SendSettle();
      BattleLine.LeaveSettled(() => GameCtrl.Exit());
    }
  }
}
