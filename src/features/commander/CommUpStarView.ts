import { CLanguage, GameEvent, Language } from "../../base";
import { Ease, KitTween, UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import { AttrID } from "../../shared/attributes";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import {
  AddNotify_C,
  CommonBtn,
  CommonBtnBg,
  type LoopList,
  SoundMgr,
  SpineAnimMgr,
  TcBaseView,
} from "../../ui";
import { NextStep } from "../../ui/NextStep";
import { GetUpLvConsumeList, type ItemNumData } from "../common/ItemNumData";
import { ItemNumItem } from "../common/ItemNumItem";
import { AttrItem } from "./AttrItem";
import type { CommanderData } from "./CommanderData";
import { CommanderGiftedItem } from "./CommanderGiftedItem";
import { CommanderModel, type GiftedDefine } from "./CommanderModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The commander's id. */
    CommUpStarView: number;
  }
}

const figureScale = 1.25;
/** Steps of a commander's effect. */
const [Cheer, Cast] = [2, 5];
/** Seconds. */
const beat = 0.1;

/** One commander: what he gives, what he has learned, and his next step. */
export class CommUpStarView extends TcBaseView {
  private id = 0;
  private record!: CommanderData;
  private lastLevel = 0;
  private upX = 0;
  private figure: number | undefined;
  private lights: number | undefined;
  private readonly attack = new AttrItem();
  private skills!: LoopList<GiftedDefine>;
  private costs!: LoopList<ItemNumData>;
  private readonly costData: ItemNumData[] = [];
  private step = new NextStep();

  private part(name: string): UiObject {
    return this._animNode!.child(name, UiObject);
  }

  private button(name: string): UiComponent {
    return this._animNode!.child(name, UiComponent);
  }

  override OnInitData(): void {
    this.Take(this.GetViewData<number>()!);
  }

  private Take(id: number): void {
    this.id = id;
    this.step = new NextStep();
    this.record = CommanderModel.Ins.GetCommData(id)!;
    this.lastLevel = this.record.level;
  }

  override InitCell(): void {
    const body = this._animNode!;
    this.upX = this.part("UpBtn").x;
    this.attack.InitItem(body.child("AttrItem", UiComponent));
    this.skills = this.MakeList(body.child("GiftedList", UiList), CommanderGiftedItem);
    this.skills.SetData([]);
    this.skills.StartCreate(false);
    this.skills.SetBouncebackEffect(false);
    this.costs = this.MakeList(body.child("CostList", UiList), ItemNumItem);
    this.costs.SetData(this.costData);
    this.costs.StartCreate(false);
    this.costs.SetTouchEffect(false);
    this.ShowAll();
  }

  private ShowAll(): void {
    const { name, effId, size } = this.record.GetCommCons();
    this.SetTitleTxt(name);
    const holder = this.part("FigureNode");
    holder.setScale(figureScale * size, figureScale * size);
    SpineAnimMgr.RemoveSp(this.figure);
    this.figure = this.CreateSp(effId, holder.node);
    this.UpdateView();
  }

  override OnBtnClick(): void {
    this.part("BattleBtn").onClick(this, this.Deploy);
    this.part("UpBtn").onClick(this, this.Rise);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Commander, this, this.Changed);
    this.AddEvent(GameEvent.Event_CommanderChange, this, this.SetBattleBtn);
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.Take(this.id);
      this.UpdateView();
    });
  }

  /** Opened again while it is open: another commander. */
  override OnEnable(id?: unknown): void {
    if (id === undefined) return;
    this.Take(id as number);
    this.ShowAll();
  }

  private UpdateView(): void {
    this.SetProgress();
    this.SetSkills();
    this.SetBattleBtn();
    this.SetUpBtn();
    this.SetAttack();
    this.SetCosts();
  }

  private SetAttack(): void {
    const { record } = this;
    this.attack.SetItemData({
      id: AttrID.HeroAtk,
      curAttr: record.GetCurAttrNum(),
      nextAttr: record.IsMaxLevel() ? undefined : record.GetNextAttrNum(),
    });
  }

  private SetProgress(): void {
    const { record } = this;
    const bar = this._animNode!.child("Bar", UiProgressBar);
    const isFull = record.IsMaxLevel() || record.CheckCanUpStar();
    const needed = record.GetUpCons()?.exp || 1;
    this.part("LevelTxt").text = `${record.level}`;
    bar.value = isFull ? 1 : record.exp / needed;
    bar.child("title", UiObject).text = isFull ? "max" : `${record.exp}/${needed}`;
  }

  private SetSkills(): void {
    this.skills.SetData(CommanderModel.Ins.GetGiftedList(this.id));
    this.skills.RefreshVirtualList();
  }

  private SetBattleBtn(): void {
    const { isActive } = this.record;
    const isChosen = this.id === CommanderModel.Ins.battleId;
    const button = this.button("BattleBtn");
    button.visible = isActive;
    // Alone the other button stands in the middle.
    const up = this.part("UpBtn");
    up.x = isActive ? this.upX : (this._animNode!.width - up.width) / 2;
    CommonBtn.SetBtn(button, "", Language.GetStr(isChosen ? "l180" : isActive ? "l183" : "l186"));
    CommonBtn.SetBtnState(button, isActive && !isChosen, true);
  }

  private SetUpBtn(): void {
    const { record } = this;
    const isTop = record.IsMaxLevel();
    const button = this.button("UpBtn");
    this.part("MaxTips").visible = isTop;
    button.visible = !isTop;
    const canAct = record.isActive || record.CanActive();
    this.step.Show(this.caption);
    CommonBtn.SetBtn(button, CommonBtnBg.midG, this.caption, "", canAct && this.canPay);
    CommonBtn.SetBtnState(button, canAct, true);
  }

  private get caption(): string {
    const { record } = this;
    if (!record.isActive) return record.CanActive() ? CLanguage.GetText("c110") : Language.GetStr("l186");
    return record.CheckCanUpStar() ? CLanguage.GetText("c133") : Language.GetStr("l185");
  }

  /** Until he serves, the price is that of his service. */
  private get activationId(): number | undefined {
    return this.record.isActive ? undefined : this.id;
  }

  private get canPay(): boolean {
    const { haveNum, targetNum } = CommanderModel.Ins.GetItemNum(this.record, this.activationId);
    return haveNum >= targetNum;
  }

  private SetCosts(): void {
    GetUpLvConsumeList(CommanderModel.Ins.GetAward(this.record, this.activationId), this.costData);
    this.costs.RefreshVirtualList();
    this.costs.list.visible = !this.record.IsMaxLevel();
  }

  private Deploy(): void {
    if (!this.record.isActive) AddNotify_C(Language.GetStr("l133"));
    else if (this.id !== CommanderModel.Ins.battleId) {
      SpineAnimMgr.playAnimIndex(this.figure, Cheer);
      CommanderModel.Ins.CCommanderBattle(this.id);
    }
  }

  private Rise(): void {
    if (!this.step.Accepts()) return;
    const { isActive } = this.record;
    if (!isActive && !this.record.CanActive()) AddNotify_C(Language.GetStr("l133"));
    else if (!this.canPay) AddNotify_C(Language.GetStr("l96"));
    else if (isActive) CommanderModel.Ins.CCommanderUpLv(this.id);
    else CommanderModel.Ins.CCommanderActive(this.id);
  }

  /** The server tells of a commander, maybe of this one. */
  private Changed(): void {
    const record = CommanderModel.Ins.GetCommData(this.id);
    if (!record) return;
    this.record = record;
    this.UpdateView();
    if (record.level > this.lastLevel) {
      SpineAnimMgr.playAnimIndex(this.figure, Cast);
      SoundMgr.PlaySound(soundNumbers.heroChanged);
      this.PlayLights();
      this.Pulse("AttrItem");
      this.lastLevel = record.level;
    }
    this.Pulse("LevelNode");
    this.Pulse("Bar", beat);
  }

  private PlayLights(): void {
    if (this.lights === undefined)
      this.lights = this.CreateSp(effectNumbers.heroRises, this.part("EffectNode").node);
    else SpineAnimMgr.Replay(this.lights);
  }

  private Pulse(name: string, delay = 0): void {
    const part = this.part(name);
    KitTween.kill(part);
    KitTween.to2(1, 1, 1.2, 1.2, beat)
      .setDelay(delay)
      .setEase(Ease.quadIn)
      .setRepeat(1, true)
      .setTarget(part, ["scaleX", "scaleY"]);
  }

  override OnReleaseUI(): void {
    this.costData.length = 0;
    this.figure = undefined;
    this.lights = undefined;
  }
}
