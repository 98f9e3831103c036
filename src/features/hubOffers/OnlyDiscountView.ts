import { CLanguage, GameEvent } from "../../base";
import type { DiscountRow } from "../../shared/tables/hubEvents";
import { format } from "../../shared/text";
import type { ActivityRow } from "../activity/ActivityRowsModel";
import { OnlyDiscountModel } from "./OnlyDiscountModel";
import { PacksView } from "./PacksView";

/** The goods of the week. */
export class OnlyDiscountView extends PacksView<DiscountRow> {
  protected readonly model = OnlyDiscountModel.Ins;
  protected readonly news = GameEvent.Event_OnlyDiscount_List;

  protected Limit({ con, value }: ActivityRow<DiscountRow>): string {
    return format(CLanguage.GetText("c113"), con.BuyCount - value);
  }

  protected override Exchange({ id }: DiscountRow): void {
    this.model.S_operActSpecialBuy(this.actId, id);
  }
}
