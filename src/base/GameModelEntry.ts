import { guard } from "../engine";
import type { GameModelBase } from "./GameModelBase";

/** Drives the life of the game models. One that fails does not stop the others. */
export class GameModelEntry {
  private static readonly _GameModelList: GameModelBase[] = [];

  /** Starts models, in their order: the login's with the page, all others before the player is in. */
  static Init(models: readonly GameModelBase[]): void {
    this._GameModelList.push(...models);
    for (const model of models) guard(model, model.OnInit);
  }

  /** After the initial player data of a login. */
  static PlayerInit(): void {
    for (const model of this._GameModelList) guard(model, model.OnPlayerInit);
  }

  static Update(): void {
    for (const model of this._GameModelList) model.Update?.();
  }

  /** After every successful enter-game reply, and when the player goes back to the login. */
  static Clear(): void {
    for (const model of this._GameModelList) guard(model, model.Clear);
  }
}
