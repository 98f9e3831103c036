import { type KitTween, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import {
  CellNode,
  GetImageUrl,
  LoopItemBase,
  type LoopList,
  PlayLoopAnim,
  SetDimming,
  SpineAnimMgr,
} from "../../ui";
import { chestImage } from "./SuspensionTowerListItem";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

interface Step {
  floor: number;
  count: number;
  /** Floors that were won. */
  passed: number;
}

class SkyProgressItemScript extends LoopItemBase<Step> {
  private pulse: KitTween | null = null;

  override RefreshDataInfo(index: number, { floor, count, passed }: Step): void {
    super.RefreshDataInfo(index, { floor, count, passed });
    const light = this.com.child("ProgressLight", UiObject);
    const isNext = floor === passed + 1;
    light.visible = floor <= passed + 1;
    this.com.child("ProgressDark", UiObject).visible = !light.visible;
    this.com.child("CurProTipNode", UiObject).visible = isNext && floor < count;
    this.com.child("curCount", UiObject).text = `${floor}/${count}`;
    this.pulse?.kill();
    light.setScale(1, 1);
    this.pulse = isNext ? PlayLoopAnim(light, null, 0.9, 1.1) : null;
  }

  override OnReleaseUI(): void {
    this.pulse?.kill();
  }
}

/** How far up the tower the player is, and the box that waits at the end. */
export class SkyProgressScript extends CellNode {
  private steps!: LoopList<Step>;
  private waiting: number | undefined;

  override OnInitUI(): void {
    this.steps = this.MakeList(this._cellRoot.child("ProList", UiList), SkyProgressItemScript);
  }

  override UpdateView(): void {
    const model = SuspensionTowerModel.Ins;
    const count = model.GetDatasOfTowerId(model.curTowerId)?.length ?? 0;
    const passed = model.GetViewFloor();
    // The first one stands for the top.
    this.steps.SetData(
      Array.from({ length: count }, (_, index) => ({ floor: count - index, count, passed })),
    );
    this.steps.RefreshVirtualList();

    const chest = this._cellRoot.child("ChestNode", UiComponent);
    const image = chest.child("Image", UiLoader);
    const isOpen = model.isOnTop && model.GetCurTowerAwardSatae() === 1;
    image.url = GetImageUrl(isOpen ? chestImage.open : chestImage.closed) ?? "";
    SetDimming(image, !isOpen);
    image.visible = !model.canOpenChest;
    if (model.canOpenChest)
      this.waiting ??= SpineAnimMgr.PlaySpAnim(
        effectNumbers.milestoneReady,
        chest.child("effWaitObj", UiObject).node,
      );
    SpineAnimMgr.SetActive(this.waiting, model.canOpenChest);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.waiting);
    this.waiting = undefined;
  }
}
