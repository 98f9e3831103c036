import { beforeAll, expect, it, vi } from "vitest";
import { ResMgr } from "../../../base";
import { type UiComponent, UiObject, UiPackage } from "../../../engine";
import { openPackage } from "../../../engine/kit/fixture";
import { SoundMgr, SpineAnimMgr } from "../../../ui";
import { frames } from "../../../ui/fixture";
import { hearNews } from "../fixture";
import { ChapterArrival } from "./ChapterArrival";
import type { Island } from "./Island";
import layout from "./MainLevelView.ui";

beforeAll(async () => {
  await openPackage("MainLevel", layout.components);
});

it("keeps the air of a chapter over its island, however high the screen is", () => {
  const screen = UiPackage.create("MainLevel", "MainLevelView") as UiComponent;
  const [picture, air] = ["ChapterBgImg", "AnimeNode"].map((name) => screen.child(name, UiObject));
  air.setXY(picture.x, picture.y);
  screen.height += 290;
  expect([air.x, air.y]).toEqual([picture.x, picture.y]);
});

it.each([35, 50, 70])(
  "shows board, way and chests after a new chapter was cut short in frame %i",
  async (frame) => {
    hearNews();
    vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockReturnValue(undefined);
    vi.spyOn(SoundMgr, "PlaySound").mockReturnValue(null);
    vi.spyOn(ResMgr, "LoadAsset").mockResolvedValue(undefined as never);
    const screen = UiPackage.create("MainLevel", "MainLevelView") as UiComponent;
    const turn = vi.fn();
    const arrival = new ChapterArrival(screen, { Drop() {}, Settle() {} } as unknown as Island, turn);
    arrival.Await("island");
    await frames(frame);
    arrival.End();
    expect(turn).toHaveBeenCalled();
    const scales = ["ChapterSign", "ChapterName", "ChapterBar", "Box0"].map((name) => {
      const { scaleX, scaleY } = screen.child(name, UiObject);
      return [scaleX, scaleY];
    });
    expect(scales).toEqual(Array(4).fill([1, 1]));
    arrival.Dispose();
  },
);
