// The page's script.
import { GameConfig } from "../base";
import { offerInspect, registerScript, startGame } from "../engine";
import { packageAddress } from "../shared/packages";
import { offerWindows } from "../ui";
import { bindRooms } from "./bindings";
import { FuiFontInitNode } from "./flow/FuiFontInitNode";
import { Main } from "./Main";
import { setUpLoader } from "./network";
import { askForRestart } from "./restart";

bindRooms();
registerScript("e60XQm7tTY2BwFAdxb8D1g", Main);
if (import.meta.env.MODE !== "production") {
  offerInspect();
  offerWindows();
}

const scene = "resources/Scenes/Main.ls";

/**
 * What the start reads, one after the other, up to the login window. It comes all at once, while the page still shows
 * its own splash and how far it is.
 */
const assets = [
  GameConfig.appConfigData.path,
  GameConfig.CLanguagePath.path,
  GameConfig.proloadConfigData.path,
  GameConfig.FguiIcon2JsonPath.path,
  GameConfig.shaderVerJsonPath.path,
  GameConfig.serverConfigData.path,
  "resources/config/config.json",
  FuiFontInitNode.fontToGUid.TITLE!,
  ...["Loading", "LoginBase", "LoginWin", "Tips", "WaitTip"].map(packageAddress),
  "resources/UI/Image/BigTexture/login_bg.png",
  "resources/UI/Image/BigTexture/logo.png",
  scene,
].map((url) => ({ url }));

startGame(document.getElementById("game")!, {
  scene,
  assets,
  before: setUpLoader,
}).catch((error) => {
  console.error(error);
  askForRestart();
});
