import { afterEach, expect, it, vi } from "vitest";
import { fontListeners, offerFont } from "./font";

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it("brings a font that texts wait for at the next try, and tells them", async () => {
  vi.useFakeTimers();
  const faces: Face[] = [];
  class Face {
    readonly load = vi.fn();
    come!: () => void;
    fail!: (reason: Error) => void;
    readonly loaded = new Promise<void>((come, fail) => Object.assign(this, { come, fail }));
    constructor() {
      faces.push(this);
    }
  }
  const fonts = new Set<Face>();
  vi.stubGlobal("FontFace", Face);
  vi.stubGlobal("document", { fonts });
  const told = vi.fn();
  fontListeners.add(told);

  offerFont("names.ttf");
  expect(faces[0].load).not.toHaveBeenCalled();
  faces[0].fail(new Error("no network"));
  await vi.advanceTimersByTimeAsync(10_000);
  expect([...fonts]).toEqual([faces[1]]);
  expect(faces[1].load).toHaveBeenCalledOnce();
  faces[1].come();
  await vi.advanceTimersByTimeAsync(0);
  expect(told).toHaveBeenCalledOnce();
  fontListeners.delete(told);
});
