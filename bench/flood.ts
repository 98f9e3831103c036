import { spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { root } from "../tools/project";

/** How long honest players wait for an answer, in milliseconds. */
export interface Waits {
  answers: number;
  /** 99 of 100 answers come sooner. */
  usual: number;
  worst: number;
}

interface Crowd {
  honest?: number;
  busy?: number;
  seconds: number;
}

/** Lets players come. `waits` is there when their time is over. */
async function invite(address: string, name: string, { honest = 0, busy = 0, seconds }: Crowd) {
  const numbers = [honest, busy, seconds].map(String);
  const crowd = spawn(process.execPath, ["--import", "tsx", "bench/crowd.ts", address, name, ...numbers], {
    cwd: root,
    stdio: ["ignore", "pipe", "inherit"],
  });
  const lines = createInterface(crowd.stdout)[Symbol.asyncIterator]();
  const next = async (): Promise<string> => {
    const { value, done } = await lines.next();
    if (done) throw new Error("The players have left.");
    return value;
  };
  await next();
  return { waits: next().then((line): Waits => JSON.parse(line)), end: () => crowd.kill() };
}

/** 2,000 players who do what players do. */
export async function measureCrowd(address: string): Promise<Waits> {
  return (await invite(address, "crowd", { honest: 2000, seconds: 20 })).waits;
}

/** Some players beside 200 lines that send without a pause. */
export async function measureFlood(address: string): Promise<Waits> {
  const flood = await invite(address, "flood", { busy: 200, seconds: 60 });
  flood.waits.catch(() => {});
  const { waits } = await invite(address, "neighbour", { honest: 50, seconds: 10 });
  return waits.finally(flood.end);
}
