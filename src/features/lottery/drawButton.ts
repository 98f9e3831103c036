import { CLanguage } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import type { LotteryBtn, LotteryData } from "./LotteryData";

/** Fills a `DrawButton`: what it does, and the keys that it takes. */
export function SetDrawBtn(btn: UiComponent, pool: LotteryData, button: LotteryBtn, ground = ""): void {
  if (ground) btn.child("btnBg", UiLoader).url = GetImageUrl(ground) ?? "";
  btn.child("btnIcon", UiLoader).url = pool.GetItemUrl(button);
  btn.child("btnNumTxt", UiObject).text = pool.GetKeyTxt(button);
  btn.child("btnTxt", UiObject).text = format(CLanguage.GetText("c11"), pool.GetTimes(button));
}
