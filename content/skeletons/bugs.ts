import type { SkeletonMap } from "../../tools/skeleton";
import { small, solid } from "../art/draw/bean";
import * as gear from "../art/draw/gear";
import * as hats from "../art/draw/hats";
import { all, at, box, fill, glint, oval, stroke } from "../art/draw/pen";
import { colors, glow, ink, tones } from "../art/palette";
import { bugs, isBoss } from "../tables/battle/bugs";
import { BugFigure, type BugLook } from "./draw/bug";

const stripes = (color: string, ...heights: number[]) =>
  stroke(heights.map((y) => `M30 ${y}Q128 ${y + 26} 226 ${y}`).join(""), color, 17, 0.85);
const spots = (color: string, ...places: [x: number, y: number, radius: number][]) =>
  fill(places.map((place) => oval(...place)).join(""), color, 0.6);

/** A petal or a membrane, spread to the upper left. */
const wing = (color: `#${string}`, length = 84) =>
  solid(
    `M0 10C${-length * 0.3} 22 ${-length} 14 ${-length} ${-length * 0.42}C${-length * 0.95} ${-length * 0.95} ${-length * 0.3} ${-length * 0.8} 0 -8Z`,
    color,
    6,
    5,
    stroke(`M0 0L${-length * 0.74} ${-length * 0.4}M-6-4L${-length * 0.5} ${-length * 0.66}`, ink, 3, 0.25),
  );

/** The house of a snail: an acorn cap that has been turned over. */
const shell = all(
  solid("M44 150C30 66 78 8 134 8C192 8 232 70 216 152Z", "wood", 12, 8),
  stroke(
    "M134 134C96 134 82 100 100 78C118 58 156 66 158 94C160 114 136 120 128 104",
    tones("wood").deep,
    9,
    0.6,
  ),
  stroke("M60 70L96 32M196 66L166 30M46 116L64 96M214 118L196 92", tones("wood").deep, 6, 0.4),
);

const litWindow = (x: number, y: number) =>
  all(
    small(box(x - 17, y - 20, 34, 38, 12), "honey", 0, 3),
    stroke(`M${x} ${y - 18}V${y + 16}M${x - 15} ${y}H${x + 15}`, ink, 4),
  );

/** The same, with guests. */
const hotel = all(
  solid("M186 26V-22H214V44Z", "stone", 6, 4),
  solid("M22 168C-2 50 62-40 134-40C208-40 260 52 234 168Z", "wood", 16, 10),
  stroke("M12 92Q128 58 244 92M30 26Q128-10 226 26", tones("wood").deep, 7, 0.45),
  litWindow(70, 58),
  litWindow(134, 22),
  litWindow(196, 58),
  solid("M92-26C92-56 176-56 176-26C150-36 118-36 92-26Z", "tomato", 6, 4),
);

/** Further peas that follow the first. */
const segment = (x: number, y: number, radius: number, color: BugLook["color"]) =>
  solid(oval(x, y, radius, radius * 0.94), color, 10, 6);

/** A body and a face; what else he has, each bug has for himself. */
const look = (
  shape: BugLook["shape"],
  color: BugLook["color"],
  eyes: BugLook["eyes"],
  mouth: BugLook["mouth"],
  own: Partial<BugLook> = {},
): BugLook => ({ shape, color, eyes, mouth, ...own });

export const looks: Record<number, BugLook> = {
  1: look("peanut", "#cf7a55", "brave", "smirk"),
  2: look("pea", "#b7e05a", "round", "smile", { feelers: 26, legs: 2 }),
  3: look("kidney", "#6f90e0", "brave", "calm", {
    feelers: 0,
    hat: hats.knight("steel", "tomato"),
    wear: gear.belt("dusk"),
  }),
  4: look("kidney", "#7cc04a", "happy", "grin", {
    gait: "hop",
    feelers: 64,
    legs: 2,
    skin: stripes("#5a9a34", 206),
  }),
  5: look("pea", "#f3cf9c", "sleepy", "smile", {
    gait: "slide",
    feelers: 44,
    legs: 0,
    back: at(-14, -28, shell, 1.12),
  }),
  6: look("pea", "#8fd05a", "round", "smile", {
    gait: "slide",
    feelers: 30,
    legs: 2,
    back: segment(188, 40, 52, "#6db544") + segment(158, 84, 66, "#7ec44e"),
  }),
  7: look("pea", "#8f6a80", "happy", "smile", { feelers: 20, hat: hats.mushroom("tomato") }),
  8: look("kidney", "#9d8ae0", "brave", "calm", {
    gait: "fly",
    feelers: 26,
    legs: 2,
    wing: wing("#dfeefb"),
    nose: at(0, 16, gear.dagger(180), 0.9),
  }),
  9: look("peanut", "#f0a09a", "sleepy", "smile", {
    gait: "slide",
    feelers: 0,
    legs: 0,
    skin: stripes("#d77c7c", 158, 216),
    wear: gear.belt("#c9605f"),
  }),
  10: look("pea", "honey", "round", "grin", {
    gait: "fly",
    feelers: 30,
    legs: 2,
    skin: stripes("#5a3a4a", 178, 214, 88),
    wing: wing("#ffe3ee"),
  }),
  11: look("broad", "#9aa84c", "sleepy", "smirk", {
    feelers: 24,
    wear: at(128, 208, gear.shield("#6f8a3a", fill(oval(0, -4, 10), glow, 0.8)), 0.84),
  }),
  12: look("pea", "#8b92e0", "happy", "smile", {
    gait: "fly",
    feelers: 26,
    legs: 2,
    wing: wing("#cfe0f4", 70),
    right: gear.lantern(),
  }),
  13: look("pea", "#a684cf", "patch", "fangs", {
    feelers: 0,
    legs: 4,
    legLength: 62,
    skin: spots("#d4bcec", [92, 200, 9], [128, 212, 11], [166, 200, 9]),
  }),
  14: look("broad", "#f0e2c6", "round", "calm", {
    gait: "fly",
    feelers: 46,
    legs: 2,
    wing: all(wing("#c9a6e0", 118), fill(oval(-76, -46, 17), "#fff2d6"), fill(oval(-76, -46, 8), ink, 0.7)),
  }),
  15: look("peanut", "#b98458", "round", "grin", {
    feelers: 0,
    legs: 2,
    hat: hats.miner(),
    left: small("M-22-10L-34 14L-16 8L-10 24L2 8L16 16L14-10Z", "paper", 4, 3),
    right: small("M22-10L34 14L16 8L10 24L-2 8L-16 16L-14-10Z", "paper", 4, 3),
  }),
  16: look("kidney", "#58b84e", "brave", "fangs", {
    feelers: 34,
    legs: 2,
    left: at(0, 0, gear.axe(), 1, -30),
    right: gear.axe(),
  }),
  21: look("peanut", "#c9674c", "sleepy", "smirk", {
    feelers: 30,
    hat: hats.crown(),
    back: gear.cape("berry"),
    wear: gear.belt("#7a3342"),
  }),
  22: look("broad", "#b57a62", "brave", "fangs", {
    feelers: 0,
    hat: all(hats.horns(), solid("M118 44C112 0 122-40 160-66C160-34 158-6 156 44Z", "paper", 8, 5)),
    wear: gear.belt("tomato"),
    back: gear.cape("tomato"),
  }),
  23: look("pea", "#f3cf9c", "happy", "smile", {
    gait: "slide",
    feelers: 46,
    legs: 0,
    back: at(-10, -22, hotel, 1.06),
  }),
  24: look("pea", "#d98a3e", "glasses", "grin", {
    gait: "slide",
    feelers: 36,
    legs: 4,
    back: [
      segment(232, -34, 44, "#b86a2c"),
      segment(208, 18, 54, "#c47532"),
      segment(172, 70, 66, "#cf8038"),
    ].join(""),
    wear: gear.scarf("sky"),
  }),
  25: look("broad", "honey", "brave", "smirk", {
    gait: "fly",
    feelers: 30,
    legs: 2,
    skin: stripes("#5a3a4a", 170, 208),
    wing: wing("#ffe3ee", 108),
    hat: hats.crown(),
    right: gear.scepter(),
  }),
  26: look("pea", "#e9dcf6", "sleepy", "calm", {
    gait: "fly",
    feelers: 34,
    legs: 2,
    hat: hats.nightcap("grape"),
    wing: all(
      wing("#8f78d8", 136),
      fill("M-104-66C-84-84-66-70-70-50C-78-60-92-62-104-66Z", colors.honey),
      glint(-44, -18, 8, 5),
    ),
  }),
};

/** One without a look has no file, and the build names it. */
const drawn = Object.entries(bugs).filter(([kind]) => Number(kind) in looks);

export default Object.fromEntries(
  drawn.map(([kind, { skel, size }]) => [
    `resources/animation/monster/${skel}.skel`,
    new BugFigure(looks[Number(kind)], size).build(isBoss(Number(kind))),
  ]),
) satisfies SkeletonMap;
