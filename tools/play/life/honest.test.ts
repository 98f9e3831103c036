import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { collect } from "../../../server/test/collector";
import { content } from "../../../server/test/content";
import { onPhone } from "../../../server/test/phone";
import { Experience } from "../../../src/battle/rules/progress/Experience";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ID, PlayType } from "../../../src/shared/battle";
import { chance } from "../games";
import { LiveBattle } from "./LiveBattle";

/** More of them come by `BATTLES=200`. */
const count = Number(process.env.BATTLES ?? 2);
const here = onPhone("collector");

beforeAll(() => {
  const { game, player } = here.phone;
  game.settings.developers.push(player.state.account);
  vi.spyOn(Math, "random").mockImplementation(chance(7));
  collect(player);
});
afterAll(() => void vi.restoreAllMocks());

const lineUps = [
  [1, 8, 4, 10],
  [8, 13, 16, 18],
  [5, 6, 4, 2],
  [2, 11, 15, 14],
  [3, 9, 12, 17],
];

/** The same chance on the server too, so that a battle can be played again. */
function fight(seed: number, mode: PlayType, id: number, heroes: readonly number[]): void {
  const { clock, phone } = here;
  const { player } = phone;
  vi.spyOn(Math, "random").mockImplementation(chance(seed + 0.25));
  phone.game.settings.secret = `${seed}`;
  player.run(() => {
    player.state.battle = null;
    player.state.lineUp = [...heroes];
    player.state.relic.heroes = [...heroes];
  });
  expect(phone.ask(MsgId.commGM, { msg: `@battle ${mode} ${id}` })).toBe(true);
  // Throws when the server does not believe it, or comes to another end.
  new LiveBattle(phone, clock, content, seed, { reviveAd: seed % 3 ? 3 : 0 }).finish();
  const { battle } = player.state;
  expect([battle?.playType, battle?.id, battle?.end?.isForged]).toEqual([mode, id, undefined]);
}

it("believes a run that stands up while a level's cards lie open", () => {
  // On both sides the bug that brings the cards takes the wall along.
  const { add } = Experience.prototype;
  const grow = vi.spyOn(Experience.prototype, "add").mockImplementation(function (this: Experience, bug) {
    const { data, attr } = this.battle;
    const { level } = data;
    add.call(this, bug);
    if (data.level > level) attr.updateParam(ID.HP, 0, 0);
  });
  fight(1, PlayType.Mainline, 1, lineUps[1]);
  grow.mockRestore();
  expect(here.phone.player.state.battle?.revives).toHaveLength(1);
});

it.each([
  ["the main line", PlayType.Mainline, 30],
  ["the golden temple", PlayType.SkyTower, 50],
  ["the floating tower", PlayType.SuspensionTower, 50],
  ["the lost relic", PlayType.LostRelic, 6],
])("believes whoever owns and wears everything in %s", (_name, mode, last) => {
  for (let seed = 1; seed <= count; seed++) {
    // The last ones are hard even for him.
    const id = seed % 2 ? last : 1 + ((seed * 7) % last);
    fight(seed, mode, id, lineUps[seed % lineUps.length]);
  }
});
