import { beforeEach, expect, it, vi } from "vitest";
import { Behavior, BehaviorResult, BehaviorState, Conditional } from "./Behavior";
import { BehaviorTree } from "./BehaviorTree";
import { BlackBoard } from "./BlackBoard";
import { BtSequenceNode, PrioritySelectorPermanent } from "./composites";

const { Failure, Success, Running } = BehaviorResult;

let told: string[] = [];
beforeEach(() => {
  told = [];
});

/** Tells its hooks, and gives these results one after the other; the last one again and again. */
function leaf(name: string, results: readonly (BehaviorResult | Error)[], Kind = Behavior): Behavior {
  const left = [...results];
  const node = new Kind();
  const tell = (hook: string) => () => void told.push(`${name} ${hook}`);
  return Object.assign(node, {
    OnInit: tell("init"),
    OnEnter: tell("enter"),
    OnExit: tell("exit"),
    OnUpdate() {
      told.push(name);
      const result = left.length > 1 ? left.shift()! : left[0];
      if (result instanceof Error) throw result;
      return result;
    },
  });
}

const tree = (root: Behavior) => new BehaviorTree(root, new BlackBoard());
const ticks = (root: Behavior, count: number) => {
  const ticked = tree(root);
  return Array.from({ length: count }, () => ticked.DoUpdate());
};

it("passes through a whole life in one tick, if nothing keeps it", () => {
  const node = leaf("a", [Success]);
  expect([ticks(node, 1), node.curState()]).toEqual([[Success], BehaviorState.Finished]);
  expect(told).toEqual(["a init", "a enter", "a", "a exit"]);
});

it("asks a condition again after a failure, anything else not", () => {
  expect(ticks(leaf("condition", [Failure, Success], Conditional), 2)).toEqual([Failure, Success]);
  const other = leaf("other", [Failure]);
  expect([ticks(other, 1), other.curState()]).toEqual([[Failure], BehaviorState.Finished]);
});

it("runs a sequence on within a tick, and stays where it has to wait", () => {
  const steps = [leaf("a", [Success]), leaf("b", [Running, Running, Success]), leaf("c", [Success])];
  const sequence = steps.reduce((all, step) => all.AddChild(step), new BtSequenceNode());
  expect(ticks(sequence, 3)).toEqual([Running, Running, Success]);
  expect(told.filter((line) => line.length === 1)).toEqual(["a", "b", "b", "b", "c"]);
});

it("runs all parts side by side, and ends a tick after the last", () => {
  const all = new PrioritySelectorPermanent();
  all.AddChild(leaf("a", [Success])).AddChild(leaf("b", [Running, Running, Success]));
  expect(ticks(all, 4)).toEqual([Running, Running, Running, Success]);
});

it("lets a step that breaks end its sequence, with all that it had begun taken back", () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  const sequence = new BtSequenceNode();
  sequence.AddChild(leaf("a", [Running, new Error("broken")], Conditional)).AddChild(leaf("b", [Success]));
  expect([ticks(sequence, 2), sequence.curState()]).toEqual([[Running, Failure], BehaviorState.Finished]);
  expect(told).toEqual(["a init", "a enter", "a", "a", "a exit"]);
  expect(said).toHaveBeenCalledWith("Bt", "Default", expect.any(Error));
  said.mockRestore();
});

it("calls off what runs, and begins again from the first step", () => {
  const sequence = new BtSequenceNode().AddChild(leaf("a", [Success])).AddChild(leaf("b", [Running]));
  const ticked = tree(sequence);
  ticked.DoUpdate();
  told = [];
  ticked.Abort();
  ticked.Abort();
  expect([told, ticked.curState()]).toEqual([["b exit"], BehaviorState.Ready]);
  ticked.DoUpdate();
  expect(told).toEqual(["b exit", "a exit", "b enter", "b"]);
});

it("finds a value in the nearest scope that has it, even an empty one", () => {
  const blackBoard = new BlackBoard();
  const node = new Behavior();
  const data = { tree: new BehaviorTree(node, blackBoard), blackBoard };
  const value = () => node.GetValue(data, "key");
  blackBoard.SetValue("key", "for all");
  expect(value()).toBe("for all");
  node.SetTreeScopeValue(data, "key", "the tree's");
  expect(value()).toBe("the tree's");
  node.SetLocalData("key", 0, blackBoard);
  expect(value()).toBeUndefined();
});

it("moves a child past others, at most to an end", () => {
  const parent = new Behavior();
  const [a, b, c, d] = ["a", "b", "c", "d"].map((name) => Object.assign(new Behavior(), { kind: name }));
  for (const child of [a, b, c, d]) parent.AddChild(child);
  const order = (change: () => void) => {
    change();
    return parent.children.map(({ kind }) => kind).join("");
  };
  expect(order(() => parent.MoveChild(b, 10))).toBe("acdb");
  expect(order(() => parent.MoveChild(b, -2))).toBe("abcd");
  expect(order(() => parent.MoveChild(c, -10))).toBe("cabd");
  expect(order(() => parent.RemoveChild(c))).toBe("abd");
});
