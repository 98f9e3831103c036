import { CFG, CLanguage } from "../../base";
import { type UiComponent, type UiList, UiLoader, type UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { format } from "../../shared/text";
import { GetImageUrl, LoopItemBase, type LoopList, SpineAnimMgr, UIMgr } from "../../ui";
import { ChestOpening } from "../common/ChestOpening";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { NumTOKMA } from "../common/MoneyHelp";
import { GetItemDatas } from "../goods/awards";
import { ItemDataType, type ItemIconData } from "../goods/ItemIconData";
import type { NewSkyTowerFloorData } from "./NewSkyTowerFloorData";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

export const chestImage = { closed: "vip_img_baoxiang_jin01", open: "vip_img_baoxiang_jin02" };

/** The ground below the lowest floor; the window reckons with it. */
export const groundHeight = 50;

/** A storey of the tower, the chest on its top, or its ground. */
export class SuspensionTowerListItem extends LoopItemBase<NewSkyTowerFloorData> {
  private floor!: NewSkyTowerFloorData;
  private fullHeight = 0;
  private awards!: LoopList<ItemIconData>;
  private boss: { effect: number; id: number | undefined } | null = null;
  private waiting: number | undefined;
  private readonly opening = new ChestOpening();

  private get model(): SuspensionTowerModel {
    return SuspensionTowerModel.Ins;
  }

  private part(path: string): UiObject {
    return this.com.getChildByPath(path)!;
  }

  override Init(com: UiComponent): void {
    super.Init(com);
    this.fullHeight = com.height;
    this.awards = this.MakeList(this.part("FloorGroup.AwardGroup.AwardList") as UiList, ItemIconLoop);
    this.part("ChestGroup.ChestBtn").onClick(this, this.GetAward);
    for (const torch of ["FireNode1", "FireNode2"])
      this.CreateSp(com.insId, effectNumbers.torch, this.part(`FloorGroup.${torch}`).node);
  }

  override RefreshDataInfo(index: number, floor: NewSkyTowerFloorData): void {
    super.RefreshDataInfo(index, floor);
    this.opening.End();
    this.floor = floor;
    const { config, chestNode, visualNode } = floor;
    this.com.height = visualNode ? groundHeight : this.fullHeight;
    const picture = visualNode ? "tower_ground" : chestNode ? "tower_top" : "tower_floor";
    this.com.child("Bg", UiLoader).url = GetImageUrl(picture) ?? "";
    this.part("FloorGroup").visible = config !== undefined;
    this.part("ChestGroup").visible = chestNode;
    this.part("TitleTxt").text = config ? format(CLanguage.GetText("c232"), floor.GetFloor()) : "";
    if (chestNode) this.ShowChest();
    else SpineAnimMgr.SetActive(this.waiting, false);
    if (config) this.ShowFloor(config.power);
  }

  private ShowFloor(power: number): void {
    const { config } = this.floor;
    const isPassed = this.floor.GetState();
    this.part("FloorGroup.BattlePointGroup.BattlePointTxt").text = NumTOKMA(power);
    this.part("FloorGroup.PassedGroup").visible = isPassed;
    this.part("FloorGroup.AwardGroup").visible = !isPassed;
    this.awards.SetData(isPassed ? [] : GetItemDatas(config!.fristReward, ItemDataType.offfLine));
    this.awards.RefreshVirtualList();
    this.ShowBoss(config!.effectId, config!.animationScale);
    SpineAnimMgr.SetActive(this.boss?.id, !isPassed);
  }

  private ShowBoss(effect: number, { x, y }: { x: number; y: number }): void {
    const holder = this.part("FloorGroup.BossEffectNode");
    holder.setScale(x, y);
    if (this.boss?.effect === effect) return;
    SpineAnimMgr.RemoveSp(this.boss?.id);
    this.boss = { effect, id: SpineAnimMgr.PlaySpAnim(effect, holder.node) };
  }

  private ShowChest(): void {
    const isReady = this.model.canOpenChest;
    const image = this.model.GetCurTowerAwardSatae() === 1 ? chestImage.open : chestImage.closed;
    const chest = this.part("ChestGroup.ChestTopImg") as UiLoader;
    chest.url = GetImageUrl(image) ?? "";
    // One that waits is drawn by its effect, once that has arrived.
    const showImage = () => {
      chest.visible = !(this.model.canOpenChest && SpineAnimMgr.GetSkeletonNode(this.waiting));
    };
    if (isReady) {
      this.waiting ??= SpineAnimMgr.PlaySpAnim(
        effectNumbers.milestoneReady,
        this.part("ChestGroup.effWaitObj").node,
        showImage,
      );
    }
    showImage();
    SpineAnimMgr.SetActive(this.waiting, isReady);
  }

  /** Opens the chest, or tells what it holds. */
  GetAward(): void {
    if (!this.floor.chestNode) return;
    const button = this.part("ChestGroup.ChestBtn");
    if (!this.model.canOpenChest) {
      const { awards } = CFG.impendingTowerChestAwardsconfig[this.model.curTowerId];
      UIMgr.Instance.OpenWin("AwardsTipsViewMin", [
        GetItemDatas(awards),
        button.localToGlobal(button.width / 2, button.height / 4),
      ]);
      this.model.awardsTip = true;
      return;
    }
    if (this.opening.isOn) return;
    SpineAnimMgr.SetActive(this.waiting, false);
    const chest = this.part("ChestGroup.ChestTopImg");
    chest.visible = false;
    const opened = () => {
      chest.visible = true;
      this.model.GetCurTowerAward();
    };
    this.opening.Play(this.part("ChestGroup.effOpenObj"), opened, effectNumbers.milestoneOpens);
  }

  override OnReleaseUI(): void {
    this.opening.End();
    for (const effect of [this.boss?.id, this.waiting]) SpineAnimMgr.RemoveSp(effect);
    this.RemoveComSp(this.com.insId);
  }
}
