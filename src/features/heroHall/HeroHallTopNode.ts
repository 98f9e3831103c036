/*
 * Fills a cell with a hero's level and picture and places it where the caller says.
 */
import { CLanguage, Language } from "../../base";
import { UiLoader, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { CellNode } from "../../ui";
import type { HeroData } from "../hero/HeroData";
import { HeroHallModel } from "./HeroHallModel";

/** One of the strongest beside the spring. The last of them gives it its level. */
export class HeroHallTopNode extends CellNode {
  SetPos(x: number, y: number): void {
    this._cellRoot.setXY(x, y);
  }

  /** Positions count from 1. */
  Show(hero: HeroData, position: number): void {
    const { heroCon, level } = hero;
    // With a maxCount of 4, position 4 gets the special text c256, and positions 1 to 3 the
    // ordinary l1.
    const isLast = position === HeroHallModel.Ins.maxCount;
    const text = isLast ? CLanguage.GetText("c256") : Language.GetStr("l1");
    this._cellRoot.child("Level", UiText).text = format(text, level);
    // Without a star row the picture's name is built with an empty last part.
    const image = hero.GetCurStarConfig()?.heroImg ?? "";
    this._cellRoot.child("HeroImage", UiLoader).url = format(IconName.hero_maxmodel, heroCon.id, image);
  }
}
