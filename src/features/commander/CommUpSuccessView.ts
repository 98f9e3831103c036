import { CFG, Language } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { AttrID } from "../../shared/attributes";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import {
  CelebrationView,
  CommonBtn,
  GetImageUrl,
  GetSkillIconImage,
  SoundMgr,
  SpineAnimMgr,
  UIMgr,
} from "../../ui";
import type { CommanderData } from "./CommanderData";
import { CommUpKind } from "./CommanderModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    CommUpSuccessView: readonly [CommanderData, CommUpKind];
  }
}

const figureScale = 1.7;
/** Step of the lights that stands in front. */
const Front = 2;

const news: Readonly<Record<CommUpKind, { image: string; title: string }>> = {
  [CommUpKind.active]: { image: "shengxin_img_font02", title: "欢迎加入" },
  [CommUpKind.upStar]: { image: "shengxin_img_font03", title: "突破成功" },
};

/** A commander has joined, or has broken through. */
export class CommUpSuccessView extends CelebrationView {
  protected override _playOpenAnim = true;
  private record!: CommanderData;
  private kind = CommUpKind.active;

  override OnInitData(): void {
    [this.record, this.kind] = this.GetViewData<readonly [CommanderData, CommUpKind]>()!;
  }

  private part(name: string): UiObject {
    return this._node!.child(name, UiObject);
  }

  override InitCell(): void {
    const { image, title } = news[this.kind];
    const { name } = this.record.GetCommCons();
    this._node!.child("HeadImg", UiLoader).url = GetImageUrl(image) ?? "";
    this.part("TitleTxt").text = title;
    this.part("NameTxt").text = name;
    this.SetLevels();
    this.part("AtkTxt").text = `${CFG.fightAttrConfig[AttrID.HeroAtk].name}+${this.gain}`;
    this.SetSkill();
    this.SetEffects();
    SoundMgr.PlaySound(soundNumbers.levelUp);
    const close = this._viewIns.child("CloseBtn", UiComponent);
    CommonBtn.SetBtn(close, "", Language.GetStr("l189"));
  }

  /** How far he can rise now, and how far he could before. */
  private SetLevels(): void {
    const { record } = this;
    const isBreakthrough = this.kind === CommUpKind.upStar;
    const before = record.level - 1;
    const opened = (isBreakthrough ? record.GetLastUpCons() : record.GetUpCons())?.upMaxLevel ?? 0;
    this.part("OldLevelTxt").text = isBreakthrough ? `Lv.${before}` : "";
    this.part("Arrow").visible = isBreakthrough;
    this.part("LevelTxt").text = `Lv.${isBreakthrough ? before + opened : opened}`;
  }

  private get gain(): number {
    const now = this.record.GetUpCons()?.atkUp ?? 0;
    return this.kind === CommUpKind.active ? now : now - (this.record.GetLastUpCons()?.atkUp ?? 0);
  }

  /** What he has learned by it. */
  private SetSkill(): void {
    const { level } = this.record;
    const [, skill = 0] = this.record.GetCommCons().naturalSkill.find(([needed]) => needed === level) ?? [];
    const row = this.kind === CommUpKind.upStar ? CFG.skillCnf[skill] : undefined;
    const block = this._node!.child("SkillNode", UiComponent);
    block.visible = row !== undefined;
    if (!row) {
      this.part("Bg").height -= block.height;
      return;
    }
    block.child("Icon", UiLoader).url = GetSkillIconImage(row.icon);
    block.child("Quality", UiLoader).url = GetImageUrl(`common_img_jinengQua_${row.color}`) ?? "";
    block.child("DescTxt", UiObject).text = row.desc;
  }

  private SetEffects(): void {
    const { effId, size } = this.record.GetCommCons();
    const holder = this.part("FigureNode");
    holder.setScale(figureScale * size, figureScale * size);
    this.CreateSp(effId, holder.node);
    this.CreateSp(effectNumbers.commanderGlory, this.part("BackNode").node);
    const front = this.CreateSp(effectNumbers.commanderGlory, this.part("FrontNode").node, () =>
      SpineAnimMgr.playAnimIndex(front, Front),
    );
  }

  /** Back to him. */
  override CloseWin(): void {
    UIMgr.Instance.OpenWin("CommUpStarView", this.record.id);
    super.CloseWin();
  }
}
