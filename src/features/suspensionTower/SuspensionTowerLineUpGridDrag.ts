import { GridDrag } from "../common/GridDrag";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";

/** The icon of a cell of the tower's line-up. */
export class SuspensionTowerLineUpGridDrag extends GridDrag {
  constructor(
    /** Those of all cells, by place. */
    private readonly gridDrags: readonly SuspensionTowerLineUpGridDrag[],
  ) {
    super();
  }

  private placeOf(column: number, row: number): number {
    return row * this.maxColumn + column;
  }

  CanExChange(column: number, row: number): boolean {
    return SuspensionTowerLineUpModel.Ins.GetGridData(this.placeOf(column, row) + 1)?.IsUnlock() ?? false;
  }

  GetGridGrid(column: number, row: number): SuspensionTowerLineUpGridDrag | undefined {
    return this.gridDrags[this.placeOf(column, row)];
  }
}
