import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, glog, RedDotEvent } from "../../base";
import { FrameLoop } from "../../engine";
import { addFeature } from "../feature";
import { RedDotHand } from "./RedDotHand";
import { RedDotMgr } from "./RedDotMgr";
import { redDotNode } from "./redDotNode";

const dots = RedDotMgr.Ins;
/** What each node counts when it is checked; in the order of the checks. */
const counts: Record<string, unknown> = {};
const checked: string[] = [];
let told = 0;
/** Handlers in the order in which they were made. */
const made: string[] = [];

const node = (name: string, parent: redDotNode) =>
  new redDotNode(name, parent, () => {
    checked.push(name);
    return counts[name] as number;
  });

beforeAll(() => {
  CfgMgr.Ins.SetTables({ bottomTabConfig: [], mainlineconfig: {} } as never);
  const handler = (name: string) => ({
    [name]: class extends RedDotHand {
      override Init = () => void made.push(name);
    },
  });
  addFeature({
    redDots: { ...handler("Reddot_New"), ...handler("Reddot_BagTab"), ...handler("Reddot_Shop") },
  });
  dots.OnInit();
  const mail = node("mail", dots.root);
  for (const name of ["gifts", "letters"]) node(name, mail);
  EventSystem.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, counts, () => told++);
});
beforeEach(() => {
  Object.assign(counts, { mail: 0, gifts: 0, letters: 7 });
  checked.length = 0;
  told = 0;
});
afterEach(() => {
  dots.Clear();
  vi.restoreAllMocks();
});

const frames = (count: number) => {
  for (let frame = 0; frame < count; frame++) FrameLoop.step(16);
};

it("makes the badges that the order names, then all others", () => {
  expect(made).toEqual(["Reddot_Shop", "Reddot_BagTab", "Reddot_New"]);
});

it("checks a node and all below it once, and tells the views in the fifth frame", () => {
  dots.CheckRedDot("mail");
  frames(1);
  expect(checked).toEqual([]);

  dots.StartCheck();
  dots.CheckRedDot("mail");
  dots.CheckRedDot("letters");
  frames(4);
  expect([checked, told]).toEqual([["letters", "gifts", "mail"], 0]);
  frames(1);
  expect(told).toBe(1);
  frames(10);
  expect(told).toBe(1);
  expect(["root", "mail", "letters", "gifts", "nobody"].map((name) => dots.GetRedDotNum(name))).toEqual([
    1, 1, 7, 0, 0,
  ]);
});

it("keeps the last count of a rule that has none or fails, and logs that once", () => {
  const error = vi.spyOn(glog, "Error").mockReturnValue();
  dots.StartCheck();
  for (const count of [3, -1, "many", undefined, -2]) {
    counts.letters = count;
    dots.CheckRedDot("letters");
    frames(1);
  }
  expect([dots.GetRedDotNum("letters"), dots.GetRedDotNum("mail")]).toEqual([-2, 0]);
  expect(error).toHaveBeenCalledOnce();
});
