let slept = 0;

/** The page's own clock never runs backwards, but some phones stop it while they sleep. */
function deviceTime(): number {
  const time = performance.timeOrigin + performance.now() + slept;
  const behind = Date.now() - time;
  if (behind < 1000) return time;
  slept += behind;
  return time + behind;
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
