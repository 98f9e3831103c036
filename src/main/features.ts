// The game behind the login: message codecs, features and the states that they play in.
import "../net/schema/codecs";
import { GameModelEntry, ports } from "../base";
import { listenForBattles } from "../battle/listen";
import { guard } from "../engine";
import { CommModel } from "../features/common/CommModel";
import { GetMainMenuIsOpen, GetTabTipStr } from "../features/common/unlocks";
import { addFeature, type Feature, features } from "../features/feature";
import * as filmWindows from "../features/film/windows";
import { AttrModel } from "../features/hero/AttrModel";
import "../features/platform/purchases";
import { RedDotMgr } from "../features/reddot/RedDotMgr";
import { registerWindows, uiPorts } from "../ui";
import { gameModels, offerModels } from "./models";
import { BattleState } from "./state/BattleState";
import { FsmSystem } from "./state/FsmSystem";
import { GameState } from "./state/GameState";

const parts = import.meta.glob<Feature>("../features/*/feature.ts", { import: "default", eager: true });

/** Makes the features known, and gives the lower rooms what they ask of them. */
export function bindFeatures(): void {
  ports.attributes = AttrModel.Ins;
  Object.assign(uiPorts, {
    GetMenuCon: (uiName) => CommModel.Ins.GetMenuCon(uiName),
    GetMainMenuIsOpen,
    GetTabTipStr,
    GetPictures: (winName) => features.pictures.get(winName)?.() ?? [],
    GetRedDotNum: (name) => RedDotMgr.Ins.GetRedDotNum(name),
  } satisfies Partial<typeof uiPorts>);
  for (const feature of Object.values(parts)) addFeature(feature);
  // A new player's film waits for no other window.
  registerWindows(filmWindows);
}

/** Once, before the player signs in: the game tables have to be there. */
export function startFeatures(): void {
  bindFeatures();
  FsmSystem.Ins.Add(new GameState(), new BattleState());
  listenForBattles();
  GameModelEntry.Init(gameModels());
  guard(RedDotMgr.Ins, RedDotMgr.Ins.OnInit);
  if (import.meta.env.MODE !== "production") offerModels();
}
