import { CLanguage, GameEvent, TimeMgr } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { format } from "../../shared/text";
import { AddNotify_C, AnimHelper, BaseView, CommonBtn, GetImageUrl, SpineAnimMgr, UIMgr } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetHbCount } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { GSdk } from "../platform/GSdk";
import { type MoneyDrawingData, MoneyDrawingTextColor } from "./MoneyDrawingData";
import { MoneyDrawingModel } from "./MoneyDrawingModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The kind to begin with. */
    MoneyDrawingView: readonly number[] | undefined;
  }
}

const [fortune, alchemy] = [1, 2];
/** Leads to where more draws come from. */
const moreDraws = 16;

/** Seconds for which it brews before a draw comes, and how much faster than else. */
const brew = { time: 0.6, haste: 5, swell: 1.12 };

/** Fortune and alchemy, one at a time. */
export class MoneyDrawingView extends BaseView {
  private kind = fortune;
  private data!: MoneyDrawingData;
  /** Of the button for one draw, when there is another beside it. */
  private oneBtnX = 0;
  private effId = 0;
  private effect: number | undefined;
  /** Asks for the draw that is brewing. */
  private drawn: (() => void) | null = null;

  private part<T extends UiObject>(name: string, type: new () => T, holder = this._animNode!): T {
    return holder.child(name, type);
  }

  private get earnNode(): UiComponent {
    return this.part("EarnNode", UiComponent);
  }

  override InitCell(): void {
    this.oneBtnX = this.part("OneBtn", UiButton, this.earnNode).x;
    const [kind] = this.GetViewData<readonly number[]>() ?? [];
    this.SwitchTab(kind ?? MoneyDrawingModel.Ins.GetFirstRed());
  }

  override OnBtnClick(): void {
    const click = (name: string, act: () => void, holder?: UiComponent) =>
      this.part(name, UiButton, holder).onClick(this, act);
    click("CloseBtn", this.CloseWin);
    click("leftBtn", () => this.SwitchTab(fortune));
    click("rightBtn", () => this.SwitchTab(alchemy));
    click("FreeBtn", this.ClickFree);
    click("OneBtn", this.ClickFree, this.earnNode);
    click("MoreBtn", this.ClickMore, this.earnNode);
    click("ADBtn", this.ClickAD);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_MoneyDrawing_Ref, this, this.SetData);
  }

  private SwitchTab(kind: number): void {
    this.kind = kind;
    this.SetData();
    this.SetEff();
  }

  // What it shows

  private SetData(): void {
    const data = MoneyDrawingModel.Ins.GetCurData(this.kind);
    if (!data) return;
    this.data = data;
    data.SetCons();
    this.SetFreeBtn();
    this.SetEarnBtn();
    this.SetText();
    this.SetADBtn();
  }

  private SetFreeBtn(): void {
    const { data } = this;
    const { freeTime, btnTxt, endTxt } = data._curGlobalCons;
    const isFree = data.HadFreeTimes();
    const btn = this.part("FreeBtn", UiButton);
    btn.visible = isFree || !data.HadAllTimes();
    if (!btn.visible) return;
    const free = format(CLanguage.GetText("c121"), data.getTimes, freeTime);
    CommonBtn.SetTwoLineBtn({
      btn,
      bgName: "common_btn_tc_huang",
      content1: isFree ? free : CLanguage.GetText("c122"),
      content2: isFree ? format(btnTxt, 1) : endTxt,
      red: isFree,
    });
  }

  /** One draw, and all that are left of the day. */
  private SetEarnBtn(): void {
    const { data, earnNode } = this;
    earnNode.visible = !data.HadFreeTimes() && data.HadAllTimes();
    if (!earnNode.visible) return;
    const { btnTxt, consume } = data._curGlobalCons;
    const left = data.GetMaxTimes() - data.getTimes;
    const [one, more] = ["OneBtn", "MoreBtn"].map((name) => this.part(name, UiButton, earnNode));
    more.visible = left > 1;
    one.x = left > 1 ? this.oneBtnX : this.part("FreeBtn", UiButton).x;
    const iconName = GetItemIconUrl(GetItemData(consume), true);
    const show = (btn: UiButton, count: number, bgName?: string) =>
      CommonBtn.SetTwoLineBtn({
        btn,
        bgName,
        iconName,
        red: false,
        content1: format(btnTxt, count),
        content2: `${consume.count * count}`,
      });
    show(one, 1);
    if (more.visible) show(more, left, "common_btn_tc_huang");
  }

  private SetText(): void {
    const { data, kind } = this;
    const { title, refTxt } = data._curGlobalCons;
    this.part("bigTitleTxt", UiText).text = title;
    this.part("bg", UiLoader).url = GetImageUrl(`zc_img_bg_0${kind}`) ?? "";
    this.part("descBg", UiLoader).url = GetImageUrl(`zc_img_shuoming_di_0${kind}`) ?? "";
    const range = this.part("LessAwardTxt", UiText);
    range.fontSize = kind === fortune ? 32 : 28;
    for (const [name, text] of [
      ["RefTxt", refTxt],
      ["LessAwardTxt", data.GetLessNumTxt()],
      ["UsedTxt", data.GetUsedNumTxt()],
    ]) {
      const field = this.part(name, UiText);
      field.color = MoneyDrawingTextColor[kind];
      field.text = text;
    }
    for (const [name, other] of [
      ["leftBtn", fortune],
      ["rightBtn", alchemy],
    ] as const) {
      const arrow = this.part(name, UiButton);
      const there = MoneyDrawingModel.Ins.GetCurData(other);
      arrow.visible = kind !== other;
      arrow.child("RedNode", UiObject).visible = Boolean(there?.HadFreeTimes() || there?.HadADTimes());
    }
  }

  private SetADBtn(): void {
    const btn = this.part("ADBtn", UiButton);
    btn.visible = this.data.HadADTimes();
    if (!btn.visible) return;
    const { adTimes, _curGlobalCons } = this.data;
    const text = format(CLanguage.GetText("c124"), adTimes, _curGlobalCons.adTime);
    CommonBtn.SetBtn(btn, "hero_btn_make", text, "", true);
  }

  private SetEff(): void {
    const { effId, effSize } = this.data._curGlobalCons;
    const holder = this.part("eff", UiComponent);
    if (this.effId === effId) SpineAnimMgr.Replay(this.effect);
    else {
      SpineAnimMgr.RemoveSp(this.effect);
      this.effId = effId;
      this.effect = SpineAnimMgr.PlaySpAnim(effId, holder.node);
    }
    holder.setScale(effSize, effSize);
  }

  // Draws

  private ClickFree(): void {
    if (this.data.HadFreeTimes()) this.Draw(1);
    else if (this.data.HadAllTimes()) this.Buy(1);
    else {
      UIMgr.Instance.JumpView(moreDraws, null, () => UIMgr.Instance.OpenWin("MoneyDrawingView"));
      this.CloseWin();
    }
  }

  private ClickMore(): void {
    this.Buy(this.data.GetMaxTimes() - this.data.getTimes);
  }

  private Buy(count: number): void {
    const { consume } = this.data._curGlobalCons;
    if ((GetHbCount(consume.type, consume.id) ?? 0) >= consume.count * count) {
      this.Draw(count);
      return;
    }
    const name = GetItemNameOrQua(GetItemData(consume), NameOrQuaType.name);
    AddNotify_C(format(CLanguage.GetText("c14"), name ?? ""));
  }

  private Draw(count: number): void {
    if (this.drawn) return;
    const { data } = this;
    const times = data.getTimes;
    // Not when the answer to an earlier tap has come meanwhile: the price that the player saw may have changed.
    this.drawn = () => {
      if (data.getTimes === times) MoneyDrawingModel.Ins.C_CAlchemy(data.id, count);
    };
    this.Haste(brew.haste);
    AnimHelper.PlayItemAnim(this.part("eff", UiComponent), data._curGlobalCons.effSize, brew.swell);
    TimeMgr.onceSec(brew.time, this, this.EndBrewing);
  }

  /** Also when the player leaves: he has asked for it. */
  private EndBrewing(): void {
    this.Haste(1);
    this.drawn?.();
    this.drawn = null;
  }

  private Haste(rate: number): void {
    const brewer = SpineAnimMgr.GetSkeletonNode(this.effect);
    if (brewer) brewer.playbackRate = rate;
  }

  private ClickAD(): void {
    GSdk.GSDKAd(this.data._curGlobalCons.adConsume.id);
  }

  override OnReleaseUI(): void {
    this.EndBrewing();
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
    this.effId = 0;
  }
}
