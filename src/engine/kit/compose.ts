import { CanvasTextMetrics, fontStringFromTextStyle, type TextStyle } from "pixi.js";
import type { AutoSize } from "../../shared/layout/format";
import { colourTag, type Look, measureIn, textStyle } from "./font";
import { type MarkedText, readMarkup } from "./markup";
import { cutText, type Line, wrapText } from "./wrap";

export interface Flow {
  autoSize: AutoSize;
  /** What does not fit is cut with "…". */
  ellipsis: boolean;
  singleLine: boolean;
  /** Honours colour tags. */
  rich: boolean;
}

/** A text as the renderer draws it. */
export interface Composed {
  /** In lines, with tags for its colours. */
  drawn: string;
  style: TextStyle;
  width: number;
  height: number;
}

/** Percent: a text shrinks no further, however little room it has. */
const smallest = 30;

/** Breaks a text into lines for a box of that size. */
export function composeText(text: string, look: Look, flow: Flow, width: number, height: number): Composed {
  const marked: MarkedText = flow.rich ? readMarkup(text) : { plain: text, colours: [] };
  const colours = new Set(marked.colours.flatMap(({ colour }) => colour ?? []));
  const style = textStyle(look, [...colours].sort());
  const measure = measureIn(style);

  const compose = (room: number): Composed => {
    const lines = wrapText(marked.plain, room, measure);
    const cut = flow.ellipsis && flow.autoSize === "none" && cutLines(lines, marked.plain);
    const drawn = lines.map((line) => coloured(marked, line)).join("\n") + (cut ? "…" : "");
    const metrics = CanvasTextMetrics.measureText(drawn, style, undefined, false);
    return { drawn, style, width: text === "" ? 0 : metrics.width, height: metrics.height };
  };

  /** Drops lines that do not fit and shortens the last; false when all is well. */
  const cutLines = (lines: Line[], plain: string): boolean => {
    const lineHeight = CanvasTextMetrics.measureFont(fontStringFromTextStyle(style)).fontSize + look.leading;
    const room = flow.singleLine ? 1 : Math.max(1, Math.floor((height + look.leading) / lineHeight));
    const last = lines[Math.min(room, lines.length) - 1];
    if (lines.length <= room && measure(plain.slice(...last)) <= width) return false;
    lines.length = Math.min(room, lines.length);
    last[1] = last[0] + cutText(plain.slice(...last), width - measure("…"), measure).length;
    return true;
  };

  if (flow.singleLine || flow.autoSize === "both") return compose(Number.POSITIVE_INFINITY);
  if (flow.autoSize !== "shrink") return compose(width);
  // Smaller letters leave room for more of them in a line.
  for (let percent = 100; ; percent -= 10) {
    const composed = compose((width * 100) / percent);
    if (composed.height * percent <= height * 100 || percent <= smallest) return composed;
  }
}

/** One line with tags for the renderer's own colour runs. */
function coloured({ plain, colours }: MarkedText, [start, end]: Line): string {
  let line = "";
  let from = start;
  for (const { end: to, colour } of colours) {
    const part = plain.slice(from, Math.min(to, end));
    if (part !== "") line += colour ? `<${colourTag(colour)}>${part}</${colourTag(colour)}>` : part;
    from = Math.max(from, Math.min(to, end));
  }
  return line + plain.slice(from, end);
}
