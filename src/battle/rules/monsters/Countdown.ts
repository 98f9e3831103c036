import { type Battle, Signal } from "../types";

const second = 1000;

/** The time of a fight that has an end: it runs while there is a fight, and when it is up the battle is over. */
export class Countdown {
  /** `remainTime` of the battle's record is new. */
  readonly Tick = new Signal();
  /** Battle time up to which it has been counted. */
  #counted = 0;
  #runs = false;

  constructor(readonly battle: Battle) {
    battle.days.FightState.on(() => this.#onState());
  }

  #onState(): void {
    const { days, speed } = this.battle;
    if (days.Fighting) {
      this.#counted = speed.currTimer;
      this.#runs = true;
      speed.loop(second, this, this.update);
    } else if (this.#runs) {
      this.update();
      this.#runs = false;
      speed.clear(this, this.update);
    }
  }

  update(): void {
    const { data, speed, play } = this.battle;
    const left = (data.remainTime ?? 0) - (speed.currTimer - this.#counted) / second;
    this.#counted = speed.currTimer;
    data.remainTime = Math.max(0, left);
    this.Tick.send();
    if (left > 0) return;
    this.#runs = false;
    speed.pause();
    speed.clear(this, this.update);
    this.battle.log.Upload();
    play.showResult();
  }
}
