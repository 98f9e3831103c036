import { type FileEntry, GameEvent, glog, LoadType, ResultCode, TimeMgr } from "../../base";
import type { ShaderList, ShaderVariant } from "../../shared/tables/files";
import { LoadAssetNode, SliceNode } from "./LoadAssetNode";

declare module "../../base/EventSystem" {
  interface EventArgs {
    ShaderLoaded: [list: ShaderList | null];
  }
}

/** Loads the list of shader variants and hands it to the compile step. */
export class ShaderLoader extends LoadAssetNode<FileEntry, ShaderList> {
  protected override readonly tip = "正在加载Shader资源";

  override Execute(): void {
    this.StartLoad(this.data.path, false, LoadType.EngineLoad);
  }

  protected override LoadSuccess(list: ShaderList | null): void {
    super.LoadSuccess(list);
    // Without a list too: the compile step waits for it.
    this.DispatchEvent(GameEvent.ShaderDataLoaded, list);
  }

  override Fail(): void {
    glog.Error("Shader加载失败");
  }
}

/** Compiles one variant a frame beside the other steps, from the moment the list is there. */
export class ShaderCompile extends SliceNode {
  /** Our renderer compiles a shader when it is first drawn with, so there is nothing to prepare. */
  static compile: (shader: string, variant: ShaderVariant) => void = () => {};

  private variants: [shader: string, variant: ShaderVariant][] = [];
  private _curCount = 0;

  override OnInit(): void {
    this.AddEvent(GameEvent.ShaderDataLoaded, this, this.start);
  }

  /** Variants may be done before the step's turn. */
  override ExeProgess(value: number, position: number, maxCount: number): void {
    super.ExeProgess(value, position, maxCount);
    this.showCompiled();
  }

  override Fail(): void {
    glog.Error("Shader编译失败");
  }

  override OnDispose(): void {
    super.OnDispose();
    TimeMgr.clearAll(this);
  }

  private start(list: ShaderList | null): void {
    this._curCount = 0;
    this.variants = [];
    // Begins first: should the list be broken, there is nothing to compile, but the step ends.
    TimeMgr.frameLoop(1, this, this.compileNext);
    this.variants = Object.entries(list ?? {}).flatMap(([shader, variants]) =>
      variants.map((variant): [string, ShaderVariant] => [shader, variant]),
    );
  }

  private compileNext(): void {
    const next = this.variants[this._curCount];
    if (!next) {
      this.end(ResultCode.Succeed);
      return;
    }
    try {
      ShaderCompile.compile(...next);
    } catch (error) {
      this.end(ResultCode.Fail);
      throw error;
    }
    this._curCount++;
    this.showCompiled();
  }

  private showCompiled(): void {
    const count = this.variants.length;
    this.ShowSlice(count > 0 ? this._curCount / count : 1, "正在编译shader(较慢)");
  }

  private end(code: ResultCode): void {
    TimeMgr.clear(this, this.compileNext);
    this.resultCode = code;
  }
}
