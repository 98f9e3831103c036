/*
 * Draws round lights, fans of beams, stars and glints at the size asked for. Each function returns
 * a new picture and keeps nothing between calls. The star and the glint take their corners from
 * `points` and measure in shares of the size, so they keep their shape at any size.
 */
import { all, fill, oval, picture, stroke } from "../../art/draw/pen";
import { colors, glow, ink } from "../../art/palette";

/** Things made of light, for effects over the game's screens. */

type Stop = readonly [offset: number, color: string, opacity: number];

/** A round light whose colour changes from its middle outwards. */
export const light = (size: number, ...stops: readonly Stop[]) =>
  picture(
    size,
    size,
    `<radialGradient id="light">${stops.map(([offset, color, opacity]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`).join("")}</radialGradient>`,
    fill(oval(size / 2, size / 2, size / 2), "url(#light)"),
  );

/** Beams around a middle; they fade outwards and leave the middle free. */
export function beams(size: number, count: number, width: number, color: string, opacity: number) {
  const half = size / 2;
  // Half the width of a beam at its far end. `width` is the full angle in degrees, hence 360 and
  // not 180: for a size of 1500 and a width of 12 it is 750 * tan 6°, about 79.
  const side = half * Math.tan((width * Math.PI) / 360);
  return picture(
    size,
    size,
    `<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="${half}" cy="${half}" r="${half}"><stop offset="0" stop-color="${glow}" stop-opacity="${opacity / 3}"/><stop offset="0.3" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="0.75" stop-color="${color}" stop-opacity="${opacity / 4}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`,
    ...Array.from(
      { length: count },
      (_, index) =>
        `<path d="M${half} ${half}L${half - side} 0H${half + side}Z" fill="url(#beam)" transform="rotate(${(index * 360) / count} ${half} ${half})"/>`,
    ),
  );
}

/**
 * Lists corners clockwise from the top, in turn on the outer and the inner radius; a count of 5
 * gives ten, 36 degrees apart. The caller adds the `M` and the `Z`.
 */
const points = (count: number, outer: number, inner: number, middle: number) =>
  Array.from({ length: count * 2 }, (_, index) => {
    const radius = index % 2 ? inner : outer;
    const angle = (index * Math.PI) / count;
    return `${(middle + radius * Math.sin(angle)).toFixed(1)} ${(middle - radius * Math.cos(angle)).toFixed(1)}`;
  }).join("L");

/** A plump little star with a line around. */
export const star = (size: number, color: string = colors.honey) => {
  // The ink reaches out by half its stroke: 0.36 + 0.13 = 0.49 of the size, just within the
  // picture.
  const shape = `M${points(5, size * 0.36, size * 0.2, size / 2)}Z`;
  return picture(
    size,
    size,
    stroke(shape, ink, size * 0.26),
    stroke(shape, color, size * 0.1),
    fill(shape, color),
    fill(oval(size * 0.43, size * 0.4, size * 0.08, size * 0.06), glow),
  );
};

/** A glint with four long points. */
export const glitter = (size: number) =>
  picture(
    size,
    size,
    all(
      fill(`M${points(4, size * 0.5, size * 0.09, size / 2)}Z`, glow),
      fill(oval(size / 2, size / 2, size * 0.14), "#ffffff"),
    ),
  );
