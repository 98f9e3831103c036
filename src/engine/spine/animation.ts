import { parseColor } from "./attachment";
import type { AnimationRecord, BoneTracks, KeyRecord, SlotTracks } from "./format";
import { bezier, type Curve, linear, SwapTrack, stepped, Track } from "./track";

/** Numbers that a bone has of its own: x, y, rotation, scale x and y, shear x and y. */
export const boneSize = 7;
/** Where the rotation stands among them. */
export const rotationPlace = 2;

export interface Animation {
  readonly name: string;
  /** Milliseconds. */
  readonly duration: number;
  readonly bones: readonly Track[];
  readonly colors: readonly Track[];
  readonly swaps: readonly SwapTrack[];
}

/** Stands in for an animation that is missing, so that whoever waits for its end goes on. */
export const nothing: Animation = { name: "", duration: 500, bones: [], colors: [], swaps: [] };

/** What an animation changes, and where that stands. */
export interface Places {
  findBone(name: string): number;
  findSlot(name: string): number;
  readonly setupBones: Float32Array;
}

export function readAnimation(name: string, record: AnimationRecord, places: Places): Animation {
  const bones = Object.entries(record.bones ?? {}).flatMap(([bone, tracks]) =>
    readBone(tracks, places.findBone(bone) * boneSize, places.setupBones),
  );
  const slots = Object.entries(record.slots ?? {}).map(([slot, tracks]) =>
    readSlot(tracks, places.findSlot(slot)),
  );
  const colors = slots.flatMap(({ color }) => color ?? []);
  const swaps = slots.flatMap(({ swap }) => swap ?? []);
  const duration = Math.max(0, ...[...bones, ...colors, ...swaps].map((track) => track.end));
  return { name, duration, bones, colors, swaps };
}

/** Files tell changes to the bone's own numbers; tracks hold the numbers that come out. */
function readBone(tracks: BoneTracks, offset: number, setup: Float32Array): Track[] {
  const own = setup.subarray(offset, offset + boneSize);
  const read = <Key extends KeyRecord>(
    keys: readonly Key[] | undefined,
    place: number,
    values: (key: Key) => number[],
  ) =>
    keys?.length ? [new Track(offset + place, keys.map(values), readTimes(keys), keys.map(readCurve))] : [];

  let turned = 0;
  return [
    ...read(tracks.translate, 0, ({ x = 0, y = 0 }) => [own[0] + x, own[1] + y]),
    ...read(tracks.rotate, rotationPlace, ({ angle = 0 }) => {
      turned += shortTurn(angle - turned);
      return [own[rotationPlace] + turned];
    }),
    ...read(tracks.scale, 3, ({ x = 1, y = 1 }) => [own[3] * x, own[4] * y]),
    ...read(tracks.shear, 5, ({ x = 0, y = 0 }) => [own[5] + x, own[6] + y]),
  ];
}

function readSlot({ color, attachment }: SlotTracks, slot: number) {
  return {
    color: color?.length
      ? new Track(
          slot * 4,
          color.map((key) => parseColor(key.color)),
          readTimes(color),
          color.map(readCurve),
        )
      : null,
    swap: attachment?.length
      ? new SwapTrack(
          slot,
          readTimes(attachment),
          attachment.map((key) => key.name),
        )
      : null,
  };
}

const readTimes = (keys: readonly { time?: number }[]) =>
  Float32Array.from(keys, ({ time = 0 }) => time * 1000);

function readCurve({ curve, c2 = 0, c3 = 1, c4 = 1 }: KeyRecord): Curve {
  if (curve === undefined) return linear;
  return curve === "stepped" ? stepped : bezier(curve, c2, c3, c4);
}

/** The same direction within half a turn: bones turn the short way. */
export function shortTurn(degrees: number): number {
  return degrees - Math.round(degrees / 360) * 360;
}
