import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { TaskType } from "../../src/shared/tables/quests";
import { guest } from "../test/guest";
import { addPassExperience } from "./gatePass";

const id = 1001;

const { player, diamonds, later, ask } = guest({ level: 11 });
const pass = () => player().state.passes[id];
const gain = (exp: number) => player().run(() => addPassExperience(player(), exp));
const claim = (index: number, awardType = 0) => ask(MsgId.passportAward, { id, index, awardType });
const recharge = (product: number) => ask(MsgId.commGM, { msg: `@recharge ${product}` });

it("gives each level's award once, those of the pass only to who has bought one", async () => {
  gain(250);
  expect([pass().level, pass().exp]).toEqual([2, 50]);
  const tries = [await claim(0), await claim(0), await claim(3), await claim(1, 1), await claim(1, 7)];
  expect(tries).toEqual([undefined, "领取条件不足", "领取条件不足", "领取条件不足", "奖励不存在"]);
  expect(diamonds()).toBe(50);
  await recharge(200);
  expect([await claim(1, 1), await claim(1, 1), diamonds()]).toEqual([undefined, "领取条件不足", 350]);
});

it("sells each pass once, the gold one for less to who has the other", async () => {
  expect([await recharge(202), await recharge(200), await recharge(200), await recharge(201)]).toEqual([
    "已购买",
    undefined,
    "已购买",
    "已购买",
  ]);
  expect([await recharge(202), pass().level, diamonds()]).toEqual([undefined, 10, 680]);
  // Its quests open with it.
  expect(player().state.quests[TaskType.day].find((quest) => quest.id === 111)?.stat).toBe(0);
});

it("sells the next level, and opens a chest for all further experience after the last", async () => {
  const buyLevel = (level: number) => ask(MsgId.passportLevel, { id, level });
  expect([await buyLevel(2), await buyLevel(1)]).toEqual(["等级已解锁", "钻石不足"]);
  player().state.money[MoneyType.AWARD_DIAMOND] = 30;
  expect([await buyLevel(1), pass().level, diamonds()]).toEqual([undefined, 1, 0]);
  gain(2900 + 450);
  expect([pass().level, pass().exp, await buyLevel(31)]).toEqual([30, 450, "等级已解锁"]);
  expect([await claim(-1), await claim(-1), await claim(-1), pass().exp]).toEqual([
    undefined,
    undefined,
    "领取条件不足",
    50,
  ]);
});

it("sends what was not claimed by letter when it ends, and begins the next", async () => {
  gain(100);
  await claim(0);
  later(30);
  expect(await claim(1)).toBe("活动已结束");
  const { letters, passes } = player().state;
  expect([letters.find(({ title }) => title === "冒险战令结束了")?.awards, Object.keys(passes)]).toEqual([
    [{ type: 6, id: 40101, count: 10 }],
    ["1002"],
  ]);
  expect(await recharge(200)).toBeUndefined();
});

it("lets no level of the gold pass be lost: what leads beyond the last one counts for chests", async () => {
  gain(2550);
  await recharge(201);
  expect([pass().level, pass().exp]).toEqual([30, 550]);
});
