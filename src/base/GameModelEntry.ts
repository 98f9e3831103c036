import { guard } from "../engine";
import { CfgMgr } from "./CfgMgr";
import type { GameModelBase } from "./GameModelBase";

/** Drives the life of the game models. One that fails does not stop the others. */
export class GameModelEntry {
  private static _GameModelList: readonly GameModelBase[] = [];

  /** Once, at the start, with all models in their order. */
  static Init(models: readonly GameModelBase[]): void {
    const start = (isForLogin: boolean) => {
      for (const model of models) if (model.isForLogin === isForLogin) guard(model, model.OnInit);
    };
    this._GameModelList = models.filter(({ isForLogin }) => isForLogin);
    start(true);
    CfgMgr.Ins.WhenComplete(() => {
      this._GameModelList = models;
      start(false);
    });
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
