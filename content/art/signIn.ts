import type { Art, ArtFile } from "#layout";
import { all, at, fill, oval, picture, sliced, thing } from "./draw/pen";
import { sheet } from "./draw/plate";
import { hero } from "./draw/roster";
import { chest, gem } from "./draw/things";
import { colors, glow, ink, mix, tones } from "./palette";

/** Ground of a day: it waits, or it is today's. */
const day = (isToday: boolean): Art => {
  const color = isToday ? mix(colors.honey, glow, 0.45) : colors.oat;
  const lipColor = isToday ? tones("honey").base : colors.husk;
  const outline = isToday ? tones("honey").deep : mix(colors.husk, ink, 0.25);
  return sliced(
    picture(96, 96, sheet(96, 96, { color, lipColor, outline, radius: 24, lip: 8 })),
    34,
    34,
    40,
    34,
  );
};

const wood = (open: "empty" | false) => thing(chest({ color: "wood", open }), 92);

/** What a whole week brings: a silver chest, and somebody who is happy for you. */
const week = picture(
  220,
  180,
  fill(oval(112, 164, 96, 13), ink, 0.2),
  at(96, 34, hero(17), 0.47),
  at(8, 46, chest({ color: "sky", metal: "steel" }), 1.22),
  at(92, 118, gem("sky"), 0.46),
);

export default [
  {
    package: "DailySignIn",
    images: {
      qiandao_img_list_n: day(false),
      qiandao_img_list_h: day(true),
      qiandao_img_list_n2: day(false),
      qiandao_img_list_h2: day(true),
      qiandao_model_2: week,
      common_img_zhandou_baoxiang_zi04: wood(false),
      common_img_zhandou_baoxiang_zi05: wood("empty"),
      qiandao_img_zhezhao: sliced(
        picture(
          96,
          96,
          all(
            fill(
              "M24 0H72A24 24 0 0 1 96 24V72A24 24 0 0 1 72 96H24A24 24 0 0 1 0 72V24A24 24 0 0 1 24 0Z",
              ink,
              0.28,
            ),
          ),
        ),
        34,
        34,
        34,
        34,
      ),
    },
  },
] satisfies ArtFile;
