import { CLanguage, GameEvent } from "../../../base";
import { stage, UiComponent, UiList, UiLoader, type UiObject, UiPackage, UiText } from "../../../engine";
import { ItemIconLoop } from "../../../features/common/ItemIconLoop";
import { EquipModel, type EquipSkillItemData } from "../../../features/equipment/EquipModel";
import { GetItemInfoToItemDatas } from "../../../features/goods/awards";
import { ItemClickType } from "../../../features/goods/ItemIconData";
import { IconName } from "../../../shared/icons";
import { format } from "../../../shared/text";
import { Adaptive, GetImageUrl, TcBaseView } from "../../../ui";
import { PasuingBubbleBlackboard } from "./PasuingBubbleBlackboard";

/** More than a piece's bubble has room for are left out. */
const mostLines = 5;
const gap = 3;
/** Of the bubble to the edge of the screen. */
const margin = 10;

/** Under the pause window: what the player wears. A tap on a piece tells what it can do. */
export class GamingPausingView extends TcBaseView {
  private readonly pieces = EquipModel.Ins.GetUsingEquip();
  private panel!: UiComponent;
  private bubbleView!: UiComponent;
  private lines: UiComponent[] = [];

  override OnInitUI(): void {
    super.OnInitUI();
    this.SetTitleTxt(CLanguage.GetText("c30"));
    this.SetCloseBtnVisible(false);
    this.panel = this._viewIns.child("BatchingAnim", UiComponent);
    this.bubbleView = this._viewIns.child("BubbleView", UiComponent);
    this.bubbleView.visible = false;
    this.bubbleView.onClick(this, this.hideBubble);
    const contents = this.bubble.child("ContentsContainer", UiComponent);
    this.lines = Array.from({ length: mostLines }, () => {
      const line = UiPackage.create("GamingPausingView", "BubbleContent") as UiComponent;
      contents.addChild(line);
      return line;
    });
  }

  override InitCell(): void {
    const list = this.MakeList(this.panel.child("List", UiList), ItemIconLoop);
    list.SetData(GetItemInfoToItemDatas(this.pieces, ItemClickType.NoInfo));
    list.SetItemClick((index, icon) => this.OnListItemClick(index, icon));
    list.StartCreate(false);
    this.panel.child("empty", UiText).visible = this.pieces.length === 0;
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_FairyBubble_Mouseable, this, this.MouseAble);
  }

  private MouseAble(able: boolean): void {
    this._viewIns.touchable = able;
  }

  private get bubble(): UiComponent {
    return this.bubbleView.child("BubbleTip", UiComponent);
  }

  private OnListItemClick(index: number, icon: UiObject): void {
    const unlocked = EquipModel.Ins.GetEquipSkillInfo(this.pieces[index]).filter(({ isUnlock }) => isUnlock);
    if (this.bubbleView.visible || unlocked.length === 0) {
      this.hideBubble();
      return;
    }
    this.bubbleView.visible = true;
    PasuingBubbleBlackboard.ShowFairyBubble();
    this.showLines(unlocked);
    this.point(icon);
  }

  private hideBubble(): void {
    this.bubbleView.visible = false;
    PasuingBubbleBlackboard.CloseBubble();
  }

  private showLines(skills: EquipSkillItemData[]): void {
    let width = 0;
    let height = 0;
    for (const [index, line] of this.lines.entries()) {
      const skill = skills[index];
      line.visible = skill !== undefined;
      if (!skill) continue;
      const text = line.child("Txt", UiText);
      text.text = skill.desTxt;
      line.child("Icon", UiLoader).url = GetImageUrl(format(IconName.equip_skillUnlock, skill.quality)) ?? "";
      line.y = height;
      height += text.height + gap;
      width = Math.max(width, text.x + text.width);
    }
    this.bubble.child("ContentsContainer", UiComponent).setSize(width, height);
  }

  /** Stands over the icon, and within the screen. */
  private point(icon: UiObject): void {
    const { bubble } = this;
    const contents = bubble.child("ContentsContainer", UiComponent);
    const ground = bubble.child("BubbleMain", UiLoader);
    ground.setSize(contents.width + 40, contents.height + 40);
    const off = Adaptive.GetLowRatioOff();
    const { x, y } = icon.localToGlobal(icon.width / 2, 0);
    const half = ground.width / 2 + margin;
    const middle = Math.min(Math.max(x, half - off), stage.designWidth + off - half);
    bubble.setXY(middle + off, y);
    contents.setXY(-contents.width / 2, -contents.height - 24);
  }
}
