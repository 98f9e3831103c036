import type { Art, ArtFile } from "#layout";
import buttons from "./buttons";
import { all, at, fill, picture, sliced, stroke } from "./draw/pen";
import { plate, sheet } from "./draw/plate";
import frames from "./frames";
import marks from "./marks";
import { colors, glow, ink, tones } from "./palette";

const width = 112;
const height = 132;
const leaf = tones("leaf");

/** The sign that tells for which age the game is made. */
const ageSign = picture(
  width,
  height,
  plate(width, height, { color: "leaf", radius: 24, lip: 8, shiny: false }),
  fill("M4 80H108V100A18 18 0 0 1 90 118H22A18 18 0 0 1 4 100Z", glow),
  `<g font-weight="900" text-anchor="middle"><text x="56" y="64" font-size="56" fill="${glow}" stroke="${leaf.deep}" stroke-width="8" stroke-linejoin="round" paint-order="stroke">8+</text>`,
  `<text x="56" y="109" font-size="25" fill="${leaf.deep}">适龄提示</text></g>`,
);

/** A field to write in, like a strip of paper let into wood. */
const field = sliced(
  picture(
    120,
    84,
    sheet(120, 84, { color: colors.paper, radius: 34, lip: 5, lipColor: colors.husk, outline: ink }),
  ),
  38,
  44,
  42,
  44,
);

/** A bean's head and shoulders: this is where the player's name belongs. */
const person = picture(
  44,
  44,
  all(
    fill("M22 4a10 11 0 1 1 0 22a10 11 0 1 1 0-22Z", colors.husk),
    fill("M4 42C4 30 12 27 22 27S40 30 40 42Z", colors.husk),
  ),
);

const notice = picture(
  76,
  80,
  plate(76, 80, { color: "honey", radius: 26, lip: 7, shiny: false }),
  at(38, 35, stroke("M-16-4V4H-8L12 14V-14L-8-4ZM18-6V6", tones("honey").deep, 12)),
  at(38, 35, stroke("M-16-4V4H-8L12 14V-14L-8-4ZM18-6V6", glow, 5)),
);

const shared: Record<string, Art> = { ...buttons[0].images, ...frames[0].images, ...marks[0].images };
const share = (name: string) => shared[name];

export default [
  {
    // The first screens come without the shared package, and hold what they show of it themselves.
    package: "LoginBase",
    images: {
      login_age: ageSign,
      login_field: field,
      login_person: person,
      login_notice: notice,
      login_glass: share("glass_round"),
      login_bar: share("bar"),
      login_bar_fill: share("bar_honey"),
      // Code asks for these by name, and gets them from whichever package is there.
      common_btn_huang_max: share("common_btn_huang_max"),
      equip_skillUnlock_1: share("equip_skillUnlock_1"),
      equip_skillUnlock_6: share("equip_skillUnlock_6"),
    },
  },
] satisfies ArtFile;
