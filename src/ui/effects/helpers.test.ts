import { beforeAll, describe, expect, it, vi } from "vitest";
import { ColorFilter, Node2D, page, startHeadless, UiComponent, UiText } from "../../engine";
import { frames, startUi } from "../fixture";
import { UIMgr } from "../manager/UIMgr";
import { Adaptive, AdaptiveType } from "./Adaptive";
import { AnimHelper } from "./AnimHelper";
import { SpriteFilter } from "./SpriteFilter";
import { TextHelp } from "./TextHelp";

beforeAll(startUi);

describe("Adaptive", () => {
  it.each([
    { client: [1080, 1920], type: AdaptiveType.Height, size: [750.4, 1334], shift: -0.2, top: 0 },
    { client: [1536, 2048], type: AdaptiveType.Height, size: [1000.5, 1334], shift: -125.3, top: 0 },
    { client: [1080, 2160], type: AdaptiveType.Width, size: [750, 1500], shift: 0, top: 0 },
    { client: [1080, 2340], type: AdaptiveType.Width, size: [750, 1625], shift: 0, top: 73.1 },
  ])("knows a screen of $client", ({ client: [width, height], type, size, shift, top }) => {
    startHeadless(width, height);
    expect(Adaptive.adaptiveType()).toBe(type);
    expect(Adaptive.GetRealWidth()).toBeCloseTo(size[0], 1);
    expect(Adaptive.GetRealHight()).toBeCloseTo(size[1], 1);
    expect(Adaptive.GetLowRatioOff()).toBeCloseTo(shift, 1);
    expect(Adaptive.GetAdaptOff()).toBeCloseTo(top, 1);
    const host = vi.spyOn(page, "miniGameHost", "get").mockReturnValue(true);
    expect(Adaptive.GetAdaptOff(true)).toBeCloseTo(top + 80, 1);
    host.mockRestore();
  });

  it("centres the UI on wide screens, and follows each turn of the screen", () => {
    const left = (width: number, height: number) => {
      startHeadless(width, height);
      return UIMgr.Instance.root.x;
    };
    expect([left(1536, 2048), left(1080, 2340), left(1536, 2048)]).toEqual([125, 0, 125]);
  });
});

describe("TextHelp", () => {
  it.each([
    ["no span", "no span"],
    ['<span style="color:#f00">三颗</span><span>豆</span>', "三颗豆"],
    ["a</span>b", "ab"],
    ["1 < 2 <b>", "1 < 2 <b>"],
  ])("takes the spans out of %s", (text, plain) => {
    expect(TextHelp.RidStyle(text)).toBe(plain);
  });

  it("colours a text, but not in a field for what players type", () => {
    const field = new UiText();
    TextHelp.SetRichTextTotal(field, TextHelp.GetRichTextStr("豆", "#ff0000"), 8);
    expect(field).toMatchObject({ leading: 8, align: "left", vAlign: "top", textWidth: field.fontSize });
    field.rich = false;
    expect(field.textWidth).toBe(field.text.length * field.fontSize);
  });
});

describe("AnimHelper", () => {
  it("counts in whole numbers; a new count takes the place of the present one", async () => {
    const field = new UiText();
    const [first, second] = [vi.fn(), vi.fn()];
    AnimHelper.PlayNum(field, 0, 1000, 0.16, first);
    await frames(5);
    expect(field.text).toBe("500");
    AnimHelper.PlayNum(field, 10, 20, 0.1, second);
    await frames(10);
    expect([field.text, first.mock.calls.length, second.mock.calls.length]).toEqual(["20", 0, 1]);
  });

  it("moves on over an object that is gone", async () => {
    const error = vi.spyOn(console, "error");
    const node = new UiComponent();
    const done = vi.fn();
    AnimHelper.PlayScaleAnime(node, 0, 1, 0, 0.1, undefined, done);
    AnimHelper.PlayPos2Anime(node, { x: 0, y: 0 }, { x: 9, y: 9 }, 0, 0.1, undefined, done);
    AnimHelper.PlayVectorAnime(node, 0, 50, 0, 0.1, undefined, done);
    AnimHelper.PlayAlphaAnim(node, 1, 0, 0, 0.1);
    await frames(2);
    node.dispose();
    await frames(10);
    expect(done).toHaveBeenCalledTimes(3);
    expect(error).not.toHaveBeenCalled();
  });
});

it("SpriteFilter changes one filter of a node, whatever it is asked for", () => {
  const node = new Node2D();
  SpriteFilter.SetColorFilter(node, "#ff0000");
  SpriteFilter.SetColor(node, 10, 20, 30, 40);
  SpriteFilter.SetBrightness(node, -50);
  expect(node.filters).toHaveLength(1);
  expect(node.filters![0]).toMatchObject({ tint: "#ff0000", brightness: -50, contrast: 20, hue: 40 });
  SpriteFilter.RemoveFiolters(node);
  expect(node.filters).toBeNull();
  expect(SpriteFilter.GetFilter(node)).toBeInstanceOf(ColorFilter);
  expect(SpriteFilter.GetFilter(null)).toBeUndefined();
});
