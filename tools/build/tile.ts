import type { Art } from "../../src/shared/layout/elements";
import type { Place } from "../../src/shared/layout/format";

/** The gallery shows by it how a tile looks, so nobody draws it. */
export const sampleTile = "not_drawn_yet";

/** Stands for a picture that nobody has drawn yet: a plain tile with its name. */
export function plainTile(name: string, { width = 120, height = 120 }: Place = {}): Art {
  const lines = name.match(/.{1,12}(_|$)|.{1,12}/g) ?? [name];
  const size = Math.min(24, width / 8, height / (lines.length + 1));
  const texts = lines.map((line, index) => {
    const y = height / 2 + (index - (lines.length - 1) / 2) * size * 1.1;
    return `<text x="${width / 2}" y="${y}" dominant-baseline="central" text-anchor="middle">${line}</text>`;
  });
  const ground = `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" fill="#d9b8e0" stroke="#8a5a96" stroke-width="2"/>`;
  return { width, height, svg: `${ground}<g font-size="${size}" fill="#45233f">${texts.join("")}</g>` };
}
