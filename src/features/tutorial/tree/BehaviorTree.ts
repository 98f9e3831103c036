import { GetUniqueId } from "../../../engine";
import type { Behavior, BehaviorData, BehaviorResult, BehaviorState } from "./Behavior";
import type { BlackBoard } from "./BlackBoard";

/** A root with what its nodes know. Its owner ticks it. */
export class BehaviorTree {
  readonly id = GetUniqueId();
  readonly #data: BehaviorData;

  constructor(
    private readonly root: Behavior,
    blackBoard: BlackBoard,
  ) {
    this.#data = { tree: this, blackBoard };
  }

  DoUpdate(): BehaviorResult {
    return this.root.DoUpdate(this.#data);
  }

  /** All of it, or the part below a node. */
  Abort(node = this.root): void {
    node.Abort(this.#data);
  }

  curState(): BehaviorState {
    return this.root.curState();
  }

  GetRoot(): Behavior {
    return this.root;
  }

  GetBlackBoard(): BlackBoard {
    return this.#data.blackBoard;
  }
}
