import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { UiComponent, UiObject } from "../../engine";
import type { actor } from "../../net/schema/schema.js";
import { registerWindows, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { PlayerModel } from "./PlayerModel";
import { PlayerUpLevelView } from "./PlayerUpLevelView";
import layout from "./PlayerUpLevelView.ui";

beforeAll(() => {
  startItems();
  registerWindows({ PlayerUpLevelView });
  servePackages(pieces, layout);
  vi.spyOn(console, "warn").mockReturnValue();
});
afterAll(() => vi.restoreAllMocks());

it("shows the last of several levels, whether they come before the window or while it is there", async () => {
  const rise = (newLv: number) =>
    PlayerModel.Ins.SLevelAward({ oldLv: newLv - 1, newLv, list: [] } as unknown as actor.SLevelAward);
  const shown = () => {
    const frame = UIMgr.Instance.GetWin("PlayerUpLevelView")!.viewIns!.child("AnimNode", UiComponent);
    return frame.child("LevelTxt", UiObject).text;
  };
  rise(2);
  rise(3);
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("PlayerUpLevelView")) await frames();
  expect(shown()).toBe("3");
  rise(4);
  expect(shown()).toBe("4");
});
