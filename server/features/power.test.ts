import { expect, it } from "vitest";
import { CommanderModel } from "../../src/features/commander/CommanderModel";
import { EquipModel } from "../../src/features/equipment/EquipModel";
import { HeroModel } from "../../src/features/hero/HeroModel";
import { PlayerPropType } from "../../src/features/player/PlayerData";
import { PlayerModel } from "../../src/features/player/PlayerModel";
import { TalentModel } from "../../src/features/talent/TalentModel";
import { ToyModel } from "../../src/features/toy/ToyModel";
import { EquipLevel, EquipQuality } from "../../src/shared/equipment";
import { BagType } from "../../src/shared/items";
import { MoneyType } from "../../src/shared/money";
import { Branch } from "../../src/shared/talents";
import { grant } from "../goods";
import { onBothSides } from "../test/bothSides";
import { winDays } from "./chapters";

const hero = 1;
const sword = 20207;

const sides = onBothSides((player) => {
  winDays(player, 12, player.game.tables.mainlineconfig[12].chaptMaxNum);
  player.state.level = 30;
  const goods = [
    [MoneyType.AWARD_GOLD, 0, 1e7],
    [MoneyType.AWARD_DIAMOND, 0, 1e5],
    [MoneyType.AWARD_HeroExp, 0, 1e6],
    [MoneyType.AWARD_ITEM, 40101, 5000],
    [MoneyType.AWARD_ITEM, 40102, 20],
    [MoneyType.AWARD_ITEM, 40201, 500],
    [MoneyType.AWARD_ITEM, sword, 4],
    [MoneyType.AWARD_TOY_FRAG, 1, 100],
    [MoneyType.AWARD_HERO, hero, 500],
  ] as const;
  grant(
    player,
    goods.map(([type, id, count]) => ({ type, id, count })),
  );
});

/** As the server has it, on the home screen, and as the heroes' own pages have it together. */
const powers = () => [
  sides.player.state.power,
  PlayerModel.Ins.playerData.GetPropValue(PlayerPropType.P_Actor_Power),
  HeroModel.Ins.heroBattles.reduce((sum, id) => sum + HeroModel.Ins.GetHeroFightPower(id), 0),
];
const swords = () =>
  [BagType.CommanderEquip, BagType.Equip].flatMap((bag) =>
    sides.player.state.bags[bag].filter(({ id }) => id === sword).map(({ series }) => series!),
  );

type Change = "up" | "down" | "same";

const acts: readonly (readonly [Change, act: () => void])[] = [
  ["up", () => EquipModel.Ins.CTakeOn(BagType.CommanderEquip, swords()[0])],
  ["up", () => EquipModel.Ins.CEquipLevel(swords()[0], EquipLevel.UpAll)],
  ["up", () => EquipModel.Ins.CEquipQuality(swords().slice(0, 3), EquipQuality.Compose)],
  ["down", () => EquipModel.Ins.CEquipLevel(swords()[0], EquipLevel.Reset)],
  ["up", () => CommanderModel.Ins.CCommanderUpLv(1)],
  ["up", () => CommanderModel.Ins.CCommanderActive(2)],
  ["same", () => CommanderModel.Ins.CCommanderBattle(2)],
  ["up", () => TalentModel.Ins.ActiveTalent(1, Branch.Normal)],
  ["up", () => ToyModel.Ins.ToyAction(1)],
  ["up", () => ToyModel.Ins.ToyAction(1)],
  ["up", () => HeroModel.Ins.CLevelUp(hero, 1)],
  ["up", () => HeroModel.Ins.CStarUp(hero)],
  ["down", () => HeroModel.Ins.CReBorn(hero)],
  ["down", () => EquipModel.Ins.CTakeOff(BagType.CommanderEquip, swords()[0])],
];

it("is the same everywhere, whatever makes the heroes stronger or weaker", async () => {
  for (const [step, [change, act]] of acts.entries()) {
    const [before = 0] = powers();
    act();
    for (let frame = 0; frame < 6; frame++) await sides.page.step();
    const [after = 0, ...others] = powers();
    const changed = after > before ? "up" : after < before ? "down" : "same";
    expect([step, changed, ...others]).toEqual([step, change, after, after]);
  }
  const before = powers();
  await sides.again();
  expect(powers()).toEqual(before);
});
