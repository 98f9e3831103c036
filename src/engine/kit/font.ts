import { CanvasTextMetrics, DOMAdapter, fontStringFromTextStyle, TextStyle } from "pixi.js";
import { now } from "../core/time";
import { fontListeners, fontWeight } from "../io/font";
import { loader } from "../io/loader";

/** Further names for font files. */
export const fontMap: Record<string, string> = {};

/** Files that help out, in this order, where a font lacks a character. */
export const helpingFonts: string[] = [];

const defaultFont = "resources/fonts/WebFont/TITLE.ttf";

/** How characters look; texts of the same look share one style, and equal ones their picture. */
export interface Look {
  font: string;
  size: number;
  color: string;
  leading: number;
  letterSpacing: number;
  stroke: number;
  strokeColor: string;
  align: "left" | "center" | "right";
}

/** As style sheets name it, with those that help out, the page's own last of all. */
export function fontFamily(font: string): string {
  const named = font === "" || font.startsWith("ui://") ? defaultFont : font;
  const file = fontMap[named] ?? named;
  if (file.includes("/")) askFor(file);
  return [...[file, ...helpingFonts].map((each) => `"${each}"`), "sans-serif"].join(", ");
}

/** When each font was last asked for; one that failed is asked for again, but not with every text. */
const asked = new Map<string, number>();
const patience = 10_000;

function askFor(file: string): void {
  if (loader.getRes(file) || now() < (asked.get(file) ?? 0) + patience) return;
  asked.set(file, now());
  loader.load(file);
}

const styles = new Map<string, TextStyle>();

/** A tag name that no text holds by chance. */
export const colourTag = (colour: string) => `\u0001${colour}`;

export function textStyle(look: Look, colours: readonly string[] = []): TextStyle {
  const family = fontFamily(look.font);
  const key = [
    family,
    look.size,
    look.color,
    look.leading,
    look.letterSpacing,
    look.stroke,
    look.strokeColor,
    look.align,
    ...colours,
  ].join();
  let style = styles.get(key);
  if (!style) {
    style = new TextStyle({
      fontFamily: family,
      fontSize: look.size,
      fontWeight,
      fill: look.color,
      leading: look.leading,
      // The renderer draws lines half their distance lower, and would cut off the foot of the last one.
      padding: Math.max(0, Math.ceil(look.leading / 2)),
      letterSpacing: look.letterSpacing,
      stroke: look.stroke > 0 ? { width: look.stroke, color: look.strokeColor, join: "round" } : undefined,
      align: look.align,
      tagStyles: Object.fromEntries(colours.map((colour) => [colourTag(colour), { fill: colour }])),
    });
    styles.set(key, style);
  }
  return style;
}

/** Styles keep the measures of the font that stood in for theirs. */
fontListeners.add(() => {
  styles.clear();
  CanvasTextMetrics.clearMetrics();
});

let context: { font: string; measureText(text: string): { width: number } } | null = null;

/** Measures lines in a style. Only the one asked for last is right. */
export function measureIn(style: TextStyle): (text: string) => number {
  context ??= DOMAdapter.get().createCanvas(1, 1).getContext("2d");
  const measurer = context!;
  measurer.font = fontStringFromTextStyle(style);
  const { letterSpacing } = style;
  return (text) => measurer.measureText(text).width + letterSpacing * text.length;
}
