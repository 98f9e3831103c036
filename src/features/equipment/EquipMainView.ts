import { CFG, GameEvent, Language, RedDotEvent } from "../../base";
import { Ease, type UiButton, UiComponent, UiList, UiObject, UiText } from "../../engine";
import { BagType, ItemType } from "../../shared/items";
import { soundNumbers } from "../../shared/soundNumbers";
import type { TableText } from "../../shared/texts";
import { AnimHelper, BaseView, CommonBtn, SoundMgr, SpineAnimMgr, UIMgr } from "../../ui";
import { CommanderModel } from "../commander/CommanderModel";
import { Reddot_Commander } from "../commander/Reddot_Commander";
import { EquipItemIcon } from "../common/EquipItemIcon";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { Section } from "../common/Section";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { EquipCompModel } from "./EquipCompModel";
import { EquipModel, EquipNum, EquipSort } from "./EquipModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The player puts on the piece of that series. */
    Event_Bag_PutOnEquip: [series: string];
  }
}

const sorts: Record<EquipSort, TableText> = {
  [EquipSort.Quality]: "l117",
  [EquipSort.Part]: "l118",
  [EquipSort.Level]: "l116",
};
/** The page beside this one. */
const commanders = 0;
const figureScale = 1.5;
/** Seconds. */
const flight = 0.5;
const countTime = 0.3;

/** The worn pieces around the commander, and below what else there is. */
export class EquipMainView extends BaseView {
  private sort = EquipSort.Quality;
  private slots: EquipItemIcon[] = [];
  private flyIcon!: EquipItemIcon;
  private pieces!: Section<ItemIconData>;
  private materials!: Section<ItemIconData>;
  private records: ItemIconData[] = [];
  /** The fight power that the screen shows. */
  private fight = 0;
  private figure: number | undefined;

  override InitCell(): void {
    const node = this._node!;
    const page = node.child("BagList", UiList);
    page.scrollItemToViewOnClick = false;
    const section = (name: string) =>
      this.MakeCell(Section<ItemIconData>, page.child(name, UiComponent), page, ItemIconLoop);
    this.pieces = section("EquipSection");
    this.materials = section("MatSection");
    this.slots = Array.from({ length: EquipNum }, (_, slot) => this.icon(this.slot(slot)));
    this.flyIcon = this.icon(this.flyNode);
    this.UpdateStatic();
    this.InitCommanderImage();
  }

  override OnBtnClick(): void {
    const { Instance: windows } = UIMgr;
    this.button("CompBtn").onClick(this, () => windows.OpenWin("EquipCompView"));
    this.button("CommanderBtn").onClick(this, () => windows.OpenWin("CommanderMainView", commanders));
    this.button("SortBtn").onClick(this, () => {
      this.sort = (this.sort + 1) % Object.keys(sorts).length;
      this.ShowPieces();
    });
    for (let slot = 0; slot < EquipNum; slot++) this.slot(slot).onClick(this, () => this.OpenSlot(slot));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Bag_UpdateBagTypeData, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Bag_AddItem, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Bag_DelItem, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Bag_UpdateItem, this, this.UpdateStatic);
    this.AddEvent(GameEvent.Event_Bag_PutOnEquip, this, this.CreateItemFlyAnim);
    this.AddEvent(GameEvent.Event_Commander, this, this.InitCommanderImage);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowCommanderRed);
  }

  private icon(holder: UiComponent): EquipItemIcon {
    const icon = EquipItemIcon.Create();
    icon.InitItem(holder.child("EquipIcon", UiComponent));
    return icon;
  }

  private button(name: string): UiComponent {
    return this._node!.child(name, UiComponent);
  }

  private slot(index: number): UiButton {
    return this._node!.child(`Equip${index}`, UiComponent) as UiButton;
  }

  private get flyNode(): UiComponent {
    return this._viewIns.child("FlyNode", UiComponent);
  }

  private get fightText(): UiText {
    return this._node!.child("FightNode", UiComponent).child("FightTxt", UiText);
  }

  /** Shows everything as it is. */
  private UpdateStatic(): void {
    this.ShowAll();
    this.fight = EquipModel.Ins.GetEquipFightValue();
    AnimHelper.PlayNum(this.fightText, this.fight, this.fight, 0);
  }

  /** Pieces have come or gone: the attack counts to its new value. */
  private UpdateView(): void {
    this.ShowAll();
    const fight = EquipModel.Ins.GetEquipFightValue();
    if (fight !== this.fight) AnimHelper.PlayNum(this.fightText, this.fight, fight, countTime);
    this.fight = fight;
  }

  private ShowAll(): void {
    const rules = EquipCompModel.Ins;
    const canCompose = rules.GetCompEquipsNum(rules.GetCompEquipItems()) > 0;
    CommonBtn.SetBtn(this.button("CompBtn"), "", "合成", "", canCompose);
    this.ShowPieces();
    this.materials.Show(EquipModel.Ins.GetBagCommMatItemsSort());
    for (const [slot, icon] of this.slots.entries()) {
      const piece = this.WornIn(slot);
      icon.SetActive(piece !== undefined);
      if (piece) icon.SetItemData(GetItemInfoToItemData(piece, ItemClickType.EquipInfo));
    }
    this.ShowCommanderRed();
  }

  private WornIn(slot: number) {
    return EquipModel.Ins.GetPutOnEquipData(ItemType.Weapon + slot);
  }

  private OpenSlot(slot: number): void {
    const piece = this.WornIn(slot);
    if (piece) UIMgr.Instance.OpenWin("EquipInfoView", [piece, ItemClickType.EquipInfo]);
  }

  private ShowPieces(): void {
    CommonBtn.SetBtn(this.button("SortBtn"), "", Language.GetStr(sorts[this.sort]));
    this.records = EquipModel.Ins.SetEquipSort(EquipModel.Ins.GetBagEquipItems(), this.sort);
    this.pieces.Show(this.records);
  }

  private ShowCommanderRed(): void {
    const isCalling = RedDotMgr.Ins.GetRedDotNum(Reddot_Commander.GetChildRedName("Commander")) > 0;
    CommonBtn.SetBtnRedNode(this.button("CommanderBtn"), isCalling);
  }

  /** The piece flies into its slot; then the server is asked. */
  private CreateItemFlyAnim(series: string): void {
    const place = this.records.findIndex((record) => record.series === series);
    const record = this.records[place];
    const cell = this.pieces.items[place];
    if (!record || !cell) return;
    const { flyNode } = this;
    const at = (object: UiObject) => {
      const { x, y } = object.localToGlobal();
      return this._viewIns.globalToLocal(x, y);
    };
    this.flyIcon.SetItemData(record);
    flyNode.visible = true;
    const target = at(this.slot(record.itemInfo!.config!.type - ItemType.Weapon));
    AnimHelper.PlayPos2Anime(flyNode, at(cell.com), target, 0, flight, Ease.linear, () => {
      flyNode.visible = false;
      SoundMgr.PlaySound(soundNumbers.steel);
      EquipModel.Ins.CTakeOn(BagType.CommanderEquip, series);
    });
  }

  private InitCommanderImage(): void {
    SpineAnimMgr.RemoveSp(this.figure);
    const row = CFG.commanderConfig[CommanderModel.Ins.battleId];
    const holder = this._node!.child("CommanderNode", UiObject);
    const scale = (row?.size ?? 1) * figureScale;
    holder.setScale(scale, scale);
    if (row) this.figure = this.CreateSp(row.effId, holder.node);
  }

  override OnEnable(): void {
    this.UpdateStatic();
    this.InitCommanderImage();
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.figure);
  }

  override OnReleaseUI(): void {
    for (const icon of this.slots) icon.Dispose();
    this.flyIcon?.Dispose();
    this.slots = [];
  }
}
