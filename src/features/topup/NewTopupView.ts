import { UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { GetItemData } from "../goods/awards";
import { NewTopupModel } from "./NewTopupModel";
import { TopupView } from "./TopupView";

/** The first recharge: each gear brings a hero at once. */
export class NewTopupView extends TopupView {
  protected readonly model = NewTopupModel.Ins;
  protected readonly tabGroup = 8;
  protected readonly picture = "shouchong_banner_";

  override InitCell(): void {
    super.InitCell();
    this._animNode!.child("WarningTxt", UiObject).text = "单买一档之后，就不能再一起买了";
  }

  /** The largest. */
  protected FirstOf(waiting: readonly number[]): number | undefined {
    return waiting.at(-1);
  }

  protected About(gear: number): readonly [string, string] {
    const [{ awards }] = this.model.GetGearData(gear);
    const hero = awards.find(({ type }) => type === MoneyType.AWARD_HERO);
    return [(hero && GetItemData(hero).GetName()) ?? "", "碎片一次给齐，马上入队"];
  }
}
