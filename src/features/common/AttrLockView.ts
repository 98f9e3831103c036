import { type UiComponent, UiList, UiObject } from "../../engine";
import { BaseView, LoopItemBase } from "../../ui";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The lines; they may have colours. */
    AttrLockView: readonly string[];
  }
}

class AttrLockItem extends LoopItemBase<string> {
  private text!: UiObject;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.text = com.child("Des", UiObject);
  }

  override RefreshDataInfo(index: number, line: string): void {
    super.RefreshDataInfo(index, line);
    this.text.text = line;
  }
}

/** What all things of a kind give together, line by line. */
export class AttrLockView extends BaseView {
  override InitCell(): void {
    const lines = this.GetViewData<readonly string[]>() ?? [];
    const loop = this.MakeList(this._animNode!.child("AttrList", UiList), AttrLockItem);
    loop.SetData(lines);
    loop.StartCreate();
    this._animNode!.child("Tips", UiObject).visible = lines.length === 0;
  }
}
