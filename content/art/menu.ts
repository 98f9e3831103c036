import type { Art, ArtFile } from "#layout";
import { seal } from "./draw/jobs";
import { all, at, box, fill, glint, numbered, oval, picture, sliced, solid, stroke, thing } from "./draw/pen";
import { upperRim } from "./draw/plate";
import { lantern } from "./draw/scenery";
import * as things from "./draw/things";
import { glow, ink, tones } from "./palette";

/**
 * Pictures of the home screen's menus and of the systems that unlock, by the `icon` number of their rows.
 * A new entry goes to the end: the numbers stand in the tables.
 */
const menus = [
  things.question("sky"), // 0: whatever has no picture yet
  things.letter, // 1 mail
  things.cog, // 2 settings
  things.clipboard, // 3 quests
  things.calendar, // 4 daily sign-in
  things.hourglass, // 5 idle rewards
  things.pickaxe, // 6 mining
  things.book("leaf", at(0, 2, things.beanMark(glow, 0.85))), // 7 handbook
  things.tower, // 8 floating tower
  things.temple, // 9 golden temple
  things.scarecrow, // 10 lost relic
  things.trophy(), // 11 rankings
  things.pig, // 12 piggy bank
  all(things.sprout, at(56, 54, things.coin, 0.44)), // 13 growth fund
  things.ticket("grape", things.beanMark(glow, 0.7)), // 14 battle pass
  things.crown(), // 15 VIP
  things.gift("tomato", "honey"), // 16 first recharge
  things.gift("sky", "honey"), // 17 limited gifts
  things.gift("berry", "leaf"), // 18 login gift
  things.wheel, // 19 fortune
  at(50, 27, lantern("tomato"), 0.8), // 20 seven-day carnival, until its lanterns sway
  things.medal("gold", things.beanMark("#c9700c", 0.9)), // 21 hero fund and star-up goals
  things.stall, // 22 shop
  things.toy, // 23 toys
  things.bag(), // 24 bag
  things.shield("sky", things.beanMark(glow, 1)), // 25 commanders, as on their tab
  things.clock, // 26 quick gain
  things.coins, // 27 alchemy
  things.chest({ color: "grape" }), // 28 chests
  things.gem("berry"), // 29 daily deal
  things.swords, // 30 battle
  at(50, 50, seal(6), 1.6), // 31 today's blessing: an element
  things.helmet("steel"), // 32 heroes
  things.video(), // 33 rewarded ads
  things.invitation, // 34 summons
  things.fountain, // 35 resonance spring
  things.flowerPot, // 36 talents
  things.medal("steel", things.beanMark(glow, 0.9)), // 37 hero exchange
  things.talk, // 38 game club
  things.sword(), // 39 equipment
  things.flag("sky"), // 40 what a chapter holds
  things.flag("leaf"), // 41 gifts for chapters, as on their page
];

/** The five tabs of the home screen: level, commander, heroes, challenge, shop. */
const homeTabs = [
  things.swords,
  things.shield("sky", things.beanMark(glow, 1)),
  things.helmet(),
  things.tower,
  things.stall,
];

/** The shelf on which the tabs of the lower edge stand. */
const dock = (): Art => {
  const tone = tones("wood");
  const face = box(-20, 5, 100, 150, 0);
  return sliced(
    picture(
      60,
      112,
      fill("M0 0H60V112H0Z", ink),
      fill("M0 5H60V112H0Z", tone.base),
      upperRim(face, tone.light, 5),
      fill("M0 52H60V55H0ZM0 92H60V95H0Z", tone.deep, 0.35),
    ),
    16,
    10,
    20,
    10,
  );
};

/** Ground of the tab that is chosen: a lit board that stands out above the shelf. */
const dockChosen = (): Art => {
  const tone = tones("honey");
  const face = box(4, 4, 142, 200, 24);
  return sliced(
    picture(
      150,
      130,
      fill(box(0, 0, 150, 200, 28), ink),
      fill(face, tone.base),
      upperRim(face, tone.shine, 5),
      glint(30, 22, 10, 5),
    ),
    40,
    50,
    10,
    50,
  );
};

/** A corner ribbon on gift packs. */
const giftTag = picture(
  50,
  50,
  solid(
    "M25 3L31 10L40 8L42 17L49 25L42 33L40 42L31 40L25 47L19 40L10 42L8 33L1 25L8 17L10 8L19 10Z",
    "tomato",
    { weight: 3, shade: 5, rim: 3 },
  ),
  stroke("M25 15V27M25 35v0.1", glow, 6),
);

/** The mark of what is worn or in the line-up. */
const worn = picture(
  40,
  40,
  solid(oval(20, 20, 17), "leaf", { shade: 5, rim: 3 }),
  stroke("M12 20L18 26L29 14", ink, 10),
  stroke("M12 20L18 26L29 14", glow, 5),
);

const arrowHead = (): Art => {
  const half = solid("M30 4L56 34H4Z", "honey", { shade: 6, rim: 4 });
  return picture(60, 40, half);
};

export default [
  {
    package: "Comm",
    images: {
      dock: dock(),
      dock_chosen: dockChosen(),
      gift_tag: giftTag,
      worn,
      arrow_up: arrowHead(),
      ...numbered("common_btn_Hom_", homeTabs, (content) => thing(content, 92)),
    },
  },
  {
    package: "MenuIcon",
    images: numbered("home_icon_", menus, (content) => thing(content, 92)),
  },
] satisfies ArtFile;
