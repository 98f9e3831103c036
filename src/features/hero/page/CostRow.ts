import type { UiList, UiObject } from "../../../engine";
import type { AwardRecord } from "../../../shared/tables";
import type { LoopList } from "../../../ui";
import { GetUpLvConsumeList, type ItemNumData } from "../../common/ItemNumData";

/** Costs that fill the row. */
const costsInRow = 3;

/** What a step costs, with a label before it; together they stay in the middle. */
export class CostRow {
  private readonly costs: ItemNumData[] = [];
  private readonly labelX: number;
  private readonly width: number;

  constructor(
    private readonly loop: LoopList<ItemNumData>,
    private readonly label: UiObject,
  ) {
    const { list } = loop;
    this.labelX = label.x;
    this.width = widthOf(list);
    loop.SetData(this.costs);
  }

  Show(consume: readonly AwardRecord[]): void {
    GetUpLvConsumeList(consume, this.costs);
    this.loop.StartCreate(false);
    this.loop.SetBouncebackEffect(false);
    this.label.x = this.labelX + ((costsInRow - this.costs.length) * this.width) / 2;
  }
}

function widthOf(list: UiList): number {
  const cost = list.getFromPool()!;
  list.returnToPool(cost);
  return cost.width + list.columnGap;
}
