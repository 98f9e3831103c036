import type { Art, ArtFile } from "#layout";
import { backdrops } from "../skeletons/home";
import { banner } from "./draw/banner";
import { at, box, fill, glint, oval, picture, sliced, solid, stroke, thing } from "./draw/pen";
import { plate, sheet } from "./draw/plate";
import { chest, cog, flag, swords } from "./draw/things";
import { colors, glow, ink, mix, tones } from "./palette";

/** The chapter's name hangs on a board from two ropes. */
const sign = (): Art => {
  const width = 300;
  return sliced(
    picture(
      width,
      74,
      stroke("M56-6V16M244-6V16", ink, 12),
      stroke("M56-6V16M244-6V16", tones("husk").base, 5),
      at(0, 8, plate(width, 62, { color: "wood", radius: 22, lip: 7, shiny: false })),
      fill("M40 34H118M182 34H260", ink, 0),
    ),
    30,
    80,
    30,
    80,
  );
};

/** A stone on the way through the chapter; it shines when the way is done. */
const stone = (lit: boolean): Art =>
  picture(
    26,
    26,
    solid(oval(13, 13, 10), lit ? "honey" : "dusk", { weight: 4, shade: 5, rim: 3 }),
    lit && glint(9, 9, 3, 2),
  );

/** A soft shade under whoever stands in the garden. */
const shade = picture(120, 30, fill(oval(60, 15, 56, 13), ink, 0.22));

/** What a hero's name and level stand on. */
const peg = sliced(
  picture(
    64,
    36,
    sheet(64, 36, { color: colors.paper, radius: 14, lip: 4, lipColor: colors.husk, outline: ink }),
  ),
  14,
  18,
  16,
  18,
);

/** A hero who could rise: an arrow in a leaf green seal. */
const rise = picture(
  40,
  40,
  solid(oval(20, 20, 17), "leaf", { shade: 5, rim: 3 }),
  stroke("M20 29V13M12 20L20 12L28 20", tones("leaf").deep, 10),
  stroke("M20 29V13M12 20L20 12L28 20", glow, 5),
);

/** The ground behind rows of menu buttons; closer when they lie over the garden. */
const shelf = (opacity: number) =>
  sliced(picture(60, 60, fill(box(0, 0, 60, 60, 24), mix(colors.dusk, ink, 0.3), opacity)), 24, 24, 24, 24);

const more = picture(
  44,
  64,
  plate(44, 64, { color: "teal", radius: 16, lip: 5, shiny: false }),
  stroke("M27 18L16 29L27 40", tones("teal").deep, 13),
  stroke("M27 18L16 29L27 40", glow, 6),
);

export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      home_bg_lan_03: backdrops.day,
      home_bg_lan_02: backdrops.night,
      banner_chests: banner({ color: "leaf", thing: chest({ color: "wood", open: true }), guests: [13] }),
    },
  },
  {
    package: "MainLevel",
    images: {
      main_btn_set: thing(cog, 84),
      home_intro: picture(
        76,
        80,
        plate(76, 80, { color: "sky", radius: 24, lip: 7, shiny: false }),
        stroke("M38 20v0.1M38 34V54", tones("sky").deep, 19),
        stroke("M38 20v0.1M38 34V54", glow, 11),
      ),
      home_sign: sign(),
      home_stone: stone(false),
      home_stone_lit: stone(true),
      home_shade: shade,
      home_peg: peg,
      home_rise: rise,
      home_shelf: shelf(0.28),
      home_drawer: shelf(0.86),
      home_more: more,
      home_power: thing(swords, 44),
      home_chapter: thing(flag("sky"), 92),
      home_img_bx_lan: thing(chest({ color: "wood" }), 92),
      home_img_bx_lan2: thing(chest({ color: "wood", open: "empty" }), 92),
    },
  },
] satisfies ArtFile;
