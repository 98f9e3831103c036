import type { Fn, Owner } from "./events";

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

type Report = (text: string) => void;

let reporting = false;
let forwarding = false;

/** From now on every console error also goes to the global `SendErrorMsg`, once it exists. */
export function forwardConsoleErrors(): void {
  if (forwarding) return;
  forwarding = true;
  const write = console.error;
  console.error = (...values: unknown[]) => {
    write.apply(console, values);
    const send = (globalThis as { SendErrorMsg?: Report }).SendErrorMsg;
    if (reporting || !send) return;
    duringReport(() => {
      try {
        send(values.map(textOf).join("\n"));
      } catch (error) {
        logFailure(error);
      }
    });
  };
}

function textOf(value: unknown): string {
  return value === undefined || value === null ? "" : String(value);
}

function duringReport(run: () => void): void {
  const before = reporting;
  reporting = true;
  try {
    run();
  } finally {
    reporting = before;
  }
}

/**
 * For answers that come later. What a report sets off stays part of it: an error written by the answer to a
 * report's own request must not become a further report.
 */
export function keepReporting<A extends unknown[]>(answer: (...args: A) => void): (...args: A) => void {
  return reporting ? (...args) => duringReport(() => answer(...args)) : answer;
}
