import type { Art, ArtFile } from "#layout";
import { all, box, fill, mirrored, picture, sliced, solid, stroke, within } from "./draw/pen";
import { star } from "./draw/things";
import menu from "./menu";
import { type Color, colors, ink, tones } from "./palette";

/** A wide ribbon with folded ends; the lost one is torn and hangs. */
function banner(color: Color, torn = false): Art {
  const tone = tones(color);
  const end = all(
    solid(
      torn ? "M4 44H104V116H30L44 96L18 92L34 78Z" : "M4 40H104V112H4L30 76Z",
      { ...tone, base: tone.dark },
      { shade: 6, rim: 0 },
    ),
    fill("M76 110L104 110L104 92Z", ink),
  );
  const band = torn
    ? "M76 14H524V96L492 90L470 100L440 92H160L132 101L108 91L76 98Z"
    : box(76, 8, 448, 92, 16);
  return picture(
    600,
    128,
    end,
    mirrored(300, end),
    solid(band, color, { shade: 9, rim: 5 }),
    within(band, stroke("M76 22H524M76 84H524", torn ? tone.light : colors.honey, 3.5, 0.9)),
  );
}

const record = sliced(
  picture(
    186,
    60,
    solid("M6 8H180L166 30L180 52H6Z", "berry", { shade: 6, rim: 4 }),
    `<g transform="translate(8 8)">${star(40, "honey", 3.4)}</g>`,
  ),
  0,
  40,
  0,
  60,
);

/** The menus' pictures again, as single files: their package is not there during battles. */
const icons = Object.fromEntries(
  menu
    .flatMap(({ images }) => Object.entries<Art>(images))
    .filter(([name]) => name.startsWith("home_icon_"))
    .map(([name, art]) => [name.replace("home_icon_", "battle_icon_"), art]),
);

export default [
  {
    package: "Battle",
    images: {
      result_banner_won: banner("tomato"),
      result_banner_lost: banner("stone", true),
      result_record: record,
    },
  },
  { package: "atlas/ui_result", images: icons },
] satisfies ArtFile;
