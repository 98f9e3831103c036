import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { guest } from "../test/guest";

const { diamonds, later, ask } = guest({ level: 30 });
/** Sends a developer's command; gives the refusal, if there was one. */
const say = (msg: string) => ask(MsgId.commGM, { msg });

it("gives each deal of the market once a day, or all paid ones together before the first", async () => {
  expect(await say("@recharge 511")).toBe("活动已结束");

  // The first market comes a week after the hubs.
  later(7);
  expect([await say("@award 10 50 1"), await say("@award 10 50 1"), diamonds()]).toEqual([
    undefined,
    "已达购买上限",
    20,
  ]);
  expect([await say("@recharge 514"), await say("@recharge 512"), diamonds()]).toEqual([
    undefined,
    "已达购买上限",
    20 + 480,
  ]);
  later(8);
  expect([await say("@recharge 512"), await say("@recharge 514"), await say("@recharge 511")]).toEqual([
    undefined,
    "今日优惠已失效",
    undefined,
  ]);
});
