import { engineTimer } from "../../../engine";
import type { Hit } from "../../rules/types";
import type { FlowNumber, HeadUpDisplay } from "./HeadUpDisplay";

/** What a hero does within so many milliseconds adds up in one number. */
const gathers = 300;
const places = [0, 1, -1].flatMap((row) => [-1, 1].map((side) => ({ side, y: 64 * row - 16 })));
/** Pixels outwards from the boss's edge. */
const beside = 40;
/** Pixels from the screen's middle: none is cut off. */
const farthest = 310;

/** Numbers on a boss stand at its sides, and its face stays free. */
export class BossNumbers {
  constructor(readonly over: HeadUpDisplay) {}

  /** At a boss each hero's hits add up, critical ones apart. Below 0: no other number has such a key. */
  keyOf({ hero, monster, crit }: Hit): number {
    return -2 * (monster.uid * 1024 + hero.type) - (crit ? 1 : 0);
  }

  /** On top of a number that has only just shown. */
  addsUp(key: number, damage: number): boolean {
    for (const number of this.over.shown)
      if (number.key === key && engineTimer.currTimer < number.since + gathers) {
        number.damage += damage;
        this.over.write(number);
        return true;
      }
    return false;
  }

  /** False while all places at its boss are taken: the number waits, and what comes meanwhile adds up, too. */
  shows(number: FlowNumber): boolean {
    let taken = 0;
    for (const other of this.over.shown) if (other.uid === number.uid) taken |= 1 << other.spot;
    let spot = 0;
    while (taken & (1 << spot)) spot++;
    if (spot >= places.length) return false;
    number.spot = spot;
    number.since = engineTimer.currTimer;
    const { scaleValue } = this.over;
    const { side, y } = places[spot];
    const middle = number.monsterX / scaleValue;
    const x = middle + side * (number.halfWidth / scaleValue + beside);
    this.over.show(number, Math.max(-farthest, Math.min(farthest, x)) - middle, y);
    return true;
  }
}
