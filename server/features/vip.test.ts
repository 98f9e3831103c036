import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import { privilege } from "../privileges";
import { guest } from "../test/guest";

const { player, diamonds, give, later, ask } = guest();

it("raises the VIP level with what is paid, and with it the limit of stamina", () => {
  const { state } = player();
  give(MoneyType.AWARD_Vip, 299);
  expect([state.vipLevel, state.vipExp, privilege(player(), PrivilegeType.EnergyMax)]).toEqual([1, 299, 10]);
  expect(state.staminaTime).toBeGreaterThan(0);
  give(MoneyType.AWARD_Vip, 1_000_000);
  expect(state.vipLevel).toBe(9);
});

it("gives the day's VIP gift once, and sells each reached level's gift once", async () => {
  expect(await ask(MsgId.actorVipLevelAward)).toBe("皇室特权尚未开启");
  player().state.systems.push(17);
  give(MoneyType.AWARD_Vip, 60);
  await ask(MsgId.actorVipLevelAward);
  expect([diamonds(), await ask(MsgId.actorVipLevelAward), diamonds()]).toEqual([10, "今天已经领取过了", 10]);
  const buy = (level: number) => ask(MsgId.actorVipBuy, { level });
  expect([await buy(2), await buy(1)]).toEqual(["VIP等级不足", "钻石不足"]);
  give(MoneyType.AWARD_DIAMOND, 200);
  expect([await buy(1), await buy(1), diamonds()]).toEqual([undefined, "礼包已购买", 110]);
  later(1);
  expect(await ask(MsgId.actorVipLevelAward)).toBeUndefined();
});

it("lets a card grant its privileges and a gift a day until it runs out; paid early, it lasts longer", async () => {
  const daily = () => ask(MsgId.monthCardDaily, { id: 1 });
  const isFast = () => privilege(player(), PrivilegeType.GameSpeed) > 0;
  expect([await daily(), isFast()]).toEqual(["特权卡未激活", false]);
  await ask(MsgId.commGM, { msg: "@recharge 600" });
  expect([diamonds(), await daily(), diamonds(), await daily()]).toEqual([
    120,
    undefined,
    180,
    "今天已经领取过了",
  ]);
  later(6);
  await ask(MsgId.commGM, { msg: "@recharge 600" });
  later(13.9);
  expect([isFast(), await daily()]).toEqual([true, undefined]);
  later(14);
  expect([isFast(), await daily()]).toEqual([false, "特权卡未激活"]);
});
