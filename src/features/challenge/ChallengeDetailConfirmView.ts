import { CFG, Language } from "../../base";
import { Ease, KitTween, UiButton, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import type { TempleFloorRow } from "../../shared/tables/challenge";
import { format } from "../../shared/text";
import { AddNotify_S, CellNode, GetImageUrl, type LoopList, SpineAnimMgr } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { HeroModel } from "../hero/HeroModel";
import { ChallengeModel } from "./ChallengeModel";
import { ShowStart } from "./startButton";

/** Introduces the boss of a floor before the fight. */
export class ChallengeDetailConfirmView extends CellNode {
  private floor: TempleFloorRow | null = null;
  private box!: UiComponent;
  private awards!: LoopList<ItemIconData>;
  private boss: number | undefined;
  /** Scale of bosses here. */
  private size = 1;

  override OnInitUI(): void {
    this.box = this._cellRoot.child("Box", UiComponent);
    this.size = this.box.child("BossEffectNode", UiObject).scaleX;
    this.awards = this.MakeList(this.box.child("List", UiList), ItemIconLoop);
    const close = this.box.child("TcTitleNode", UiComponent).child("CloseBtn", UiObject);
    for (const way of [close, this._cellRoot.child("Mask", UiObject)]) way.onClick(this, this.CloseView);
    this.box.child("StartBtn", UiButton).onClick(this, this.Start);
    this.SetActive(false);
  }

  OpenView(floor: TempleFloorRow): void {
    this.floor = floor;
    const { selfId, name, bossAttrRes, bossAttrDesc, fristReward, animationScale } = floor;
    const part = (child: string) => this.box.child(child, UiObject);
    this.box.child("TcTitleNode", UiComponent).child("TitleTxt", UiObject).text = name;
    part("DesTxt").text = bossAttrDesc;
    const group = this.box.child("AtkGroup", UiComponent);
    group.visible = bossAttrRes !== undefined;
    const [job = 0, share = 0] = bossAttrRes ?? [];
    part("AtkTxt").text = bossAttrRes ? `-${Math.round(share * 100)}%` : Language.GetStr("l215");
    group.child("JobTxt", UiObject).text = `${CFG.heroQualityConfig[job]?.name ?? ""}系伤害`;
    group.child("AtkImg", UiLoader).url = GetImageUrl(format(IconName.jinrizhufu_icon, job)) ?? "";
    ShowAwards(this.awards, fristReward);
    // While some are free the button says so.
    part("LeftTxt").text = ChallengeModel.Ins.GetPrice() ? "免费次数已用完" : "";
    ShowStart(this.box.child("StartBtn", UiButton));
    SpineAnimMgr.RemoveSp(this.boss);
    const holder = part("BossEffectNode");
    const { x = 1, y = 1 } = animationScale ?? {};
    holder.setScale(x * this.size, y * this.size);
    this.boss = SpineAnimMgr.PlaySpAnim(effectNumbers.templeBoss + selfId, holder.node);
    this.SetActive(true);
    KitTween.to2(0.8, 0.8, 1, 1, 0.24).setEase(Ease.backOut).setTarget(this.box, ["scaleX", "scaleY"]);
  }

  CloseView(): void {
    this.SetActive(false);
    SpineAnimMgr.RemoveSp(this.boss);
    this.boss = undefined;
  }

  /** It was drawn as it opened: the floor may have been won meanwhile, on another device. */
  private Start(): void {
    const model = ChallengeModel.Ins;
    if (!this.floor || this.floor.selfId > model.GetCurPassedFloor() + 1) return;
    if (!HeroModel.Ins.BattleIsMax())
      AddNotify_S(format(Language.GetStr("l43"), CFG.heroGlobalConfig.maxWarNum));
    else if (this.floor.selfId <= model.GetCurPassedFloor()) model.Sweep();
    else model.ChallengeEnter(this.floor.selfId);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.boss);
    this.boss = undefined;
    this.floor = null;
  }
}
