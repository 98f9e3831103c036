import type { Art, ArtFile } from "#layout";
import { at, picture, sliced } from "./draw/pen";
import { plate, sign } from "./draw/plate";
import type { Color } from "./palette";

/** A button's ground. Its ends keep their shape when a layout makes it wider. */
function ground(color: Color, width: number, height: number): Art {
  const end = Math.round(height * 0.58);
  return sliced(
    picture(width, height, plate(width, height, { color })),
    Math.round(height * 0.42),
    end,
    Math.round(height * 0.46),
    end,
  );
}

function roundButton(color: Color, d: string, size = 68): Art {
  const ground = plate(size, size + 4, { color, radius: size / 2, lip: 6, shiny: false });
  return picture(size, size + 4, ground, at(size / 2, size / 2 - 1, sign(d, color), size / 72));
}

const question = "M-9-9C-9-22 11-21 10-8C9 1 0 0 0 9M0 20v0.1";

export default [
  {
    package: "Comm",
    images: {
      common_btn_huang_max: ground("honey", 300, 104),
      common_btn_tc_lv: ground("leaf", 230, 92),
      common_btn_tc_huang: ground("honey", 230, 92),
      common_btn_lan_plus: ground("sky", 230, 92),
      btn_red: ground("tomato", 230, 92),
      shangdian_btn_huang_max: ground("honey", 196, 78),
      shangdian_btn_lan_max: ground("sky", 196, 78),
      common_btn_mini_175_71: ground("sky", 175, 71),
      common_btn_mini_huang_175_71: ground("honey", 175, 71),
      common_btn_mini_lv_175_71: ground("leaf", 175, 71),
      common_btn_mini_lan: ground("sky", 150, 64),
      common_btn_mini_huang: ground("honey", 150, 64),
      shangdian_btn_mini_lv: ground("leaf", 150, 64),
      hero_btn_make: ground("grape", 150, 64),
      common_btn_xiangqing_lan: roundButton("sky", question, 60),
      btn_close: roundButton("tomato", "M-10-10L10 10M10-10L-10 10"),
      btn_plus: roundButton("leaf", "M-8 0H8M0-8V8", 42),
      btn_arrow: roundButton("honey", "M6-13L-7 0L6 13"),
      btn_back: picture(
        104,
        84,
        plate(104, 84, { color: "honey", radius: 30 }),
        at(52, 38, sign("M22 0H-20M-4-17L-21 0L-4 17", "honey", 9)),
      ),
    },
  },
] satisfies ArtFile;
