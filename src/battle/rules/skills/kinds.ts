/** Opcodes: what a skill's row does. `classes.ts` has the class of each. */
export const Kind = {
  main: 0,
  value: 1,
  modify: 2,
  judge: 3,
  buffDamage: 4,
  buffAttr: 5,
  delay: 6,
  cast: 7,
  area: 8,
  toggle: 9,
  buffRefresh: 10,
  trigger: 20,
  summon: 21,
  anim: 22,
  heroData: 97,
  heroUpgrade: 98,
  globalAttr: 99,
} as const;

/** Places of a row's parameters, by how many there are. */
export type Places = (count: number) => readonly number[];

export const at =
  (...places: number[]): Places =>
  () =>
    places;
export const everyNth =
  (step: number): Places =>
  (count) =>
    Array.from({ length: Math.ceil(count / step) }, (_, index) => index * step);
