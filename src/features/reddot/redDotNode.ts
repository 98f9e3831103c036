import { glog } from "../../base";
import { format } from "../../shared/text";
import { RedDotMgr } from "./RedDotMgr";

/** A count that a badge shows; -1 leaves the old one. */
export type CheckFunc = () => number;

/** One badge of the tree. Its name is all that views know of it. */
export class redDotNode {
  readonly children: redDotNode[] = [];
  /** The badge's check is asked for and has not run yet. */
  isWaitingForTick = false;
  private _num = 0;
  private _checkFuncErrorLogOnce = false;

  constructor(
    readonly name: string,
    parent?: redDotNode | null,
    private readonly _checkFunc?: CheckFunc,
  ) {
    parent?.children.push(this);
    RedDotMgr.Ins.RegisterNode(this);
  }

  /** 1 when anything below it counts, else its own count. */
  GetRedDotNum(): number {
    return this.children.some((child) => child.GetRedDotNum() > 0) ? 1 : this._num;
  }

  /** True when there is a new count, be it the old one. */
  Check(): boolean {
    const num = this._checkFunc ? this.count(this._checkFunc) : -1;
    if (num === -1) return false;
    this._num = num;
    return true;
  }

  private count(check: CheckFunc): number {
    try {
      const num: unknown = check();
      if (typeof num === "number") return num;
      this.tell(format("redDotNode name {0} 返回不是number", this.name));
    } catch (error) {
      this.tell(error);
    }
    return -1;
  }

  /** A broken rule would fail again and again. */
  private tell(fault: unknown): void {
    if (!this._checkFuncErrorLogOnce) glog.Error(fault);
    this._checkFuncErrorLogOnce = true;
  }
}
