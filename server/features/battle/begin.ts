import { loadout } from "../../../src/battle/rules/loadout";
import type { Grants } from "../../../src/battle/rules/log/Answers";
import { Replay } from "../../../src/battle/rules/log/Replay";
import { resume } from "../../../src/battle/rules/log/saved";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ID, PlayType } from "../../../src/shared/battle";
import { luck } from "../../../src/shared/chance";
import { Deed } from "../../../src/shared/deeds";
import type { BattleTuning } from "../../../src/shared/tables/challenge";
import { steadyTime } from "../../clock";
import { did } from "../../deeds";
import { showAwards } from "../../goods";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import { fighter } from "../heroes";
import { dealBoard } from "./board";
import { firstBoardOf } from "./firstSteps";
import { canBeFast, drop, replayOf } from "./live";
import { plainTerms } from "./mode";
import { owned } from "./owned";
import { type BattleRecord, digestOf } from "./record";
import { secretSeed } from "./seeds";
import { settle } from "./settle";

const AttrCount = 33;
/** Who does not merge any more must fight. */
const TowerStage = 2;

/** What setting out to a challenge counts as, besides. */
const challenges: Partial<Record<PlayType, Deed>> = {
  [PlayType.SkyTower]: Deed.Temple,
  [PlayType.SuspensionTower]: Deed.Tower,
  [PlayType.LostRelic]: Deed.Relic,
};

/** The start values of the battle-wide attributes. */
function attributes({ game: { tables } }: Player, playType: PlayType): number[] {
  const param = tables.skillCnf[tables.skillBaseCnf.globalAttr + playType]?.param ?? [];
  return Array.from({ length: AttrCount }, (_, index) => param[index] ?? 0);
}

const tuningOf = ({ game: { tables } }: Player, playType: PlayType): BattleTuning =>
  playType === PlayType.Mainline ? tables.heroGlobalConfig : tables.dungeonConfig[playType];

/** Ends the last battle, if it is not settled, by what was logged of it. */
export function finish(player: Player): void {
  const { battle } = player.state;
  if (!battle || battle.result) return;
  const { awards, firstAwards } = settle(player, battle);
  const all = [...firstAwards, ...awards];
  if (all.length > 0) showAwards(player, all);
}

/** In so many milliseconds a whole battle can be fought at the highest pace. */
const Fought = 20_000;

/** Without cards nothing is heard of a battle before its end. */
const isSilent = ({ game }: Player, playType: PlayType): boolean =>
  !game.tables.skillBaseCnf.playGroupBase[playType]?.length;

/** It may have been played to its end offline: who did not like it could drop it and begin again. */
const canBeOver = (player: Player, { playType, paid, begun }: BattleRecord): boolean =>
  isSilent(player, playType) && steadyTime() - (paid ?? begun) > Fought;

/** Nothing was heard of the battle since it began: it was lost with the line, and never seen. */
function isUnplayed(player: Player): boolean {
  const { battle } = player.state;
  return battle !== null && battle.step === 0 && !battle.end && !battle.result && !canBeOver(player, battle);
}

/** This very battle was paid for and not played: it begins again for nothing. */
export const isPaid = (player: Player, playType: PlayType, id: number): boolean =>
  isUnplayed(player) && player.state.battle!.playType === playType && player.state.battle!.id === id;

/** Milliseconds in which a quick finger taps twice. */
const DoubleTap = 2000;

/** This very battle has just begun: whoever asks for it again has tapped twice. */
export const isBeginning = (player: Player, playType: PlayType, id: number): boolean =>
  isPaid(player, playType, id) && steadyTime() - player.state.battle!.begun < DoubleTap;

/** The client does not go on with the last battle. */
export function leave(player: Player): void {
  if (!isUnplayed(player)) finish(player);
}

/** Who fights, by slot or cell. Developers also come to modes where nobody stands yet. */
function placesOf(player: Player, playType: PlayType): readonly number[] {
  const places = player.game.modes.get(playType)?.lineUp?.(player);
  return places?.some(Boolean) ? places : player.state.lineUp;
}

/** Begins a battle and tells the client. */
export function begin(player: Player, playType: PlayType, id: number, isNew = false): void {
  const isAgain = isPaid(player, playType, id);
  if (!isAgain) finish(player);
  const { state, game } = player;
  const now = steadyTime();
  // What a device has saved of the battle before is not this one.
  const uid = (state.battle?.uid ?? 0) + 1;
  const last = isAgain ? state.battle : null;
  // Yet it has the same luck: nobody begins until it is good.
  const luckOf = last ? (last.luck ?? last.uid) : uid;
  const seed = secretSeed(player, luckOf, "board");
  drop(player);
  const attr = attributes(player, playType);
  const places = placesOf(player, playType);
  // Nor does anybody try other heroes and places offline.
  const paidFor = last && isSilent(player, playType) ? resume(JSON.parse(last.rest.text)) : null;
  const heroes = paidFor?.hero.map(({ id: one }) => one) ?? places.filter(Boolean);
  const hero = heroes.map((one) => fighter(player, one));
  const terms = game.modes.get(playType)?.terms?.(player) ?? plainTerms;
  const start = {
    id,
    bType: playType + 1,
    bId: uid,
    randomVer: game.numbers.ver,
    randomIdx: seed % game.numbers.num.length,
    attr,
    board: paidFor?.heroMap ?? boardOf(player, playType, id, attr, places, luck(seed)),
    hero: hero.map((one) => ({ ...one, id: one.id!, level: one.level!, star: one.star! })),
    isNew: Number(isNew),
  };
  const { rest } = new Replay(
    { tables: game.tables, num: game.numbers.num },
    loadout(game.tables, start, { ...owned(player), ...terms }),
    nothing,
  );
  state.battle = {
    uid,
    luck: luckOf,
    playType,
    id,
    terms,
    paid: last ? last.paid : now,
    begun: now,
    content: digestOf(game),
    isFast: canBeFast(player),
    rest,
    step: 0,
    isResumed: false,
    offers: [],
    boards: {},
    revives: [],
    helps: [],
    end: null,
    result: null,
  };
  if (!isAgain) did(player, Deed.BattleBegun);
  if (!isAgain && challenges[playType]) did(player, challenges[playType]);
  player.send(MsgId.fubenBattle, { ...start, factor: terms.factor });
}

function boardOf(
  player: Player,
  playType: PlayType,
  id: number,
  attr: readonly number[],
  places: readonly number[],
  random: () => number,
): number[] {
  const [columns, rows] = [attr[ID.Column], attr[ID.Row]];
  const heroes = places.filter(Boolean);
  if (playType === PlayType.SuspensionTower)
    return Array.from({ length: columns * rows }, (_, cell) =>
      places[cell] ? places[cell] * 100 + TowerStage : 0,
    );
  if (playType === PlayType.Mainline && id === 1 && cleared(player) === 0) return firstBoardOf(heroes);
  const stage = playType === PlayType.LostRelic ? 0 : 1;
  return dealBoard({ columns, rows, heroes, stage, coins: tuningOf(player, playType).weightCoin, random });
}

/** The board of a promotion day, or null before the battle has come to it. */
export function dealDay(player: Player, battle: BattleRecord): number[] | null {
  const replay = replayOf(player, battle);
  const { grid, info } = replay.battle;
  const mix = {
    columns: grid.column,
    rows: grid.row,
    stage: 0,
    heroes: Array.from({ length: info.Pos.size - 1 }, (_, place) => info.Pos[place + 1]),
    coins: tuningOf(player, battle.playType).weightCoin,
  };
  return replay.board(() => dealBoard(mix));
}

const none = () => undefined;
const nothing: Grants = {
  offer: none,
  board: none,
  revive: none,
  help: none,
  isPrivileged: () => false,
  topPace: () => 0,
};
