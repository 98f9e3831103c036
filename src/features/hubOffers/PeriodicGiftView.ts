import { GameEvent, Language } from "../../base";
import type { PeriodicPackRow } from "../../shared/tables/hubEvents";
import { format } from "../../shared/text";
import type { ActivityRow } from "../activity/ActivityRowsModel";
import { PacksView } from "./PacksView";
import { PeriodicGiftModel } from "./PeriodicGiftModel";

/** A shelf that fills up again by itself. */
export class PeriodicGiftView extends PacksView<PeriodicPackRow> {
  protected readonly model = PeriodicGiftModel.Ins;
  protected readonly news = GameEvent.Event_PeriodicGift_InfoUpdate;

  protected Limit({ con, value }: ActivityRow<PeriodicPackRow>): string {
    return format(Language.GetStr("l19"), con.BuyCount - value);
  }
}
