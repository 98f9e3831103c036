import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { other } from "../../src/net/schema/schema.js";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { did } from "../deeds";
import { grant } from "../goods";
import { guest } from "../test/guest";

const evening = new Date(2026, 4, 1, 22).getTime();

const { player, clear, later, ask } = guest({ at: evening });
const does = (deed: Deed, count: number) => player().run(() => did(player(), deed, count));
/** Nothing while none is on. */
const info = () => player().game.views.get(MsgId.jNHInfo)!(player()) as Partial<other.SJiaNianHuaInfo>;
const claim = (dayIndex: number, taskIndex: number) => ask(MsgId.jNHTaskAward, { dayIndex, taskIndex });
const buy = (id: number) => ask(MsgId.jNHBuy, { id });
const done = undefined;
const over = "活动已结束";

it("comes with chapter 5, opens a day at each midnight, and counts from its beginning", async () => {
  does(Deed.DayWon, 100);
  expect([await claim(1, 1), info()]).toEqual([over, []]);
  clear(5);
  does(Deed.DayWon, 10);
  // Tasks 4 to 7 ask for days won: 10, 25 ...
  const [first, second] = info().dayTask![0].list.slice(3);
  expect([first, second]).toEqual([
    { progress: 10, status: 2 },
    { progress: 10, status: 0 },
  ]);
  expect([await claim(1, 5), await claim(2, 1), await claim(1, 4)]).toEqual([
    "任务未完成",
    "任务不存在",
    done,
  ]);
  expect([await claim(1, 4), player().state.carnival.points]).toEqual(["任务未完成", 1]);
  const days = [0, 0.1, 1, 5, 6, 6.9].map((time) => {
    later(time);
    return info().dayTask?.length;
  });
  expect(days).toEqual([1, 2, 2, 6, 7, 7]);
  later(7);
  expect([await claim(1, 5), await buy(1011), info()]).toEqual([over, over, []]);
});

it("counts all seven days for who comes on each, the first one too", async () => {
  clear(5);
  const { carnivalConfig, carnivalTaskConfig } = player().game.tables;
  const last = carnivalConfig[1][7].task;
  for (let day = 1; day < 7; day++) later(day);
  const place = last.findIndex((id) => {
    const { taskType, taskTargetCount } = carnivalTaskConfig[id];
    return taskType === Deed.Visit && taskTargetCount === 7;
  });
  expect(info().dayTask![6].list[place]).toEqual({ progress: 7, status: 2 });
});

it("sells baskets of opened days, as often as each may be had", async () => {
  clear(5);
  expect(await buy(1011)).toBe("钻石不足");
  player().run(() => void grant(player(), [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: 1000 }]));
  expect([await buy(1021), await buy(2011), await buy(1011), await buy(1011), await buy(1011)]).toEqual([
    "礼包尚未开放",
    "礼包尚未开放",
    done,
    done,
    "已达购买上限",
  ]);
  expect(player().state.money[MoneyType.AWARD_DIAMOND]).toBe(940);
});

it("gives each gift for points once, and sends by letter what was forgotten", async () => {
  clear(5);
  const gift = (index: number) => ask(MsgId.jNHScoreAward, { index });
  player().run(() => {
    player().state.carnival.points = 69;
  });
  const no = "领取条件不足";
  expect([await gift(8), await gift(1), await gift(1), await gift(9)]).toEqual([no, done, no, "奖励不存在"]);
  // Tasks that are done and not claimed, like the chapter with which it began, bring the last points.
  does(Deed.DayWon, 10);
  later(8);
  const letter = player().state.letters.find(({ title }) => title === "嘉年华结束了");
  const wizard = { type: MoneyType.AWARD_HERO, id: 6, count: 60 };
  expect(letter?.awards).toContainEqual(wizard);
  expect(letter?.awards).toContainEqual({ type: MoneyType.AWARD_GOLD, id: 0, count: 1000 });
  later(9);
  expect(player().state.letters.filter(({ title }) => title === "嘉年华结束了")).toHaveLength(1);
});

it("comes again with the harvest after four weeks, and then every eight", () => {
  clear(5);
  const gears = [34.9, 35, 42, 90.9, 91].map((time) => {
    later(time);
    const { isOn, gear } = player().state.carnival;
    return isOn && gear;
  });
  expect(gears).toEqual([false, 2, false, false, 2]);
});
