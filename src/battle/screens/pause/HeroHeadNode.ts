import { CFG, EventSystem, GameEvent } from "../../../base";
import { type UiComponent, type UiList, UiLoader } from "../../../engine";
import { PlayType } from "../../../shared/battle";
import { IconName } from "../../../shared/icons";
import { format } from "../../../shared/text";
import { GameCtrl } from "../../GameCtrl";

/** On the floating tower: faces of the heroes whose skills the player has picked. */
export class HeroHeadNode {
  #list!: UiList;

  InitUI(list: UiList): void {
    this.#list = list;
    list.visible = GameCtrl.Data.playType === PlayType.SuspensionTower;
    if (!list.visible) return;
    list.itemRenderer = (index, cell) =>
      showHead(cell as UiComponent, GameCtrl.battle.offers.UseSkillHeros[index]);
    EventSystem.AddEvent(GameEvent.SelectSkill, this, this.UpdateList);
    this.UpdateList();
  }

  /** Places that are still free do not show. */
  UpdateList(): void {
    this.#list.numItems = CFG.skillBaseCnf.heroCount;
  }

  Clear(): void {
    EventSystem.RemoveCallerEvent(this);
  }
}

function showHead(cell: UiComponent, hero: number | undefined): void {
  const head = cell.child("head", UiLoader);
  const row = hero ? CFG.heroConfig[hero] : undefined;
  if (hero && !row) console.error("不存在英雄ID", hero);
  cell.visible = !!row;
  head.url = row ? format(IconName.HeroHead, row.id, row.defaultImg) : "";
}
