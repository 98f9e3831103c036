import { describe, expect, it } from "vitest";
import { RemoveIndex, RemoveItem, Switch } from "./arrays";
import { AttrIDs } from "./attributes";
import { idToWords, wordsToId } from "./id64";
import { GetInRange, HasFlag } from "./numbers";
import { format } from "./text";

describe("arrays", () => {
  it("removes the first match only", () => {
    const list = [1, 2, 3, 2];
    expect(RemoveItem(list, (item) => item === 2)).toBe(true);
    expect(list).toEqual([1, 3, 2]);
    expect(RemoveItem(list, (item) => item === 9)).toBe(false);
  });

  it("removes nothing past the end", () => {
    const list = ["a", "b"];
    expect(RemoveIndex(list, 2)).toBeUndefined();
    expect(RemoveIndex(list, 0)).toBe("a");
    expect(list).toEqual(["b"]);
  });

  it("exchanges two elements", () => {
    const list = ["a", "b", "c"];
    Switch(list, 0, 2);
    expect(list).toEqual(["c", "b", "a"]);
  });
});

it.each([
  ["{0} of {1}", [3, 10], "3 of 10"],
  ["{1}{0}{1}", ["a", "b"], "bab"],
  ["{0} {x} { 0 }", [1.5], "1.5 {x} { 0 }"],
  ["{0}{1}", ["{1}", "$&"], "{1}$&"],
  ["{0}{1}", [0], "0{1}"],
  ["{0}", [false], "false"],
])("fills %j with %j", (text, values, filled) => {
  expect(format(text, ...values)).toBe(filled);
});

it.each([
  [5, 0, true],
  [5, 1, false],
  [5, 32, true],
  [8.9, 3, true],
  [-1, 31, true],
])("%d has flag %d: %s", (value, bit, isSet) => {
  expect(HasFlag(value, bit)).toBe(isSet);
});

it("tests the lower bound first", () => {
  expect([GetInRange(4, 5, 3), GetInRange(6, 5, 3), GetInRange(4, 0, 3)]).toEqual([5, 3, 3]);
});

describe("64-bit ids", () => {
  it.each([
    [0, 1, "0x000000001"],
    [1, 0, "0x100000000"],
    [6699, 60, "0x1a2b0000003c"],
    [0x200000, 1, "0x20000000000001"],
    [-1, -1, "0xffffffffffffffff"],
  ])("words %d and %d are the text %s, and back", (high, low, id) => {
    expect(wordsToId({ high, low })).toBe(id);
    expect(idToWords(id)).toEqual({ high: high >>> 0, low: low >>> 0 });
  });

  it.each([
    ["12345678901", 0x123, 0x45678901],
    ["4294967296", 0, 0],
    ["-5", 0, 4294967291],
    ["0xff", 0, 255],
    ["", 0, 0],
    ["no number", 0, 0],
  ])("reads the text %j", (text, high, low) => {
    expect(idToWords(text)).toEqual({ high, low });
  });
});

it("has the attribute ids 1 to 41 without a gap", () => {
  expect(AttrIDs).toEqual(Array.from({ length: 41 }, (_, index) => index + 1));
});
