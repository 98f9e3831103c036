import { Behavior, type BehaviorData, BehaviorResult, BehaviorState } from "./Behavior";

/** Runs all its children side by side. It has ended when a tick finds none that still runs. */
export class PrioritySelectorPermanent extends Behavior {
  override OnUpdate(data: BehaviorData): BehaviorResult {
    let isRunning = false;
    for (const child of this.children) {
      if (child.curState() === BehaviorState.Finished) continue;
      child.DoUpdate(data);
      isRunning = true;
    }
    return isRunning ? BehaviorResult.Running : BehaviorResult.Success;
  }
}

/** Runs one child after the other, as many in a tick as succeed at once. */
export class BtSequenceNode extends Behavior {
  #index = 0;

  override OnEnter(): void {
    this.#index = 0;
  }

  override OnUpdate(data: BehaviorData): BehaviorResult {
    for (; this.IsValidIndex(this.#index); this.#index++) {
      const result = this.children[this.#index].DoUpdate(data);
      if (result !== BehaviorResult.Success) return result;
    }
    return BehaviorResult.Success;
  }
}
