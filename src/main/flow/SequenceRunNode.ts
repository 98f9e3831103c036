import { type Class, GElement, ObjectFactory, ResultCode, TimeMgr } from "../../base";
import { guard } from "../../engine";
import type { SequenceNode } from "./SequenceNode";

type FinalFun = (code: ResultCode) => void;
type ProgressFun = (value: number) => void;
// biome-ignore lint/suspicious/noExplicitAny: a flow does not look at its steps' data
type Step = SequenceNode<any>;

/** Owns the steps of a flow and gives them back when it ends. A runner serves one run. */
export class BaseRunNode extends GElement {
  protected readonly _sequenceList: Step[] = [];
  /** Number of steps started. */
  protected _index = 0;
  protected _finalFun: FinalFun | null = null;
  protected _exeProBackFun: ProgressFun | null = null;

  AddRunNode(step: Step): void {
    this._sequenceList.push(step);
  }

  Execute(finalFun: FinalFun, exeProBackFun: ProgressFun | null = null): void {
    this._finalFun = finalFun;
    this._exeProBackFun = exeProBackFun;
  }

  TimeCall(): void {}

  /** The final function can still read what the steps loaded: they are disposed after it. */
  Finish(retCode: ResultCode): void {
    TimeMgr.clearAll(this);
    guard(null, this._finalFun!, [retCode]);
    this.Dispose();
  }

  override OnDispose(): void {
    for (const step of this._sequenceList.splice(0)) step.Dispose();
    this._index = 0;
    this._finalFun = null;
    this._exeProBackFun = null;
  }
}

/** Runs its steps one after the other and looks at the current one once a frame. */
export class SequenceRunNode extends BaseRunNode {
  private _curRunNode: Step | null = null;

  override Execute(finalFun: FinalFun, exeProBackFun: ProgressFun | null = null): void {
    super.Execute(finalFun, exeProBackFun);
    this._index = 0;
    TimeMgr.frameLoop(1, this, this.TimeCall);
  }

  override TimeCall(): void {
    const current = this._curRunNode;
    if (current?.resultCode === ResultCode.Default) return;
    if (current?.resultCode === ResultCode.Fail) {
      current.Fail();
      this.Finish(ResultCode.Fail);
    } else if (this._index >= this._sequenceList.length) {
      this.Finish(ResultCode.Succeed);
    } else {
      this.startNext();
    }
  }

  override Finish(retCode: ResultCode): void {
    this._curRunNode = null;
    super.Finish(retCode);
  }

  private startNext(): void {
    const step = this._sequenceList[this._index];
    this._curRunNode = step;
    this._index++;
    try {
      step.Execute();
    } catch (error) {
      step.resultCode = ResultCode.Fail;
      throw error;
    }
    const count = this._sequenceList.length;
    const value = this._index / count;
    this._exeProBackFun?.(value);
    step.ExeProgess(value, this._index, count);
  }
}

/** A step with its input. */
export function step<Data>(type: Class<SequenceNode<Data>>, data: Data): SequenceNode<Data> {
  const node = ObjectFactory.Pop(type);
  node.SetData(data);
  return node;
}

/** Runs the steps as one flow; `finalFun` gets its result. */
export function runFlow(steps: readonly Step[], finalFun: FinalFun): void {
  const runner = ObjectFactory.Pop(SequenceRunNode);
  for (const node of steps) runner.AddRunNode(node);
  runner.Execute(finalFun);
}
