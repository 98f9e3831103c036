import type { Fn, Owner } from "./events";

/** Calls into game code; a failure is written with its stack as a console error and yields nothing. */
export declare function guard(owner: Owner, fn: Fn, args?: readonly unknown[]): unknown;

/** From now on every console error also goes to the global `SendErrorMsg`, once it exists. */
export declare function forwardConsoleErrors(): void;
