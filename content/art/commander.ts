import type { Art, ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { seal } from "./draw/jobs";
import { all, at, box, fill, oval, picture, sliced, solid, stroke, thing, within } from "./draw/pen";
import { plate, sheet, sign, upperRim } from "./draw/plate";
import { roomCard } from "./draw/roomCard";
import * as things from "./draw/things";
import { toys } from "./draw/toys";
import { qualityTile } from "./items";
import { type Color, colors, downward, glow, ink, mix, plain, qualityPaint, round, tones } from "./palette";

/** Colour numbers of the qualities that skills, commanders and toys have. */
const qualities: Readonly<Record<number, number>> = { 0: 0, 1: 1, 2: 2, 3: 3, 4: 3, 6: 4 };

const byQuality = (prefix: string, draw: (color: Color, rank: number) => Art) =>
  Object.fromEntries(
    Object.entries(qualities).map(([quality, rank]) => [
      `${prefix}${quality}`,
      draw(qualityPaint[rank], rank),
    ]),
  );

/** Ways from the commanders' page: a thing on a raised tile, with room for its name below. */
const way = (color: Color, drawing: string) => {
  const [width, height] = [164, 136];
  return picture(
    width,
    height,
    plate(width, height, { color, radius: 28, lip: 9, shiny: false }),
    fill(oval(width / 2, 50, 56, 42), tones(color).shine, 0.5),
    at(width / 2 - 40, 9, drawing, 0.8),
  );
};

/** The ground behind a skill and what it does: its colour fades into paper. */
const panel = (color: Color) => {
  const [width, height] = [120, 110];
  const tone = tones(color);
  const face = box(4, 4, width - 8, height - 13, 20);
  return sliced(
    picture(
      width,
      height,
      fill(box(0, 0, width, height, 24), ink),
      fill(box(4, 10, width - 8, height - 14, 20), tone.dark),
      downward("panel", [mix(tone.shine, glow, 0.2), 0], [colors.paper, 1]),
      fill(face, "url(#panel)"),
      upperRim(face, glow, 4),
    ),
    34,
    30,
    34,
    30,
  );
};

/** The name strip of a skill, in its colour. */
const strip = (color: Color) => {
  const tone = tones(color);
  const paint = { color: mix(tone.shine, glow, 0.45), lipColor: tone.light, outline: tone.base };
  return sliced(picture(140, 60, sheet(140, 60, { ...paint, radius: 20, lip: 4 })), 20, 30, 24, 30);
};

const dot = (isMet: boolean) =>
  picture(26, 26, solid(oval(13, 13, 9), isMet ? "leaf" : "stone", { weight: 3, shade: 4, rim: 2 }));

const choice = (isChosen: boolean) =>
  sliced(
    picture(
      72,
      72,
      isChosen
        ? plate(72, 72, { color: "honey", radius: 20, lip: 6, shiny: false })
        : sheet(72, 72, {
            color: colors.oat,
            radius: 20,
            lip: 5,
            lipColor: colors.husk,
            outline: colors.husk,
          }),
    ),
    22,
    22,
    26,
    22,
  );

/** A letter with a seal has brought somebody; an arrow has broken through a ring. */
const joined = all(at(8, 12, things.letter, 1.15), at(90, 96, seal(3), 0.9));
const broken = all(
  solid(oval(66, 70, 52), "honey", { weight: 6, shade: 10, rim: 6 }),
  at(66, 66, sign("M-24 6L0-20L24 6M0-16V30", "honey", 15)),
);

/** Around what is chosen of a list. */
const chosenFrame = picture(
  118,
  118,
  stroke(box(7, 7, 104, 100, 24), ink, 13),
  stroke(box(7, 7, 104, 100, 24), colors.honey, 7),
);

/** A place for a skill that goes into battle. */
const slot = (() => {
  const hollow = box(5, 5, 118, 118, 20);
  return picture(
    128,
    128,
    fill(box(0, 0, 128, 128, 25), ink),
    fill(hollow, mix(colors.dusk, colors.leaf, 0.3)),
    upperRim(hollow, ink, 6, 0.5),
  );
})();

/** Frames around talents: lit, or pale so that the dark picture of what can still be learnt stands out. */
const node = (color: Color, isLit: boolean) => {
  const size = 124;
  const middle = size / 2;
  const tone = tones(isLit ? color : mix(colors.stone, plain(color), 0.25));
  return picture(
    size,
    size,
    fill(oval(middle, middle, 60), ink),
    fill(oval(middle, middle + 2, 55), tone.dark),
    fill(oval(middle, middle, 54), tone.base),
    stroke(oval(middle, middle, 50), tone.light, 5),
    fill(oval(middle, middle, 44), ink),
    fill(oval(middle, middle, 41), mix(tone.shine, glow, 0.2)),
  );
};

/** Lies on the frame of the talent that comes next, below its picture. */
const nextNode = picture(
  124,
  124,
  fill(oval(62, 62, 54), colors.honey),
  stroke(oval(62, 62, 50), tones("honey").shine, 5),
  round("light", [glow, 0], ["#ffe45c", 1]),
  fill(oval(62, 62, 43), "url(#light)"),
);

/** Half a row of the stalk on which talents grow, with a leaf at its end. */
const stalk = (color: Color) => {
  const tone = tones(color);
  const stem = "M40 92C34 62 46 30 40-6";
  return picture(
    80,
    86,
    within(
      box(0, 0, 80, 86, 0),
      all(
        solid("M42 34C46 12 60 6 78 10C76 28 60 42 42 34Z", color, { weight: 4, shade: 6, rim: 3 }),
        stroke(stem, ink, 22),
        stroke(stem, tone.base, 14),
        stroke("M37 92C31 62 43 30 37-6", tone.light, 4),
      ),
    ),
  );
};

export default [
  {
    package: "CommanderNew",
    images: {
      ...byQuality("zhuangban_juesedi_0", (color) => roomCard(color, 222, 272)),
      zhuangban_icon_01: way("sky", at(4, 4, all(toys[0], at(78, 78, things.bolt("honey"), 0.34)), 0.92)),
      zhuangban_icon_02: way("leaf", things.sprout),
      zhuangban_icon_03: way("honey", toys[2]),
      zhuangban_icon_04: way("grape", things.flag("tomato")),
      ...byQuality("common_img_jinengQua_", (color, rank) => qualityTile(color, rank, 112)),
      equip_bg_di03: sliced(
        picture(90, 60, sheet(90, 60, { color: colors.oat, radius: 18, rim: colors.husk })),
        20,
        20,
        20,
        20,
      ),
      shengxin_img_font02: picture(132, 132, joined),
      shengxin_img_font03: picture(132, 132, broken),
      skill_slot: slot,
    },
  },
  { package: "ToyResource", images: { chosen_frame: chosenFrame } },
  {
    package: "ToySkill",
    images: {
      ...byQuality("wanju_img_jineng_di_", panel),
      wanju_img_list_dian_01: dot(true),
      wanju_img_list_dian_02: dot(false),
    },
  },
  {
    package: "Toy",
    images: {
      ...byQuality("wanju_img_tc_banner_", strip),
      wanju_img_shaixuan_06: choice(true),
      wanju_img_shaixuan_04: choice(false),
    },
  },
  {
    package: "Talent",
    images: {
      tianfu_img_kuang01: node("leaf", true),
      tianfu_img_kuang02: node("honey", true),
      tianfu_img_kuang03: node("leaf", false),
      tianfu_img_kuang04: node("honey", false),
      talent_next: nextNode,
      talent_stalk: stalk(mix(colors.leaf, colors.dusk, 0.5)),
      talent_stalk_lit: stalk("#8fd94f"),
      talent_level: thing(
        solid("M50 6L92 30V70L50 94L8 70V30Z", "leaf", { weight: 7, shade: 10, rim: 6 }),
        78,
      ),
      talent_level_dim: thing(
        solid("M50 6L92 30V70L50 94L8 70V30Z", "stone", { weight: 7, shade: 10, rim: 6 }),
        78,
      ),
    },
  },
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      banner_toys: banner({ color: "honey", thing: toys[0], guests: [11, 18] }),
      banner_skills: banner({ color: "sky", guests: [4] }),
      banner_toy_skills: banner({ color: "honey", guests: [11] }),
    },
  },
] satisfies ArtFile;
