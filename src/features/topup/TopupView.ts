import { CLanguage, GameEvent } from "../../base";
import { type Node2D, UiButton, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { effectNumbers } from "../../shared/effectNumbers";
import type { TopupRow } from "../../shared/tables/topup";
import type { TabGroup } from "../../shared/tables/widgets";
import { format } from "../../shared/text";
import {
  CommonBtn,
  CommonBtnBg,
  GetImageUrl,
  GetTabList,
  LoopItemBase,
  type LoopList,
  TcBaseView,
  UITabCustom,
} from "../../ui";
import { type Award, AwardItem } from "../common/LadderItem";
import { GetPriceTxt } from "../common/MoneyHelp";
import { AllGears, type TopupModel } from "./TopupModel";

interface Day {
  row: TopupRow;
  state: AwardState;
  claim?: () => void;
}

/** A day of a gear: one that waits glows, and is claimed by a tap too. */
class TopupDayItem extends LoopItemBase<Day> {
  private awards!: LoopList<Award>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), AwardItem);
  }

  override RefreshDataInfo(index: number, day: Day): void {
    super.RefreshDataInfo(index, day);
    const { row, state, claim } = day;
    this.com.child("Txt", UiObject).text = format(CLanguage.GetText("c115"), row.day);
    this.com.child("DoneBg", UiObject).visible = state === AwardState.Claimed;
    this.Shine(claim !== undefined);
    this.awards.SetData(row.awards.map((award) => ({ award, awards: row.awards, state, claim })));
    this.awards.RefreshVirtualList();
  }

  /** Only the day that waits shines. */
  private Shine(isWaiting: boolean): void {
    const holder = this.com.child("EffectNode", UiObject);
    holder.visible = isWaiting;
    if (isWaiting && !this.CheckIsCreateSp(this.com.insId))
      this.CreateSp(this.com.insId, effectNumbers.topupGear, holder.node);
  }
}

/** What a gear is about, for its poster. */
export interface Subject {
  name: string;
  about: string;
  /** Address of its picture. */
  picture: string | undefined;
}

/** The gears of a first recharge behind tabs: what each brings on its days, and its price. */
export abstract class TopupView extends TcBaseView {
  protected abstract readonly model: TopupModel;
  protected abstract readonly tabGroup: TabGroup;
  /** The posters' ground, by the number of the gear. */
  protected abstract readonly ground: string;
  /** From 0. */
  protected gearIndex = 0;
  private tabs!: UITabCustom;
  private days!: LoopList<Day>;

  /** With which the window opens, of those that have a day to claim. */
  protected abstract FirstOf(waiting: readonly number[]): number | undefined;
  protected abstract SubjectOf(gear: number): Subject;
  /** Shows what moves behind the gear's picture. */
  protected abstract ShowEffect(gear: number): void;

  override InitCell(): void {
    const body = this._animNode!;
    this.days = this.MakeList(body.child("AwardList", UiList), TopupDayItem);
    this.days.StartCreate(false);
    this.tabs = this.MakeCell(
      UITabCustom,
      body.child("TabList", UiList),
      this._viewIns,
      GetTabList(this.tabGroup),
    );
    this.tabs.SetItemClickFun((index) => {
      this.gearIndex = index;
      this.RefreshView();
    });
    const waiting = this.model.gears.filter((gear) => this.model.WaitingDay(gear) !== undefined);
    this.tabs.ItemSelect((this.FirstOf(waiting) ?? 1) - 1);
  }

  override OnBtnClick(): void {
    const click = (name: string, index: () => number) =>
      this.button(name).onClick(this, () => this.model.BuyOrGetCurGear(index()));
    click("DualBtn1", () => this.gearIndex);
    click("SingleBtn", () => this.gearIndex);
    click("DualBtn2", () => AllGears);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_NewTopup_Info, this, this.RefreshView);
  }

  protected RefreshView(): void {
    const { model } = this;
    const gear = this.gearIndex + 1;
    const body = this._animNode!;
    const { name, about, picture = "" } = this.SubjectOf(gear);
    body.child("TipImg", UiLoader).url = GetImageUrl(`${this.ground}${gear}`) ?? "";
    body.child("FigureNode", UiComponent).child("FigureImg", UiLoader).url = picture;
    body.child("HeroTxt", UiObject).text = name;
    body.child("AboutTxt", UiObject).text = about;
    this.ShowEffect(gear);
    this.days.SetData(model.GetGearData(gear).map((row) => this.ToDay(row)));
    this.days.RefreshVirtualList();
    this.RefreshBtn(gear);
    for (const [index, tab] of model.gears.entries())
      this.tabs.SetTableRed(index, model.WaitingDay(tab) !== undefined);
  }

  private ToDay(row: TopupRow): Day {
    const { id: gear, day } = row;
    if (this.model.GetServerInfo(gear)?.awards[day - 1] === 1) return { row, state: AwardState.Claimed };
    if (this.model.WaitingDay(gear) !== day) return { row, state: AwardState.Open };
    return { row, state: AwardState.Claimable, claim: () => this.model.GetAward(gear, day) };
  }

  /** All gears together are for sale until the first is bought. */
  protected RefreshBtn(gear: number): void {
    const { model } = this;
    const hasNone = !model.gears.some((one) => model.IsBought(one));
    for (const name of ["DualBtn1", "DualBtn2", "OffNode", "WarningTxt"]) this.show(name, hasNone);
    this.show("SingleBtn", !hasNone);
    const isWaiting = model.WaitingDay(gear) !== undefined;
    const isOver = model.IsDoneToday(gear);
    for (const name of ["DualBtn1", "SingleBtn"]) {
      const ground = model.IsBought(gear) ? CommonBtnBg.midG : CommonBtnBg.midY;
      CommonBtn.SetBtn(this.button(name), ground, this.Caption(gear), "", isWaiting);
      CommonBtn.SetBtnState(this.button(name), !isOver);
    }
    const all = this.button("DualBtn2");
    all.child("btnTxt1", UiObject).text = CLanguage.GetText("c300");
    all.child("btnTxt2", UiObject).text = GetPriceTxt(model.allInID);
    const off = this._animNode!.child("OffNode", UiComponent);
    off.child("TipTxt", UiObject).text = format(CLanguage.GetText("c127"), model.discount.toFixed(1));
  }

  private Caption(gear: number): string {
    const { model } = this;
    if (!model.IsBought(gear)) return GetPriceTxt(model.GetGearData(gear)[0].chargeId);
    if (model.IsDone(gear)) return CLanguage.GetText("c208");
    return CLanguage.GetText(model.IsDoneToday(gear) ? "c301" : "c203");
  }

  /** The node on which an effect plays. */
  protected holder(name: string): Node2D {
    return this._animNode!.child(name, UiObject).node;
  }

  protected show(name: string, visible: boolean): void {
    this._animNode!.child(name, UiObject).visible = visible;
  }

  private button(name: string): UiButton {
    return this._animNode!.child(name, UiButton);
  }
}
