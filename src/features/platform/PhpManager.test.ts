/*
 * Replaces `fetch` so that each address asked for lands in `asked` and is answered with the
 * current `reply`. The platform and its data are set up once for all tests, while the stubs are
 * made anew for each. Repeated claims need two clocks: promises settle in real time, and the
 * pauses between claims pass by steps of `FrameLoop`.
 */
import { createHash } from "node:crypto";
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports, StateType } from "../../base";
import { FrameLoop } from "../../engine";
import { CommModel } from "../common/CommModel";
import { LoginModel } from "../login/LoginModel";
import { PlayerModel } from "../player/PlayerModel";
import { PhpManager, SendErrorMsg } from "./PhpManager";
import { PlatformManager } from "./PlatformManager";
import { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { PlatformType, Q7Platform } from "./Q7Platform";

/** Addresses asked for, and what they answer. */
let asked: URL[];
/**
 * Read when a request comes in, so it has to be set before the call. It keeps its value from one
 * test to the next.
 */
let reply: string;

beforeAll(() => {
  CfgMgr.Ins.AddConfig("appConfig", { LogType: 0 } as never);
  PlatformManager.init(PlatformType.NuvWx);
  Object.assign(Q7Platform.platformData, { pfid: 3, chid: 4, adKey: "key", loginAPI: "https://host/login" });
});
beforeEach(() => {
  asked = [];
  vi.stubEnv("VITE_REPORT_HOST", "https://reports");
  vi.stubGlobal("fetch", async (url: string) => {
    asked.push(new URL(url));
    return new Response(reply);
  });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

/**
 * A timer runs after the promise callbacks that are already waiting, which lets a stubbed reply
 * reach its taker.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

it("tells once a player that a point of the road is reached, outside the login", () => {
  reply = "1";
  const told = vi.spyOn(CommModel.Ins, "CSetting").mockReturnValue();
  const setting = vi.spyOn(CommModel.Ins, "GetSetting").mockReturnValue(undefined);
  const report = () => PhpManager.ReportInfo(PlatformPlayerInfo.GetInfo(), "fcb", true);
  const states = { ...ports.states, isInitState: true };
  ports.states = { ...states, GetCurState: () => StateType.Login };
  // During the login the setting is neither read nor written, yet the report goes out.
  report();
  expect(told).not.toHaveBeenCalled();
  ports.states = { ...states, GetCurState: () => StateType.Game };
  report();
  expect(told).toHaveBeenCalledExactlyOnceWith("PhpLog_fcb", "1");
  setting.mockReturnValue("1");
  report();
  // Two addresses for three calls: one from the login, one from the game. The third call finds the
  // setting at "1" and sends nothing.
  expect(asked.map(String)).toEqual(
    Array(2).fill(
      "https://reports/report?counter=load&pfid=3&channel=4&isnew=&ip=&sid=&account=&kingdom=fcb" +
        "&device_type=h5&imei=&model=&systemnum=&phonefac=",
    ),
  );
});

it("reports an error whole, without passwords", () => {
  Object.assign(LoginModel.Ins.userData, { userId: "me", token: "t0ken", userPwd: "pa55" });
  SendErrorMsg("can't ask /last?session=t0ken&pwd=pa55 \ud83c");
  const { counter, account, isnew, ip, content } = Object.fromEntries(asked[0].searchParams);
  expect({ counter, account, isnew, ip }).toEqual({
    counter: "error",
    account: "me",
    isnew: "1",
    ip: "127.0.0.1",
  });
  expect(content).toMatch(/^\{v1\.[\w.]+\}cant ask \/last\?session=\*\*\*&pwd=\*\*\* \ufffd$/);
});

it("claims an advert's award with a signature, again until it is granted or hopeless", async () => {
  const notices: string[] = [];
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind, text) => notices.push(text));
  PlayerModel.Ins.playerData.actorId = 70001;
  LoginModel.Ins.userData.serverData.serverId = 2;
  // Lets that many seconds pass and gives the number of requests. Each round settles first, so
  // that a refused claim has set its timer before the clock moves on.
  const claim = async (seconds: number) => {
    asked = [];
    PhpManager.GetAdAward("https://host/ad", "12");
    for (let time = 0; time < seconds; time++) {
      await settled();
      FrameLoop.step(1000);
    }
    return asked.length;
  };
  reply = '{"code":0}';
  expect(await claim(60)).toBe(1);
  const [, time, sign] = /timestamp=(\d+)&sign=(\w+)$/.exec(String(asked[0]))!;
  // The key follows the timestamp without a separator. The time is taken from the address, as the
  // test cannot know which second was signed.
  const signed = `actor_id=70001&ad_id=12&server_id=2&timestamp=${time}key`;
  expect(sign).toBe(createHash("md5").update(signed).digest("hex"));
  expect(notices).toEqual([]);
  reply = "4";
  // A bare 4 parses but has no `code`, so it grants nothing. Five claims are made, with pauses of
  // 2, 4, 6 and 8 seconds between them: 20 in all, well within the 60.
  expect(await claim(60)).toBe(5);
  expect(notices).toEqual(["广告奖励领取失败，请稍后再试"]);
});
