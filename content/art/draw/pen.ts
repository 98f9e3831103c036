import type { Art } from "#layout";
import { glow, ink, line, type Tones, tones } from "../palette";

/** Joins parts and leaves out what a condition switched off. */
export const all = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join("");

/** A picture from its parts. */
export const picture = (width: number, height: number, ...parts: (string | false | undefined)[]): Art => ({
  width,
  height,
  svg: all(...parts),
});

/** One of the things that are drawn into a square of 100, as a picture of its own. */
export const thing = (content: string, size = 100): Art => picture(size, size, at(0, 0, content, size / 100));

/** A picture whose edges keep their size when it is stretched: top, right, bottom, left. */
export const sliced = (art: Art, ...borders: NonNullable<Art["borders"]>): Art => ({ ...art, borders });

/** Pictures "prefix0", "prefix1" ... of a family. */
export const numbered = <T>(
  prefix: string,
  list: readonly T[],
  draw: (entry: T, index: number) => Art,
  first = 0,
) => Object.fromEntries(list.map((entry, index) => [`${prefix}${index + first}`, draw(entry, index)]));

/** A short id that is the same for the same content, so that equal definitions may stand twice. */
export function idOf(content: string): string {
  let hash = 7;
  for (let index = 0; index < content.length; index++) hash = (hash * 31 + content.charCodeAt(index)) | 0;
  return `i${(hash >>> 0).toString(36)}`;
}

export const at = (x: number, y: number, content: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ""}${scale === 1 ? "" : ` scale(${scale})`}">${content}</g>`;

/** The same things seen in a mirror that stands at `x`. */
export const mirrored = (x: number, content: string) =>
  `<g transform="translate(${2 * x} 0) scale(-1 1)">${content}</g>`;

/** Content cut to a shape. */
export function within(d: string, content: string): string {
  const id = idOf(d);
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${content}</g>`;
}

export const box = (x: number, y: number, width: number, height: number, radius: number) => {
  const r = Math.min(radius, width / 2, height / 2);
  return `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}z`;
};

export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0z`;

export const fill = (d: string, color: string, opacity = 1) =>
  `<path d="${d}" fill="${color}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ""}/>`;

export const stroke = (d: string, color: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` stroke-opacity="${opacity}"` : ""}/>`;

interface Solid {
  /** Weight of the line around; 0 for none. */
  weight?: number;
  /** Width of the shaded side. */
  shade?: number;
  /** Width of the lit rim. */
  rim?: number;
  /** Painted on the thing, beneath its light and shade. */
  pattern?: string;
}

/** A painted thing: its colour, a lit upper left rim, a shaded lower right side and the line around. */
export function solid(d: string, color: Parameters<typeof tones>[0] | Tones, options: Solid = {}): string {
  const { weight = line.outer, shade = weight * 2, rim = weight, pattern = "" } = options;
  const tone = typeof color === "string" ? tones(color) : color;
  const outside = "M-999-999H1999V1999H-999Z";
  const crescent = (dx: number, dy: number, paint: string, opacity: number) =>
    `<g transform="translate(${dx} ${dy})"><path d="${outside}${d}" fill-rule="evenodd" fill="${paint}" fill-opacity="${opacity}"/></g>`;
  return all(
    within(
      d,
      all(
        fill(d, tone.base),
        pattern,
        shade > 0 && crescent(-shade * 0.55, -shade, tone.deep, 0.34),
        rim > 0 && crescent(rim * 0.6 + weight / 2, rim + weight / 2, tone.shine, 0.75),
      ),
    ),
    weight > 0 && stroke(d, ink, weight),
  );
}

/** A small spot of light. */
export const glint = (x: number, y: number, rx: number, ry: number, turn = -30, opacity = 0.85) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" transform="rotate(${turn} ${x} ${y})" fill="${glow}" fill-opacity="${opacity}"/>`;
