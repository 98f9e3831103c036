import { MsgId } from "../../src/net/schema/ProtoDict";
import { sumAwards } from "../../src/shared/award";
import { AwardState } from "../../src/shared/awardState";
import { Deed } from "../../src/shared/deeds";
import { CarnivalDays } from "../../src/shared/tables/carnival";
import { Day } from "../../src/shared/time";
import { dayNumber, serverTime } from "../clock";
import { standing } from "../deeds";
import { isDoorOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { sendLetter } from "../letters";
import { type Player, refuse } from "../player";
import { deedsInAll } from "./quests";

declare module "../player" {
  interface PlayerState {
    carnival: Carnival;
  }
}

/** Each player has carnivals of his own: this is the present one, or the last. */
interface Carnival {
  isOn: boolean;
  /** Server time; 0 before the first. */
  begin: number;
  /** Its edition, a key of `carnivalConfig`. */
  gear: number;
  points: number;
  /** Claimed gifts for points, from 1. */
  gifts: number[];
  /** How often the player had done things before it began. */
  before: Partial<Record<Deed, number>>;
  /** By id, as the page knows them. */
  tasks: Record<number, Task>;
  bought: Record<number, number>;
}

interface Task {
  progress: number;
  status: AwardState;
}

const door = "SevenDayCarnivalView";
const Gear = { first: 1, later: 2 };
/** Days from the beginning of one to the next, by gear. */
const pause: Readonly<Record<number, number>> = { [Gear.first]: CarnivalDays + 28, [Gear.later]: 56 };

const endOf = ({ begin }: Carnival) => begin + CarnivalDays * Day;
const rowsOf = ({ game, state }: Player) => game.tables.carnivalConfig[state.carnival.gear];
const giftsOf = ({ game, state }: Player) => game.tables.carnivalCodeAwardConfig[state.carnival.gear];
const taskRow = ({ game }: Player, id: number) => game.tables.carnivalTaskConfig[id];

/** Tasks of each opened day. */
const openTasks = (player: Player): number[][] =>
  Object.values(rowsOf(player))
    .slice(0, dayNumber(player.state.carnival.begin))
    .map(({ task }) => task);

function look(player: Player, id: number): Task {
  const { before, tasks } = player.state.carnival;
  if (tasks[id]?.status === AwardState.Claimed) return tasks[id];
  const { taskType, taskCondition, taskTargetCount } = taskRow(player, id);
  const done =
    standing(player, taskType, taskCondition) ?? deedsInAll(player, taskType) - (before[taskType] ?? 0);
  const progress = Math.min(taskTargetCount, done);
  return { progress, status: progress < taskTargetCount ? AwardState.Open : AwardState.Claimable };
}

/** Tells what has changed. Of a day that has just opened the page hears by the whole state. */
function refresh(player: Player): void {
  const { tasks } = player.state.carnival;
  for (const [day, ids] of openTasks(player).entries())
    for (const [place, id] of ids.entries()) {
      const known = tasks[id];
      const now = look(player, id);
      tasks[id] = now;
      if (!known || (known.progress === now.progress && known.status === now.status)) continue;
      player.send(MsgId.jNHTask, { dayIndex: day + 1, taskIndex: place + 1, ...now });
    }
}

function begin(player: Player): void {
  const { state } = player;
  const before = { ...state.deeds.all };
  // Its first day is one of the seven, also when the visit was counted before it began.
  if (state.visited === state.day) before[Deed.Visit] = deedsInAll(player, Deed.Visit) - 1;
  state.carnival = {
    isOn: true,
    begin: serverTime(),
    gear: state.carnival.begin ? Gear.later : Gear.first,
    points: 0,
    gifts: [],
    before,
    tasks: {},
    bought: {},
  };
  refresh(player);
  player.push(MsgId.jNHInfo);
}

/** Whoever forgot to claim gets it by letter: nobody loses the last gift by an hour. */
function finish(player: Player): void {
  const { carnival } = player.state;
  carnival.isOn = false;
  const done = Object.entries(carnival.tasks).filter(([, { status }]) => status === AwardState.Claimable);
  const rows = done.map(([id]) => taskRow(player, Number(id)));
  const points = rows.reduce((sum, { taskCodeAward }) => sum + taskCodeAward, carnival.points);
  const gifts = Object.entries(giftsOf(player)).filter(
    ([place, { code }]) => code <= points && !carnival.gifts.includes(Number(place)),
  );
  const awards = [
    ...rows.flatMap(({ taskAward }) => taskAward),
    ...gifts.flatMap(([, { awards }]) => awards),
  ];
  if (awards.length === 0) return;
  const text = "没来得及领的，都替你装好了。";
  sendLetter(player, { title: "嘉年华结束了", text, awards: sumAwards(awards) });
}

/** When something happens by time alone; 0 before the first carnival. */
const nextTurn = ({ carnival }: Player["state"]): number =>
  carnival.isOn ? endOf(carnival) : carnival.begin && carnival.begin + pause[carnival.gear] * Day;

function running({ state }: Player): Carnival {
  return state.carnival.isOn && serverTime() < endOf(state.carnival) ? state.carnival : refuse("活动已结束");
}

export const carnival: Feature = {
  start: () => ({
    carnival: { isOn: false, begin: 0, gear: 0, points: 0, gifts: [], before: {}, tasks: {}, bought: {} },
  }),

  requests: {
    [MsgId.jNHTaskAward](player, { dayIndex, taskIndex }) {
      const { tasks } = running(player);
      const id = openTasks(player)[dayIndex - 1]?.[taskIndex - 1] ?? refuse("任务不存在");
      if (tasks[id]?.status !== AwardState.Claimable) refuse("任务未完成");
      tasks[id].status = AwardState.Claimed;
      const { taskAward, taskCodeAward } = taskRow(player, id);
      player.state.carnival.points += taskCodeAward;
      const awards = grant(player, taskAward);
      player.send(MsgId.jNHTask, { dayIndex, taskIndex, ...tasks[id] });
      player.send(MsgId.jNHScore, { score: player.state.carnival.points });
      showAwards(player, awards);
      return undefined;
    },

    [MsgId.jNHScoreAward](player, { index }) {
      const { points, gifts } = running(player);
      const { code, awards } = giftsOf(player)[index] ?? refuse("奖励不存在");
      if (points < code || gifts.includes(index)) refuse("领取条件不足");
      gifts.push(index);
      showAwards(player, grant(player, awards));
      return { index, status: AwardState.Claimed };
    },

    [MsgId.jNHBuy](player, { id }) {
      const { bought, begin } = running(player);
      const shelves = Object.values(rowsOf(player)).slice(0, dayNumber(begin));
      if (!shelves.some(({ goods }) => goods.includes(id))) refuse("礼包尚未开放");
      const { comsume, buyCount, freeAwards } = player.game.tables.carnivalGoodsConfig[id];
      if ((bought[id] ?? 0) >= buyCount) refuse("已达购买上限");
      pay(player, [comsume ?? refuse("无法购买")]);
      bought[id] = (bought[id] ?? 0) + 1;
      showAwards(player, grant(player, freeAwards));
      return { id, count: bought[id] };
    },
  },

  views: {
    [MsgId.jNHInfo](player) {
      const { isOn, begin, gear, points, gifts, tasks, bought } = player.state.carnival;
      if (!isOn) return [];
      return {
        time: begin,
        gear,
        score: points,
        scoreStatus: Object.keys(giftsOf(player)).map((place) => Number(gifts.includes(Number(place)))),
        dayTask: openTasks(player).map((ids) => ({ list: ids.map((id) => tasks[id] ?? look(player, id)) })),
        buy: Object.entries(bought).map(([id, count]) => ({ id: Number(id), count })),
      };
    },
  },

  /** The first comes as its door opens, later ones by the calendar as soon as the player is there. */
  settle(player) {
    const { state, game } = player;
    const isTime = state.carnival.begin > 0 && serverTime() >= nextTurn(state);
    if (state.carnival.isOn && isTime) finish(player);
    else if (isTime ? game.connectionOf(player) : !state.carnival.begin && isDoorOpen(player, door))
      begin(player);
    else if (state.carnival.isOn) refresh(player);
  },
  due: ({ state }) => nextTurn(state),

  daily: { reset() {}, views: [MsgId.jNHInfo] },
};
