import { Language } from "../../base";
import type { UiButton } from "../../engine";
import { CommonBtn } from "../../ui";
import { GetPriceIcon } from "../shop/price";
import { ChallengeModel } from "./ChallengeModel";

/** The button that starts a fight tells what the fight costs, over a `TwoLineButton` of the layout. */
export function ShowStart(btn: UiButton): void {
  const price = ChallengeModel.Ins.GetPrice();
  CommonBtn.SetTwoLineBtn({
    btn,
    iconName: price && GetPriceIcon(price),
    content1: Language.GetStr("l197"),
    content2: price ? ` ${price.count}` : `剩余免费${ChallengeModel.Ins.GetCurTime()}次`,
    red: !price,
  });
}
