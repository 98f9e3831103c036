/** Data files beside the game tables, by the name under which the game keeps them. */
export interface SideFiles {
  appConfig: AppConfig;
  /** Texts of the client, "c" and a number. */
  CLanguage: Record<string, string>;
  proloadConfig: PreloadConfig;
  /** Servers of the test platform, by region ("0", "1" ...). */
  serverConfig: Record<string, ServerRegion>;
}

export interface AppConfig {
  /** Platform when no SDK names one; 0 is the test platform. */
  pf: number;
  /** Opens the developer panel and its hooks. */
  isEditor: boolean;
  /** 0 errors, 1 warnings too, 2 everything. */
  LogType: number;
  /** The game server is reached through "wss://". */
  ssl: boolean;
  showOpenAnim: boolean;
  /** The app's shell can be asked for its SDK type. */
  isGetSdkType: boolean;
  /** Opacity of the developer panel's button. */
  GmBtnAlpha: number;
  /** Typed as a gift code it opens the developer panel. Empty: nothing does. */
  GmCode: string;
}

export interface PreloadConfig {
  /** UI packages that stay for the whole run. */
  preloadAssetsFui: string[];
  /** Other assets that stay for the whole run. */
  preloadAssetsEngine: string[];
  /** Likewise, but loaded while the player is at the login, which does not wait for them. */
  gameAssetsFui: string[];
  gameAssetsEngine: string[];
  /** Likewise, once the player is in the game: what may have to show at any time from then on. */
  playerAssetsEngine: string[];
  /** Sub-packages of mini-game hosts. */
  SubPackage: string[];
}

export interface ServerRegion {
  zone_id: number;
  zone_name: string;
  serverlist: [name: string, host: string, port: number, serverId: number, secure: 0 | 1][];
  /** Of every account that is typed on the test platform: 32 hexadecimal digits. */
  password: string;
}

/** An entry of the icon index: an image and the UI package that holds it. */
export interface IconRecord {
  name: string;
  package: string;
}

export interface ShaderVariant {
  defineNames: string[];
  passIndex: number;
  subShaderIndex: number;
}

/** Variants by shader name, in the order in which they are compiled. */
export type ShaderList = Record<string, ShaderVariant[]>;
