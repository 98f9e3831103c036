import { CFG, EventSystem, GameEvent } from "../../../base";
import {
  registerScript,
  UiButton,
  type UiComponent,
  UiList,
  UiLoader,
  UiObject,
  UiText,
} from "../../../engine";
import { ViewBase } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { watchAd } from "../adWait";

/** Cells that the window is drawn for; it grows and shrinks with them. */
const drawnCells = 3;

const showWaiting = (show: boolean) => EventSystem.DispatchEvent(GameEvent.WaitingMask, show);

/** Help before the fight, for an advert. */
export class HelpSkillUI extends ViewBase {
  #stopWaiting: (() => void) | null = null;

  override onAwake(): void {
    super.onAwake();
    this.part("CloseBtn", UiButton).onClick(this, this.close);
    const { HelpSkillEnable } = GameCtrl.battle.actions;
    const offered = CFG.skillBaseCnf.helpSkillId.map((_, i) => i).filter((i) => HelpSkillEnable & (1 << i));
    const list = this.part("list", UiList);
    list.itemRenderer = (row, cell) => this.#show(offered[row], cell as UiComponent);
    const cellWidth = list.width / drawnCells;
    const change = (offered.length - drawnCells) * cellWidth;
    for (const part of [list, this.part("view", UiObject)]) part.width += change;
    list.numItems = offered.length;
    EventSystem.AddEvent(GameEvent.HelpSkill, this, this.#arrived);
  }

  override onDestroy(): void {
    this.#stopWaiting?.();
    EventSystem.RemoveCallerEvent(this);
  }

  #show(index: number, cell: UiComponent): void {
    const skill = GameCtrl.battle.display.Get(CFG.skillBaseCnf.helpSkillId[index])!;
    cell.child("frame", UiLoader).url = skill.Color;
    cell.child("icon", UiLoader).url = skill.Icon;
    cell.child("desc", UiText).text = skill.Desc;
    cell.child("btnWatch", UiButton).onClick(this, () => this.#ask(CFG.skillBaseCnf.helpSkillCons[index].id));
  }

  #ask(adId: number): void {
    this.close();
    showWaiting(true);
    this.#stopWaiting = watchAd(adId, () => showWaiting(false));
  }

  #arrived(): void {
    this.#stopWaiting?.();
    showWaiting(false);
    this.close();
  }
}

registerScript("HelpSkillUI", HelpSkillUI);
