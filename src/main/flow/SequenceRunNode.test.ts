import { expect, it, vi } from "vitest";
import { ResultCode } from "../../base";
import { engineTimer, FrameLoop } from "../../engine";
import { SequenceNode } from "./SequenceNode";
import { runFlow, step } from "./SequenceRunNode";

class Step extends SequenceNode<ResultCode> {
  static log: unknown[] = [];
  override Execute(): void {
    this.resultCode = this.data;
  }
  override ExeProgess(...values: number[]): void {
    Step.log.push(values);
  }
  override Fail(): void {
    Step.log.push("fail");
  }
}

class Broken extends Step {
  override Execute(): void {
    throw new Error("broken step");
  }
}

const { Succeed, Fail } = ResultCode;

it.each([
  { steps: [], log: [], code: Succeed, frames: 1 },
  {
    steps: [Succeed, Succeed, Succeed],
    log: [
      [1 / 3, 1, 3],
      [2 / 3, 2, 3],
      [1, 3, 3],
    ],
    code: Succeed,
    frames: 4,
  },
  { steps: [Succeed, Fail, Succeed], log: [[1 / 3, 1, 3], [2 / 3, 2, 3], "fail"], code: Fail, frames: 3 },
])("runs $steps and ends with $code after $frames frames", ({ steps, log, code, frames }) => {
  Step.log = [];
  const nodes = steps.map((result) => step(Step, result));
  const finished = vi.fn();
  runFlow(nodes, finished);
  for (let frame = 1; frame < frames; frame++) FrameLoop.step(16);
  expect(finished).not.toHaveBeenCalled();
  FrameLoop.step(16);
  expect(finished.mock.calls).toEqual([[code]]);
  expect(Step.log).toEqual(log);
  expect(nodes.every((node) => node.resultCode === ResultCode.Default)).toBe(true);
  expect(engineTimer.count).toBe(0);
});

it("ends with a failure when a step breaks, and reports it once", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const finished = vi.fn();
  runFlow([step(Broken, Succeed)], finished);
  for (let frame = 0; frame < 3; frame++) FrameLoop.step(16);
  expect(finished.mock.calls).toEqual([[Fail]]);
  expect(error).toHaveBeenCalledOnce();
});
