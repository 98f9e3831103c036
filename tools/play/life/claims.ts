import { isDoorOpen } from "../../../server/doors";
import { runningOf } from "../../../server/features/activities";
import { letterId } from "../../../server/letters";
import type { Player } from "../../../server/player";
import { MsgId, type Request, type RequestId } from "../../../src/net/schema/ProtoDict";
import type { Fields } from "../../../src/net/schema/schema.js";
import { AwardState } from "../../../src/shared/awardState";
import { ActType } from "../../../src/shared/tables/activities";
import { TaskState, TaskType } from "../../../src/shared/tables/quests";
import type { Phone } from "./Phone";

/** What waits somewhere for the player to come and take it. */
interface Claim {
  name: string;
  /** The menu behind which it lies. */
  door?: string;
  /** Takes all that waits; how much it was. */
  take(phone: Phone): number;
}

const keys = (table: object = {}) => Object.keys(table).map(Number);
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Each of them once, as far as the server gives it. */
const each = <Id extends RequestId>(phone: Phone, id: Id, messages: readonly Fields<Request<Id>>[]) =>
  messages.filter((message) => phone.ask(id, message)).length;

const list = <Id extends RequestId>(
  name: string,
  door: string | undefined,
  id: Id,
  messages: (player: Player) => Fields<Request<Id>>[],
): Claim => ({ name, door, take: (phone) => each(phone, id, messages(phone.player)) });

/** One after the other: each may open the next. */
const chain = <Id extends RequestId>(
  name: string,
  door: string | undefined,
  id: Id,
  next: (player: Player) => Fields<Request<Id>> | undefined,
): Claim => ({
  name,
  door,
  take(phone) {
    for (let count = 0; ; count++) {
      const message = next(phone.player);
      if (!message || !phone.ask(id, message)) return count;
    }
  },
});

const quest = (types: readonly TaskType[]) => (player: Player) => {
  const all = types.flatMap((type) => player.state.quests[type]);
  const done = all.find(({ stat }) => stat === TaskState.Claimable);
  return done && { id: done.id };
};

const events = (player: Player, type: ActType, rows: (id: number) => readonly number[]) =>
  runningOf(player, type).flatMap((id) => rows(id).map((index) => ({ id, index })));

const summoned = ({ state }: Player) => keys(state.heroes).filter((id) => state.heroes[id].status === 1);

const daily = [TaskType.day, TaskType.week, TaskType.chengjiu];

const waiting: readonly Claim[] = [
  list("letters", undefined, MsgId.mailGetAtt, ({ state }) => {
    const mailIds = state.letters.filter(({ awards }) => awards.length > 0).map(letterId);
    return mailIds.length > 0 ? [{ mailIds }] : [];
  }),
  chain("first steps", undefined, MsgId.questDailyAward, quest([TaskType.new])),
  chain("quests", "TaskView", MsgId.questDailyAward, quest(daily)),
  list("activity chests", "TaskView", MsgId.questLiveAward, ({ game, state }) =>
    daily.flatMap((qType) => {
      const { live, chests } = state.questPoints[qType];
      const rows = game.tables.missionLiveConfig[qType];
      return keys(rows)
        .filter((index) => live >= rows[index].live && !chests.includes(index))
        .map((index) => ({ qType, index }));
    }),
  ),
  list("chapter chests", undefined, MsgId.fubenLevelAward, ({ state }) =>
    numbers(state.chapter).map((id) => ({ id })),
  ),
  list("sign-in", "DailySignInView", MsgId.dailySignSign, ({ state }) => (state.signIn.isToday ? [] : [{}])),
  list("sign-in", "DailySignInView", MsgId.dailySignAward, ({ state }) =>
    numbers(5).map((place) => ({ days: state.signIn.row.from + 2 * place })),
  ),
  list("idle income", "HangView", MsgId.hangupTimeAward, () => [{}]),
  list("mine", "MiningView", MsgId.miningTimeAward, () => [{}]),
  list("alchemy", "MoneyDrawingView", MsgId.alchemyAlchemy, ({ state }) =>
    [1, 2].filter((id) => state.alchemy[id - 1] === 0).map((id) => ({ id, ts: 1 })),
  ),
  list("carnival", "SevenDayCarnivalView", MsgId.jNHTaskAward, ({ game, state }) => {
    const { gear, tasks, isOn } = state.carnival;
    const days = isOn ? Object.values(game.tables.carnivalConfig[gear]) : [];
    return days.flatMap(({ task }, day) =>
      task.flatMap((id, place) =>
        tasks[id]?.status === AwardState.Claimable ? [{ dayIndex: day + 1, taskIndex: place + 1 }] : [],
      ),
    );
  }),
  list("carnival", "SevenDayCarnivalView", MsgId.jNHScoreAward, ({ state }) =>
    state.carnival.isOn ? numbers(8).map((index) => ({ index })) : [],
  ),
  list("handbook", "HandbookMainView", MsgId.heroBookPoint, (player) =>
    summoned(player).flatMap((id) => {
      const steps = player.state.handbook.heroes[id]?.steps ?? 0;
      return Array(Math.max(0, player.state.heroes[id].maxStar - steps)).fill({ id });
    }),
  ),
  list("handbook", "HandbookMainView", MsgId.heroBookStageAward, ({ state }) =>
    Object.entries(state.handbook.heroes).flatMap(([id, { stage, claimed }]) =>
      numbers(stage)
        .filter((one) => one > 1 && !claimed.includes(one))
        .map((one) => ({ id: Number(id), stage: one })),
    ),
  ),
  chain("handbook", "HandbookMainView", MsgId.heroBookAward, ({ state }) => ({
    index: state.handbook.milestone + 1,
  })),
  list("privileges", "VipView", MsgId.actorVipLevelAward, ({ state }) =>
    state.isVipGiftClaimed ? [] : [{}],
  ),
  list("battle pass", "GatePassView", MsgId.passportAward, (player) =>
    events(player, ActType.GatePass, (id) => {
      const { level, awards } = player.state.passes[id];
      return [-1, ...numbers(level + 1).map((row) => row - 1)].filter((row) => !awards[row]);
    }),
  ),
  list("growth fund", "GrowthFundView", MsgId.gFAward, ({ game, state }) =>
    keys(game.tables.growthFundConfig)
      .filter((id) => game.tables.growthFundConfig[id].level <= state.level && !state.growthFund.claimed[id])
      .map((id) => ({ id, awardType: 0 })),
  ),
  list("hero fund", "NewBeeHeroView", MsgId.heroRecAward, (player) =>
    events(player, ActType.NewBeeHero, (id) => {
      const { progress, awards } = player.state.heroFunds[id];
      const { unlockValue } = player.game.tables.heroActConfig[id];
      return numbers(awards.length).filter((row) => progress >= unlockValue[row - 1] && !awards[row - 1]);
    }),
  ),
  list("mode passes", "CommGatePassView", MsgId.skytowerActAward, () =>
    [1, 2, 4].map((type) => ({ type, index: -2 })),
  ),
  list("temple", "ChallengeDetailView", MsgId.skytowerAward, ({ game, state }) =>
    keys(game.tables.skyTowerStageConfig)
      .filter((index) => !state.temple.stages.includes(index))
      .map((index) => ({ index })),
  ),
  list("tower", "SuspensionTowerView", MsgId.floatTowerAward, ({ game, state }) =>
    keys(game.tables.impendingTowerChestAwardsconfig)
      .filter((index) => !state.suspensionTower.chests.includes(index))
      .map((index) => ({ index })),
  ),
  list("sweeps", "ChallengeDetailView", MsgId.skytowerSwap, () => [{}]),
  list("sweeps", "SuspensionTowerView", MsgId.floatTowerSweep, () => [{}]),
  list("relic", "FallenRelicMainView", MsgId.lostRelicBoxAward, () => [{}]),
  list("surveys", "QuestionnaireView", MsgId.commQuestion, ({ state }) =>
    state.surveys.flatMap((flag, index) => (flag === 0 ? [{ id: index + 1 }] : [])),
  ),
  list("events", "OperationalActView1", MsgId.operActLoginWelfareAward, (player) =>
    events(player, ActType.LoginGift, () => numbers(7)),
  ),
  list("events", "OperationalActView1", MsgId.operActHeroStarAward, (player) =>
    events(player, ActType.OperationStarUp, () => numbers(6)),
  ),
  list("events", "OperationalActRedName_5013", MsgId.operActGoalAward, (player) =>
    events(player, ActType.RechargeGift, () => numbers(10)),
  ),
];

/** Ads that bring something each time, with the doors behind which they are shown. */
const ads: readonly [ad: number, door: string][] = [
  [10, "MainViewShop"],
  [11, "MainViewShop"],
  [16, "ChallengeDetailView"],
  [18, "SuspensionTowerView"],
  [19, "FallenRelicMainView"],
  [21, "LotteryView"],
  [30, "HangView"],
  [32, "MiningView"],
  ...[50, 51, 52, 53].map((ad): [number, string] => [ad, "OperationalActView1"]),
];

/** Takes all that waits. `taking`: hears where, before the goods come, and how much it was. */
export function claimAll(phone: Phone, taking: (name: string, take: () => number) => void): void {
  for (const { name, door, take } of waiting)
    if (isDoorOpen(phone.player, door)) taking(name, () => take(phone));
  for (const [ad, door] of ads)
    if (isDoorOpen(phone.player, door)) taking("ads", () => Number(phone.watch(ad)));
}
