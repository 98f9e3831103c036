import { beforeAll, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { hitNode, stage, type UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, SoundMgr, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import * as atHome from "../home/atHome";
import { ChestUpLevelView } from "./ChestUpLevelView";
import layout from "./chestLevels.ui";

const windows = UIMgr.Instance;
const name = "ChestUpLevelView";

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({ chestConfig: {}, effectConfig: {} } as unknown as Tables);
  registerWindows({ ChestUpLevelView });
  servePackages(pieces, layout);
  vi.spyOn(console, "warn").mockReturnValue();
});

it("celebrates a new level when the chest that brought it has been looked at", async () => {
  const sound = vi.spyOn(SoundMgr, "PlaySound").mockReturnValue(undefined as never);
  const isClear = vi.spyOn(atHome, "IsHomeClear").mockReturnValue(false);
  windows.OpenWin(name);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  const view = windows.GetWin(name)!.viewIns!;
  await frames(60);
  expect([view.alpha, view.touchable, sound.mock.calls.length]).toEqual([0, false, 0]);
  isClear.mockReturnValue(true);
  await frames(60);
  expect([view.alpha, view.touchable, sound.mock.calls.length]).toEqual([1, true, 1]);
  // A tap on what the chests hold is a tap on the window, too: it has no button.
  const { x, y } = (view.getChildByPath("AnimNode.Levels.Awards1") as UiObject).localToGlobal(10, 10);
  expect(hitNode(stage, x, y)?.parent?.name).toBe("Mask");
});
