import { afterEach, expect, it, vi } from "vitest";
import { httpRequest } from "./http";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it.each([
  { name: "a reply", reply: async () => new Response("text"), ends: ["complete", "text"] },
  {
    name: "a refusal",
    reply: async () => new Response("", { status: 500 }),
    ends: ["error", expect.stringContaining("500")],
  },
  {
    name: "no reply",
    reply: () => Promise.reject(new TypeError("offline")),
    ends: ["error", "TypeError: offline"],
  },
])("$name ends a request once, later, even when its answer fails", async ({ reply, ends }) => {
  const fetch = vi.fn(reply);
  vi.stubGlobal("fetch", fetch);
  const ended: unknown[][] = [];
  const end = (name: string) => (value: string) => {
    ended.push([name, value]);
    throw new Error("broken answer");
  };
  httpRequest("there", { method: "post", data: "d", headers: { a: "b" } }, end("complete"), end("error"));
  expect(ended).toEqual([]);
  await new Promise((resolve) => setImmediate(resolve));
  expect(ended).toEqual([ends]);
  const sent = { method: "POST", body: "d", headers: { a: "b" }, signal: expect.any(AbortSignal) };
  expect(fetch).toHaveBeenCalledExactlyOnceWith("there", sent);
});

it("ends in an error when no answer comes within the limit", async () => {
  const silent = (_url: string, { signal }: RequestInit) =>
    new Promise((_, reject) => signal!.addEventListener("abort", () => reject(signal!.reason)));
  vi.stubGlobal("fetch", silent);
  const failure = new Promise((error) => httpRequest("there", { limit: 10 }, () => {}, error));
  expect(await failure).toContain("no answer");
});
