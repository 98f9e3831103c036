import type { Clip } from "../../shared/clip";
import type { Timer } from "../../shared/timer";
import { engineTimer } from "../core/clock";
import { FrameLoop } from "../core/frame";
import { logFailure } from "../core/guard";
import type { Node2D } from "../display/node";

type Numbers = Record<string, number>;

/** A node on which a clip plays. */
interface Play {
  target: Node2D;
  group: Group;
  /** Added to the clip's values. */
  readonly offset: Numbers;
  /** The animated properties as they were. */
  readonly before: Numbers;
  end: ((target: Node2D) => unknown) | null;
  caller: object | null;
}

/** What started in one frame with the same clip, clock and speed is evaluated once. */
interface Group {
  clip: Clip;
  clock: Timer;
  speed: number;
  frame: number;
  time: number;
  cursors: number[];
  values: number[];
  plays: Play[];
}

const playing = new Map<Node2D, Play>();
const groups: Group[] = [];
let pool: Play[] = [];
/** Started in this frame: their callers set the offsets after the first values were written. */
const fresh: Play[] = [];

/** Plays clips over the own properties of nodes: damage numbers, combo texts, notices. */
export class AnimationClipPlayer {
  /** The battle's clock, while there is a battle. */
  static gameClock: Timer = engineTimer;

  /**
   * Starts a clip and returns the offsets, all 0, for the caller to set. A node plays one clip at a time. With `sync` the
   * first values show at once, else in the next frame. At the end the callback gets the node; when it answers true, the
   * animated properties go back to what they were.
   */
  static Add(
    target: Node2D | null,
    clip: Clip | null,
    useGameSpeed: boolean,
    end: ((target: Node2D) => unknown) | null = null,
    caller: object | null = null,
    sync = true,
    speed = 1,
  ): Numbers | null {
    if (!target || !clip) return null;
    AnimationClipPlayer.Remove(target);
    const group = groupOf(clip, useGameSpeed ? AnimationClipPlayer.gameClock : engineTimer, speed);
    const play = pool.pop() ?? { target, group, offset: {}, before: {}, end, caller };
    Object.assign(play, { target, group, end, caller });
    for (const { property } of clip.curves) {
      play.offset[property] = 0;
      play.before[property] = numbers(target)[property];
    }
    group.plays.push(play);
    playing.set(target, play);
    if (sync) {
      show(play);
      fresh.push(play);
    }
    return play.offset;
  }

  /** Stops a clip: its end is not told, and the values stay. */
  static Remove(target: Node2D): void {
    const play = playing.get(target);
    if (!play) return;
    leave(play);
    recycle(play);
  }

  /** At a battle's end. */
  static Clear(): void {
    AnimationClipPlayer.gameClock = engineTimer;
    pool = [];
  }
}

const numbers = (target: Node2D) => target as unknown as Numbers;

function groupOf(clip: Clip, clock: Timer, speed: number): Group {
  const frame = clock.currFrame;
  for (const group of groups)
    if (group.frame === frame && group.clip === clip && group.clock === clock && group.speed === speed)
      return group;
  const cursors = clip.curves.map(() => -1);
  const group: Group = { clip, clock, speed, frame, time: 0, cursors, values: [], plays: [] };
  clip.evaluate(0, cursors, group.values);
  groups.push(group);
  return group;
}

/** What damage numbers and notices animate; the rest is found by its name. */
const setters: Record<string, (target: Node2D, value: number) => void> = {
  x: (target, value) => {
    target.x = value;
  },
  y: (target, value) => {
    target.y = value;
  },
  scaleX: (target, value) => {
    target.scaleX = value;
  },
  scaleY: (target, value) => {
    target.scaleY = value;
  },
  alpha: (target, value) => {
    target.alpha = value;
  },
};

function show({ target, offset, group: { clip, values } }: Play): void {
  for (let i = 0; i < values.length; i++) {
    const { property } = clip.curves[i];
    const value = offset[property] + values[i];
    if (setters[property]) setters[property](target, value);
    else numbers(target)[property] = value;
  }
}

function step(group: Group): void {
  const { clip, clock, plays } = group;
  if (clock.delta === 0 || clock.currFrame === group.frame) return;
  group.time = Math.min(group.time + (group.speed * clock.delta) / 1000, clip.duration);
  clip.evaluate(group.time, group.cursors, group.values);
  // From the end, because those that are over leave.
  for (let i = plays.length - 1; i >= 0; i--) {
    const play = plays[i];
    if (!play) continue;
    if (play.target.destroyed) {
      AnimationClipPlayer.Remove(play.target);
      continue;
    }
    show(play);
    if (group.time >= clip.duration) finish(play);
  }
}

function finish(play: Play): void {
  const { target, before, end, caller, group } = play;
  leave(play);
  let restores: unknown;
  try {
    restores = end?.call(caller, target);
  } catch (error) {
    logFailure(error);
  }
  // The callback may have started the next clip on the node.
  if (restores === true && !playing.has(target))
    for (const { property } of group.clip.curves) numbers(target)[property] = before[property];
  recycle(play);
}

function leave(play: Play): void {
  playing.delete(play.target);
  const { plays } = play.group;
  plays.splice(plays.indexOf(play), 1);
}

function recycle(play: Play): void {
  play.end = null;
  play.caller = null;
  pool.push(play);
}

FrameLoop.add("update", playing, () => {
  for (let i = groups.length - 1; i >= 0; i--) {
    step(groups[i]);
    if (groups[i].plays.length === 0) groups.splice(i, 1);
  }
});
FrameLoop.add("preRender", playing, () => {
  for (const play of fresh) if (playing.get(play.target) === play) show(play);
  fresh.length = 0;
});
