import { TimeMgr } from "../../base";
import { engineTimer, UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { BaseView, SoundMgr } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { ItemIcon } from "../common/ItemIcon";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType } from "../goods/ItemIconData";
import { EquipCompModel } from "./EquipCompModel";
import { EquipModel } from "./EquipModel";

const mostPieces = 10;
/** Of the circle on which each piece comes in; it covers so much of it in a millisecond. */
const radius = 80;
const speed = (7 / radius) * 0.06;
const way = 1.5 * Math.PI;

/** Sends all that fit to be joined, and lets them whirl into one another. */
export class OneCompAnimView extends BaseView {
  override InitCell(): void {
    const pieces = EquipCompModel.Ins.GetOneCompItemData().slice(0, mostPieces);
    for (const [index, series] of pieces.entries()) {
      const holder = this.holder(index);
      const icon = ItemIcon.Create();
      icon.InitItem(holder.child("ItemIcon", UiComponent));
      const item = BagModel.Ins.GetItemInfoData(series);
      if (item) icon.SetItemData(GetItemInfoToItemData(item, ItemClickType.NoClick));
      holder.visible = true;
      this.Place(holder, (index * 2 * Math.PI) / pieces.length);
      this.Whirl(holder);
      if (index > 0) this.CreateSp(effectNumbers.forgeGathers, holder.child("Effect", UiObject).node);
    }
    EquipModel.Ins.COnekeyQuality();
    SoundMgr.PlaySound(soundNumbers.drawSqueezes);
    const at = (name: string) => this.stage.child(name, UiObject).node;
    this.CreateSp(effectNumbers.forge, at("Bottom"));
    this.CreateSp(effectNumbers.forgeStrikesAll, at("Text"), null, () => this.CloseWin());
  }

  private get stage(): UiComponent {
    return this._viewIns.child("Stage", UiComponent);
  }

  private get center(): UiObject {
    return this.stage.child("Center", UiObject);
  }

  private holder(index: number): UiComponent {
    return this.stage.child(`Item${index}`, UiComponent);
  }

  /** All around the middle; the layout has them above it. */
  private Place(holder: UiObject, angle: number): void {
    const { center } = this;
    const [x, y] = [holder.x - center.x, holder.y - center.y];
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    holder.setXY(center.x + x * cos - y * sin, center.y + x * sin - y * cos);
  }

  /** Three quarters of a circle that ends in the middle, so all arrive at once. */
  private Whirl(holder: UiObject): void {
    const { center } = this;
    const direction = Math.atan2(center.y - holder.y, center.x - holder.x);
    const x = center.x - radius * Math.cos(direction);
    const y = center.y - radius * Math.sin(direction);
    const start = Math.PI / 2 - direction;
    let covered = 0;
    TimeMgr.frameLoop(
      1,
      this,
      () => {
        covered = Math.min(way, covered + speed * engineTimer.delta);
        const angle = start + covered;
        holder.setXY(x + radius * Math.cos(angle), y - radius * Math.sin(angle));
        if (covered === way) this.Arrive();
      },
      null,
      false,
    );
  }

  private Arrive(): void {
    for (let index = 0; index < mostPieces; index++) this.holder(index).visible = false;
    TimeMgr.clearAll(this);
  }
}
