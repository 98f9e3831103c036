/*
 * Turns notice events into lines on the screen and reuses the finished ones. An event reaches
 * AddTips, which takes an idle notice of that kind or makes one, gives it the text and starts it.
 * When its time is up the notice calls back into OnComplete, which hides it and keeps or disposes
 * of it. The map holds idle notices only, so those on show count towards no limit.
 */
import { Dictionary, GameEvent, glog, LogTag, Statck } from "../../base";
import { UiComponent } from "../../engine";
import { BaseView } from "../view/BaseView";
import { FlutterText } from "./FlutterText";
import { FlutterTextType } from "./notify";

interface Kind {
  posx: number;
  posy: number;
  /** Component of a notice, and the part of the window in which it stands. */
  resName: string;
  parent: string;
}

const FlutterTextCon: Readonly<Record<number, Kind | undefined>> = {
  [FlutterTextType.FlutterText_C]: {
    posx: 0,
    posy: 0,
    resName: "FlutterTextTipsItem",
    parent: "FlutterTextCParent",
  },
  [FlutterTextType.FlutterText_S]: {
    posx: 0,
    posy: 0,
    resName: "FlutterTextServerTipsItem",
    parent: "FlutterTextSParent",
  },
};

const packageName = "Tips";

/** Shows notices over everything, each for a second. Open for the whole run. */
export class FlutterTextTipsWin extends BaseView {
  /** Idle notices that are kept of a kind. */
  private readonly _maxCount = 5;
  private readonly _flutterTextMap = new Dictionary<FlutterTextType, Statck<FlutterText>>();

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_FlutterText_Add, this, this.AddTips);
  }

  AddTips(kind: FlutterTextType, text: string): void {
    const con = FlutterTextCon[kind];
    if (!con) return;
    // Pop takes the notice off the stack, so one on show can't be handed out again.
    const notice = this._flutterTextMap.Get(kind)?.Pop() ?? this.make(kind, con);
    if (!notice) return;
    notice.SetText(text);
    notice.StartShow(con.posx, con.posy);
  }

  OnComplete(notice: FlutterText): void {
    notice.StopHide();
    const idle = this._flutterTextMap.Get(notice.tipsType)!;
    // Of seven notices shown together, the first five to end are kept and the other two disposed
    // of.
    if (idle.Length < this._maxCount) idle.Push(notice);
    else notice.Dispose();
  }

  private make(kind: FlutterTextType, { resName, parent }: Kind): FlutterText | null {
    const notice = FlutterText.Create(packageName, resName, this._viewIns.child(parent, UiComponent));
    if (!notice) {
      glog.Error(LogTag.Res, `创建飘字提示失败，未找到${packageName} ${resName}`);
      return null;
    }
    notice.tipsType = kind;
    notice.SetOnCompleteFun((ended) => this.OnComplete(ended));
    // OnComplete reads this stack without a check, so it must exist before the notice ends.
    if (!this._flutterTextMap.ContainsKey(kind)) this._flutterTextMap.Set(kind, new Statck());
    return notice;
  }
}
