/** What meets bugs: a circle, or a box that scales and turns with its shot; x and y are its middle. */
export type Shape = { x?: number; y?: number } & ({ radius: number } | { width: number; height: number });

/** What the layout of a shot says about its rules. */
export interface ColliderFields {
  /** None: it meets nobody by itself. */
  shape?: Shape;
  /** Milliseconds before it may hit the same bug again; 0: one hit each time they meet. */
  cd?: number;
  /** Milliseconds in which it meets bugs, and before it begins to; 0: all its life. */
  collideDuration?: number;
  collideDelay?: number;
  /** The cast may turn it. */
  enableRotate?: boolean;
  /** A hero that attacks behind itself doesn't turn it round. */
  disableReverse?: boolean;
  /** Flies at a boss first on the day of the boss. */
  bossPrior?: boolean;
  /** Bouncing: cells around the last bug in which it looks for the next. */
  range?: number;
  /** Prefab that shows each hit. */
  damageEffect?: string;
  /** Chains: the effect stays with each bug, and the chain follows them. */
  follow?: boolean;
}

/** All their names. */
export const colliderFields: Readonly<Record<keyof ColliderFields, null>> = {
  shape: null,
  cd: null,
  collideDuration: null,
  collideDelay: null,
  enableRotate: null,
  disableReverse: null,
  bossPrior: null,
  range: null,
  damageEffect: null,
  follow: null,
};

/** Classes of shots, as layouts name them. */
export const colliderKinds = [
  "SkillCollider",
  "AngularSkillCollider",
  "LinearSkillCollider",
  "EmitSkillCollider",
  "BounceSkillCollider",
  "LinkSkillCollider",
] as const;
export type ColliderKind = (typeof colliderKinds)[number];

/** A kind of shot, as its layout tells it. */
export interface Collider {
  kind: ColliderKind;
  fields: ColliderFields;
}
