import {
  AppInfo,
  CfgMgr,
  GameModelEntry,
  glog,
  LocalCache,
  LogTag,
  ports,
  ResMgr,
  StateType,
} from "../../base";
import { CommModel } from "../../features/common/CommModel";
import { ChapterModel } from "../../features/home/ChapterModel";
import { WithGamePackages } from "../../features/login/gamePackages";
import { LoginModel } from "../../features/login/LoginModel";
import { openAnimAsset } from "../../features/login/openAnimAsset";
import { GSdk } from "../../features/platform/GSdk";
import { GuideModel } from "../../features/tutorial/GuideModel";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr } from "../../ui";
import { withWindows } from "../loadWindows";
import { State } from "./StateMachine";

const homeMusic = soundNumbers.homeMusic;

/** A menu whose window the player is taken to. */
type MenuTab = { uiname: string };

/** The home screen and everything beside it but battles. */
export class GameState extends State<MenuTab> {
  readonly stateType = StateType.Game;

  enter(): void {
    glog.Log(LogTag.Flow, "进入游戏状态");
    ports.windows.CloseWin("SelectServerWin");
    this.isChangeOver = false;
    withWindows(() =>
      WithGamePackages(() => {
        if (ports.states.GetCurState() === this.stateType) this.openHome();
      }),
    );
  }

  private openHome(): void {
    const isFilmDue = this.isFilmDue();
    if (isFilmDue && !ports.windows.CheckViewIsOpenAndLoadOver("OpenAnimView")) {
      const withoutFilm = () => {
        if (!this.isChangeOver) this.openMainView(false);
      };
      ports.windows.OpenWin("OpenAnimView", undefined, () => this.openMainView(true), withoutFilm);
    } else {
      this.openMainView(isFilmDue);
    }
    SoundMgr.PlayMusic(homeMusic);
  }

  exit(nextState: State): void {
    if (nextState.stateType !== StateType.Login) return;
    LoginModel.Ins.RemoveTime();
    GameModelEntry.Clear();
  }

  /** The film plays once for an account, and once on a device. */
  private isFilmDue(): boolean {
    const seen = CommModel.Ins.GetSetting("OpenAnim");
    if (seen === "1") {
      ResMgr.ClearUrlAssets(openAnimAsset);
      LocalCache.SetItemNoPlayId("isPlayAnim", "1");
    }
    const isSeen = Number(seen) > 0 || Number(LocalCache.GetItemNoPlayId("isPlayAnim")) > 0;
    return AppInfo.GetShowOpenAnim() === true && !isSeen;
  }

  /** A new player goes straight into the first battle, which the film asks for itself when it ends. */
  private openMainView(isFilmDue: boolean): void {
    const isInBattle = !GuideModel.Instance.GetGuideOver(1) && (isFilmDue || ChapterModel.Ins.CBattle(1));
    if (isInBattle || ports.windows.CheckViewIsOpenAndLoadOver("MainView")) this.changed();
    else {
      this.openFirst("MainView", () => {
        ports.windows.CloseWin("LoginWin");
        this.changed();
      });
    }
  }

  private changed(): void {
    this.isChangeOver = true;
    GSdk.EnterGameView();
    // Most of them are tabs of the home screen, which has to be there.
    if (this.arg) this.jumpTo(this.arg.uiname);
  }

  private jumpTo(uiname: string): void {
    const jump = Object.entries(CfgMgr.Ins.GetConfig("winJumpConfig") ?? {}).find(
      ([, row]) => row.winName === uiname,
    );
    if (jump) ports.windows.JumpView(Number(jump[0]));
  }
}
