import { CFG } from "../../base";
import { Ease, KitTween, UiComponent, UiObject, UiText } from "../../engine";
import { Branch, talentNode } from "../../shared/talents";
import { format } from "../../shared/text";
import { CellNode, CommonBtn } from "../../ui";
import { CheckConsume, NumTOKMA } from "../common/MoneyHelp";
import { GetAttrShowStr } from "../goods/attributes";
import { PlayerModel } from "../player/PlayerModel";
import { GetPriceIcon } from "../shop/price";
import type { ClickedNode } from "./TalentListItem";
import { TalentModel } from "./TalentModel";

/** Between its texts, and below the last one. */
const gap = 10;
const foot = 50;
const iconScale = [0.45, 0.45] as const;
/** Seconds. */
const [grows, shrinks] = [0.1, 0.05];

/** Tells of a node, and lights it. */
export class TalentBubble extends CellNode {
  private node: ClickedNode | null = null;
  /** It has grown, and can be tapped. */
  isShown = false;
  private tween: KitTween | null = null;

  override InitCell(root: UiComponent, view: UiComponent): void {
    super.InitCell(root, view);
    root.child("ActBtn", UiObject).onClick(this, () => {
      if (this.node) TalentModel.Ins.ActiveTalent(this.node.data.realIndex, this.node.branch);
    });
    this.HideNow();
  }

  private text(name: string): UiText {
    return this._cellRoot.child(name, UiText);
  }

  Fill(node: ClickedNode): void {
    this.node = node;
    const { data, branch } = node;
    const { name = "", desc = "", effect = 0, attr = [], consume } = talentNode(data.config!, branch);
    const [first] = attr;
    const value = first && GetAttrShowStr(first[1], CFG.fightAttrConfig[first[0]].showType);
    this.text("TitleTxt").text = name;
    const skill = this.text("SkillTxt");
    skill.text = format(CFG.skillCnf[effect]?.desc ?? "", value ?? "{0}");
    const note = this.text("DescTxt");
    note.text = desc;
    note.y = skill.y + skill.height + gap;
    const button = this._cellRoot.child("ActBtn", UiComponent);
    button.visible = this.CanLight(node);
    button.y = note.y + note.height + gap;
    this._cellRoot.height = (button.visible ? button.y + button.height : note.y + note.height) + foot;
    if (!consume) return;
    CommonBtn.SetBtn(button, "", NumTOKMA(consume.count), GetPriceIcon(consume), false, undefined, iconScale);
    button.child("Txt", UiText).color = CheckConsume(consume) ? "#FFFFFF" : "#FF0000";
  }

  /** What it costs is the server's to judge. */
  private CanLight({ data, branch }: ClickedNode): boolean {
    return (
      TalentModel.Ins.IsNext(data, branch) &&
      data.config!.level <= (PlayerModel.Ins.GetPlayerLevel() ?? 0) &&
      (branch === Branch.Normal || TalentModel.Ins.curIndex >= data.realIndex)
    );
  }

  get height(): number {
    return this._cellRoot.height;
  }

  /** Its lower edge stands on the node. */
  Show(x: number, y: number): void {
    if (this.isShown || !this.node) return;
    this._cellRoot.setXY(x, y);
    this._cellRoot.visible = true;
    this.Scale(1, grows, () => {
      this._cellRoot.touchable = true;
      this.isShown = true;
    });
  }

  HideSlowly(): void {
    if (!this.isShown) return;
    this.Forget();
    this.Scale(0, shrinks, () => {
      this._cellRoot.visible = false;
    });
  }

  HideNow(): void {
    this.Forget();
    this.tween?.kill();
    this._cellRoot.setScale(0, 0);
    this._cellRoot.visible = false;
  }

  private Forget(): void {
    this.node = null;
    this.isShown = false;
    this._cellRoot.touchable = false;
  }

  private Scale(to: number, seconds: number, done: () => void): void {
    this.tween?.kill();
    const from = this._cellRoot.scaleX;
    this.tween = KitTween.to2(from, from, to, to, seconds)
      .setEase(Ease.linear)
      .setTarget(this._cellRoot, ["scaleX", "scaleY"])
      .onComplete(null, done);
  }

  override OnReleaseUI(): void {
    this.tween?.kill();
    this.tween = null;
    this.node = null;
    this.isShown = false;
  }
}
