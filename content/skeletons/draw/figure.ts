/*
 * Builds a bean from joints and drawn parts and animates it as it stands and waits. The
 * constructor makes the joints and hangs the parts on them, from back to front; `idle` then writes
 * keys for them onto a motion and goes on to `hop` when there are hop times. The feet hang on the
 * jump joint and so does the body, so a breath leaves the feet alone while a hop lifts both. The
 * shadow has a joint of its own and stays on the ground.
 */
import { type Bone, Drawing, type Joint, type Motion, type Part, type Rig } from "../../../tools/skeleton";
import { type bean, eyes, mouths, shapes, small, solid } from "../../art/draw/bean";
import { all, at, fill, glint, oval, stroke } from "../../art/draw/pen";
import { ink, mix, plain, tones } from "../../art/palette";

type Look = Parameters<typeof bean>[0];

/**
 * Drawn about the middle of the face at 0 0: one lid spans -38 to -16, the other 16 to 38.
 */
const lids = stroke("M-38-1q11 9 22 0M16-1q11 9 22 0", ink, 6);
const brows = stroke("M-42-19L-17-12M42-19L17-12", ink, 7);

/** Eyes that blink: open and shut. Who winks does so now and then. */
const blinking = (look: Look["eyes"]) => {
  if (look === "wink") return [eyes.round, eyes.wink];
  // The lids replace the whole eye drawing during a blink, so the brave look needs its brows drawn
  // again.
  return [eyes[look], look === "brave" ? lids + brows : lids];
};

interface Place {
  parent?: Bone;
  x: number;
  y: number;
  scale: number;
  mirrored?: boolean;
  /** Pixels for each one of the drawing, if it is to be sharper or cheaper than its size asks for. */
  density?: number;
  /** In the air, or behind something: without a shadow. */
  isAloft?: boolean;
}

/** A bean of the roster in movable parts, standing on its feet. */
export class BeanFigure {
  readonly shadow: Joint;
  readonly jump: Joint;
  readonly body: Joint;
  readonly face: Joint;
  readonly hat: Joint;
  readonly left: Joint;
  readonly right: Joint;
  /**
   * Lies at the same spot as `shut`; `idle` gives the two opposite states at each key.
   */
  readonly open: Part;
  readonly shut: Part;

  constructor(rig: Rig, name: string, look: Look, place: Place) {
    const { outline, face, hat: seat, hands } = shapes[look.shape];
    const [leftHand, rightHand] = hands as [number, number][];
    const [faceX, faceY] = face as [number, number];
    const [hatX, hatY, hatScale] = seat as [number, number, number];
    // The origin is the ground between the feet, which are drawn at 100 and 156 with 128 in their
    // middle.
    const drawing = new Drawing(rig, name, { ...place, area: [-40, -50, 350, 320], origin: [128, 238] });
    // Follows the scale with some to spare: 0.5 gives 0.65, and from about 0.77 on it stays at 1.
    // A density given in the place wins.
    const { density = Math.min(1, place.scale * 1.3) } = place;
    const part = (name: string, joint: Joint, svg: string) => drawing.part(name, joint, svg, { density });

    this.shadow = drawing.joint("shadow", 128, 238);
    this.jump = drawing.joint("jump", 128, 238);
    this.body = drawing.joint("body", 128, 230, this.jump);
    this.face = drawing.joint("face", faceX, faceY, this.body);
    // The point 136 96 of the hat's own drawing, shifted and scaled like the hat below, so that it
    // rocks about that point.
    this.hat = drawing.joint("hat", hatX + 136 * hatScale, hatY + 96 * hatScale, this.body);
    this.left = drawing.joint("left", leftHand![0] + 8, leftHand![1] - 8, this.body);
    this.right = drawing.joint("right", rightHand![0] - 8, rightHand![1] - 4, this.body);

    const tone = tones(look.color);
    const hand = small(oval(0, 0, 15), look.color);
    // Only the part is left out; the joint is there in any case, as `hop` sets keys on it.
    if (!place.isAloft) part("shadow", this.shadow, fill(oval(128, 238, 76, 11), ink, 0.2));
    if (look.back) part("back", this.body, look.back);
    part(
      "feet",
      this.jump,
      all(...[100, 156].map((x) => small(oval(x, 229, 20, 12), { ...tone, base: tone.dark }))),
    );
    part("body", this.body, all(solid(outline, look.color, 15, 8, look.skin), look.wear));
    const cheeks = fill(
      oval(-47, 17, 10, 6.5) + oval(47, 17, 10, 6.5),
      mix(plain(look.color), "#ff3d6e", 0.55),
      0.75,
    );
    part("mouth", this.face, at(faceX, faceY, cheeks + mouths[look.mouth]));
    const [open, shut] = blinking(look.eyes);
    this.open = part("eyes", this.face, at(faceX, faceY, open!));
    this.shut = part("lids", this.face, at(faceX, faceY, shut!));
    // A look without a hat gets a glint on its head instead, which rocks in the same way.
    part(
      "hat",
      this.hat,
      look.hat ? at(hatX, hatY, look.hat, hatScale) : glint(faceX - 34, faceY - 56, 12, 6, -35, 0.65),
    );
    part("left", this.left, at(...leftHand!, all(look.left, hand, look.shield)));
    part("right", this.right, at(...rightHand!, all(look.right, hand)));
  }

  /** Stands and breathes; `phase` keeps a group from moving as one. Blinks and hops at the given seconds. */
  idle(motion: Motion, phase: number, blinks: readonly number[], hops: readonly number[] = []): void {
    const breaths = Math.round(motion.seconds / 2);
    motion.breathe(this.body, -0.014, 0.024, breaths, phase);
    motion.rock(this.hat, 2.2, breaths, phase - 0.15);
    motion.float(this.left, 0, 3, breaths, phase - 0.2);
    motion.rock(this.right, 5, breaths / 2, phase);
    motion.float(this.face, 4, 0, 2, phase * 3);
    // A blink at 2 hides the open eyes at 2 and brings them back at 2.13; the shut ones get the
    // reverse.
    const blink = (open: boolean) =>
      blinks.flatMap((time): [number, boolean][] => [
        [time, !open],
        [time + 0.13, open],
      ]);
    motion.show(this.open, [[0, true], ...blink(true)]);
    motion.show(this.shut, [[0, false], ...blink(false)]);
    if (hops.length > 0) this.hop(motion, hops);
  }

  /**
   * A hop at 2 crouches from 1.84, is highest at 2.22, lands at 2.44 and rests at 2.7. Hops closer
   * together than 0.86 seconds would mix up their size keys.
   */
  private hop(motion: Motion, hops: readonly number[]): void {
    motion.move(this.jump, [
      [0, 0, 0],
      ...hops.flatMap((time) => [
        [time, 0, 0, "out"] as const,
        [time + 0.22, 0, -46, "in"] as const,
        [time + 0.44, 0, 0] as const,
      ]),
    ]);
    motion.size(this.jump, [
      [0, 1, 1],
      ...hops.flatMap((time) => [
        [time - 0.16, 1, 1, "soft"] as const,
        [time - 0.02, 1.08, 0.9, "out"] as const,
        [time + 0.1, 0.94, 1.08, "soft"] as const,
        [time + 0.42, 0.97, 1.04] as const,
        [time + 0.5, 1.09, 0.9, "soft"] as const,
        [time + 0.7, 1, 1] as const,
      ]),
    ]);
    // Uses the times of the jump, so that the shadow is smallest when the bean is highest.
    motion.size(this.shadow, [
      [0, 1, 1],
      ...hops.flatMap((time) => [
        [time, 1, 1, "out"] as const,
        [time + 0.22, 0.7, 0.7, "in"] as const,
        [time + 0.44, 1, 1] as const,
      ]),
    ]);
  }
}
