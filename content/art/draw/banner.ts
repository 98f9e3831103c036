import type { Art } from "#layout";
import { type Color, colors, glow, ink, mix, plain, tones } from "../palette";
import { all, at, fill, oval, picture } from "./pen";
import { hero } from "./roster";
import { cloud, flower, hill, rays, tuft } from "./scenery";

interface Banner {
  /** Of the air; its page has the same ground. */
  color: Color;
  /** What it is all about, drawn into a square of 100. Without it the page has something of its own there. */
  thing?: string;
  /** A smaller one in front of it. */
  sign?: string;
  /** Ids of the heroes beside it: one or two. */
  guests?: readonly number[];
}

/** The picture reaches over the head's upper edge: on tall phones the head moves down. */
export const bannerSize = { width: 750, height: 420, above: 80 };

/** The head of an event's page. Words stand on its left side, the thing and its guests on the right. */
export function banner({ color, ...rest }: Banner): Art {
  const { width, height, above } = bannerSize;
  const tone = tones(color);
  const whole = height + above;
  return picture(
    width,
    whole,
    `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tone.dark}"/><stop offset="0.45" stop-color="${tone.base}"/><stop offset="1" stop-color="${tone.shine}"/></linearGradient>`,
    `<rect width="${width}" height="${whole}" fill="url(#air)"/>`,
    at(0, above, scene({ color, ...rest })),
  );
}

/** The picture of a pop-up, two thirds of a head: who comes, large, and what he brings. */
export function poster({ color, thing = "", guests: [guest] = [] }: Banner): Art {
  const [width, height] = [560, 373];
  const tone = tones(color);
  return picture(
    width,
    height,
    `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tone.base}"/><stop offset="1" stop-color="${tone.shine}"/></linearGradient>`,
    `<rect width="${width}" height="${height}" fill="url(#air)"/>`,
    rays(width / 2, 190, 520, 18, 0.28),
    cloud(76, 110, 0.6, 0.7) + cloud(492, 90, 0.5, 0.7),
    hill(width, height, mix(colors.leaf, tone.shine, 0.5), 290, 268, 280, 266, 288),
    hill(width, height, colors.leaf, 326, 312, 318, 308, 322),
    fill(oval(width / 2, 332, 170, 15), ink, 0.2),
    at(366, 176, thing, 1.5),
    at(130, 74, hero(guest), 1.05),
    flower(60, 338, "berry", 0.9) + flower(512, 344, "honey", 0.8) + tuft(110, 350, 0.9, tones("leaf").dark),
  );
}

/** What stands under the sky. */
function scene({ color, thing, sign, guests = [] }: Banner): string {
  const { width, height } = bannerSize;
  const tone = tones(color);
  const land = mix(colors.leaf, plain(color), 0.06);
  return all(
    rays(560, 200, 620, 16, 0.26),
    cloud(90, 250, 0.62, 0.5),
    cloud(700, 96, 0.5, 0.6),
    hill(width, height, mix(land, tone.shine, 0.5), 300, 268, 296, 262, 290),
    hill(width, height, land, 346, 322, 312, 304, 318),
    tuft(40, 346, 0.9, tones(land as Color).dark),
    tuft(388, 330, 0.8, tones(land as Color).dark),
    flower(470, 322, "berry", 0.8),
    flower(84, 350, "honey", 0.7),
    thing ? fill(oval(590, 322, 118, 13), ink, 0.2) + at(486, 112, thing, 2.1) : "",
    ...guests.map((id, index) => at(index === 0 ? 628 : 418, index === 0 ? 214 : 222, hero(id), 0.5)),
    sign ? at(536, 244, sign, 0.9) : "",
    fill(oval(530, 96, 4) + oval(716, 176, 3) + oval(468, 180, 3), glow, 0.9),
  );
}
