import { EventSystem, GameEvent } from "../../../base";

declare module "../../../base/EventSystem" {
  interface EventArgs {
    /** Whether the window of the worn equipment takes taps. */
    Event_FairyBubble_Mouseable: [able: boolean];
  }
}

enum Bubble {
  None = -1,
  /** Of a battle view. */
  Battle = 0,
  /** Of the worn equipment. */
  Equipment = 1,
}

/** Which bubble is up while a battle pauses: the two lie in different layers, and a tap must find the right one. */
export class PasuingBubbleBlackboard {
  static #showing = Bubble.None;

  static get showingBubble(): Bubble {
    return this.#showing;
  }

  static ShowBattleBubble(): void {
    this.#showing = Bubble.Battle;
    EventSystem.DispatchEvent(GameEvent.Event_FairyBubble_Mouseable, false);
  }

  static ShowFairyBubble(): void {
    this.#showing = Bubble.Equipment;
  }

  static CloseBubble(): void {
    this.#showing = Bubble.None;
    EventSystem.DispatchEvent(GameEvent.Event_FairyBubble_Mouseable, true);
  }
}
