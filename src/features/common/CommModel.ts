import { Dictionary, GameModelBase, Singleton } from "../../base";

/** Settings that the server keeps for the player. */
export class CommModel extends GameModelBase {
  private readonly _settings = new Dictionary<string, string>();

  static get Ins(): CommModel {
    return Singleton(CommModel);
  }

  GetSetting(key: string): string | undefined {
    return this._settings.Get(key);
  }
}
