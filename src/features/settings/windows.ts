export { AntiAddictionView } from "./AntiAddictionView";
export { SettingView } from "./SettingView";
export { TermOfPlayerView } from "./TermOfPlayerView";
