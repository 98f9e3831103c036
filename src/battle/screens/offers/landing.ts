/**
 * Where a light that runs round a wheel of `cells` comes to rest: the first step from `least` on that lies on `target`.
 * Steps count on from run to run.
 */
export const landing = (least: number, target: number, cells: number): number =>
  least + ((((target - least) % cells) + cells) % cells);
