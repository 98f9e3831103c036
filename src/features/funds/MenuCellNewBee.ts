import { CFG } from "../../base";
import { UiLoader } from "../../engine";
import { GetImageUrl } from "../../ui";
import { MenuCell } from "../home/menu/MenuCell";
import { NewBeeHeroModel } from "./NewBeeHeroModel";

/** The hero fund's button shows who it is about. */
export class MenuCellNewBee extends MenuCell {
  override OnLoad(): void {
    super.OnLoad();
    const { actId = 0 } = NewBeeHeroModel.Ins.GetCurActdata() ?? {};
    const row = CFG.heroActConfig[actId];
    const url = row && GetImageUrl(`ztyx_icon_actIcon_${row.actIcon}`);
    if (url) this.component.child("IconImg", UiLoader).url = url;
  }
}
