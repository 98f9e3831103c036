import { UiLoader, UiObject } from "../../engine";
import { GetImageUrl, LoopItemBase } from "../../ui";
import type { IconFrameData } from "./IconFrameData";

/** What avatars wear in lists. */
const plainFrame = "avatar_frame_101";

/** An avatar, a frame, or what a player shows of both. */
export class IconFrameItem extends LoopItemBase<IconFrameData> {
  override RefreshDataInfo(index: number, record: IconFrameData): void {
    super.RefreshDataInfo(index, record);
    const { iconName, frameName, defaultFrame, isUnlock, inUse, selecting } = record;
    this.picture("Icon", iconName);
    this.picture("IconMask", isUnlock ? "" : iconName);
    this.picture("Frame", defaultFrame ? plainFrame : frameName);
    this.picture("FrameMask", isUnlock || defaultFrame ? "" : frameName);
    this.show("Lock", !isUnlock);
    this.show("InUseGroup", inUse);
    this.show("RedNode", record.GetCanUnlock());
    this.SetSelect(selecting);
  }

  SetSelect(isSelected: boolean): void {
    this.show("Selecting", isSelected);
  }

  private show(part: string, isShown: boolean): void {
    this.com.child(part, UiObject).visible = isShown;
  }

  private picture(part: string, image: string): void {
    const loader = this.com.child(part, UiLoader);
    loader.visible = image !== "";
    loader.url = (image && GetImageUrl(image)) || "";
  }
}
