import { afterEach, beforeAll, expect, it, vi } from "vitest";
import activities from "../../../content/tables/activities";
import recharge from "../../../content/tables/recharge";
import tabs from "../../../content/tables/tabs";
import topup from "../../../content/tables/topup";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import type { Node2D, UiList } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import type { Tables } from "../../shared/tables";
import type { TopupGears } from "../../shared/tables/topup";
import { registerWindows, SpineAnimMgr, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { ActivityModel } from "../activity/ActivityModel";
import { startItems } from "../common/fixture";
import * as unlocks from "../common/unlocks";
import { NewTopupModel } from "./NewTopupModel";
import eventLayout from "./NewTopupOperativeView.ui";
import layout from "./NewTopupView.ui";
import { NewTopupOperativeView, NewTopupView } from "./windows";

const windows = UIMgr.Instance;
const Day = 86400;

/** The gears bring the one hero that this small game knows. */
const gears = (rows: TopupGears): TopupGears =>
  JSON.parse(JSON.stringify(rows), (name, value) =>
    name === "awards" ? [{ type: 8, id: 101, count: 30 }] : value,
  );

/** Effects by their number: where each plays, and as what. */
const playing = new Map<number, { holder: Node2D; effect: number; skin?: string; step?: number }>();
/** Those that are still loading. */
let arrivals: (() => void)[] = [];

beforeAll(async () => {
  startItems();
  const { actOpenConfig, actBottomConfig } = activities;
  CfgMgr.Ins.SetTables({
    ...CFG,
    ...recharge,
    ...tabs,
    actOpenConfig,
    actBottomConfig,
    firstChargeConfig: gears(topup.firstChargeConfig),
    firstChargeActConfig: { 7001: gears(topup.firstChargeActConfig[7001]) },
  } as unknown as Tables);
  registerWindows({ NewTopupView, NewTopupOperativeView });
  servePackages(layout, eventLayout);
  await openPackage("Comm", pieces.components);
  vi.spyOn(unlocks, "IsUnlock").mockReturnValue(true);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(100 * Day);
  vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation((effect, holder, loaded) => {
    const id = playing.size + 1;
    playing.set(id, { holder, effect });
    if (loaded) arrivals.push(loaded);
    return id;
  });
  vi.spyOn(SpineAnimMgr, "SetSkin").mockImplementation((id, skin) => {
    if (id) playing.get(id)!.skin = skin;
    return id;
  });
  vi.spyOn(SpineAnimMgr, "playAnimIndex").mockImplementation((id, step) => {
    playing.get(id!)!.step = step;
  });
});
afterEach(async () => {
  for (const name of ["NewTopupView", "NewTopupOperativeView"] as const) windows.CloseWin(name);
  await frames(30);
  playing.clear();
  arrivals = [];
});

/** What moves behind each of the three gears; all effects arrive while the second one is looked at. */
async function shows(name: "NewTopupView" | "NewTopupOperativeView") {
  windows.OpenWin(name);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(40);
  const list = windows.GetWin(name)!.viewIns!.getChildByPath("AnimNode.TabList") as UiList;
  const choose = async (index: number) => {
    press(list.children[index]);
    await frames(2);
    return [...playing.values()]
      .filter(({ holder }) => holder.visible)
      .map(({ effect, skin, step }) => [effect, skin, step]);
  };
  await choose(1);
  for (const arrive of arrivals) arrive();
  return [await choose(0), await choose(1), await choose(2)];
}

it("plays behind each gear what belongs to it", async () => {
  NewTopupModel.Ins.OnPlayerInit();
  expect(await shows("NewTopupView")).toEqual([
    [[100, "B", 2]],
    [[100, "A", 2]],
    [[138, undefined, undefined]],
  ]);
});

it("plays the three effects of the event, the first in its own skin", async () => {
  ActivityModel.Ins.SOperActUpdate({ id: 7001, begTime: 100 * Day, endTime: 110 * Day } as never);
  expect(await shows("NewTopupOperativeView")).toEqual([
    [[138, "B", undefined]],
    [[139, undefined, undefined]],
    [[140, undefined, undefined]],
  ]);
});
