import { CFG, CLanguage, GameEvent, Language, RedDotEvent } from "../../base";
import { UiComponent, UiList, UiObject, UiProgressBar, UiText } from "../../engine";
import { TabGroup } from "../../shared/tables/widgets";
import {
  AddNotify_C,
  CommonBtn,
  CommonBtnBg,
  GetTabList,
  type LoopList,
  TcBaseView,
  UIMgr,
  UITabCustom,
} from "../../ui";
import { ItemIcon } from "../common/ItemIcon";
import { GetAttrShowStr } from "../goods/attributes";
import { GetItemData } from "../goods/awards";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { IconFrameData, IconFrameLock } from "./IconFrameData";
import { IconFrameItem } from "./IconFrameItem";
import { PlayerPropType } from "./PlayerData";
import { PlayerInfoModel } from "./PlayerInfoModel";
import { PlayerModel } from "./PlayerModel";

enum Tab {
  Avatars = 0,
  Frames = 1,
}

/** The red dot of each tab. */
const tabDots = ["ReddotPlayerInfo_Avatar", "ReddotPlayerInfo_Frame"];

/** A bar that is as good as empty still shows that it is one. */
const leastShare = 0.01;

/** Who the player is, and the avatars and frames to choose from. A tap on one only tries it on. */
export class PlayerInfoView extends TcBaseView {
  private _showIndex = Tab.Avatars;
  /** Places of the chosen avatar and frame in their lists. */
  private chosen: [avatar: number, frame: number] = [-1, -1];
  private _curShowIconFrame!: IconFrameData;
  private readonly _inUseIconFrame = new IconFrameItem();
  private readonly price = ItemIcon.Create();
  private tabBar!: UITabCustom;
  private list!: LoopList<IconFrameData>;

  override OnInitData(): void {
    const model = PlayerInfoModel.Ins;
    this._showIndex = Tab.Avatars;
    this.chosen = [model.GetAvatarDatas(), model.GetFrameDatas()].map((records) =>
      records.findIndex(({ inUse }) => inUse),
    ) as typeof this.chosen;
    this.mark(true);
    this._curShowIconFrame = new IconFrameData();
    this._curShowIconFrame.isUnlock = true;
    this._curShowIconFrame.Copy(model.inUseIconFrame);
  }

  override InitCell(): void {
    const panel = this._animNode!;
    this.price.InitItem(panel.child("CostGroup", UiComponent).child("CostItem", UiComponent));
    this._inUseIconFrame.Init(panel.child("CurItem", UiComponent));
    this.list = this.MakeList(panel.child("List", UiList), IconFrameItem);
    this.list.SetItemClick((index) => this.OnItemClick(index));
    this.list.SetData(this.records);
    this.list.StartCreate(false);
    this.tabBar = this.MakeCell(
      UITabCustom,
      panel.child("TabList", UiList),
      this._viewIns,
      GetTabList(TabGroup.Profile),
    );
    this.tabBar.SetItemClickFun((tab) => this.SelectTab(tab));
    this.tabBar.ItemSelect(Tab.Avatars);
    this.ShowPlayer();
    this.ShowName();
    this.ShowPreview();
  }

  override OnBtnClick(): void {
    const panel = this._animNode!;
    panel
      .child("RenameBtn", UiObject)
      .onClick(null, () => UIMgr.Instance.OpenWin("PlayerInformationChangeView"));
    panel.child("ConfirmBtn", UiObject).onClick(this, this.OnConfirmClick);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_PlayerInfoSelectingIndexRefresh, this, this.FindChosen);
    this.AddEvent(GameEvent.Event_PlayerInfoViewRefresh, this, this.RefreshView);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefreshView);
    this.AddEvent(GameEvent.Event_PlayerInformation_Refresh, this, this.ShowName);
  }

  // The player

  private ShowPlayer(): void {
    const player = PlayerModel.Ins;
    const share = (player.GetPropValue(PlayerPropType.P_Actor_Exp) ?? 0) / (player.GetLevelUpExp() ?? 1);
    this.text("LvTxt").text = `Lv.${player.GetPlayerLevel() ?? 1}`;
    this._animNode!.child("LvProgress", UiProgressBar).value = Math.max(leastShare, share);
    this.text("IdTxt").text = `${Language.GetStr("l229")}:${player.playerData.actorId}`;
  }

  private ShowName(): void {
    this.text("NameTxt").text = PlayerModel.Ins.playerData.name;
  }

  private ShowPreview(): void {
    this._inUseIconFrame.RefreshDataInfo(0, this._curShowIconFrame);
  }

  // Avatars and frames

  private get records(): readonly IconFrameData[] {
    const model = PlayerInfoModel.Ins;
    return this._showIndex === Tab.Avatars ? model.GetAvatarDatas() : model.GetFrameDatas();
  }

  private get selected(): IconFrameData | undefined {
    return this.records[this.chosen[this._showIndex]];
  }

  private SelectTab(tab: Tab): void {
    this._showIndex = tab;
    this.RefreshView();
    this.list.MoveToIndex(0);
  }

  private RefreshView(): void {
    for (const [tab, name] of tabDots.entries())
      this.tabBar.SetTableRed(tab, RedDotMgr.Ins.GetRedDotNum(name) > 0);
    this.list.SetData(this.records);
    this.list.RefreshVirtualList();
    if (this.selected) this.ShowSelected(this.selected);
  }

  private ShowSelected(record: IconFrameData): void {
    const { con, isUnlock, inUse } = record;
    const panel = this._animNode!;
    const canUnlock = record.GetCanUnlock();
    const confirm = panel.child("ConfirmBtn", UiComponent);
    const lockedText = canUnlock ? "l225" : "l7";
    const text = Language.GetStr(isUnlock ? (inUse ? "l226" : "l231") : lockedText);
    CommonBtn.SetBtn(
      confirm,
      isUnlock || canUnlock ? CommonBtnBg.midG : CommonBtnBg.midB,
      text,
      "",
      canUnlock,
    );
    confirm.visible = !inUse;

    const isMet = isUnlock || (record.GetLockState() & IconFrameLock.Cond) > 0;
    this.text("DesTxt").text = con?.avatarDec ?? "";
    panel.child("DesTxt", UiObject).visible = !isMet;
    const price = !isUnlock && isMet ? con?.price : undefined;
    panel.child("CostGroup", UiObject).visible = price !== undefined;
    if (price) this.price.SetItemData(GetItemData(price));
    this.text("PropTxt").text = `${Language.GetStr("l227")}:${bonusOf(con?.property)}`;
  }

  /** The new one is seen together with the other half of what the player wears. */
  private OnItemClick(index: number): void {
    if (this.selected) this.selected.selecting = false;
    this.chosen[this._showIndex] = index;
    const record = this.records[index];
    record.selecting = true;
    this._curShowIconFrame.Copy(record);
    this.ShowPreview();
    this.RefreshView();
  }

  private OnConfirmClick(): void {
    const record = this.selected;
    if (!record) return;
    const model = PlayerInfoModel.Ins;
    if (record.isUnlock) model.CActorAvatarUse(record.id);
    else if (record.GetCanUnlock()) model.CActorAvatorUnlock(record.id);
    else AddNotify_C(CLanguage.GetText(record.GetLockState() & IconFrameLock.Cond ? "c329" : "c328"));
  }

  /** The lists have been sorted anew. */
  private FindChosen(): void {
    const model = PlayerInfoModel.Ins;
    const places = [model.GetCurAvatar(), model.GetCurFrame()];
    const used = [model.GetAvatarDatas(), model.GetFrameDatas()].map((records) =>
      records.findIndex(({ inUse }) => inUse),
    );
    this.chosen = places.map((place, tab) => (place < 0 ? used[tab] : place)) as typeof this.chosen;
  }

  private mark(isSelecting: boolean): void {
    const model = PlayerInfoModel.Ins;
    for (const [tab, records] of [model.GetAvatarDatas(), model.GetFrameDatas()].entries()) {
      const record = records[this.chosen[tab]];
      if (record) record.selecting = isSelecting;
    }
  }

  override OnReleaseUI(): void {
    this.mark(false);
    this.price.Dispose();
  }

  private text(name: string): UiText {
    return this._animNode!.child(name, UiText);
  }
}

/** "攻击力+20": a list of several ends each of them with a semicolon. */
function bonusOf(property: readonly (readonly [attribute: number, value: number])[] = []): string {
  const entries = property
    .filter(([attribute, value]) => attribute && value)
    .map(([attribute, value]) => {
      const { name, showType } = CFG.fightAttrConfig[attribute];
      return `${name}[color=#00CC33]+${GetAttrShowStr(value, showType)}[/color]`;
    });
  if (entries.length === 0) return Language.GetStr("l232");
  return property.length === 1 ? entries[0] : entries.map((entry) => `${entry};`).join("");
}
