import { glog, LogTag } from "../../../base";
import { GetUniqueId } from "../../../engine";
import type { BehaviorTree } from "./BehaviorTree";
import type { BlackBoard } from "./BlackBoard";
import { BTNode } from "./BTNode";

/** What an update says. */
export enum BehaviorResult {
  Failure = 1,
  Success = 2,
  Running = 3,
}

/** Where a node stands in its life. */
export enum BehaviorState {
  Inactive = -1,
  Ready = 0,
  Running = 1,
  Finished = 2,
}

/** What every node is handed. */
export interface BehaviorData {
  readonly tree: BehaviorTree;
  readonly blackBoard: BlackBoard;
}

/** A node that does something, one update a tick. A hook that fails is logged, and the node goes on. */
export class Behavior extends BTNode {
  readonly id = GetUniqueId();
  /** A failure does not end it: it is asked again. */
  updateAfterFailure = false;
  /** What the last update has returned. */
  behaviorState = BehaviorResult.Success;
  #state = BehaviorState.Inactive;

  curState(): BehaviorState {
    return this.#state;
  }

  // Hooks

  /** Once in its life. */
  OnInit(_data: BehaviorData): void {}
  /** Each time that it starts. */
  OnEnter(_data: BehaviorData): void {}
  OnUpdate(_data: BehaviorData): BehaviorResult {
    return BehaviorResult.Success;
  }
  /** It has ended, or is called off. */
  OnExit(_data: BehaviorData): void {}

  // Life

  /** One tick: as many steps of its life as there are to take. */
  DoUpdate(data: BehaviorData): BehaviorResult {
    this.behaviorState = BehaviorResult.Success;
    if (this.#state === BehaviorState.Inactive) {
      this.#run(this.OnInit, data);
      this.#state = BehaviorState.Ready;
    }
    if (this.#state === BehaviorState.Ready) {
      this.#run(this.OnEnter, data);
      this.#state = BehaviorState.Running;
    }
    if (this.#state === BehaviorState.Running) {
      this.behaviorState = this.#run(this.OnUpdate, data) ?? BehaviorResult.Failure;
      if (this.#hasEnded) this.#state = BehaviorState.Finished;
    }
    if (this.#state === BehaviorState.Finished) {
      this.#run(this.OnExit, data);
      // One that asks again after a failure does not know that nobody will.
      this.#abortChildren(data);
    }
    return this.behaviorState;
  }

  get #hasEnded(): boolean {
    const { Success, Failure } = BehaviorResult;
    return this.behaviorState === Success || (this.behaviorState === Failure && !this.updateAfterFailure);
  }

  /** Calls off what runs; it can start again. */
  Abort(data: BehaviorData): void {
    if (this.#state !== BehaviorState.Running) return;
    this.#run(this.OnExit, data);
    this.#abortChildren(data);
    this.#state = BehaviorState.Ready;
  }

  #abortChildren(data: BehaviorData): void {
    for (const child of this.children) child.Abort(data);
  }

  /** This node and all below start anew. */
  RePrepare(): void {
    this.#state = BehaviorState.Ready;
    for (const child of this.children) child.RePrepare();
  }

  #run<Result>(hook: (data: BehaviorData) => Result, data: BehaviorData): Result | undefined {
    try {
      return hook.call(this, data);
    } catch (error) {
      glog.Error(LogTag.BT, this.GetId(), error);
      return undefined;
    }
  }

  // Values

  /** From its own scope, the tree's or the global one: the nearest that has the key decides, even with an empty value. */
  GetValue<Value>({ tree, blackBoard }: BehaviorData, key: string): Value | undefined {
    const scope = [this.id, tree.id].find((id) => blackBoard.Contains(key, id));
    return blackBoard.GetValue<Value>(key, scope);
  }

  SetTreeScopeValue({ tree, blackBoard }: BehaviorData, key: string, value: unknown): void {
    if (key) blackBoard.SetValue(key, value, tree.id);
  }

  /** Called while the tree is built. */
  SetLocalData(key: string, value: unknown, blackBoard: BlackBoard): this {
    blackBoard.SetValue(key, value, this.id);
    return this;
  }
}

/** A leaf that is asked again until it holds. */
export class Conditional extends Behavior {
  override updateAfterFailure = true;

  constructor() {
    super(0);
  }
}
