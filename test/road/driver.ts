import { spawn } from "node:child_process";

/** Starts a program on a screen that nobody sees; what is returned ends both. */
export function onScreen(program: string, ...words: string[]): () => void {
  const screen = ["-a", "-s", "-screen 0 1000x1000x24"];
  const { pid } = spawn("xvfb-run", [...screen, program, ...words], { stdio: "ignore", detached: true });
  return () => void process.kill(-pid!);
}

/** What the road needs of a browser. */
export interface Driver {
  open(url: string): Promise<void>;
  /** The value of an expression in the page. */
  evaluate<T>(expression: string): Promise<T | undefined>;
  /** Fingers and keys, as WebDriver tells them. */
  act(...inputs: object[]): Promise<void>;
  finger: "touch" | "mouse";
  /** A PNG file. */
  picture(): Promise<Buffer>;
  close(): Promise<void>;
}
