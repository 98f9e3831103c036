import { MsgId } from "../../src/net/schema/ProtoDict";
import { sumAwards } from "../../src/shared/award";
import type { AwardRecord } from "../../src/shared/tables";
import { type ActOpenRow, type ActType, OpenTimeType } from "../../src/shared/tables/activities";
import { Day } from "../../src/shared/time";
import { dayOf, lastWeekday, Monday, serverTime, startOfDay, timeOf } from "../clock";
import type { ActivityKind, Feature } from "../feature";
import type { Game } from "../game";
import { holds } from "../goods";
import { sendLetter } from "../letters";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** The events of the player's calendar that have begun, by id. */
    activities: Record<number, OwnSpan>;
    /** The day on which the player reached a level that events wait for. */
    levelDays: Record<number, number>;
  }
}

/** Server times; it is over at `end`. */
export interface Span {
  begin: number;
  end: number;
}

interface OwnSpan extends Span {
  /** The player takes part, and knows how he stands. */
  isTold?: boolean;
}

/** An event that runs for the player now, with its begin and end; nothing when it does not. */
export function activityOf(player: Player, id: number): Span | undefined {
  const isOpen = holds(player, player.game.tables.actOpenConfig[id]?.openCond ?? []);
  return isOpen ? player.state.activities[id] : undefined;
}

/** To be called before anything is claimed or bought: a request may name an event of another type. */
export function mustRun(player: Player, id: number, type: ActType): Span {
  const isOfType = player.game.tables.actOpenConfig[id]?.actType === type;
  return (isOfType && activityOf(player, id)) || refuse("活动已结束");
}

/** The events of a type that run for the player now. */
export const runningOf = (player: Player, type: ActType): number[] =>
  Object.keys(player.state.activities)
    .map(Number)
    .filter((id) => player.game.tables.actOpenConfig[id]?.actType === type && activityOf(player, id));

/** What the player earned in an event and did not claim goes into the letter-box. */
export function sendLeftovers(player: Player, id: number, awards: readonly AwardRecord[]): void {
  if (awards.length === 0) return;
  const { name } = player.game.tables.actOpenConfig[id];
  const text = "没来得及领的，都替你装好了。";
  sendLetter(player, { title: `${name}结束了`, text, awards: sumAwards(awards) });
}

/** The day from which an event counts; nothing as long as none is certain. */
function firstDay({ game, state }: Player, { openTimeType, openTimeParam }: ActOpenRow): number | undefined {
  const [first = 0, later = 0] = openTimeParam;
  if (openTimeType === OpenTimeType.Always) return dayOf(state.created);
  if (openTimeType === OpenTimeType.Level) {
    const reached = state.levelDays[first];
    return reached === undefined ? undefined : reached + later;
  }
  return openTimeType === OpenTimeType.Weeks ? firstWeek(game, later) : undefined;
}

/** The server's first Monday, or so many weeks later. */
const firstWeek = ({ settings }: Game, later: number): number =>
  lastWeekday(dayOf(settings.opened) + 6, Monday) + 7 * later;

/** What runs lasts for whole days, from midnight to midnight. */
const days = (seconds: number) => Math.ceil(seconds / Day);

/** When an event runs that counts from a day, has begun and is not over. */
function spanOf(row: ActOpenRow, first: number | undefined, today: number): Span | undefined {
  const [period, last] = row.cyclicParam;
  if (first === undefined || first > today || (last && timeOf(last) < serverTime())) return undefined;
  const begin = period ? today - ((today - first) % days(period)) : first;
  const end = begin + days(row.duration);
  return end > today ? { begin: startOfDay(begin), end: startOfDay(end) } : undefined;
}

/** An event that runs for all players at once. */
export function commonSpan(game: Game, id: number): Span | undefined {
  const row = game.tables.actOpenConfig[id];
  return spanOf(row, firstWeek(game, row.openTimeParam[1] ?? 0), dayOf(serverTime()));
}

function noteLevels({ game, state }: Player): void {
  for (const { openTimeType, openTimeParam } of Object.values(game.tables.actOpenConfig)) {
    const [level] = openTimeParam;
    if (openTimeType === OpenTimeType.Level && state.level >= level) state.levelDays[level] ??= state.day;
  }
}

/** Ends what is over, begins what is due, and tells its state once the player meets its condition. */
function turn(player: Player, row: ActOpenRow, kind: ActivityKind): void {
  const { activities } = player.state;
  const { openId: id } = row;
  const [known, now] = [activities[id], spanOf(row, firstDay(player, row), player.state.day)];
  if (known && known.begin !== now?.begin) {
    kind.end?.(player, id);
    delete activities[id];
    player.send(MsgId.operActUpdate, { id, begTime: 0, endTime: 0 });
  }
  if (now && known?.begin !== now.begin) {
    activities[id] = now;
    kind.begin?.(player, id);
    player.send(MsgId.operActUpdate, toMessage(id, now));
  }
  const own = activities[id];
  if (!own || own.isTold || !activityOf(player, id)) return;
  own.isTold = true;
  if (kind.view) player.push(kind.view);
}

function turnAll(player: Player): void {
  noteLevels(player);
  for (const row of Object.values(player.game.tables.actOpenConfig)) {
    const kind = player.game.activityKinds.get(row.actType);
    if (kind) turn(player, row, kind);
  }
}

const toMessage = (id: number, { begin, end }: Span) => ({ id, begTime: begin, endTime: end });

export const activities: Feature = {
  start: () => ({ activities: {}, levelDays: {} }),

  views: {
    [MsgId.operActInfo]: ({ state }) => ({
      list: Object.entries(state.activities).map(([id, span]) => toMessage(Number(id), span)),
    }),
  },

  // Everything turns at midnight, before anybody can claim something of yesterday's, or with a level.
  daily: { reset: turnAll, views: [] },
  settle: turnAll,
};
