/*
 * Turns the roster of heroes into the pictures that show them: full figures in six poses, large
 * figures, avatars with frames, job seals, and card grounds by quality. Nearly everything starts
 * from the same hero drawing, which is shifted, scaled and clipped to fit. The default export runs
 * these painters over the lists of heroes, jobs and qualities, and builds the image names from ids
 * or from places in those lists.
 */
import type { Art, ArtFile } from "#layout";
import { canvas } from "./draw/bean";
import { seal } from "./draw/jobs";
import { all, at, box, fill, numbered, oval, picture, sliced, solid, stroke, within } from "./draw/pen";
import { plate, upperRim } from "./draw/plate";
import { hero, heroIds, jobColor, jobColors } from "./draw/roster";
import * as scenery from "./draw/scenery";
import { bolt, crown, sprout } from "./draw/things";
import { type Color, colors, downward, glow, ink, qualityPaint, tones } from "./palette";

/**
 * Takes the size first and returns a painter that fits numbered. The index counts from 0 but seals
 * count from 1, hence the added 1. The seal is placed by its middle and scaled from 56, so 96
 * gives about 1.71.
 */
const jobSeal = (size: number) => (color: Color, index: number) =>
  picture(size, size, at(size / 2, size / 2, seal(index + 1, color), size / 56));

/** A hero's face before the colour of the job. */
const avatar = (id: number): Art => {
  const size = 104;
  const tone = tones(jobColor(id));
  const ground = box(0, 0, size, size, 22);
  // At 0.55 the hero's middle line, 128, comes to 52.4, the middle of the square. The feet at 232
  // would come to about 124, below the edge at 104, so the clip leaves only the upper part.
  return picture(
    size,
    size,
    downward("ground", tone.shine, tone.light),
    within(ground, all(fill(ground, "url(#ground)"), at(-18, -4, hero(id), 0.55))),
  );
};

/** A frame around an avatar of 104 x 104, with something at its crown. */
const avatarFrame = (color: Color, ornament = ""): Art => {
  const tone = tones(color);
  const outer = box(8, 8, 124, 124, 34);
  // A box inside the outer one, smaller by the inset on all four sides: 14 gives a square of 96
  // that starts at 22.
  const ring = (inset: number, radius: number) =>
    box(8 + inset, 8 + inset, 124 - 2 * inset, 124 - 2 * inset, radius);
  // Two boxes in one path with the even-odd rule leave a hole, through which the avatar shows. The
  // dark ring runs from 8 to 22 and the coloured one from 12 to 19, with the shine on its middle
  // at 15.5. An avatar of 104 centred behind it spans 18 to 122, so the frame overlaps its edge by
  // 4.
  return picture(
    140,
    140,
    `<path fill-rule="evenodd" fill="${ink}" d="${outer}${ring(14, 20)}"/>`,
    `<path fill-rule="evenodd" fill="${tone.base}" d="${ring(4, 30)}${ring(11, 23)}"/>`,
    stroke("M38 15.500H70", tone.shine, 3.5),
    ornament,
  );
};

const gemAt = (x: number, y: number, color: Color) =>
  at(x, y, solid("M0-9L10 0L0 9L-10 0Z", color, { weight: 4, shade: 4, rim: 2 }));
/**
 * Adds a mirror image about the middle of a frame 140 wide: a gem at x 14 gets its partner at 126.
 * Ornaments that sit at 70 are left out of it, as they would only be painted over themselves.
 */
const twin = (content: string) => all(content, `<g transform="translate(140 0) scale(-1 1)">${content}</g>`);

/** Frames 101 to 109, from plain to precious. */
const avatarFrames = [
  avatarFrame("wood"),
  avatarFrame("steel", gemAt(70, 14, "sky")),
  avatarFrame("leaf", at(48, -1, sprout, 0.44)),
  avatarFrame("sky", all(gemAt(70, 14, "steel"), twin(gemAt(14, 70, "steel")))),
  avatarFrame("berry", twin(gemAt(18, 18, "honey"))),
  avatarFrame("grape", at(53, -1, bolt("honey"), 0.34)),
  avatarFrame("honey", at(49, -2, crown(), 0.42)),
  avatarFrame("tomato", all(at(49, -2, crown(), 0.42), twin(gemAt(16, 118, "honey")))),
  avatarFrame("teal", all(twin(gemAt(18, 18, "berry") + gemAt(18, 122, "berry")), gemAt(70, 14, "honey"))),
];

/** The light around the portrait that is looked at. */
const chosen = picture(
  154,
  154,
  stroke(box(9, 9, 136, 136, 38), colors.honey, 18, 0.35),
  stroke(box(9, 9, 136, 136, 38), colors.honey, 9),
  stroke("M52 9H102", glow, 5, 0.9),
);

/** The three qualities that heroes have, with their colour numbers. */
const heroQualities = { 2: 2, 3: 3, 6: 4 };

/** Ground of a hero's card: a lit stage in the colour of the quality. */
const card = (color: Color, width: number, height: number): Art => {
  const tone = tones(color);
  // Ends 11 above the lower edge. The deep box has the same shape 6 lower, so a strip of 6 stays
  // visible as the card's thickness, above a dark edge of 5.
  const inside = box(5, 5, width - 10, height - 16, 19);
  // The cone of light starts above the card and ends wider than it, so the clip has to trim it.
  // The lower slice is 36 instead of 30 to take in the thickness as well.
  return sliced(
    picture(
      width,
      height,
      fill(box(0, 0, width, height, 24), ink),
      fill(box(5, 11, width - 10, height - 16, 19), tone.deep),
      downward("card", [tone.dark, 0], [tone.light, 0.8], [tone.shine, 1]),
      fill(inside, "url(#card)"),
      within(
        inside,
        fill(`M${width / 2} ${-height * 0.1}L${width * 1.1} ${height}H${-width * 0.1}Z`, glow, 0.22),
      ),
      upperRim(inside, tone.shine, 4, 0.8),
    ),
    30,
    30,
    36,
    30,
  );
};

/** The name strip over the lower edge of a hero's card. */
const cardFoot = (color: Color) =>
  sliced(picture(120, 40, plate(120, 40, { color, radius: 14, lip: 4, shiny: false })), 14, 18, 18, 18);

/**
 * Names run prefix, quality, suffix. The suffix keeps two sets with one prefix apart: yxpy_img_k_6
 * is the card and yxpy_img_k_6_02 its foot.
 */
const byQuality = (prefix: string, draw: (color: Color) => Art, suffix = "") =>
  Object.fromEntries(
    Object.entries(heroQualities).map(([quality, color]) => [
      `${prefix}${quality}${suffix}`,
      draw(qualityPaint[color]),
    ]),
  );

/** Who is still on the way, for players who have nobody but their first four. */
const onTheWay = (() => {
  const [width, height] = [690, 420];
  const frame = box(0, 0, width, height, 30);
  // Here too x, y is the point where the feet stand, with the shadow centred on it.
  const walker = (id: number, x: number, y: number, scale: number) =>
    all(
      fill(oval(x, y, 96 * scale, 18 * scale), ink, 0.2),
      at(x - 128 * scale, y - 232 * scale, hero(id), scale),
    );
  // The walkers are listed from far to near: y and scale grow together, from 222 at 0.22 to 402 at
  // 0.78, so that nearer ones cover those behind. The path runs on to 430, past the lower edge,
  // and is cut by the frame.
  return picture(
    width,
    height,
    within(
      frame,
      all(
        scenery.sky("morning", width, height),
        scenery.rays(345, 210, 520, 12, 0.22),
        scenery.cloud(120, 84, 0.62),
        scenery.cloud(590, 66, 0.5),
        scenery.hill(width, height, "#a8dfa8", 190, 160, 196, 150, 186),
        scenery.farTree(90, 182, 0.5, "#7cc58c"),
        scenery.farTree(604, 172, 0.6, "#7cc58c"),
        scenery.hill(width, height, "#8fd25c", 226, 206, 214, 204, 232),
        fill(
          "M330 206C300 250 470 262 400 306C330 346 210 352 170 430H610C600 352 640 330 560 292C500 262 350 250 362 206Z",
          "#fbe6b4",
        ),
        scenery.bush(54, 300, 0.5),
        scenery.bush(650, 286, 0.46),
        walker(13, 352, 222, 0.22),
        walker(17, 436, 250, 0.32),
        walker(12, 372, 282, 0.42),
        walker(7, 500, 318, 0.52),
        walker(15, 196, 340, 0.62),
        walker(2, 318, 402, 0.78),
        scenery.flower(92, 366, "berry", 1.2),
        scenery.flower(620, 372, "sky", 1.1),
        scenery.tuft(150, 404, 1.1),
        scenery.tuft(576, 410, 1.2),
      ),
    ),
    stroke(frame, ink, 5),
  );
})();

/**
 * Each number is handed to hero as the pose and also ends the image name, so every hero yields six
 * pictures.
 */
const poses = [1, 2, 3, 4, 5, 6];

/** For cards that fill half of the screen. */
const large = 640;

/**
 * Full and large figures are named by hero id, but avatars by their place in heroIds, counted from
 * 1. Reordering that list would therefore give avatars to other numbers while the figures keep
 * their names. The large figures use pose 2, and each job has a second seal in stone, marked _02.
 */
export default [
  { package: "resources/UI/Image/BigTexture", images: { hero_way: onTheWay } },
  {
    package: "resources/UI/Image/Hero",
    images: Object.fromEntries(
      heroIds.flatMap((id) =>
        poses.map((image) => [`hero_maxmodel_${id}_${image}`, picture(canvas, canvas, hero(id, image))]),
      ),
    ),
  },
  {
    package: "resources/UI/Image/HeroLarge",
    images: Object.fromEntries(
      heroIds.map((id) => [`${id}`, picture(large, large, at(0, 0, hero(id, 2), large / canvas))]),
    ),
  },
  {
    package: "Icon",
    images: {
      ...numbered("hero_icon_job_", jobColors, jobSeal(48), 1),
      ...Object.fromEntries(
        jobColors.map((_, index) => [`hero_icon_job_${index + 1}_02`, jobSeal(48)("stone", index)]),
      ),
      ...numbered("avatar_icon_", heroIds, avatar, 1),
      ...numbered("avatar_frame_", avatarFrames, (frame) => frame, 101),
      ...byQuality("hero_img_touxiangk_", (color) => card(color, 120, 120)),
      ...byQuality("yxpy_img_k_", (color) => card(color, 160, 200)),
      ...byQuality("yxpy_img_k_", cardFoot, "_02"),
    },
  },
  { package: "PlayerInfoView", images: { avatar_chosen: chosen } },
  { package: "TodayBless", images: numbered("jinrizhufu_icon_", jobColors, jobSeal(96), 1) },
] satisfies ArtFile;
