import {
  GameEvent,
  type GameStates,
  LoadType,
  LocalCache,
  ports,
  ResMgr,
  StateType,
  TimeMgr,
} from "../../base";
import {
  Callback,
  Ease,
  loader,
  type Node2D,
  type Prefab,
  type SoundChannel,
  stage,
  Tween,
  UiButton,
  UiComponent,
} from "../../engine";
import { soundNumbers } from "../../shared/soundNumbers";
import { Adaptive, BaseView, SoundMgr, UIMgr } from "../../ui";
import { CommModel } from "../common/CommModel";
import { ChapterModel } from "../home/ChapterModel";
import { GuideModel } from "../tutorial/GuideModel";
import { filmOpening, filmPrefab, filmStages, openAnimAsset } from "./filmAssets";

interface Cue {
  /** Seconds from the film's beginning. */
  start: number;
  /** Seconds until it is heard. */
  delay: number;
  sound: number;
  music?: number;
}

const cues: readonly Cue[] = [
  { start: 0, delay: 0.3, sound: soundNumbers.filmMorning, music: soundNumbers.gardenMusic },
  { start: 5, delay: 0.3, sound: soundNumbers.filmBugs },
  { start: 8.25, delay: 0.7, sound: soundNumbers.filmBeans },
  { start: 13.5, delay: 0.7, sound: soundNumbers.filmSoldier },
  { start: 18.7, delay: 0.6, sound: soundNumbers.filmFight, music: soundNumbers.filmMusic },
  { start: 23.5, delay: 0, sound: soundNumbers.filmGate },
];

/** Seconds until the film can be left. */
const Patience = 5;
/** The screen that the stages are drawn for; lower ones show them smaller. */
const FullHeight = 1624;
const StageWidth = 1100;
/** Milliseconds in which a stage slides the last one away. */
const Slide = 450;
/** Milliseconds that the battle may take to come. */
const LastLook = 1500;

/** The opening film: six stages, once for each player. Then the first battle begins. */
export class OpenAnimView extends BaseView {
  private ClipBtn!: UiButton;
  private film: Node2D | null = null;
  /** Where the stages stand. */
  private root!: Node2D;
  private scene: Node2D | null = null;
  private channel: SoundChannel | null = null;

  static ClearAsset(): void {
    ResMgr.ClearUrlAssets(openAnimAsset);
  }

  override OnInitUI(): void {
    super.OnInitUI();
    this.ClipBtn = this._viewIns.child("ClipBtn", UiButton);
    this.Adaptive(this.ClipBtn);
    this.ClipBtn.visible = false;
    TimeMgr.onceSec(Patience, this, this.ShowClipBtn);
  }

  override InitCell(): void {
    if (filmOpening.every((url) => loader.getRes(url))) {
      this.StartFilm();
      return;
    }
    const whileOpen = (goOn: () => void) => () => {
      if (this._viewIns) goOn.call(this);
    };
    // Who cannot have the film is not kept waiting for it.
    const [start, leave] = [whileOpen(this.StartFilm), whileOpen(this.AllPlayOver)];
    ResMgr.LoadAsset(filmOpening, LoadType.EngineLoad, start, null, false, leave);
  }

  override OnBtnClick(): void {
    this.ClipBtn.onClick(this, this.AllPlayOver);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Game_GameStateChange, this, this.StateChanged);
  }

  /** Behind the curtain the battle has begun, or the player is back at the login. */
  private StateChanged(states: GameStates): void {
    if (states.GetCurState() !== StateType.Game) this.CloseWin();
  }

  private ShowClipBtn(): void {
    this.ClipBtn.visible = true;
  }

  StartFilm(): void {
    const film = loader.getRes<Prefab>(filmPrefab)!.create();
    this._viewIns.child("Film", UiComponent).node.addChild(film);
    this.film = film;
    this.root = film.getChildByName("OpenAnim1")!;
    this.FitRoot();
    // The garden behind it need not be drawn meanwhile.
    UIMgr.Instance.ShowView("LoginWin", false);
    this.PlayNext(0);
  }

  private PlayNext(index: number): void {
    const address = filmStages[index]!;
    const prefab = loader.getRes<Prefab>(address);
    if (!prefab) {
      this.WaitFor(address, index);
      return;
    }
    const cue = cues[index]!;
    this.PlayStage(prefab, cue);
    const next = cues[index + 1];
    if (next) TimeMgr.onceSec(next.start - cue.start, this, () => this.PlayNext(index + 1));
  }

  /** The line may be slower than the film: until the stage is there the last one stays. */
  private WaitFor(address: string, index: number): void {
    let prefab: Prefab | null | undefined;
    const arrived = (answer: Prefab | null) => {
      prefab = answer;
    };
    loader.load(address, Callback.make(null, arrived, null, true));
    const look = () => {
      this.HoldPicture();
      if (prefab === undefined) return;
      TimeMgr.clear(this, look);
      if (prefab) this.PlayNext(index);
      else this.AllPlayOver();
    };
    TimeMgr.frameLoop(1, this, look);
  }

  /** A stage hides at its end. */
  private HoldPicture(): void {
    if (!this.scene) return;
    this.scene.active = true;
    this.scene.visible = true;
  }

  /** The middle stays in the middle. */
  private FitRoot(): void {
    const height = Adaptive.GetRealHight();
    const scale = 1 / Adaptive.ClientRatio < 2 ? height / FullHeight : 1;
    const [offX, offY] = [stage.designWidth * (1 - scale), stage.designHeight * (1 - scale)];
    this.root.scale(scale, scale).pos(offX / 2, (height - stage.designHeight) / 2 + offY / 2);
  }

  private PlayStage(prefab: Prefab, { delay, music, sound }: Cue): void {
    const last = this.scene;
    const next = this.root.addChild(prefab.create());
    this.scene = next;
    if (last) {
      Tween.from(next, { x: next.x + StageWidth }, Slide, Ease.cubicOut);
      const gone = Callback.make(last, last.destroy, null, true);
      Tween.to(last, { x: last.x - StageWidth }, Slide, Ease.cubicOut, gone);
    }
    this.channel?.stop();
    this.channel = null;
    TimeMgr.onceSec(delay, this, this.PlaySound, [sound, music]);
    if (sound === soundNumbers.filmGate) TimeMgr.frameLoop(1, this, this.CheckOver);
  }

  private PlaySound(sound: number, music?: number): void {
    if (music) SoundMgr.PlayMusic(music);
    this.channel = SoundMgr.PlaySound(sound);
  }

  /** The last stage hides itself at its end. */
  private CheckOver(): void {
    if (!this.scene?.visible) this.AllPlayOver();
  }

  /** On a slow line the film may end before the scripts of what follows are there. */
  AllPlayOver(): void {
    TimeMgr.clearAll(this);
    this.SaveData();
    this.ClipBtn.visible = false;
    TimeMgr.frameLoop(1, this, this.HoldPicture);
    ports.WithWindows(() => {
      if (this._viewIns) this.GoOn();
    });
  }

  private GoOn(): void {
    if (GuideModel.Instance.GetGuideOver(1)) {
      this.CloseWin();
    } else if (ChapterModel.Ins.CBattle(1)) {
      this.KeepPicture();
    } else {
      // Who may not fight goes home.
      this.CloseWin();
      ports.states.changeState(StateType.Game);
    }
  }

  /** Until the curtain has closed before it; not for ever, since a silent line has to be seen. */
  private KeepPicture(): void {
    if (!this.scene) {
      this.CloseWin();
      return;
    }
    TimeMgr.once(LastLook, this, this.CloseWin);
  }

  SaveData(): void {
    CommModel.Ins.CSetting("OpenAnim", "1");
    LocalCache.SetItemNoPlayId("isPlayAnim", "1");
  }

  /** However the film was closed, it counts as seen. */
  override OnReleaseUI(): void {
    this.channel?.stop();
    this.film?.destroy();
    UIMgr.Instance.ShowView("LoginWin", true);
    OpenAnimView.ClearAsset();
    SoundMgr.PlayMusic(soundNumbers.homeMusic);
    this.SaveData();
    // At home the heroes step up one after the other.
    this.DispatchEvent(GameEvent.Event_MainLevelViewHeroShow);
  }
}
