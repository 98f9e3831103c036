import { CFG, GameEvent, RedDotEvent, type WindowName } from "../../base";
import { UiButton } from "../../engine";
import { CellNode, CommonBtn, UIMgr } from "../../ui";
import type { WindowArg } from "../../ui/windows";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { CommGatePassModel } from "../towerPass/CommGatePassModel";
import { IsShield, IsShieldAdAndRecharge, IsUnlock } from "./unlocks";

/** A button of the dock, from the left. */
export interface ModeWay {
  /** The node that lights its badge. */
  dot?: string;
  /** Number of the pass that it opens: where there is nothing to get from it, the button goes. */
  pass?: number;
  open(): void;
}

const step = 190;

/** Opens a full window in place of another one, which waits as it is. */
export function OpenAside<Name extends WindowName>(
  from: WindowName,
  name: Name,
  arg?: WindowArg<Name>,
): void {
  const show = (isShown: boolean) => () => UIMgr.Instance.ShowView(from, isShown);
  UIMgr.Instance.OpenWin(name, arg, show(false), show(true));
}

function hasPass(pass: number): boolean {
  const isOpen = IsUnlock(CFG.skyTowerActGlobalConfig.unlockCond[pass - 1]);
  const isDone = CommGatePassModel.Ins.GetGateTypeData(pass)?.isGetCurGreaAllAward ?? true;
  return isOpen && !isDone && !IsShieldAdAndRecharge(1) && !IsShield(1);
}

/** What leads on from the window of a challenge mode, over a `WayRow` of the layout. */
export class ModeWays extends CellNode {
  private ways: readonly ModeWay[] = [];

  Show(ways: readonly ModeWay[]): void {
    this.ways = ways;
    for (const [index, { open }] of ways.entries()) this.buttonAt(index).onClick(this, open);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_UpdateBossFightGatePass, this, this.UpdateView);
    this.UpdateView();
  }

  private buttonAt(index: number): UiButton {
    return this._cellRoot.child(`Way${index}`, UiButton);
  }

  /** Those that are there stand side by side. */
  override UpdateView(): void {
    let place = 0;
    for (const [index, { dot, pass }] of this.ways.entries()) {
      const button = this.buttonAt(index);
      button.visible = pass === undefined || hasPass(pass);
      button.x = place * step;
      if (button.visible) place++;
      CommonBtn.SetBtnRedNode(button, dot !== undefined && RedDotMgr.Ins.GetRedDotNum(dot) > 0);
    }
  }
}
