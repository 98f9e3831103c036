import { type Color, downward, glow, ink, line, tones } from "../palette";
import { all, box, fill, glint, idOf, stroke, within } from "./pen";

interface Plate {
  color: Color;
  radius?: number;
  /** Height of the darker lip under the face. */
  lip?: number;
  /** The two spots of light at the upper left. */
  shiny?: boolean;
}

/** A raised piece of painted wood that asks to be pressed: buttons, title bars, badges. */
export function plate(width: number, height: number, options: Plate): string {
  const { color, radius = height * 0.36, lip = Math.round(height * 0.1), shiny = true } = options;
  const tone = tones(color);
  const edge = line.outer;
  const face = box(edge, edge, width - 2 * edge, height - 2 * edge - lip, radius - edge);
  const light = idOf(`plate${color}`);
  return all(
    downward(light, [tone.light, 0], [tone.base, 0.6], [tone.base, 1]),
    fill(box(0, 0, width, height, radius), ink),
    fill(box(edge, edge + lip, width - 2 * edge, height - 2 * edge - lip, radius - edge), tone.deep),
    fill(face, `url(#${light})`),
    upperRim(face, tone.shine, edge),
    shiny && glint(radius * 0.55 + height * 0.14, height * 0.24, height * 0.12, height * 0.06, -28, 0.9),
    shiny && glint(radius * 0.55 + height * 0.31, height * 0.18, height * 0.042, height * 0.036, -28, 0.9),
  );
}

/** The light that an upper edge catches, `size` high. */
export const upperRim = (shape: string, color: string, size: number, opacity = 1) =>
  within(
    shape,
    `<path d="M-9-9H1999V1999H-9Z${shape}" transform="translate(0 ${size})" fill="${color}" fill-opacity="${opacity}" fill-rule="evenodd"/>`,
  );

interface Sheet {
  color: string;
  radius: number;
  /** Thickness seen at the lower edge, and its colour. */
  lip?: number;
  lipColor?: string;
  rim?: string;
  /** Colour of a line around; none without. */
  outline?: string;
}

/** A flat card: rows, wells, bubbles. */
export function sheet(width: number, height: number, options: Sheet): string {
  const { color, radius, lip = 0, lipColor = color, rim = glow, outline } = options;
  const edge = outline ? line.outer : 0;
  const inner = Math.max(0, radius - edge);
  const face = box(edge, edge, width - 2 * edge, height - 2 * edge - lip, inner);
  return all(
    outline && fill(box(0, 0, width, height, radius), outline),
    lip > 0 && fill(box(edge, edge + lip, width - 2 * edge, height - 2 * edge - lip, inner), lipColor),
    fill(face, color),
    upperRim(face, rim, 3, 0.8),
  );
}

/** White signs on buttons: a line with the button's dark tone around it. */
export const sign = (d: string, color: Color, weight = 8) =>
  all(stroke(d, color === "stone" ? ink : tones(color).deep, weight + 8), stroke(d, glow, weight));
