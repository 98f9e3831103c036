import { CellTypeMap } from "../home/menu/MenuList";
import { MenuCellPig } from "./MenuCellPig";

export { GoldenPigView } from "./GoldenPigView";

CellTypeMap.GoldenPigView = MenuCellPig;
