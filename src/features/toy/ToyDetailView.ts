import { CFG, CLanguage, GameEvent, glog } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import type { AttrID } from "../../shared/attributes";
import { IconName } from "../../shared/icons";
import { QualityColor } from "../../shared/quality";
import { soundNumbers } from "../../shared/soundNumbers";
import { SkillType } from "../../shared/tables/commanderSkills";
import { format } from "../../shared/text";
import { CommonBtn, GetImageUrl, LoopItemBase, type LoopList, SoundMgr, TcBaseView, UIMgr } from "../../ui";
import { TextHelp } from "../../ui/effects/TextHelp";
import { NextStep } from "../../ui/NextStep";
import { CommanderModel } from "../commander/CommanderModel";
import { CardEffect, CommonItem } from "../common/CommonItem";
import { CardState } from "../common/CommonItemData";
import { CommonSkillItem } from "../common/CommonSkillItem";
import { type CommonSkillItemData, SkillState } from "../common/CommonSkillItemData";
import { ItemIcon } from "../common/ItemIcon";
import { NumTOKMA } from "../common/MoneyHelp";
import { GetAttrShowStr } from "../goods/attributes";
import { GetItemData } from "../goods/awards";
import { ToyCommItem } from "./ToyCommItem";
import type { ToyItemData } from "./ToyItemData";
import { ToyModel } from "./ToyModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** With a skill, that one shows of those that want the toy. */
    ToyDetailView: readonly [toy: number, skill: CommonSkillItemData | undefined];
  }
}

const gain = "#00BC1F";
const missing = "#ff4d5a";
const lacking = "#745B3A";

/** An attribute of the toy, or the promise of one. */
interface ToyPropertyContent {
  name: string;
  addTxt: string;
}

class PropertyContentLoop extends LoopItemBase<ToyPropertyContent> {
  override RefreshDataInfo(index: number, { name, addTxt }: ToyPropertyContent): void {
    super.RefreshDataInfo(index, { name, addTxt });
    this.com.child("NameTxt", UiObject).text = name;
    this.com.child("AddTxt", UiObject).text = addTxt;
  }
}

const show = ([id, value]: readonly [AttrID, number]) => {
  const { name, showType } = CFG.fightAttrConfig[id];
  return { name, value: `+${GetAttrShowStr(value, showType)}` };
};

/** A line for each, in the colour of gains. */
const gains = (attributes: readonly (readonly [AttrID, number])[]) =>
  TextHelp.GetRichTextStr(
    attributes.map((attribute) => ` ${show(attribute).name}${show(attribute).value}`).join("\n"),
    gain,
  );

/** One toy: what it brings, what its next step takes, and the skill of its set. */
export class ToyDetailView extends TcBaseView {
  private id = 0;
  /** Place of the shown skill among those that want the toy. */
  private skillIndex = 0;
  private readonly lines: ToyPropertyContent[] = [];
  private readonly set: ToyItemData[] = [];
  private readonly card = new CommonItem<ToyItemData>();
  private readonly skillCard = new CommonSkillItem();
  private readonly costIcon = ItemIcon.Create();
  private step = new NextStep();
  private lineLoop!: LoopList<ToyPropertyContent>;
  private setLoop!: LoopList<ToyItemData>;

  private part(name: string): UiObject {
    return this._animNode!.child(name, UiObject);
  }

  private write(field: string, text: string): void {
    this.part(field).text = text;
  }

  override OnInitData(): void {
    const [id, skill] = this.GetViewData<readonly [number, CommonSkillItemData | undefined]>()!;
    this.Take(id, skill?.id);
  }

  private get toy(): ToyItemData {
    return ToyModel.Ins.idToyDic.get(this.id)!;
  }

  private Take(id: number, skill: number | undefined): void {
    this.id = id;
    this.step = new NextStep();
    this.skillIndex = Math.max(0, this.toy.relatedSkills.indexOf(skill ?? 0));
  }

  override InitCell(): void {
    const body = this._animNode!;
    this.SetTitleTxt(CLanguage.GetText("c313"));
    this.card.Init(body.child("Toy", UiComponent));
    this.skillCard.Init(body.child("SkillCard", UiComponent));
    this.costIcon.InitItem(body.child("CostIcon", UiComponent));
    this.lineLoop = this.MakeList(body.child("AttrList", UiList), PropertyContentLoop);
    this.lineLoop.SetData(this.lines);
    this.lineLoop.StartCreate(false);
    this.setLoop = this.MakeList(body.child("SetList", UiList), ToyCommItem);
    this.setLoop.SetData(this.set);
    this.setLoop.SetItemClick((index) => this.ShowOther(this.set[index]));
    this.setLoop.StartCreate(false);
    this.UpdateView();
  }

  override OnBtnClick(): void {
    const click = (name: string, act: () => void) => this.part(name).onClick(this, act);
    click("ActBtn", this.Act);
    click("ShowSkillBtn", this.ShowSkill);
    click("LeftBtn", () => this.Step(-1));
    click("RightBtn", () => this.Step(1));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ToyInfo_Update, this, () => {
      SoundMgr.PlaySound(soundNumbers.heroChanged);
      this.card.PlayEffect(this.toy.level <= 1 ? CardEffect.Activate : CardEffect.Upgrade);
      this.UpdateView();
    });
    this.AddEvent(GameEvent.Event_ToyFrags_Update, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Player_Init, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_ToySkill_UpStar, this, this.SetSkill);
  }

  private get levels() {
    return ToyModel.Ins.toyUpConsDic[this.toy.id] ?? {};
  }

  private UpdateView(): void {
    this.card.RefreshDataInfo(0, this.toy);
    this.card.SetOtherVisible(false);
    this.write("NameTxt", this.toy.config.name);
    this.SetLines();
    this.SetNext();
    this.SetCost();
    this.SetSkill();
  }

  private SetLines(): void {
    const present = this.levels[this.toy.level]?.levelUpAttr ?? [];
    const promise = (place: number): ToyPropertyContent => ({
      name: TextHelp.GetRichTextStr(CLanguage.GetText("c279"), missing),
      addTxt: TextHelp.GetRichTextStr(format(CLanguage.GetText("c280"), this.levelsTo(place)), missing),
    });
    this.lines.length = 0;
    for (let place = 0; place < ToyModel.Ins.GetAttrCount(this.toy.id); place++) {
      const attribute = present[place];
      if (!attribute) this.lines.push(promise(place));
      else {
        const { name, value } = show(attribute);
        this.lines.push({ name, addTxt: value });
      }
    }
    this.lineLoop.RefreshVirtualList();
  }

  /** Levels until the toy has that many attributes and one more. */
  private levelsTo(place: number): number {
    const level = Object.keys(this.levels).find((key) => this.levels[Number(key)].levelUpAttr.length > place);
    return Number(level) - this.toy.level;
  }

  private get isLocked(): boolean {
    return this.toy.state === CardState.State_Lock;
  }

  private SetNext(): void {
    const { toy, levels } = this;
    const isMax = toy.IsMax();
    this.part("NextTxt").visible = !isMax;
    this.part("MaxTips").visible = isMax;
    if (isMax) return;
    const next = levels[toy.level + 1].levelUpAttr;
    const text = this.isLocked
      ? format(CLanguage.GetText("c314"), gains(next))
      : format(
          CLanguage.GetText("c315"),
          toy.level + 1,
          gains(ToyModel.Ins.GetAttrOff(next, levels[toy.level].levelUpAttr)),
        );
    this.write("NextTxt", text);
  }

  /** Fragments, and the button that takes them. At the top only those that are left over. */
  private SetCost(): void {
    const { toy, isLocked } = this;
    const isMax = toy.IsMax();
    const cost = toy.GetCurConsumeCount();
    const isEnough = toy.count >= cost;
    for (const name of ["CostIcon", "CostTxt", "ActBtn"]) this.part(name).visible = !isMax;
    this.part("SpareNode").visible = isMax;
    this._animNode!.child("SpareNode", UiComponent).child("SpareTxt", UiObject).text = NumTOKMA(toy.count);
    if (isMax) return;
    const icon = GetItemData(toy.config.actConsume);
    icon.count = 0;
    this.costIcon.SetItemData(icon);
    this.write("CostTxt", `${TextHelp.GetRichTextStr(`${toy.count}`, isEnough ? gain : lacking)}/${cost}`);
    const button = this._animNode!.child("ActBtn", UiComponent);
    const caption = isLocked ? (isEnough ? "c110" : "c320") : "c40";
    this.step.Show(caption);
    CommonBtn.SetBtn(button, "", CLanguage.GetText(caption), "", isEnough);
    CommonBtn.SetBtnState(button, isEnough, true);
  }

  // The skill of its set

  private get skill(): CommonSkillItemData | undefined {
    return CommanderModel.Ins.GetSkillData(SkillType.ToySkill, this.toy.relatedSkills[this.skillIndex]);
  }

  private SetSkill(): void {
    const { skill } = this;
    for (const name of ["LeftBtn", "RightBtn"]) this.part(name).visible = this.toy.relatedSkills.length > 1;
    if (!skill) {
      glog.Error("玩具没有关联技能", this.toy.id);
      return;
    }
    const { color = 0, name = "" } = skill.GetSkillCnf() ?? {};
    this.skillCard.RefreshDataInfo(0, skill);
    this.skillCard.SetOtherNodeVisible(false);
    this._animNode!.child("SkillBg", UiLoader).url =
      GetImageUrl(format(IconName.wanju_img_tc_banner, color)) ?? "";
    const title = this._animNode!.child("SkillName", UiText);
    title.text = name;
    title.color = QualityColor[color];
    TextHelp.SetRichText(
      this._animNode!.child("SkillDesc", UiText),
      skill.GetToySkillCnfWithStar()?.desc ?? "",
      5,
    );
    const next = ToyModel.Ins.toySkillStarConsDic[skill.id]?.[skill.stars + 1];
    this.write(
      "StarTxt",
      next ? format(CLanguage.GetText("c282"), next.actLevel) : CLanguage.GetText("c281"),
    );
    CommanderModel.Ins.GetToyTaskDatas(skill, this.set);
    this.setLoop.RefreshVirtualList();
  }

  private Step(by: number): void {
    const count = this.toy.relatedSkills.length;
    this.skillIndex = (this.skillIndex + by + count) % count;
    this.SetSkill();
  }

  private Act(): void {
    if (!this.step.Accepts()) return;
    if (this.isLocked && this.toy.GetRedNums() === 0) {
      UIMgr.Instance.OpenWin("ToyTabView", 2);
      this.CloseWin();
    } else ToyModel.Ins.ToyAction(this.toy.id);
  }

  private ShowSkill(): void {
    const { skill } = this;
    if (!skill) return;
    if (skill.state === SkillState.State_CanActiv || skill.CanUpStar())
      UIMgr.Instance.OpenWin("ToyTabView", [0, skill.id]);
    else UIMgr.Instance.OpenWin("ToySkillDetailView", skill.id);
    this.CloseWin();
  }

  /** Another toy of the set, with the same skill. */
  private ShowOther(toy: ToyItemData): void {
    this.Take(toy.id, this.skill?.id);
    this.UpdateView();
  }

  override OnReleaseUI(): void {
    this.card.dispose();
    this.skillCard.dispose();
    this.costIcon.Dispose();
    this.lines.length = 0;
    this.set.length = 0;
  }
}
