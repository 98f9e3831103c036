import { type ChildProcess, fork } from "node:child_process";
import { join } from "node:path";
import type { Answer, Files, Works } from "./assist";
import { Turns } from "./Turns";

/**
 * Does in a process of its own what takes seconds of pure computing, one work after the other. Pictures are drawn
 * meanwhile, and the memory that it takes goes with the process, which ends after the last work.
 */
export class Assistant {
  private readonly turns = new Turns(1);
  private open = 0;
  private process?: ChildProcess;

  ask<K extends keyof Works>(work: K, ...input: Parameters<Works[K]>): Promise<Files> {
    this.open++;
    return this.turns
      .take(() => this.give([work, input]))
      .finally(() => {
        this.open--;
        if (this.open === 0 && this.process?.connected) this.process.disconnect();
      });
  }

  private async give(task: [work: string, input: unknown[]]): Promise<Files> {
    if (!this.process?.connected) this.process = begin();
    const { process } = this;
    process.send(task);
    const answer = await new Promise<Answer>((resolve) => process.once("message", resolve));
    if ("fault" in answer) throw new Error(answer.fault);
    return answer.files;
  }
}

function begin(): ChildProcess {
  const process = fork(join(import.meta.dirname, "assist.ts"), {
    execArgv: ["--import", "tsx"],
    serialization: "advanced",
  });
  // Whoever still waits hears of it.
  return process.once("disconnect", () => process.emit("message", { fault: "The assistant has ended" }));
}
