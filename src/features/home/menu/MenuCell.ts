import { EventSystem, TimeUtil } from "../../../base";
import { type UiComponent, UiLoader, UiObject } from "../../../engine";
import { IconName } from "../../../shared/icons";
import type { MenuRow } from "../../../shared/tables/menus";
import { format } from "../../../shared/text";
import { AddNotify_C, GetImageUrl, SpineAnimMgr, UIMgr, WinConfig } from "../../../ui";

type Window = Parameters<UIMgr["OpenWin"]>[0];

/** Stands in `openUIArg` for the button's own name. */
const ownName = -1;

/** A button that opens what its row of the menu table says. */
export class MenuCellBase {
  isShown: boolean;
  private readonly size: readonly [width: number, height: number];

  constructor(
    readonly con: MenuRow,
    protected readonly component: UiComponent,
  ) {
    this.size = [component.width, component.height];
    this.isShown = component.visible;
    component.onClick(this, this.ItemOnClick, con.soundId);
  }

  OnLoad(): void {}

  /** Hidden it takes no room in its list. */
  SetActive(show: boolean): void {
    if (show === this.isShown) return;
    this.isShown = show;
    this.component.visible = show;
    this.component.setSize(...(show ? this.size : ([0, 0] as const)));
  }

  ItemOnClick(): void {
    const { uiname, openUIName = uiname, openUIArg } = this.con;
    if (!WinConfig[openUIName]) {
      AddNotify_C("系统正在开发!");
      return;
    }
    const isOwnName = Array.isArray(openUIArg) && openUIArg[0] === ownName;
    UIMgr.Instance.OpenWin(openUIName as Window, isOwnName ? uiname : openUIArg);
  }

  SetRedDot(count: number): void {
    const dot = this.component.getChild("RedDot");
    if (dot) dot.visible = count > 0;
  }

  SetTime(_seconds: number): void {}
  SetTimeActive(_show: boolean): void {}

  OnReleaseUI(): void {
    EventSystem.RemoveCallerEvent(this);
  }
}

/** What a button shows. */
export type MenuLook = Pick<MenuRow, "icon" | "name" | "mainAnimationId">;

/** With the picture and the name of its row, and the time that is left. */
export class MenuCell extends MenuCellBase {
  private effect: number | undefined;
  private effectId = 0;

  override OnLoad(): void {
    this.Dress(this.con);
    const subIcon = this.component.getChild("SubIcon");
    if (subIcon) subIcon.visible = false;
  }

  /** An animation takes the place of the picture once it has arrived. */
  protected Dress({ icon, name, mainAnimationId = 0 }: MenuLook): void {
    const image = this.component.child("IconImg", UiLoader);
    image.url = GetImageUrl(format(IconName.home_icon, icon)) ?? "";
    const caption = this.component.getChild("Name");
    if (caption) caption.text = name;
    if (mainAnimationId === this.effectId) return;
    SpineAnimMgr.RemoveSp(this.effect);
    this.effectId = mainAnimationId;
    image.visible = true;
    const holder = this.component.child("EffectAnim", UiObject).node;
    this.effect = SpineAnimMgr.PlaySpAnim(mainAnimationId, holder, () => {
      SpineAnimMgr.SetNodeClick(this.effect, true);
      image.visible = !SpineAnimMgr.GetSkeletonNode(this.effect);
    });
  }

  override SetActive(show: boolean): void {
    if (!show) SpineAnimMgr.StopAnim(this.effect);
    else if (!this.isShown) SpineAnimMgr.Replay(this.effect);
    super.SetActive(show);
  }

  override SetTime(seconds: number): void {
    const { timeLeft } = this.con;
    const isFar = timeLeft !== undefined && seconds >= timeLeft * TimeUtil.DAYTIME;
    this.SetTimeActive(!isFar && seconds > 0);
    const time = this.component.getChild("Time");
    if (time?.visible) time.text = TimeUtil.GetDownTime(seconds);
  }

  /** Under the name. */
  override SetTimeActive(show: boolean): void {
    const time = this.component.getChild("Time");
    if (time) time.visible = show;
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    SpineAnimMgr.RemoveSp(this.effect);
  }
}
