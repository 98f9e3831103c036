import { TimeMgr } from "../../base";
import { Ease, UiComponent, UiList, type UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { AnimHelper, CelebrationView, SoundMgr } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";

declare module "../../ui/windows" {
  interface WindowArgs {
    EquipSuccessView: readonly ItemIconData[];
  }
}

/** Milliseconds until the first piece, and from one to the next. */
const start = 200;
const step = 110;
const pop = { scale: 1.3, seconds: 0.11 };

/** The pieces that have risen with one tap. */
export class EquipSuccessView extends CelebrationView {
  /** Pieces that are still to come. */
  private readonly waiting = new Set<UiObject>();

  override InitCell(): void {
    const middle = this._viewIns.child("Middle", UiComponent);
    const list = this.MakeList(middle.child("EquipList", UiList), ItemIconLoop);
    list.SetData(this.GetViewData<readonly ItemIconData[]>() ?? []);
    list.StartCreate();
    this.CreateSp(effectNumbers.awardBurst, middle.child("Burst", UiComponent).node);
    this._viewIns.getTransition("UpDownAni")?.play();
    SoundMgr.PlaySound(soundNumbers.prize);
    for (const [index, child] of list.list.children.entries()) {
      child.setPivot(0.5, 0.5);
      child.setScale(0, 0);
      this.waiting.add(child);
      TimeMgr.once(start + index * step, this, this.Pop, [child], false);
    }
  }

  private Pop(child: UiObject): void {
    if (this.waiting.delete(child))
      AnimHelper.PlayScaleAnime(child, pop.scale, 1, 0, pop.seconds, Ease.quadOut);
  }

  protected override ShowEnd(): boolean {
    const { size } = this.waiting;
    for (const child of this.waiting) this.Pop(child);
    return size > 0;
  }

  override OnReleaseUI(): void {
    this.waiting.clear();
  }
}
