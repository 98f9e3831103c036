import { CLanguage, GameEvent } from "../../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { SkillType } from "../../../shared/tables/commanderSkills";
import {
  AddNotify_C,
  BaseView,
  CommonBtn,
  GetImageUrl,
  type LoopList,
  SpineAnimMgr,
  UIMgr,
} from "../../../ui";
import { CommonSkillItem } from "../../common/CommonSkillItem";
import { type CommonSkillItemData, SkillQualityColor, SkillState } from "../../common/CommonSkillItemData";
import { CommanderModel } from "../CommanderModel";
import { skinOf } from "../qualitySkins";
import { AngryTabItem } from "./AngryTabItem";

/** Of a button in the panel; hidden it takes no room. */
const buttonWidth = 185;
const plainName = "#ffffff";
/** Step of the panel's effect that plays behind it. */
const Under = 2;

/** A skill of the list, which tells in a sentence what it does. */
class NamedSkillItem extends CommonSkillItem {
  override RefreshDataInfo(index: number, data: CommonSkillItemData): void {
    super.RefreshDataInfo(index, data);
    const { name = "", desc = "" } = data.GetSkillCnf() ?? {};
    this.com.child("NameTxt", UiObject).text = name;
    this.com.child("DescTxt", UiObject).text = desc.split("。")[0];
  }
}

/** Skills of a kind: those that go into battle above, all others below, and between them the chosen one. */
export abstract class ToySkillBaseView extends BaseView {
  protected abstract readonly skillType: SkillType;
  protected readonly skills: CommonSkillItemData[] = [];
  private readonly slots: (CommonSkillItemData | undefined)[] = [];
  /** What the window that asks for a slot shows. */
  private readonly offers: CommonSkillItemData[] = [];
  private selected = 0;
  private lastId = 0;
  /** The list may have another order now: the choice stays with its skill. */
  private isFollowing = false;
  private slotLoop!: LoopList<CommonSkillItemData | undefined>;
  private skillLoop!: LoopList<CommonSkillItemData>;
  private readonly icon = new CommonSkillItem();
  protected panel!: UiComponent;
  private lights: (number | undefined)[] = [];

  protected get skill(): CommonSkillItemData {
    return this.skills[this.selected];
  }

  override InitCell(): void {
    const node = this._node!;
    this.panel = node.child("Panel", UiComponent);
    this.icon.Init(this.panel.child("SkillIcon", UiComponent));
    this.slotLoop = this.MakeList(node.child("SlotList", UiList), AngryTabItem);
    this.slotLoop.SetItemClick((index) => this.ReqGoSkill(index));
    this.slotLoop.SetData(this.slots);
    this.skillLoop = this.MakeList(node.child("SkillList", UiList), NamedSkillItem);
    this.skillLoop.SetItemClick((index) => this.SelectSkill(index));
    this.skillLoop.SetData(this.skills);
    this.SetTabList();
    this.slotLoop.StartCreate(false);
    CommanderModel.Ins.SetSelListSort(this.skills, this.skillType);
    this.skillLoop.StartCreate(false);
    this.skillLoop.SetBouncebackEffect(false);
    this.SelectSkill(this.GetViewData<number>() || undefined, 0);
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_CommanderAngrySkill, this.Changed);
    this.Follow(GameEvent.Event_Player_Init, this.RefAll);
  }

  protected Changed(): void {
    this.RefAll();
    this.PlayEffect();
  }

  protected RefAll(): void {
    this.isFollowing = true;
    this.SetTabList();
    this.slotLoop.RefreshVirtualList();
    this.SetSkillList();
  }

  protected SetTabList(): void {
    CommanderModel.Ins.GetBattleSkillDatas(this.skillType, this.slots);
  }

  protected SetSkillList(): void {
    CommanderModel.Ins.SetSelListSort(this.skills, this.skillType);
    this.skillLoop.RefreshVirtualList();
    this.SelectSkill();
  }

  /** By its place in the list, or with 0 as the second value by the skill's id. */
  protected SelectSkill(choice?: number, byId?: 0): void {
    const placeOf = (skill: number) =>
      Math.max(
        0,
        this.skills.findIndex(({ id }) => id === skill),
      );
    if (byId === 0) this.selected = choice ? placeOf(choice) : 0;
    else if (this.isFollowing && this.lastId) this.selected = placeOf(this.lastId);
    else if (choice !== undefined) this.selected = choice;
    this.isFollowing = false;
    this.lastId = this.skill.id;
    for (const item of this.skillLoop.GetItemList()) (item as CommonSkillItem).SetSelect(this.selected);
    this.RefCurSkillNode();
    this.SetTaskList();
    this.SetBtn();
  }

  /** A tap on a slot. */
  protected ReqGoSkill(slot: number): void {
    const skill = this.slots[slot];
    if (skill) this.SelectSkill(skill.id, 0);
    else AddNotify_C(CLanguage.GetText("c128"));
  }

  /** The chosen skill. One that could go into battle is offered a slot at once. */
  protected RefCurSkillNode(): void {
    const { skill, panel } = this;
    if (skill.state === SkillState.State_Actived) {
      CommanderModel.Ins.GetTipData(this.skillType, this.offers, skill);
      UIMgr.Instance.OpenWin("ToySkillTipView", this.offers);
    } else UIMgr.Instance.CloseWin("ToySkillTipView");
    this.icon.RefreshDataInfo(0, skill);
    this.icon.SetOtherVisible(false);
    const { name = "", color = 0 } = skill.GetSkillCnf() ?? {};
    const title = panel.child("NameTxt", UiText);
    title.text = name;
    title.color = SkillQualityColor[color] ?? plainName;
    panel.child("DescTxt", UiObject).text = this.description;
    panel.child("Bg", UiLoader).url = GetImageUrl(`wanju_img_jineng_di_${color}`) ?? "";
    panel.child("LockNode", UiObject).visible = skill.state < SkillState.State_Actived;
  }

  protected get description(): string {
    return this.skill.GetSkillCnf()?.desc ?? "";
  }

  /** What the chosen skill waits for. */
  protected SetTaskList(): void {}

  protected button(name: "StarBtn" | "UseBtn"): UiComponent {
    return this.panel.child("BtnList", UiComponent).child(name, UiComponent);
  }

  protected ShowBtn(name: "StarBtn" | "UseBtn", shown: boolean): void {
    const button = this.button(name);
    button.visible = shown;
    button.width = shown ? buttonWidth : 0;
  }

  protected SetBtn(): void {
    const { state } = this.skill;
    const isActive = state >= SkillState.State_Actived;
    const canUse = state === SkillState.State_CanActiv;
    this.ShowBtn("StarBtn", isActive && this.skillType === SkillType.ToySkill);
    this.ShowBtn("UseBtn", !isActive);
    const use = this.button("UseBtn");
    CommonBtn.SetBtn(use, "", CLanguage.GetText("c110"), "", canUse);
    CommonBtn.SetBtnState(use, canUse, true);
  }

  override OnBtnClick(): void {
    this.button("UseBtn").onClick(this, () => {
      if (this.skill.state === SkillState.State_CanActiv)
        CommanderModel.Ins.CcommanderSkillAct(this.skill.id, this.skillType);
    });
  }

  /** The panel lights up in the colour of its skill. */
  protected PlayEffect(): void {
    const skin = skinOf(this.skill);
    for (const [index, [name, step]] of [
      ["UpperNode", 0] as const,
      ["LowerNode", Under] as const,
    ].entries()) {
      const show = () => {
        SpineAnimMgr.SetSkin(this.lights[index], skin);
        SpineAnimMgr.Replay(this.lights[index], step);
      };
      if (this.lights[index] === undefined)
        this.lights[index] = this.CreateSp(
          effectNumbers.skillPanel,
          this.panel.child(name, UiObject).node,
          show,
        );
      else show();
    }
  }

  override OnReleaseUI(): void {
    this.skills.length = 0;
    this.slots.length = 0;
    this.selected = 0;
    this.lastId = 0;
    this.isFollowing = false;
    this.lights = [];
    UIMgr.Instance.CloseWin("ToySkillTipView");
  }
}
