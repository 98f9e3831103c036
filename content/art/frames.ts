import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, mirrored, picture, sliced, solid, stroke, within } from "./draw/pen";
import { plate, sheet, upperRim } from "./draw/plate";
import { type Color, colors, glow, ink, mix, sideward, tones } from "./palette";

/** The frame of every pop-up: a painted tray that holds a sheet of paper. */
function windowFrame(width: number, height: number): string {
  const tone = tones("teal");
  const lip = 10;
  const tray = box(5, 5, width - 10, height - 10 - lip, 41);
  const paper = box(21, 21, width - 42, height - 42 - lip, 27);
  return all(
    fill(box(0, 0, width, height, 46), ink),
    fill(box(5, 5 + lip, width - 10, height - 10 - lip, 41), tone.deep),
    fill(tray, tone.base),
    upperRim(tray, tone.shine, 4),
    fill(box(17, 17, width - 34, height - 34 - lip, 31), ink),
    fill(paper, colors.paper),
    upperRim(paper, mix(colors.husk, colors.paper, 0.35), 8),
  );
}

/** A leaf that grows to the right from its stalk at 0, 0. */
export const leaf = all(
  solid("M0 0C8-26 34-36 62-30C58-6 32 10 0 0Z", "leaf", { shade: 6 }),
  stroke("M9-4Q30-10 46-23", tones("leaf").deep, 2.5, 0.5),
);

/** A name plate with leaves at both ends. */
function titleBar(width: number): string {
  const twigs = at(width - 70, 40, leaf, 1, -2) + at(width - 68, 58, leaf, 0.82, 42);
  return all(
    twigs,
    mirrored(width / 2, twigs),
    at(60, 8, plate(width - 120, 84, { color: "honey", radius: 34 })),
  );
}

const bubble = (color: string, lip: string, rim?: string) =>
  sliced(
    picture(72, 72, sheet(72, 72, { color, radius: 22, lip: 5, lipColor: lip, rim, outline: ink })),
    28,
    28,
    30,
    28,
  );

/** Hangs from a bubble's lower edge and hides its line there. */
const beak = (color: string) => all(fill("M0 0H44L22 26Z", color), stroke("M2 5L22 27L42 5", ink, 4));

/** A bubble whose beak stands in its left third; mirrored it points from the right. */
const sideBubble = (): Art => {
  const card = sheet(240, 96, {
    color: colors.paper,
    radius: 24,
    lip: 5,
    lipColor: colors.husk,
    outline: ink,
  });
  return sliced(picture(240, 124, card, at(62, 91, beak(colors.husk))), 30, 40, 60, 132);
};

/** A strip that fades out at both ends. */
const fadingStrip = (color: string, opacity: number, height = 76): Art =>
  sliced(
    picture(
      480,
      height,
      sideward("fade", [color, 0, 0], [color, 0.3, opacity], [color, 0.7, opacity], [color, 1, 0]),
      `<rect width="480" height="${height}" fill="url(#fade)"/>`,
    ),
    0,
    160,
    0,
    160,
  );

/** A card with a fine edge, so that it stands out from paper and hollows alike. */
const card = (color: string, edge: string): Art =>
  sliced(
    picture(
      72,
      72,
      fill(box(0, 0, 72, 72, 22), edge),
      at(2, 2, sheet(68, 68, { color, radius: 20, lip: 4, lipColor: edge })),
    ),
    26,
    26,
    30,
    26,
  );

/** A hollow in the paper: its shadow lies inside, along the upper edge. */
const well = (color: string, shadow: string, radius = 18, size = 56): Art => {
  const shape = box(0, 0, size, size, radius);
  return sliced(
    picture(size, size, fill(shape, color), upperRim(shape, shadow, 5)),
    radius + 4,
    radius + 2,
    radius + 2,
    radius + 2,
  );
};

/** Dark glass over the scenery, for numbers and names. */
const glass = (radius: number, size: number, opacity = 0.62): Art =>
  sliced(
    picture(size, size, fill(box(0, 0, size, size, radius), ink, opacity)),
    radius,
    radius,
    radius,
    radius,
  );

/** A tab stands on the window's edge; the chosen one is lit and higher. */
export const tab = (chosen: boolean, color: Color = chosen ? "honey" : "teal"): Art => {
  const width = 168;
  const height = 78;
  const tone = tones(color);
  const shape = (inset: number, top: number) =>
    `M${inset} ${height}V${top + 26}a${26 - inset} ${26 - inset} 0 0 1 ${26 - inset} ${inset - 26}H${width - 26}a${26 - inset} ${26 - inset} 0 0 1 ${26 - inset} ${26 - inset}V${height}Z`;
  const top = chosen ? 0 : 8;
  const face = shape(4, top);
  return sliced(
    picture(
      width,
      height,
      fill(shape(0, top), ink),
      fill(face, chosen ? tone.base : tone.dark),
      upperRim(face, chosen ? tone.shine : tone.light, 4),
      chosen && glint(30, 18, 9, 4.5),
    ),
    36,
    40,
    10,
    44,
  );
};

/** The band behind the title of an award: two folded ends and a bright middle. */
const ribbon = (): Art => {
  const tone = tones("tomato");
  const end = all(
    solid("M8 34H104V96H8L30 65Z", { ...tone, base: tone.dark }, { shade: 6, rim: 0 }),
    fill("M78 96L104 96L104 78Z", ink),
  );
  const band = box(74, 8, 412, 76, 14);
  return sliced(
    picture(
      560,
      104,
      end,
      mirrored(280, end),
      solid(band, "tomato", { shade: 8, rim: 5 }),
      within(band, stroke("M74 20H486M74 70H486", tone.light, 2.5, 0.8)),
    ),
    0,
    130,
    0,
    130,
  );
};

export default [
  {
    package: "Comm",
    images: {
      frame_window: sliced(picture(200, 200, windowFrame(200, 200)), 66, 66, 76, 66),
      title_bar: sliced(picture(480, 104, titleBar(480)), 0, 170, 0, 170),
      ribbon: ribbon(),
      /** Rows and cards on paper: open, done or not yet reachable, and chosen. */
      card: card("#fffaeb", "#e2c190"),
      card_quiet: card("#e9dccb", "#cdb9a4"),
      card_chosen: card("#ffe38f", "#eaa62b"),
      well: well(colors.hollow, "#d3ae78"),
      well_dark: well(mix(colors.dusk, ink, 0.3), ink),
      glass: glass(18, 48),
      glass_round: glass(24, 56),
      notice: fadingStrip(ink, 0.86),
      title_strip: fadingStrip(colors.husk, 0.75, 48),
      tab_dim: tab(false),
      tab_bright: tab(true),
      common_img_homeTips: bubble(colors.paper, colors.husk),
      common_img_homeTips02: picture(44, 32, beak(colors.husk)),
      common_img_tips01: sideBubble(),
      bossgc_img_tips_01: bubble(colors.dusk, mix(colors.dusk, ink, 0.6), mix(colors.dusk, glow, 0.25)),
      bossgc_img_tips_02: picture(44, 32, beak(mix(colors.dusk, ink, 0.6))),
    },
  },
] satisfies ArtFile;
