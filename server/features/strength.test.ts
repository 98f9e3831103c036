import { beforeAll, beforeEach, expect, it } from "vitest";
import { CfgMgr, ports } from "../../src/base";
import { CommanderModel } from "../../src/features/commander/CommanderModel";
import { AttrModel } from "../../src/features/hero/AttrModel";
import { TalentModel } from "../../src/features/talent/TalentModel";
import { ToyModel } from "../../src/features/toy/ToyModel";
import { type MsgId as Id, MsgId, type Request } from "../../src/net/schema/ProtoDict";
import type { Fields, other } from "../../src/net/schema/schema.js";
import { BroughtBy } from "../../src/shared/brought";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { bonuses } from "../bonuses";
import { grant } from "../goods";
import { Bot } from "../test/bot";
import { content } from "../test/content";
import { useServer } from "../test/world";
import { winDays } from "./chapters";
import { deedsInAll } from "./quests";

const [commanderKind, toyKind] = [1, 2] as const;
const [notes, letters, seedBooks] = [40101, 40102, 40201];
/** Skills: the first two are of one kind, the third is always known. The toys 1 and 2 give the last. */
const [water, reseed, wall, train] = [13101, 13102, 13104, 14010];

const server = useServer();
let bot: Bot;
let account = "";

beforeAll(() => {
  Object.assign(server.game, { tables: content.tables });
});
beforeEach(async (test) => {
  account = `strong ${test.task.id}`;
  bot = await Bot.login(server.port, account, server.password);
});

const player = () => server.game.playerOf(account)!;
const clear = (chapter: number, level = 1) =>
  player().run(() => {
    winDays(player(), chapter, server.game.tables.mainlineconfig[chapter].chaptMaxNum);
    player().state.level = level;
  });
const give = (type: MoneyType, id: number, count: number) =>
  player().run(() => void grant(player(), [{ type, id, count }]));
const held = (type: MoneyType, id: number) => server.game.goods.get(type)!.count!(player(), id);
const done = (deed: Deed) => deedsInAll(player(), deed);

/** Sends a request; gives the refusal, if there was one. */
async function ask<I extends Id>(id: I, message: Fields<Request<I>>): Promise<string | undefined> {
  bot.received.length = 0;
  bot.send(id, message);
  await bot.ask(MsgId.actorBeatTime);
  const tip = bot.received.find((entry) => entry.id === MsgId.commTipmsg);
  return (tip?.message as { msg: string } | undefined)?.msg;
}

it("fills a commander's bar from one breakthrough to the next", async () => {
  player().run(() => {
    Object.assign(player().state.commanders, { 1: 4, 2: 9, 3: 10, 4: 25, 5: 60 });
    player().push(MsgId.commanderInfo);
  });
  await bot.ask(MsgId.actorBeatTime);
  const { message } = bot.received.findLast(({ id }) => id === MsgId.commanderInfo)!;
  const { list } = message as other.SCommanderList;
  const { commanderupConfig } = player().game.tables;
  const bars = list.map(({ id, lv, exp }) => `${exp}/${commanderupConfig[id][lv].exp}`);
  expect(bars).toEqual(["3/8", "8/8", "0/9", "5/9", "10/10"]);
});

it("wins commanders with letters, and lets them rise with notes", async () => {
  give(MoneyType.AWARD_ITEM, letters, 1);
  expect(await ask(MsgId.commanderActive, { id: 2 })).toBe("尚未开放");
  clear(3);
  expect(await ask(MsgId.commanderBattle, { battle: 2 })).toBe("指挥官尚未激活");
  expect(await ask(MsgId.commanderActive, { id: 3 })).toBe("聘书不足");
  expect(await ask(MsgId.commanderActive, { id: 2 })).toBeUndefined();
  expect(await ask(MsgId.commanderActive, { id: 2 })).toBe("指挥官已激活");
  await ask(MsgId.commanderBattle, { battle: 2 });
  give(MoneyType.AWARD_ITEM, notes, 10 + 12 + 13);
  for (const refusal of [undefined, undefined, "作战笔记不足"])
    expect(await ask(MsgId.commanderLevel, { id: 2 })).toBe(refusal);
  expect(player().state).toMatchObject({ commanders: { 1: 1, 2: 3 }, deployedCommander: 2 });
  expect([held(MoneyType.AWARD_ITEM, notes), done(Deed.CommanderLevel)]).toEqual([13, 2]);
  player().run(() => Object.assign(player().state.commanders, { 2: 60 }));
  expect(await ask(MsgId.commanderLevel, { id: 2 })).toBe("已达到最高等级");
});

it("knows three skills from chapter 3 on, and takes one of each kind along", async () => {
  clear(2);
  expect(player().state.skillSlots[commanderKind]).toEqual([0, 0, 0]);
  clear(3);
  expect(player().state.skillSlots[commanderKind]).toEqual([water, wall, 13107]);
  const slot = (index: number, id: number) =>
    ask(MsgId.commanderSkillUpdate, { index, id, flag: commanderKind });
  expect(await ask(MsgId.commanderSkillAct, { id: reseed, flag: commanderKind })).toBe("条件未满足");
  clear(5);
  expect(await slot(1, reseed)).toBe("技能尚未激活");
  await ask(MsgId.commanderSkillAct, { id: reseed, flag: commanderKind });
  expect(await slot(2, reseed)).toBe("同类技能只能带一个");
  expect(await slot(4, reseed)).toBe("技能栏不存在");
  await slot(1, reseed);
  await slot(3, wall);
  expect(player().state.skillSlots[commanderKind]).toEqual([reseed, 0, wall]);
});

it("sets toys going, and their pair gives a skill that grows with them", async () => {
  const fragments = (id: number, count: number) => give(MoneyType.AWARD_TOY_FRAG, id, count);
  fragments(1, 10 + 10 + 12 + 14 + 16);
  fragments(2, 25);
  expect(await ask(MsgId.toyActive, { id: 1 })).toBe("尚未开放");
  clear(11);
  const act = () => ask(MsgId.commanderSkillAct, { id: train, flag: toyKind });
  const star = () => ask(MsgId.toySkillStar, { skillId: train });
  await ask(MsgId.toyActive, { id: 1 });
  expect([await act(), await ask(MsgId.toyLevel, { id: 2 })]).toEqual(["条件未满足", "玩具尚未激活"]);
  await ask(MsgId.toyActive, { id: 2 });
  expect([await star(), await act(), await star()]).toEqual(["技能尚未激活", undefined, "条件未满足"]);
  for (let level = 1; level < 5; level++) await ask(MsgId.toyLevel, { id: 1 });
  expect([await star(), player().state.toys, held(MoneyType.AWARD_TOY_FRAG, 1)]).toEqual([
    "条件未满足",
    { 1: 5, 2: 1 },
    0,
  ]);
  player().run(() => Object.assign(player().state.toys, { 2: 5 }));
  expect([await star(), player().state.battleSkills[train], done(Deed.ToyLevel)]).toEqual([undefined, 2, 6]);
});

it("lights talents from the foot of the ladder, as far as the player's level goes", async () => {
  const light = (index: number, flag = 0) => ask(MsgId.talentActive, { index, flag });
  give(MoneyType.AWARD_ITEM, seedBooks, 5 + 6 + 7 + 8 + 9 + 20);
  expect(await light(1)).toBe("尚未开放");
  clear(1, 15);
  expect(await light(2)).toBe("请先点亮前一个天赋");
  for (const index of [1, 2, 3, 4]) expect(await light(index)).toBeUndefined();
  expect([await light(5), await light(5, 1)]).toEqual(["达到16级才能点亮", "请先点亮前一个天赋"]);
  clear(1, 16);
  expect([await light(5), await light(5, 1), await light(6)]).toEqual([
    undefined,
    undefined,
    "达到17级才能点亮",
  ]);
  expect([player().state.talents, held(MoneyType.AWARD_ITEM, seedBooks)]).toEqual([[5, 5], 0]);
});

it("brings the same into a battle as the player's own page", () => {
  clear(11, 40);
  player().run(() =>
    Object.assign(player().state, {
      commanders: { 1: 21, 2: 10, 5: 30 },
      battleSkills: { [water]: 1, [wall]: 1, 13107: 1, [train]: 3, 14050: 1 },
      skillSlots: { [commanderKind]: [water, 0, wall], [toyKind]: [0, train, 14050] },
      toys: { 1: 12, 2: 10, 9: 3, 10: 1 },
      talents: [13, 10],
    }),
  );
  const told = <T>(id: Id) => server.game.views.get(id)!(player()) as T;
  CfgMgr.Ins.SetTables(server.game.tables);
  ports.attributes = AttrModel.Ins;
  TalentModel.Ins.OnInitCache();
  for (const model of [TalentModel, ToyModel, CommanderModel]) model.Ins.OnPlayerInit();
  ToyModel.Ins.SToyInfo(told<other.SToyInfo>(MsgId.toyInfo));
  TalentModel.Ins.STalentInfo(told<other.STalentInfo>(MsgId.talentInfo));
  CommanderModel.Ins.SCommanderList(told<other.SCommanderList>(MsgId.commanderInfo));

  const own = bonuses(player(), 2 + 16 + 32);
  expect(Object.fromEntries(AttrModel.Ins.GetAllSystemAttrDic())).toEqual(own);
  const brought = (by: BroughtBy) =>
    server.game.features.find(({ battle }) => battle?.[by])!.battle![by]!(player(), []);
  expect(CommanderModel.Ins.GetFightArray()).toEqual(brought(BroughtBy.Commanders));
  expect(TalentModel.Ins.activedDic).toEqual(brought(BroughtBy.Talents).skills);
  expect(brought(BroughtBy.Commanders)).toMatchObject({
    mixSkill: [water, wall],
    toySkill: [train, 14050],
    display: { [train]: 14016 },
  });
});
