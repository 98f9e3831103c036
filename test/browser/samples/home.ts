import type { Samples } from "../samples";

export default {
  PlayerUpLevelView: () => [1, 2, []],
  FightOverView: () => ({ awardList: [] }),
  ChapterIntroView: () => 1,
  SystemOpenView: false,
} satisfies Samples;
