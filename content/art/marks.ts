import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, numbered, oval, picture, sliced, solid, stroke } from "./draw/pen";
import { plate, sheet, sign, upperRim } from "./draw/plate";
import { lock, star } from "./draw/things";
import { type Color, colors, downward, glow, ink, mix, qualityPaint, tones } from "./palette";

const redDot = picture(
  34,
  34,
  solid(oval(17, 17, 14), "tomato", { shade: 5, rim: 3 }),
  glint(12, 11, 4, 2.6),
);

const tick = (size: number, weight: number) =>
  at(size / 2, size / 2, sign("M-11 1L-3 9L12-9", "leaf", weight), size / 36);

const checkBox = (on: boolean): Art =>
  picture(
    48,
    48,
    sheet(48, 48, {
      color: on ? colors.paper : colors.oat,
      radius: 14,
      rim: on ? glow : colors.husk,
      outline: ink,
    }),
    on && at(4, 1, tick(42, 8)),
  );

const toggle = (on: boolean): Art => {
  const tone = tones(on ? "leaf" : "stone");
  const slot = box(4, 4, 100, 44, 22);
  return picture(
    108,
    54,
    fill(box(0, 0, 108, 52, 26), ink),
    fill(slot, tone.base),
    upperRim(slot, tone.deep, 6, 0.6),
    at(on ? 56 : 0, 0, plate(52, 54, { color: on ? "honey" : "paper", radius: 26, lip: 6, shiny: false })),
  );
};

/** A groove for a bar, and what fills it. The filling is cut at its end, so its right side is straight. */
const groove = (height: number): Art => {
  const inside = box(3, 3, 74, height - 6, height / 2 - 3);
  return sliced(
    picture(
      80,
      height,
      fill(box(0, 0, 80, height, height / 2), ink),
      fill(inside, mix(colors.dusk, ink, 0.35)),
      upperRim(inside, ink, 3),
    ),
    height / 2 - 1,
    height / 2,
    height / 2 - 1,
    height / 2,
  );
};

const filling = (color: Color, height: number): Art => {
  const tone = tones(color);
  const shape = box(0, 0, 60, height, height / 2);
  return sliced(
    picture(
      60,
      height,
      downward("bar", [tone.light, 0], [tone.base, 0.5], [tone.dark, 1]),
      fill(shape, "url(#bar)"),
      fill(box(height / 2, height * 0.16, 60 - height, height * 0.2, height * 0.1), tone.shine, 0.8),
    ),
    height / 2 - 1,
    height / 2,
    height / 2 - 1,
    height / 2,
  );
};

/** An arrow that points up: a gain, a possible upgrade. */
const gain = (color: Color) => solid("M20 4L37 23H27V41H13V23H3Z", color, { shade: 6, rim: 3 });

/** A jigsaw piece: a fragment of something whole. */
export const fragment = solid(
  "M4 10H12C10 2 22 2 20 10H30V18C38 16 38 28 30 26V36H20C22 28 10 28 12 36H4Z",
  "honey",
  { weight: 3, shade: 5, rim: 3 },
);

/** A small gem that names a quality. */
const pip = (color: Color, open: boolean) =>
  picture(
    30,
    30,
    open
      ? solid("M15 3L27 15L15 27L3 15Z", color, { weight: 3, shade: 5, rim: 3 })
      : fill("M15 3L27 15L15 27L3 15Z", ink, 0.35),
    open && glint(12, 11, 3, 2),
  );

/** Colour number of each quality in the pips of equipment skills. */
const pipColor = [0, 1, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 5];

/** One colour for each five stars that a hero has won. */
const starTiers: Color[] = ["honey", "berry", "sky", "grape", "tomato", "leaf"];

export default [
  {
    package: "Comm",
    images: {
      red_dot: redDot,
      lock: picture(56, 68, at(0, 3, lock())),
      equip_img_suo: picture(56, 68, at(0, 3, lock("steel"))),
      equip_img_add: picture(
        56,
        56,
        at(28, 28, all(stroke("M-16 0H16M0-16V16", ink, 18, 0.55), stroke("M-16 0H16M0-16V16", glow, 10))),
      ),
      tick: picture(68, 64, at(5, 4, tick(56, 8))),
      check_off: checkBox(false),
      check_on: checkBox(true),
      switch_off: toggle(false),
      switch_on: toggle(true),
      bar: groove(30),
      bar_thin: groove(20),
      ...Object.fromEntries(
        (["leaf", "honey", "sky", "tomato", "grape"] as const).flatMap((color) => [
          [`bar_${color}`, filling(color, 22)],
          [`bar_thin_${color}`, filling(color, 13)],
        ]),
      ),
      gain: picture(40, 45, gain("leaf")),
      loss: picture(40, 45, `<g transform="rotate(180 20 22.5)">${gain("tomato")}</g>`),
      fragment: picture(40, 40, fragment),
      star_empty: picture(40, 40, star(40, undefined)),
      ...numbered("hero_img_star", starTiers, (color) => picture(40, 40, star(40, color, 3.4))),
      ...numbered("equip_skillUnlock_", pipColor, (color) => pip(qualityPaint[color], true)),
      ...numbered("equip_skillLock_", pipColor, (color) => pip(qualityPaint[color], false)),
    },
  },
] satisfies ArtFile;
