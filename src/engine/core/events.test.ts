import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { EventDispatcher, ListenerList } from "./events";

describe("EventDispatcher", () => {
  let bus: EventDispatcher;
  let calls: unknown[][];
  const owner = {};
  const note = (...args: unknown[]) => void calls.push(args);
  const noteToo = (...args: unknown[]) => void calls.push(["too", ...args]);

  beforeEach(() => {
    bus = new EventDispatcher();
    calls = [];
  });
  afterEach(() => void vi.restoreAllMocks());

  it.each([
    { data: undefined, given: [undefined] },
    { data: null, given: [null] },
    { data: 5, given: [5] },
    { data: [1, 2], given: [1, 2] },
    { data: [[1, 2]], given: [[1, 2]] },
    { data: [], given: [] },
  ])("hands $data on as $given, after the fixed arguments", ({ data, given }) => {
    bus.on("x", owner, note, ["a", "b"]);
    bus.event("x", data);
    expect(calls).toEqual([["a", "b", ...given]]);
  });

  it("calls in order of registration; who registers again moves to the end", () => {
    bus.on("x", owner, note, [1]);
    bus.on("x", null, noteToo);
    bus.on("x", owner, note, [2]);
    bus.event("x", "v");
    expect(calls).toEqual([
      ["too", "v"],
      [2, "v"],
    ]);
  });

  it("may be changed from inside: added ones wait, removed ones are skipped, its own type is not nested", () => {
    bus.on("x", null, () => {
      note("first");
      bus.off("x", owner, noteToo);
      bus.on("x", owner, note);
      bus.event("x", "nested");
    });
    bus.on("x", owner, noteToo);
    bus.on("x", null, () => note("last"));
    bus.event("x");
    expect(calls).toEqual([["first"], ["last"]]);
    calls = [];
    bus.event("x");
    expect(calls).toEqual([["first"], ["last"]]);
    expect(bus.hasListener("x")).toBe(true);
  });

  it("ends a dispatch at a failing listener, writes the stack, and starts anew next time", () => {
    const written = vi.spyOn(console, "error").mockImplementation(() => {});
    let fails = true;
    bus.once("x", null, () => {
      note("once");
      if (fails) throw new Error("broken");
    });
    bus.on("x", owner, noteToo);
    bus.event("x");
    expect(calls).toEqual([["once"]]);
    expect(written).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/broken[\s\S]*events\.test/));
    fails = false;
    bus.event("x");
    bus.event("x");
    expect(calls).toEqual([["once"], ["once"], ["too", undefined], ["too", undefined]]);
  });

  it("removes by function, by owner, by type and altogether", () => {
    const other = {};
    const fill = () => {
      for (const type of ["x", "y"]) {
        bus.on(type, owner, note);
        bus.on(type, owner, noteToo);
        bus.on(type, other, note);
      }
    };
    const count = (remove: () => void) => {
      fill();
      remove();
      calls = [];
      bus.event("x");
      const x = calls.length;
      bus.event("y");
      return [x, calls.length - x];
    };
    expect(count(() => bus.off("x", owner, note))).toEqual([2, 3]);
    expect(count(() => bus.off("x", owner))).toEqual([1, 3]);
    expect(count(() => bus.offOwner(owner))).toEqual([1, 1]);
    expect(count(() => bus.offAll("x"))).toEqual([0, 3]);
    expect(count(() => bus.offAll())).toEqual([0, 0]);
    expect(bus.hasListener("x")).toBe(false);
  });

  it("lets somebody hold a type's listeners back and give them back", () => {
    const nobody = new EventDispatcher();
    nobody.shareListeners(new EventDispatcher());
    nobody.AddDelegate("x", new ListenerList());
    expect(nobody.GetDelegate("x")).toBeUndefined();

    bus.on("x", owner, note, [1]);
    bus.once("x", owner, noteToo);
    const held = new ListenerList();
    bus.GetDelegate("x")?.Copy(held);
    bus.offAll("x");
    bus.on("x", null, () => {
      note("guide");
      held.dispatch(["tap"]);
      bus.AddDelegate("x", held);
    });
    bus.event("x");
    expect(calls).toEqual([["guide"], [1, "tap"], ["too", "tap"]]);
    calls = [];
    bus.event("x", "again");
    expect(calls).toEqual([[1, "again"]]);
  });

  it("can share its listeners with another dispatcher", () => {
    const twin = new EventDispatcher();
    twin.shareListeners(bus);
    bus.on("x", owner, note);
    twin.event("x", 1);
    twin.offAll();
    bus.event("x", 2);
    expect(calls).toEqual([[1]]);
  });
});
