// biome-ignore lint/suspicious/noExplicitAny: listeners and timers take what their caller says
export type Fn = (...args: any[]) => any;
export type Owner = object | null;

const none: readonly unknown[] = [];

/** Calls into game code; a failure is written with its stack as a console error and yields nothing. */
export function guard(owner: Owner, fn: Fn, args: readonly unknown[] = none): unknown {
  try {
    return fn.apply(owner, args as unknown[]);
  } catch (error) {
    logFailure(error);
    return undefined;
  }
}

/** Writes what was thrown as one console error, with its stack when it has one. */
export function logFailure(error: unknown): void {
  console.error(stackOf(error));
}

function stackOf(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  const head = String(error);
  if (!error.stack) return head;
  // Some browsers leave the message out of the stack.
  return error.stack.includes(error.message) ? error.stack : `${head}\n${error.stack}`;
}
