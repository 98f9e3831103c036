import { CellTypeMap } from "../home/menu/MenuList";
import { MenuCellCarnival } from "./MenuCellCarnival";

export { SevenDayCarnivalView } from "./SevenDayCarnivalView";

CellTypeMap.SevenDayCarnivalView = MenuCellCarnival;
