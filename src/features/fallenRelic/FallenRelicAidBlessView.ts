import { CFG, CLanguage, GameEvent } from "../../base";
import { UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { CommonBtn, CommonBtnBg, LoopItemBase, type LoopList, TcBaseView } from "../../ui";
import { HeroSkillItem } from "../hero/skills/HeroSkillItem";
import type { HeroSkillItemData } from "../hero/skills/HeroSkillItemData";
import { GSdk } from "../platform/GSdk";
import { GetPriceIcon } from "../shop/price";
import { FallenRelicModel } from "./FallenRelicModel";

/** A blessing: an ad sets it until the day ends. */
class FallenRelicAidBlessItem extends LoopItemBase<HeroSkillItemData> {
  private readonly icon = new HeroSkillItem();
  private btn!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon.Init(com.child("SkillItem", UiComponent));
    this.btn = com.child("Btn", UiButton);
    this.btn.onClick(this, () => {
      const ad = CFG.lostRelicGlobalConfig.helpSkillConsume[this.index];
      if (ad) GSdk.GSDKAd(ad.id);
    });
  }

  override RefreshDataInfo(index: number, blessing: HeroSkillItemData): void {
    super.RefreshDataInfo(index, blessing);
    this.icon.RefreshDataInfo(index, blessing);
    this.com.child("DescTxt", UiObject).text = FallenRelicModel.Ins.GetSkillDes(blessing.skillId);
    const isSet = FallenRelicModel.Ins.bless[index] === 1;
    this.com.child("DoneBg", UiObject).visible = isSet;
    const price = CFG.lostRelicGlobalConfig.helpSkillConsume[index];
    const text = CLanguage.GetText(isSet ? "c126" : "c221");
    CommonBtn.SetBtn(this.btn, CommonBtnBg.Blue_175_71, text, price && GetPriceIcon(price));
    CommonBtn.HideBtnIcon(this.btn, isSet);
    CommonBtn.SetBtnState(this.btn, !isSet);
  }
}

/** Blessings for the next fights in the lost relic. */
export class FallenRelicAidBlessView extends TcBaseView {
  private blessings!: LoopList<HeroSkillItemData>;

  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c337"));
    this.blessings = this.MakeList(this._animNode!.child("List", UiList), FallenRelicAidBlessItem);
    this.blessings.SetData(FallenRelicModel.Ins.GetBlessData());
    this.blessings.StartCreate(false);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_FallenRelic_AllInfo, this, () => this.blessings.RefreshVirtualList());
  }
}
