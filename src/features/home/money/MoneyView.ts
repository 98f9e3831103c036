import { GameEvent, TimeMgr } from "../../../base";
import { stage, UiComponent } from "../../../engine";
import { MoneyType } from "../../../shared/money";
import { Adaptive, BaseView, UIMgr } from "../../../ui";
import { PhysicalSupplementModel } from "../../stamina/PhysicalSupplementModel";
import type { MainLevelView } from "../level/MainLevelView";
import type { MainView } from "../MainView";
import { MoneyItem } from "./MoneyItem";

declare module "../../../ui/windows" {
  interface WindowArgs {
    /** At most three. */
    MoneyView: readonly MoneyType[];
  }
}

/** To the edges of the screen. */
const margin = 10;

/** The player's stamina, gold and diamonds, over all pages of the home screen. */
export class MoneyView extends BaseView {
  moneyItems: MoneyItem[] = [];
  private bar!: UiComponent;

  override OnInitUI(): void {
    this.bar = this._viewIns.child("Node", UiComponent);
  }

  override InitCell(): void {
    const currencies = this.GetViewData<readonly MoneyType[]>() ?? [];
    this.moneyItems = currencies.map(
      (id, index) => new MoneyItem(this.bar.child(`Item${index + 1}`, UiComponent), id, this.OnClick),
    );
    const home = UIMgr.Instance.GetWin("MainView") as MainView | undefined;
    const page = home?.views[home.showIndex];
    if (page && UIMgr.Instance.CheckViewIsOpenAndLoadOver(page)) this.MoveItems(page);
    this.StartRecovery();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_MoveMoneyItems, this, this.MoveItems);
    this.AddEvent(GameEvent.Event_PhysicalSupplementStartRecovery, this, this.StartRecovery);
  }

  private readonly OnClick = (id: MoneyType) => {
    if (id === MoneyType.AWARD_ENERGY) UIMgr.Instance.OpenWin("PhysicalSupplementView");
  };

  /** Beside the player's name on the level screen, in the corner of the other pages. */
  MoveItems(winName: string): void {
    this.bar.visible = true;
    const { bar } = this;
    if (winName === "MainLevelView") {
      const top = (UIMgr.Instance.GetWin(winName) as MainLevelView).GetTopNode();
      bar.setXY(stage.designWidth - bar.width - margin, top.y + top.height / 2 - bar.height);
    } else if (tabPages.has(winName)) {
      bar.setXY(margin, Adaptive.GetAdaptOff());
    }
  }

  private StartRecovery(): void {
    if (PhysicalSupplementModel.Ins.GetCountDownTime() > 0) TimeMgr.loop(1000, this, this.Tick);
    else this.StopRecovery();
  }

  private Tick(): void {
    this.DispatchEvent(GameEvent.Event_PhysicalSupplementCountDown);
  }

  private StopRecovery(): void {
    TimeMgr.clear(this, this.Tick);
    this.DispatchEvent(GameEvent.Event_PhysicalSupplementFull);
  }

  override OnReleaseUI(): void {
    this.StopRecovery();
    for (const item of this.moneyItems.splice(0)) item.Dispose();
  }
}

const tabPages: ReadonlySet<string> = new Set([
  "ShopView",
  "MainHeroView",
  "CommanderMainView",
  "ChallengeMainView",
]);
