import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../../base";
import { FrameLoop, page } from "../../engine";
import { SoundMgr } from "../../ui";
import { LoginModel } from "../login/LoginModel";
import { hostSdk, noData, somebody } from "./fixture";
import { NuvPlatform_WX } from "./NuvPlatform_WX";
import type { PayInfo } from "./orders";
import { Pelcor_Wx, QQGame } from "./Pelcor_Wx";
import { PhpManager } from "./PhpManager";
import { PlatformType, SecCheckType } from "./Q7Platform";

const globals = ["sdkIns", "vqsdk", "wxtitle", "wximgurl", "wxpath"];
const fail = () => {
  throw Object.assign(new Error("no"), { errcode: 3 });
};
const settled = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());
afterEach(() => {
  for (const name of globals) page.setGlobal(name, undefined);
  vi.restoreAllMocks();
});

const nuv = (operations: Parameters<typeof hostSdk>[1]) => {
  const calls = hostSdk("sdkIns", operations);
  const platform = new NuvPlatform_WX(PlatformType.NuvWx, noData());
  platform.Init();
  return { platform, calls };
};
const pelcor = (operations: Parameters<typeof hostSdk>[1], type = Pelcor_Wx) => {
  const calls = hostSdk(type === QQGame ? "vqsdk" : "sdkIns", operations);
  const platform = new type(PlatformType.PelcorWx, noData());
  platform.Init();
  return { platform, calls };
};

it.each([
  {
    host: "the maker's",
    make: () => {
      let isFirst = true;
      const Login = () => {
        if (!isFirst) return { player_uid: "me", session: "s", ext: "e" };
        isFirst = false;
        return fail();
      };
      return nuv({ Login });
    },
    sent: { player_uid: "me", session: "s", ext: "e" },
  },
  {
    host: "the channel's",
    make: () => {
      let isFirst = true;
      const login = () => {
        if (!isFirst) return { uid: "me", sign: "s" };
        isFirst = false;
        return fail();
      };
      return pelcor({ login });
    },
    sent: { uid: "me", sign: "s" },
  },
])("logs in by $host SDK, again after a failure", async ({ make, sent }) => {
  const ask = vi.spyOn(LoginModel.Ins, "GetPhpServerLiset").mockReturnValue();
  const { platform } = make();
  platform.Login();
  await settled();
  expect([platform.isSDKLogin, ask.mock.calls.length]).toEqual([false, 0]);
  FrameLoop.advance(1100, 50);
  await settled();
  expect([platform.isSDKLogin, ask.mock.calls.length]).toEqual([true, 1]);
  expect(ask.mock.lastCall?.[1]).toEqual({ code_version: 0, ...sent });
});

type End = () => void;
const closed = { showWxAd: (_kind: string, _watched: End, closed: End) => closed() };
const watched = { showWxAd: (_kind: string, watched: End) => watched() };

it.each([
  ["the maker's, watched", () => nuv(watched), { isWatched: true, music: 0 }],
  ["the maker's, closed early", () => nuv(closed), { isWatched: false, music: 0 }],
  ["the maker's without adverts", () => nuv({}), { isWatched: false, music: 0 }],
  [
    "the channel's, watched",
    () => pelcor({ showRewardedVideoAd: () => ({ isEnded: 1 }) }),
    { isWatched: true, music: 1 },
  ],
  [
    "the channel's, closed early",
    () => pelcor({ showRewardedVideoAd: () => ({ isEnded: 0 }) }),
    { isWatched: false, music: 1 },
  ],
  ["the channel's, failed", () => pelcor({ showRewardedVideoAd: fail }), { isWatched: false, music: 1 }],
])("an advert of %s counts as it was seen", async (_, make, { isWatched, music }) => {
  const claim = vi.spyOn(PhpManager, "GetAdAward").mockReturnValue();
  const again = vi.spyOn(SoundMgr, "RefPlayMusic").mockReturnValue();
  const told: unknown[] = [];
  EventSystem.AddEvent(GameEvent.Event_AdState, null, (...state) => told.push(state));
  make().platform.ShowWxAd({ cpOrderNo: "1", playerInfo: somebody(), adPosId: "9" });
  await settled();
  EventSystem.RemoveAllEvent(GameEvent.Event_AdState);
  expect(told).toEqual([[isWatched, "9"]]);
  expect([claim.mock.calls.length, again.mock.calls.length]).toEqual([isWatched ? 1 : 0, music]);
});

it.each([
  ["a clean name", () => ({ pass: 1 }), true],
  ["a refused name", () => ({ pass: 0 }), false],
  ["a failed check", fail, false],
])("answers once for %s", async (_, msgSecCheck, isClean) => {
  const answer = vi.fn();
  pelcor({ msgSecCheck }).platform.MsgSecCheck(SecCheckType.RoleType, somebody(), "豆豆", answer);
  await settled();
  expect(answer.mock.calls).toEqual([[isClean]]);
});

it("orders with the fields that each SDK knows", async () => {
  const order = (): PayInfo => ({
    playerInfo: somebody(),
    productId: "12",
    productCount: "1",
    productDes: "一小袋",
    productName: "豆子",
    cpExt: "1-a-7-3-12",
    amount: "600",
  });
  const ours = nuv({ Pay: () => null });
  const theirs = pelcor({ pay: () => null });
  ours.platform.Pay(order());
  theirs.platform.Pay(order());
  await settled();
  expect(ours.calls.at(-1)).toEqual([
    "Pay",
    {
      server_id: "1",
      server_name: "菜园",
      role_id: "7",
      role_name: "小豆",
      role_level: "3",
      party: "",
      vip: "0",
      product_id: "12",
      product_name: "豆子",
      amount: "600",
      cp_ext: "",
      cp_order_no: expect.stringMatching(/^\d+\$/),
    },
  ]);
  expect(theirs.calls.at(-1)).toEqual([
    "pay",
    {
      serverId: "1",
      serverName: "菜园",
      roleId: "7",
      roleName: "小豆",
      roleLevel: "3",
      vipLevel: "0",
      productId: "12",
      productName: "豆子",
      productDesc: "一小袋",
      amount: "600",
      cburl: "",
      attach: "1-a-7-3-12",
    },
  ]);
});

it("fills the host's share menu where there is one, and has a customer service where the host has", async () => {
  const operations = { getShareConf: () => ({ title: "豆", imgurl: "a.png", imgid: "5" }) };
  const shared = () => ["wxtitle", "wximgurl", "wxpath"].map((name) => page.global(name));
  const quiet = pelcor({ ...operations, openCustomerService: () => null }, QQGame).platform;
  await settled();
  expect([shared(), quiet.hasCustomerService]).toEqual([[undefined, undefined, undefined], true]);
  const { platform } = pelcor(operations);
  await settled();
  expect([shared(), platform.hasCustomerService]).toEqual([["豆", "a.png", "/pages/5/index"], false]);
});
