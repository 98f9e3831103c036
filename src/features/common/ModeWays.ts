import { CFG, GameEvent, RedDotEvent, type WindowName } from "../../base";
import { UiButton } from "../../engine";
import type { ModePass } from "../../shared/tables/towerPass";
import { CellNode, CommonBtn, UIMgr } from "../../ui";
import type { WindowArg } from "../../ui/windows";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { CommGatePassModel } from "../towerPass/CommGatePassModel";
import { IsShield, IsShieldAdAndRecharge, IsUnlock } from "./unlocks";

/** A button of the dock. */
interface Way {
  /** The node that lights its badge. */
  dot?: string;
  open(): void;
}

interface ModeDock {
  /** The mode's own way, which stands first. */
  first: Way;
  /** What their windows are opened with, and the node that lights the badge. */
  pass: readonly [id: ModePass, dot: string];
  shop: readonly [goods: WindowArg<"SystemShopView">, dot: string];
}

const step = 190;
const passIndex = 1;

/** Opens a full window in place of another one, which waits as it is. */
export function OpenAside<Name extends WindowName>(
  from: WindowName,
  name: Name,
  arg?: WindowArg<Name>,
): void {
  const show = (isShown: boolean) => () => UIMgr.Instance.ShowView(from, isShown);
  UIMgr.Instance.OpenWin(name, arg, show(false), show(true));
}

/** Whether there is still something to get from it. */
function hasPass(pass: ModePass): boolean {
  const isOpen = IsUnlock(CFG.skyTowerActGlobalConfig.unlockCond[pass - 1]);
  const isDone = CommGatePassModel.Ins.GetGateTypeData(pass)?.isGetCurGreaAllAward ?? true;
  return isOpen && !isDone && !IsShieldAdAndRecharge(1) && !IsShield(1);
}

/** What leads on from the window of a challenge mode, over a `WayRow` of the layout. */
export class ModeWays extends CellNode {
  private ways: readonly Way[] = [];
  private pass!: ModePass;

  /** What they open takes the place of `window`. */
  Show(window: WindowName, { first, pass, shop }: ModeDock): void {
    this.pass = pass[0];
    this.ways = [
      first,
      { dot: pass[1], open: () => OpenAside(window, "CommGatePassView", pass[0]) },
      { dot: shop[1], open: () => OpenAside(window, "SystemShopView", shop[0]) },
    ];
    for (const [index, { open }] of this.ways.entries()) this.buttonAt(index).onClick(this, open);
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
    for (const [index, { dot }] of this.ways.entries()) {
      const button = this.buttonAt(index);
      button.visible = index !== passIndex || hasPass(this.pass);
      button.x = place * step;
      if (button.visible) place++;
      CommonBtn.SetBtnRedNode(button, dot !== undefined && RedDotMgr.Ins.GetRedDotNum(dot) > 0);
    }
  }
}
