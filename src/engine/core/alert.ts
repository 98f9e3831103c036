/** A broken game may fail in every frame; nobody wants to dismiss more than these. */
const limit = 8;

let shown = 0;

function show({ error }: ErrorEvent): void {
  if (!(error instanceof Error) || shown >= limit) return;
  shown++;
  const text = `${error.message}\n${error.stack}`;
  window.alert(text);
  (globalThis as { SendErrorMsg?: (text: string) => void }).SendErrorMsg?.(text);
}

/** For phones without a console: errors that nobody caught stop the game and show themselves. */
export function alertErrors(on: boolean): void {
  window.removeEventListener("error", show);
  if (!on) return;
  shown = 0;
  window.addEventListener("error", show);
}
