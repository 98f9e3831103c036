import { logFailure } from "../../shared/guard";

export { guard, logFailure } from "../../shared/guard";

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
