import type { TowerFloorRow } from "../../shared/tables/suspensionTower";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

/** A row of the tower as its window lists it: a floor, the chest above them, or the ground below. */
export class NewSkyTowerFloorData {
  constructor(
    /** Within its tower, from 1; 0 is the ground. */
    private readonly floor: number,
    readonly config?: TowerFloorRow,
    readonly chestNode = false,
  ) {}

  /** The ground. */
  get visualNode(): boolean {
    return !this.config && !this.chestNode;
  }

  GetFloor(): number {
    return this.floor;
  }

  /** Whether the floor was won. */
  GetState(): boolean {
    return this.config !== undefined && SuspensionTowerModel.Ins.curFloor >= this.config.selfId;
  }
}
