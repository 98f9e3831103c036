import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { UiComponent, UiObject } from "../../engine";
import type { actor } from "../../net/schema/schema.js";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { hearNews } from "../home/fixture";
import { PlayerModel } from "./PlayerModel";
import { PlayerUpLevelView } from "./PlayerUpLevelView";
import layout from "./PlayerUpLevelView.ui";

beforeAll(() => {
  startItems();
  registerWindows({ PlayerUpLevelView });
  servePackages(pieces, layout);
  hearNews();
});
afterAll(() => vi.restoreAllMocks());

const name = "PlayerUpLevelView";
const windows = UIMgr.Instance;
const rise = (newLv: number) =>
  PlayerModel.Ins.SLevelAward({ oldLv: newLv - 1, newLv, list: [] } as unknown as actor.SLevelAward);
const button = () =>
  windows.GetWin(name)!.viewIns!.child("AnimNode", UiComponent).child("GetAwardBtn", UiObject);
const shown = () =>
  windows.GetWin(name)!.viewIns!.child("AnimNode", UiComponent).child("LevelTxt", UiObject).text;
const arrived = async () => {
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
};

it("shows the last of several levels, whether they come before the window or while it is there", async () => {
  rise(2);
  rise(3);
  await arrived();
  expect(shown()).toBe("3");
  rise(4);
  expect(shown()).toBe("4");
});

it("comes at home when the page was loaded anew before anybody saw it, until it has been closed", async () => {
  windows.CloseWin(name);
  await frames(30);
  vi.spyOn(windows, "OpenWin").mockReturnValueOnce();
  rise(9);
  PlayerModel.Ins.OnPlayerInit();
  await arrived();
  expect(shown()).toBe("9");
  await frames(45);
  press(button());
  await frames(30);
  PlayerModel.Ins.OnPlayerInit();
  expect(windows.CheckViewIsOpen(name)).toBe(false);
});
