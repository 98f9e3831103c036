import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { QuestGone, type QuestRow, TaskGroup, TaskState, TaskType } from "../../src/shared/tables/quests";
import { lastWeekday, Monday } from "../clock";
import { standing } from "../deeds";
import type { Feature } from "../feature";
import { grant, holds, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { addPassExperience, hasPass } from "./gatePass";

declare module "../player" {
  interface PlayerState {
    /** By type those that the player sees, as the page knows them. */
    quests: Record<number, Quest[]>;
    claimedQuests: number[];
    /** By type: the points, and which chests were opened. */
    questPoints: Record<number, { live: number; chests: number[] }>;
    /** What the player did today, since Monday and in all. */
    deeds: Record<Span, Counts>;
    /** How much of it came to nothing: as much counts no second time. */
    undone: Record<Span, Counts>;
    /** The Monday from which the week counts. */
    week: number;
  }
}

type Counts = Partial<Record<Deed, number>>;

interface Quest {
  id: number;
  progress: number;
  stat: TaskState;
}

type Span = "day" | "week" | "all";

/** Since when the quests of a type count. */
const spans: Readonly<Record<number, Span>> = {
  [TaskType.day]: "day",
  [TaskType.week]: "week",
  [TaskType.chengjiu]: "all",
  [TaskType.new]: "all",
};
const types = Object.keys(spans).map(Number);

/** By the hundred of its id; achievements begin at a thousand. */
const typeOf = ({ id }: QuestRow): TaskType =>
  ({ 1: TaskType.day, 2: TaskType.week, 4: TaskType.new })[Math.floor(id / 100)] ?? TaskType.chengjiu;

/** Kinds that are done behind another door than the one to which their quest leads. */
const doors: Partial<Record<Deed, string>> = { [Deed.SpringHeroes]: "HeroHallView" };

const rowsOf = ({ game }: Player, type: TaskType) =>
  Object.values(game.tables.missionConfig).filter((row) => typeOf(row) === type);

/** How far a quest is: deeds since its type last began anew, or what the player has now. */
const measure = (player: Player, { missionType, missionCondition }: QuestRow, type: TaskType): number =>
  standing(player, missionType, missionCondition) ?? player.state.deeds[spans[type]][missionType] ?? 0;

function look(player: Player, row: QuestRow, type: TaskType): Quest {
  const { id, count, group } = row;
  if (player.state.claimedQuests.includes(id)) return { id, progress: count, stat: TaskState.Claimed };
  const progress = Math.min(count, measure(player, row, type));
  if (progress < count) return { id, progress, stat: TaskState.Open };
  return {
    id,
    progress,
    stat: group in TaskGroup && !hasPass(player) ? TaskState.Waiting : TaskState.Claimable,
  };
}

function isDoorOpen(player: Player, { jump = 0, missionType }: QuestRow): boolean {
  const { winJumpConfig, menuTableConfig } = player.game.tables;
  const name = doors[missionType] ?? winJumpConfig[jump]?.winName;
  return holds(player, menuTableConfig.find(({ uiname }) => uiname === name)?.unlockCond ?? []);
}

/** What the player sees of a type. */
const choices: Readonly<Record<number, (player: Player, rows: QuestRow[]) => QuestRow[]>> = {
  [TaskType.day]: (_player, rows) => rows,
  [TaskType.week]: (_player, rows) => rows,

  /** Of each kind one, until the last is claimed. */
  [TaskType.chengjiu](player, rows) {
    const byKind = new Map<Deed, QuestRow>();
    for (const row of rows) {
      const shown = byKind.get(row.missionType);
      if (!shown || player.state.claimedQuests.includes(shown.id)) byKind.set(row.missionType, row);
    }
    return [...byKind.values()];
  },

  /** One at a time. Those behind a closed door let the next one pass, and come once it opens. */
  [TaskType.new](player, rows) {
    const [present] = player.state.quests[TaskType.new];
    const open = rows.filter(({ id }) => !player.state.claimedQuests.includes(id));
    const next = open.find(({ id }) => id === present?.id) ?? open.find((row) => isDoorOpen(player, row));
    return next ? [next] : [];
  },
};

/** Tells the page what has changed of a type. */
function refresh(player: Player, type: TaskType): void {
  const known = player.state.quests[type];
  const now = choices[type](player, rowsOf(player, type)).map((row) => look(player, row, type));
  const tell = (quest: Quest) => player.send(MsgId.questDailyUpdate, { ...quest, qType: type });
  for (const quest of known)
    if (!now.some(({ id }) => id === quest.id)) tell({ ...quest, progress: QuestGone });
  for (const quest of now) {
    const old = known.find(({ id }) => id === quest.id);
    if (old?.progress !== quest.progress || old.stat !== quest.stat) tell(quest);
  }
  player.state.quests[type] = now;
}

// Points

const pointTypes: Partial<Record<MoneyType, TaskType>> = {
  [MoneyType.AWARD_DAILY_LIVE]: TaskType.day,
  [MoneyType.AWARD_WEEK_LIVE]: TaskType.week,
};
const isPoint = ({ type }: AwardRecord) => pointTypes[type as MoneyType] !== undefined;

/** Quest points also raise the battle pass. */
function addPoints(player: Player, { type, count }: AwardRecord): void {
  const qType = pointTypes[type as MoneyType]!;
  const points = player.state.questPoints[qType];
  points.live += count;
  player.send(MsgId.questQuestLive, { qType, live: points.live });
  addPassExperience(player, count);
}

/** How often the player did something since the first login. */
export const deedsInAll = ({ state }: Player, deed: Deed): number => state.deeds.all[deed] ?? 0;

function beginAnew({ state }: Player, type: TaskType.day | TaskType.week): void {
  state.deeds[spans[type]] = {};
  state.undone[spans[type]] = {};
  state.questPoints[type] = { live: 0, chests: [] };
  const gone = state.quests[type].map(({ id }) => id);
  state.claimedQuests = state.claimedQuests.filter((id) => !gone.includes(id));
}

export const quests: Feature = {
  start: ({ state }) => ({
    quests: Object.fromEntries(types.map((type) => [type, []])),
    claimedQuests: [],
    questPoints: Object.fromEntries(types.map((type) => [type, { live: 0, chests: [] }])),
    deeds: { day: {}, week: {}, all: {} },
    undone: { day: {}, week: {}, all: {} },
    week: lastWeekday(state.day, Monday),
  }),

  heard({ state }, deed, count) {
    for (const span of ["day", "week", "all"] as const) {
      const [done, undone] = [state.deeds[span][deed] ?? 0, state.undone[span][deed] ?? 0];
      const again = Math.min(count, undone);
      state.deeds[span][deed] = done + Math.max(0, count - again);
      // What was done on an earlier day takes nothing from this one.
      if (again !== 0) state.undone[span][deed] = Math.min(done, undone - again);
    }
  },

  settle(player) {
    for (const type of types) refresh(player, type);
  },

  requests: {
    [MsgId.questDailyAward](player, { id }) {
      const row = player.game.tables.missionConfig[id] ?? refuse("任务不存在");
      const qType = typeOf(row);
      const quest = player.state.quests[qType].find((known) => known.id === id);
      if (quest?.stat !== TaskState.Claimable) refuse(quest ? "任务未完成" : "任务已更新");
      quest.stat = TaskState.Claimed;
      player.state.claimedQuests.push(id);
      const awards = grant(player, row.awards).filter((award) => !isPoint(award));
      player.send(MsgId.questDailyUpdate, { ...quest, qType });
      if (awards.length > 0) showAwards(player, awards);
      return undefined;
    },

    [MsgId.questLiveAward](player, { qType, index }) {
      const chest = player.game.tables.missionLiveConfig[qType]?.[index] ?? refuse("宝箱不存在");
      const { live, chests } = player.state.questPoints[qType];
      if (live < chest.live) refuse("活跃度不足");
      if (chests.includes(index)) refuse("宝箱已领取");
      chests.push(index);
      showAwards(player, grant(player, chest.awards));
      return { qType, index };
    },
  },

  goods: {
    [MoneyType.AWARD_DAILY_LIVE]: { add: addPoints },
    [MoneyType.AWARD_WEEK_LIVE]: { add: addPoints },
  },

  views: {
    [MsgId.questDailyInfo]: ({ state }) =>
      types.map((qType) => {
        const { live, chests } = state.questPoints[qType];
        const liveAward = [1, 2, 3, 4, 5].map((index) => Number(chests.includes(index)));
        return { list: state.quests[qType].map((quest) => ({ ...quest, qType })), qType, live, liveAward };
      }),
  },

  daily: {
    reset(player) {
      const monday = lastWeekday(player.state.day, Monday);
      beginAnew(player, TaskType.day);
      if (player.state.week !== monday) beginAnew(player, TaskType.week);
      player.state.week = monday;
    },
    views: [MsgId.questDailyInfo],
  },
};
