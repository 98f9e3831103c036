import { CFG, LoadType, ResMgr, TimeMgr } from "../../base";
import type { Node2D } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../ui";

/** Milliseconds: it has landed, it springs open; and the longest wait for one that does not load. */
const times = { landed: 330, springs: 1150, patience: 3000 };
/** In the playlist of the effect. */
const springEntry = 1;

const effectOf = (chest: number) => effectNumbers.heroChestDrops + chest - 1;

/** The hero chest out of which the cards come: it drops in, rattles and springs open. */
export class DrawChest {
  private effect: number | undefined;
  private opened: (() => void) | null = null;

  /** For who may soon buy one: it drops in without a wait. */
  static Load(chest: number): void {
    ResMgr.LoadAsset(CFG.effectConfig[effectOf(chest)].route, LoadType.EngineLoad, null, null, false);
  }

  get isShut(): boolean {
    return this.opened !== null;
  }

  /** `opened` comes once, as it springs open. */
  Bring(chest: number, holder: Node2D, opened: () => void): void {
    this.Remove();
    this.opened = opened;
    TimeMgr.once(times.patience, this, this.Open);
    this.effect = SpineAnimMgr.PlaySpAnim(effectOf(chest), holder, () => {
      SoundMgr.PlaySound(soundNumbers.cardFlies);
      TimeMgr.once(times.landed, this, this.Rattle);
      TimeMgr.once(times.springs, this, this.Open);
    });
  }

  private Rattle(): void {
    SoundMgr.PlaySound(soundNumbers.drawRattles);
  }

  /** Who taps need not wait. */
  Open(): void {
    const { opened } = this;
    if (!opened) return;
    this.opened = null;
    TimeMgr.clearAll(this);
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    SpineAnimMgr.Replay(this.effect, springEntry);
    opened();
  }

  Remove(): void {
    TimeMgr.clearAll(this);
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
    this.opened = null;
  }
}
