import { type Color, colors, glow, ink, mix, plain, type Tones, tones } from "../palette";
import { all, at, fill, glint, oval, solid as painted, stroke } from "./pen";

/** Beans stand in a square of 256 x 256, with their feet at the lower edge. */
export const canvas = 256;

/** The pen for beans and what they wear: they are drawn large and shown small. */
export const solid = (d: string, color: Color | Tones, shade = 10, rim = 6, pattern = "") =>
  painted(d, color, { weight: 7, shade, rim, pattern });
export const small = (d: string, color: Color | Tones, shade = 5, rim = 3) =>
  painted(d, color, { weight: 6, shade, rim });

interface Shape {
  outline: string;
  /** Middle of the face. */
  face: [x: number, y: number];
  /** Where hats sit: they are drawn for the kidney and moved and scaled by this. */
  hat: [x: number, y: number, scale: number];
  hands: [left: [x: number, y: number], right: [x: number, y: number]];
}

/** Silhouettes: what makes two beans of one colour different. */
export const shapes = {
  kidney: {
    outline:
      "M132 58C178 54 207 92 205 140C203 192 171 228 124 228C84 228 56 204 57 172C58 150 74 142 74 126C74 110 66 102 70 86C76 68 102 60 132 58Z",
    face: [134, 142],
    hat: [0, 0, 1],
    hands: [
      [58, 190],
      [206, 186],
    ],
  },
  pea: {
    outline:
      "M128 66C180 66 212 102 212 148C212 198 178 228 128 228C78 228 44 198 44 148C44 102 76 66 128 66Z",
    face: [128, 148],
    hat: [-8, 6, 1.02],
    hands: [
      [42, 182],
      [214, 182],
    ],
  },
  broad: {
    outline:
      "M132 44C166 42 186 66 184 104C184 132 200 146 200 178C198 212 168 230 128 230C88 230 58 212 56 178C56 148 74 134 74 104C74 66 98 46 132 44Z",
    face: [130, 124],
    hat: [14, -6, 0.86],
    hands: [
      [54, 182],
      [204, 182],
    ],
  },
  peanut: {
    outline:
      "M130 46C170 46 192 72 190 104C188 126 178 134 180 146C182 158 200 166 198 190C196 218 164 230 128 230C92 230 60 218 58 190C56 166 76 158 78 146C80 134 68 126 66 104C64 72 90 46 130 46Z",
    face: [129, 112],
    hat: [10, -12, 0.9],
    hands: [
      [56, 182],
      [202, 182],
    ],
  },
} satisfies Record<string, Shape>;

type ShapeName = keyof typeof shapes;

const eyeball = (x: number, y: number) =>
  at(
    x,
    y,
    all(
      fill(oval(0, 0, 11, 14), ink),
      fill(oval(-3, -5, 4.4, 5.2), glow),
      fill(oval(4, 5, 2.2, 2.6), glow, 0.8),
    ),
  );

const pair = (draw: (x: number) => string) => draw(-27) + draw(27);

/** Eyes around the middle of the face. */
export const eyes = {
  round: pair((x) => eyeball(x, 0)),
  brave: all(
    pair((x) => eyeball(x, 0)),
    stroke("M-42-19L-17-12M42-19L17-12", ink, 7),
  ),
  happy: stroke("M-38 3Q-27-13-16 3M16 3Q27-13 38 3", ink, 7),
  sleepy: all(
    pair((x) => eyeball(x, 1)),
    stroke("M-41-4H-13M13-4H41", ink, 7),
  ),
  wink: all(eyeball(-27, 0), stroke("M15-2Q27 8 39-2", ink, 7)),
  glasses: all(
    pair((x) => fill(oval(x, 0, 21), glow, 0.75)),
    pair((x) => eyeball(x, 1)),
    pair((x) => stroke(oval(x, 0, 21), ink, 6)),
    stroke("M-6-2Q0-6 6-2", ink, 6),
  ),
  patch: all(
    eyeball(27, 0),
    stroke("M-64-16L-4-20L58-34", ink, 5),
    fill("M-44-14Q-27-22-10-14Q-10 12-27 16Q-44 12-44-14Z", ink),
  ),
} as const;

export const mouths = {
  smile: stroke("M-9 17q9 9 18 0", ink, 5),
  grin: all(fill("M-14 15H14C14 34-14 34-14 15Z", ink), fill("M-7 28Q0 22 7 28Q0 33-7 28Z", colors.tomato)),
  calm: stroke("M-8 20H8", ink, 5),
  smirk: stroke("M-8 21Q4 22 11 14", ink, 5),
  fangs: all(stroke("M-13 17Q0 24 13 17", ink, 5), fill("M-9 19L-5 27L-1 21ZM9 19L5 27L1 21Z", glow)),
} as const;

interface Bean {
  shape: ShapeName;
  color: Color;
  eyes: keyof typeof eyes;
  mouth: keyof typeof mouths;
  /** Spots or stripes on the skin. */
  skin?: string;
  hat?: string;
  /** Held in the right and in the left hand; 0, 0 is the middle of the hand. */
  right?: string;
  left?: string;
  /** On the left arm, before the hand. */
  shield?: string;
  /** Behind everything: capes, wings, light. */
  back?: string;
  /** On the body, below the face: belts, scarfs, aprons. */
  wear?: string;
}

/** A whole bean. */
export function bean({
  shape,
  color,
  skin = "",
  hat = "",
  right = "",
  left = "",
  shield = "",
  back = "",
  wear = "",
  ...look
}: Bean): string {
  const { outline, face, hat: seat, hands } = shapes[shape];
  const tone = tones(color);
  const limb = (x: number, y: number) => small(oval(x, y, 15), color);
  const foot = (x: number) => small(oval(x, 229, 20, 12), { ...tone, base: tone.dark });
  const [leftHand, rightHand] = hands;
  const figure = all(
    fill(oval(128, 238, 76, 11), ink, 0.2),
    back,
    foot(100),
    foot(156),
    solid(outline, color, 15, 8, skin),
    wear,
    at(
      face[0],
      face[1],
      all(
        fill(oval(-47, 17, 10, 6.5) + oval(47, 17, 10, 6.5), mix(plain(color), "#ff3d6e", 0.55), 0.75),
        eyes[look.eyes],
        mouths[look.mouth],
      ),
    ),
    hat ? at(seat[0], seat[1], hat, seat[2]) : glint(face[0] - 34, face[1] - 56, 12, 6, -35, 0.65),
    left && at(leftHand![0], leftHand![1], left),
    limb(leftHand![0], leftHand![1]),
    right && at(rightHand![0], rightHand![1], right),
    limb(rightHand![0], rightHand![1]),
    shield && at(leftHand![0], leftHand![1], shield),
  );
  // Room for what stands out at the sides and above.
  return at(13, 22, figure, 0.9);
}
