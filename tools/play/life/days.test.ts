import { expect, it } from "vitest";
import { content } from "../../../server/test/content";
import { type Day, live } from "./days";

/** Doors of the first week in the order in which they are meant to open. */
const doors = [
  "MainViewHero",
  "MainViewShop",
  "LotteryView",
  "MainViewCommander",
  "EquipMainView",
  "HangView",
  "SevenDayCarnivalView",
  "DailySignInView",
  "MainViewChallenge",
  "ChallengeDetailView",
  "DailyMainWin",
  "TaskView",
  "MoneyDrawingView",
  "NewTopupView",
  "MiningView",
  "ToyView",
  "HandbookMainView",
  "ToySkillToyView",
  "HeroUpCardMainView",
  "GatePassView",
  "TalentView",
];

it("lets a player who pays nothing come through the first week as it is planned", async () => {
  const days = await live(content, 7, 1, { minutes: 25 });
  const [first, , third, , , , seventh] = days;
  const later = days.slice(3);
  const mean = (of: (day: Day) => number) => later.reduce((sum, day) => sum + of(day), 0) / later.length;

  /** A third off the plan and a little luck, and three chapters. */
  const plans: [what: string, is: number, planned: number, off: number][] = [
    ["diamonds of day 1", first.diamonds, 540, 0.4 * 540],
    ["gold of day 1", first.gold, 33_000, 0.4 * 33_000],
    ["diamonds of a day in the first week", mean(({ diamonds }) => diamonds), 370, 0.4 * 370],
    ["gold of a day in the first week", mean(({ gold }) => gold), 73_000, 0.4 * 73_000],
    ["chapter of day 1", first.chapter, 5, 3],
    ["chapter of day 3", third.chapter, 10, 3],
    ["chapter of day 7", seventh.chapter, 16, 3],
  ];
  expect(plans.filter(([, is, planned, off]) => Math.abs(is - planned) > off)).toEqual([]);

  // Each day something waits, and nothing holds him up.
  expect(days.map(({ waited }) => Object.keys(waited).length > 3)).toEqual(days.map(() => true));
  expect(days.flatMap(({ stuck }) => stuck)).toEqual([]);
  // Levels and chapters don't keep step exactly: a door may be some places early or late.
  const opened = days.flatMap((day) => day.doors);
  const places = doors.map((door, place) => [door, Math.abs(opened.indexOf(door) - place) < 6]);
  expect(places).toEqual(doors.map((door) => [door, true]));
});
