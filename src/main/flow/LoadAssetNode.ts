import { glog, type LoadType, ResultCode } from "../../base";
import { SequenceNode } from "./SequenceNode";

/** A step that loads assets and succeeds with them. */
export class LoadAssetNode<Data = string | readonly string[], Asset = unknown> extends SequenceNode<Data> {
  /** Without `isRelease` the assets stay for the whole run. */
  protected StartLoad(assetData: string | readonly string[], isRelease: boolean, loadType: LoadType): void {
    const answer = (asset: Asset | null) => {
      try {
        this.LoadSuccess(asset);
      } catch (error) {
        // What the file holds is no use: the flow must not wait for more.
        this.resultCode = ResultCode.Fail;
        throw error;
      }
    };
    const progress = (share: number) => this.loadProgress(share);
    this.LoadAsset<Asset>(assetData as string, loadType, answer, progress, isRelease, () => answer(null));
  }

  /** With the asset, true for a list, or nothing when the load failed. */
  protected LoadSuccess(asset: Asset | null): void {
    this.resultCode = asset ? ResultCode.Succeed : ResultCode.Fail;
  }

  protected loadProgress(_share: number): void {}

  override Fail(): void {
    glog.Error("LoadAssetNode加载失败", JSON.stringify(this.data));
  }
}

/** A step long enough to move the bar by itself, within its own slice of it. */
export class SliceNode<Data = void> extends LoadAssetNode<Data> {
  /** Start and width of the slice; no width until the step's turn. */
  private _index = 0;
  private _tempNum = 0;

  override ExeProgess(value: number, _position: number, maxCount: number): void {
    this._tempNum = 1 / maxCount;
    this._index = value - this._tempNum;
  }

  override OnDispose(): void {
    super.OnDispose();
    this._tempNum = 0;
  }

  /** `share` of the step's own work, 0 to 1. */
  protected ShowSlice(share: number, tip: string): void {
    if (this._tempNum > 0) this.ShowProgress(this._index + share * this._tempNum, tip);
  }
}
