import { CFG } from "../../base";
import type { MilestoneRow } from "../../shared/tables/handbook";
import { HandbookModel } from "./HandbookModel";

/** How far a bar is filled. */
export interface HbPointProgress {
  curProgress: number;
  targetProgress: number;
}

const full: HbPointProgress = { curProgress: 100, targetProgress: 100 };

/** A milestone of the handbook's points. Its bar leads up to the next one; the last has none. */
export class HandbookPointData {
  constructor(
    /** Place in the table. */
    readonly index: number,
  ) {}

  GetPointCon(): MilestoneRow {
    return CFG.pointsConfig[this.index];
  }

  private get next(): MilestoneRow | undefined {
    return CFG.pointsConfig[this.index + 1];
  }

  GetTaskProgress(): HbPointProgress {
    const { allPoint } = HandbookModel.Ins;
    const { count } = this.GetPointCon();
    if (!this.next || allPoint >= this.next.count) return full;
    return { curProgress: allPoint - count, targetProgress: this.next.count - count };
  }

  /** The mark of the present points stands on this bar. Points beyond the last milestone stay at its top. */
  ShowCurNode(): boolean {
    if (!this.next) return false;
    const { allPoint } = HandbookModel.Ins;
    const { count } = this.GetPointCon();
    const isLast = this.index === CFG.pointsConfig.length - 2;
    return isLast ? allPoint >= count : count < allPoint && allPoint <= this.next.count;
  }
}
