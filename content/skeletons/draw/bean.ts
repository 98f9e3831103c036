/*
 * Draws a small bean figure from a choice of body, hat and tool, and gives it an idle motion. The
 * tables hold the artwork, and their keys double as the permitted choices. The constructor first
 * sets up a tree of joints and then cuts one picture after another from the drawing, from back to
 * front, onto those joints. The idle method moves the joints and swaps the two eye pictures, so it
 * relies on what the constructor stored.
 */
import { type Bone, Drawing, type Joint, type Motion, type Part, type Rig } from "../../../tools/skeleton";
import { all, at, box, fill, glint, oval, solid, stroke } from "../../art/draw/pen";
import { glow, ink, mix, tones } from "../../art/palette";

type Hex = `#${string}`;

/**
 * Half of an outline lies outside its path, so a box needs at least 3.5 units to spare around
 * shapes of this weight.
 */
const weight = 7;

/**
 * Whichever body is chosen is cut with one fixed box, from 36 to 220 across and 34 to 236 down. A
 * new outline has to fit in there together with its stroke.
 */
const bodies = {
  kidney:
    "M132 58C178 54 207 92 205 140C203 192 171 228 124 228C84 228 56 204 57 172C58 150 74 142 74 126C74 110 66 102 70 86C76 68 102 60 132 58Z",
  round:
    "M128 64C180 64 214 100 214 148C214 198 178 228 128 228C78 228 42 198 42 148C42 100 76 64 128 64Z",
  long: "M130 40C168 40 190 70 188 112C187 138 196 152 194 180C192 212 164 230 128 230C92 230 66 210 64 178C62 150 72 138 72 108C72 68 94 40 130 40Z",
} as const;

/**
 * A box is left, top, width and height in the units of the figure, and has to hold the whole hat
 * with its outline: the helmet's runs from 52 to 218 across and from -4 to 126 down. The joint is
 * the point around which the hat rocks.
 */
const hats = {
  helmet: {
    box: [52, -4, 166, 130],
    joint: [134, 100],
    svg: all(
      solid("M120 44C112 20 136 4 170 10C158 20 158 30 146 46Z", "tomato", { weight, shade: 6 }),
      solid(
        "M66 112C62 66 92 38 134 38C178 38 206 70 204 116C190 104 176 100 160 102L134 96L108 102C92 100 78 102 66 112Z",
        "steel",
        { weight, shade: 10, rim: 7 },
      ),
      solid("M126 40h16v62l-8 12l-8-12z", "gold", { weight: 5, shade: 5, rim: 3 }),
    ),
  },
  wizard: {
    box: [42, -6, 180, 130],
    joint: [132, 92],
    svg: all(
      solid("M118 66C116 40 132 6 178 2C196 2 202 16 192 22C180 20 172 26 176 40L190 76Z", "grape", {
        weight,
        shade: 10,
        rim: 7,
      }),
      solid(
        "M52 92C60 70 98 60 138 62C182 62 210 80 212 98C214 114 190 106 134 104C84 104 46 116 52 92Z",
        "grape",
        { weight, shade: 9, rim: 6 },
      ),
      solid("M106 66C130 60 160 62 186 70L190 82C160 74 130 74 102 80Z", "honey", { weight: 5, shade: 4, rim: 3 }),
    ),
  },
  sprout: {
    box: [62, -4, 132, 76],
    joint: [128, 66],
    svg: all(
      stroke("M132 66C132 44 130 38 128 32", ink, 13),
      stroke("M132 66C132 44 130 38 128 32", tones("leaf").base, 5),
      solid("M128 34C122 10 96 2 70 10C74 34 98 46 128 34Z", "leaf", { weight, shade: 7, rim: 5 }),
      solid("M128 34C134 6 160-2 186 8C182 32 158 46 128 34Z", "leaf", { weight, shade: 7, rim: 5 }),
      stroke("M82 16Q104 20 122 32M174 14Q152 18 134 32", tones("leaf").deep, 3.5, 0.5),
    ),
  },
  hood: {
    box: [46, 8, 166, 124],
    joint: [130, 92],
    svg: all(
      solid("M170 34C186 14 202 14 206 20C204 30 196 44 182 56Z", "honey", { weight: 6, shade: 4, rim: 3 }),
      solid("M56 116C54 60 88 24 132 24C178 24 206 62 202 118C184 92 160 82 130 82S74 92 56 116Z", "leaf", {
        weight,
        shade: 10,
        rim: 7,
      }),
      stroke("M66 92C88 66 108 60 130 60S176 68 194 94", tones("leaf").deep, 4, 0.4),
    ),
  },
} as const;

/**
 * Each tool is drawn around its own 0, 0 and then placed near the right hand. The sword's handle
 * starts at height 176 and is 22 long, so the hand, with its middle at 186, covers it. Tools need
 * no joint of their own, as they hang on that of the hand.
 */
const tools = {
  sword: {
    box: [176, 76, 64, 118],
    svg: at(
      206,
      176,
      all(
        solid("M-9-8V-78L0-94L9-78V-8Z", "steel", { weight: 6, shade: 4, rim: 3 }),
        stroke("M0-76V-14", "#8d9abc", 3),
        solid(box(-22, -12, 44, 12, 6), "gold", { weight: 6, shade: 4, rim: 3 }),
        solid(box(-6, 0, 12, 22, 5), "wood", { weight: 6, shade: 3, rim: 2 }),
      ),
      1,
      14,
    ),
  },
  staff: {
    box: [186, 74, 62, 156],
    svg: at(
      212,
      180,
      all(
        solid(box(-5, -74, 10, 110, 5), "wood", { weight: 6, shade: 3, rim: 2 }),
        solid(oval(0, -82, 17), "sky", { weight: 6, shade: 7, rim: 5 }),
        glint(-5, -88, 5, 3),
      ),
      1,
      8,
    ),
  },
  bow: {
    box: [186, 96, 72, 164],
    svg: at(
      214,
      180,
      all(
        stroke("M-10-70L-10 66", glow, 3),
        stroke("M-10-72C34-50 34 46-10 68", ink, 19),
        stroke("M-10-72C34-50 34 46-10 68", tones("wood").base, 8),
        stroke("M-8-72C30-52 32-20 30 0", tones("wood").light, 3),
      ),
    ),
  },
} as const;

/**
 * Lids and open eyes share the middles 103 and 157: the left lid runs from 92 to 114. Were they to
 * differ, the eyes would jump sideways at each blink.
 */
const eyes = (y: number, closed: boolean) =>
  closed
    ? stroke(`M92 ${y}q11 9 22 0M146 ${y}q11 9 22 0`, ink, 5)
    : [103, 157]
        .map((x) =>
          at(
            x,
            y,
            all(
              fill(oval(0, 0, 11, 14), ink),
              fill(oval(-3, -5, 4.4, 5.2), glow),
              fill(oval(4, 5, 2.2, 2.6), glow, 0.8),
            ),
          ),
        )
        .join("");

/**
 * Takes the height of the eyes and puts mouth and cheeks 17 below it. The mouth runs from 121 to
 * 139, so its middle is 130, halfway between the eyes.
 */
const mood = (y: number) =>
  all(
    stroke(`M121 ${y + 17}q9 9 18 0`, ink, 5),
    fill(oval(84, y + 17, 10, 6.5), "#ff6f7d", 0.55),
    fill(oval(176, y + 17, 10, 6.5), "#ff6f7d", 0.55),
  );

interface Look {
  body: keyof typeof bodies;
  color: Hex;
  hat: keyof typeof hats;
  tool?: keyof typeof tools;
}

interface Place {
  parent?: Bone;
  /**
   * The spot on the ground where the figure stands, not its middle, since the drawing has its
   * origin at 128, 236.
   */
  x: number;
  y: number;
  scale: number;
  mirrored?: boolean;
}

/** A bean with hat and tool, standing on its feet. */
export class BeanFigure {
  private readonly jump: Joint;
  private readonly body: Joint;
  private readonly face: Joint;
  private readonly hat: Joint;
  private readonly left: Joint;
  private readonly right: Joint;
  private readonly open: Part;
  private readonly closed: Part;
  private readonly shadow: Joint;

  constructor(rig: Rig, name: string, { body, color, hat, tool }: Look, place: Place) {
    // Small figures get coarser pictures: a scale of 0.5 gives 0.8, and from 0.625 upwards the
    // density stays at 1.
    const density = Math.min(1, place.scale * 1.6);
    const drawing = new Drawing(rig, name, [128, 236], place);
    const put = (...[part, joint, area, svg]: Parameters<Drawing["cut"]>) =>
      drawing.cut(part, joint, area, svg, { density });

    // The shadow does not hang on the jump joint, so it stays on the ground when the figure leaves
    // it. The jump joint lies on the ground line, which keeps the feet down while the figure is
    // squashed or stretched.
    this.shadow = drawing.joint("shadow", 128, 236);
    this.jump = drawing.joint("jump", 128, 236);
    this.body = drawing.joint("body", 128, 230, this.jump);
    this.face = drawing.joint("face", 130, 140, this.body);
    this.hat = drawing.joint("hat", hats[hat].joint[0], hats[hat].joint[1], this.body);
    this.left = drawing.joint("left", 66, 178, this.body);
    this.right = drawing.joint("right", 200, 184, this.body);

    put("shadow", this.shadow, [48, 222, 160, 28], fill(oval(128, 236, 76, 12), ink, 0.2));
    const foot = mix(color, ink, 0.25) as Hex;
    const feet = all(...[100, 154].map((x) => solid(oval(x, 228, 20, 12), foot, { weight })));
    // On the jump joint and not on the body, so that breathing leaves the feet still.
    put("feet", this.jump, [74, 210, 106, 36], feet);
    const trunk = all(solid(bodies[body], color, { weight, shade: 15, rim: 8 }), glint(102, 84, 12, 6, -35, 0.6));
    put("body", this.body, [36, 34, 184, 202], trunk);
    put("mood", this.face, [70, 146, 120, 24], mood(140));
    // The box fits the height passed along: at 140 the eyes reach from 126 to 154, inside 122 to
    // 158. Whoever moves one has to move the other.
    this.open = put("eyes", this.face, [88, 122, 84, 36], eyes(140, false));
    this.closed = put("lids", this.face, [88, 132, 84, 18], eyes(138, true));
    put("hat", this.hat, hats[hat].box, hats[hat].svg);
    // Cut before the hand, so that the hand lies over the grip.
    if (tool) put("tool", this.right, tools[tool].box, tools[tool].svg);
    const hand = solid(oval(0, 0, 15), color, { weight, shade: 6, rim: 4 });
    put("left", this.left, [42, 160, 40, 40], at(62, 180, hand));
    put("right", this.right, [186, 166, 40, 40], at(206, 186, hand));
  }

  /** Stands and breathes; `phase` keeps a group from moving as one. Blinks and hops at the given seconds. */
  idle(motion: Motion, phase: number, blinks: readonly number[], hops: readonly number[] = []): void {
    // One breath in about two seconds: a length of 8 gives 4. The right hand rocks half as often,
    // which is a whole number only if the count of breaths is even.
    const breaths = Math.round(motion.seconds / 2);
    motion.breathe(this.body, -0.014, 0.024, breaths, phase);
    motion.rock(this.hat, 2.2, breaths, phase - 0.15);
    motion.float(this.left, 0, 3, breaths, phase - 0.2);
    motion.rock(this.right, 5, breaths / 2, phase);
    motion.float(this.face, 4, 0, 2, phase * 3);
    // The first key settles which eyes show before any blink. The times have to rise and lie more
    // than 0.13 apart, or the keys of two blinks would mix.
    motion.show(this.open, [[0, true], ...blinks.flatMap((time) => blink(time, true))]);
    motion.show(this.closed, [[0, false], ...blinks.flatMap((time) => blink(time, false))]);
    if (hops.length === 0) return;
    motion.move(this.jump, [
      [0, 0, 0],
      ...hops.flatMap((time) => [
        [time, 0, 0, "out"] as const,
        [time + 0.22, 0, -46, "in"] as const,
        [time + 0.44, 0, 0] as const,
      ]),
    ]);
    // A hop at 2 crouches from 1.84, leaves the ground at 2, lands at 2.44 and is back in shape at
    // 2.7. Hops therefore have to start later than 0.16, lie more than 0.86 apart and leave 0.7
    // before the end.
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
    // Uses the times of the leap above, so the shadow is smallest, at 0.7, just when the figure is
    // highest.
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

/**
 * Pass the value that holds outside the blink: for the open eyes, true gives hidden at `time` and
 * shown again 0.13 later.
 */
const blink = (time: number, open: boolean): [time: number, shown: boolean][] => [
  [time, !open],
  [time + 0.13, open],
];
