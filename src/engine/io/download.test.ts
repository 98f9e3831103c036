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
