import { expect, it, vi } from "vitest";
import { PlatformData } from "./PlatformData";

const read = (data: PlatformData) => ({
  noAdsAndRecharge: data.GetAdAndRechargeIsClose(),
  noAds: data.GetAdIsClose(),
  noRechargeInReview: data.GetAuditGfCloseRecharge(),
  choosesServer: data.GetIsSelectServer(),
  questionnaire: data.GetQuestionnaireOpen() && data.GetQuestionnaireUrl(),
});
const open = {
  noAdsAndRecharge: false,
  noAds: false,
  noRechargeInReview: false,
  choosesServer: true,
  questionnaire: false,
};
const setting = (type: number | string, content: object) => ({ type, content: JSON.stringify(content) });

it.each([
  ["before the settings come", undefined, open],
  ["without an entry", [], open],
  [
    "with numbers",
    [1, 3, 4, 5].map((type) => setting(type, { is_open: 0 })),
    { ...open, noAdsAndRecharge: true, noAds: true, noRechargeInReview: true, choosesServer: false },
  ],
  [
    "with texts, keyed",
    { a: setting("4", { is_open: "0" }), b: setting("2", { is_open: "1", url: "https://host/ask" }) },
    { ...open, choosesServer: false, questionnaire: "https://host/ask" },
  ],
])("flips the switches %s", (_, gameConfig, expected) => {
  const data = new PlatformData("{}");
  data.gameConfig = gameConfig;
  expect(read(data)).toEqual(expected);
});

it("keeps a switch once it is known", () => {
  const data = new PlatformData("{}");
  expect(data.GetAdIsClose()).toBe(false);
  data.gameConfig = [setting(5, { is_open: 0 })];
  expect(data.GetAdIsClose()).toBe(true);
  data.gameConfig = [setting(5, { is_open: 1 })];
  expect(data.GetAdIsClose()).toBe(true);
});

it("follows the start's switches on the test platform, but for the questionnaire", () => {
  const data = new PlatformData(null, true);
  data.gameConfig = [1, 2, 3, 4].map((type) => setting(type, { is_open: type === 2 ? 1 : 0, url: "ask" }));
  Object.assign(data, { isSelectServer: true, adIsClose: true });
  expect(read(data)).toEqual({ ...open, noAds: true, questionnaire: "ask" });
});

it("reads what the platform hands over, and names no key of what it cannot read", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const data = new PlatformData('{"isAudit":"1","cdnVersion":7,"loginURL":"https://host/login"}');
  expect(data).toMatchObject({ is_audit: true, cdnVersion: "7", loginURL: "https://host/login" });
  expect(new PlatformData('{"adKey":"secret').pfid).toBe(0);
  expect(JSON.stringify(error.mock.calls)).not.toContain("secret");
});
