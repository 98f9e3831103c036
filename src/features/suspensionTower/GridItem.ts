import { CFG } from "../../base";
import { UiLoader, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { CellNode, GetImageUrl } from "../../ui";
import { GetHeroHeadImage } from "../common/itemImages";
import { GetSystemConStr } from "../common/unlocks";
import { HeroModel } from "../hero/HeroModel";
import type { GridData } from "./GridData";

const ground = "xkt_img_zhengrong_{0}_{1}";

/** A cell of the line-up, with the icon of the hero who stands in it. */
export class GridItem extends CellNode {
  private icon!: UiLoader;

  SetHeroHeadImgItem(icon: UiLoader): void {
    this.icon = icon;
  }

  override CellRefresh(cell: GridData): void {
    const { id, cond } = cell.con;
    const isOpen = cell.IsUnlock();
    this._cellRoot.child("LockNode", UiObject).visible = !isOpen;
    const text = this._cellRoot.child("LockTxt", UiObject);
    text.visible = !isOpen;
    if (!isOpen) text.text = GetSystemConStr(cond) || "";
    this.ShowGround(id);
    const hero = HeroModel.Ins.GetHeroData(cell.heroId);
    const star = hero?.GetCurStarConfig();
    this.icon.visible = isOpen && hero !== undefined && star !== undefined;
    if (hero && star) this.icon.url = GetHeroHeadImage(cell.heroId, star.heroImg);
  }

  /** Light and dark by turns. The picture of a corner is that of the top left one. */
  private ShowGround(id: number): void {
    const { columns } = CFG.impendingTowerGlobalConfig;
    const last = CFG.impendingTowerLineupconfig.length;
    const isRight = id % columns === 0;
    const isLow = id > last - columns;
    const isCorner = (isRight || id % columns === 1) && (isLow || id <= columns);
    const bg = this._cellRoot.child("GridBg", UiLoader);
    bg.url = GetImageUrl(format(ground, id % 2, isCorner ? 0 : 1)) ?? "";
    bg.setScale(isCorner && isRight ? -1 : 1, isCorner && isLow ? -1 : 1);
  }
}
