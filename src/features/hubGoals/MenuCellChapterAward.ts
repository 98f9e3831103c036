import { EventSystem, GameEvent } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { GetItemIconUrl } from "../common/itemImages";
import { NumTOKMA } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { MenuCell } from "../home/menu/MenuCell";
import { RechargeGiftModel } from "./RechargeGiftModel";

/** The button of the chapter awards tells the next one. */
export class MenuCellChapterAward extends MenuCell {
  override OnLoad(): void {
    super.OnLoad();
    EventSystem.AddEvent(GameEvent.Event_RechargeGift_List, this, (actId) => {
      if (actId === this.actId) this.ShowNext();
    });
    this.ShowNext();
  }

  private get actId(): number {
    return Number(this.con.customCheckArg?.[0]);
  }

  private ShowNext(): void {
    const [next] = RechargeGiftModel.Ins.GetShowList(this.actId);
    const sign = this.component.child("SubIcon", UiComponent);
    sign.visible = next !== undefined;
    if (!next) return;
    const { desc, count, Awards } = next.con;
    this.component.child("Name", UiObject).text = format(desc, count);
    sign.child("SubIconText", UiObject).text = `X${NumTOKMA(Awards[0].count)}`;
    sign.child("iconImg", UiLoader).url = GetItemIconUrl(GetItemData(Awards[0]), true) ?? "";
  }
}
