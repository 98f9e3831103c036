import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, ports, session, TimeUtil } from "../../base";
import { storage } from "../../engine";
import { AttrID } from "../../shared/attributes";
import type { Tables } from "../../shared/tables";
import { frames } from "../../ui/fixture";
import { startItems } from "../common/fixture";
import { waitForNews } from "../home/fixture";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { TodayBlessModel } from "./TodayBlessModel";

const model = TodayBlessModel.Ins;
const Day = 86_400;
let now = 0;
const open = vi.fn();

beforeAll(() => {
  startItems();
  const fightAttrConfig = { [AttrID.AtkRate_Job_2]: { job: 2 }, [AttrID.AtkRate_Job_3]: { job: 3 } };
  CfgMgr.Ins.SetTables({ ...CFG, fightAttrConfig } as unknown as Tables);
  model.OnInit();
});
beforeEach(() => {
  now = 10 * Day + 100;
  session.nextDayTime = TimeUtil.ADDTIME + 11 * Day;
  vi.spyOn(TimeUtil, "GetServerTime").mockImplementation(() => now);
  vi.spyOn(ports.windows, "OpenWin").mockImplementation(open);
  storage.removeItem("TodayBless");
  open.mockClear();
  SystemOpenModel.Ins.SSysUnlock({ list: [14] });
});
afterEach(() => void vi.restoreAllMocks());

const bless = (attrType = AttrID.AtkRate_Job_2) => model.SDailyBlessInfo({ attrType, attrValue: 1000 });
const bonus = () => {
  model.SetAttrUpdateState();
  return model.GetAttrDic().Get(AttrID.AtkRate_Job_2);
};

it("presents itself once a day, never in a battle", async () => {
  const opened: number[] = [];
  for (const time of [100, 101, Day - 6, Day + 2, Day + 10]) {
    now = 10 * Day + time;
    if (time === Day + 10) session.nextDayTime += Day;
    bless();
    if (time === 100) await frames(50);
    else await waitForNews();
    opened.push(open.mock.calls.length);
  }
  expect(opened).toEqual([0, 1, 1, 2, 2]);
});

it("strengthens its job from the moment at which its system opens, also for the next player", async () => {
  SystemOpenModel.Ins.SSysUnlock({ list: [] });
  bless();
  expect([bonus(), model.GetJobType(), open.mock.calls.length]).toEqual([undefined, -1, 0]);
  for (const _player of [1, 2]) {
    SystemOpenModel.Ins.SUpdateSysUnlock({ sysId: 14, flag: 1 });
    await waitForNews();
    expect([bonus(), model.GetJobType(), open.mock.calls.length]).toEqual([1000, 2, 1]);
    model.Clear();
    SystemOpenModel.Ins.Clear();
    expect(bonus()).toBeUndefined();
    bless();
  }
});
