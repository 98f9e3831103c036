import { beforeAll, expect, it, vi } from "vitest";
import { CfgMgr, ports } from "../../base";
import { hitNode, stage, type UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, SoundMgr, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { hearNews, waitForNews } from "../home/fixture";
import { News } from "../home/HomeNews";
import { ChestUpLevelView } from "./ChestUpLevelView";
import layout from "./chestLevels.ui";
import { ShopModel } from "./ShopModel";

const windows = UIMgr.Instance;
const name = "ChestUpLevelView";

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({ chestConfig: {}, effectConfig: {} } as unknown as Tables);
  ports.windows = windows;
  registerWindows({ ChestUpLevelView });
  servePackages(pieces, layout);
});

it("celebrates a new level when the chest that brought it has been looked at", async () => {
  const sound = vi.spyOn(SoundMgr, "PlaySound").mockReturnValue(undefined as never);
  hearNews(News.Doors);
  for (const level of [1, 2]) ShopModel.Ins.SHeroBox({ level, exp: 0 });
  await frames(60);
  expect([windows.CheckViewIsOpen(name), sound.mock.calls.length]).toEqual([false, 0]);
  await waitForNews();
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(60);
  const view = windows.GetWin(name)!.viewIns!;
  expect([view.alpha, view.touchable, sound.mock.calls.length]).toEqual([1, true, 1]);
  // A tap on what the chests hold is a tap on the window, too: it has no button.
  const { x, y } = (view.getChildByPath("AnimNode.Levels.Awards1") as UiObject).localToGlobal(10, 10);
  expect(hitNode(stage, x, y)?.parent?.name).toBe("Mask");
});
