import { stage, UiButton, UiComponent, UiLoader, UiObject } from "../../engine";
import { CellNode } from "../../ui";
import { GetHeroHeadImage } from "../common/itemImages";
import { HeroModel } from "../hero/HeroModel";
import { firstImage, type MinMingPosData } from "./MinMingPosData";

/** Turns a picture to its mirror image. */
const mirrored = 180;

/** A pit, and who digs there. */
export class MiningPosItem extends CellNode {
  private index = 0;
  private itemClick: ((index: number) => void) | null = null;

  override OnInitUI(): void {
    for (const name of ["AddBtn", "BattleBtn", "LockNode"])
      this._cellRoot.child(name, UiButton).onClick(this, () => this.itemClick?.(this.index));
  }

  SetItemClick(itemClick: (index: number) => void): void {
    this.itemClick = itemClick;
  }

  SetTipsShow(show: boolean): void {
    this._cellRoot.child("Tips", UiObject).visible = show;
  }

  RefreshDataInfo(index: number, pit: MinMingPosData): void {
    this.index = index;
    const hero = this._cellRoot.child("MiningHero", UiComponent);
    const isOpen = pit.CanUnLock();
    const isManned = pit.heroId > 0;
    const show = (name: string, isShown: boolean, holder = this._cellRoot) => {
      holder.child(name, UiObject).visible = isShown;
    };
    show("AddBtn", isOpen && !isManned);
    show("LockNode", !isOpen);
    show("NoBattle", !isManned);
    show("BattleBtn", isManned);
    show("mask", !isOpen || !isManned, hero);
    for (const name of ["HeroImg", "Halmet", "dizuo"]) show(name, isManned, hero);
    if (isManned) ShowMiner(hero, pit.heroId, pit.GetPos());

    const [x, y] = pit.minmingConfig.heroPos;
    this._cellRoot.setXY(x, y);
    // Everybody looks to the middle.
    const skewY = x < stage.designWidth / 2 ? mirrored : 0;
    hero.skewY = skewY;
    this._cellRoot.child("NoBattle", UiObject).skewY = skewY;
  }
}

/** A hero with his lamp, over a `Miner` of the layout. Without a place the lamp stays where it was. */
export function ShowMiner(node: UiComponent, heroId: number, lamp?: readonly [x: number, y: number]): void {
  const image = HeroModel.Ins.GetHeroData(heroId)?.GetCurStarConfig()?.heroImg ?? firstImage;
  node.child("HeroImg", UiLoader).url = GetHeroHeadImage(heroId, image);
  if (lamp) node.child("Halmet", UiObject).setXY(...lamp);
}
