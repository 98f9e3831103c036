import { atlasAddress, packageAddress } from "./packages";

/**
 * What the start reads, one after the other, up to the login window. The page asks for all of it at once, while its
 * scripts still load: whatever is added here delays every player.
 */
export const startFiles = [
  ...["AppConfig", "CLanguage", "PreloadConfig", "ShaderVarJsonPath", "ServerList"].map(
    (name) => `resources/GameConfig/${name}.json`,
  ),
  "resources/UI/FguiIcon.json",
  "resources/config/config.json",
  "resources/fonts/WebFont/TITLE.ttf",
  ...["Loading", "LoginBase", "LoginWin", "Tips", "WaitTip"].map(packageAddress),
  ...["Loading", "LoginBase", "LoginWin", "Tips"].map((name) => atlasAddress(name, 0)),
  "resources/UI/Image/BigTexture/login_bg.png",
  "resources/UI/Image/BigTexture/logo.png",
  "resources/Scenes/Main.ls",
];
