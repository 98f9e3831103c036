import type { Tables } from "../../src/shared/tables";
import { goods, some } from "./goods/worth";

export default {
  questionConfig: [
    "菜园想听听你的话，三分钟就好。",
    "哪只虫子最淘气？哪颗豆子最贴心？",
    "老朋友，下一座菜园种什么，你来说。",
  ].map((desc, index) => ({
    id: index + 1,
    desc,
    awards: [some(goods.diamond, 100)],
    unlockCond: [[2, 22, 0]],
  })),
} satisfies Partial<Tables>;
