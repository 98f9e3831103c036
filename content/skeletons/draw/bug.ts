/*
 * Draws a bug from a look and animates its walk, and on request a trick. The constructor creates
 * the joints, then paints pictures onto them, leaving out those the look does without. Building
 * comes afterwards: it picks the gait, lets the method of that name fill the walk, adds the blink
 * and returns the finished skeleton. A scene can instead pass its own rig and move the public
 * joints and eye parts itself.
 */
import {
  type Bone,
  Drawing,
  type Joint,
  type Motion,
  type Part,
  Rig,
  type Skeleton,
} from "../../../tools/skeleton";
import { eyes, mouths, shapes, small, solid } from "../../art/draw/bean";
import { all, at, fill, mirrored, oval, stroke } from "../../art/draw/pen";
import { type Color, ink, mix, plain, tones } from "../../art/palette";

/**
 * These words are also the names of the methods that animate them, since build calls this[gait]. A
 * new gait needs a method of the same name and a count of steps there.
 */
type Gait = "march" | "slide" | "fly" | "hop";

/** A bean with feelers and legs. Pictures lie in its square of 256, unless they say otherwise. */
export interface BugLook {
  shape: keyof typeof shapes;
  color: Color;
  eyes: keyof typeof eyes;
  mouth: keyof typeof mouths;
  gait?: Gait;
  /** Length of the feelers; 0 for none. */
  feelers?: number;
  /** Legs on each side, and how far they reach. */
  legs?: number;
  legLength?: number;
  skin?: string;
  wear?: string;
  /** Sits on the head and follows its moves. */
  hat?: string;
  /** On the face, before the eyes: noses, patches. */
  nose?: string;
  /** Behind the body: houses, cloaks, further segments. */
  back?: string;
  /** The left wing, spread from 0, 0 where it grows. */
  wing?: string;
  /** Held in the left and in the right hand, whose middle is 0, 0. */
  left?: string;
  right?: string;
}

/** Height of the body's middle, and of the ground. */
const middle = 150;
const ground = 236;

/** Width of a body in its drawing. */
const bodyWidth = 155;

const lids = stroke("M-38-1q11 9 22 0M16-1q11 9 22 0", ink, 7);

function limb(d: string, color: string): string {
  // A stroke of 7 over one of 17 leaves 5 units of ink on either side.
  return stroke(d, ink, 17) + stroke(d, color, 7);
}

/** Knees out, feet on the ground: the upper ones stand further away. */
function legsOf(count: number, color: string, length: number): string {
  // With 3 legs and a length of 34 the legs start at heights 168, 190 and 212 and reach out 34,
  // 27.2 and 20.4, each foot 20 below its start. A single leg takes the lowest place; without that
  // case the share would be 0 divided by 0.
  const legs = Array.from({ length: count }, (_, index) => {
    const share = count === 1 ? 1 : index / (count - 1);
    const y = 168 + 44 * share;
    const reach = length * (1 - 0.4 * share);
    return `M${72 + 14 * share} ${y}Q${66 - reach} ${y - 0.42 * length} ${62 - reach} ${y + 20}`;
  });
  // Joined into one path, so all the ink lies below all the colour, and legs that cross merge
  // without a line between them.
  return limb(legs.join(""), color);
}

function feelersOf(length: number, top: number, color: string): string {
  // Longer feelers also lean further out: a length of 38 puts the tip 38 above the top of the head
  // and at 74.5 across.
  const tip = { x: 84 - length / 4, y: top - length };
  const stalk = limb(`M112 ${top + 8}Q${104 - length / 6} ${tip.y + length / 3} ${tip.x} ${tip.y}`, color);
  const one = stalk + small(oval(tip.x, tip.y, 9), color as Color, 3, 2);
  return one + mirrored(130, one);
}

/** Where a bug stands that plays a part in a scene. */
interface Role {
  rig: Rig;
  name: string;
  parent?: Bone;
  x: number;
  y: number;
  /** In the air, or behind something: without a shadow. */
  isAloft?: boolean;
}

/** A bug in at most ten parts that comes towards the player, `size` scene units wide. */
export class BugFigure {
  /**
   * Kept because build adds the animations to it after the constructor is done.
   */
  private readonly rig: Rig;
  readonly lift: Joint;
  readonly body: Joint;
  readonly head: Joint;
  private readonly shadow: Joint;
  private readonly back: Joint;
  private readonly legs: [Joint, Joint];
  private readonly wings: [Joint, Joint];
  readonly open: Part;
  readonly shut: Part;

  /**
   * The default role is made anew at each call, so bugs created without one do not share a rig.
   * With a role, the parts go into the rig of the scene, under the given name and parent.
   */
  constructor(
    private readonly look: BugLook,
    size: number,
    { rig, name, isAloft = false, ...place }: Role = { rig: new Rig(), name: "bug", x: 0, y: 0 },
  ) {
    this.rig = rig;
    const { outline, face, hat: seat, hands } = shapes[look.shape];
    const [faceX, faceY] = face as [number, number];
    const [hatX, hatY, hatScale] = seat as [number, number, number];
    // Reads the second number of the path: "M132 58C..." would give 58. An outline therefore has
    // to start at its highest point, with a space before a whole, positive height. Feelers and
    // head joint are placed by this value, and a path that does not match throws here.
    const top = Number(/^M\S+ (\d+)/.exec(outline)![1]);
    // A size of 310 doubles the drawing, which is 155 wide.
    const scale = size / bodyWidth;
    // The origin puts x and y at the middle of the body, not at its feet. The area reaches 120
    // beyond the square to the left, right and top, which leaves room for hats, wings and things
    // held.
    const drawing = new Drawing(rig, name, {
      ...place,
      scale,
      origin: [128, middle],
      area: [-120, -120, 496, 420],
    });
    const part = (name: string, joint: Joint, svg: string) =>
      drawing.part(name, joint, svg, { density: Math.min(1.2, scale * 1.2) });

    // The shadow stays outside the lift joint and so remains on the ground. Legs and back hang on
    // lift beside the body, so they rise with it but are not squashed with it. All joints exist
    // even where the look has no picture for them, which lets the gaits move wings or back without
    // asking.
    this.shadow = drawing.joint("shadow", 128, ground);
    this.lift = drawing.joint("lift", 128, ground);
    this.back = drawing.joint("back", 128, 200, this.lift);
    this.body = drawing.joint("body", 128, 226, this.lift);
    this.head = drawing.joint("head", 130, top + 26, this.body);
    this.legs = [
      drawing.joint("left legs", 76, 190, this.lift),
      drawing.joint("right legs", 180, 190, this.lift),
    ];
    this.wings = [
      drawing.joint("left wing", 82, 150, this.body),
      drawing.joint("right wing", 176, 150, this.body),
    ];

    const tone = tones(look.color);
    // From here on the pictures are added from back to front, so the body covers the roots of
    // wings, legs and feelers.
    if (!isAloft) part("shadow", this.shadow, fill(oval(128, ground, 78, 13), ink, 0.22));
    if (look.back) part("back", this.back, look.back);
    if (look.wing) {
      part("left wing", this.wings[0], at(82, 150, look.wing));
      part("right wing", this.wings[1], mirrored(128, at(82, 150, look.wing)));
    }
    const { legs = 3, legLength = 34, feelers = 38 } = look;
    if (legs > 0) {
      part("left legs", this.legs[0], legsOf(legs, tone.dark, legLength));
      part("right legs", this.legs[1], mirrored(128, legsOf(legs, tone.dark, legLength)));
    }
    if (feelers > 0) part("feelers", this.head, feelersOf(feelers, top, tone.dark));
    const [leftHand, rightHand] = hands as [number, number][];
    const hand = small(oval(0, 0, 15), look.color);
    const cheeks = fill(
      oval(-47, 17, 10, 6.5) + oval(47, 17, 10, 6.5),
      mix(plain(look.color), "#ff3d6e", 0.5),
      0.7,
    );
    // Clothes, mouth, hat and held things are painted into the one body picture, which keeps the
    // number of parts low. They move with the body joint; the head joint carries only the feelers.
    // A hand is drawn only where it holds something.
    part(
      "body",
      this.body,
      all(
        solid(outline, look.color, 15, 8, look.skin),
        look.wear,
        at(faceX, faceY, cheeks + mouths[look.mouth]),
        look.hat && at(hatX, hatY, look.hat, hatScale),
        look.left && at(...leftHand!, look.left + hand),
        look.right && at(...rightHand!, look.right + hand),
      ),
    );
    // The nose is in both eye pictures, because only one of them shows at a time and it would
    // otherwise vanish during a blink.
    this.open = part("eyes", this.body, at(faceX, faceY, eyes[look.eyes] + (look.nose ?? "")));
    this.shut = part("lids", this.body, at(faceX, faceY, lids + (look.nose ?? "")));
  }

  /** Animation 0, and for bosses 1, which goes with their tricks. */
  build(hasTrick: boolean): Skeleton {
    const { rig } = this;
    const { gait = "march" } = this.look;
    // A step takes 0.6 seconds, so a march lasts 2.4, a slide 1.2, and flying and hopping 1.8. The
    // gaits divide these counts by 2 or 3, and a different count has to keep those results whole
    // for the loop to close.
    const steps = { march: 4, slide: 2, fly: 3, hop: 3 }[gait];
    rig.animation("walk", steps * 0.6, (motion) => {
      this[gait](motion, steps);
      this.blink(motion);
    });
    // Added after the walk, which keeps the walk at number 0 and the trick at 1.
    if (hasTrick) rig.animation("trick", 1, (motion) => this.trick(motion));
    return rig.build("walk,0,0,0");
  }

  private blink(motion: Motion): void {
    // Tied to the length of the walk, so the blink falls inside each gait: at 1.44 in a march, at
    // 0.72 in a slide.
    const at = motion.seconds * 0.6;
    motion.show(this.open, [
      [0, true],
      [at, false],
      [at + 0.12, true],
    ]);
    motion.show(this.shut, [
      [0, false],
      [at, true],
      [at + 0.12, false],
    ]);
  }

  /** Left, right, with a bounce at each step. */
  private march(motion: Motion, steps: number): void {
    // One rock to and fro covers two steps, left and right, while bounce and squash happen at each
    // step. Hence steps / 2 here and steps below.
    motion.rock(this.body, 5, steps / 2);
    motion.breathe(this.body, 0.03, -0.045, steps, 0.1);
    motion.float(this.lift, 0, 5, steps, 0.25);
    motion.rock(this.head, 9, steps / 2, -0.2);
    motion.rock(this.legs[0], 15, steps / 2, 0.1);
    motion.rock(this.legs[1], 15, steps / 2, 0.1);
    motion.rock(this.back, 3, steps / 2, -0.15);
    motion.breathe(this.shadow, 0.06, 0.06, steps, 0.5);
  }

  /** Stretches and draws itself together. */
  private slide(motion: Motion, steps: number): void {
    // The opposite signs make the body narrower as it grows taller.
    motion.breathe(this.body, -0.06, 0.09, steps);
    motion.rock(this.head, 8, steps / 2, 0.1);
    motion.rock(this.back, 3, steps / 2, 0.2);
    motion.float(this.back, 0, 4, steps, 0.3);
    motion.breathe(this.shadow, 0.07, 0, steps, 0.5);
    for (const legs of this.legs) motion.rock(legs, 10, steps);
  }

  private fly(motion: Motion, steps: number): void {
    const above = 26;
    // Hovers between 26 and 42 above the ground and ends where it began, so the loop has no jump.
    motion.move(this.lift, [
      [0, 0, -above, "soft"],
      [motion.seconds / 2, 5, -above - 16, "soft"],
      [motion.seconds, 0, -above],
    ]);
    motion.rock(this.body, 6, 1, 0.1);
    motion.rock(this.head, 10, steps / 3, 0.3);
    motion.rock(this.legs[0], 8, steps / 3, 0.2);
    motion.rock(this.legs[1], 8, steps / 3, 0.2);
    motion.rock(this.back, 4, steps / 3, 0.2);
    const beats = steps * 4;
    // Both wings get the same values, since the right one is a mirrored picture; 3 steps make 12
    // beats.
    motion.breathe(this.wings[0], 0.24, 0.1, beats);
    motion.breathe(this.wings[1], 0.24, 0.1, beats);
    motion.breathe(this.shadow, -0.12, -0.12, 1, 0.25);
  }

  /** Crouches, leaps and lands with weight. */
  private hop(motion: Motion, steps: number): void {
    const span = motion.seconds / steps;
    // Repeats the keys of one hop at the start of each span: with 3 steps in 1.8 seconds, at 0,
    // 0.6 and 1.2. The offsets inside have to stay below one span, so that the joined list keeps
    // rising. The closing key at the end repeats the first pose.
    const each = <T>(make: (start: number) => T[]) =>
      Array.from({ length: steps }, (_, i) => make(i * span)).flat();
    const last = motion.seconds;
    motion.move(this.lift, [
      ...each((start) => [
        [start, 0, 0, "out"] as const,
        [start + span * 0.4, 0, -44, "in"] as const,
        [start + span * 0.75, 0, 0] as const,
      ]),
      [last, 0, 0],
    ]);
    motion.size(this.body, [
      ...each((start) => [
        [start, 1.12, 0.84, "out"] as const,
        [start + span * 0.18, 0.92, 1.12, "soft"] as const,
        [start + span * 0.72, 0.97, 1.05] as const,
        [start + span * 0.8, 1.14, 0.84, "soft"] as const,
      ]),
      [last, 1.12, 0.84],
    ]);
    motion.rock(this.head, 12, steps, 0.2);
    motion.rock(this.legs[0], 18, steps, 0.6);
    // The opposite angle makes the right legs mirror the left ones, where a march swings both the
    // same way round.
    motion.rock(this.legs[1], -18, steps, 0.6);
    motion.breathe(this.shadow, -0.2, -0.2, steps, -0.05);
  }

  /** Rears up, shakes and stamps. */
  private trick(motion: Motion): void {
    // Up until 0.28, down again at 0.46: the body is flattest and the shadow widest at that same
    // moment. The lists start and end in the neutral pose.
    motion.move(this.lift, [
      [0, 0, 0, "out"],
      [0.28, 0, -34, "in"],
      [0.46, 0, 0, "soft"],
      [1, 0, 0],
    ]);
    motion.size(this.body, [
      [0, 1, 1, "soft"],
      [0.1, 1.1, 0.86, "out"],
      [0.28, 0.9, 1.14, "in"],
      [0.46, 1.2, 0.78, "spring"],
      [0.8, 1, 1],
      [1, 1, 1],
    ]);
    motion.turn(this.body, [
      [0, 0],
      [0.2, -7, "soft"],
      [0.34, 7, "soft"],
      [0.46, 0],
      [1, 0],
    ]);
    motion.rock(this.head, 14, 3);
    motion.rock(this.legs[0], 26, 2);
    motion.rock(this.legs[1], -26, 2);
    for (const wing of this.wings) motion.breathe(wing, 0.3, 0.1, 10);
    motion.size(this.shadow, [
      [0, 1, 1, "out"],
      [0.28, 0.72, 0.72, "in"],
      [0.46, 1.14, 1.14, "soft"],
      [0.8, 1, 1],
      [1, 1, 1],
    ]);
  }
}
