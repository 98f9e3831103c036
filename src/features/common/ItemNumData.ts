import type { AwardRecord } from "../../shared/tables";
import { GetItemData } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetHbCount, NumTOKMA } from "./MoneyHelp";

/** Colours of what the player has of a cost. */
const enough = "#009311";
const lacking = "#f92c49";

/** One line of a cost: what is needed, and how much of it is there. */
export class ItemNumData {
  constructor(
    public itemIconData: ItemIconData,
    public targetCount = 0,
  ) {}

  GetHaveCount(): number | undefined {
    const { moneyType, childId = 0 } = this.itemIconData;
    return moneyType && GetHbCount(moneyType, childId);
  }

  GetNumStr(): string {
    const have = this.GetHaveCount() ?? 0;
    const color = have >= this.targetCount ? enough : lacking;
    return `[color=${color}]${NumTOKMA(have)}[/color]/${NumTOKMA(this.targetCount)}`;
  }
}

/** Fills the list anew. The icons show no count of their own. */
export function GetUpLvConsumeList(consume: readonly AwardRecord[], consumeList: ItemNumData[]): void {
  consumeList.length = 0;
  for (const cost of consume) {
    const record = GetItemData(cost);
    record.count = 0;
    consumeList.push(new ItemNumData(record, cost.count));
  }
}
