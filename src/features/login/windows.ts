// Unlike those of other features they come with the page's script: the login needs them.
export { LoadingWin } from "./LoadingWin";
export { LoginWin2 } from "./LoginWin2";
export { ShiLingView } from "./ShiLingView";
export { WaitTipView } from "./WaitTipView";
