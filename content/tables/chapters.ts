import { award } from "../../src/shared/award";
import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import { type ChapterRow, type DayRow, MovingDay } from "../../src/shared/tables/chapters";
import { chapters, type Field, fields } from "./battle/fields";
import { landOf, mapOf, modeLands } from "./battle/lands";

/** A land in each row. */
const names = [
  ["菜园小路", "萝卜地", "南瓜棚", "池塘边", "旧风车"],
  ["向日葵坡", "蘑菇林", "树洞街", "蜂蜜谷", "落叶桥"],
  ["萤火沼", "稻草人田", "葡萄架", "石磨坊", "芦苇荡"],
  ["苔藓阶", "樱桃园", "老井台", "雨伞坪", "蒲公英坡"],
  ["陶罐巷", "荷叶渡", "玉米迷宫", "晒谷场", "云朵梯田"],
  ["星星篱笆", "雪糕冰窖", "月光温室", "彩虹水渠", "百年豆树"],
].flat();

/**
 * On these days heroes move into a new board: on an old one there are so many stages that three of one seldom meet. Never
 * on the boss's day.
 */
const movingDays = [4, 7];

function dayRows(
  field: Field,
  map: number,
  bossCD: (day: number) => number | undefined,
): Record<number, DayRow> {
  const rows: Record<number, DayRow> = {};
  field.waves.forEach((waves, index) => {
    const day = index + 1;
    const countdown = bossCD(day);
    rows[day] = {
      ...(countdown !== undefined && { bossCD: countdown }),
      ...(day === 1 && { map }),
      // Zeros end the list.
      monster: [...waves.map(([kind, ...how]) => [field.base + kind, ...how]), [0, 0, 0, 0]].flat(),
    };
  });
  return rows;
}

const byNumber = <From, To>(list: From[], make: (item: From, number: number) => To): Record<number, To> =>
  Object.fromEntries(list.map((item, index) => [index + 1, make(item, index + 1)]));

const chapterDays = (field: Field, chapter: number) =>
  dayRows(field, mapOf(chapter), (day) => {
    const left = field.waves.length - day;
    return left > 0 && movingDays.includes(day) ? MovingDay : left;
  });

const fine = [1, 4, 8, 10, 13, 17];
const epic = [2, 5, 7, 12, 15, 16];

/** The epic hero whom everybody draws first: what he needs to grow up comes in the days after. */
const newcomer = { hero: 7, from: 3, to: 5, fragments: 8 };

/** Letters that bring the next commander, by the chapter whose last chest holds them. */
const appointed: Record<number, number> = { 6: 1, 11: 2, 17: 3, 24: 4 };
const appointments = (chapter: number) =>
  appointed[chapter] ? [award(MoneyType.AWARD_ITEM, appointed[chapter], 40102)] : [];

/** A chest in the first days, one in the middle and the big one behind the boss. */
function chests(days: number, chapter: number): ChapterRow["chaptChestAward"] {
  const diamonds = (count: number) => award(MoneyType.AWARD_DIAMOND, count);
  const fragments = (heroes: number[], count: number) =>
    award(MoneyType.AWARD_HERO, count, heroes[chapter % heroes.length]);
  const epics =
    chapter >= newcomer.from && chapter <= newcomer.to
      ? fragments([newcomer.hero], newcomer.fragments)
      : fragments(epic, 2);
  return [
    [Math.ceil(days / 3), [diamonds(10), fragments(fine, 10)]],
    [Math.ceil((days * 2) / 3), [diamonds(10), epics]],
    [days, [diamonds(20), award(MoneyType.AWARD_GOLD, 200 + 100 * chapter), ...appointments(chapter)]],
  ];
}

function chapterRow(field: Field, chapter: number): ChapterRow {
  const { days, boss, fresh } = chapters[chapter - 1];
  return {
    name: names[chapter - 1],
    chaptMaxNum: days,
    chaptImg: chapter,
    animationPos: [0, 0],
    animationScale: [1, 1],
    chaptChestAward: chests(days, chapter),
    intro: [[landOf(chapter)], fresh.map((kind) => field.base + kind), [field.base + boss]],
  };
}

export default {
  chapterCnf: byNumber(fields.chapters, chapterDays),
  mainlineconfig: byNumber(fields.chapters, chapterRow),
  skyTowerChaptConfig: byNumber(fields.temple, (field) => dayRows(field, modeLands.temple, () => 0)),
  impendingTowerChaptConfig: byNumber(fields.tower, (field, floor) =>
    dayRows(field, modeLands.tower, () => (floor % 5 === 0 ? 0 : undefined)),
  ),
  lostRelicChaptconfig: byNumber(fields.relic, (field) => dayRows(field, modeLands.relic, () => 0)),
} satisfies TablePart;
