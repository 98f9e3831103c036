import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CfgMgr } from "../../../base";
import { Missing, RenderTexture, setFetcher, startHeadless, Texture } from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import { smallBattle } from "../../rules/fixture";
import { HeroIcon } from "./HeroIcon";

beforeEach(() => {
  startHeadless();
  setFetcher((url) => Promise.reject(new Missing(url)));
  GameCtrl.battle = smallBattle({ unopened: true });
  CfgMgr.Ins.SetTables(GameCtrl.battle.env.tables);
});
afterEach(() => {
  HeroIcon.Clear();
  vi.restoreAllMocks();
});

const picture = (name: string) => `resources/UI/Image/Hero/hero_maxmodel_${name}.png`;

test("a battle loads the pictures of its board and of the next stage", () => {
  const first: string[] = [];
  HeroIcon.Init([101, 101, 204, 1], first, 10);
  expect(first).toEqual([
    "atlas/map/map_grid_shadow.png",
    "atlas/map/stage_pip.png",
    ...["1_1", "1_2", "2_4", "2_5", "0_1", "0_2"].map(picture),
  ]);
});

test("each kind of piece gets a row, its picture is drawn there once", () => {
  HeroIcon.Init([], [], 10);
  expect([103, 104, 103, 100, -1, 201].map((key) => HeroIcon.Load(key))).toEqual([0, 1, 0, -1, -1, 2]);
  const draw = vi.spyOn(RenderTexture.prototype, "draw").mockImplementation(() => {});
  const risen = Texture.blank(10, 10, { url: picture("1_4") });
  for (const each of [risen, risen, null]) HeroIcon.DrawHero(each);
  expect(draw.mock.calls.map(([, x, y, clear]) => [x, y, clear])).toEqual([[0, 100, false]]);
  // The ground would cover what is drawn already.
  HeroIcon.DrawShadow(Texture.blank(10, 10));
  expect(draw).toHaveBeenCalledTimes(1);
  HeroIcon.Redraw();
  expect(draw).toHaveBeenCalledTimes(2);
});
