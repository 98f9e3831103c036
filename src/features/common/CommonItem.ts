import { UiComponent, UiList, UiLoader, UiObject, UiProgressBar, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { GetImageUrl, LoopItemBase, SpineAnimMgr } from "../../ui";
import { CardState, type CommonItemData, CommonItemType } from "./CommonItemData";

/** Entries in the playlist of the card's effect. */
export enum CardEffect {
  Activate = 0,
  Upgrade = 2,
}

const dim = "#9A9A9A";
const bright = "#FFFFFF";

const levelShown: Readonly<Partial<Record<CommonItemType, boolean>>> = {
  [CommonItemType.justLevel]: true,
  [CommonItemType.justCount]: false,
  [CommonItemType.hide]: false,
};

/** The card of a thing that is collected: a toy, as a rule. */
export class CommonItem<Data extends CommonItemData = CommonItemData> extends LoopItemBase<Data> {
  protected data!: Data;
  private effectId: number | undefined;

  private part(name: string): UiObject {
    return this.com.child(name, UiObject);
  }

  private image(name: string): UiLoader {
    return this.com.child(name, UiLoader);
  }

  private get isLocked(): boolean {
    return this.data.state === CardState.State_Lock;
  }

  private get isActivated(): boolean {
    return this.data.state === CardState.State_Activated;
  }

  override RefreshDataInfo(index: number, data: Data): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    this.SetActivated();
    this.SetIcon();
    this.SetQuality();
    this.SetProperty();
    this.SetCountLevel();
    this.SetStar();
    this.SetSelecting();
    this.RefreshRedNode();
    this.SetSelectNodeVisible(this.com);
    this.SetPrgbar();
    this.SetLock();
  }

  SetActivated(): void {
    this.part("LevelTxt").visible = levelShown[this.data.commonItemType] ?? this.isActivated;
  }

  SetIcon(): void {
    this.image("Icon").url = this.data.GetIconUrl();
  }

  SetQuality(): void {
    const [frame, jobGround] = this.data.GetQualityUrl();
    this.image("Quality").url = frame;
    this.image("JobBg").url = jobGround;
    for (const name of ["JobBg", "JobImg", "Bg2"]) this.part(name).visible = this.data.showJob;
  }

  SetProperty(): void {
    this.image("JobImg").url = GetImageUrl(this.data.GetPropertyIconName()) ?? "";
  }

  SetCountLevel(): void {
    this.com.child("LevelTxt", UiText).text = this.data.GetLevelStr();
    this.com.child("CountTxt", UiText).text = this.data.GetCountStr();
  }

  SetStar(): void {
    const list = this.com.child("StarList", UiList);
    list.visible = this.isActivated && this.data.starsVisible;
    for (const [place, star] of list.children.entries()) star.greyed = this.data.stars > place;
  }

  SetSelecting(): void {
    this.part("Selecting").visible = this.data.selecting;
  }

  RefreshRedNode(): void {
    this.part("RedNode").visible = this.data.showRed && this.data.GetRedNums() === 1;
  }

  /** Darkens what is locked, but for its lock and its badge. */
  SetSelectNodeVisible(node: UiComponent): void {
    const color = this.isLocked ? dim : bright;
    for (const child of node.children) {
      if (child.name === "RedNode" || child.name === "Lock") continue;
      child.color = color;
      if (child instanceof UiComponent) this.SetSelectNodeVisible(child);
    }
  }

  SetPrgbar(): void {
    const bar = this.com.child("Prg", UiComponent).child("bar", UiProgressBar);
    bar.value = this.data.IsMax() ? 1 : this.data.GetPrgValue();
  }

  SetLock(): void {
    this.part("Lock").visible = this.isLocked;
  }

  // For the owners of cards

  SetPropertyNode(show: boolean): void {
    this.part("PropertyNode").visible = show;
  }

  /** Hides the badge whatever the next refresh says. */
  SetOtherVisible(show: boolean): void {
    this.part("RedNode").alpha = show ? 1 : 0;
  }

  PlayEffect(entry: CardEffect): void {
    if (this.effectId !== undefined) {
      SpineAnimMgr.Replay(this.effectId, entry);
      return;
    }
    this.effectId = SpineAnimMgr.PlaySpAnim(effectNumbers.toyRises, this.part("EffectNode").node, () =>
      SpineAnimMgr.playAnimIndex(this.effectId, entry),
    );
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.effectId);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.effectId);
    this.effectId = undefined;
  }
}
