import type { Rows, TablePart } from "../../src/shared/tables";
import type { GuideRow, Lesson } from "../../src/shared/tables/guides";

/** What a step's row says beside its place. */
type Step = Pick<GuideRow, "opId"> & Partial<GuideRow>;

const step = (opId: string, commArg = ""): Step => ({ opId, commArg });
const finish = step("GuideFinish");

/** Parts of the overlay, as the bits of `guideType`. */
const parts = { finger: 1, words: 2, hole: 8 };
const taught = parts.finger + parts.words + parts.hole;

/** Where the finger points, or slides on the board. */
const down = 2;

// The first battle

const board = "Game.World.Root.Board";
/** Waits until the player's board offers such a swap, and leads it. */
const ledSwap = (lesson: Lesson, textKey: string): Step => ({
  ...step("ShowSwap", lesson),
  path: board,
  guideType: taught,
  textPos: [-280, -470],
  textKey,
});
/** All of the screen, and any tap ends the step. */
const everywhere = "0,0,750,2000,0,0";
/** Milliseconds until the bugs are there. */
const bugsCome = 3000;

const firstBattle = [
  step("ChangerFsmCondition", "2"),
  ledSwap("beans", "三颗一样的豆子排成一排，就会\n站起一个小兵。照着手指拉一下！"),
  finish,
  step("GuideCheckFightStart"),
  step("WaitTime", `${bugsCome}`),
  {
    ...step("ShowGuideViewClick", everywhere),
    path: "Game.GameUI",
    guideType: parts.words + parts.hole,
    // Below the wall, at the end of any screen: the bugs come from above.
    textPos: [95, 2000],
    textKey: "看，你的小兵在守墙！\n打虫子的事，交给豆子们。",
  },
] satisfies Step[];

const coins = [
  step("WaitGuideFinish", "1"),
  step("ChangerFsmCondition", "2"),
  ledSwap("coins", "金币也爱排队：三枚连成一排，\n就能开箱，挑一个本领！"),
  finish,
];

/** Once bugs have come the board is free again on the next day. */
const slant = [
  step("WaitGuideFinish", "1"),
  step("GuideCheckFightStart"),
  ledSwap("slant", "豆子斜着也能换位，照着手指拉！\n以后凑不成三颗，也能随便换。"),
  finish,
];

// On the home screen

const home = "FuiGRoot.UIBottom.MainLevelView";

/** While a quest is in that state; an overlay that came too early could not end. */
const whileQuest = (condition: string, ...steps: Step[]) => {
  const asked = step("CheckGuideCond", condition);
  return [asked, step("WaitHomeNews"), asked, ...steps];
};

const show = (path: string, textPos: [x: number, y: number], textKey: string): Step => ({
  ...step("ShowGuideViewClick"),
  path,
  guideType: taught,
  textPos,
  textKey,
});

// Fingers

const bar = "FuiGRoot.UIBottom1.MainView";
const tab = (index: number) => `${bar}.MainBtn${index}`;

/** Points at `path` as soon as `sign` can be seen: some signs show only while it is of use. */
const finger = (path: string, sign = path): Step[] => [
  { ...step("WaitShown"), path: sign },
  // Below the bar there is no room for a hand.
  { ...step("GuideWeakGuidance"), path, arrowDirection: path.startsWith(bar) ? down : 0 },
];

const menu = (area: string, name: string) => `${home}.${area}.List.${name}`;
const within = (way: string) => `FuiGRoot.${way}`;
/** Its badge shows as long as the player can pay. */
const withDot = (button: string, dot = "RedNode") => [button, `${button}.${dot}`] as const;

/** What to tap; with a sign where that does not always help. */
type Target = string | readonly [path: string, sign: string];

interface Door {
  guide: number;
  /** The menu that opens it. */
  menu: string;
  /** What leads there from the garden. */
  way?: Target;
  /** What to tap behind it. */
  behind?: Target[];
  /** What only sells is pointed at once, and never again. */
  once?: true;
}

/** In the order in which they open. Each makes two guides: the way there is its number and 100 more. */
const doors: Door[] = [
  {
    guide: 4,
    menu: "LotteryView",
    way: tab(4),
    behind: [withDot(within("UIBottom.LotteryView.allList.item0.shopList.item0.lotteryBtn2"), "redEarn")],
  },
  {
    guide: 5,
    menu: "MainViewCommander",
    way: tab(1),
    behind: [
      within("UIBottom.CommanderView.Node.CardList.item0"),
      withDot(within("UIBottomPop.CommUpStarView.AnimNode.UpBtn")),
    ],
  },
  {
    guide: 6,
    menu: "HangView",
    way: menu("MidNode", "HangView"),
    behind: [within("UIBottom3.HangView.AnimNode.GetAwardBtn")],
  },
  {
    guide: 8,
    menu: "EquipMainView",
    behind: [
      within("UIBottom.EquipMainView.Node.BagList.EquipSection.List.item0"),
      within("UITips.EquipInfoView.AnimNode.UpNode.PutBtn"),
    ],
  },
  { guide: 9, menu: "SevenDayCarnivalView", way: menu("Right", "SevenDayCarnivalView") },
  {
    guide: 10,
    menu: "DailySignInView",
    behind: [within("UIActivePop.DailySignInView.AnimNode.PaydayList.item0")],
  },
  {
    guide: 11,
    menu: "TaskView",
    way: menu("Left", "TaskView"),
    behind: [within("UIBottom3.TaskView.AnimNode.DayTaskNode.taskList.item0.GetBtn")],
  },
  {
    guide: 12,
    menu: "ChallengeDetailView",
    way: tab(3),
    behind: [within("UIBottom.ChallengeMainView.Node.ChallengeList.item0")],
  },
  { guide: 13, menu: "NewTopupView", way: menu("Right", "NewTopupView"), once: true },
  { guide: 14, menu: "HandbookMainView", way: menu("Left", "HandbookMainView") },
  {
    guide: 15,
    menu: "MoneyDrawingView",
    way: menu("MidNode", "MoneyDrawingView"),
    behind: [within("UIBottom3.MoneyDrawingView.AnimNode.FreeBtn")],
  },
  { guide: 16, menu: "HeroUpCardMainView", way: menu("Right", "HeroUpCardMainView"), once: true },
  { guide: 17, menu: "GatePassView", way: menu("Right", "GatePassView") },
  {
    guide: 18,
    menu: "TalentView",
    way: withDot(tab(1), "Icon.RedDot"),
    behind: [withDot(within("UIBottom.CommanderView.Node.Way1"))],
  },
];

/** Whatever the guide shows after its first finger, it has been followed. */
function pointing({ menu, once }: Door, targets: Target[]): Step[] {
  const [first, ...others] = targets.map((target) =>
    typeof target === "string" ? finger(target) : finger(...target),
  );
  return [
    step("WaitViewUlock", menu),
    ...(once ? [finish] : []),
    ...first,
    ...(once ? [] : [finish]),
    ...others.flat(),
  ];
}

/** The first, while it is lit: it always helps, while others may mend a whole wall. */
const commanderSkill = [
  ...finger("Game.GameUI.?CommanderMixSkill/skillLayout/item0/badge.CommanderMixSkill.skillLayout.item0"),
  finish,
];

// Letters

const letters = `${home}.TabNode.MailAndSelView`;
const mailbox = within("UIBottom3.MailAndSelView.AnimNode");
const letterList = within("UIBottom3.MailView.AnimNode.MailList");

const newLetter = [
  // The bag lights the same dot.
  step("WaitBadge", "mailRedName"),
  ...finger(letters),
  ...finger(`${mailbox}.MailBtn`, `${mailbox}.Reddot`),
  finish,
  ...finger(`${letterList}.?NewImg`),
];
const firstLetter = [step("WaitGuideFinish", "3"), ...newLetter];

// The first equipment comes by letter, and is worn on a page behind the commander's.

const gear = step("WaitViewUlock", "EquipMainView");
const gearPage = within("UIBottom1.CommanderMainView.TabList.item1");

const letterWithGear = [gear, ...newLetter];
const toGear = [
  gear,
  // Six pieces lie there: the letter has been read.
  step("WaitBadge", "RedDotCommanderEquip"),
  ...finger(tab(1)),
  ...finger(...withDot(gearPage, "Tab1RedDot")),
  finish,
];

// New heroes, once somebody has drawn: they are called, and take a place among the four who fight.

const heroes = within("UIBottom.MainHeroView.Node");
/** The card below the line-up that shows such a part, and what lies on it. */
const cardWith = (part: string) => `${heroes}.BottomList.UnLockNode.unLockList.?AnimNode/${part}.AnimNode`;
const onCard = (button: string) => finger(`${cardWith(`UpperLayer/${button}`)}.UpperLayer.${button}`);
/** Lies on the cards of the strongest who stays at home and of the weakest fighter, if he is weaker. */
const better = "UpperLayer/Better";

const call = [...finger(`${cardWith("PrgAnimParent")}.SubLayer`), ...onCard("SummonBtn")];
const callHero = [
  step("WaitGuideFinish", "4"),
  ...finger(tab(2)),
  ...call,
  finish,
  // Ten draws may bring more of them.
  ...call,
  ...call,
];

const sendHero = [
  step("WaitGuideFinish", "21"),
  ...finger(`${cardWith(better)}.SubLayer`),
  ...finger(`${cardWith(better)}.UpperLayer.UseBtn`),
  finish,
  ...finger(`${heroes}.?AnimNode/${better}.AnimNode.SubLayer`, `${heroes}.BattleCloseBtn`),
];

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
  7: firstLetter,
  19: coins,
  20: slant,
  21: callHero,
  22: sendHero,
  23: commanderSkill,
  24: letterWithGear,
  25: toGear,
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
        id,
        guideIndex: index + 1,
        commArg: "",
        path: "",
        guideType: 0,
        arrowDirection: 0,
        textKey: "",
        ...step,
      },
    ]),
  );

export default {
  guideConfig: Object.fromEntries(
    Object.entries(guides).map(([id, steps]) => [id, numbered(Number(id), steps)]),
  ),
  // Only the first words in a battle: whatever is taught later everybody learns when it helps.
  guideGlobalConfig: { skip: [1] },
} satisfies TablePart;
