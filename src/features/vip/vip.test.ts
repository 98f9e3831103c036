import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import currencies from "../../../content/tables/currencies";
import items from "../../../content/tables/items";
import privileges from "../../../content/tables/privileges";
import vip from "../../../content/tables/vip";
import { CfgMgr, TimeUtil } from "../../base";
import { actor, other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { PrivilegeType } from "../../shared/tables/privileges";
import { CommModel } from "../common/CommModel";
import { PlayerModel } from "../player/PlayerModel";
import { HeroUpCardModel, HeroUpCardType } from "./HeroUpCardModel";
import { PrivilegeModel } from "./PrivilegeModel";
import { VipModel } from "./VipModel";

const Day = 86400;
const now = 100 * Day;
const cards = HeroUpCardModel.Ins;
const model = VipModel.Ins;
const sum = (type: PrivilegeType) => PrivilegeModel.Ins.GetActivatedPgWithType(type);
const setLevel = (level: number) => vi.spyOn(PlayerModel.Ins, "GetPlayerVipLevel").mockReturnValue(level);
const card = (id: number, time: number, daily = 0) => new other.MonthCardInfo({ id, time, daily });

beforeAll(() => {
  const fighting = { ...privileges.privilegeConfig[7], skillId: 17001 };
  CfgMgr.Ins.SetTables({
    ...vip,
    ...currencies,
    ...items,
    privilegeConfig: { ...privileges.privilegeConfig, 7: fighting },
    menuTableConfig: [],
  } as unknown as Tables);
});
beforeEach(() => {
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  cards.OnPlayerInit();
  model.Clear();
  model.OnPlayerInit();
  setLevel(0);
});

it("adds up the privileges of the level and of the cards that still run", () => {
  expect([sum(PrivilegeType.EnergyMax), PrivilegeModel.Ins.GetActivatedSkill()]).toEqual([0, { skills: [] }]);
  setLevel(2);
  cards.SMonthCardList({ list: [card(1, now - 6 * Day), card(2, now)] });
  const both = [sum(PrivilegeType.EnergyMax), sum(PrivilegeType.GameSpeed)];
  expect(both).toEqual([30, 1]);
  expect(sum(PrivilegeType.Hang)).toBeCloseTo(0.15);
  expect(PrivilegeModel.Ins.GetActivatedSkill()).toEqual({ skills: [[17001, 1]] });
  vi.mocked(TimeUtil.GetServerTime).mockReturnValue(now + Day);
  expect([sum(PrivilegeType.EnergyMax), sum(PrivilegeType.Hang)]).toEqual([10, 0.05]);
});

it("counts the cards whose award of the day waits", () => {
  expect(cards.CheckValidityPeriod(HeroUpCardType.Weekly)).toBe(-1);
  cards.SMonthCardList({ list: [card(1, now - 8 * Day), card(2, now - 10 * Day)] });
  expect([1, 2].map((id) => cards.CheckValidityPeriod(id))).toEqual([0, 20]);
  expect(cards.GetReddotNums()).toBe(1);
  cards.SMonthCardUpdate(card(2, now - 10 * Day, 1));
  expect([cards.GetReddotNums(), cards.cardInfos.length]).toEqual([0, 2]);
  expect(
    cards.GetPgDatas(HeroUpCardType.Weekly).map(({ content, isSpecial }) => [content, isSpecial]),
  ).toEqual([
    ["战斗可以开启3倍速度", true],
    ["体力上限提高20点", false],
    ["挂机收益提高10%", false],
  ]);
});

it("takes the bought gifts whether or not the day's gift is claimed", () => {
  const states = () => [0, 1].map((level) => model.GetVipLevelItemData(level)?.giftState);
  model.SVipInfo(new actor.SVipInfo({ award: 0, buy: [0, 1, 0, 1] }));
  expect([model.dayAwardState, ...states()]).toEqual([
    AwardState.Claimable,
    AwardState.Open,
    AwardState.Claimed,
  ]);
  model.SVipInfo(new actor.SVipInfo({ award: 1, buy: [1] }));
  model.SVipBuy(new actor.VipBuy({ level: 99 }));
  expect([model.dayAwardState, ...states()]).toEqual([
    AwardState.Claimed,
    AwardState.Claimed,
    AwardState.Claimed,
  ]);
});

it("shows the next levels only from a level on, and marks those that nobody has looked at", () => {
  expect([model.GetTableDatas().length, model.GetNextUpLevelExp()]).toEqual([6, 60]);
  setLevel(5);
  expect(model.GetTableDatas().map(({ isULock }) => isULock)).toEqual([
    ...Array(6).fill(true),
    ...Array(4).fill(false),
  ]);
  CommModel.Ins.LocalSetting("VipTab4", "1");
  CommModel.Ins.LocalSetting("VipTab8", "0");
  expect([4, 5, 6, 8].map((level) => model.GetExistNewLevel(level))).toEqual([0, 1, 0, 1]);
  setLevel(9);
  expect([model.IsMaxLevel(), model.GetNextUpLevelExp()]).toEqual([true, -1]);
});
