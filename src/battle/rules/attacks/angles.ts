// Sine, cosine and direction out of sums and products alone: browsers agree on those to the last bit, not on `Math.sin`.
const Quarter = Math.PI / 2;

/** From -45 to 45 degrees. */
const smallSine = (a: number, s = a * a) =>
  a * (1 - (s / 6) * (1 - (s / 20) * (1 - (s / 42) * (1 - (s / 72) * (1 - (s / 110) * (1 - s / 156))))));
const smallCosine = (a: number, s = a * a) =>
  1 -
  (s / 2) *
    (1 - (s / 12) * (1 - (s / 30) * (1 - (s / 56) * (1 - (s / 90) * (1 - (s / 132) * (1 - s / 182))))));

export function sine(angle: number): number {
  const turns = Math.round(angle / Quarter);
  const rest = angle - turns * Quarter;
  const value = turns & 1 ? smallCosine(rest) : smallSine(rest);
  return turns & 2 ? -value : value;
}

export const cosine = (angle: number): number => sine(angle + Quarter);

/** As `Math.atan2`. */
export function direction(y: number, x: number): number {
  const [a, b] = [Math.abs(x), Math.abs(y)];
  if (a === 0 && b === 0) return 0;
  // Halving the angle twice leaves less than a quarter, where few terms do.
  const half = (t: number) => t / (1 + Math.sqrt(1 + t * t));
  const t = half(half(Math.min(a, b) / Math.max(a, b)));
  const s = t * t;
  let sum = 0;
  for (let n = 21; n > 0; n -= 2) sum = 1 / n - s * sum;
  const small = 4 * t * sum;
  const upper = b > a ? Quarter - small : small;
  const angle = x < 0 ? Math.PI - upper : upper;
  return y < 0 ? -angle : angle;
}
