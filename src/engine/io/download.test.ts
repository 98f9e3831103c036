import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { downloads } from "./download";

beforeEach(() => {
  vi.useFakeTimers();
  downloads.retries = 0;
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  downloads.retries = 1;
});

/** A server that sends a byte after each of these pauses, in seconds, and ends with the last. */
function serve(...pauses: number[]): void {
  vi.stubGlobal("fetch", async (_url: string, { signal }: RequestInit) => {
    const body = new ReadableStream({
      async start(line) {
        signal!.addEventListener("abort", () => line.error(signal!.reason));
        for (const pause of pauses) {
          await new Promise((resolve) => setTimeout(resolve, pause * 1000));
          if (signal!.aborted) return;
          line.enqueue(Uint8Array.of(pause));
        }
        line.close();
      },
    });
    return new Response(body);
  });
}

it.each([
  ["waits for a slow line", [9, 9, 9], [9, 9, 9]],
  ["gives up a line that has fallen silent", [1, 11], "Error: nothing came"],
])("%s", async (_, pauses, end) => {
  serve(...pauses);
  const result = downloads.add("file", () => 0).then((bytes) => [...bytes], String);
  await vi.advanceTimersByTimeAsync(40_000);
  expect(await result).toEqual(end);
});

it("does not wait for ever for what the page has asked for", async () => {
  const line = new AbortController();
  const reply = new Promise<Response>((_, fail) => {
    line.signal.addEventListener("abort", () => fail(line.signal.reason));
  });
  vi.stubGlobal("earlyFiles", new Map([["early", { reply, line }]]));
  serve(1);
  const ask = () => downloads.add("early", () => 0).then((bytes) => [...bytes], String);
  const answers = [ask()];
  await vi.advanceTimersByTimeAsync(11_000);
  answers.push(ask());
  await vi.advanceTimersByTimeAsync(1000);
  expect(await Promise.all(answers)).toEqual(["Error: nothing came", [1]]);
});
