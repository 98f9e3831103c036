import { CLanguage } from "../../base";
import type { UiComponent } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { ClientText } from "../../shared/texts";
import { CommonBtn, CommonBtnBg } from "../../ui";

const captions: Record<AwardState, ClientText> = {
  [AwardState.Open]: "c116",
  [AwardState.Claimed]: "c208",
  [AwardState.Claimable]: "c203",
  [AwardState.Locked]: "c207",
};

/**
 * The button that claims awards, in the size of rows: green with a red dot while it can, else grey with the reason. With
 * `canGo` it is blue as long as the goal is open, and leads there.
 */
export function ShowClaim(
  btn: UiComponent,
  state: AwardState,
  canGo = false,
  goText = CLanguage.GetText("c117"),
): void {
  const isClaimable = state === AwardState.Claimable;
  const isWay = canGo && state === AwardState.Open;
  const ground = isWay ? CommonBtnBg.Blue_175_71 : CommonBtnBg.Green_175_71;
  CommonBtn.SetBtn(btn, ground, isWay ? goText : CLanguage.GetText(captions[state]), "", isClaimable);
  CommonBtn.SetBtnState(btn, isClaimable || isWay);
}
