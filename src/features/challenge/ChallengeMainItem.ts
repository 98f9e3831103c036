import { CFG, CLanguage, EventSystem, GameEvent, Language, RedDotEvent } from "../../base";
import { UiButton, type UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { PlayType } from "../../shared/battle";
import { RankCommType } from "../../shared/tables/rankComm";
import { format } from "../../shared/text";
import {
  AddNotify_S,
  CommonBtn,
  GetImageUrl,
  LoopItemBase,
  type LoopList,
  SpineAnimMgr,
  UIMgr,
} from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetSystemConStr, IsUnlock } from "../common/unlocks";
import type { ItemIconData } from "../goods/ItemIconData";
import { RankCommModel } from "../rankComm/RankCommModel";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { SuspensionTowerModel } from "../suspensionTower/SuspensionTowerModel";
import type { ChallengeMode } from "./ChallengeModel";

const dots: Readonly<Record<number, string>> = {
  [PlayType.SkyTower]: "Reddot_GoldenTemplate",
  [PlayType.SuspensionTower]: "Reddot_SuspensionTower",
  [PlayType.LostRelic]: "Reddot_FallenRelic",
};

/** What opens the window that a jump leads to. */
function doorOf(jump: number | undefined) {
  const { winName } = CFG.winJumpConfig[jump ?? 0] ?? {};
  return CFG.menuTableConfig.find(({ uiname }) => uiname === winName)?.unlockCond ?? [];
}

/** A challenge mode on its hub. */
export class ChallengeMainItem extends LoopItemBase<ChallengeMode> {
  private mode!: ChallengeMode;
  private awards!: LoopList<ItemIconData>;
  private boss: { effect: number; id: number | undefined } | null = null;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardsList", UiList), ItemIconLoop);
    com.onClick(this, this.Go);
    EventSystem.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowRed);
    EventSystem.AddEvent(GameEvent.Event_Rank_RefView, this, this.ShowStanding);
  }

  override RefreshDataInfo(index: number, mode: ChallengeMode): void {
    super.RefreshDataInfo(index, mode);
    this.mode = mode;
    const { playType, title, desc, bg, showAwards, viewJumpId } = mode;
    const door = doorOf(viewJumpId);
    const isLocked = viewJumpId !== undefined && !IsUnlock(door);
    const part = (name: string) => this.com.child(name, UiObject);
    this.com.touchable = !isLocked;
    for (const name of ["Cover", "TipsLock", "TipsTxt"]) part(name).visible = isLocked;
    part("TipsTxt").text = GetSystemConStr(door) || Language.GetStr("l75");
    // What opens the mode stands in its place.
    part("DesTxt").visible = !isLocked;
    this.com.child("Bg", UiLoader).url = GetImageUrl(`boss_img_banner_${bg}`) ?? "";
    // The first character stands out.
    part("NameTxt").text = title.slice(0, 1);
    part("RestTxt").text = title.slice(1);
    part("RestTxt").x = part("NameTxt").x + part("NameTxt").width - 8;
    part("DesTxt").text = desc;
    ShowAwards(this.awards, showAwards);
    CommonBtn.SetBtn(this.com.child("StartBtn", UiButton), "", Language.GetStr("l106"));
    this.ShowBoss();
    this.ShowRed();
    const isClimbing = playType === PlayType.SuspensionTower && viewJumpId !== undefined && !isLocked;
    part("SataGroup").visible = isClimbing;
    if (isClimbing) {
      this.ShowStanding();
      RankCommModel.Ins.CRankActInfo(RankCommType.ImpendingTower);
    }
  }

  private ShowBoss(): void {
    const effect = this.mode.EffectId;
    if (this.boss?.effect === effect) {
      SpineAnimMgr.Replay(this.boss.id);
      return;
    }
    SpineAnimMgr.RemoveSp(this.boss?.id);
    const holder = this.com.child("EffectNode", UiObject).node;
    this.boss = { effect, id: SpineAnimMgr.PlaySpAnim(effect, holder) };
  }

  private ShowRed(): void {
    const dot = dots[this.mode.playType];
    this.com.child("RedNode", UiObject).visible = this.com.touchable && RedDotMgr.Ins.GetRedDotNum(dot) > 0;
  }

  /** How far up the floating tower, and before how many others. */
  private ShowStanding(): void {
    const standing = this.com.child("SataGroup", UiObject) as UiComponent;
    const floor = format(CLanguage.GetText("c232"), Math.max(0, SuspensionTowerModel.Ins.curFloor));
    standing.child("SataTxt1", UiObject).text = `当前：${floor}`;
    const place = RankCommModel.Ins.GetRankList_Id(RankCommType.ImpendingTower)?.GetMyRankIndex() ?? -1;
    const text = place < 0 ? CLanguage.GetText("c305") : `第${place + 1}名`;
    standing.child("SataTxt2", UiObject).text = `排名：${text}`;
  }

  private Go(): void {
    const { viewJumpId } = this.mode;
    if (viewJumpId === undefined) AddNotify_S(Language.GetStr("l5"));
    else UIMgr.Instance.JumpView(viewJumpId);
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.boss?.id);
    this.boss = null;
  }
}
