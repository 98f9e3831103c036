import { CLanguage } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { BaseView, CommonBtn } from "../../ui";
import { NextStep } from "../../ui/NextStep";
import { ItemIcon } from "../common/ItemIcon";
import { GetItemIconUrl } from "../common/itemImages";
import { ClickItemFunc } from "../common/itemTips";
import { GetHbCount, NumTOKMA } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { newcomer } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { InfoViewHeroCard } from "../hero/page/InfoViewHeroCard";
import { LotteryModel } from "../lottery/LotteryModel";
import { type BuyData, BuyType } from "./BuyData";
import type { LotteryCheckData } from "./LotteryCheckData";
import { GetPriceIcon, ShowPrice } from "./price";
import type { VoucherData } from "./VoucherData";

type Question = BuyData | VoucherData | LotteryCheckData;

declare module "../../ui/windows" {
  interface WindowArgs {
    BuyBoxView: Question;
  }
}

/** The part of the window that asks each kind of question. */
const nodes: Record<BuyType, string> = {
  [BuyType.HeroBuy]: "HeroBuyNode",
  [BuyType.CommBuy]: "BuyTipsNode",
  [BuyType.CommItemBuy]: "BuyTipsNode",
  [BuyType.MinBuy]: "BuyMinTipsNode",
  [BuyType.Voucher]: "VoucherNode",
  [BuyType.LotteryCheck]: "LotteryCheckNode",
};

const isAnswered = (question: Question): question is VoucherData | LotteryCheckData =>
  question.buyType === BuyType.Voucher || question.buyType === BuyType.LotteryCheck;

/** Asks before something is paid. It sends nothing itself: whoever opens it does, once the player agrees. */
export class BuyBoxView extends BaseView {
  private question!: Question;
  /** A finger that goes on tapping pays nothing. */
  private readonly step = new NextStep();
  private node!: UiComponent;
  private itemIcon: ItemIcon | null = null;
  private heroCard: InfoViewHeroCard | null = null;

  override InitCell(): void {
    this.Show();
  }

  /** Asked the next question while it is open. */
  override OnEnable(): void {
    this.Show();
  }

  private Show(): void {
    this.question = this.GetViewData<Question>()!;
    this.step.begin();
    for (const name of new Set(Object.values(nodes)))
      this._animNode!.child(name, UiComponent).visible = false;
    this.node = this._animNode!.child(nodes[this.question.buyType], UiComponent);
    this.node.visible = true;
    this.SetTitle();
    if (this.question.buyType === BuyType.Voucher) this.ShowVoucher(this.question);
    else if (this.question.buyType === BuyType.LotteryCheck) this.ShowLotteryCheck(this.question);
    else if (this.question.buyType === BuyType.HeroBuy) this.ShowHero(this.question);
    else if (this.question.buyType === BuyType.MinBuy) this.ShowStep(this.question);
    else this.ShowGoods(this.question);
  }

  private SetTitle(): void {
    const bar = this.node.child("TcTitleNode", UiComponent);
    const { buyType } = this.question;
    if ("title" in this.question && this.question.title) this.write("TitleTxt", this.question.title, bar);
    const close = bar.child("CloseBtn", UiObject);
    close.visible = buyType !== BuyType.Voucher;
    close.onClick(this, this.CloseWin);
  }

  // What it asks

  private buyBtn(name: string): UiButton {
    const button = this.node.child(name, UiButton);
    button.onClick(this, this.BuyBtnOnClick);
    return button;
  }

  private ShowStep({ price, desc = "" }: BuyData): void {
    this.icon("MinIcon", price);
    this.write("MinCount", NumTOKMA(price.count));
    this.write("MinDesc", desc);
    CommonBtn.SetBtn(this.buyBtn("MinBuyBtn"), "", CLanguage.GetText("c242"));
  }

  private ShowHero({ awards, price }: BuyData): void {
    const { id, count } = awards!;
    const { heroCon } = HeroModel.Ins.GetHeroData(id)!;
    if (!this.heroCard) {
      this.heroCard = new InfoViewHeroCard();
      this.heroCard.Init(this.node.child("HeroCard", UiComponent));
    }
    this.heroCard.RefreshDataInfo(0, newcomer(heroCon));
    this.heroCard.SetStarVisible(false);
    this.heroCard.SetHeroCount(count);
    this.write("NameTxt", heroCon.name);
    this.write("DesTxt", heroCon.heroDec);
    ShowPrice(this.buyBtn("HeroBuyBtn"), { cost: price });
  }

  private ShowGoods({ awards, price }: BuyData): void {
    const record = GetItemData(awards!);
    record.isShowCount = false;
    if (!this.itemIcon) {
      this.itemIcon = ItemIcon.Create();
      this.itemIcon.InitItem(this.node.child("ItemIcon", UiComponent));
    }
    this.itemIcon.SetItemData(record);
    this.write("Count", `${record.GetName() ?? ""} X${NumTOKMA(awards!.count)}`);
    ShowPrice(this.buyBtn("BuyBtn"), { cost: price });
  }

  private ShowVoucher(question: VoucherData): void {
    const { moneyType, VoucherId, num1, title1, title2, cancelText = "取 消" } = question;
    const cost = { type: moneyType, id: VoucherId, count: num1 };
    if (title1) this.write("Title1", title1);
    if (title2) this.write("Title2", title2);
    for (const name of ["MinIcon1", "MinIcon2"]) this.icon(name, cost);
    this.write("num1", `X${num1}`);
    this.write("num2", `X${GetHbCount(moneyType, VoucherId) ?? 0}`);
    this.Center("Title1", "MinIcon1", "num1");
    this.Center("Owned", "MinIcon2", "num2");
    CommonBtn.SetBtnTxt(this.node.child("CancelBtn", UiButton), cancelText);
    this.SetAnswers();
  }

  /** Words, a picture and a number stand in the middle together, however long the number is. */
  private Center(words: string, picture: string, number: string): void {
    const [first, last] = [this.node.child(words, UiText), this.node.child(number, UiText)];
    const left = first.x + first.width - first.textWidth;
    const shift = (this.node.width - left - last.x - last.textWidth) / 2;
    for (const part of [first, this.node.child(picture, UiObject), last]) part.x += shift;
  }

  private ShowLotteryCheck(data: LotteryCheckData): void {
    const { times, useAward, haveAward, useAwardKey, haveAwardKey } = data;
    const key = GetItemData(useAwardKey).GetName() ?? "";
    if (!data.title) this.write("TitleTxt", `${key}不够啦`, this.node.child("TcTitleNode", UiComponent));
    this.write("Txt1_1", "使用");
    this.write("Txt2_1", "代替");
    this.write("Txt1_2", `(拥有：${NumTOKMA(haveAward.count)})`);
    this.write("Txt2_2", format(CLanguage.GetText("c141"), NumTOKMA(haveAwardKey.count), times));
    this.ShowAmount("useItem", useAward);
    this.ShowAmount("haveItem", useAwardKey);
    const check = this.node.child("CheckBtn", UiButton);
    check.selected = LotteryModel.Ins.isUnasked;
    check.onClick(null, () => {
      LotteryModel.Ins.isUnasked = check.selected;
    });
    this.SetAnswers();
  }

  private ShowAmount(name: string, award: AwardRecord): void {
    const cell = this.node.child(name, UiComponent);
    const record = GetItemData(award);
    cell.child("Icon", UiLoader).url = GetItemIconUrl(record) ?? "";
    this.write("Count", `X${award.count}`, cell);
    cell.onClick(null, () => ClickItemFunc(cell, record));
  }

  private icon(name: string, award: AwardRecord): void {
    this.node.child(name, UiLoader).url = GetPriceIcon(award);
  }

  private write(name: string, text: string, holder = this.node): void {
    holder.child(name, UiObject).text = text;
  }

  // What the player answers

  /** Refused, the question stays: the reason has been told. */
  private BuyBtnOnClick(): void {
    if (!this.step.Accepts()) return;
    const { question } = this;
    const isDone = question.clickFun?.() !== false;
    if (isDone && question === this.question) this.CloseWin();
  }

  private SetAnswers(): void {
    const answer = (name: string, act: (question: VoucherData | LotteryCheckData) => void) =>
      this.node.child(name, UiButton).onClick(this, () => {
        if (!this.step.Accepts()) return;
        const { question } = this;
        if (isAnswered(question)) act(question);
        if (question === this.question) this.CloseWin();
      });
    answer("OkBtn", (question) => question.clickFun());
    answer("CancelBtn", (question) => question.clickCancelFun());
  }

  override OnReleaseUI(): void {
    this.itemIcon = null;
    this.heroCard?.dispose();
    this.heroCard = null;
  }
}
