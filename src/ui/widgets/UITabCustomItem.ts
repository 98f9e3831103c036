import { EventSystem, RedDotEvent } from "../../base";
import { type UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { GetImageUrl } from "../images";
import { LoopItemBase } from "../list/LoopItemBase";
import { uiPorts } from "../ports";
import { TabLockType, type UIOtherTabCustomData, type UITabCustomData } from "./TabData";

const outlineWidth = 6;

/** A tab. */
export class UITabCustomItem<Data extends UITabCustomData = UITabCustomData> extends LoopItemBase<Data> {
  protected data!: Data;
  private isSelected = false;
  private BgDim!: UiLoader;
  private BgBright!: UiLoader;
  private NameDim!: UiLoader;
  private NameBright!: UiLoader;
  private Tab1RedDot!: UiObject;
  private Name: UiText | null = null;
  private Bg: UiObject | null = null;
  private size: readonly [width: number, height: number] = [0, 0];

  override Init(com: UiComponent): void {
    super.Init(com);
    this.BgDim = com.child("BgDim", UiLoader);
    this.BgBright = com.child("BgBright", UiLoader);
    this.NameDim = com.child("NameDim", UiLoader);
    this.NameBright = com.child("NameBright", UiLoader);
    this.Tab1RedDot = com.child("Tab1RedDot", UiObject);
    this.Tab1RedDot.visible = false;
    const name = com.getChild("Name");
    this.Name = name instanceof UiText ? name : null;
    this.Bg = com.getChild("Bg");
    this.size = [com.viewWidth, com.viewHeight];
    EventSystem.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.UpdateRedActive);
  }

  override RefreshDataInfo(index: number, data: Data): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const { bgDimRot = 0, bgBrightRot = 0, nameDimIcon, nameBrightIcon } = data.config;
    this.BgDim.skewY = bgDimRot * 180;
    this.BgBright.skewY = bgBrightRot * 180;
    show(this.NameDim, nameDimIcon);
    show(this.NameBright, nameBrightIcon);
    show(this.BgBright, data.BgBrightName);
    const lock = this.com.getChild("LockIcon");
    if (lock) lock.visible = !data.isULock;
    this.UpdateRedActive();
    this.SetSelect(this.isSelected);
    this.setSize(!this.isAway());
  }

  SetSelect(selected: boolean): void {
    this.isSelected = selected;
    this.BgBright.visible = selected;
    this.NameBright.visible = selected;
    if (this.Bg) this.Bg.visible = selected;
    this.BgDim.visible = !selected;
    this.NameDim.visible = !selected;
    this.SetNameText();
  }

  UpdateRedActive(): void {
    const { tab1RedDotName } = this.data ?? {};
    if (tab1RedDotName) this.UpdateRedState(uiPorts.GetRedDotNum(tab1RedDotName) > 0);
  }

  UpdateRedState(show: boolean): void {
    this.Tab1RedDot.visible = show;
  }

  override OnReleaseUI(): void {
    this.isSelected = false;
  }

  private SetNameText(): void {
    const { Name, isSelected } = this;
    if (!Name || !this.data) return;
    const { config, titleBrightColor, titleDimtColor } = this.data;
    Name.visible = config.nameText !== undefined;
    if (!config.nameText) return;
    const [text, bright, dim, brightOutline, dimOutline] = config.nameText;
    const outline = isSelected ? brightOutline : dimOutline;
    Name.text = text;
    // A name alone is written as the layout has it.
    if (!bright) return;
    Name.color = isSelected ? (titleBrightColor ?? `#${bright}`) : (titleDimtColor ?? `#${dim}`);
    Name.stroke = outline ? outlineWidth : 0;
    if (outline) Name.strokeColor = `#${outline}`;
  }

  private isAway(): boolean {
    const { lockType, btnHide, isShow, isULock, config } = this.data;
    if (lockType !== TabLockType.hide) return false;
    return btnHide ?? (!(isShow && isULock) && config.hideType === undefined);
  }

  /** Without a size a tab leaves no gap. */
  private setSize(shown: boolean): void {
    this.com.visible = shown;
    this.com.setSize(...(shown ? this.size : ([0, 0] as const)));
  }
}

/** A tab with a text of its own. */
export class UIOtherTabCustomItem extends UITabCustomItem<UIOtherTabCustomData> {
  override RefreshDataInfo(index: number, data: UIOtherTabCustomData): void {
    super.RefreshDataInfo(index, data);
    this.com.child("ItemName", UiText).text = data.iconName;
  }
}

function show(loader: UiLoader, image: string | undefined): void {
  if (image) loader.url = GetImageUrl(image) ?? "";
}
