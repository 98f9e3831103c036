import { Language } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { AddNotify_C, GetImageUrl } from "../../ui";
import { DayilySignInModel } from "./DayilySignInModel";

/** How a day's card stands: it can be claimed today, or is still to come. */
export function stateOf(day: number): AwardState {
  const model = DayilySignInModel.Ins;
  const signed = model.GetSigninDay();
  if (day <= signed) return AwardState.Claimed;
  const isToday = day === signed + 1 && model.GetTodaySigninStatus() === 0;
  return isToday ? AwardState.Claimable : AwardState.Open;
}

/** What the cards of all seven days have in common. `ground` names the pictures of a kind of card. */
export function showDay(card: UiComponent, day: number, ground = ""): AwardState {
  const state = stateOf(day);
  const isToday = state === AwardState.Claimable;
  card.child("DayTxt", UiObject).text = `第${day}天`;
  card.child("Bg", UiLoader).url = GetImageUrl(`qiandao_img_list_${isToday ? "h" : "n"}${ground}`) ?? "";
  card.child("Mask", UiObject).visible = state === AwardState.Claimed;
  card.child("RedNode", UiObject).visible = isToday;
  return state;
}

export function tapDay(day: number): void {
  const state = stateOf(day);
  const wait = day - DayilySignInModel.Ins.GetSigninDay();
  if (state === AwardState.Claimable) DayilySignInModel.Ins.DailySignin(day);
  else if (state === AwardState.Claimed) AddNotify_C(Language.GetStr("l146"));
  else AddNotify_C(format(Language.GetStr("l147"), wait));
}
