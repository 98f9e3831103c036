import { CFG, GameEvent, Language } from "../../base";
import { UiComponent, UiList, UiObject, UiText } from "../../engine";
import { demotionGoods, EquipLevel, EquipQuality, levelCosts } from "../../shared/equipment";
import { ItemPropType } from "../../shared/items";
import { TabGroup } from "../../shared/tables/widgets";
import type { TableText } from "../../shared/texts";
import { CommonBtn, GetTabList, type LoopList, TcBaseView, UIMgr, UITabCustom } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { ItemIcon } from "../common/ItemIcon";
import { isEquipment } from "../common/ItemIconBase";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetItemDatas, GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { ItemInfo } from "../goods/ItemInfo";
import { EquipModel, levelOf, qualityOf, toPiece } from "./EquipModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** Series of the piece. */
    EquipDemotionView: string;
  }
}

interface Way {
  title: TableText;
  button: TableText;
  content: TableText;
  /** Why there is nothing to take back. */
  warning: TableText;
}
const ways: readonly Way[] = [
  { title: "l119", button: "l121", content: "l98", warning: "l100" },
  { title: "l120", button: "l122", content: "l99", warning: "l101" },
];
enum Tab {
  Level = 0,
  Quality = 1,
}

/** Takes a piece back: its level, or its quality too. Shows what the player gets for it. */
export class EquipDemotionView extends TcBaseView {
  private series = "";
  private piece!: ItemInfo;
  private icon!: ItemIcon;
  private tab = Tab.Level;
  private goods!: LoopList<ItemIconData>;

  override OnInitData(): void {
    this.series = this.GetViewData<string>()!;
    this.piece = BagModel.Ins.GetItemInfoData(this.series)!;
  }

  override InitCell(): void {
    const node = this._animNode!;
    this.icon = ItemIcon.Create();
    this.icon.InitItem(node.child("EquipIcon", UiComponent));
    this.ShowPiece();
    this.goods = this.MakeList(node.child("GoodsList", UiList), ItemIconLoop);
    this.goods.SetData([]);
    this.goods.StartCreate();
    const bar = this.MakeCell(
      UITabCustom,
      node.child("TabList", UiList),
      this._viewIns,
      GetTabList(TabGroup.Demotion),
    );
    bar.SetItemClickFun((tab) => {
      this.tab = tab;
      this.UpdateView();
    });
    bar.ItemSelect(Tab.Level, null, true);
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.OnInitData();
      if (!this.piece) this.CloseWin();
      else {
        this.ShowPiece();
        this.UpdateView();
      }
    });
  }

  private ShowPiece(): void {
    this.icon.SetItemData(GetItemInfoToItemData(this.piece, ItemClickType.NoClick));
  }

  override OnBtnClick(): void {
    this._animNode!.child("OkBtn", UiObject).onClick(this, this.Demote);
  }

  private get floor(): number {
    return EquipModel.Ins.equipQualityConfigs[qualityOf(this.piece)]?.qualityLimit ?? 0;
  }

  private get canDemote(): boolean {
    return this.tab === Tab.Level ? levelOf(this.piece) > 1 : qualityOf(this.piece) > this.floor;
  }

  private UpdateView(): void {
    const { canDemote } = this;
    const { title, button, content, warning } = ways[this.tab];
    const node = this._animNode!;
    this.SetTitleTxt(Language.GetStr(title));
    node.child("ContentTxt", UiText).text = Language.GetStr(content);
    node.child("WarnTxt", UiText).text = Language.GetStr(warning);
    node.child("WarnTxt", UiText).visible = !canDemote;
    node.child("GoodsList", UiList).visible = canDemote;
    const ok = node.child("OkBtn", UiComponent);
    CommonBtn.SetBtn(ok, "", Language.GetStr(button));
    CommonBtn.SetBtnState(ok, canDemote);
    if (!canDemote) return;
    const piece = toPiece(this.piece);
    const [quality, goods] =
      this.tab === Tab.Level
        ? [piece.quality, levelCosts(CFG, piece)]
        : [this.floor, demotionGoods(CFG, piece)];
    const shown = [this.PieceAt(quality), ...GetItemDatas(goods)];
    // The window that would tell of a piece is open already, with the one that is taken back.
    for (const record of shown) if (isEquipment(record)) record.itemClickType = ItemClickType.NoInfo;
    this.goods.SetData(shown);
    this.goods.RefreshVirtualList();
  }

  /** The piece as it will be. */
  private PieceAt(quality: number): ItemIconData {
    const item = new ItemInfo(null, this.piece.id, 1);
    item.SetItemProp(ItemPropType.ipEquipLevel, 1);
    item.SetItemProp(ItemPropType.ipEquipQuality, quality);
    return GetItemInfoToItemData(item);
  }

  private Demote(): void {
    if (!this.canDemote) return;
    if (this.tab === Tab.Level) EquipModel.Ins.CEquipLevel(this.series, EquipLevel.Reset);
    else EquipModel.Ins.CEquipQuality([this.series], EquipQuality.Demote);
    UIMgr.Instance.CloseWin("EquipInfoView");
    this.CloseWin();
  }
}
