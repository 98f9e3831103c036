import { afterEach, beforeAll, expect, it, vi } from "vitest";
import modes from "../../../content/tables/modes";
import { CfgMgr } from "../../base";
import { type UiComponent, type UiObject, UiPackage } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { PlayType } from "../../shared/battle";
import { SpineAnimMgr } from "../../ui";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { ChallengeMainItem } from "./ChallengeMainItem";
import layout from "./ChallengeMainView.ui";
import { ChallengeModel } from "./ChallengeModel";

beforeAll(async () => {
  startItems();
  const dungeonConfig = Object.fromEntries(
    Object.entries(modes.dungeonConfig).map(([mode, row]) => [
      mode,
      { ...row, title: `renamed ${mode}`, showAwards: [] },
    ]),
  );
  CfgMgr.Ins.SetTables({
    dungeonConfig,
    menuTableConfig: [],
    winJumpConfig: {},
    languageConfig: {},
  } as never);
  ChallengeModel.Ins.OnInitCache();
  await openPackage("Comm", pieces.components);
  await openPackage("Challenge", layout.components);
});
afterEach(() => void vi.restoreAllMocks());

it("shows the red dot of its own mode, and on the tower's card how far the player is", () => {
  vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockReturnValue(undefined);
  const waiting = new Set<string>();
  vi.spyOn(RedDotMgr.Ins, "GetRedDotNum").mockImplementation((name) => Number(waiting.has(name)));
  const shown = (part: string) =>
    ChallengeModel.Ins.GetChallengeMainEntries()
      .filter((mode, index) => {
        const com = UiPackage.create("Challenge", "ChallengeMainItem") as UiComponent;
        const item = new ChallengeMainItem();
        item.Init(com);
        item.RefreshDataInfo(index, mode);
        const { visible } = com.getChildByPath(part) as UiObject;
        com.dispose();
        return visible;
      })
      .map(({ playType }) => playType);
  expect(shown("SataGroup")).toEqual([PlayType.SuspensionTower]);
  for (const [dot, mode] of [
    ["Reddot_GoldenTemplate", PlayType.SkyTower],
    ["Reddot_SuspensionTower", PlayType.SuspensionTower],
    ["Reddot_FallenRelic", PlayType.LostRelic],
  ] as const) {
    waiting.clear();
    waiting.add(dot);
    expect(shown("RedNode")).toEqual([mode]);
  }
});
