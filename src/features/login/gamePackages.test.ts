import { expect, it, vi } from "vitest";
import { CfgMgr, LoadType, ResMgr } from "../../base";
import * as film from "../film/filmAssets";
import * as pictures from "../home/homeAssets";
import { LoadBeforeHome, LoadGamePackages } from "./gamePackages";

it("leaves the line to the film, then to a new player's first battle, and then to the home screen", async () => {
  const asked: string[] = [];
  const files = { gameAssetsEngine: ["home"], gameAssetsFui: [] };
  vi.spyOn(CfgMgr.Ins, "Find").mockReturnValue(files as never);
  vi.spyOn(pictures, "homePictures").mockReturnValue([]);
  vi.spyOn(ResMgr, "LoadAsset").mockImplementation(((urls: string[], type: LoadType, loaded: () => void) => {
    if (type === LoadType.EngineLoad) asked.push(...urls);
    loaded();
  }) as never);
  let endFilm = () => {};
  vi.spyOn(film, "LoadFilm").mockReturnValue(
    new Promise((done) => {
      endFilm = done;
    }),
  );
  const home = LoadGamePackages();
  let endBattle = () => {};
  LoadBeforeHome(() => {
    asked.push("battle");
    return new Promise((done) => {
      endBattle = done;
    });
  });
  expect(asked).toEqual([]);
  endFilm();
  await vi.waitFor(() => expect(asked).toEqual(["battle"]));
  endBattle();
  await home;
  expect(asked).toEqual(["battle", "home"]);
});
