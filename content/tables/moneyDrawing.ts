import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import type { MoneyDrawingKind, MoneyDrawingRow } from "../../src/shared/tables/moneyDrawing";
import { goods, some } from "./goods/worth";

const lastChapter = 30;

/** Times one, two or five. */
const criNum: MoneyDrawingRow["criNum"] = [
  [1, 6000],
  [2, 3000],
  [5, 1000],
];

const rows = (award: (chapter: number) => MoneyDrawingRow["minAward"]) =>
  Object.fromEntries(
    Array.from({ length: lastChapter }, (_, index) => [index + 1, { minAward: award(index + 1), criNum }]),
  );

const kind = (title: string, effId: number): MoneyDrawingKind => ({
  title,
  btnTxt: `${title}{0}次`,
  usedTxt: "今天{0}/{1}次",
  refTxt: "零点再来",
  endTxt: "皇室特权",
  freeTime: 1,
  maxTime: 5,
  adTime: 0,
  consume: some(goods.diamond, 15),
  adConsume: { type: 10, id: 28, count: 1 },
  effId,
  effSize: 1,
});

export default {
  moneyDrawingGlobalConfig: {
    1: kind("炼金", effectNumbers.fortune),
    2: kind("炼药", effectNumbers.alchemy),
  },
  moneyDrawingConfig: {
    1: rows((chapter) => some(goods.gold, Math.round(600 * 1.07 ** chapter))),
    2: rows((chapter) => some(goods.potion, 15 + Math.floor(chapter / 3))),
  },
} satisfies TablePart;
