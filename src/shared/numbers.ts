/** Whether bit number `bit` of the number is set (bit 0 is the lowest). */
export function HasFlag(value: number, bit: number): boolean {
  return (value & (1 << bit)) !== 0;
}

/** The value, held between both bounds; the lower one is tested first. */
export function GetInRange(value: number, min: number, max: number): number {
  return value < min ? min : Math.min(value, max);
}
