import { readFileSync, rmSync, writeFileSync } from "node:fs";
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../src/base";
import { Backup } from "../src/battle/Backup";
import { GameCtrl } from "../src/battle/GameCtrl";
import { drawOffer, situationOf } from "../src/battle/rules/offers/offers";
import { storage } from "../src/engine";
import { MsgId, type Request } from "../src/net/schema/ProtoDict";
import type { fuben } from "../src/net/schema/schema.js";
import { FightState, View } from "../src/shared/battle";
import { draws } from "../src/shared/chance";
import { Deed } from "../src/shared/deeds";
import { MoneyType } from "../src/shared/money";
import { serverTime } from "./clock";
import type { Feature } from "./feature";
import { features } from "./features";
import { Game } from "./game";
import { grant } from "./goods";
import { type Player, refuse } from "./player";
import { content } from "./test/content";
import { makeFolder } from "./test/folder";
import { Page } from "./test/page";

// Hundreds of battles would wait for the disk.
vi.mock("./journal", () => ({
  Journal: class {
    read = (file: string) => readFileSync(file, "utf8");
    async write(texts: ReadonlyMap<string, string>) {
      for (const [file, text] of texts) writeFileSync(file, text);
    }
    end() {}
  },
}));
vi.mock("./disk", async (load) => ({ ...(await load<object>()), syncFolder: async () => {} }));

/** One day: two moves, many coins, and a bug whom only a revive stops. */
const tables = (() => {
  const all = structuredClone(content.tables);
  all.skillCnf[10000].param!.splice(1, 4, 2, 2, 4, 4);
  all.heroGlobalConfig.weightCoin = 0.4;
  all.mainlineconfig[1].chaptMaxNum = 1;
  all.chapterCnf = { 1: { 1: { monster: [101, 1, 1, 0, 0, 0, 0, 0], map: 1 } } };
  Object.assign(all.monsterCnf[101], { hp: [0, 1_000_000], power: 90 });
  return all;
})();

let folder: string;
let page: Page;
let accounts = 0;

/** The server starts anew. */
function serve(): Game {
  page?.game.saves.stop();
  const game = new Game(folder, tables, { ver: 1, num: content.num });
  // The same boards and cards for each battle of a test: a box opens.
  game.settings.secret = "3";
  return game;
}
/** All that quests have heard. */
const deeds: [Deed, number][] = [];
const listener: Feature = { heard: (_player, deed, count) => void deeds.push([deed, count]) };

const kept = () => page.game.playerOf(page.account)!.state;

beforeAll(() => {
  (features as Feature[]).push(listener);
  Page.start();
});
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date", "performance", "setTimeout", "clearTimeout"] });
  folder = makeFolder();
  deeds.length = 0;
});
afterEach(async () => {
  delete tables.chapterCnf[1][2];
  delete tables.chapterCnf[1][1].bossCD;
  page.close();
  await page.game.saves.done();
  page.game.saves.stop();
  vi.useRealTimers();
  rmSync(folder, { recursive: true, force: true });
});

/** The same chance for each battle of a test. */
const seed = () => void vi.spyOn(Math, "random").mockImplementation(draws(18));

/** A player who can pay for one revive, and is otherwise as he is prepared, sets out to the first chapter. */
async function setOut(prepare = (_player: Player) => {}): Promise<void> {
  page = new Page(serve(), `player ${++accounts}`);
  page.open();
  await page.until(() => page.isFree);
  const player = page.game.playerOf(page.account)!;
  player.run(() => {
    grant(player, [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: 30 }]);
    prepare(player);
  });
  await page.game.saves.done();
  seed();
  page.frames = 0;
  page.begin();
}

/** The battle was won, settled once, and the player is home. */
async function expectWon(diamonds = 10): Promise<void> {
  const isWon = () => kept().battle?.result?.isWon;
  await page.until(() => {
    if (kept().battle?.end?.isForged !== undefined) throw new Error("The log was not believed");
    // The word that began the battle was lost: the player tries again.
    if (page.idle > 2000 && !isWon()) page.begin();
    return page.isFree && isWon() === true;
  });
  const { money, battle, chapterDays, fragments } = kept();
  expect(battle?.result).toMatchObject({ isWon: true, day: 1 });
  expect([money[MoneyType.AWARD_GOLD], money[MoneyType.AWARD_DIAMOND]]).toEqual([5220, diamonds]);
  expect([chapterDays, fragments[1]]).toEqual([1, 15]);
}

/** Plays the same battle again and again; what breaks it comes a message later each time. */
async function breakEverywhere(onBreak: () => void, every = 1): Promise<number> {
  let times = 0;
  const own = folder;
  for (let at = 1; ; at += every) {
    // On a busy machine its time may be up: then the next test has begun.
    if (folder !== own) throw new Error("Too late");
    await setOut();
    Object.assign(page, { breakAt: at, onBreak });
    await expectWon();
    if (page.frames < at) return times;
    times++;
    page.close();
  }
}

it("offers skills and a revive on the way to a battle's end", async () => {
  await setOut();
  await expectWon();
  const { SkillOptionPanel, ReviveUI, ResultSuccess } = View;
  expect([...new Set(page.views)]).toEqual([SkillOptionPanel, ReviveUI, ResultSuccess]);
});

it("wins the same wherever the line breaks", async () => {
  expect(await breakEverywhere(() => page.wire!.cut())).toBeGreaterThan(60);
});

it("wins the same whenever the server is killed and comes back", async () => {
  const restart = () => {
    page.game.saves.stop();
    page.game = serve();
    page.wire!.cut();
  };
  expect(await breakEverywhere(restart, 6)).toBeGreaterThan(9);
});

it("goes on with the battle wherever the page was closed", async () => {
  const reload = () => {
    page.close();
    page.open();
  };
  expect(await breakEverywhere(reload, 3)).toBeGreaterThan(20);
});

it("goes on after a boss's revive, though the page had no frame left to show it", async () => {
  tables.chapterCnf[1][1].bossCD = 0;
  await setOut();
  await page.until(() => page.views.includes(View.ReviveUI));
  const { days } = GameCtrl.battle;
  const { Revive } = days;
  const onBreak = () => {
    page.close();
    page.open();
  };
  days.Revive = (percent) => {
    Revive.call(days, percent);
    page.wire!.deliver();
    Object.assign(page, { breakAt: page.frames + 1, onBreak });
  };
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect([page.resumed, kept().battle!.revives.length, kept().battle!.end?.isForged]).toEqual([
    1,
    1,
    undefined,
  ]);
});

it("goes on after a moving day on which the page was closed, and then the line broke", async () => {
  tables.chapterCnf[1][2] = { ...tables.chapterCnf[1][1], bossCD: -1 };
  await setOut();
  page.delays.set(MsgId.fubendayInit, 8000);
  const { requests } = page.game;
  const deal = vi.fn(requests.get(MsgId.fubendayInit)!);
  requests.set(MsgId.fubendayInit, deal);
  const isDealt = () => deal.mock.results.some(({ value }) => value);
  await page.until(isDealt);
  page.close();
  page.open();
  deal.mockClear();
  await page.until(isDealt);
  page.wire!.cut();
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect([kept().battle!.result, kept().battle!.end?.isForged]).toMatchObject([{ day: 2 }, undefined]);
});

it("waits for the cards of the roulette when they come late", async () => {
  tables.chapterCnf[1][2] = tables.chapterCnf[1][1];
  tables.heroGlobalConfig.turntableDay = [1];
  await setOut();
  page.delays.set(MsgId.fubenOpenBox, 5000);
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect(page.views).toContain(View.PassRouletteUI);
  expect(kept().battle!.result).toMatchObject({ isWon: true, day: 2 });
});

it("asks again for cards that the server has refused", async () => {
  await setOut();
  const { requests } = page.game;
  const offer = requests.get(MsgId.fubenOpenBox)!;
  requests.set(MsgId.fubenOpenBox, () => {
    requests.set(MsgId.fubenOpenBox, offer);
    refuse("服务器繁忙");
  });
  await expectWon();
  expect(requests.get(MsgId.fubenOpenBox)).toBe(offer);
});

it("believes whoever closed the page on a level's cards, after which comes the roulette", async () => {
  tables.chapterCnf[1][2] = tables.chapterCnf[1][1];
  tables.heroGlobalConfig.turntableDay = [1];
  const bug = tables.monsterCnf[101];
  tables.monsterCnf[101] = { ...bug, hp: [0, 1, 1], exp: [0, 200] };
  await setOut();
  page.delays.set(MsgId.fubenOpenBox, 8000);
  await page.until(() => GameCtrl.battle?.data.state === FightState.AfterEnd);
  page.close();
  page.open();
  await page.until(() => page.isFree && !!kept().battle?.result);
  tables.monsterCnf[101] = bug;
  expect(page.views).toContain(View.PassRouletteUI);
  expect(kept().battle).toMatchObject({ end: { isWon: true }, result: { day: 2 } });
});

it("remembers that the wall has fallen, though the line went before the result was asked for", async () => {
  await setOut();
  page.givesUp = true;
  await page.until(() => !!kept().battle?.end);
  page.wire!.cut();
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect(kept().battle!.result!.isBeaten).toBe(true);
});

it("pays the days of a battle that the player does not go on with, and shows it", async () => {
  tables.chapterCnf[1][2] = tables.chapterCnf[1][1];
  await setOut();
  await page.until(() => kept().battle?.rest.days === 1);
  page.close();
  page.windows.length = 0;
  page.declines = true;
  page.open();
  await page.until(() => page.isFree && page.windows.includes("CommGetAwardsView"));
  expect(kept().battle!.result).toMatchObject({ isWon: false, day: 2 });
  expect(kept().chapterDays).toBe(1);
});

it("goes on with a battle that was won without a line, if the page was closed on its result", async () => {
  await setOut();
  const isRevived = () => page.views.includes(View.ReviveUI) && GameCtrl.battle.attr.HP > 0;
  await page.until(isRevived);
  page.isOffline = true;
  await page.until(() => page.views.includes(View.ResultSuccess));
  page.close();
  page.isOffline = false;
  page.open();
  await expectWon();
  expect(page.resumed).toBe(1);
});

it("does not offer to go on with a battle that is settled, although the phone still has it", async () => {
  const saves: [string, string][] = [];
  const setItem = vi.spyOn(storage, "setItem").mockImplementation((...save) => saves.push(save) > 0);
  await setOut();
  await expectWon();
  const getItem = vi
    .spyOn(storage, "getItem")
    .mockImplementation((key) => saves.findLast(([of]) => of === key)?.[1] ?? null);
  page.close();
  page.open();
  await page.until(() => page.isFree && page.idle > 1000);
  expect(page.resumed).toBe(0);
  setItem.mockRestore();
  getItem.mockRestore();
});

it("pays what was won when the phone keeps no save", async () => {
  vi.spyOn(storage, "setItem").mockReturnValue(false);
  await setOut();
  await page.until(() => page.views.includes(View.ReviveUI));
  page.close();
  page.open();
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect(kept().battle!.result).toMatchObject({ isWon: false, awards: [] });
  vi.mocked(storage.setItem).mockRestore();
  page.views.length = 0;
  page.begin();
  await expectWon();
});

// Clients that never played

type Message<Id extends MsgId> = Request<Id>;

/** A request as it comes over the line; answers what the player got for it. */
function ask<Id extends MsgId>(player: Player, id: Id, message: Partial<Message<Id>>) {
  const sent: unknown[] = [];
  player.run(() => void sent.push(player.game.requests.get(id)!(player, message)));
  return sent[0];
}

/** The player of a new server. */
function create(name: string): Player {
  page = new Page(serve(), name);
  return page.game.createPlayer(name);
}

const upload = (player: Player, step: number, entries: number[][]) =>
  player.game.streams.get(MsgId.fubenStep)!(player, { step, action: entries.map((value) => ({ value })) });

/** The uploads of a whole battle, as its player made them. */
async function record(): Promise<number[][][]> {
  await setOut();
  const steps: number[][][] = [];
  const { streams } = page.game;
  const take = streams.get(MsgId.fubenStep)!;
  streams.set(MsgId.fubenStep, (player, message) => {
    const { step, action } = message as Message<typeof MsgId.fubenStep>;
    steps[step - 1] = action.map(({ value }) => [...value]);
    return take(player, message);
  });
  await expectWon();
  return steps;
}

it("pays nothing without a battle that was fought", async () => {
  const player = create("idle");
  expect(ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 })).toBeUndefined();
  ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
  const reply = { id: 1, lvId: 1, win: 0, awards: [], firstAwards: [] };
  expect(ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 })).toEqual(reply);
  expect(player.state.chapterDays).toBe(0);
});

it.each([
  ["damaged", "{", 0],
  ["of an older release", '{"day":3}', 2],
])("leads on from a battle that is %s", async (_what, text, days) => {
  await setOut();
  const player = page.game.playerOf(page.account)!;
  const said = vi.spyOn(console, "error").mockReturnValue();
  for (const isUploading of [true, false]) {
    ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
    // As after a start of the server.
    player.run(() => player.push(MsgId.fubenLastBattle));
    player.state.battle!.rest.text = text;
    if (isUploading) upload(player, 1, [[4, 1]]);
    expect(ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1 })).toMatchObject({ win: 0, lvId: days + 1 });
  }
  expect(said).toHaveBeenCalledWith(expect.stringContaining("cannot be read"), expect.any(Error));
  said.mockRestore();
});

it("begins a battle of which nothing was heard again as it was: nobody waits for better luck", () => {
  const player = create("gambler");
  const sent = vi.spyOn(player, "send");
  const begin = () => {
    ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
    return sent.mock.calls.findLast(([id]) => id === MsgId.fubenBattle)![1] as fuben.SBattleInit;
  };
  Object.assign(player.state, { chapter: 1 });
  const first = begin();
  vi.advanceTimersByTime(60_000);
  // What a device has saved of the one before is another battle.
  expect(begin()).toEqual({ ...first, bId: 2 });
  // Who has thought better of his team takes the new one.
  player.state.lineUp.reverse();
  const { randomIdx } = first;
  expect(begin()).toMatchObject({ bId: 3, randomIdx, hero: first.hero.toReversed() });
  upload(player, 1, [[4, 1]]);
  expect(begin().randomIdx).not.toBe(randomIdx);
});

it("counts a try of which nothing was heard as soon as its fight could be over without a line", () => {
  const player = create("pilot");
  const { lineUp, relic } = player.state;
  Object.assign(player.state, { chapter: 30, systems: [15], relic: { ...relic, heroes: lineUp } });
  const { id } = player.game.views.get(MsgId.lostRelicInfo)!(player) as { id: number };
  const triesAfter = (seconds: number) => {
    vi.advanceTimersByTime(1000 * seconds);
    ask(player, MsgId.lostRelicBattleInit, { id });
    return player.state.relic.times;
  };
  expect([0, 10, 9, 10, 30].map(triesAfter)).toEqual([1, 1, 1, 2, 3]);
});

it.each([
  ["does not believe the highest pace without its privilege", 0, true],
  ["believes it when the card runs out in the battle", 5, undefined],
])("%s", async (_name, left, isForged) => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await setOut(({ state, game }) => {
    state.cards = {
      1: { time: serverTime() + left - 86_400 * game.tables.cardConfig[1].day, isClaimed: true },
    };
  });
  await page.until(() => !!GameCtrl.battle?.board.mouseEnabled);
  GameCtrl.battle.speed.add = 2;
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect(kept().battle!.end?.isForged).toBe(isForged);
  said.mockRestore();
});

it("lets newcomers set out for nothing until they have won a day, whatever their page says", () => {
  const player = create("newcomer");
  const unfinished = { key: `GuideKey${tables.mainlineGlobalConfig.newPlayerGuide}`, val: "0" };
  ask(player, MsgId.commSettingUpdate, unfinished);
  const stamina = () => player.state.money[MoneyType.AWARD_ENERGY];
  const full = stamina();
  const setOut = () => {
    ask(player, MsgId.fubenBattle, { id: 1, isNew: 1 });
    return stamina();
  };
  expect([setOut(), setOut()]).toEqual([full, full]);
  player.run(() => Object.assign(player.state, { chapter: 1, chapterDays: 1, battle: null }));
  expect(setOut()).toBe(full - tables.mainlineGlobalConfig.startConsume.count);
});

it("does not call a log forged that comes from an older release, or from a save that it does not know", () => {
  const player = create("late");
  for (const [change, isForged] of [
    [{}, true],
    [{ content: "older" }, false],
    [{ isResumed: true }, false],
  ]) {
    ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
    Object.assign(player.state.battle!, change);
    upload(player, 1, [[21, 1, 101, 5]]);
    expect(player.state.battle!.end).toMatchObject({ isWon: false, isForged });
  }
});

it("pays the days that were won before a log told what cannot be", async () => {
  tables.chapterCnf[1][2] = tables.chapterCnf[1][1];
  await setOut();
  await page.until(() => kept().battle?.rest.days === 1);
  const player = page.game.playerOf(page.account)!;
  page.wire!.cut();
  upload(player, player.state.battle!.step + 1, [[21, 1, 101, 5]]);
  expect(player.state.battle!.end).toMatchObject({ days: 1, isWon: false, isForged: true });
});

it("pays once, however many pages ask", async () => {
  await record();
  const player = page.game.playerOf(page.account)!;
  const { money } = structuredClone(player.state);
  deeds.length = 0;
  const first = ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 });
  expect(first).toMatchObject({ win: 1 });
  expect(ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 })).toEqual(first);
  expect(player.state.money).toEqual(money);
  expect(deeds).toEqual([]);
});

it("tells quests what the log tells of a battle", async () => {
  const steps = await record();
  const merges = steps.flat().filter(([op]) => op === 2).length;
  expect(merges).toBeGreaterThan(0);
  const ofBattles = [Deed.BattleBegun, Deed.DayWon, Deed.Merge, Deed.BossFelled];
  expect(deeds.filter(([deed]) => ofBattles.includes(deed))).toEqual([
    [Deed.BattleBegun, 1],
    [Deed.DayWon, 1],
    [Deed.Merge, merges],
  ]);
});

it.each([
  ["an old log again", "own"],
  ["another player's log", "other"],
])("does not take %s for a battle", async (_name, whose) => {
  const steps = await record();
  const player = whose === "own" ? page.game.playerOf(page.account)! : page.game.createPlayer("thief");
  ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
  vi.advanceTimersByTime(600_000);
  for (const [index, entries] of steps.entries()) upload(player, index + 1, entries);
  expect(player.state.battle!.end).toMatchObject({ days: 0, isWon: false, isForged: true });
  expect(ask(player, MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 })).toMatchObject({
    win: 0,
    awards: [],
  });
  // The server goes on with the next battle.
  ask(player, MsgId.fubenBattle, { id: 1, isNew: 0 });
  expect(player.state.battle).toMatchObject({ step: 0, end: null });
});

/** An advert that the player has watched. */
const watch = (ad: number) => {
  const player = page.game.playerOf(page.account)!;
  const sent = vi.spyOn(player, "send");
  ask(player, MsgId.commGM, { msg: `@award 10 ${ad} 1` });
  return sent.mock.calls.at(-1);
};

it("makes good what was watched for while the line was down", async () => {
  await setOut();
  await page.until(() => !!GameCtrl.battle?.board.mouseEnabled);
  const [{ id: first }, { id: second }] = tables.skillBaseCnf.helpSkillCons as [
    { id: number },
    { id: number },
  ];
  page.wire!.cut();
  watch(first);
  await page.until(() => page.isOnline);
  expect(watch(second)).toMatchObject([MsgId.fubenHelpSkill, { ts: 1 }]);
  await page.until(() => page.views.includes(View.ReviveUI));
  page.wire!.cut();
  const player = page.game.playerOf(page.account)!;
  ask(player, MsgId.fubenRelive, { flag: 0 });
  watch(tables.mainlineGlobalConfig.freeReviveCons.id);
  // The log that tells of the fallen wall was lost: the revive comes with it, and nothing was paid.
  await expectWon(40);
  expect(kept().battle?.revives).toHaveLength(1);
});

it.each([
  ["an ordinary day", undefined],
  ["a boss's day", 0],
])("believes a helper who comes while the wall is down on %s", async (_day, bossCD) => {
  Object.assign(tables.chapterCnf[1][1], { bossCD });
  await setOut();
  page.delays.set(MsgId.fubenRelive, 3000);
  await page.until(() => page.views.includes(View.ReviveUI));
  watch(tables.skillBaseCnf.helpSkillCons[0].id);
  await page.until(() => GameCtrl.battle.actions.HelpSkillUsed === 1);
  await page.until(() => page.isFree && !!kept().battle?.result);
  expect(kept().battle!.end?.isForged).toBeUndefined();
});

it("saves no half of a move when a helper comes into it", async () => {
  await setOut();
  await page.until(() => !!kept().battle?.step && GameCtrl.battle.board.isBusy);
  const save = vi.spyOn(storage, "setItem");
  watch(tables.skillBaseCnf.helpSkillCons[0].id);
  await page.until(() => GameCtrl.battle.actions.HelpSkillUsed === 1);
  await page.step();
  expect([GameCtrl.battle.board.isBusy, save.mock.calls]).toEqual([true, []]);
  save.mockRestore();
});

it("asks for nothing over a new line before the server has the log", async () => {
  await setOut();
  await page.until(() => GameCtrl.isLive && GameCtrl.battle.offers.ProtoEnable);
  const { offers } = GameCtrl.battle;
  EventSystem.DispatchEvent(GameEvent.ConnectSuccess);
  expect(offers.ProtoEnable).toBe(false);
});

it("offers other cards for an advert after a lost line too, and still gives one of the first", async () => {
  await setOut();
  await page.until(() => !!GameCtrl.battle?.offers.ProtoDataS);
  page.wire!.cut();
  await page.until(() => page.isOnline);
  vi.mocked(Math.random).mockReturnValue(0);
  const drawn = drawOffer(situationOf(GameCtrl.battle), 0, Math.random);
  const others = { curTimes: 0, skill: drawn };
  expect(watch(tables.mainlineGlobalConfig.ad.id)).toMatchObject([MsgId.fubenOpenBox, others]);
  seed();
  await expectWon();
});

it("draws anew when a save leads to another occasion", async () => {
  await setOut();
  await page.until(() => !!kept().battle);
  kept().battle!.offers = [
    { pos: -4, skill: [12001, 12002], selectSkill: [12002], refreshed: 0, earlier: [] },
  ];
  await expectWon();
});

it("leaves a battle when another page has begun the next", async () => {
  await setOut();
  await page.until(() => !!kept().battle?.step);
  page.close();
  page.open();
  await page.until(() => page.resumed === 1 && GameCtrl.isLive);
  page.wire!.cut();
  ask(page.game.playerOf(page.account)!, MsgId.fubenBattle, { id: 1, isNew: 0 });
  await page.until(() => page.isFree);
  expect(Backup.isExistBattle).toBe(false);
});

it("ends a battle that goes faster than any player, and the way leads home", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await setOut();
  vi.spyOn(performance, "now").mockReturnValue(performance.now());
  await page.until(() => page.isFree && !!kept().battle?.result);
  vi.mocked(performance.now).mockRestore();
  expect(kept().battle!.end).toMatchObject({ days: 0, isWon: false, isForged: true });
  expect(page.results).toMatchObject([{ win: 0, awards: [] }]);
  expect(said).toHaveBeenCalledWith("VerifyFail", 1, expect.any(Number), expect.any(String));
  said.mockRestore();
});
