import { effectNumbers } from "../../src/shared/effectNumbers";
import type { Tables } from "../../src/shared/tables";
import { type ActOpenRow, ActType, OpenTimeType } from "../../src/shared/tables/activities";
import { Day } from "../../src/shared/time";
import { firstHub, hubLevel } from "./menus";
import { chapter, level } from "./rows/doors";

const { Always, Level, Weeks, Never } = OpenTimeType;

type Time = Pick<ActOpenRow, "openTimeType" | "openTimeParam" | "duration" | "cyclicParam">;

/** All in days; `again` counts from one beginning to the next. */
const time = (openTimeType: OpenTimeType, openTimeParam: number[], days: number, again = 0): Time => ({
  openTimeType,
  openTimeParam,
  duration: days * Day,
  cyclicParam: again ? [again * Day, "2099-12-31"] : [],
});

const never = time(Never, [], 0);
/** Five years. */
const long = 1825;

/** A week with a theme. Eight of them follow each other, then they begin anew. */
const weeks = 8 * 7;
const week = (number: number) => time(Level, [firstHub, 7 * (number - 1)], 7, weeks);

/** The window of each type inside a hub. */
const views: Partial<Record<ActType, string>> = {
  [ActType.LoginGift]: "LoginGiftView",
  [ActType.OperationStarUp]: "OperationStarUpView",
  [ActType.ContinuousRecharge]: "ContinuousRechargeView",
  [ActType.OnlyDiscount]: "OnlyDiscountView",
  [ActType.DailyDiscount]: "DailyDealView",
  [ActType.PeriodicGift]: "PeriodicGiftView",
  [ActType.RechargeGift]: "RechargeGiftView",
  [ActType.ActExchangeShop]: "ActExchangeShopView",
};

/** Hubs whose events are played for: their button leads to the garden. */
const playful = [1, 3, 4];
const garden = 1;

const row = (openId: number, actType: ActType, name: string, when: Time, rest: Partial<ActOpenRow> = {}) => ({
  openId,
  actType,
  name,
  ...when,
  ...rest,
});

/** Tells events of one type apart. */
const signs: Record<string, readonly number[]> = {
  _week: [5004],
  _month: [5005],
  _draws: [5006, 15006, 6003, 16003],
  _diamonds: [5007, 15007],
  _days: [5008, 15008, 6002, 16002],
  _chests: [5011],
  _merges: [15011],
};
const signOf = (openId: number) => Object.keys(signs).find((sign) => signs[sign].includes(openId)) ?? "";

/** What an event is about: its tab and its head have pictures of that name. */
const subjectOf = (openId: number, actType: ActType) => `${actType}${signOf(openId)}`;

const inHub = (hub: number, openId: number, actType: ActType, name: string, when: Time): ActOpenRow =>
  row(openId, actType, name, when, {
    enterSysName: `OperationalActView${hub}`,
    viewName: views[actType],
    order: openId % 100,
    icon: `act_tab_${subjectOf(openId, actType)}`,
    openCond: [level(hubLevel(hub))],
    ...(playful.includes(hub) && { jump: garden }),
  });

const { LoginGift, OperationStarUp, ContinuousRecharge, OnlyDiscount, RechargeGift } = ActType;
const { DailyDiscount, PeriodicGift, ActExchangeShop } = ActType;

/** What begins so many days after its week, and ends with it. */
const joining = (when: Time, later: number): Time => {
  const [least, begin] = when.openTimeParam;
  return { ...when, openTimeParam: [least, begin + later], duration: when.duration - later * Day };
};

type Part = [type: ActType, later: number];

/** Several events of one week, with ids that follow each other. */
const together = (hub: number, first: number, name: string, when: Time, ...parts: Part[]) =>
  parts.map(([type, later], index) => inHub(hub, first + index, type, name, joining(when, later)));

// Not everything comes on a week's first day: each of the next ones has something new too.

/** Whoever comes, raises heroes and treats himself. */
const festival: Part[] = [
  [LoginGift, 0],
  [OperationStarUp, 1],
  [ContinuousRecharge, 2],
  [OnlyDiscount, 5],
];
const harvest: Part[] = [
  [LoginGift, 0],
  [RechargeGift, 1],
  [RechargeGift, 2],
  [OnlyDiscount, 4],
];

/** For three days from the end of each second week on, when the week's own events have all begun. */
const between = (firstWeek: number, later: number) =>
  time(Level, [firstHub, 7 * (firstWeek - 1) + later], 3, 14);

/** A guest who can be drawn from a week's fourth day on. */
const pool = (hub: number, openId: number, name: string, when: Time) =>
  row(openId, ActType.TimeLottery, name, joining(when, 3), { openCond: [level(hubLevel(hub))] });

/** A pass a month; four of them take turns. */
const passes = [1001, 1002, 11001, 11002].map((id, index) =>
  row(id, ActType.GatePass, "冒险战令", time(Level, [11, 30 * index], 30, 120), {
    enterSysName: "GatePassView",
  }),
);

const rankings = ["战力榜", "章节榜", "召唤榜"].map((name, index) =>
  row(3001 + index, ActType.Ranking, name, time(Weeks, [1, index], 7, 21), { enterSysName: "RankingView" }),
);
const noRankings = [3004, 3005, 3006, 3007, 3008, 3009, 3010, 3011].map((id) =>
  row(id, ActType.Ranking, "排行榜", never, { enterSysName: "RankingView" }),
);

/** One after the other, on days on which the weeks have nothing new: so long after the first hub has opened. */
const baskets: [name: string, later: number][] = [
  ["每日礼篮", 0],
  ["每周礼篮", 11],
  ["每月礼篮", 13],
];

const rows: ActOpenRow[] = [
  ...passes,
  row(2001, ActType.NewBeeHero, "英雄基金", time(Level, [21, 0], 21, weeks), {
    enterSysName: "NewBeeHeroView",
  }),
  ...rankings,
  ...noRankings,
  row(7001, ActType.NewTopupOperative, "限时豪礼", time(Level, [36, 0], 10, 2 * weeks), {
    enterSysName: "NewTopupOperativeView",
  }),

  ...together(1, 4001, "野餐会", week(1), ...festival),
  pool(1, 4005, "野餐会", week(1)),

  ...together(2, 5001, "早集市", week(2), [DailyDiscount, 0], [ContinuousRecharge, 0]),
  ...together(2, 5006, "早集市", week(2), [RechargeGift, 1], [RechargeGift, 2], [RechargeGift, 3]),

  ...together(3, 4006, "音乐会", week(3), ...festival),
  pool(3, 4010, "音乐会", week(3)),

  ...together(5, 15001, "夜集市", week(4), [DailyDiscount, 0], [ContinuousRecharge, 1]),
  inHub(5, 15006, RechargeGift, "夜集市", joining(week(4), 3)),
  inHub(5, 15008, RechargeGift, "夜集市", joining(week(4), 4)),

  ...together(4, 14001, "运动会", week(5), ...festival),
  pool(4, 14010, "运动会", week(5)),

  ...together(6, 6001, "丰收宴", week(6), ...harvest),
  ...together(4, 14006, "雨天运动会", week(7), ...festival),
  ...together(6, 16001, "百豆丰收宴", week(8), ...harvest),
  inHub(5, 15009, DailyDiscount, "夜集市", joining(week(6), 3)),

  // Between the weeks
  inHub(2, 5009, DailyDiscount, "早集市", between(1, 4)),
  inHub(2, 5011, RechargeGift, "早集市", between(1, 6)),
  inHub(5, 15011, RechargeGift, "夜集市", between(2, 5)),
  inHub(5, 15007, RechargeGift, "夜集市", between(4, 6)),

  // What stays
  ...baskets.map(([name, later], index) =>
    inHub(2, 5003 + index, PeriodicGift, name, time(Level, [firstHub, later], long)),
  ),
  inHub(2, 5012, ActExchangeShop, "邮票兑换", time(Level, [hubLevel(2), 0], 182.5, 182.5)),
  {
    ...inHub(2, 5013, RechargeGift, "章节奖励", time(Always, [], long)),
    openCond: [chapter(12)],
  },

  // Kept free for later
  ...[15003, 15004, 15005].map((id) => inHub(5, id, PeriodicGift, "夜集市", never)),
  inHub(2, 5010, ContinuousRecharge, "早集市", never),
  inHub(5, 15010, ContinuousRecharge, "夜集市", never),
];

/** The weeks by number; events of one week share its name. */
const weekNames = ["野餐会", "早集市", "音乐会", "运动会", "夜集市", "丰收宴", "雨天运动会", "百豆丰收宴"];

/** By subject: the event's own name, the word on its tab, and what the page says of it. */
const pages: Record<string, [title: string, tab: string, about: string]> = {
  4: ["登录有礼", "登录", "来了就有礼，坐下喝口茶"],
  5: ["客人升星", "升星", "本周客人升星，大家都有礼"],
  6: ["连充有礼", "连充", "一天六元，天天有礼"],
  7: ["本周特价", "特价", "这周的好价钱，收摊就没了"],
  9: ["今日特价", "特价", "每天零点，篮子又满了"],
  10: ["每日礼篮", "每日", "每天零点，篮子又满了"],
  "10_week": ["每周礼篮", "每周", "每周一，篮子又满了"],
  "10_month": ["每月礼篮", "每月", "每月一号，篮子又满了"],
  11: ["章节奖励", "章节", "挑战章节，领取更多奖励"],
  "11_draws": ["召唤有礼", "召唤", "多请几位朋友来做客"],
  "11_diamonds": ["花钻有礼", "钻石", "花出去的钻石，回来一点"],
  "11_days": ["守园有礼", "守园", "守住一天，算一天"],
  "11_chests": ["开箱有礼", "开箱", "箱子开得多，礼物也多"],
  "11_merges": ["成兵有礼", "成兵", "三颗豆子，一位新兵"],
  12: ["邮票兑换", "邮票", "邮票不过期，攒着慢慢换"],
};
const help = 110;

const actBottomConfig: Tables["actBottomConfig"] = {
  7001: { title: "限时豪礼", animationId: [0, 1, 2].map((gear) => effectNumbers.topupShow + gear) },
};
for (const { openId, actType, name, viewName, duration } of rows) {
  if (!viewName || duration === 0) continue;
  const subject = subjectOf(openId, actType);
  const [title, tab, minTitle] = pages[subject];
  const week = weekNames.indexOf(name) + 1;
  actBottomConfig[openId] = {
    title,
    tab,
    minTitle,
    backImg: `act_back_${week ? `${week}_` : ""}${subject}`,
    ruleText: ["act_help", `${help}`],
    showTime: duration < long * Day ? 1 : undefined,
  };
}

export default {
  actOpenConfig: Object.fromEntries(rows.map((row) => [row.openId, row])),
  actBottomConfig,
  actDisplayConfig: {
    2001: {
      type: 1,
      title: "大角来了",
      desc: "守住菜园，他就带着号角搬进来。",
      BgName: "act_ad_horn",
      btnJump: "NewBeeHeroView",
    },
  },
} satisfies Partial<Tables>;
