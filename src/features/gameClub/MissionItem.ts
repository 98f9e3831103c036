import { CLanguage } from "../../base";
import { UiComponent, UiObject, UiText } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { CommonBtn, LoopItemBase } from "../../ui";
import { ItemIcon } from "../common/ItemIcon";
import { GetItemData } from "../goods/awards";
import { GameMomentModel, gameAwardTipsTxt } from "./GameMomentModel";

const colors = { done: "#00ff2a", open: "#FF0000" };

/** What there is to do today, with its award. */
export class MissionItem extends LoopItemBase<AwardRecord> {
  private readonly icon = ItemIcon.Create();

  private get kind(): number {
    return this.index + 1;
  }

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon.InitItem(com.child("itemIcon", UiComponent));
    com.child("getBtn", UiComponent).onClick(this, this.Claim);
  }

  override RefreshDataInfo(index: number, award: AwardRecord): void {
    super.RefreshDataInfo(index, award);
    const { kind } = this;
    const model = GameMomentModel.Ins;
    const isClaimed = model.CheckMisGetAward(kind);
    const canClaim = model.CheckCanGetAward(kind);
    const [done, needed] = model.GetCount(kind);
    const isDone = isClaimed || canClaim;
    this.icon.SetItemData(GetItemData(award));
    this.com.child("missionText", UiText).text = format(
      CLanguage.GetText(gameAwardTipsTxt[kind]),
      isDone ? colors.done : colors.open,
      Math.min(done, needed),
      needed,
    );
    this.com.child("DoneBg", UiObject).visible = isDone;
    const button = this.com.child("getBtn", UiComponent);
    CommonBtn.SetBtnState(button, canClaim);
    CommonBtn.SetBtnTxt(button, CLanguage.GetText(isDone ? "c436" : "c435"));
    CommonBtn.SetBtnRedNode(button, canClaim);
  }

  private Claim(): void {
    if (GameMomentModel.Ins.CheckCanGetAward(this.kind)) GameMomentModel.Ins.CWxClubAward(this.kind);
  }

  override OnReleaseUI(): void {
    this.icon.Dispose();
  }
}
