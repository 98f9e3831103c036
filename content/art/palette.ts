/**
 * The one palette of the game. Everything is a painted toy in morning light:
 * one dark plum line around each thing, light from above, a darker lip below.
 * Light tones lean to warm white and dark ones to plum, so that all colours look lit by the same sun.
 */

/** Outlines, and texts on paper. Nothing is black. */
export const ink = "#45233f";
/** What light leans to: glints, rims, texts on coloured ground. */
export const glow = "#fffbea";

/** Plain colours by the thing they come from. */
export const colors = {
  /** The main action: go on, claim, start. */
  honey: "#ffbe2b",
  /** Agreement and growth: confirm, upgrade. */
  leaf: "#6cc43f",
  /** The quieter choice: cancel, look, jump. */
  sky: "#3fb2f0",
  /** Danger, refusal, red dots. */
  tomato: "#f5523d",
  /** Rare and festive things. */
  grape: "#a667e4",
  /** Gifts and sweet things. */
  berry: "#ff6d9a",
  /** Disabled and locked things. */
  stone: "#a99fae",
  /** Title bars and the frame of the home screen. */
  teal: "#1fa99a",
  /** Boards, chests, handles. */
  wood: "#c98245",
  /** Coins and trophies. */
  gold: "#ffc93a",
  /** Metal of armour, locks and tools. */
  steel: "#b9c4da",
  /** The ground of windows. */
  paper: "#fff2d6",
  /** Rows and wells that lie in the paper. */
  oat: "#f3dcb2",
  /** The ground of wells. */
  hollow: "#ecd0a0",
  /** Lines and quiet borders on paper. */
  husk: "#dcb987",
  /** Dark panels and bars that lie over the scenery. */
  dusk: "#553a63",
} as const;

type ColorName = keyof typeof colors;

/** Colours of texts, by their ground. */
export const textColors = {
  /** On paper: headings and numbers. */
  strong: "#5c3148",
  /** On paper: running text. */
  body: "#86586a",
  /** On paper: notes, hints, empty places. */
  quiet: "#85605d",
  /** On buttons, bars and scenery; always with an outline. */
  light: "#ffffff",
  /** Highlights on dark ground. */
  bright: "#ffe45c",
  /** A condition that is met, a gain. */
  good: "#007a0e",
  /** A condition that is not met, a loss. */
  bad: "#d3163a",
} as const;

/**
 * Ground of frames and cards by colour number: common, fine, rare, epic, legendary, mythic.
 * `color` of heroGlobalConfig gives the number of a quality; text colours of qualities stand in src/shared/quality.ts.
 */
export const qualityPaint = ["#bdb4bf", "#5ecb4d", "#3eabf0", "#b765e6", "#ff9a2e", "#ff5663"] as const;

/** Line weights in design pixels. */
export const line = {
  /** Around every thing: icons, buttons, frames, heroes. */
  outer: 4,
  /** Details inside a thing. */
  inner: 3,
  /** Big pictures: logo, chests in a reveal. */
  big: 6,
} as const;

const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

const hex = (parts: number[]): `#${string}` =>
  `#${parts.map((part) => Math.round(part).toString(16).padStart(2, "0")).join("")}`;

/** `amount` of 0 gives `from`, 1 gives `to`. */
export function mix(from: string, to: string, amount: number): `#${string}` {
  const end = channels(to);
  return hex(channels(from).map((part, index) => part + (end[index] - part) * amount));
}

/** The colour with less light, still as rich as before: plain mixing with a dark colour would turn it to mud. */
function shade(color: string, light: number): string {
  const parts = channels(color);
  const top = Math.max(...parts);
  return mix(hex(parts.map((part) => light * top * (part / top) ** 1.7)), ink, 0.18);
}

/** The five tones in which a colour is painted. */
export interface Tones {
  /** Glints and upper rims. */
  shine: string;
  light: string;
  base: string;
  /** The side that turns away from the light. */
  dark: string;
  /** The lip under a button, deep folds, outlines of texts on this colour. */
  deep: string;
}

export type Color = ColorName | `#${string}`;

export const plain = (color: Color): string => (color in colors ? colors[color as ColorName] : color);

export function tones(color: Color): Tones {
  const base = plain(color);
  return {
    shine: mix(base, glow, 0.7),
    light: mix(base, glow, 0.32),
    base,
    dark: shade(base, 0.86),
    deep: shade(base, 0.7),
  };
}

type Stop = string | [color: string, offset: number, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map((stop, index) => {
      const [color, offset, opacity = 1] =
        typeof stop === "string" ? ([stop, index / (list.length - 1)] as const) : stop;
      return `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`;
    })
    .join("");

/** A gradient from top to bottom, to be used as `fill="url(#id)"`; ids count within one picture. */
export const downward = (id: string, ...list: Stop[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;

/** A gradient from left to right. */
export const sideward = (id: string, ...list: Stop[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0">${stops(list)}</linearGradient>`;

/** A gradient from the upper middle outwards: balls, gems, halos. */
export const round = (id: string, ...list: Stop[]) =>
  `<radialGradient id="${id}" cx="0.5" cy="0.38" r="0.68">${stops(list)}</radialGradient>`;
