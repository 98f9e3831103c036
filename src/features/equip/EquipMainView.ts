import { CFG, GameEvent, Language, type WindowName } from "../../base";
import { Ease, type UiButton, UiComponent, UiList, UiObject, UiText } from "../../engine";
import type { TableText } from "../../shared/texts";
import { AnimHelper, BaseView, CommonBtn, SpineAnimMgr, UIMgr } from "../../ui";
import { CommanderModel } from "../commander/CommanderModel";
import { EquipItemIcon } from "../common/EquipItemIcon";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { Section } from "../common/Section";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { EquipModel, EquipSort } from "./EquipModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The player puts on the piece of that series. */
    Event_Bag_PutOnEquip: [series: string];
  }
}

const sorts: Record<EquipSort, TableText> = {
  [EquipSort.Quality]: "l117",
  [EquipSort.Level]: "l118",
  [EquipSort.Part]: "l116",
};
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
    this.slots = [0, 1, 2, 3, 4, 5].map((slot) => {
      const icon = EquipItemIcon.Create();
      icon.InitItem(this.slot(slot).child("EquipIcon", UiComponent));
      return icon;
    });
    this.flyIcon = EquipItemIcon.Create();
    this.flyIcon.InitItem(this._viewIns.child("FlyNode", UiComponent).child("EquipIcon", UiComponent));
    this.UpdateStatic();
    this.InitCommanderImage();
  }

  override OnBtnClick(): void {
    const open = (button: string, window: WindowName) =>
      this._node!.child(button, UiObject).onClick(this, () => UIMgr.Instance.OpenWin(window));
    open("CompBtn", "EquipCompView");
    open("CommanderBtn", "CommanderView");
    this._node!.child("SortBtn", UiObject).onClick(this, () => {
      this.sort = (this.sort + 1) % 3;
      this.ShowPieces();
    });
  }

  override OnEvent(): void {
    for (const event of [
      GameEvent.Event_Bag_UpdateBagTypeData,
      GameEvent.Event_Bag_AddItem,
      GameEvent.Event_Bag_DelItem,
      GameEvent.Event_Bag_UpdateItem,
    ] as const) {
      this.AddEvent(event, this, this.UpdateStatic);
    }
    this.AddEvent(GameEvent.Event_Bag_PutOnEquip, this, this.CreateItemFlyAnim);
    this.AddEvent(GameEvent.Event_Commander, this, this.InitCommanderImage);
  }

  private slot(index: number): UiButton {
    return this._node!.child(`Equip${index}`, UiComponent) as UiButton;
  }

  private UpdateStatic(): void {
    this.ShowPieces();
    this.materials.Show(EquipModel.Ins.GetBagCommMatItemsSort().map((item) => GetItemInfoToItemData(item)));
    CommonBtn.SetBtn(this._node!.child("CompBtn", UiComponent), "", "合成");
    for (const [index, icon] of this.slots.entries()) {
      const piece = EquipModel.Ins.GetUsingEquip().find(({ config }) => config?.type === index + 7);
      icon.SetActive(piece !== undefined);
      if (piece) icon.SetItemData(GetItemInfoToItemData(piece, ItemClickType.EquipInfo));
      this.slot(index).onClick(this, () => {
        if (piece) UIMgr.Instance.OpenWin("EquipInfoView", [piece, ItemClickType.EquipInfo]);
      });
    }
    const fight = EquipModel.Ins.GetEquipFightValue();
    const text = this._node!.child("FightNode", UiComponent).child("FightTxt", UiText);
    AnimHelper.PlayNum(text, this.fight, fight, countTime);
    this.fight = fight;
  }

  private ShowPieces(): void {
    CommonBtn.SetBtn(this._node!.child("SortBtn", UiComponent), "", Language.GetStr(sorts[this.sort]));
    this.records = EquipModel.Ins.GetBagEquipItems(this.sort).map((item) =>
      GetItemInfoToItemData(item, ItemClickType.BagEquipInfo),
    );
    this.pieces.Show(this.records);
  }

  /** The piece flies into its slot; then the server is asked. */
  private CreateItemFlyAnim(series: string): void {
    const place = this.records.findIndex((record) => record.series === series);
    const record = this.records[place];
    const cell = this.pieces.items[place];
    if (!record || !cell) return;
    const fly = this._viewIns.child("FlyNode", UiComponent);
    const at = (object: UiObject) => {
      const { x, y } = object.localToGlobal();
      return this._viewIns.globalToLocal(x, y);
    };
    this.flyIcon.SetItemData(record);
    fly.visible = true;
    const target = at(this.slot(record.itemInfo!.config!.type - 7));
    AnimHelper.PlayPos2Anime(fly, at(cell.com), target, 0, flight, Ease.quadInOut, () => {
      fly.visible = false;
      EquipModel.Ins.CTakeOn(series);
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
    for (const icon of [...this.slots, this.flyIcon]) icon.Dispose();
    this.slots = [];
  }
}
