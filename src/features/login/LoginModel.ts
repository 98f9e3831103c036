import { GameModelBase, Singleton } from "../../base";

/** Logging in. The test platform's login comes with the login window. */
export class LoginModel extends GameModelBase {
  /** A new account logs into its default server at once. */
  static AutoLoginGame = false;

  static get Ins(): LoginModel {
    return Singleton(LoginModel);
  }

  /** Forgets which server the login service recommended. */
  RestData(): void {}

  /** Stops looking for the next day. */
  RemoveTime(): void {}
}
