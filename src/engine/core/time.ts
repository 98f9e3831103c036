function deviceTime(): number {
  return performance.timeOrigin + performance.now();
}

let source = deviceTime;

/** Milliseconds since 1970 with a fraction, from a source that never runs backwards. Settable for headless use. */
export function now(): number {
  return source();
}

export function setTimeSource(replacement: (() => number) | null): void {
  source = replacement ?? deviceTime;
}

/** Stops the clock and sets it on by hand; from then on it moves only this way. */
export function moveTime(ms: number): void {
  const time = now() + ms;
  source = () => time;
}
