import { LoadType, ResMgr } from "../../../base";
import { Callback, Events, stage, type Transition, type UiComponent, UiObject } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../../ui";
import { HomeNews, News } from "../HomeNews";
import type { Island } from "./Island";

/** Milliseconds in which the island lands and the way has grown. */
const length = 2000;

/** As the island lands, behind it and before it. */
const lights = [
  { holder: "ArrivalBack", effect: effectNumbers.chapterGlory },
  { holder: "ArrivalFront", effect: effectNumbers.chapterLands },
];

/** What the layout moves: the old way goes and the board turns away; it comes back, and the new way grows. */
const transitions = ["wayGoes", "wayComes"] as const;

/** A chapter has just opened: its island drops in, the name board turns over, and the way grows from the left. */
export class ChapterArrival {
  /** The new island, from the time when it is due until it has landed and all has come. */
  private url = "";
  private effects: (number | undefined)[] = [];

  constructor(
    private readonly screen: UiComponent,
    private readonly island: Island,
    /** Puts the new chapter on board and way. */
    private readonly turn: () => void,
  ) {}

  private get ways(): Transition[] {
    return transitions.map((name) => this.screen.getTransition(name)!);
  }

  Await(url: string): void {
    this.Cancel();
    this.url = url;
    this.load();
    HomeNews.Speak(this, News.Chapter, this.play);
  }

  /** Everything is where it belongs at once. */
  End(): void {
    if (!this.url) return;
    this.Cancel();
    this.turn();
  }

  Cancel(): void {
    if (!this.url) return;
    this.url = "";
    stage.off(Events.Down, this);
    HomeNews.Forget(this);
    const [goes, comes] = this.ways;
    goes.stop();
    // Also when it has yet to begin: what the first has taken away must be back.
    comes.play();
    comes.stop(true);
    this.island.Settle();
  }

  Dispose(): void {
    this.Cancel();
    for (const id of this.effects) SpineAnimMgr.RemoveSp(id);
    this.effects = [];
  }

  /** Lights and island come while nobody sees them, and are there when it falls. */
  private load(): void {
    ResMgr.LoadAsset(this.url, LoadType.EngineLoad, null, null, false);
    for (const [index, { holder, effect }] of lights.entries()) {
      const place = this.screen.child(holder, UiObject);
      place.visible = false;
      this.effects[index] ??= SpineAnimMgr.PlaySpAnim(effect, place.node);
    }
  }

  /** A tap ends it. */
  private play(): void {
    HomeNews.Hold(length);
    stage.on(Events.Down, this, this.End);
    SoundMgr.PlaySound(soundNumbers.cardFlies);
    this.island.Drop(this.url, () => this.land());
    const [goes, comes] = this.ways;
    goes.play(
      new Callback(this, () => {
        this.turn();
        SoundMgr.PlaySound(soundNumbers.cardTurns);
        comes.play(new Callback(this, this.End));
      }),
    );
  }

  private land(): void {
    if (!this.url) return;
    SoundMgr.PlaySound(soundNumbers.bestPrize);
    for (const [index, { holder }] of lights.entries()) {
      this.screen.child(holder, UiObject).visible = true;
      SpineAnimMgr.Replay(this.effects[index]);
    }
  }
}
