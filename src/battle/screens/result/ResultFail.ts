import { CFG, CLanguage } from "../../../base";
import { registerScript, type UiButton, UiList, UiObject, UiText } from "../../../engine";
import { Reddot_Commander } from "../../../features/commander/Reddot_Commander";
import { CommModel } from "../../../features/common/CommModel";
import { GetMainMenuIsOpen } from "../../../features/common/unlocks";
import { hasPage } from "../../../features/home/hasPage";
import { Reddot_Shop } from "../../../features/shop/Reddot_Shop";
import type { MenuRow } from "../../../shared/tables/menus";
import { format } from "../../../shared/text";
import { uiPorts } from "../../../ui";
import { BattleLine } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import { ResultBase } from "./ResultBase";

const icon = "atlas/ui_result/battle_icon_{0}.png";

/** Badges of the pages that lie behind a tab. Others bear the name of their page. */
const badges: Readonly<Record<string, string | undefined>> = {
  MainViewHero: "BottomRedNameHero",
  MainViewCommander: Reddot_Commander.GetChildRedName("Commander"),
  EquipMainView: Reddot_Commander.GetChildRedName("Equip"),
  LotteryView: Reddot_Shop.GetChildRedName("Lottery"),
};

/** The wall has fallen. Shortcuts lead to what makes the player stronger; who has none yet reads what he can do better. */
export class ResultFail extends ResultBase {
  private listGrowUp!: UiList;
  private menus: MenuRow[] = [];

  protected get cheer() {
    return "lost" as const;
  }

  override onAwake(): void {
    super.onAwake();
    this.listGrowUp = this.part("listGrowUp", UiList);
    this.listGrowUp.itemRenderer = (index, cell) => {
      const menu = this.menus[index];
      (cell as UiButton).icon = format(icon, menu.icon);
      (cell as UiButton).title = menu.name;
      const badge = badges[menu.uiname] ?? menu.uiname;
      (cell as UiButton).child("redDot", UiObject).visible = uiPorts.GetRedDotNum(badge) > 0;
      const leave = () => GameCtrl.Exit(GetMainMenuIsOpen(menu.uiname) ? menu : undefined);
      cell.onClick(this, () => BattleLine.LeaveSettled(leave));
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.menus = CFG.heroGlobalConfig.strongRoad
      .filter((name) => name && GetMainMenuIsOpen(name))
      .flatMap((name) => CommModel.Ins.GetMenuCon(name) ?? [])
      .filter(({ openUIArg }) => hasPage(Number((openUIArg as number[])[0])));
    this.part("txtTip", UiText).text = this.menus.length > 0 ? "" : CLanguage.GetText("c437");
    this.listGrowUp.numItems = this.menus.length;
  }
}

registerScript("ResultFail", ResultFail);
