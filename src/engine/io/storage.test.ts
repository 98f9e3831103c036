/*
 * Checks how storage behaves when localStorage is missing, forbidden or full. Tests that need a
 * window stub it before the first storage call, and the module is loaded afresh for each test,
 * because it keeps the store it opened first.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
beforeEach(() => void vi.resetModules());
afterEach(() => {
  warn.mockClear();
  vi.unstubAllGlobals();
});

it("keeps texts by key", async () => {
  const { storage } = await import("./storage");
  storage.setItem("a", "1");
  expect([storage.getItem("a"), storage.getItem("b")]).toEqual(["1", null]);
  storage.removeItem("a");
  expect(storage.getItem("a")).toBeNull();
});

it("logs a refused write and keeps what was there", async () => {
  const full = () => {
    throw new Error("full");
  };
  // Reading works, so the trial read at opening passes and this store is kept; only the write
  // throws.
  vi.stubGlobal("window", { localStorage: { getItem: () => "old", setItem: full } });
  const { storage } = await import("./storage");
  storage.setItem("a", "new");
  expect(storage.getItem("a")).toBe("old");
  expect(warn).toHaveBeenCalledOnce();
});

const forbidden = () => {
  throw new Error("forbidden");
};

it.each([
  ["has no storage", {}],
  ["may store nothing", Object.defineProperty({}, "localStorage", { get: forbidden })],
  ["may not read", { localStorage: { getItem: forbidden, setItem: forbidden } }],
])("keeps texts for this run where the page %s", async (_, window) => {
  vi.stubGlobal("window", window);
  const { storage } = await import("./storage");
  storage.setItem("a", "1");
  expect(storage.getItem("a")).toBe("1");
  // The one warning comes from opening; the write then goes to memory and logs nothing.
  expect(warn).toHaveBeenCalledOnce();
});
