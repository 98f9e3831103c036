/*
 * Shows that a question whose dialog packages are not loaded is put by the page with its text,
 * button label and handler, and that withdrawing it calls the function which showMessage returned,
 * just once.
 */
import { expect, it, vi } from "vitest";
import { CheckBoxData, CLanguage } from "../base";
import * as engine from "../engine";
import { LineQuestion } from "./LineQuestion";

it("is asked by the page while the dialog has no files, and goes with its reason", () => {
  vi.spyOn(CLanguage, "GetText").mockReturnValue("yes");
  const hide = vi.fn();
  const show = vi.spyOn(engine, "showMessage").mockReturnValue(hide);
  const okFun = () => {};
  const question = new LineQuestion();
  question.Ask(new CheckBoxData({ desc: "again?", okFun }));
  expect([show.mock.calls, hide.mock.calls.length]).toEqual([[["again?", "yes", okFun]], 0]);
  question.Withdraw();
  expect(hide).toHaveBeenCalledOnce();
});
