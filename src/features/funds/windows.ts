import { CellTypeMap } from "../home/menu/MenuList";
import { MenuCellNewBee } from "./MenuCellNewBee";

export { GrowthFundView } from "./GrowthFundView";
export { NewBeeHeroView } from "./NewBeeHeroView";

CellTypeMap.NewBeeHeroView = MenuCellNewBee;
