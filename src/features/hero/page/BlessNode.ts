import { CFG, GameEvent, Language } from "../../../base";
import { UiComponent, UiLoader, UiObject, UiText } from "../../../engine";
import { IconName } from "../../../shared/icons";
import { System } from "../../../shared/systems";
import { format } from "../../../shared/text";
import { CellNode, GetImageUrl, UIMgr, WinConfig } from "../../../ui";
import { TodayBlessModel } from "../../blessing/TodayBlessModel";
import { GetAttrValue } from "../../goods/attributes";
import { SystemOpenModel } from "../../home/SystemOpenModel";

const height = 148;

/** Today's blessing above the heroes, with the way to the chart of the jobs. */
export class BlessNode extends CellNode {
  override OnInitUI(): void {
    const open = (button: string, window: "TodayBlessView" | "AttrAgainstView") =>
      this._cellRoot.child(button, UiObject).onClick(this, () => UIMgr.Instance.OpenWin(window));
    open("TodayBlessNode", "TodayBlessView");
    open("AttrAgainstNode", "AttrAgainstView");
    this.AddEvent(GameEvent.Event_TodayBless, this, this.UpdateView);
    this.UpdateView();
    this.ShowWhenOpen();
  }

  ShowWhenOpen(): void {
    const isOpen = SystemOpenModel.Ins.GetSystemOpenState(System.Blessing) && "TodayBlessView" in WinConfig;
    this._cellRoot.visible = isOpen;
    this._cellRoot.viewHeight = isOpen ? height : 0;
  }

  override UpdateView(): void {
    const { job, serverData } = TodayBlessModel.Ins;
    if (job === null) return;
    const strip = this._cellRoot.child("TodayBlessNode", UiComponent);
    strip.child("attrIcon", UiLoader).url = GetImageUrl(format(IconName.jinrizhufu_icon, job)) ?? "";
    if (!serverData) return;
    const { attrType, attrValue } = serverData;
    const share = `${(GetAttrValue(attrType, attrValue) * 100).toFixed(0)}%`;
    const name = CFG.fightAttrConfig[attrType]?.name ?? "";
    strip.child("attrValue", UiText).text = format(Language.GetStr("l151"), name, share);
    const row = CFG.heroQualityConfig[job];
    const title = strip.child("attrName", UiText);
    title.text = row?.name ?? "";
    title.color = row?.color ?? title.color;
  }
}
