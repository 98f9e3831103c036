import { CfgHelp, Language } from "../../base";
import { UiButton, UiComponent, UiObject } from "../../engine";
import { TcBaseView } from "../../ui";
import { ChestLevels } from "./ChestLevels";
import { ShopModel } from "./ShopModel";

/** What the levels of the chests bring, one after the other. */
export class ChestAwardsView extends TcBaseView {
  private level = 0;
  private levels!: ChestLevels;

  override InitCell(): void {
    this.SetTitleTxt(Language.GetStr("l132"));
    this.levels = this.MakeCell(ChestLevels, this._animNode!.child("Levels", UiComponent), this._viewIns);
    this.SetInfo(ShopModel.Ins.boxLevel ?? 0);
  }

  override OnBtnClick(): void {
    this.button("LetfBtn").onClick(this, () => this.SetInfo(this.level - 1));
    this.button("RightBtn").onClick(this, () => this.SetInfo(this.level + 1));
  }

  private button(name: string): UiButton {
    return this._animNode!.child(name, UiButton);
  }

  /** Levels that there are not change nothing. */
  SetInfo(level: number): void {
    const top = CfgHelp.GetChestGlobalConfig()?.chestLevelUpExp.length ?? 0;
    if (level < 1 || level > top) return;
    this.level = level;
    this._animNode!.child("Leveltxt", UiObject).text = `Lv.${level}`;
    this.button("LetfBtn").greyed = level <= 1;
    this.button("RightBtn").greyed = level >= top;
    this.levels.Show(level);
  }
}
