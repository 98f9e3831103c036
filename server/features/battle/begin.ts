import { loadout } from "../../../src/battle/rules/loadout";
import { Replay } from "../../../src/battle/rules/log/Replay";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ID, PlayType } from "../../../src/shared/battle";
import type { BattleTuning } from "../../../src/shared/tables/challenge";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import { lineUp } from "../heroes";
import { dealBoard } from "./board";
import { firstBoardOf } from "./firstSteps";
import { drop, replayOf } from "./live";
import { owned } from "./owned";
import { type BattleRecord, digestOf } from "./record";
import { settle } from "./settle";

const AttrCount = 33;
/** Who does not merge any more must fight. */
const TowerStage = 2;

/** The start values of the battle-wide attributes. */
function attributes({ game: { tables } }: Player, playType: PlayType): number[] {
  const param = tables.skillCnf[tables.skillBaseCnf.globalAttr + playType]?.param ?? [];
  return Array.from({ length: AttrCount }, (_, index) => param[index] ?? 0);
}

const tuningOf = ({ game: { tables } }: Player, playType: PlayType): BattleTuning =>
  playType === PlayType.Mainline ? tables.heroGlobalConfig : tables.dungeonConfig[playType];

/** Begins a battle and tells the client; an older one that is not settled ends here. */
export function begin(player: Player, playType: PlayType, id: number, isNew = false): void {
  const { state, game } = player;
  if (state.battle) settle(player, state.battle);
  drop(player);
  const attr = attributes(player, playType);
  const hero = lineUp(player);
  const heroes = hero.map((one) => one.id!);
  const start = {
    id,
    bType: playType + 1,
    bId: (state.battle?.uid ?? 0) + 1,
    randomVer: game.numbers.ver,
    randomIdx: Math.floor(Math.random() * game.numbers.num.length),
    attr,
    board: boardOf(player, playType, id, attr, heroes),
    hero: hero.map((one) => ({ ...one, id: one.id!, level: one.level!, star: one.star! })),
    isNew: Number(isNew),
  };
  const { rest } = new Replay(
    game.tables,
    game.numbers.num,
    loadout(game.tables, start, owned(player)),
    nothing,
  );
  state.battle = {
    ...{
      uid: start.bId,
      playType,
      id,
      begun: Date.now(),
      content: digestOf(game.tables),
      rest,
      step: 0,
      isResumed: false,
      offers: [],
      boards: {},
      revives: [],
      helps: [],
    },
    ...{ end: null, result: null },
  };
  player.send(MsgId.fubenBattle, { ...start, factor: 10000 });
}

function boardOf(
  player: Player,
  playType: PlayType,
  id: number,
  attr: readonly number[],
  heroes: readonly number[],
): number[] {
  const [columns, rows] = [attr[ID.Column], attr[ID.Row]];
  if (playType === PlayType.SuspensionTower)
    return Array.from({ length: columns * rows }, (_, cell) =>
      heroes[cell] ? heroes[cell] * 100 + TowerStage : 0,
    );
  if (playType === PlayType.Mainline && id === 1 && cleared(player) === 0) return firstBoardOf(heroes);
  const stage = playType === PlayType.LostRelic ? 0 : 1;
  return dealBoard({ columns, rows, heroes, stage, coins: tuningOf(player, playType).weightCoin });
}

/** The board of a promotion day, or null before the battle has come to it. */
export function dealDay(player: Player, battle: BattleRecord): number[] | null {
  const replay = replayOf(player, battle);
  const { grid, info } = replay.battle;
  const mix = {
    ...{ columns: grid.column, rows: grid.row, stage: 0 },
    heroes: Array.from({ length: info.Pos.size - 1 }, (_, place) => info.Pos[place + 1]),
    coins: tuningOf(player, battle.playType).weightCoin,
  };
  return replay.board(() => dealBoard(mix));
}

const none = () => undefined;
const nothing = { offer: none, board: none, revive: none, help: none, isPrivileged: () => false };
