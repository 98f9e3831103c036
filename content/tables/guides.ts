import type { Rows, TablePart } from "../../src/shared/tables";
import type { GuideRow } from "../../src/shared/tables/guides";

/** What a step's row says beside its place. */
type Step = Pick<GuideRow, "opId"> & Partial<GuideRow>;

const step = (opId: string, commArg = ""): Step => ({ opId, commArg });
const finish = step("GuideFinish");
const isOpen = (window: string) => step("WaitViewOpen", `${window}.true`);

/** Parts of the overlay, as the bits of `guideType`. */
const parts = { finger: 1, words: 2, hole: 8 };
const lesson = parts.finger + parts.words + parts.hole;

/** Where the finger points, or slides on the board. */
const down = 2;

// The first battle

const board = "Game.World.Root.Board";
/** Of three cells by two; the swap that ends the step. */
const firstSwap = { hole: "-250,-100,300,200", exchange: "0,-5" };
/** All of the screen, and any tap ends the step. */
const everywhere = "0,0,750,2000,0,0";
/** Milliseconds until the board is dealt, and until the bugs are there. */
const dealt = 1000;
const bugsCome = 3000;

const firstBattle = [
  step("ChangerFsmCondition", "2"),
  step("WaitTime", `${dealt}`),
  {
    ...step("ShowGuideViewClick", `${firstSwap.hole},${firstSwap.exchange}`),
    ...{ path: board, guideType: lesson, arrowDirection: down, arrowPos: [0, -50], textPos: [-280, -470] },
    textKey: "三颗一样的豆子排成一排，就会\n站起一个小兵。把阿红往下拉！",
  },
  finish,
  step("GuideCheckFightStart"),
  step("WaitTime", `${bugsCome}`),
  {
    ...step("ShowGuideViewClick", everywhere),
    ...{ path: "Game.GameUI", guideType: parts.words + parts.hole, textPos: [95, 215] },
    textKey: "看，你的小兵在守墙！\n打虫子的事，交给豆子们。",
  },
] satisfies Step[];

// On the home screen

const home = "FuiGRoot.UIBottom.MainLevelView";

/** The player is in the garden, and nothing else wants to be read. */
const calm = [
  step("LastBattleExistConditional"),
  step("ChangerFsmCondition", "1"),
  isOpen("MainLevelView"),
  step("WaitTime", "600"),
  ...["CommGetAwardsView", "PlayerUpLevelView", "SystemOpenView", "DailySignInView"].map((window) =>
    step("WaitViewClose", window),
  ),
];

/** While a quest is in that state; an overlay that came too early could not end. */
const whileQuest = (condition: string, ...steps: Step[]) => {
  const asked = step("CheckGuideCond", condition);
  return [asked, ...calm, asked, ...steps];
};

const show = (path: string, textPos: [x: number, y: number], textKey: string): Step => ({
  ...step("ShowGuideViewClick"),
  ...{ path, guideType: lesson, textPos, textKey },
});

// Fingers

const bar = "FuiGRoot.UIBottom1.MainView";
const tab = (index: number) => `${bar}.MainBtn${index}`;

const finger = (path: string): Step[] => [
  isOpen(path.split(".")[2]),
  // Below the bar there is no room for a hand.
  { ...step("GuideWeakGuidance"), path, arrowDirection: path.startsWith(bar) ? down : 0 },
];

const menu = (area: string, name: string) => `${home}.${area}.List.${name}`;
const within = (way: string) => `FuiGRoot.${way}`;

interface Door {
  guide: number;
  /** The menu that opens it. */
  menu: string;
  /** What leads there from the garden. */
  way?: string;
  /** What to tap behind it. */
  behind?: string[];
  /** A guide that comes before. */
  after?: number;
  /** What only sells is pointed at once, and never again. */
  once?: true;
}

/** In the order in which they open. Each makes two guides: the way there is its number and 100 more. */
const doors: Door[] = [
  {
    ...{ guide: 4, menu: "LotteryView", way: tab(4) },
    behind: [within("UIBottom.LotteryView.allList.item0.shopList.item0.lotteryBtn2")],
  },
  {
    ...{ guide: 5, menu: "MainViewCommander", way: tab(1) },
    behind: [within("UIBottom.CommanderView.Node.CardList.item0")],
  },
  {
    ...{ guide: 6, menu: "HangView", way: menu("MidNode", "HangView") },
    behind: [within("UIBottom3.HangView.AnimNode.GetAwardBtn")],
  },
  {
    ...{ guide: 7, menu: "EquipMainView", way: `${home}.TabNode.MailAndSelView` },
    behind: [
      within("UIBottom3.MailAndSelView.AnimNode.MailBtn"),
      within("UIBottom3.MailView.AnimNode.MailList.item0"),
    ],
  },
  {
    ...{ guide: 8, menu: "EquipMainView", after: 7 },
    behind: [
      within("UIBottom.EquipMainView.Node.BagList.EquipSection.List.item0"),
      within("UITips.EquipInfoView.AnimNode.UpNode.PutBtn"),
    ],
  },
  { guide: 9, menu: "SevenDayCarnivalView", way: menu("Right", "SevenDayCarnivalView") },
  {
    ...{ guide: 10, menu: "DailySignInView" },
    behind: [within("UIActivePop.DailySignInView.AnimNode.PaydayList.item0")],
  },
  {
    ...{ guide: 11, menu: "TaskView", way: menu("Left", "TaskView") },
    behind: [within("UIBottom3.TaskView.AnimNode.DayTaskNode.taskList.item0.GetBtn")],
  },
  {
    ...{ guide: 12, menu: "ChallengeDetailView", way: tab(3) },
    behind: [within("UIBottom.ChallengeMainView.Node.ChallengeList.item0")],
  },
  { guide: 13, menu: "NewTopupView", way: menu("Right", "NewTopupView"), once: true },
  { guide: 14, menu: "HandbookMainView", way: menu("Left", "HandbookMainView") },
  {
    ...{ guide: 15, menu: "MoneyDrawingView", way: menu("MidNode", "MoneyDrawingView") },
    behind: [within("UIBottom3.MoneyDrawingView.AnimNode.FreeBtn")],
  },
  { guide: 16, menu: "HeroUpCardMainView", way: menu("Right", "HeroUpCardMainView"), once: true },
  { guide: 17, menu: "GatePassView", way: menu("Right", "GatePassView") },
  {
    ...{ guide: 18, menu: "TalentView", way: tab(1) },
    behind: [within("UIBottom.CommanderView.Node.Way1")],
  },
];

/** Whatever the guide shows after its first finger, it has been followed. */
function pointing({ menu, after, once }: Door, [first, ...others]: string[]): Step[] {
  return [
    step("WaitViewUlock", menu),
    ...(after ? [step("WaitGuideFinish", `${after}`)] : []),
    ...(once ? [finish] : []),
    ...finger(first),
    ...(once ? [] : [finish]),
    ...others.flatMap(finger),
  ];
}

const guides: Record<number, Step[]> = {
  1: firstBattle,
  2: whileQuest(
    "0.2.401",
    show(`${home}.taskObjNode.bg`, [-45, -150], "第一件事做完啦！\n点一下，礼物归你。"),
    finish,
  ),
  3: whileQuest(
    "0.0.402",
    show(`${home}.BattleNode.battle0`, [72, -150], "阿红想再壮一点。\n点点他，喂点金币。"),
    finish,
    ...finger("FuiGRoot.UIBottom3.HeroInfoView.AnimNode.BatchingAnim.UpLevelBtn"),
  ),
  ...Object.fromEntries(
    doors.flatMap((door) => [
      ...(door.behind ? [[door.guide, pointing(door, door.behind)]] : []),
      ...(door.way ? [[door.guide + 100, pointing(door, [door.way])]] : []),
    ]),
  ),
};

const numbered = (id: number, steps: readonly Step[]): Rows<GuideRow> =>
  Object.fromEntries(
    steps.map((step, index) => [
      index + 1,
      {
        ...{ id, guideIndex: index + 1, commArg: "", path: "", guideType: 0, arrowDirection: 0, textKey: "" },
        ...step,
      },
    ]),
  );

export default {
  guideConfig: Object.fromEntries(
    Object.entries(guides).map(([id, steps]) => [id, numbered(Number(id), steps)]),
  ),
  guideGlobalConfig: { skip: [1, 2, 3] },
} satisfies TablePart;
