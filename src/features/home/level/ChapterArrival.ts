import { EventSystem, GameEvent, LoadType, ResMgr, TimeMgr } from "../../../base";
import { Callback, Events, stage, type Transition, type UiComponent, UiObject } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../../ui";
import { IsHomeClear } from "../atHome";
import type { Island } from "./Island";

/** Milliseconds for which the garden lies clear: the player sees what is done, before what is new comes. */
const rest = 500;

/** As the island lands, behind it and before it. */
const lights = [
  { holder: "ArrivalBack", effect: effectNumbers.chapterGlory },
  { holder: "ArrivalFront", effect: effectNumbers.chapterLands },
];

/** What the layout moves: the old way goes and the board turns away; it comes back, and the new way grows. */
const transitions = ["wayGoes", "wayComes"] as const;

/** A chapter has just opened: its island drops in, the name board turns over, and the way grows from the left. */
export class ChapterArrival {
  private url = "";
  /** From the time when it is due until it has ended. */
  private isOn = false;
  private isPlaying = false;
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

  /** Begins as soon as nothing lies over the garden. A tap ends it. */
  Await(url: string): void {
    this.Cancel();
    this.url = url;
    this.isOn = true;
    this.load();
    stage.on(Events.Down, this, this.End);
    for (const event of [GameEvent.Event_ViewClose, "Event_CurtainGone"] as const)
      EventSystem.AddEvent(event, this, this.wait);
    this.wait();
  }

  /** Everything is where it belongs at once. */
  End(): void {
    // A tap on what still covers the garden is not meant for it.
    if (!this.isOn || !(this.isPlaying || IsHomeClear())) return;
    this.Cancel();
    this.turn();
  }

  Cancel(): void {
    if (!this.isOn) return;
    this.isOn = false;
    this.isPlaying = false;
    stage.off(Events.Down, this);
    EventSystem.RemoveCallerEvent(this);
    TimeMgr.clearAll(this);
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

  /** Anew with each thing that goes from over the garden. */
  private wait(): void {
    TimeMgr.once(rest, this, this.begin);
  }

  private begin(): void {
    if (!IsHomeClear()) return;
    EventSystem.RemoveCallerEvent(this);
    this.play();
  }

  private play(): void {
    this.isPlaying = true;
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
    if (!this.isPlaying) return;
    SoundMgr.PlaySound(soundNumbers.bestPrize);
    for (const [index, { holder }] of lights.entries()) {
      this.screen.child(holder, UiObject).visible = true;
      SpineAnimMgr.Replay(this.effects[index]);
    }
  }
}
