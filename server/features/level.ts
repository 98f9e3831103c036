/*
 * Keeps the player's level, experience, VIP standing and fight power, and tells the client of
 * changes by property number. Experience arrives as goods through `addExperience`, which turns it
 * into levels, grants the awards for them and reports both. Other modules can set the power or
 * push properties that they changed themselves.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import { CondType } from "../../src/shared/conditions";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import { grant, toMessage } from "../goods";
import type { Player } from "../player";

/** What each new level brings. */
const levelAward: readonly AwardRecord[] = [
  { type: MoneyType.AWARD_DIAMOND, id: 0, count: 10 },
  { type: MoneyType.AWARD_ENERGY, id: 0, count: 10 },
];

declare module "../player" {
  interface PlayerState {
    level: number;
    /** Gathered in the level. */
    exp: number;
    /** When the player last rose a level. */
    levelTime: number;
    vipLevel: number;
    vipExp: number;
    /** Fight power of the line-up. */
    power: number;
  }
}

/** The player's properties in the order of their numbers, which start at 1. */
const Properties = ["level", "exp", "vipLevel", "vipExp", "power"] as const;
/**
 * A property's number is its place in the list, and `actorInit` sends the bare values in the same
 * order, so moving a name would make the client misread them.
 */
type Property = (typeof Properties)[number];

/** Tells the client the new values of some properties. */
export function pushProperties(player: Player, ...changed: Property[]): void {
  // `exp` is sent as type 2 and `power` as type 5.
  const values = changed.map((name) => ({ type: Properties.indexOf(name) + 1, value: player.state[name] }));
  player.send(MsgId.actorUpdateProp, { values });
}

export function setPower(player: Player, power: number): void {
  // An unchanged power sends no message.
  if (power === player.state.power) return;
  player.state.power = power;
  pushProperties(player, "power");
}

function addExperience(player: Player, count: number): void {
  const { state } = player;
  const { levelConfig } = player.game.tables;
  const oldLv = state.level;
  state.exp += count;
  // A row holds what it takes to leave its level. If levels 1 and 2 ask for 100 and 150, a new
  // player who gains 300 reaches level 3 with 50 left. At the last level there is no next row, so
  // experience just piles up.
  while (levelConfig[state.level + 1] && state.exp >= levelConfig[state.level].exp) {
    state.exp -= levelConfig[state.level].exp;
    state.level += 1;
  }
  // Sent even without a new level, since the experience has changed.
  pushProperties(player, "level", "exp");
  if (state.level === oldLv) return;
  state.levelTime = serverTime();
  player.push(MsgId.actorLevelTime);
  // One grant covers all levels gained: from 3 to 5 it is 20 diamonds and 20 energy.
  const awards = levelAward.map((award) => ({
    ...award,
    count: award.count * (state.level - oldLv),
  }));
  // Experience among these awards would lead back into `addExperience` before this rise is
  // reported.
  grant(player, awards);
  player.send(MsgId.actorLevelAward, { oldLv, newLv: state.level, list: awards.map(toMessage) });
}

export const level: Feature = {
  start: ({ state }) => ({ level: 1, exp: 0, levelTime: state.created, vipLevel: 0, vipExp: 0, power: 0 }),
  views: {
    [MsgId.actorInit]: ({ game, state }) => ({
      propSet: Properties.map((name) => state[name]),
      openServerTime: game.settings.opened,
    }),
    [MsgId.actorLevelTime]: ({ state }) => ({ time: state.levelTime }),
  },
  goods: {
    [MoneyType.AWARD_EXP]: { add: (player, { count }) => addExperience(player, count) },
  },
  standings: { [Deed.Level]: ({ state }) => state.level },
  conditions: {
    // Reaching the needed level is enough.
    [CondType.Level]: ({ state }, needed) => state.level >= needed,
  },
};
