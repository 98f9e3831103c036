import type { AppConfig } from "../../src/shared/tables/files";

const settings: AppConfig = {
  pf: 0,
  isEditor: false,
  LogType: 1,
  ssl: true,
  showOpenAnim: true,
  isGetSdkType: true,
  GmBtnAlpha: 1,
  GmCode: "#qakrutvdw",
};

export default settings;
