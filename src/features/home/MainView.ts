import { CFG, GameEvent } from "../../base";
import { SkeletonNode, UiComponent, UiLoader, UiObject, UiProgressBar, UiText } from "../../engine";
import { MoneyType } from "../../shared/money";
import { BaseView, GetImageUrl, UIMgr } from "../../ui";
import { NumTOKMA } from "../common/MoneyHelp";
import { PlayerPropType } from "../player/PlayerData";
import { PlayerInfoModel } from "../player/PlayerInfoModel";
import { PlayerModel } from "../player/PlayerModel";
import { ChapterModel } from "./ChapterModel";
import { garden } from "./homeAssets";

const balances = [MoneyType.AWARD_ENERGY, MoneyType.AWARD_GOLD, MoneyType.AWARD_DIAMOND];

/** The home screen: the player's name, level and money over the garden where the heroes wait. */
export class MainView extends BaseView {
  private bar!: UiComponent;

  override OnInitUI(): void {
    super.OnInitUI();
    this.bar = this._viewIns.child("Node", UiComponent);
    const heroes = new SkeletonNode();
    heroes.source = garden;
    heroes.animationName = "idle";
    this._viewIns.child("Garden", UiComponent).node.addChild(heroes);
    this.Refresh();
  }

  override OnBtnClick(): void {
    this.bar.child("SetBtn", UiObject).onClick(this, () => UIMgr.Instance.OpenWin("SettingView"));
    const start = this._viewIns.child("StartBtn", UiObject);
    start.onClick(this, () => ChapterModel.Ins.CBattle(ChapterModel.Ins.curChapterNum));
  }

  override OnEvent(): void {
    // After a lost connection all values may have changed without a word.
    this.AddEvent(GameEvent.Event_Player_Init, this, this.Refresh);
    this.AddEvent(GameEvent.Event_Update_Prop, this, this.ShowLevel);
    this.AddEvent(GameEvent.Event_Update_Money, this, this.ShowMoney);
    this.AddEvent(GameEvent.Event_PlayerInformation_Refresh, this, this.ShowPlayer);
  }

  private Refresh(): void {
    this.ShowPlayer();
    this.ShowLevel();
    this.ShowMoney();
  }

  private ShowPlayer(): void {
    const { iconName, frameName } = PlayerInfoModel.Ins.inUseIconFrame;
    this.bar.child("NameTxt", UiText).text = PlayerModel.Ins.playerData.name;
    const portrait = this.bar.child("IconFrame", UiComponent);
    portrait.child("Icon", UiLoader).url = (iconName && GetImageUrl(iconName)) || "";
    portrait.child("IconFrame", UiLoader).url = (frameName && GetImageUrl(frameName)) || "";
  }

  private ShowLevel(): void {
    const player = PlayerModel.Ins;
    const share = (player.GetPropValue(PlayerPropType.P_Actor_Exp) ?? 0) / (player.GetLevelUpExp() ?? 1);
    this.bar.child("LvTxt", UiText).text = `Lv.${player.GetPlayerLevel() ?? 1}`;
    this.bar.child("LevelProgressBar", UiProgressBar).value = share;
  }

  private ShowMoney(): void {
    for (const type of balances) {
      const count = NumTOKMA(PlayerModel.Ins.GetMoney_Type(type) ?? 0);
      const isStamina = type === MoneyType.AWARD_ENERGY;
      const text = this.bar.child(`Item${type}`, UiComponent).child("Count", UiText);
      text.text = isStamina ? `${count}/${CFG.hpReturnConfig.hpMaxNum}` : count;
    }
  }
}
