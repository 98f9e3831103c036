import { expect, it } from "vitest";
import { colors, textColors } from "./palette";

/** How bright a colour looks, from 0 to 1. */
function brightness(color: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const part = Number.parseInt(color.slice(at, at + 2), 16) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(one: string, other: string): number {
  const [dark, light] = [one, other].map(brightness).sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

it.each(["strong", "body", "quiet", "good", "bad"] as const)(
  "small texts in the tone %s can be read",
  (tone) => {
    expect(contrast(textColors[tone], colors.paper)).toBeGreaterThan(4.5);
    expect(contrast(textColors[tone], colors.hollow)).toBeGreaterThan(3.5);
  },
);
