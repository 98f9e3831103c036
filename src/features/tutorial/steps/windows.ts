import { GameEvent, type WindowName } from "../../../base";
import { GameCtrl } from "../../../battle/GameCtrl";
import { FrameLoop } from "../../../engine";
import { UIMgr } from "../../../ui";
import { HomeNews, News } from "../../home/HomeNews";
import { RedDotMgr } from "../../reddot/RedDotMgr";
import { GuideViewLogic } from "../GuideViewLogic";
import { CommConditionalLogic, GuideStep } from "./GuideStep";

/** What opens over a battle stands there by its name. */
const battleViews = "Game.GameUI.viewRoot";

/** "Window", or "Window.true" when it must not be hidden either. */
export class WaitViewOpen extends GuideStep<string> {
  static override readonly key = "WaitViewOpenName";
  private name = "" as WindowName;
  private isShown = false;

  protected override start(): void {
    const [name = "", flag] = this.param?.split(".") ?? [];
    this.name = name as WindowName;
    this.isShown = flag === "true";
  }

  protected override isDone(): boolean {
    const windows = UIMgr.Instance;
    const isOpen = windows.CheckViewIsOpenAndLoadOver(this.name) || this.isInBattle;
    const view = windows.GetWin(this.name);
    return isOpen && !view?.GetIsRunAnim() && (!this.isShown || view?.Active !== false);
  }

  private get isInBattle(): boolean {
    return GameCtrl.Node !== null && !!GuideViewLogic.GetNode(battleViews)?.getChildByName(this.name);
  }
}

export class WaitViewClose extends GuideStep<WindowName> {
  static override readonly key = "waitViewClose";
  private hasClosed = false;

  protected override start(): void {
    this.hasClosed = false;
    this.listen(GameEvent.Event_ViewClose, (name) => {
      if (name === this.param) this.hasClosed = true;
    });
  }

  protected override isDone(): boolean {
    return this.hasClosed || !UIMgr.Instance.CheckViewIsOpen(this.param!);
  }
}

/** Opens a window, if its condition holds from the start. */
export class GuideOpenPopWin extends CommConditionalLogic {
  static override readonly key = "guideOpenPopWin";

  protected override start(): void {
    const name = this.row.commArg as WindowName;
    if (this.holds && !UIMgr.Instance.CheckViewIsOpen(name)) UIMgr.Instance.OpenWin(name);
  }
}

/** How often it is looked whether something can be seen. */
const lookEvery = 300;

/** Waits, for as long as it takes, until what the row points at can be seen. */
export class WaitShown extends CommConditionalLogic {
  static override readonly key = "WaitShown";
  private time = 0;

  protected override isDone(): boolean {
    this.time += FrameLoop.interval;
    if (this.time < lookEvery) return false;
    this.time = 0;
    return GuideViewLogic.GetNode(this.row.path)?.shown ?? false;
  }
}

/** Something waits there: the badge of that name is lit, on whatever page it stands. */
export class WaitBadge extends GuideStep<string> {
  static override readonly key = "WaitBadge";

  protected override isDone(): boolean {
    return RedDotMgr.Ins.GetRedDotNum(this.param!) > 0;
  }
}

/** The player is in the garden, and whoever had news has told them. */
export class WaitHomeNews extends GuideStep<string> {
  static override readonly key = "WaitHomeNews";
  private isMyTurn = false;

  protected override start(): void {
    this.isMyTurn = false;
    HomeNews.Speak(this, News.Guide, () => {
      this.isMyTurn = true;
      // The overlay opens with the next step.
      HomeNews.Hold();
    });
  }

  protected override isDone(): boolean {
    return this.isMyTurn;
  }

  protected override end(): void {
    HomeNews.Forget(this);
  }
}
