import { GameEvent, TimeMgr } from "../../base";
import { Callback, UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { EquipQuality } from "../../shared/equipment";
import { soundNumbers } from "../../shared/soundNumbers";
import { BaseView, SoundMgr, SpineAnimMgr } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { ItemIcon } from "../common/ItemIcon";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { EquipCompModel, type PropertyData } from "./EquipCompModel";
import { EquipModel, qualityOf } from "./EquipModel";
import { PropertyNode } from "./PropertyNode";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The piece that rises, and what goes into it. */
    EquipCompAnimView: ItemIconData[];
  }
}

const materials = [1, 2];
/** The piece follows these bones of the light under it, and lies below the first. */
const bones = ["hecheng_img_fangkua", "hecheng_img_fangkua", "zong2"] as const;
const offset = { x: 2, y: 115 };
/** Milliseconds after which the server has not agreed. */
const patience = 10_000;

/** Sends the chosen pieces to be joined, and shows how it goes. */
export class EquipCompAnimView extends BaseView {
  private main = "";
  private quality = 0;
  private gains: [fight: PropertyData, skill?: string] | undefined;
  private icons: ItemIcon[] = [];
  private forge: number | undefined;
  private isPlayed = false;

  override InitCell(): void {
    const records = this.GetViewData<ItemIconData[]>() ?? [];
    this.main = records[0]?.series ?? "";
    this.gains = EquipCompModel.Ins.GetPropertyNodeData(this.main);
    if (!this.gains) {
      this.CloseWin();
      return;
    }
    this._viewIns.touchable = false;
    this.quality = this.present;
    this.icons = [0, ...materials].map((index) => {
      const holder = this.holder(index);
      const icon = ItemIcon.Create();
      icon.InitItem(holder.child("ItemIcon", UiComponent));
      holder.visible = records[index] !== undefined;
      if (records[index]) icon.SetItemData(records[index]);
      return icon;
    });
    EquipModel.Ins.CEquipQuality(
      records.map(({ series }) => series!),
      EquipQuality.Compose,
    );
    TimeMgr.once(patience, this, this.CloseWin);
    const show = records.length > 2 ? "CompAnim" : "OneCompAnim";
    this._viewIns.getTransition(show)?.play(new Callback(this, this.Played));
    this.StartEffects(records.length);
    SoundMgr.PlaySound(soundNumbers.drawSqueezes);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Bag_UpdateItem, this, this.ShowResult);
  }

  private get stage(): UiComponent {
    return this._viewIns.child("Stage", UiComponent);
  }

  /** The piece that rises stands before all others. */
  private holder(index: number): UiComponent {
    return (index === 0 ? this._viewIns : this.stage).child(`Item${index}`, UiComponent);
  }

  private get present(): number {
    const item = BagModel.Ins.GetItemInfoData(this.main);
    return item ? qualityOf(item) : 0;
  }

  private StartEffects(count: number): void {
    const at = (name: string) => this.stage.child(name, UiObject).node;
    const main = this.holder(0);
    main.visible = false;
    this.forge = this.CreateSp(effectNumbers.forge, at("Bottom"), () => {
      main.visible = true;
      SpineAnimMgr.AddBoneSlot(this.forge, main.node, bones, offset);
    });
    this.CreateSp(effectNumbers.forgeStrikes, at("Text"));
    for (const index of materials.slice(0, count - 1))
      this.CreateSp(effectNumbers.forgeGathers, this.holder(index).child("Effect", UiObject).node);
  }

  private Played(): void {
    this.isPlayed = true;
    for (const index of materials) this.holder(index).visible = false;
    this.ShowResult();
  }

  /** Only what the server has done is a success. */
  private ShowResult(): void {
    if (!this.isPlayed || this.present <= this.quality) return;
    this.isPlayed = false;
    TimeMgr.clear(this, this.CloseWin);
    SoundMgr.PlaySound(soundNumbers.prize);
    const item = BagModel.Ins.GetItemInfoData(this.main)!;
    this.icons[0].SetItemData(GetItemInfoToItemData(item, ItemClickType.NoClick));
    for (const name of ["SuccessTxt", "TipsNode"]) this.stage.child(name, UiObject).visible = true;
    this.MakeCell(PropertyNode, this.stage.child("PropertyNode", UiComponent), this._viewIns).Show(
      this.gains!,
    );
    const done = new Callback(this, () => {
      this._viewIns.touchable = true;
    });
    this._viewIns.getTransition("PropertyAnim")?.play(done);
  }
}
