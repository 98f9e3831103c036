declare global {
  /** Of developer pages. */
  // biome-ignore lint/suspicious/noExplicitAny: any model of the game
  const models: Record<string, { Ins: any }>;
}

/**
 * What windows are opened with, by name, in `samples/<feature>.ts`. The file runs in the page: it imports nothing but
 * types, and knows `models`. false: the window closes itself as long as it has nothing to tell.
 */
export type Samples = Record<string, (() => unknown) | false>;
