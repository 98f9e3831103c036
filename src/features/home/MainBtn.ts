import { CFG, CLanguage, Language } from "../../base";
import {
  Ease,
  Events,
  KitTween,
  type PointerEvent2D,
  type UiButton,
  UiComponent,
  UiLoader,
  UiObject,
  UiText,
} from "../../engine";
import { soundNumbers } from "../../shared/soundNumbers";
import type { BottomTabRow } from "../../shared/tables/menus";
import { AddNotify_C, GetImageUrl } from "../../ui";
import { CommModel } from "../common/CommModel";
import { GetMainMenuIsOpen, GetTabTipStr } from "../common/unlocks";
import { hasPage } from "./hasPage";

const slideTime = 0.1;
const clickSound = soundNumbers.click;

/** One button of the bar at the home screen's lower edge. */
export class MainBtn {
  /** The tab's page can be shown. */
  isUnlock = false;
  private row!: BottomTabRow;
  private readonly Icon: UiComponent;
  private readonly LockBtn: UiObject;
  private slide: KitTween | null = null;
  /** Where the button is, or is on its way to. */
  private left: number;

  constructor(
    readonly index: number,
    private readonly button: UiButton,
    private readonly choose: (index: number) => void,
  ) {
    this.Icon = button.child("Icon", UiComponent);
    this.LockBtn = button.child("LockBtn", UiObject);
    this.left = button.x;
    button.child("Lock", UiObject).visible = false;
    // The button answers to the finger's touch, not to its release.
    button.onClick(this, this.OnPress, [clickSound, Events.Down]);
    this.LockBtn.onClick(this, this.OnLocked);
  }

  /** Whether the tab is open may have changed. */
  RefreshDataInfo(): void {
    this.row = CFG.bottomTabConfig[this.index];
    this.isUnlock = GetMainMenuIsOpen(this.row.unlockCond) && hasPage(this.index);
    this.LockBtn.visible = !this.isUnlock;
    const icon = this.Icon.child("Icon", UiLoader);
    icon.greyed = !this.isUnlock;
    icon.url = GetImageUrl(`common_btn_Hom_${this.row.icon}`) ?? "";
    this.button.child("Name", UiText).text = this.name;
  }

  SetSelect(selected: boolean): void {
    this.button.selected = selected;
  }

  SetRed(show: boolean): void {
    this.Icon.child("RedDot", UiObject).visible = show;
  }

  /** What a locked tab waits for. */
  TellLock(): void {
    const { unlockCond } = this.row;
    const door = CommModel.Ins.GetMenuCon(unlockCond)?.unlockCond;
    // Who has reached it all the same waits for a page that is still to be built.
    AddNotify_C(GetMainMenuIsOpen(unlockCond) ? CLanguage.GetText("c138") : GetTabTipStr(door, this.name));
  }

  Play(name: "AnimBig" | "AnimMin" | "AnimClick"): void {
    this.button.getTransition(name)?.play();
  }

  SlideTo(left: number): void {
    if (left === this.left) return;
    this.left = left;
    this.slide = KitTween.to(this.button.x, left, slideTime)
      .setEase(Ease.linear)
      .setTarget(this.button, "x")
      .onComplete(null, () => {
        this.slide = null;
      });
  }

  /** What still moves stands at its end. */
  Settle(): void {
    for (const name of ["AnimBig", "AnimMin"]) this.button.getTransition(name)?.stop(true);
    this.slide?.kill();
    this.slide = null;
    this.button.x = this.left;
  }

  private get name(): string {
    return Language.GetStr(this.row.name);
  }

  private OnPress(): void {
    if (this.isUnlock) this.choose(this.index);
  }

  private OnLocked(pointer: PointerEvent2D): void {
    pointer.stopPropagation();
    if (!this.isUnlock) this.TellLock();
  }
}
