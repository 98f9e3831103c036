import { engineTimer } from "../../../engine";
import { ViewBase } from "../../../ui/view/ViewBase";

/** A window in which the player takes skills. */
export abstract class ChoiceView extends ViewBase {
  #give: (() => void) | null = null;

  /**
   * Gives and closes in one go, when the frame's other work is done: a step of the battle between the two would write a
   * log that the server cannot repeat. A second tap changes nothing.
   */
  protected take(give: () => void): void {
    this.#give ??= give;
    engineTimer.callLater(this, this.#taken);
  }

  readonly #taken = (): void => {
    const give = this.#give;
    this.#give = null;
    give?.();
    this.close();
  };
}
