import { CLanguage, GameEvent, Language } from "../../base";
import { UiList, UiObject } from "../../engine";
import { SkillType } from "../../shared/tables/commanderSkills";
import { AddNotify_C, CommonBtn, type LoopList, UIMgr } from "../../ui";
import { CommanderModel } from "../commander/CommanderModel";
import { ToySkillBaseView } from "../commander/loadout/ToySkillBaseView";
import { SkillState } from "../common/CommonSkillItemData";
import { ToyCommItem } from "./ToyCommItem";
import type { ToyItemData } from "./ToyItemData";
import { ToyModel } from "./ToyModel";
import { UpContentData } from "./UpContentData";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The skill to look at. */
    ToySkillToyView: number | undefined;
  }
}

const lacking = "#ff4d5a";

/** The toys' skills. Each hangs on a set of toys, and gains stars with them. */
export class ToySkillToyView extends ToySkillBaseView {
  protected readonly skillType = SkillType.ToySkill;
  private readonly set: ToyItemData[] = [];
  private setLoop: LoopList<ToyItemData> | null = null;

  override InitCell(): void {
    super.InitCell();
    this.setLoop = this.MakeList(this.panel.child("SetList", UiList), ToyCommItem);
    this.setLoop.SetData(this.set);
    this.setLoop.SetItemClick((index) =>
      UIMgr.Instance.OpenWin("ToyDetailView", [this.set[index].id, this.skill]),
    );
    this.setLoop.StartCreate(false);
    this.SetTaskList();
  }

  override OnBtnClick(): void {
    super.OnBtnClick();
    this.button("StarBtn").onClick(this, this.UpStar);
  }

  override OnEvent(): void {
    super.OnEvent();
    this.Follow(GameEvent.Event_ToySkill_UpStar, this.Changed);
    this.Follow(GameEvent.Event_ToyInfo_Update, this.RefAll);
  }

  /** Some are there without any toy. */
  private get hasSet(): boolean {
    return !this.skill.GetCurCnf()?.defaultUse;
  }

  private get next(): UpContentData {
    return new UpContentData(this.skill.id, this.skill.stars + 1);
  }

  protected override get description(): string {
    return this.skill.GetToySkillCnfWithStar()?.desc ?? "";
  }

  protected override SetTaskList(): void {
    const { panel, skill, hasSet, next } = this;
    const line = panel.child("StarTxt", UiObject);
    panel.child("SetList", UiObject).visible = hasSet;
    const free = panel.child("FreeTxt", UiObject);
    free.visible = !hasSet;
    free.text = Language.GetStr("l249");
    line.visible = hasSet && !next.IsMax();
    if (line.visible) line.text = next.GetLine(skill.stars === 0, lacking);
    CommanderModel.Ins.GetToyTaskDatas(skill, this.set);
    this.setLoop?.RefreshVirtualList();
  }

  protected override SetBtn(): void {
    super.SetBtn();
    const { skill } = this;
    const isActive = skill.state >= SkillState.State_Actived;
    this.ShowBtn("StarBtn", isActive && this.hasSet);
    const isMax = this.next.IsMax();
    const canRise = skill.CanUpStar();
    CommonBtn.SetBtn(this.button("StarBtn"), "", CLanguage.GetText(isMax ? "c136" : "c36"), "", canRise);
    CommonBtn.SetBtnState(this.button("StarBtn"), canRise, true);
  }

  private UpStar(): void {
    if (this.skill.CanUpStar()) ToyModel.Ins.CToySkillUpStar(this.skill.id);
    else if (!this.next.IsMax()) AddNotify_C(CLanguage.GetText("c137"));
  }

  override OnEnable(skill?: unknown): void {
    this.RefAll();
    if (skill) this.SelectSkill(skill as number, 0);
  }

  override OnHide(): void {
    UIMgr.Instance.CloseWin("ToySkillTipView");
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    this.set.length = 0;
    this.setLoop = null;
  }
}
