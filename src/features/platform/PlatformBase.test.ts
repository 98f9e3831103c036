/*
 * Hands answers to `SdkCallFun` as an SDK would and checks what follows: another login, a change
 * of state, a notice or a claim. State changes and requests to the servers are replaced by spies,
 * which are restored after each test. The platform object and the listener that fills `notices`
 * are shared by all tests.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports, StateType } from "../../base";
import { FrameLoop } from "../../engine";
import type { Tables } from "../../shared/tables";
import { LoginModel } from "../login/LoginModel";
import { PhpManager } from "./PhpManager";
import { PlatformManager } from "./PlatformManager";
import { LoginKind, PlatformType, Q7Platform } from "./Q7Platform";

const notices: string[] = [];

beforeAll(() => {
  CfgMgr.Ins.AddConfig("appConfig", { LogType: 0 } as never);
  // Short texts by which the tests tell one notice from another.
  CfgMgr.Ins.SetTables({
    languageConfig: { l152: "no logout", l153: "no change", l154: "paid" },
  } as unknown as Tables);
  PlatformManager.init(PlatformType.NuvWx);
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind, text) => notices.push(text));
});
beforeEach(() => {
  // Emptied in place, since the listener goes on pushing into this same array.
  notices.length = 0;
});
afterEach(() => void vi.restoreAllMocks());

it("logs in again each second until the platform has an account", () => {
  const login = vi.spyOn(Q7Platform, "Login").mockReturnValue();
  const ask = vi.spyOn(LoginModel.Ins, "GetPhpServerLiset").mockReturnValue();
  Q7Platform.SdkCallFun("Login", 1);
  // Just past the pause of one second, so exactly one new login is due.
  FrameLoop.advance(1100, 50);
  expect(login).toHaveBeenCalledOnce();
  // This failure sets another retry, and the success after it has to clear it: five seconds later
  // there is still only one login. Results count as texts and as numbers alike.
  Q7Platform.SdkCallFun("Login", "1");
  Q7Platform.SdkCallFun("Login", "0", { uid: "me", session: "s" });
  FrameLoop.advance(5000, 50);
  expect([login.mock.calls.length, ask.mock.calls.length, Q7Platform.isSDKLogin]).toEqual([1, 1, true]);
});

// Each row holds the call type, the result, the expected state changes and the expected notices.
// "toString" stands for a type without a taker: the map finds nothing, where a plain object would
// find an inherited method.
it.each([
  ["LoginOut", 0, [[StateType.Login, [undefined, "yes"]]], []],
  ["LoginOut", 1, [], ["no logout"]],
  ["ChangeAccout", "0", [[StateType.Login, [LoginKind.ChangeAcc, "yes"]]], []],
  ["ChangeAccout", 2, [], ["no change"]],
  ["Pay", 0, [], ["paid"]],
  ["Pay", 1, [], []],
  ["toString", 0, [], []],
])("takes the answer %s %j", (callType, ret, states, told) => {
  const change = vi.spyOn(ports.states, "changeState").mockReturnValue();
  Q7Platform.SdkCallFun(callType, ret, { needRelogin: "yes" });
  // Only state and argument are compared, because a change of account passes a callback as well.
  expect(change.mock.calls.map(([state, arg]) => [state, arg])).toEqual(states);
  expect(notices).toEqual(told);
});

it("hands the new account on once the login window is open", () => {
  const change = vi.spyOn(ports.states, "changeState").mockReturnValue();
  const ask = vi.spyOn(LoginModel.Ins, "GetPhpServerLiset").mockReturnValue();
  Q7Platform.SdkCallFun("ChangeAccout", 0, { uid: "other", session: "s" });
  expect(ask).not.toHaveBeenCalled();
  // The spy opens no window, so the test runs the callback that would follow the opening.
  change.mock.lastCall?.[2]?.();
  expect(ask).toHaveBeenCalledOnce();
  expect(LoginModel.Ins.userData.userId).toBe("other");
});

it("claims only adverts that were watched to their end", () => {
  const claim = vi.spyOn(PhpManager, "GetAdAward").mockReturnValue();
  const states: unknown[] = [];
  EventSystem.AddEvent(GameEvent.Event_AdState, null, (...state) => states.push(state));
  // Both results announce the advert's state, but only 1 means watched and leads to a claim.
  for (const ret of ["2", 1]) Q7Platform.SdkCallFun("Ad", ret, { adPosId: "7" });
  expect(states).toEqual([
    [false, "7"],
    [true, "7"],
  ]);
  expect(claim).toHaveBeenCalledOnce();
});

it("returns to the login where no SDK takes the logout", () => {
  const change = vi.spyOn(ports.states, "changeState").mockReturnValue();
  LoginModel.Ins.LoginKick();
  // No second argument here, whereas a logout answered by the SDK passes a list with
  // `needRelogin`.
  expect(change).toHaveBeenCalledExactlyOnceWith(StateType.Login);
});
