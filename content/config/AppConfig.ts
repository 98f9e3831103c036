import type { AppConfig } from "../../src/shared/tables/files";

const settings: AppConfig = {
  pf: 0,
  isEditor: false,
  LogType: 1,
  ssl: true,
  // The film is still to be made.
  showOpenAnim: false,
  isGetSdkType: true,
  GmBtnAlpha: 1,
};

export default settings;
