import { CLanguage, glog, Language } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { effectNumbers } from "../../shared/effectNumbers";
import { MoneyType } from "../../shared/money";
import { format } from "../../shared/text";
import { CommonBtn, CommonBtnBg, TcBaseView } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetPriceValue } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { GoldenPigModel } from "./GoldenPigModel";

/** How full the piggy bank is, and what it costs to open it. Its count goes on from one gear to the next. */
export class GoldenPigView extends TcBaseView {
  override InitCell(): void {
    const body = this._animNode!;
    this.CreateSp(effectNumbers.goldenPig, body.child("EffectParent", UiComponent).node);
    const diamond = GetItemData({ type: MoneyType.AWARD_DIAMOND, id: 0, count: 0 });
    body.child("Icon", UiLoader).url = GetItemIconUrl(diamond) ?? "";
    GoldenPigModel.Ins.SetCheckedEachClick();
    this.Refresh();
  }

  override OnBtnClick(): void {
    this.buyBtn.onClick(this, this.BuyBtnClick);
  }

  override OnEvent(): void {
    this.AddEvent("GoldenPigRefresh", this, this.Refresh);
    this.AddEvent("GoldenPigIsEnd", this, this.CloseWin);
  }

  private get buyBtn(): UiButton {
    return this._animNode!.child("BuyBtn", UiButton);
  }

  private Refresh(): void {
    const model = GoldenPigModel.Ins;
    const row = model.GetConfig(model.GetCurGear());
    if (!row) return;
    const [least, full] = row.gear;
    const [last, count] = [model.GetLastCount(), model.GetCurDiamond()];
    const share = (diamonds: number) => (diamonds - last) / (full - last);
    const text = (name: string, value: string) => {
      this._animNode!.child(name, UiObject).text = value;
    };
    text("ContentCount", `${count - last}`);
    text("ContentText", count >= full ? Language.GetStr("l56") : format(Language.GetStr("l55"), least));
    const bar = this._animNode!.child("ProgressBar", UiProgressBar);
    bar.value = share(count);
    bar.child("title", UiObject).text = `${count}`;
    this.Mark("Cur", 0, last);
    this.Mark("Mid", share(least), least);
    this.Mark("Max", 1, full);
    this.ShowButton(count >= least);
  }

  /** Puts a number to its place along the bar. */
  private Mark(name: string, share: number, count: number): void {
    const bar = this._animNode!.child("ProgressBar", UiObject);
    const marker = this._animNode!.child(name, UiComponent);
    marker.x = bar.x + share * bar.width - marker.width / 2;
    marker.child(`${name}Txt`, UiObject).text = `${count}`;
  }

  /** What is paid can always be taken out. */
  private ShowButton(isEnough: boolean): void {
    const model = GoldenPigModel.Ins;
    const status = model.GetStatus();
    const isPaid = status === AwardState.Claimable;
    const price = GetPriceValue(model.GetConfig(model.GetCurGear())!.chargeId);
    const captions: Partial<Record<AwardState, string>> = {
      [AwardState.Claimable]: CLanguage.GetText("c203"),
      [AwardState.Claimed]: CLanguage.GetText("c208"),
    };
    const ground = isPaid ? CommonBtnBg.midG : CommonBtnBg.midY;
    CommonBtn.SetBtn(this.buyBtn, ground, captions[status] ?? `￥${price}`, "", isPaid);
    CommonBtn.SetBtnState(this.buyBtn, isPaid || isEnough);
  }

  private BuyBtnClick(): void {
    const model = GoldenPigModel.Ins;
    const status = model.GetStatus();
    const [least] = model.GetConfig(model.GetCurGear())!.gear;
    if (status === AwardState.Claimable) model.GetReward();
    else if (status === AwardState.Claimed) glog.Log("当前金猪奖励已经全部领取！");
    else if (model.GetCurDiamond() < least) glog.Log("当前钻石积累未达门槛，无法购买!");
    else model.BuyReward();
  }
}
