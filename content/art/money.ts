import type { ArtFile } from "#layout";
import { all, at, stroke, thing } from "./draw/pen";
import {
  beanMark,
  bolt,
  coin,
  crown,
  crystal,
  gem,
  potion,
  scarecrow,
  sprout,
  star,
  temple,
  ticket,
  token,
  tower,
  video,
} from "./draw/things";
import { glow, ink, tones } from "./palette";

/** The sign of not having to watch: a line through it. */
const freeOf = (content: string) =>
  all(content, stroke("M12 88L88 12", ink, 17), stroke("M12 88L88 12", tones("tomato").base, 8));

const experience = at(0, 0, star(100, "sky", 5));

/** Every plain currency by the word in its image names, in the order of the award types. */
const currencies: Record<string, string> = {
  /** 2 gold */
  jinbi: coin,
  /** 3 diamonds */
  baoshi: gem("sky"),
  /** 4 stamina */
  tili: token("tomato", at(-32, -34, bolt("honey"), 0.68)),
  /** 5 pass points */
  tongxingzheng: ticket("grape", at(0, 0, beanMark(glow, 0.7))),
  /** 10 one rewarded ad */
  shiping: video(),
  /** 14 golden-temple coins */
  shendian: token("gold", at(-24, -26, temple, 0.48)),
  /** 15 free ad */
  mianguanggao: freeOf(video("stone")),
  /** 16 hero experience */
  yingxiongjingyan: potion("grape"),
  /** 17 hero-exchange coins */
  duihuan: token("berry", beanMark(tones("berry").deep, 0.92)),
  /** 18 and 19 activity points of the day and the week */
  richang: token("leaf", at(-22, -22, sprout, 0.44)),
  zhouchang: token("grape", at(-22, -22, sprout, 0.44)),
  /** 21 floating-tower coins */
  futa: token("sky", at(-25, -27, tower, 0.5)),
  /** 22 VIP */
  vip: crown(),
  /** 23 and 24 lost-relic points and coins */
  yijidian: crystal("teal"),
  yijibi: token("oat", at(-25, -26, scarecrow, 0.5)),
  /** Chest keys and recharge vouchers pay too. */
  daijinquan: ticket("tomato", all(stroke("M-13-14L0 0L13-14M0 0V17M-12 3H12M-12 11H12", glow, 6))),
};

/** Small ones stand on buttons beside a price. Buttons shrink gold and diamonds by themselves. */
const shrunkByButtons = ["jinbi", "baoshi"];

export default [
  {
    package: "Comm",
    images: {
      common_icon_level: thing(experience, 100),
      ...Object.fromEntries(
        Object.entries(currencies).flatMap(([name, content]) => [
          [`common_daoju_${name}`, thing(content)],
          [`common_huobi_btn_${name}`, thing(content, shrunkByButtons.includes(name) ? 60 : 42)],
        ]),
      ),
      shangdian_btn_huang_max_shiping: thing(video(), 54),
      shangdian_btn_mini_lv_shiping: thing(video(), 40),
    },
  },
] satisfies ArtFile;
