import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { httpRequest } from "../io/http";
import { Callback } from "./callback";
import { forwardConsoleErrors, guard } from "./guard";
import { Pool } from "./pool";

const page = globalThis as { SendErrorMsg?: (text: string) => void };
const written = vi.spyOn(console, "error").mockImplementation(() => {});
forwardConsoleErrors();

let reports: string[];
beforeEach(() => {
  written.mockClear();
  reports = [];
  page.SendErrorMsg = (text) => void reports.push(text);
});
afterEach(() => {
  delete page.SendErrorMsg;
  vi.unstubAllGlobals();
});

describe("console errors", () => {
  it.each([
    { values: ["a", undefined, 3], text: "a\n\n3" },
    { values: [], text: "" },
    { values: [null, true], text: "\ntrue" },
  ])("are written and reported as $text", ({ values, text }) => {
    console.error(...values);
    expect(written).toHaveBeenCalledExactlyOnceWith(...values);
    expect(reports).toEqual([text]);
  });

  it("are only written until reports can be sent", () => {
    delete page.SendErrorMsg;
    console.error("early");
    expect(written).toHaveBeenCalledOnce();
  });

  it("of a report, at once or when its request fails, are no further reports", async () => {
    vi.stubGlobal("fetch", () => Promise.reject(new Error("offline")));
    let answered = () => {};
    const answer = new Promise<void>((resolve) => {
      answered = resolve;
    });
    page.SendErrorMsg = (text) => {
      reports.push(text);
      console.error("while sending");
      httpRequest("report", {}, vi.fn(), (reason) => {
        console.error("not sent", reason);
        answered();
      });
      throw new Error("broken report");
    };
    console.error("first");
    await answer;
    console.error("second");
    await Promise.resolve();
    expect(reports).toEqual(["first", "second"]);
    expect(written).toHaveBeenCalledWith("not sent", "Error: offline");
  });

  it("tell of failures in game code, which yield nothing", () => {
    const fail = () => {
      throw new RangeError("too far");
    };
    expect(guard(null, fail)).toBeUndefined();
    expect(reports[0]).toMatch(/RangeError: too far[\s\S]*guard\.test/);
  });
});

describe("Callback", () => {
  const join = (...values: unknown[]) => values.join();

  it.each([
    { args: null, data: undefined, result: "" },
    { args: ["a"], data: null, result: "a" },
    { args: null, data: 5, result: "5" },
    { args: null, data: [1, 2], result: "1,2" },
    { args: ["a", "b"], data: [1, 2], result: "a,b,1,2" },
    { args: ["a"], data: 0, result: "a,0" },
  ])("with fixed $args and $data gives $result", ({ args, data, result }) => {
    expect(Callback.make(null, join, args).runWith(data)).toBe(result);
  });

  it("that runs once is used again, unless its call failed or gave it away already", () => {
    Pool.empty("Callback");
    const pooled = () => Pool.list("Callback").length;
    const fails = () => {
      throw new Error("broken");
    };
    Callback.make(null, fails, null, true).run();
    expect(pooled()).toBe(0);

    const callback = Callback.make(null, join, null, true);
    const { id } = callback;
    callback.run();
    expect(callback.id).not.toBe(id);
    callback.recover();
    expect(pooled()).toBe(1);

    const again: Callback = Callback.make(
      null,
      () => {
        again.recover();
        Callback.make(null, join, ["next"]);
      },
      null,
      true,
    );
    expect(again).toBe(callback);
    again.run();
    expect(again.run()).toBe("next");
    expect(new Callback().run()).toBeUndefined();
  });
});
