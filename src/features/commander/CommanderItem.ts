import { EventSystem, RedDotEvent } from "../../base";
import { type UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { GetImageUrl, LoopItemBase, SpineAnimMgr, UIMgr } from "../../ui";
import { CommModel } from "../common/CommModel";
import { type CommanderData, newCommanderKey } from "./CommanderData";
import { CommanderModel } from "./CommanderModel";

/** Around the level. Red can't be read within the dark one. */
const [darkRim, brightRim] = ["#45233f", "#ffffff"];

/** On a card, beside the stage. */
const figureScale = 0.74;

/** The card of a commander. */
export class CommanderItem extends LoopItemBase<CommanderData> {
  private data!: CommanderData;
  private figure: number | undefined;
  /** The effect that it shows. */
  private effId = 0;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Choose);
    EventSystem.AddEvent(RedDotEvent.Reddot_Equip_Event, this, this.RefRed);
  }

  override RefreshDataInfo(index: number, data: CommanderData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const { name, effId, size } = data.GetCommCons();
    this.RefBg();
    this.com.child("Quality", UiLoader).url = data.GetQuaUrl();
    this.com.child("Name", UiObject).text = name;
    const level = this.com.child("LevelTxt", UiText);
    const { txt, color } = data.GetLvText();
    level.text = txt;
    level.color = color;
    level.strokeColor = data.isActive ? darkRim : brightRim;
    this.com.child("FightNode", UiObject).visible = data.id === CommanderModel.Ins.battleId;
    this.RefRed();
    this.Show(effId, size);
  }

  private RefBg(): void {
    const { quality } = this.data.GetCommCons();
    const ground = `zhuangban_juesedi_0${this.data.isActive ? quality : 0}`;
    this.com.child("Bg", UiLoader).url = GetImageUrl(ground) ?? "";
  }

  private RefRed(): void {
    this.com.child("RedNode", UiObject).visible = this.data.GetRedNum() > 0;
  }

  private Show(effId: number, size: number): void {
    if (effId === this.effId) return;
    SpineAnimMgr.RemoveSp(this.figure);
    this.effId = effId;
    const holder = this.com.child("FigureNode", UiObject);
    holder.setScale(figureScale * size, figureScale * size);
    this.figure = SpineAnimMgr.PlaySpAnim(effId, holder.node);
  }

  /** The first look at somebody new puts out his badge. */
  private Choose(): void {
    const { id, isNew } = this.data;
    UIMgr.Instance.OpenWin("CommUpStarView", id);
    if (isNew) CommModel.Ins.CSetting(newCommanderKey(id), "true");
  }

  override OnEnable(): void {
    SpineAnimMgr.Replay(this.figure);
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.figure);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.figure);
    this.figure = undefined;
    this.effId = 0;
  }
}
