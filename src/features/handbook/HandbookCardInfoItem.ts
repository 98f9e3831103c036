import { CLanguage, TimeMgr } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { soundNumbers } from "../../shared/soundNumbers";
import { format } from "../../shared/text";
import { AddNotify_C, AnimHelper, LoopItemBase, SoundMgr } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import type { HandbookInfoData } from "./HandbookInfoData";
import { HandbookModel } from "./HandbookModel";

/** Seconds in which the veil lifts, and after which a claim counts as refused. */
const lifts = 0.7;
const patience = 10;

/** A stage that a hero can be merged to: veiled, until its award is taken. */
export class HandbookCardInfoItem extends LoopItemBase<HandbookInfoData> {
  private stage!: HandbookInfoData;
  private button!: UiComponent;
  /** The veil lifts: news wait. */
  private isPlaying = false;
  private glow: number | undefined;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.button = com.child("CardBtn", UiComponent);
    this.button.onClick(this, this.ReqGetAward);
  }

  override RefreshDataInfo(index: number, stage: HandbookInfoData): void {
    super.RefreshDataInfo(index, stage);
    if (this.isPlaying) return;
    this.stage = stage;
    this.Redraw();
  }

  private part(name: string): UiObject {
    return this.button.child(name, UiObject);
  }

  private Redraw(): void {
    TimeMgr.clearAll(this);
    this.part("RedNode").visible = this.stage.GetRed();
    this.InitIcon();
    this.SetText();
    this.com.touchable = true;
  }

  private InitIcon(): void {
    const { stage, heroData } = this.stage;
    const url = format(IconName.hero_maxmodel, heroData?.heroCon.id ?? 0, stage);
    for (const name of ["HeroIcon", "HeroIconMask"]) this.button.child(name, UiLoader).url = url;
    this.part("HeroIconMask").alpha = 1;
    const holder = this.button
      .child("ItemNode", UiComponent)
      .child("ItemIcon", UiComponent)
      .child("Glow", UiObject);
    if (this.stage.GetIsLock())
      this.glow ??= this.CreateSp(this.com.insId, effectNumbers.stageReady, holder.node);
    else {
      this.RemoveSingleSp(this.com.insId, this.glow);
      this.glow = undefined;
    }
  }

  private SetText(): void {
    const { isGetAward, stage } = this.stage;
    this.part("RankTxt").text = format(CLanguage.GetText("c134"), stage);
    this.part("RankTxt").visible = isGetAward;
    for (const name of ["ItemNode", "LockImage", "HeroIconMask"]) this.part(name).visible = !isGetAward;
    const award = this.stage.GetCnf()[stage - 1];
    if (isGetAward || !award) return;
    const goods = this.button.child("ItemNode", UiComponent);
    goods.child("ItemNum", UiObject).text = `X${award.count}`;
    goods.child("ItemIcon", UiComponent).child("Icon", UiLoader).url =
      GetItemIconUrl(GetItemData(award)) ?? "";
  }

  private ReqGetAward(): void {
    const { stage } = this;
    if (stage.isGetAward) return;
    if (!stage.GetIsLock()) {
      AddNotify_C(CLanguage.GetText("c135"));
      return;
    }
    this.com.touchable = false;
    this.isPlaying = true;
    SoundMgr.PlaySound(soundNumbers.heroChanged);
    AnimHelper.PlayAlphaAnim(this.part("HeroIconMask"), 1, 0, 0, lifts);
    this.part("LockImage").visible = false;
    const { insId } = this.com;
    this.CreateSp(insId, effectNumbers.stageBursts, this.part("effUp").node, null, () => this.Claim());
    this.CreateSp(insId, effectNumbers.stageGlows, this.part("effDown").node);
  }

  /** The answer draws the stage anew. Without one the veil falls again. */
  private Claim(): void {
    this.isPlaying = false;
    HandbookModel.Ins.C_heroBookStageAward(this.stage.heroData?.heroCon.id ?? 0, this.stage.stage);
    TimeMgr.onceSec(patience, this, this.Redraw);
  }

  override OnReleaseUI(): void {
    if (this.isPlaying) this.Claim();
    TimeMgr.clearAll(this);
    this.RemoveComSp(this.com.insId);
    this.glow = undefined;
    this.isPlaying = false;
  }
}
