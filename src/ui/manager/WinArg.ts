import { GElement } from "../../base";

type Callback = (() => void) | null | undefined;

/** What a window was asked to open with. */
export class WinArg extends GElement {
  arg: unknown = null;
  /** Runs after the window has loaded. */
  openFun: Callback = null;
  /** Runs when the window is gone. */
  closeFun: Callback = null;

  override OnDispose(): void {
    this.arg = null;
    this.openFun = null;
    this.closeFun = null;
  }
}
