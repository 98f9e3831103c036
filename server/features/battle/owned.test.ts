import { rmSync } from "node:fs";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { GameCtrl } from "../../../src/battle/GameCtrl";
import { loadout } from "../../../src/battle/rules/loadout";
import type { BattleStart } from "../../../src/battle/rules/types";
import { MsgId, type Response } from "../../../src/net/schema/ProtoDict";
import { SystemAttrType } from "../../../src/shared/attributes";
import { BroughtBy } from "../../../src/shared/brought";
import { watched } from "../../ads";
import { Game } from "../../game";
import type { Player } from "../../player";
import { ask, collect } from "../../test/collector";
import { content } from "../../test/content";
import { makeFolder } from "../../test/folder";
import { Page } from "../../test/page";
import { lineUp } from "../heroes";
import { plainTerms } from "./mode";
import { owned } from "./owned";

const tables = structuredClone(content.tables);
// No privilege brings a skill yet.
for (const id of tables.vipConfig.at(-1)!.privilege) tables.privilegeConfig[id].skillId = 12003;
const folder = makeFolder();
let page: Page;
let player: Player;

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ["Date", "performance", "setTimeout", "clearTimeout"] });
  Page.start();
  page = new Page(new Game(folder, tables, { ver: 1, num: content.num }), "collector");
  page.open();
  await page.until(() => page.isFree);
  player = page.game.playerOf(page.account)!;
});
afterAll(async () => {
  page.close();
  await page.game.saves.done();
  vi.useRealTimers();
  rmSync(folder, { recursive: true, force: true });
});

const plain = ({ actionExtra: { initSkill, ...extra }, ...start }: BattleStart) => ({
  ...start,
  actionExtra: { ...extra, initSkill: [...(initSkill ?? [])] },
});

/** The battle that begins, as the page makes it and as the server does. */
async function begun(begin: () => void, terms = plainTerms): Promise<[page: object, server: object]> {
  const load = vi.spyOn(GameCtrl, "Load").mockClear().mockReturnValue();
  const send = vi.spyOn(player, "send").mockClear();
  begin();
  await page.until(() => load.mock.calls.length > 0);
  const told = send.mock.calls.find(([id]) => id === MsgId.fubenBattle)![1] as Response<
    typeof MsgId.fubenBattle
  >;
  return [plain(load.mock.calls[0][0]), plain(loadout(tables, told, { ...owned(player), ...terms }))];
}

it("begins on both sides with the same, for a player who owns everything", async () => {
  collect(player);
  page.close();
  page.open();
  await page.until(() => page.isFree);
  const [onPage, onServer] = await begun(() => page.begin());
  expect(onPage).toEqual(onServer);
});

it("brings the lost relic's own team and blessing", async () => {
  ask(player, MsgId.lostRelicSetFighter, { heros: [3, 6, 9, 11] });
  player.run(() => void watched(player, tables.lostRelicGlobalConfig.helpSkillConsume[0].id));
  const round = (player.game.views.get(MsgId.lostRelicInfo)!(player) as { id: number }).id;
  const begin = () => ask(player, MsgId.lostRelicBattleInit, { id: round });
  const [onPage, onServer] = await begun(begin, { factor: 10000, bless: [true] });
  expect(onPage).toEqual(onServer);
  expect((onPage as BattleStart).hero.map(({ id }) => id)).toEqual([3, 6, 9, 11]);
});

it("lends the spring's level to all who stand in it", () => {
  expect(lineUp(player).map(({ level }) => level)).toEqual([25, 25, 25, 25]);
});

it("leaves out no feature that brings something", () => {
  const heroes = player.state.lineUp.map((id) => ({ id, ...player.state.heroes[id] }));
  const isEmpty = (value: unknown): boolean =>
    typeof value === "object" && value !== null
      ? (Symbol.iterator in value ? [...(value as Iterable<unknown>)] : Object.values(value)).every(isEmpty)
      : !value;
  // Who is missing here needs a line in `collect`.
  const idle = [...player.game.brought].filter(([, bring]) => isEmpty(bring(player, heroes)));
  expect(idle.map(([by]) => BroughtBy[by])).toEqual([]);
  const sources = player.game.features.flatMap(({ bonuses }) => Object.entries(bonuses ?? {}));
  const silent = sources.filter(([, give]) => [...give(player)].length === 0);
  expect(silent.map(([source]) => SystemAttrType[Number(source)])).toEqual([]);
});
