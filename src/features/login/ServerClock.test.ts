import { expect, it } from "vitest";
import { EventSystem, GameEvent, TimeUtil } from "../../base";
import { FrameLoop } from "../../engine";
import { ServerClock } from "./ServerClock";

it("announces each day once, five seconds after midnight, whenever the server sends its time", () => {
  const clock = new ServerClock();
  let days = 0;
  EventSystem.AddEvent(GameEvent.Event_NewDay, null, () => days++);
  const midnight = new Date(2027, 0, 2).getTime() / 1000 - TimeUtil.ADDTIME;
  const tell = (second: number) => clock.SServerTime({ serverTime: midnight + second });
  const pass = (seconds: number) => {
    FrameLoop.advance(seconds * 1000, 250);
    return days;
  };
  FrameLoop.step(0);
  tell(-3);
  expect(clock.GetServerTime()).toBeCloseTo(midnight - 3);
  expect(pass(7)).toBe(0);
  expect(pass(2)).toBe(1);
  expect(pass(60)).toBe(1);

  // The time arrives anew in the middle of the change, before and after it is due.
  tell(86400 + 2);
  expect(days).toBe(1);
  expect(pass(4)).toBe(2);
  tell(2 * 86400 + 5.5);
  expect(days).toBe(3);
  tell(2 * 86400 + 6);
  expect(pass(60)).toBe(3);

  // A player who comes back on another day knows it from the login.
  clock.RemoveTime();
  tell(5 * 86400);
  expect(days).toBe(3);
  clock.RemoveTime();
  expect(pass(86400)).toBe(3);
});
