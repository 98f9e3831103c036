import { AppInfo, glog, LogTag } from "../../../base";
import type { Behavior } from "./Behavior";

/** A place in a tree. */
export class BTNode {
  readonly children: Behavior[] = [];
  /** What the log calls it. */
  kind = "Default";
  #parent: BTNode | null = null;

  constructor(private readonly maxChildren = Number.POSITIVE_INFINITY) {}

  GetId(): string {
    return this.kind;
  }

  /** Gives this node, so that a tree can be written in one go. */
  AddChild(node: Behavior): this {
    if (this.children.length >= this.maxChildren && AppInfo.IsEditor())
      glog.Error(LogTag.BT, "子节点数量超过限制", this.maxChildren);
    this.children.push(node);
    node.SetParent(this);
    return this;
  }

  RemoveChild(node: Behavior): void {
    const index = this.GetChildIndex(node);
    if (index >= 0) this.children.splice(index, 1);
  }

  /** Moves it by so many places, at most to an end of the list. */
  MoveChild(node: Behavior, offset: number): void {
    const index = this.GetChildIndex(node);
    if (index < 0) return;
    this.children.splice(index, 1);
    this.children.splice(Math.max(0, index + offset), 0, node);
  }

  /** -1: no child of this node. */
  GetChildIndex(node: Behavior): number {
    return this.children.indexOf(node);
  }

  GetChild(index: number): Behavior | undefined {
    return this.children[index];
  }

  GetChildCount(): number {
    return this.children.length;
  }

  IsValidIndex(index: number): boolean {
    return index in this.children;
  }

  GetParent(): BTNode | null {
    return this.#parent;
  }

  SetParent(parent: BTNode | null): void {
    this.#parent = parent;
  }
}
