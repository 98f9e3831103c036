import type { AnimationRecord, BoneTracks, SlotTracks } from "../../src/engine/spine/format";
import { curveOf, type Key, type PairKey, round, wave } from "./keys";
import type { Bone, Part } from "./rig";

/** The tracks of one animation. */
export class Motion {
  constructor(
    readonly seconds: number,
    private readonly record: AnimationRecord,
  ) {}

  /** Away from the bone's place. */
  move(bone: Bone, keys: readonly PairKey[]): void {
    this.bone(bone).translate = keys.map(([time, x, y, move]) => ({
      time: round(time),
      x: round(x),
      y: round(-y),
      ...curveOf(move),
    }));
  }

  /** Degrees. */
  turn(bone: Bone, keys: readonly Key[]): void {
    this.bone(bone).rotate = keys.flatMap((key, index) => wholeTurns(key, keys[index + 1]));
  }

  /** Times its own size. */
  size(bone: Bone, keys: readonly PairKey[]): void {
    this.bone(bone).scale = keys.map(([time, x, y, move]) => ({
      time: round(time),
      x: round(x),
      y: round(y),
      ...curveOf(move),
    }));
  }

  /** Alpha. */
  fade(part: Part, keys: readonly Key[]): void {
    this.part(part).color = keys.map(([time, alpha, move]) => ({
      time: round(time),
      color: packColor(part.color, alpha),
      ...curveOf(move),
    }));
  }

  /** Shown or not. */
  show(part: Part, keys: readonly [time: number, shown: boolean][]): void {
    this.part(part).attachment = keys.map(([time, shown]) => ({
      time: round(time),
      name: shown ? part.name : null,
    }));
  }

  /** To and fro for ever: to `x`, `y` and as far the other way, `periods` times in a pass. */
  float(bone: Bone, x: number, y: number, periods = 1, phase = 0): void {
    this.move(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, value * x, value * y, move]),
    );
  }

  rock(bone: Bone, degrees: number, periods = 1, phase = 0): void {
    this.turn(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, value * degrees, move]),
    );
  }

  /** Grows by these shares and shrinks as much. */
  breathe(bone: Bone, x: number, y: number, periods = 1, phase = 0): void {
    this.size(
      bone,
      this.wave(periods, phase).map(([time, value, move]) => [time, 1 + value * x, 1 + value * y, move]),
    );
  }

  /** Between two alphas. */
  shimmer(part: Part, from: number, to: number, periods = 1, phase = 0): void {
    const middle = (from + to) / 2;
    this.fade(
      part,
      this.wave(periods, phase).map(([time, value, move]) => [
        time,
        middle + (value * (to - from)) / 2,
        move,
      ]),
    );
  }

  private wave(periods: number, phase: number) {
    return wave(this.seconds, periods, phase);
  }

  private bone({ name }: Bone): BoneTracks {
    this.record.bones ??= {};
    this.record.bones[name] ??= {};
    return this.record.bones[name];
  }

  private part({ name }: Part): SlotTracks {
    this.record.slots ??= {};
    this.record.slots[name] ??= {};
    return this.record.slots[name];
  }
}

/** Bones turn the short way from key to key, so a long even turn gets keys between. */
function wholeTurns([time, angle, move]: Key, next: Key | undefined) {
  const turn = next ? next[1] - angle : 0;
  const parts = Math.ceil(Math.abs(turn) / 170) || 1;
  if (parts > 1 && move && move !== "even") throw new Error("A turn of more than 170 degrees must be even");
  return Array.from({ length: parts }, (_, part) => ({
    time: round(time + ((next ? next[0] - time : 0) * part) / parts),
    angle: round(-angle - (turn * part) / parts),
    ...curveOf(move),
  }));
}

/** As the data has it: "rrggbbaa". */
export const packColor = (color: string, alpha: number) =>
  color.slice(1) +
  Math.round(Math.min(1, Math.max(0, alpha)) * 255)
    .toString(16)
    .padStart(2, "0");
