import { CFG, CLanguage, GameEvent } from "../../base";
import { UiList, UiObject, UiText } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { type LoopList, TcBaseView, UIMgr } from "../../ui";
import { IsTestPlatform } from "../platform/Q7Platform";
import { GameMomentModel } from "./GameMomentModel";
import { createHostButton, type HostButton } from "./hostButton";
import { MissionItem } from "./MissionItem";
import { ProgressItem } from "./ProgressItem";

/** Without a host that counts likes a visit stands for them. */
const likesOfVisit = 3;

/** The awards of the club, and the way there. */
export class GameMomentView extends TcBaseView {
  private chests!: LoopList<number>;
  private missions!: LoopList<AwardRecord>;
  private hostButton: HostButton | null = null;

  override InitCell(): void {
    const panel = this._animNode!;
    this.chests = this.MakeList(panel.child("progressList", UiList), ProgressItem);
    this.missions = this.MakeList(panel.child("missionList", UiList), MissionItem);
    for (const list of [this.chests, this.missions]) {
      list.SetData([]);
      list.StartCreate(false);
      list.SetBouncebackEffect(false);
    }
    this.Refresh();
  }

  override OnBtnClick(): void {
    const panel = this._animNode!;
    panel.child("goToBtn", UiObject).onClick(this, this.Visit);
    const { ruletextId } = CFG.gameCircleGlobalConfig;
    panel.child("helpBtn", UiObject).onClick(null, () => UIMgr.Instance.OpenWin("HelpTipView", ruletextId));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.GameMomentUpdate, this, this.Refresh);
    this.AddEvent(GameEvent.GameMomentShowBtn, this, this.GameMomentShowBtnHandle);
    GameMomentModel.Ins.GetGameMomentData();
  }

  /** The host's button lies over the whole page, so it needs the button's last place. */
  override OpenViewAnimOver(): void {
    this.hostButton = createHostButton(this._animNode!.child("goToBtn", UiObject));
    this.hostButton?.onTap(() => {
      if (!IsTestPlatform()) GameMomentModel.Ins.commWxClubVisit();
    });
    this.GameMomentShowBtnHandle(!IsTestPlatform());
  }

  private Refresh(): void {
    const { point, firstAwards, secondAwards } = CFG.gameCircleGlobalConfig;
    this.chests.SetData(point);
    this.chests.RefreshVirtualList();
    this.missions.SetData([firstAwards, secondAwards]);
    this.missions.RefreshVirtualList();
    const { awardTimes } = GameMomentModel.Ins;
    this._animNode!.child("curGetTimesText", UiText).text = format(CLanguage.GetText("c434"), awardTimes);
  }

  /** The host's button would shine through whatever opens above. Without one the game's own always stays. */
  private GameMomentShowBtnHandle(isFree: boolean): void {
    if (isFree) this.hostButton?.show();
    else this.hostButton?.hide();
    this._animNode!.child("goToBtn", UiObject).visible = !isFree || !this.hostButton;
  }

  private Visit(): void {
    GameMomentModel.Ins.commWxClubVisit();
    GameMomentModel.Ins.GetGameHunDataBack({ like_num: likesOfVisit });
  }

  override OnReleaseUI(): void {
    this.hostButton?.destroy();
    this.hostButton = null;
  }
}
