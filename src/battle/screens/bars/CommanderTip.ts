import { CFG, EventSystem, GameEvent } from "../../../base";
import { Component, engineTimer, registerScript, type UiComponent, UiLoader, UiText } from "../../../engine";
import { format } from "../../../shared/text";
import { GetImageUrl } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";

const frame = "atlas/skill/common_img_daojuk_{0}.png";
/** Of a piece of equipment as the battle knows it: its quality stands before its item. */
const ItemBits = 2 ** 24;

/** Names what the commander is about to play: a skill, or the equipment behind it. */
export class CommanderTip extends Component {
  /** Milliseconds that it stays; set by the file. */
  time = 1000;
  /** The first skill of a battle says who plays it. */
  #isFirst = true;

  override onAwake(): void {
    this.owner.visible = false;
    EventSystem.AddEvent(GameEvent.CommanderTip, this, this.show);
  }

  override onDestroy(): void {
    EventSystem.RemoveCallerEvent(this);
    engineTimer.clear(this, this.hide);
  }

  show(id = 0): void {
    if (id <= 0) {
      this.hide();
      return;
    }
    const { actions, display } = GameCtrl.battle;
    const { refEquip } = actions.ExtraMap;
    const equip = refEquip[id] ?? refEquip[CFG.skillBaseCnf.refEquip?.[id] ?? 0] ?? 0;
    const item = CFG.itemConfig[equip % ItemBits];
    const skill = display.Get(id, item !== undefined);
    if (!skill) return;
    const quality = Math.trunc(equip / ItemBits);
    const { owner } = this;
    partOf(owner, "msg", UiText).text = skill.Desc;
    partOf(owner, "color", UiLoader).url = item
      ? format(frame, CFG.heroGlobalConfig.color[quality] ?? 0)
      : skill.Color;
    partOf(owner, "icon", UiLoader).url = item ? (GetImageUrl(`item_icon_${item.icon}`) ?? "") : skill.Icon;
    partOf(owner, "caller", UiText).visible = this.#isFirst;
    this.#isFirst = false;
    owner.visible = true;
    (owner.uiObject as UiComponent).getTransition("show")?.play();
    engineTimer.once(this.time > 0 ? this.time : 1000, this, this.hide);
  }

  private hide(): void {
    this.owner.visible = false;
  }
}

registerScript("CommanderTip", CommanderTip);
