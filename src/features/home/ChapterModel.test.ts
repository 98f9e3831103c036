import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent } from "../../base";
import { FrameLoop } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { fuben } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { SoundMgr } from "../../ui";
import * as MoneyHelp from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { GuideModel } from "../tutorial/GuideModel";
import { type ChapBoxData, type ChapterData, ChapterModel } from "./ChapterModel";

const model = ChapterModel.Ins;
/** Chapters of three days with a chest on the first and on the last. */
const row = { chaptMaxNum: 3, chaptChestAward: [[1], [3]] };
const told = vi.fn();

beforeAll(() => {
  CfgMgr.Ins.AddConfig("CLanguage", {});
  CfgMgr.Ins.SetTables({
    mainlineconfig: { 1: row, 2: row, 3: row },
    mainlineGlobalConfig: { startConsume: {}, newPlayerGuide: 1 },
  } as unknown as Tables);
  EventSystem.AddEvent(GameEvent.Event_ChapterBoxAward_Update, told, told);
});
beforeEach(() => {
  told.mockReset();
  model.Clear();
  model.OnPlayerInit();
});
afterEach(() => vi.restoreAllMocks());

const progress = (id: number, lvId: number, claimed: Record<number, number[]> = {}) =>
  model.SFubenInfo(
    new fuben.SFubenInfo({
      id,
      lvId,
      list: Object.entries(claimed).map(([id, lvId]) => ({ id: Number(id), lvId })),
    }),
  );

it.each([
  ["nothing won yet", [0, 0], { chapter: 1, day: 0, cleared: 0, news: undefined }],
  ["on the way", [2, 1], { chapter: 2, day: 1, cleared: 1, news: undefined }],
  ["a chapter cleared: the next one is told", [1, 3], { chapter: 2, day: 0, cleared: 1, news: 2 }],
  ["the last chapter stays", [3, 3], { chapter: 3, day: 3, cleared: 3, news: undefined }],
] as const)("follows the server: %s", (_, [id, days], { chapter, day, cleared, news }) => {
  progress(id, days);
  expect([model.curChapterNum, model.curLevel, model.GetCalChapt()]).toEqual([chapter, day, cleared]);
  expect(told).toHaveBeenCalledExactlyOnceWith(news);
});

it("remembers the chapter that the player saw last, until the garden shows the next one", () => {
  progress(1, 1);
  progress(1, 3);
  expect([model.curChapterNum, model.seenChapter]).toEqual([2, 1]);
  model.Clear();
  progress(1, 3);
  expect(model.seenChapter).toBe(2);
});

it("knows which chests wait, which are claimed, and the first chapter that still has one", () => {
  progress(2, 1, { 1: [1] });
  expect([1, 2, 3].map((chapter) => model.CheckChapterAwardCanGet(chapter))).toEqual([1, 1, 0]);
  expect(model.CanGetLevelAwards(3, 0)).toBe(false);
  expect(model.GetSelChapter()).toBe(1);

  model.LevelAwardBack(new fuben.LevelAward({ id: 1, lvId: [3] }));
  model.LevelAwardBack(new fuben.LevelAward({ id: 2, lvId: [1] }));
  expect([model.CheckChapterAwardCanGet(1), model.GetSelChapter(), model.CheckChapterAwardCanGet(2)]).toEqual(
    [0, 2, 0],
  );

  const chests: ChapBoxData[] = [];
  model.SetChaperBoxData(1, chests);
  const panel = [1, 2, 3].map((chapter) => {
    const record = {} as ChapterData;
    model.SetChapertWinData(record, chapter);
    return [record.maxRecordCount, record.chapterExpBar];
  });
  expect([chests.length, panel]).toEqual([
    2,
    [
      [3, 1],
      [1, 1 / 3],
      [0, 0],
    ],
  ]);
});

it("asks for one battle at a time, and again when it was refused or none has come", () => {
  const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
  const answered = vi.spyOn(MainSocket.Ins, "whenDone").mockReturnValue();
  vi.spyOn(GSdk, "FirstClickStartBtn").mockReturnValue();
  const canPay = vi.spyOn(MoneyHelp, "CheckConsume").mockReturnValue(false);
  const isGuided = vi.spyOn(GuideModel.Instance, "GetGuideOver").mockReturnValue(true);
  expect(model.CBattle(2)).toBe(false);
  expect(send).not.toHaveBeenCalled();

  canPay.mockReturnValue(true);
  expect([model.CBattle(2), model.CBattle(2)]).toEqual([true, false]);
  answered.mock.lastCall![0]();
  expect([model.CBattle(2), model.CBattle(2)]).toEqual([true, false]);
  for (let second = 0; second < 11; second++) FrameLoop.step(1000);
  isGuided.mockReturnValue(false);
  expect(model.CBattle(2)).toBe(true);
  // A new player always plays the first one.
  expect(send.mock.calls.map(([, message]) => message)).toEqual([
    { isNew: 0, id: 2 },
    { isNew: 0, id: 2 },
    { isNew: 1, id: 1 },
  ]);
});

it("cheers or consoles after any battle", () => {
  const sound = vi.spyOn(SoundMgr, "PlaySound").mockReturnValue(undefined as never);
  for (const win of [1, 0]) model.SSettlement({ win });
  expect(sound.mock.calls).toEqual([[208], [209]]);
});
