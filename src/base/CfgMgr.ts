import { type FirstTables, tableFiles } from "../shared/tableFiles";
import type { Tables } from "../shared/tables";
import type { SideFiles } from "../shared/tables/files";
import { Dictionary } from "./Dictionary";
import type { Func } from "./Func";
import { glog } from "./glog";
import { LoadType, ResMgr } from "./ResMgr";
import { ResultCode } from "./ResultCode";
import { Singleton } from "./Singleton";

/** Everything that can be asked for by name. */
export type ConfigFiles = Tables & SideFiles;

/**
 * The game tables; null until the start has loaded them. Until the player signs in they are few (`tableFiles.ts`). They
 * never change and are shared: don't write to them.
 */
export let CFG: Tables = null!;

/** Loads the game tables and keeps them, with the files beside them, by name. */
export class CfgMgr {
  private static readonly _configPath = tableFiles.login;
  private readonly _configMap = new Dictionary<string, unknown>();
  /** Address of the tables that are still to come. */
  private later: string | undefined;
  private loading: Promise<void> | null = null;

  static get Ins(): CfgMgr {
    return Singleton(CfgMgr);
  }

  /** The callback gets `Succeed`, or `Fail` when the tables cannot be loaded or are empty. */
  LoadConfigs(loadBack: Func<[ResultCode]>): void {
    const fail = () => {
      glog.Error("配置表数据为空，请先检查配表");
      loadBack.Invoke(ResultCode.Fail);
    };
    const loaded = ({ laterTables, ...tables }: FirstTables) => {
      if (Object.keys(tables).length === 0) {
        fail();
        return;
      }
      this.later = laterTables;
      this.SetTables(tables as Tables);
      loadBack.Invoke(ResultCode.Succeed);
    };
    ResMgr.LoadAsset(CfgMgr._configPath, LoadType.EngineLoad, loaded, null, true, fail);
  }

  /** Loads the tables that the login does without. After a failure the next call tries again. */
  LoadLaterTables(): Promise<void> {
    const { later } = this;
    if (!later) return Promise.resolve();
    this.loading ??= new Promise((done, failed) => {
      const loaded = (tables: Tables) => {
        this.later = undefined;
        this.SetTables({ ...CFG, ...tables });
        done();
      };
      ResMgr.LoadAsset(later, LoadType.EngineLoad, loaded, null, true, () => {
        this.loading = null;
        failed(new Error(later));
      });
    });
    return this.loading;
  }

  /** Publishes the game tables as `CFG` and by name. */
  SetTables(tables: Tables): void {
    CFG = tables;
    for (const [name, table] of Object.entries(tables)) this._configMap.Set(name, table);
  }

  /** False when the name is taken: the earlier file stays. */
  AddConfig<Name extends keyof SideFiles>(name: Name, value: SideFiles[Name]): boolean {
    if (this._configMap.ContainsKey(name)) return false;
    this._configMap.Set(name, value);
    return true;
  }

  /** A name that is not there is an error in the log. */
  GetConfig<Name extends keyof ConfigFiles>(name: Name): ConfigFiles[Name] | null {
    const config = this.Find(name);
    if (!config) glog.Error("不存在配表", name);
    return config;
  }

  /** As `GetConfig`, without a word to the log. */
  Find<Name extends keyof ConfigFiles>(name: Name): ConfigFiles[Name] | null {
    return (this._configMap.Get(name) as ConfigFiles[Name] | undefined) ?? null;
  }
}
