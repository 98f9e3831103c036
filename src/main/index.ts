// The page's script.
import { GameConfig } from "../base";
import { offerInspect, registerScript, startGame } from "../engine";
import { packageAddress } from "../shared/packages";
import { offerWindows } from "../ui";
import { bindRooms } from "./bindings";
import { FuiFontInitNode } from "./flow/FuiFontInitNode";
import { LoginAnimNode } from "./flow/LoginAnimNode";
import { Main } from "./Main";
import { setUpLoader } from "./network";

bindRooms();
registerScript("e60XQm7tTY2BwFAdxb8D1g", Main);
if (import.meta.env.MODE !== "production") {
  offerInspect();
  offerWindows();
}

/** What the start reads up to its first window. It comes while the page still shows its own splash and how far it is. */
const assets = [
  GameConfig.appConfigData.path,
  GameConfig.CLanguagePath.path,
  GameConfig.proloadConfigData.path,
  "resources/config/config.json",
  ...Object.values(FuiFontInitNode.fontToGUid),
  LoginAnimNode.address,
  packageAddress("Loading"),
  packageAddress("LoginBase"),
  "resources/UI/Image/BigTexture/logo.png",
].map((url) => ({ url }));

startGame(document.getElementById("game")!, {
  scene: "resources/Scenes/Main.ls",
  assets,
  before: setUpLoader,
});
