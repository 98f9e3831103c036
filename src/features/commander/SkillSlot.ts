import { UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { GetImageUrl, LoopItemBase, SpineAnimMgr, UIMgr } from "../../ui";
import { CommonSkillItem } from "../common/CommonSkillItem";
import type { CommonSkillItemData } from "../common/CommonSkillItemData";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { skinOf } from "./qualitySkins";

type Slot = CommonSkillItemData | undefined;

/** A slot of the commanders' page: the skill that goes into battle, or a sign that there is room. */
abstract class SkillSlot extends LoopItemBase<Slot> {
  protected data: Slot;
  private readonly skill = new CommonSkillItem();
  private light: number | undefined;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.skill.Init(com.child("Skill", UiComponent));
    com.onClick(this, this.Choose);
  }

  override RefreshDataInfo(index: number, data: Slot): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const empty = this.com.child("AddImg", UiLoader);
    for (const part of [empty, this.com.child("Bg", UiObject)]) part.visible = !data;
    this.com.child("Skill", UiObject).visible = data !== undefined;
    this.com.child("EffectNode", UiObject).visible = data !== undefined;
    if (data) this.Fill(data);
    else {
      const { image, alpha } = this.sign;
      empty.url = GetImageUrl(image) ?? "";
      empty.alpha = alpha;
    }
  }

  private Fill(data: CommonSkillItemData): void {
    this.skill.RefreshDataInfo(this.index, data);
    this.skill.SetOtherVisible(false);
    const skin = skinOf(data);
    const holder = this.com.child("EffectNode", UiObject).node;
    this.light ??= SpineAnimMgr.PlaySpAnim(effectNumbers.skillShines, holder, () =>
      SpineAnimMgr.SetSkin(this.light, skin),
    );
    SpineAnimMgr.SetSkin(this.light, skin);
  }

  /** What stands in an empty slot. */
  protected abstract get sign(): { image: string; alpha: number };
  protected abstract Choose(): void;

  override OnEnable(): void {
    SpineAnimMgr.Replay(this.light);
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.light);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.light);
    this.light = undefined;
  }
}

/** A slot for one of the commander's skills. */
export class AngryTabMainItem extends SkillSlot {
  protected get sign() {
    return { image: "equip_img_add", alpha: GetMainMenuIsOpen("ToyView") ? 1 : 0.7 };
  }

  protected Choose(): void {
    UIMgr.Instance.OpenWin("ToySkillCommView", this.data?.id);
  }
}

/** A slot for one of the toys' skills, which come later. */
export class ToyTabMainItem extends SkillSlot {
  private get isOpen(): boolean {
    return GetMainMenuIsOpen("ToySkillToyView");
  }

  protected get sign() {
    return this.isOpen ? { image: "equip_img_add", alpha: 1 } : { image: "equip_img_suo", alpha: 0.7 };
  }

  protected Choose(): void {
    if (this.isOpen) UIMgr.Instance.OpenWin("ToyTabView", this.data ? [0, this.data.id] : 0);
  }
}
