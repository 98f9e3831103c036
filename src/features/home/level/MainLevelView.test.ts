import { beforeAll, expect, it, vi } from "vitest";
import { type UiComponent, UiObject, UiPackage } from "../../../engine";
import { openPackage } from "../../../engine/kit/fixture";
import layout from "./MainLevelView.ui";

beforeAll(async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  await openPackage("MainLevel", layout.components);
});

it("keeps the air of a chapter over its island, however high the screen is", () => {
  const screen = UiPackage.create("MainLevel", "MainLevelView") as UiComponent;
  const [picture, air] = ["ChapterBgImg", "AnimeNode"].map((name) => screen.child(name, UiObject));
  air.setXY(picture.x, picture.y);
  screen.height += 290;
  expect([air.x, air.y]).toEqual([picture.x, picture.y]);
});
