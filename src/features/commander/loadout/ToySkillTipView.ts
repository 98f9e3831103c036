import { type UiComponent, UiList, UiObject } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { BaseView, LoopItemBase, type LoopList, SpineAnimMgr, UIMgr } from "../../../ui";
import { type CommonSkillItemData, SkillState } from "../../common/CommonSkillItemData";
import { CommanderModel } from "../CommanderModel";

declare module "../../../ui/windows" {
  interface WindowArgs {
    /** The skill three times, once for each slot. */
    ToySkillTipView: CommonSkillItemData[];
  }
}

/** A slot that the skill may take, or not. */
class ToyTipItem extends LoopItemBase<CommonSkillItemData> {
  private offer!: CommonSkillItemData;
  private light: number | undefined;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Take);
  }

  override RefreshDataInfo(index: number, offer: CommonSkillItemData): void {
    super.RefreshDataInfo(index, offer);
    this.offer = offer;
    const holder = this.com.child("EffectNode", UiObject);
    holder.visible = offer.showEff;
    if (!offer.showEff) return;
    if (this.light === undefined)
      this.light = SpineAnimMgr.PlaySpAnim(effectNumbers.slotOffered, holder.node);
    else SpineAnimMgr.Replay(this.light);
  }

  /** Whoever was there is free from now on. */
  private Take(): void {
    const { id, skillType, showEff } = this.offer;
    if (showEff) {
      const model = CommanderModel.Ins;
      const before = model.GetBattleSkillArray(skillType)[this.index];
      model.GetSkillData(skillType, before)?.SetState(SkillState.State_Actived, true);
      model.CCommanderSkill(id, this.index + 1, skillType);
    }
    UIMgr.Instance.CloseWin("ToySkillTipView");
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.light);
    this.light = undefined;
  }
}

/** Over the slots: where does the chosen skill go? */
export class ToySkillTipView extends BaseView {
  private loop!: LoopList<CommonSkillItemData>;

  override InitCell(): void {
    this.loop = this.MakeList(this._node!.child("OfferList", UiList), ToyTipItem);
    this.loop.SetData(this.GetViewData<CommonSkillItemData[]>());
    this.loop.StartCreate();
    this.loop.SetBouncebackEffect(false);
  }

  override OnEnable(offers?: unknown): void {
    if (offers) this.loop.SetData(offers as CommonSkillItemData[]);
    this.loop.RefreshVirtualList();
  }
}
