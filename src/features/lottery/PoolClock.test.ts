/*
 * Runs a pool's two countdowns against a server time set by hand and records when an end is
 * announced.
 */
import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, TimeUtil } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { frames, startUi } from "../../ui/fixture";
import { ActivityModel } from "../activity/ActivityModel";
import type { LotteryData } from "./LotteryData";
import { PoolClock } from "./PoolClock";

beforeAll(startUi);
afterEach(() => void vi.restoreAllMocks());

/**
 * 63 frames of 16 ms make 1008 ms, just past one tick of the clock.
 */
const second = () => frames(63);

it("counts to the next draw for an ad and to the end of the event, and announces each end once", async () => {
  const com = new UiComponent();
  for (const name of ["timeTxt", "endTimeTxt"]) com.addChild(Object.assign(new UiText(), { name }));
  let time = 0;
  vi.spyOn(TimeUtil, "GetServerTime").mockImplementation(() => time);
  vi.spyOn(ActivityModel.Ins, "GetRemainTime").mockImplementation(() => Math.max(0, 3 - time));
  const ends: number[] = [];
  // The array is both the record and the caller under which the listener is removed below.
  EventSystem.AddEvent(GameEvent.Event_Lottery_TimeEend, ends, () => ends.push(time));
  const clock = new PoolClock(com);
  const pool = { GetCons: () => ({ openId: 4005 }), GetADRemain: () => 1 - time };
  clock.Show(pool as unknown as LotteryData);
  // The ad countdown reads 0 at second 1 and -1 at second 2, where it ends; the event reaches 0 at
  // second 3. The seconds after that must add nothing.
  for (time = 1; time <= 6; time++) await second();
  // At its very second the draw is not open yet.
  expect(ends).toEqual([2, 3]);
  EventSystem.RemoveCallerEvent(ends);
});
