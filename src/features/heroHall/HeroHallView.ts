import { CFG, CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList, UiObject, UiPackage, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { VoucherId } from "../../shared/items";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, BottomNode, type LoopList, UIMgr } from "../../ui";
import { CheckConsume } from "../common/MoneyHelp";
import { BuyType } from "../shop/BuyData";
import { HeroHallGirdItem } from "./HeroHallGirdItem";
import { HallState, type HeroHallGridData } from "./HeroHallGridData";
import { HeroHallModel } from "./HeroHallModel";
import { HeroHallTopNode } from "./HeroHallTopNode";

/** Where the strongest stand around the spring, the best first. */
const stands = [
  [40, 380],
  [558, 380],
  [165, 558],
  [445, 558],
] as const;

/** The resonance spring: who stands in it is as strong as the four around it. */
export class HeroHallView extends BaseView {
  private tops: HeroHallTopNode[] = [];
  private places!: LoopList<HeroHallGridData>;

  private get model(): HeroHallModel {
    return HeroHallModel.Ins;
  }

  override InitCell(): void {
    const node = this._node!;
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    this.CreateSp(effectNumbers.spring, node.child("EffectNode", UiObject).node);
    this.CreateHallTopNode(node);
    // A rebirth may have changed who stands around the spring, and with it who may step in.
    this.model.UpdateHeroInfo();
    this.places = this.MakeList(node.child("HeroList", UiList), HeroHallGirdItem);
    this.places.SetItemClick((index) => this.Select(index));
    this.places.SetData(this.model.hallHeroGridDatas);
    this.places.StartCreate();
    this.UpdateView();
    this.places.PlayIn();
  }

  private CreateHallTopNode(node: UiComponent): void {
    this.tops = stands.slice(0, this.model.maxCount).map(([x, y]) => {
      const figure = node.addChild(UiPackage.create("HeroHall", "HallHeroItem") as UiComponent);
      figure.getTransitionAt(0)?.play(null, -1);
      const top = this.MakeCell(HeroHallTopNode, figure, this._viewIns);
      top.SetPos(x, y);
      return top;
    });
  }

  override OnBtnClick(): void {
    this._node!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("HelpTipView", CFG.heroTrainingGlobalConfig.ruletextId),
    );
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HeroHall_UpdateView, this, this.UpdateView);
  }

  UpdateView(): void {
    const { hallHeroGridDatas, maxLevelHeros, minLevel } = this.model;
    this.places.SetData(hallHeroGridDatas);
    this.places.RefreshVirtualList();
    for (const [index, top] of this.tops.entries()) {
      const hero = maxLevelHeros[index];
      if (hero) top.Show(hero, index + 1);
    }
    const write = (name: string, text: string) => {
      this._node!.child(name, UiText).text = text;
    };
    write("HallLevelTxt", format(CLanguage.GetText("c243"), minLevel));
    write("NumTxt", `${this.model.GetCurNum()}/${hallHeroGridDatas.length}`);
  }

  private Select(index: number): void {
    const place = this.model.hallHeroGridDatas[index];
    const heroes = this.model.GetSelHeroListSort();
    if (place.state === HallState.State_Lock) this.UnLockPopView();
    else if (place.state === HallState.State_CD) UIMgr.Instance.OpenWin("HeroHallRefCheckView", place);
    else if (place.state === HallState.State_Yes)
      UIMgr.Instance.OpenWin("HallHeroUnloadView", [place.battleHero, index + 1]);
    else if (heroes.length === 0) AddNotify_C(CLanguage.GetText("c254"));
    else UIMgr.Instance.OpenWin("HeroSelView", [heroes, index + 1]);
  }

  /** Places open one after the other, whichever was tapped. */
  private UnLockPopView(): void {
    const { unLockIndex } = this.model;
    const price = CFG.heroTrainingGlobalConfig.secondComsume[unLockIndex];
    if (!CheckConsume(price, true)) return;
    UIMgr.Instance.OpenWin("BuyBoxView", {
      buyType: BuyType.Voucher,
      VoucherId,
      title1: CLanguage.GetText("c247"),
      title2: CLanguage.GetText("c249"),
      moneyType: price.type,
      num1: price.count,
      clickFun: () => this.model.CHallUnlock(unLockIndex + 1),
      clickCancelFun() {},
    });
  }

  override OnReleaseUI(): void {
    this.tops = [];
  }
}
