import { CFG } from "../../../base";
import { UiList, UiObject, UiText } from "../../../engine";
import type { hero } from "../../../net/schema/schema.js";
import { MoneyType } from "../../../shared/money";
import type { HeroRow } from "../../../shared/tables/heroes";
import { BaseView } from "../../../ui";
import { IconRow } from "../../common/IconRow";
import { GetHbConfigId } from "../../goods/awards";
import { ItemIconData } from "../../goods/ItemIconData";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroUnLockView: Pick<hero.Unlock, "list">;
  }
}

class HeroUnLockItem extends IconRow<HeroRow> {
  override RefreshDataInfo(index: number, row: HeroRow): void {
    super.RefreshDataInfo(index, row);
    const moneyType = MoneyType.AWARD_HERO;
    this.com.child("ItemTitle", UiText).text = row.name;
    this.com.child("ItemContent", UiText).text = row.heroDec;
    this.icon.SetItemData(
      Object.assign(new ItemIconData(), {
        id: GetHbConfigId(moneyType, row.id),
        childId: row.id,
        count: 0,
        moneyType,
      }),
    );
  }
}

/** Rows that fit without scrolling. */
const inView = 2;

/** Heroes that can be found from now on. */
export class HeroUnLockView extends BaseView {
  override InitCell(): void {
    const frame = this._animNode!;
    const rows = this.GetViewData<Pick<hero.Unlock, "list">>()!.list.flatMap(
      (id) => CFG.heroConfig[id] ?? [],
    );
    const loop = this.MakeList(frame.child("AwardsList", UiList), HeroUnLockItem);
    loop.SetTouchEffect(rows.length > inView);
    if (rows.length === 1) {
      loop.list.viewHeight /= 2;
      loop.list.y += loop.list.viewHeight / 2;
    }
    loop.SetData(rows);
    loop.StartCreate();
    frame.child("GetAwardBtn", UiObject).onClick(this, this.CloseWin);
  }
}
