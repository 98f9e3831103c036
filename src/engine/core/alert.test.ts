import { afterEach, expect, it, vi } from "vitest";
import { alertErrors } from "./alert";

afterEach(() => void vi.unstubAllGlobals());

it("shows and reports the first errors that nobody caught, while switched on", () => {
  const alert = vi.fn();
  const report = vi.fn();
  const page = Object.assign(new EventTarget(), { alert });
  vi.stubGlobal("window", page);
  vi.stubGlobal("SendErrorMsg", report);
  const fail = (error: unknown) => page.dispatchEvent(Object.assign(new Event("error"), { error }));

  alertErrors(true);
  fail(null);
  for (let i = 1; i <= 9; i++) fail(new Error(`number ${i}`));
  expect(alert).toHaveBeenCalledTimes(8);
  expect(alert).toHaveBeenLastCalledWith(expect.stringMatching(/^number 8\n[\s\S]*alert\.test/));
  expect(report.mock.calls).toEqual(alert.mock.calls);

  alertErrors(true);
  fail(new Error("again"));
  alertErrors(false);
  fail(new Error("off"));
  expect(alert).toHaveBeenCalledTimes(9);
});
