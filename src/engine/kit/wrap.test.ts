/*
 * Checks line breaking, cutting and markup reading on plain strings, without a font. A simple
 * `measure` stands for real glyph widths, so each expected break can be counted by hand. The cases
 * with whole Chinese words also need `Intl.Segmenter` at run time.
 */
import { describe, expect, it } from "vitest";
import { readMarkup } from "./markup";
import { cutText, wrapText } from "./wrap";

/** Chinese characters are two wide, all others one. */
const measure = (text: string) =>
  [...text].reduce((sum, character) => sum + (character > "\u2e80" ? 2 : 1), 0);

describe("wrapText", () => {
  // Name, text, width, lines. At width 6, "明天再次出发吧" takes three lines with or without whole words,
  // so words stay whole; "明天再次出发" would need three instead of two, so they are split.
  it.each([
    ["fits", "金币 100", 12, ["金币 100"]],
    ["breaks between Chinese characters", "恭喜获得奖励", 8, ["恭喜获得", "奖励"]],
    ["starts no line with closing punctuation", "恭喜获得，奖励", 8, ["恭喜获", "得，奖励"]],
    ["keeps words and numbers whole", "等级12345 power", 8, ["等级", "12345", "power"]],
    ["keeps a dash whole", "啊阿——", 5, ["啊", "阿——"]],
    ["keeps Chinese words whole", "明天再次出发吧", 6, ["明天", "再次", "出发吧"]],
    ["spends no line on that", "明天再次出发", 6, ["明天再", "次出发"]],
    ["keeps a share whole", "进度 12/50", 8, ["进度", "12/50"]],
    ["breaks what no line can hold", "abcdefghij", 4, ["abcd", "efgh", "ij"]],
    ["keeps given line breaks and empty lines", "一\n\n二三四", 4, ["一", "", "二三", "四"]],
    ["drops the blank at a break", "aaa bbb  ccc", 4, ["aaa", "bbb", "ccc"]],
    ["keeps a blank at the start", "  金币三", 6, ["  金币", "三"]],
  ])("%s", (_, text, width, lines) => {
    // The ranges index the original text, so slicing it also shows which blanks were dropped.
    expect(wrapText(text, width, measure).map(([from, to]) => text.slice(from, to))).toEqual(lines);
  });

  it("cuts to what fits", () => {
    // Three characters are 6 wide, a fourth would make 8.
    expect(cutText("恭喜获得奖励", 7, measure)).toBe("恭喜获");
  });
});

describe("readMarkup", () => {
  // Each pair is the end of a run in the plain text, exclusive, and its colour; a run starts where
  // the previous one ends.
  it.each([
    ["plain text", "a < b && [c]", "a < b && [c]", [[12, null]]],
    [
      "colours",
      "泉水[color=#45EB25]3[/color]级",
      "泉水3级",
      [
        [2, null],
        [3, "#45EB25"],
        [4, null],
      ],
    ],
    [
      "colours within colours, left open",
      "[color=#f00]a[color=#0f0]b[/color]c",
      "abc",
      [
        [1, "#f00"],
        [2, "#0f0"],
        [3, "#f00"],
      ],
    ],
    ["a colour that is none", "[color=undefined]a[/color]", "a", [[1, null]]],
    ["spans and hard blanks", '<span style="x">a</span><span>&nbsp;</span>b', "a\u00a0b", [[3, null]]],
  ])("reads %s", (_, text, plain, colours) => {
    const marked = readMarkup(text);
    expect(marked.plain).toBe(plain);
    expect(marked.colours.map(({ end, colour }) => [end, colour])).toEqual(colours);
  });
});
