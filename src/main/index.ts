// The page's script.
import "./olderPhones";
import { Events, NoGraphics, offerInspect, registerScript, stage, startGame } from "../engine";
import { startFiles } from "../shared/startFiles";
import { offerWindows } from "../ui";
import { bindRooms } from "./bindings";
import { Main } from "./Main";
import { setUpLoader } from "./network";
import { askForRestart, tellNoGraphics } from "./restart";

bindRooms();
stage.on(Events.Lost, null, tellNoGraphics);
registerScript("e60XQm7tTY2BwFAdxb8D1g", Main);
if (import.meta.env.MODE !== "production") {
  offerInspect();
  offerWindows();
}

const scene = "resources/Scenes/Main.ls";

startGame(document.getElementById("game")!, {
  scene,
  assets: startFiles.map((url) => ({ url })),
  before: setUpLoader,
}).catch((error) => {
  console.error(error);
  if (error instanceof NoGraphics) tellNoGraphics();
  else askForRestart();
});
