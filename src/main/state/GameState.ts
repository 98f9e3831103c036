import {
  CFG,
  CfgMgr,
  GameModelEntry,
  glog,
  LoadType,
  LocalCache,
  LogTag,
  ports,
  ResMgr,
  StateType,
} from "../../base";
import { Callback, helpingFonts, loader } from "../../engine";
import { CommModel } from "../../features/common/CommModel";
import { isFilmNewHere, openAnimAsset } from "../../features/film/filmAssets";
import { ChapterModel } from "../../features/home/ChapterModel";
import { island } from "../../features/home/homeAssets";
import { LoadBeforeHome, TellAfterFilm, WithGamePackages } from "../../features/login/gamePackages";
import { LoginModel } from "../../features/login/LoginModel";
import { GSdk } from "../../features/platform/GSdk";
import { GuideModel } from "../../features/tutorial/GuideModel";
import { packageAddress } from "../../shared/packages";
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
    if (this.isFilmDue()) this.openFilm();
    else this.openHome(false);
  }

  /** The film waits for nothing but itself. Behind it comes the first battle. */
  private openFilm(): void {
    if (!GuideModel.Instance.GetGuideOver(1)) LoadBeforeHome(loadFirstBattle);
    if (ports.windows.CheckViewIsOpenAndLoadOver("OpenAnimView")) {
      this.openHome(true);
      return;
    }
    const [opened, closed] = [true, false].map((hasFilm) => () => this.openHome(hasFilm));
    ports.windows.OpenWin("OpenAnimView", undefined, opened, closed);
  }

  /** A new player goes straight into the first battle, which the film asks for itself when it ends. */
  private openHome(hasFilm: boolean): void {
    // The film has music of its own.
    if (!hasFilm) SoundMgr.PlayMusic(homeMusic);
    if (this.isChangeOver) return;
    const isNew = !GuideModel.Instance.GetGuideOver(1);
    if (isNew && hasFilm) {
      this.changed();
      return;
    }
    const goOn = () => {
      if (this.isChangeOver || ports.states.GetCurState() !== this.stateType) return;
      if (isNew && ChapterModel.Ins.CBattle(1)) this.changed();
      else this.openMainView();
    };
    withIsland(() => withWindows(() => WithGamePackages(goOn)));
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
    return isFilmNewHere() && !(Number(seen) > 0);
  }

  private openMainView(): void {
    if (ports.windows.CheckViewIsOpenAndLoadOver("MainView")) {
      this.changed();
      return;
    }
    this.openFirst("MainView", () => {
      ports.windows.CloseWin("LoginWin");
      this.changed();
    });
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

/** The garden opens with the island of the player's chapter in its place. */
function withIsland(goOn: () => void): void {
  const chapter = CFG.mainlineconfig?.[ChapterModel.Ins.curChapterNum];
  const picture = chapter && island(chapter.chaptImg);
  if (!picture || loader.getRes(picture)) goOn();
  else ResMgr.LoadAsset(picture, LoadType.EngineLoad, goOn, null, false, goOn);
}

/** Who skips the film sees how far it is. Whatever does not come now is loaded by the battle itself. */
async function loadFirstBattle(): Promise<void> {
  const battle = await import("../../battle/assets").catch(() => null);
  if (!battle) return;
  TellAfterFilm(0);
  // The dialog, too: without a line it could not come.
  const packages = ["Comm", "Icon", "CheckBox"].map(packageAddress);
  const files = [helpingFonts[0], ...battle.newcomerAssets()].map((url) => ({ url, ahead: true }));
  await Promise.all([
    new Promise<unknown>((done) => ResMgr.LoadAsset(packages, LoadType.PackageLoad, done, null, false)),
    new Promise<unknown>((done) =>
      loader.load(files, Callback.make(null, done, null, true), Callback.make(null, TellAfterFilm)),
    ),
  ]);
}
