import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { guest } from "../test/guest";

const { player, later, ask, bot, last } = guest();

it("thanks once a day for a visit and for a like, and with a chest for the tenth time", async () => {
  /** What a claim brought, or why it brought nothing. */
  const claim = async (flag: number) => {
    const refusal = await ask(MsgId.commWxClubAward, { flag });
    return refusal ?? last(MsgId.commShowAward)!.list.map(({ type }) => type);
  };
  const diamonds = [3];
  const potions = [16];
  expect(await claim(1)).toBe("先去游戏圈逛一逛");
  expect(await claim(3)).toBe("没有这份奖励");
  for (let day = 1; day <= 4; day++) {
    bot().send(MsgId.commWxClubVisit);
    expect([await claim(1), await claim(2), await claim(1)]).toEqual([diamonds, potions, "今天已经领过了"]);
    later(day);
  }
  bot().send(MsgId.commWxClubVisit);
  expect([await claim(1), await claim(2)]).toEqual([diamonds, [...potions, 6]]);
  expect(player().state.club).toEqual({ claims: 10, visits: 1, claimed: [1, 2] });
});
