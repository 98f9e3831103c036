import { GameEvent, RedDotEvent } from "../../../base";
import { UiComponent, UiLoader, UiObject, UiProgressBar, UiText } from "../../../engine";
import { CellNode, GetImageUrl, UIMgr, WinConfig } from "../../../ui";
import { NumTOMA } from "../../common/MoneyHelp";
import { PlayerPropType } from "../../player/PlayerData";
import { PlayerInfoModel } from "../../player/PlayerInfoModel";
import { PlayerModel } from "../../player/PlayerModel";
import { RedDotMgr } from "../../reddot/RedDotMgr";

const profile = "PlayerInfoView";
/** In `winJumpConfig`. */
const vipJump = 16;
/** A bar that is as good as empty still shows that it is one. */
const leastShare = 0.01;

/** Who the player is: portrait, name, level and fight power. */
export class TopNode extends CellNode {
  override OnInitUI(): void {
    this.UpdateView();
    this._cellRoot.child("ClickBtn", UiObject).onClick(this, this.OpenProfile);
    const vip = this._cellRoot.child("VipBg", UiObject);
    vip.onClick(this, this.OnVipBgClick);
    vip.visible = this.text("VipTxt").visible = "VipView" in WinConfig;
    // After a lost connection all values may have changed without a word.
    this.AddEvent(GameEvent.Event_Player_Init, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Update_Prop, this, this.UpdateProp);
    this.AddEvent(GameEvent.Event_PlayerInformation_Refresh, this, this.UpdateIconAndName);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefreshRedNode);
  }

  override UpdateView(): void {
    const { P_Actor_Level, P_Actor_Exp, P_Actor_Power, P_Actor_Vip_Lv } = PlayerPropType;
    for (const type of [P_Actor_Level, P_Actor_Exp, P_Actor_Power, P_Actor_Vip_Lv]) this.UpdateProp(type);
    this.UpdateIconAndName();
    this.RefreshRedNode();
  }

  UpdateProp(type: number): void {
    const player = PlayerModel.Ins;
    if (type === PlayerPropType.P_Actor_Level) this.text("LvTxt").text = `Lv.${player.GetPlayerLevel() ?? 1}`;
    else if (type === PlayerPropType.P_Actor_Vip_Lv)
      this.text("VipTxt").text = `V.${player.GetPlayerVipLevel()}`;
    else if (type === PlayerPropType.P_Actor_Power)
      this.text("BpTxt").text = NumTOMA(player.GetPlayerPower());
    // A new level asks for more experience, so the bar follows both.
    if (type !== PlayerPropType.P_Actor_Exp && type !== PlayerPropType.P_Actor_Level) return;
    const share = (player.GetPropValue(PlayerPropType.P_Actor_Exp) ?? 0) / (player.GetLevelUpExp() ?? 1);
    this._cellRoot.child("LevelProgressBar", UiProgressBar).value = Math.max(leastShare, share);
  }

  UpdateIconAndName(): void {
    const { iconName, frameName } = PlayerInfoModel.Ins.inUseIconFrame;
    this.text("NameTxt").text = PlayerModel.Ins.playerData.name;
    const portrait = this._cellRoot.child("IconFrame", UiComponent);
    portrait.child("Icon", UiLoader).url = (iconName && GetImageUrl(iconName)) || "";
    portrait.child("IconFrame", UiLoader).url = (frameName && GetImageUrl(frameName)) || "";
  }

  RefreshRedNode(): void {
    const isWaiting = profile in WinConfig && RedDotMgr.Ins.GetRedDotNum(profile) > 0;
    this._cellRoot.child("IconFrame", UiComponent).child("RedNode", UiObject).visible = isWaiting;
  }

  OnVipBgClick(): void {
    UIMgr.Instance.JumpView(vipJump);
  }

  private OpenProfile(): void {
    if (!(profile in WinConfig)) return;
    UIMgr.Instance.OpenWin(profile);
    PlayerModel.Ins.CPlayerRenameInfo();
  }

  private text(name: string): UiText {
    return this._cellRoot.child(name, UiText);
  }
}
