import { GameEvent, GNode, ResultCode } from "../../base";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Share of the whole flow, 0 to 1, and what is being done. */
    Event_Loading_UpdateProgress: [value: number, tip: string];
  }
}

/**
 * A step of a flow: it starts its work in `Execute` and reports only through `resultCode`, now or later.
 * Steps are live from `OnInit` on, long before their turn.
 */
export class SequenceNode<Data = void> extends GNode {
  resultCode = ResultCode.Default;
  protected data!: Data;
  /** Shown by the loading window when the step begins. */
  protected readonly tip: string | null = null;

  SetData(data: Data): void {
    this.data = data;
  }

  Execute(): void {}

  /** Right after `Execute`: the share of steps started, this one's position from 1 on, the number of steps. */
  ExeProgess(value: number, _index: number, _maxCount: number): void {
    if (this.tip) this.ShowProgress(value, this.tip);
  }

  /** The flow has seen that the step failed, and ends. */
  Fail(): void {}

  override OnDispose(): void {
    super.OnDispose();
    this.resultCode = ResultCode.Default;
    this.data = undefined!;
  }

  protected ShowProgress(value: number, tip: string): void {
    this.DispatchEvent(GameEvent.Event_Loading_UpdateProgress, [value, tip]);
  }
}
