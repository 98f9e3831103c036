// The page's script.
import { offerInspect, registerScript, startGame } from "../engine";
import { offerWindows } from "../ui";
import { bindRooms } from "./bindings";
import { Main } from "./Main";
import { setUpLoader } from "./network";

bindRooms();
registerScript("e60XQm7tTY2BwFAdxb8D1g", Main);
if (import.meta.env.MODE !== "production") {
  offerInspect();
  offerWindows();
}
startGame(document.getElementById("game")!, { scene: "resources/Scenes/Main.ls", before: setUpLoader });
