import { beforeEach, expect, test, vi } from "vitest";
import { EventSystem, GameEvent, lateAnswers, TimeMgr } from "../../base";
import { GSdk } from "../../features/platform/GSdk";
import { TeHuiShopModel } from "../../features/shop/TeHuiShopModel";
import { watchAd } from "./adWait";

const later: (() => void)[] = [];
beforeEach(() => {
  later.length = 0;
  vi.spyOn(GSdk, "GSDKAd").mockReturnValue();
  vi.spyOn(TimeMgr, "once").mockImplementation((_ms, owner, fn) => void later.push(() => fn.call(owner)));
});
const seen = (isWatched: boolean, adId: number) =>
  EventSystem.DispatchEvent(GameEvent.Event_AdState, [isWatched, `${adId}`]);

test("a broken off advert is given up at once, a watched one when its award stays away", () => {
  const giveUp = vi.fn();
  watchAd(41, giveUp);
  seen(false, 42);
  expect(giveUp).not.toHaveBeenCalled();
  seen(false, 41);
  seen(false, 41);
  expect(giveUp).toHaveBeenCalledOnce();

  watchAd(41, giveUp);
  seen(true, 41);
  expect(giveUp).toHaveBeenCalledOnce();
  later[0]();
  expect(giveUp).toHaveBeenCalledTimes(2);
});

test("an award that was lost with the line is given up some time after the next login, and a sign tells of the wait", () => {
  const giveUp = vi.fn();
  watchAd(41, giveUp);
  expect(later).toHaveLength(0);
  EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
  const [lose, tell] = later;
  tell();
  expect(lateAnswers.size).toBe(1);
  lose();
  expect(giveUp).toHaveBeenCalledOnce();
  expect(lateAnswers.size).toBe(0);
});

test("who is spared adverts waits from the beginning; an award ends the waiting", () => {
  vi.spyOn(TeHuiShopModel.Ins, "CheckFreeADBuy").mockReturnValue(true);
  const giveUp = vi.fn();
  const stop = watchAd(41, giveUp);
  expect(later).not.toHaveLength(0);
  stop();
  seen(false, 41);
  expect(giveUp).not.toHaveBeenCalled();
});
