import { type Color, glow } from "../palette";
import { bean } from "./bean";
import * as gear from "./gear";
import * as hats from "./hats";
import { all, at, fill, oval, stroke } from "./pen";
import { beanMark } from "./things";

type Look = Parameters<typeof bean>[0];

const spots = (color: string, ...places: [x: number, y: number, radius: number][]) =>
  fill(places.map(([x, y, radius]) => oval(x, y, radius, radius * 0.8)).join(""), color, 0.55);

const stripes = (color: string) => stroke("M60 196Q128 226 204 190M70 216Q128 240 196 214", color, 8, 0.6);

/** How each hero looks, by hero id. Three of each job, in the order of the jobs 1 to 6. */
export const looks: Record<number, Look> = {
  // Fire
  1: {
    shape: "kidney",
    color: "#e2574c",
    eyes: "brave",
    mouth: "smile",
    hat: hats.knight("steel", "tomato"),
    right: gear.sword(),
  },
  2: {
    shape: "pea",
    color: "#f48a4a",
    eyes: "happy",
    mouth: "grin",
    hat: hats.chef(),
    right: gear.pan(),
    wear: gear.scarf("tomato"),
  },
  3: {
    shape: "broad",
    color: "#b8323f",
    eyes: "brave",
    mouth: "fangs",
    hat: hats.headband("honey"),
    right: gear.torch(),
    skin: stripes("#7e1830"),
  },
  // Water
  4: {
    shape: "pea",
    color: "#69c7ee",
    eyes: "round",
    mouth: "smile",
    hat: hats.straw("sky"),
    right: gear.wateringCan(),
  },
  5: {
    shape: "kidney",
    color: "#3f86d8",
    eyes: "patch",
    mouth: "smirk",
    hat: hats.pirate(),
    right: gear.trident(),
  },
  6: {
    shape: "peanut",
    color: "#cfeaf6",
    eyes: "sleepy",
    mouth: "calm",
    hat: hats.wizard("sky", "paper"),
    right: gear.staff("sky"),
  },
  // Wood
  7: {
    shape: "kidney",
    color: "#86cf5c",
    eyes: "wink",
    mouth: "smirk",
    hat: hats.hood("#2f9a58", "tomato"),
    right: gear.bow(),
  },
  8: {
    shape: "pea",
    color: "#b6dd62",
    eyes: "round",
    mouth: "smile",
    hat: hats.sprout("leaf"),
    shield: gear.shield("leaf", beanMark(glow, 0.9)),
  },
  9: {
    shape: "broad",
    color: "#f4e3c4",
    eyes: "sleepy",
    mouth: "smile",
    hat: hats.mushroom("tomato"),
    right: gear.staff("leaf"),
  },
  // Thunder
  10: {
    shape: "kidney",
    color: "#7d5cc9",
    eyes: "brave",
    mouth: "calm",
    hat: hats.headband("tomato"),
    right: gear.dagger(),
    left: gear.dagger(-20),
  },
  11: {
    shape: "pea",
    color: "#ffd457",
    eyes: "round",
    mouth: "grin",
    hat: hats.aviator("wood"),
    right: gear.bomb(),
    wear: gear.scarf("tomato"),
  },
  12: {
    shape: "broad",
    color: "#f0b23a",
    eyes: "brave",
    mouth: "smirk",
    hat: hats.kabuto("grape"),
    right: gear.spear(),
    wear: gear.belt("dusk"),
  },
  // Earth
  13: {
    shape: "peanut",
    color: "#d9a468",
    eyes: "round",
    mouth: "grin",
    hat: hats.miner(),
    right: gear.hammer(),
    skin: spots("#a9733f", [84, 200, 7], [110, 212, 5], [170, 204, 7], [186, 184, 5]),
  },
  14: {
    shape: "broad",
    color: "#a9714b",
    eyes: "brave",
    mouth: "fangs",
    hat: hats.horns(),
    right: gear.axe(),
    wear: gear.belt(),
  },
  15: {
    shape: "pea",
    color: "#e8c48e",
    eyes: "happy",
    mouth: "smile",
    hat: hats.acorn(),
    shield: gear.shield("wood", beanMark(glow, 0.9)),
  },
  // Light
  16: {
    shape: "kidney",
    color: "#fff0c9",
    eyes: "round",
    mouth: "smile",
    hat: hats.crown(),
    right: gear.scepter(),
  },
  17: {
    shape: "pea",
    color: "#f7c9d6",
    eyes: "happy",
    mouth: "grin",
    back: hats.petals("berry"),
    right: gear.lute(),
  },
  18: {
    shape: "peanut",
    color: "#5d5a86",
    eyes: "glasses",
    mouth: "calm",
    hat: hats.nightcap("sky"),
    right: gear.lantern(),
    left: gear.book("grape"),
  },
};

/** Colours of the jobs 1 to 6: fire, water, wood, thunder, earth, light. */
export const jobColors: Color[] = ["tomato", "sky", "leaf", "grape", "wood", "honey"];

export const heroIds = Object.keys(looks).map(Number);

export const jobColor = (heroId: number) => jobColors[Math.floor((heroId - 1) / 3)];

/** How large a hero stands in the square, by image. */
const sizes = [0, 0.9, 0.94, 1.02, 1, 0.9, 0.84];

/** Where a place on a drawn bean lies on its picture of an image: beans grow about their feet. */
export function standing(image: number, x: number, y: number): [x: number, y: number] {
  const size = sizes[image];
  const [left, top] = [128 * (1 - size), 238 * (1 - size)];
  return [Math.round(left + size * (13 + 0.9 * x)), Math.round(top + size * (22 + 0.9 * y))];
}

/**
 * A hero in the square of the beans. What stages and stars have won is told by the outline, so that it shows on the small
 * pieces of the board too: from a child without arms he grows into his gear, then wears a cloak, then wings; then comes
 * light with a golden rim, and last a crown. Without an image he stands there in his gear, as large as the square allows.
 */
export function hero(id: number, image?: number): string {
  const look = looks[id];
  if (!look) throw new Error(`Hero ${id} has no look.`);
  const stage = image ?? 2;
  const back = all(stage > 3 && gear.wings, stage > 2 && gear.cape(jobColor(id)), look.back);
  const unarmed = stage > 1 ? {} : { left: "", right: "", shield: "" };
  const figure = bean({ ...look, ...unarmed, back });
  const size = image ? sizes[image] : 1;
  const standing = at(128 * (1 - size), 238 * (1 - size), stage > 4 ? gear.gilded(figure) : figure, size);
  return all(stage > 4 && gear.halo, standing, stage > 5 && gear.lightCrown);
}
