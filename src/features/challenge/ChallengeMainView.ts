import { GameEvent, TimeMgr } from "../../base";
import { UiList } from "../../engine";
import { BaseView, type LoopList } from "../../ui";
import { ChallengeMainItem } from "./ChallengeMainItem";
import { type ChallengeMode, ChallengeModel } from "./ChallengeModel";

/** Between two cards. */
const widestGap = 60;

/** The home screen's page of challenges: a card for each mode. */
export class ChallengeMainView extends BaseView {
  private modes!: LoopList<ChallengeMode>;

  override InitCell(): void {
    this.modes = this.MakeList(this._node!.child("ChallengeList", UiList), ChallengeMainItem);
    this.modes.SetData(ChallengeModel.Ins.GetChallengeMainEntries());
    this.modes.StartCreate();
    // The page gets its height only now.
    TimeMgr.frameOnce(1, this, this.Spread);
    this.modes.PlayIn();
  }

  /** On tall screens the cards share the room that is left. */
  private Spread(): void {
    const { list } = this.modes;
    const count = list.numItems;
    const card = list.children[0]?.height ?? 0;
    const room = (list.height - count * card) / (count + 1);
    list.lineGap = Math.max(list.lineGap, Math.min(widestGap, room));
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, this.Show);
    this.Follow(GameEvent.Event_System_NewOpen, this.Show);
    this.Follow(GameEvent.Event_NewDay, this.Show);
  }

  /** The player is back on this page. */
  override OnEnable(): void {
    this.Show();
  }

  private Show(): void {
    this.modes.RefreshVirtualList();
  }
}
