import type { ColliderFields, ColliderKind, Shape } from "../../src/battle/rules/attacks/prefab";
import type { SoundNumber } from "../../src/shared/soundNumbers";

/** A shot as its cast names it. Lengths are scene units: a cell has 100. */
export interface Shot extends ColliderFields {
  kind: ColliderKind;
  /** Whose picture it has, and how much larger. Its own without one. */
  look?: [name: string | number, size: number];
  /** Lies on the ground, under heroes and bugs. */
  low?: true;
  /** Takes the place of those of its kind that lie within that distance: heaps of them would hide the ground. */
  spread?: number;
  sound?: SoundNumber;
  /** Job whose sparks show where it hits. */
  sparks?: number;
}

const ball = (radius: number): Shape => ({ radius });
const box = (width: number, height: number, y = 0): Shape => ({ width, height, y });
/** Reaches from the hero outwards. */
const blade = (width: number, length: number): Shape => box(width, length, length / 2);

/** Turns around its hero. */
const turning = (shape: Shape, more?: Partial<Shot>): Shot => ({
  kind: "AngularSkillCollider",
  shape,
  ...more,
});
const straight = (shape: Shape, more?: Partial<Shot>): Shot => ({
  kind: "LinearSkillCollider",
  shape,
  ...more,
});
const aimed = (radius: number, more?: Partial<Shot>): Shot => ({
  kind: "EmitSkillCollider",
  shape: ball(radius),
  ...more,
});
const still = (radius: number, more?: Partial<Shot>): Shot => ({
  kind: "SkillCollider",
  shape: ball(radius),
  ...more,
});
const chain = (look: string | number, more?: Partial<Shot>): Shot => ({
  kind: "LinkSkillCollider",
  look: [look, 1],
  ...more,
});

/** Lies on the ground for a while, and hits again and again. */
const puddle = (radius: number, look: number, size: number, more?: Partial<Shot>): Shot =>
  still(radius, { cd: 500, look: [look, size], low: true, spread: 0.6 * radius, ...more });

/** By row of `skillPrefabCnf`: the hero's number, with 100 more for its changed shape; below 0 what follows a shot. */
export const shots: Record<number, Shot> = {
  // Fire
  1: turning(blade(40, 150), { sparks: 1, sound: "steel" }),
  101: turning(blade(40, 250), { sparks: 1, sound: "steel" }),
  [-108]: turning(blade(40, 200), { sparks: 1, look: [108, 1], sound: "steel" }),
  2: aimed(20, { sound: "sizzle" }),
  [-207]: puddle(100, 207, 1),
  [-215]: puddle(160, 207, 1.6),
  3: straight(box(70, 80), { sparks: 1, sound: "roar" }),
  [-307]: chain(307),
  // The toys' firecrackers
  [-14011]: still(100, { look: [1107, 0.8] }),
  // Water
  4: straight(box(60, 60), { sparks: 2, sound: "splash" }),
  5: aimed(20, { sound: "creak" }),
  6: aimed(20, { sound: "chime" }),
  [-607]: still(160, { look: [607, 1] }),
  [-615]: still(240, { look: [607, 1.5] }),
  // Wood
  7: aimed(15, { sparks: 3, sound: "twang" }),
  [-708]: aimed(25, { sparks: 3, look: [708, 1], sound: "twang" }),
  8: still(200, { sparks: 3, sound: "leavesOpen" }),
  108: still(250, { sparks: 3, look: [8, 1.25], sound: "leavesOpen" }),
  9: aimed(15),
  [-907]: puddle(120, 907, 1, { sound: "plops" }),
  // Thunder
  10: aimed(15, { sound: "swish" }),
  11: aimed(20),
  [-1107]: still(150, { look: [1107, 1], sound: "boom" }),
  [-1108]: straight(ball(25), { look: [11, 0.75] }),
  12: chain(12, { sparks: 4, sound: "thunderclap" }),
  // Earth
  13: still(150, { sparks: 5, low: true, sound: "thud" }),
  14: turning(blade(60, 250), { sparks: 5, sound: "axe" }),
  114: turning(blade(60, 350), { sparks: 5, sound: "axe" }),
  15: straight(ball(35), { sparks: 5, sound: "rumble" }),
  // Light
  16: { kind: "BounceSkillCollider", shape: ball(20), range: 2, sparks: 6, sound: "bells" },
  17: still(250, { sparks: 6, sound: "lute" }),
  117: still(300, { sparks: 6, look: [17, 1.2], sound: "lute" }),
  18: straight(box(80, 80), { sparks: 6, sound: "pageTurns" }),
  118: straight(box(180, 80), { sparks: 6, sound: "pageTurns" }),
  // What heroes make of the marks of others: fire burns spores, thunder runs through water, light finds cracks.
  ...Object.fromEntries([1, 2, 3].map((hero) => [-100 * hero - 6, still(100, { look: [106, 1] })])),
  ...Object.fromEntries([10, 11, 12].map((hero) => [-100 * hero - 6, chain(12)])),
  ...Object.fromEntries([16, 17, 18].map((hero) => [-100 * hero - 6, still(10, { look: [1606, 1] })])),
};

/** Names by stage from 2 on. What flies is larger from stage 4 on; what covers an area always shows how far it reaches. */
export const byStage = (id: number): string[] => {
  const first = `${id}`;
  const large = flies(shots[id]) ? `${id}_4` : first;
  return [first, first, large, large, large];
};
export const grown = 1.25;

export const flies = ({ kind }: Shot): boolean =>
  kind === "EmitSkillCollider" || kind === "LinearSkillCollider" || kind === "BounceSkillCollider";
