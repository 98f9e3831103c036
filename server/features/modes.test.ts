import { expect, it, vi } from "vitest";
import { MsgId, type Request } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { MoneyType } from "../../src/shared/money";
import { RelicAd } from "../../src/shared/tables/fallenRelic";
import { fullValue, RankCommType } from "../../src/shared/tables/rankComm";
import { watched } from "../ads";
import type { Player } from "../player";
import { Bot } from "../test/bot";
import { useServer } from "../test/world";

/** A Friday. */
const start = new Date(2026, 4, 1, 12).getTime();

const server = useServer(start);

/** `day` counts from the start. */
const at = (day: number, hour: number, minute = 0) => {
  vi.setSystemTime(new Date(2026, 4, 1 + day, hour, minute));
  server.game.tick();
};

const team = [1, 8, 4, 10];

/** Far enough for all modes, with four heroes. */
async function signIn(account: string) {
  const bot = await Bot.login(server.port, account, server.password);
  const player = server.game.playerOf(account)!;
  player.run(() => {
    const { state } = player;
    Object.assign(state, { chapter: 30, chapterDays: 9, systems: [15], lineUp: team });
    state.money[MoneyType.AWARD_DIAMOND] = 100;
    for (const id of team) state.heroes[id] ??= { ...state.heroes[state.lineUp[0]] };
  });
  /** What comes back for a request, by id: also a battle and a refusal. */
  const ask = async <Id extends MsgId>(id: Id, message: Partial<Request<Id>> = {}): Promise<MsgId[]> => {
    await bot.ask(MsgId.actorBeatTime);
    bot.received.length = 0;
    bot.send(id, message as never);
    await bot.ask(MsgId.actorBeatTime);
    return bot.received.map((entry) => entry.id as MsgId);
  };
  return { player, bot, ask };
}

/** The last battle was lost: the next request is for another one. */
const lose = (player: Player) =>
  player.run(() => {
    const { battle } = player.state;
    if (battle) battle.end = { days: 0, isWon: false, merges: 0, bosses: 0, damage: 0, stages: {} };
  });

const fought = (player: Player, type: PlayType, id: number, isWon: boolean, damage = 0) =>
  player.run(() => {
    const result = { days: Number(isWon), isWon, merges: 0, bosses: 0, damage, stages: {} };
    server.game.modes.get(type)!.settle(player, id, result);
  });

it("opens the temple floor by floor, asks for diamonds from the fourth try on, and gives each stage once", async () => {
  const { player, ask } = await signIn("temple");
  const diamonds = () => player.state.money[MoneyType.AWARD_DIAMOND];
  const begins = async (id: number) => {
    lose(player);
    return (await ask(MsgId.skytowerBattleInit, { id })).includes(MsgId.fubenBattle);
  };

  expect([await begins(2), await begins(1), await begins(1), await begins(1), diamonds()]).toEqual([
    false,
    true,
    true,
    true,
    100,
  ]);
  expect([await begins(1), diamonds(), await begins(1), diamonds(), await begins(1), diamonds()]).toEqual(
    [
      [true, 80],
      [true, 40],
      [false, 40],
    ].flat(),
  );

  // Tapped twice
  player.run(() => {
    player.state.money[MoneyType.AWARD_DIAMOND] = 200;
  });
  expect([await begins(1), diamonds()]).toEqual([true, 140]);
  await ask(MsgId.skytowerBattleInit, { id: 1 });
  expect(diamonds()).toBe(140);

  expect(await ask(MsgId.skytowerSwap)).not.toContain(MsgId.commShowAward);
  for (const floor of [1, 1, 2, 3, 5, 4]) fought(player, PlayType.SkyTower, floor, true);
  expect(player.state.temple.floor).toBe(4);
  expect(await ask(MsgId.skytowerAward, { index: 1 })).not.toContain(MsgId.skytowerAward);
  fought(player, PlayType.SkyTower, 5, true);
  expect(await ask(MsgId.skytowerAward, { index: 1 })).toContain(MsgId.skytowerAward);
  expect(await ask(MsgId.skytowerAward, { index: 1 })).not.toContain(MsgId.skytowerAward);

  expect(await ask(MsgId.skytowerSwap)).toContain(MsgId.commShowAward);
  expect(await ask(MsgId.skytowerSwap)).not.toContain(MsgId.commShowAward);
  at(1, 9);
  expect(await ask(MsgId.skytowerSwap)).toContain(MsgId.commShowAward);
});

it("adds up the relic's damage, opens its chests once, and sends the rest when the round ends", async () => {
  const { player, bot, ask } = await signIn("relic");
  const start = () => {
    lose(player);
    return ask(MsgId.lostRelicBattleInit, { id: round });
  };
  const { id: round } = await bot.next(MsgId.lostRelicInfo);

  expect(await start()).not.toContain(MsgId.fubenBattle);
  await ask(MsgId.lostRelicSetFighter, { heros: [1, 1, 4, 10] });
  expect(player.state.relic.heroes).toEqual([0, 0, 0, 0]);
  await ask(MsgId.lostRelicSetFighter, { heros: team });
  for (let attempt = 0; attempt < 3; attempt++) expect(await start()).toContain(MsgId.fubenBattle);
  expect(await start()).not.toContain(MsgId.fubenBattle);

  const points = Object.values(server.game.tables.lostRelicChestAwardsconfig[round]).map(
    ({ point }) => point,
  );
  fought(player, PlayType.LostRelic, round, true, points[1]);
  await ask(MsgId.actorBeatTime);
  bot.send(MsgId.lostRelicBoxAward);
  expect((await bot.next(MsgId.lostRelicBoxAward)).boxIdx).toBe(2);
  expect(await ask(MsgId.lostRelicBoxAward)).not.toContain(MsgId.commShowAward);
  fought(player, PlayType.LostRelic, round, true, points[2] - points[1]);

  const letters = () => player.state.letters.filter(({ title }) => title.startsWith("遗迹"));
  at(2, 12);
  expect(letters()).toEqual([]);
  at(3, 12);
  expect(letters().map(({ awards }) => awards)).toEqual([
    server.game.tables.lostRelicChestAwardsconfig[round][3].awards,
  ]);
  const { damage, chest, times } = player.state.relic;
  expect([damage, chest, times]).toEqual([0, 0, 0]);
});

it("lets an ad pay for one more fight or sweep of the relic, and for a blessing", async () => {
  const { lostRelicGlobalConfig: settings } = server.game.tables;
  const before = { ...settings };
  Object.assign(settings, { playCount: 3, playConsume: [{}, { id: 901 }, { id: 902 }] });
  const { player, ask } = await signIn("ads");
  const watch = (ad: number) => player.run(() => watched(player, ad));
  await ask(MsgId.lostRelicSetFighter, { heros: team });
  const { id } = { id: (Math.floor(player.state.relic.week / 7) % 6) + 1 };
  const fight = async () => {
    lose(player);
    return (await ask(MsgId.lostRelicBattleInit, { id })).includes(MsgId.fubenBattle);
  };

  watch(901);
  expect([await fight(), await fight()]).toEqual([true, false]);
  await ask(MsgId.lostRelicAdPrepare, { flag: 1 });
  watch(901);
  // Once more for the same ad: nothing.
  watch(901);
  expect([player.state.relic.ads, await fight(), await fight()]).toEqual([1, true, false]);

  fought(player, PlayType.LostRelic, id, true, 1000);
  await ask(MsgId.lostRelicAdPrepare, { flag: 2 });
  watch(902);
  expect(await ask(MsgId.lostRelicSweep)).toContain(MsgId.commShowAward);
  expect(await ask(MsgId.lostRelicSweep)).not.toContain(MsgId.commShowAward);
  expect([player.state.relic.damage, player.state.relic.times]).toEqual([2000, 3]);

  watch(settings.helpSkillConsume[0].id);
  const terms = server.game.modes.get(PlayType.LostRelic)!.terms!(player);
  expect(terms).toEqual({ factor: 10000, bless: [true] });
  Object.assign(settings, before);
});

it("gives the relic's last try back when its fight was lost with the line", async () => {
  const { playCount, playConsume } = server.game.tables.lostRelicGlobalConfig;
  const { player, bot, ask } = await signIn("lost line");
  const { id } = await bot.next(MsgId.lostRelicInfo);
  const tries = async () => {
    bot.received.length = 0;
    player.run(() => player.push(MsgId.lostRelicInfo));
    return (await bot.next(MsgId.lostRelicInfo)).times;
  };
  await ask(MsgId.lostRelicSetFighter, { heros: team });
  player.run(() => {
    player.state.relic.times = playCount - 1;
  });
  await ask(MsgId.lostRelicAdPrepare, { flag: RelicAd.Fight });
  player.run(() => watched(player, playConsume[playCount - 1].id!));
  expect(await ask(MsgId.lostRelicBattleInit, { id })).toContain(MsgId.fubenBattle);

  // No second tap any more.
  player.run(() => {
    player.state.battle!.begun -= 3000;
  });
  expect(await tries()).toBe(playCount - 1);
  expect(await ask(MsgId.lostRelicAdPrepare, { flag: RelicAd.Fight })).toContain(MsgId.lostRelicAdFinish);
  expect(await ask(MsgId.lostRelicBattleInit, { id })).toContain(MsgId.fubenBattle);

  // Long enough for a whole fight.
  player.run(() => {
    player.state.battle!.paid! -= 60_000;
  });
  expect(await ask(MsgId.lostRelicAdPrepare, { flag: RelicAd.Fight })).toContain(MsgId.lostRelicInfo);
  expect(await tries()).toBe(playCount);
});

it("ranks the relic's best fight of the day until half past eleven, and pays by letter once", async () => {
  at(10, 12);
  const { player: first } = await signIn("first");
  const { player: second, bot } = await signIn("second");
  fought(first, PlayType.LostRelic, 1, true, 500);
  fought(first, PlayType.LostRelic, 1, true, 300);
  fought(second, PlayType.LostRelic, 1, true, 400);
  const ranking = async () => {
    const { list, myPos } = await bot.ask(MsgId.floatTowerRankInfo, { type: RankCommType.FallenRelic });
    return [list.map(({ name, param1, param2 }) => [name, param1 + param2 * fullValue]), myPos];
  };
  const names = [first.state.name, second.state.name];
  expect(await ranking()).toEqual([
    [
      [names[0], 500],
      [names[1], 400],
    ],
    1,
  ]);
  fought(second, PlayType.LostRelic, 1, true, 5_000_000_600);
  expect(await ranking()).toEqual([
    [
      [names[1], 5_000_000_600],
      [names[0], 500],
    ],
    0,
  ]);

  at(10, 23, 31);
  fought(first, PlayType.LostRelic, 1, true, 9000);
  at(10, 23, 40);
  at(11, 1);
  const coins = (player: Player) =>
    player.state.letters
      .filter(({ title }) => title.startsWith("失落遗迹"))
      .map(({ title, awards }) => [title, awards[0].count]);
  expect([coins(first), coins(second)]).toEqual([[["失落遗迹第2名", 50]], [["失落遗迹第1名", 60]]]);
  expect(await ranking()).toEqual([[], -1]);
  expect([first.state.relic.damage, first.state.relic.best]).toEqual([9800, 0]);
});
