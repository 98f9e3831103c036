import { CFG, CLanguage, EventSystem, GameEvent } from "../../base";
import { UiComponent, UiList, UiObject, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { QualityColor } from "../../shared/quality";
import { SkillType } from "../../shared/tables/commanderSkills";
import { AddNotify_C, CommonBtn, LoopItemBase, type LoopList, SpineAnimMgr, TcBaseView } from "../../ui";
import { CommanderModel } from "../commander/CommanderModel";
import { CommonItem } from "../common/CommonItem";
import { CommonSkillItem } from "../common/CommonSkillItem";
import { type CommonSkillItemData, SkillState } from "../common/CommonSkillItemData";
import type { ToyItemData } from "./ToyItemData";
import { ToyModel } from "./ToyModel";
import { UpContentData } from "./UpContentData";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The skill's id. */
    ToySkillDetailView: number;
  }
}

const lacking = "#FF3333";
/** Step of the light that plays all the time. */
const Idle = 2;

/** A star of the skill, and what it waits for. */
class ToySkillUpContent extends LoopItemBase<UpContentData> {
  private data!: UpContentData;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.child("GetBtn", UiObject).onClick(this, this.Rise);
  }

  override RefreshDataInfo(index: number, data: UpContentData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const { actLevel, starUpSkillId = 0 } = data.GetUpCon() ?? {};
    this.com.child("StarTxt", UiObject).text = `${data.star}`;
    this.com.child("DescTxt", UiObject).text = CFG.skillCnf[starUpSkillId]?.desc ?? "";
    this.com.child("CondTxt", UiObject).text = data.GetLine(actLevel === 1, lacking);
    const isDone = data.IsAct();
    const canRise = data.CanUpStar();
    const button = this.com.child("GetBtn", UiComponent);
    button.visible = !isDone;
    this.com.child("Done", UiObject).visible = isDone;
    CommonBtn.SetBtn(button, "", CLanguage.GetText(data.star === 1 ? "c110" : "c36"), "", canRise);
    CommonBtn.SetBtnState(button, canRise, true);
  }

  private Rise(): void {
    const { data } = this;
    const { skill } = data;
    if (!data.CanAct()) return;
    if (skill.stars + 1 !== data.star) AddNotify_C(CLanguage.GetText("c270"));
    else if (skill.state >= SkillState.State_Actived) {
      ToyModel.Ins.CToySkillUpStar(data.skillId);
      EventSystem.DispatchEvent(GameEvent.Event_ToySkill_PlayEff);
    } else CommanderModel.Ins.CcommanderSkillAct(data.skillId, SkillType.ToySkill);
  }
}

/** A skill of the toys with its set and all its stars. */
export class ToySkillDetailView extends TcBaseView {
  private id = 0;
  private readonly card = new CommonSkillItem();
  private readonly set: ToyItemData[] = [];
  private setLoop!: LoopList<ToyItemData>;
  private starLoop!: LoopList<UpContentData>;
  private light: number | undefined;

  private part(name: string): UiObject {
    return this._animNode!.child(name, UiObject);
  }

  override OnInitData(): void {
    this.id = this.GetViewData<number>()!;
  }

  private get skill(): CommonSkillItemData {
    return CommanderModel.Ins.GetSkillData(SkillType.ToySkill, this.id)!;
  }

  override InitCell(): void {
    const body = this._animNode!;
    this.card.Init(body.child("SkillCard", UiComponent));
    this.setLoop = this.MakeList<ToyItemData>(body.child("SetList", UiList), CommonItem);
    this.setLoop.SetData(this.set);
    this.setLoop.StartCreate(false);
    this.starLoop = this.MakeList(body.child("StarRows", UiList), ToySkillUpContent);
    this.starLoop.SetData([]);
    this.starLoop.StartCreate();
    const idle = this.CreateSp(effectNumbers.toySkillStar, this.part("IdleNode").node, () =>
      SpineAnimMgr.playAnimIndex(idle, Idle),
    );
    this.part("EffectNode").visible = false;
    this.light = this.CreateSp(effectNumbers.toySkillStar, this.part("EffectNode").node);
    this.ShowSkill();
  }

  override OnBtnClick(): void {
    this.part("LeftBtn").onClick(this, () => this.Step(-1));
    this.part("RightBtn").onClick(this, () => this.Step(1));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_CommanderAngrySkill, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_ToySkill_UpStar, this, this.UpdateView);
    this.Follow(GameEvent.Event_Player_Init, this.UpdateView);
    this.AddEvent(GameEvent.Event_ToySkill_PlayEff, this, () => {
      this.part("EffectNode").visible = true;
      SpineAnimMgr.Replay(this.light);
    });
  }

  private ShowSkill(): void {
    const { name = "", color = 0 } = this.skill.GetSkillCnf() ?? {};
    const title = this._animNode!.child("NameTxt", UiText);
    title.text = name;
    title.color = QualityColor[color];
    this.UpdateView();
  }

  private UpdateView(): void {
    const { skill } = this;
    this.card.RefreshDataInfo(0, skill);
    this.card.RefreshRedNode(false);
    CommanderModel.Ins.GetToyTaskDatas(skill, this.set);
    this.setLoop.RefreshVirtualList();
    for (const card of this.setLoop.GetItemList()) (card as CommonItem<ToyItemData>).SetOtherVisible(false);
    const stars = Object.keys(ToyModel.Ins.toySkillStarConsDic[skill.id] ?? {}).map(
      (star) => new UpContentData(skill.id, Number(star)),
    );
    const rank = (star: UpContentData) => (star.CanUpStar() ? 0 : star.IsAct() ? 2 : 1);
    this.starLoop.SetData(stars.sort((one, other) => rank(one) - rank(other)));
    this.starLoop.RefreshVirtualList();
  }

  private Step(by: number): void {
    const skills = ToyModel.Ins.GetSkillValueByType(SkillType.ToySkill);
    this.id = skills[(skills.indexOf(this.skill) + by + skills.length) % skills.length].id;
    this.ShowSkill();
  }

  override OnReleaseUI(): void {
    this.card.dispose();
    this.set.length = 0;
    this.light = undefined;
  }
}
