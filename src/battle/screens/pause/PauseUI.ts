import { CFG, CheckBoxData, CheckBoxType, CLanguage } from "../../../base";
import { registerScript, UiButton, UiList, UiMovie, UiText } from "../../../engine";
import { FightState } from "../../../shared/battle";
import { format } from "../../../shared/text";
import { LoopList, SoundMgr, UIMgr } from "../../../ui";
import { ViewBase } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { SkillUsingIcon } from "./SkillUsingIcon";

const equipment = "GamingPausingView";

/** The battle takes a breath: where we are, what we have learnt, and the way home. */
export class PauseUI extends ViewBase {
  private readonly skills: number[] = [];
  private readonly skillList = new LoopList<number>();

  override onAwake(): void {
    super.onAwake();
    this.part("btnHome", UiButton).onClick(this, this.askToQuit);
    for (const name of ["btnContinue", "CloseBtn"]) this.part(name, UiButton).onClick(this, this.close);
    this.part("btnSound", UiButton).onClick(this, this.toggleSound);
    this.skillList.SetList(this.part("skillList", UiList));
    this.skillList.SetClass(SkillUsingIcon);
    this.skillList.SetItemClick((index) =>
      (this.skillList.GetItemList()[index] as SkillUsingIcon).showText(),
    );
    this.skillList.SetData(this.skills);
  }

  override onEnable(): void {
    super.onEnable();
    UIMgr.Instance.OpenWin(equipment);
    const { actions, play, data } = GameCtrl.battle;
    actions.GetUsingList(this.skills);
    this.skillList.RefreshVirtualList();
    this.part("empty", UiText).visible = this.skills.length === 0;
    const title = CFG.languageConfig.pause[data.playType];
    this.part("TitleTxt", UiText).text = format(title, play.MapName, data.chapter, data.day);
    this.showSound();
  }

  override onDisable(): void {
    UIMgr.Instance.CloseWin(equipment);
  }

  override onDestroy(): void {
    this.skillList.Dispose();
  }

  /** For this run only. */
  private toggleSound(): void {
    SoundMgr.Silence(!SoundMgr.GetAllMutedState());
    this.showSound();
  }

  private showSound(): void {
    this.part("iconMute", UiMovie).frame = SoundMgr.GetAllMutedState() ? 0 : 1;
  }

  private askToQuit(): void {
    const data = new CheckBoxData({
      desc: CLanguage.GetText("c12"),
      checkBoxType: CheckBoxType.CancelAndConfType,
      okFun: () => this.quit(),
      // The last bug may have fallen just before.
      isAsked: () => GameCtrl.Data.state !== FightState.Settle,
    });
    UIMgr.Instance.OpenWin("CheckBoxView", data);
  }

  private quit(): void {
    GameCtrl.battle.days.giveUp();
    this.close();
  }
}

registerScript("PauseUI", PauseUI);
