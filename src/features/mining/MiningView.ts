import { CFG, GameEvent, Language, TimeMgr, TimeUtil } from "../../base";
import { UiButton, UiComponent, UiObject, UiPackage, UiProgressBar } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, UIMgr } from "../../ui";
import { CheckConsume, ShowBuyBox } from "../common/MoneyHelp";
import { BuyType } from "../shop/BuyData";
import { MiningModel } from "./MiningModel";
import { MiningPosItem } from "./MiningPosItem";
import type { MinMingPosData } from "./MinMingPosData";
import { plus } from "./share";

const hoursMinutesSeconds = 3;
const whole = 10_000;

/** The mine: its pits with who digs there, and the gold that has gathered. */
export class MiningView extends BaseView {
  private readonly pits: MiningPosItem[] = [];

  override OnInitData(): void {
    this._playOpenAnim = true;
  }

  override InitCell(): void {
    this.SetTime();
    this.CreatePos();
    this.CreateSp(effectNumbers.digsFaster, this.part("AddNode", UiComponent).node);
  }

  override OnBtnClick(): void {
    this.part("EarningsBg", UiButton).onClick(this, () => MiningModel.Ins.CMiningAward());
    this.part("QuickBtn", UiButton).onClick(this, () => MiningModel.Ins.CMiningQuick());
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Mining_UpdatePos, this, this.UpdateAll);
    this.AddEvent(GameEvent.Event_Hero_AllHeroRef, this, this.UpdateAll);
  }

  private part<T extends UiObject>(name: string, type: new () => T): T {
    return this._node!.child(name, type);
  }

  // Time

  private SetTime(): void {
    const most = format(Language.GetStr("l93"), CFG.miningGlobalConfig.maxMiningTime);
    this.part("MaxTimeTxt", UiObject).text = most;
    this.UpdateTime();
    TimeMgr.frameLoop(1, this, this.UpdateTime);
  }

  private UpdateTime(): void {
    const time = Math.max(0, MiningModel.Ins.GetHangTime());
    const filled = time / MiningModel.Ins.maxHangTime;
    this.part("TimeTxt", UiObject).text = TimeUtil.FormatTime(time, hoursMinutesSeconds);
    this.part("TimeBarNode", UiComponent).child("TimeBar", UiProgressBar).value = filled * whole;
    this.part("EarningsBg", UiButton).child("FullDot", UiObject).visible = filled >= 1;
    for (const [index, from] of CFG.miningGlobalConfig.showMineCar.entries())
      this.part(`Car${index}`, UiObject).visible = filled * whole >= from;
  }

  // Pits

  private CreatePos(): void {
    const holder = this.part("PitNode", UiComponent);
    this.pits.length = 0;
    for (const _pit of MiningModel.Ins.posDatas) {
      const cell = UiPackage.create("Mining", "HeroImg") as UiComponent;
      holder.addChild(cell);
      const item = this.MakeCell(MiningPosItem, cell, this._viewIns);
      item.SetItemClick((index) => this.SetItemClick(index));
      this.pits.push(item);
    }
    this.UpdateAll();
  }

  private UpdateAll(): void {
    const tip = MiningModel.Ins.GetWrTipPos();
    for (const [index, pit] of MiningModel.Ins.posDatas.entries()) {
      this.pits[index]?.RefreshDataInfo(index, pit);
      this.pits[index]?.SetTipsShow(index === tip);
    }
    const { defaultMiningSpeed } = CFG.miningGlobalConfig;
    this.part("AwardTxt", UiObject).text = format(Language.GetStr("l42"), defaultMiningSpeed);
    this.part("AddAwardTxt", UiObject).text = plus(MiningModel.Ins.GetAllWr());
    this.part("redDot", UiObject).visible = MiningModel.Ins.CheckADRed() > 0;
  }

  private SetItemClick(index: number): void {
    const pit = MiningModel.Ins.posDatas[index];
    if (!pit) return;
    if (pit.isActive) this.Choose(pit);
    else if (pit.CanUnLock()) this.Buy(pit);
    else AddNotify_C(format(Language.GetStr("l47"), pit.minmingConfig.unlockCond[0]?.[1] ?? ""));
  }

  private Choose(pit: MinMingPosData): void {
    if (MiningModel.Ins.CanShowBatttleWin()) UIMgr.Instance.OpenWin("MiningBattleView", pit);
    else AddNotify_C(Language.GetStr("l48"));
  }

  private Buy({ posId, minmingConfig }: MinMingPosData): void {
    const [price] = minmingConfig.unlockConsume;
    const agree = () => {
      if (!CheckConsume(price, true)) return false;
      MiningModel.Ins.CMiningActHero(posId);
      return true;
    };
    ShowBuyBox(BuyType.MinBuy, Language.GetStr("l21"), null, price, agree, Language.GetStr("l46"));
  }

  override OnReleaseUI(): void {
    this.pits.length = 0;
  }
}
